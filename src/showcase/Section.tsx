import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SectionDoc, type SectionDocProps } from '../design/blocs/SectionDoc';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';

export function Section(section: SectionDocProps) {
  return (
    <View style={useStyles(fabrique).section}>
      <SectionDoc {...section} />
    </View>
  );
}

/** Small components side by side. */
export function Rangee({ children }: { readonly children: ReactNode }) {
  return <View style={useStyles(fabrique).rangee}>{children}</View>;
}

const fabrique = fabriqueStyles(({ espace }) => ({
  section: { paddingTop: espace.s },
  rangee: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: espace.s },
}));
