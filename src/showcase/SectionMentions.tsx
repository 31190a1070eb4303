/*
 * Shows the small marks used in the interview: status pills in their three tones, a bell on a
 * tinted block, and short mentions. They are grouped in two rows that wrap on narrow screens.
 */
import { View } from 'react-native';
import * as Icones from '../design/icones/icones';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';
import { useTheme } from '../design/theme/useTheme';
import { Mention } from '../interview/conversation/Mention';
import { PastilleStatut } from '../interview/level/PastilleStatut';
import { Rangee, Section } from './Section';

export function SectionMentions() {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  // The last pill of the first row has a long text and the compact form, to be compared with the
  // short ones beside it.
  return (
    <Section titre="Pastilles, point, mentions">
      <Rangee>
        <PastilleStatut genre="pos" mot="Confirmé" />
        <PastilleStatut genre="warn" mot="À vérifier" />
        <PastilleStatut genre="neg" mot="Bloquant" />
        <PastilleStatut genre="warn" mot="2 vocaux attendent le réseau" compacte />
      </Rangee>
      <Rangee>
        <View style={styles.bloc}>
          <Icones.Cloche taille={taille.icone.grande} couleur={c.ink} />
        </View>
        <Mention texte="Parle comme à un ami" />
        <Mention texte="Même sans réseau" fond="bg" />
      </Rangee>
    </Section>
  );
}

/**
 * Puts the bell on the colour of the navigation bar, the background it has in the dock.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon }) => ({
  bloc: { padding: espace.l, borderRadius: rayon.carte, backgroundColor: c.nav },
}));
