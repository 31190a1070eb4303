import type { ReactNode } from 'react';
import { View } from 'react-native';
import { fabriqueStyles, useStyles } from '../theme/useStyles';

/** Quick replies side by side, each as wide as the others. */
export function ReponsesRapides({ children }: { readonly children: ReactNode }) {
  return <View style={useStyles(fabrique).rangee}>{children}</View>;
}

const fabrique = fabriqueStyles(({ espace }) => ({
  // Stretched: a reply of two lines makes the others as high.
  rangee: { flexDirection: 'row', gap: espace.x10 },
}));
