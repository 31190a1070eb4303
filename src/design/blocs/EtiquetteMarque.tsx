/*
 * Draws a small pill with an icon and a few words in the theme's colours for the given mark. The
 * caller picks the icon and the words, so the mark decides nothing but the colours. A screen
 * reader meets the pill as one element.
 */
import { View } from 'react-native';
import type { Marque } from '../../engine/plan/motsPlan';
import type { Icone } from '../icones/creerIcone';
import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface EtiquetteMarqueProps {
  /** Gives the colours. */
  readonly marque: Marque;
  readonly icone: Icone;
  readonly texte: string;
  /**
   * Left out, the visible words are said instead. Useful where they are too short to be understood
   * alone.
   */
  readonly accessibilityLabel?: string;
}

/** A few words on how far something is established. */
export function EtiquetteMarque({
  marque,
  icone: Icone,
  texte,
  accessibilityLabel = texte,
}: EtiquetteMarqueProps) {
  const { marques, taille } = useTheme();
  const styles = useStyles(fabrique);
  // In the theme `texte` is a colour; it is renamed here because the prop `texte` holds the words.
  const { texte: encre, fond } = marques[marque];
  return (
    <View
      accessible
      aria-label={accessibilityLabel}
      style={[styles.etiquette, { backgroundColor: fond }]}
    >
      <Icone taille={taille.icone.pastille} couleur={encre} />
      <Texte style={[styles.mot, { color: encre }]}>{texte}</Texte>
    </View>
  );
}

const fabrique = fabriqueStyles(({ espace, rayon, taille, texte }) => ({
  etiquette: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x6,
    minHeight: taille.pastilleStatutCompacte,
    paddingVertical: espace.xxs,
    paddingHorizontal: espace.x10,
    borderRadius: rayon.pilule,
  },
  mot: { ...texte.miniGras, flexShrink: 1 },
}));
