/*
 * Draws the card shown while a recording runs: a red dot, the elapsed time and a wave. The tall
 * layout adds the orb and a line of help, while the low one puts time and wave on a single row.
 * The recording belongs to the caller, who passes it in as `prise`; the code here reads its
 * duration and neither starts nor stops it.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Aide } from '../../design/blocs/Aide';
import { OrbeMicro } from '../../design/blocs/OrbeMicro';
import { Carte } from '../../design/kit/Carte';
import { formaterDuree } from '../../design/kit/libelles';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { useEcranBas } from '../../design/kit/useEcranBas';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import type { Prise } from '../../platform/micro';
import { PointRouge } from './BulleVocale';
import { Onde } from './Onde';

/** Shows that she is heard, and for how long. On a low screen it leaves her the question. */
export function EnregistrementEnCours({ prise }: { readonly prise: Prise }) {
  const { c } = useTheme();
  const styles = useStyles(fabrique);
  const temps = (
    <View style={styles.temps}>
      <PointRouge />
      <TempsEcoule prise={prise} />
    </View>
  );
  const onde = <Onde couleur={c.green} />;
  return (
    <Carte pad accessibilityLabel="Enregistrement en cours">
      {useEcranBas() ? (
        <View style={styles.rangee}>
          {temps}
          {onde}
        </View>
      ) : (
        <View style={styles.colonne}>
          <OrbeMicro />
          {temps}
          <View style={styles.rangee}>{onde}</View>
          <Aide texte="Je t'écoute. Touche Envoyer quand tu as fini." />
        </View>
      )}
    </Carte>
  );
}

/**
 * Holds the ticking state by itself, so that a new second redraws this text and not the whole
 * card.
 */
function TempsEcoule({ prise }: { readonly prise: Prise }) {
  const [secondes, setSecondes] = useState(0);
  useEffect(() => {
    // The duration is read from the recording instead of counted in ticks, so a late timer adds no
    // drift: 61 900 ms gives 61. Reading four times a second keeps each change close to its
    // moment.
    const horloge = setInterval(() => setSecondes(Math.floor(prise.duree() / 1000)), 250);
    // Without this the timer would go on questioning a recording after the card has gone or
    // `prise` has changed.
    return () => clearInterval(horloge);
  }, [prise]);
  return (
    <TexteTitre role="timer" variante="chiffreL">
      {formaterDuree(secondes)}
    </TexteTitre>
  );
}

const fabrique = fabriqueStyles(({ espace }) => ({
  colonne: { alignItems: 'center', gap: espace.l, paddingTop: espace.l },
  rangee: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: espace.l },
  temps: { flexDirection: 'row', alignItems: 'center', gap: espace.s },
}));
