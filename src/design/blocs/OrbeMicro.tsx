/*
 * Draws a microphone disc with two rings that spread from under it, or one still halo when motion
 * is reduced. The rings come before the disc, so the disc covers them at rest. Each `Anneau` owns
 * its progress value and its loop, started on mount and stopped on unmount; scale and opacity are
 * both read from that one value.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import * as Icones from '../icones/icones';
import { animer } from '../kit/animer';
import { useMouvementReduit } from '../kit/mouvementReduit';
import { espace, mouvement, taille } from '../theme/jetons';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

/** How long a ring takes to spread. */
const PERIODE = 8 * mouvement.base;
/** At its widest a ring stands out by `espace.l` on every side. */
const ECHELLE_MAX = 1 + (2 * espace.l) / taille.micro;

/** Shows that the phone is listening. */
export function OrbeMicro() {
  const { c } = useTheme();
  const styles = useStyles(fabrique);
  // Turning this on removes both `Anneau`, and their cleanup ends the loops.
  const reduit = useMouvementReduit();
  return (
    <View aria-hidden style={styles.orbe}>
      {reduit ? (
        <View style={[styles.disque, styles.anneau, styles.halo]} />
      ) : (
        <>
          <Anneau />
          <Anneau retard={PERIODE / 2} />
        </>
      )}
      <View style={styles.disque}>
        <Icones.Micro taille={taille.icone.micro} couleur={c.onGreen} />
      </View>
    </View>
  );
}

/** Spreads from under the disc and fades, over and over. The wait belongs to every turn. */
function Anneau({ retard = 0 }: { readonly retard?: number }) {
  const styles = useStyles(fabrique);
  // The initialiser runs once, so the same value lasts through every render and the loop keeps
  // driving what is drawn.
  const [progres] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // One turn is the wait, the spread, then a jump back to 0 in no time. With a wait of half a
    // period the second ring's turn lasts 1.5 periods: it spreads from 0.5 to 1.5, waits, then
    // spreads again from 2 to 3.
    const tour = Animated.sequence([
      Animated.delay(retard),
      animer(progres, 1, PERIODE),
      animer(progres, 0, 0),
    ]);
    const pulsation = Animated.loop(tour);
    pulsation.start();
    // Without this the loop would go on after the ring is gone, or run beside a new one when
    // `retard` changes.
    return () => pulsation.stop();
  }, [progres, retard]);

  // Maps progress from 0 to 1 onto a range: halfway, `de(1, ECHELLE_MAX)` is midway between the
  // two scales. Opacity reaches 0 at full spread, so the jump back is not seen.
  const de = (debut: number, fin: number) =>
    progres.interpolate({ inputRange: [0, 1], outputRange: [debut, fin] });
  return (
    <Animated.View
      style={[
        styles.disque,
        styles.anneau,
        { opacity: de(taille.opaciteNonCochee / 2, 0), transform: [{ scale: de(1, ECHELLE_MAX) }] },
      ]}
    />
  );
}

const fabrique = fabriqueStyles(({ c, rayon }) => ({
  orbe: { width: taille.micro, height: taille.micro },
  disque: {
    alignItems: 'center',
    justifyContent: 'center',
    width: taille.micro,
    height: taille.micro,
    borderRadius: rayon.pilule,
    backgroundColor: c.green,
  },
  anneau: StyleSheet.absoluteFill,
  halo: { opacity: 4 * taille.opaciteTrame, transform: [{ scale: ECHELLE_MAX }] },
}));
