import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';

export const useStylesAdmin = () => useStyles(fabrique);

const fabrique = fabriqueStyles(({ c, espace, polices, texte }) => ({
  titre: { ...texte.libelleLigne, color: c.ink },
  chiffre: { ...texte.chiffre, color: c.ink },
  note: { ...texte.corpsS, color: c.muted },
  code: {
    ...texte.mini,
    color: c.ink,
    fontFamily: polices.mono,
  },
  grille: { flexDirection: 'row', flexWrap: 'wrap', gap: espace.m },
  // Two a line, as long as each has room for its longest word.
  case: { flexGrow: 1, flexBasis: '47%', minWidth: 9 * texte.corpsS.fontSize },
}));
