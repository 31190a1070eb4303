import type { ReactNode } from 'react';
import { View } from 'react-native';
import { fabriqueStyles, useStyles } from '../theme/useStyles';

/** Small links under the main action. */
export function PiedLiens({ children }: { readonly children: ReactNode }) {
  return <View style={useStyles(fabrique).rangee}>{children}</View>;
}

const fabrique = fabriqueStyles(({ espace }) => ({
  rangee: {
    flexDirection: 'row',
    // In large letters the links stand under each other: side by side they would break their words.
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: espace.s,
  },
}));
