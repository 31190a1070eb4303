/*
 * Gives the showcase its two layouts: a titled section, and a row for small components. Both take
 * their spacing from the theme.
 */
import { Children, type ReactNode } from 'react';
import { View } from 'react-native';
import { SectionDoc, type SectionDocProps } from '../design/blocs/SectionDoc';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';

/**
 * Passes its props on unchanged and adds space above.
 */
export function Section(section: SectionDocProps) {
  return (
    <View style={useStyles(fabrique).section}>
      <SectionDoc {...section} />
    </View>
  );
}

/** Small components side by side. */
export function Rangee({ children }: { readonly children: ReactNode }) {
  const styles = useStyles(fabrique);
  return (
    <View style={styles.rangee}>
      {/* Some of them would hold to the top of their line. */}
      {Children.map(children, (un) => (
        <View style={styles.place}>{un}</View>
      ))}
    </View>
  );
}

/**
 * The row wraps when it is full. `place` stops at the full width, so that a long child breaks its
 * text instead of overflowing.
 */
const fabrique = fabriqueStyles(({ espace }) => ({
  section: { paddingTop: espace.s },
  rangee: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: espace.s },
  place: { maxWidth: '100%' },
}));
