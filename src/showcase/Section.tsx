import type { ReactNode } from 'react';
import { View } from 'react-native';
import { TexteTitre } from '../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';

export interface SectionProps {
  readonly titre: string;
  readonly children: ReactNode;
}

export function Section({ titre, children }: SectionProps) {
  const styles = useStyles(fabrique);
  return (
    <View style={styles.section}>
      <TexteTitre role="heading" variante="titreSection">
        {titre}
      </TexteTitre>
      {children}
    </View>
  );
}

/** Small components side by side. */
export function Rangee({ children }: { readonly children: ReactNode }) {
  return <View style={useStyles(fabrique).rangee}>{children}</View>;
}

const fabrique = fabriqueStyles(({ espace }) => ({
  section: { gap: espace.m, paddingTop: espace.s },
  rangee: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: espace.s },
}));
