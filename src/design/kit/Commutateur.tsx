/*
 * Draws a switch as a track with a thumb in it, from `actif` alone. It keeps no state, takes no
 * press and is hidden from the screen reader.
 */
import { View } from 'react-native';
import { fabriqueStyles, useStyles } from '../theme/useStyles';

/** The drawing of a switch. The row around it is what is pressed, and what speaks. */
export function Commutateur({ actif }: { readonly actif: boolean }) {
  const styles = useStyles(fabrique);
  return (
    <View aria-hidden style={[styles.piste, actif && styles.pisteActive]}>
      <View style={[styles.pouce, actif && styles.pouceActif]} />
    </View>
  );
}

/**
 * The thumb is moved by `alignItems`, from the start of the track to its end, and the paddings set
 * its distance from the edge. The active styles come second in their lists and override only what
 * changes.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, taille }) => ({
  piste: {
    flexShrink: 0,
    alignItems: 'flex-start',
    justifyContent: 'center',
    width: taille.interrupteur.largeur,
    height: taille.interrupteur.hauteur,
    paddingHorizontal: espace.s,
    borderRadius: rayon.pilule,
    backgroundColor: c.surface2,
  },
  pisteActive: {
    alignItems: 'flex-end',
    paddingHorizontal: espace.xs,
    backgroundColor: c.green,
  },
  pouce: {
    width: taille.pouce.inactif,
    height: taille.pouce.inactif,
    borderRadius: rayon.pilule,
    backgroundColor: c.muted,
  },
  pouceActif: {
    width: taille.pouce.actif,
    height: taille.pouce.actif,
    backgroundColor: c.onGreen,
  },
}));
