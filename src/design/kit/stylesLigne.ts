import { fabriqueStyles } from '../theme/useStyles';

/** What the rows of a list have in common, whichever component draws them. */
export const stylesLigne = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  cadre: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x14,
    minHeight: taille.ligneM2,
    paddingVertical: espace.l,
    paddingLeft: espace.x18,
    paddingRight: espace.l,
    // The card around it cuts what leaves it, so the ring of the focus lies inside the row.
    borderRadius: rayon.carte,
    outlineOffset: -espace.xs,
  },
  // Not `flex: 1`: a phone keeps on one line a row in which a single item may both grow and shrink.
  textes: { flexGrow: 1, flexBasis: 0, gap: espace.xxs },
  titre: { ...texte.libelleLigne, color: c.ink },
  titreDanger: { color: c.neg },
  aide: { ...texte.aide, color: c.muted },
  valeur: { ...texte.corpsS, color: c.muted, maxWidth: '100%' },
}));
