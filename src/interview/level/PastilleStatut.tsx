/*
 * Draws a small pill that holds an icon and a word, coloured by one of three kinds. The kind
 * chooses the default icon from a fixed table and, through couleursStatut, a pair of background
 * and ink colours from the current theme. That function is exported, so the same colours can be
 * had without the pill.
 */
import { View } from 'react-native';
import type { Icone } from '../../design/icones/creerIcone';
import * as Icones from '../../design/icones/icones';
import { Texte } from '../../design/kit/Texte';
import type { JeuCouleurs } from '../../design/kit/couleurs';
import type { Theme } from '../../design/theme/theme';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';

export type GenreStatut = 'pos' | 'warn' | 'neg';

export interface PastilleStatutProps {
  readonly genre: GenreStatut;
  readonly mot: string;
  /** By default the kind's own. */
  readonly icone?: Icone;
  readonly compacte?: boolean;
}

/**
 * Being a full record, it stops compiling when a kind is added to GenreStatut without an icon
 * here.
 */
const ICONES: Readonly<Record<GenreStatut, Icone>> = {
  pos: Icones.Coche,
  warn: Icones.TriangleAlerte,
  neg: Icones.Croix,
};

/** Where something stands, in a word. */
export function PastilleStatut({
  genre,
  mot,
  icone: Icone = ICONES[genre],
  compacte = false,
}: PastilleStatutProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  // Both colours go last in their style arrays, so they win over whatever the static styles set.
  // The ink serves the icon and the word alike.
  const { fond, encre } = couleursStatut(theme, genre);
  return (
    <View
      accessible
      aria-label={mot}
      style={[styles.pastille, compacte && styles.compacte, { backgroundColor: fond }]}
    >
      <Icone taille={theme.taille.icone.petite} couleur={encre} />
      <Texte style={[styles.mot, compacte && styles.motCompact, { color: encre }]}>{mot}</Texte>
    </View>
  );
}

/**
 * Takes the theme as an argument rather than through a hook, so it can be called outside a
 * component. For 'warn' it gives c.warnBg behind and c.warn for the writing.
 */
export function couleursStatut({ c }: Theme, genre: GenreStatut): JeuCouleurs {
  const genres: Record<GenreStatut, JeuCouleurs> = {
    pos: { fond: c.posBg, encre: c.pos },
    warn: { fond: c.warnBg, encre: c.warn },
    neg: { fond: c.negBg, encre: c.neg },
  };
  return genres[genre];
}

const fabrique = fabriqueStyles(({ espace, rayon, taille, texte }) => ({
  pastille: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x6,
    minHeight: taille.pastilleStatut,
    paddingVertical: espace.xs,
    paddingHorizontal: espace.x14,
    borderRadius: rayon.pilule,
  },
  compacte: { minHeight: taille.pastilleStatutCompacte, paddingHorizontal: espace.x10 },
  mot: { ...texte.libelle, flexShrink: 1 },
  motCompact: texte.miniGras,
}));
