import type { ReactNode } from 'react';
import { View } from 'react-native';
import { fabriqueStyles, useStyles } from '../theme/useStyles';

/** The frame of a field of one line, with what stands beside its text. */
export function ChampPilule({ children }: { readonly children: ReactNode }) {
  return <View style={useStyles(fabrique).cadre}>{children}</View>;
}

const fabrique = fabriqueStyles(({ c, espace, rayon, taille }) => ({
  cadre: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: espace.s,
    minHeight: taille.champ,
    paddingHorizontal: espace.l,
    borderRadius: rayon.champ,
    borderWidth: taille.bordEpais,
    borderColor: c.bord,
    backgroundColor: c.bg,
  },
}));
