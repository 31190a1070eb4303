/*
 * Puts a heading above its children with an even gap between them all. The `heading` role lets
 * screen readers announce the title as one.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { TexteTitre } from '../kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../theme/useStyles';

export interface SectionDocProps {
  readonly titre: string;
  readonly children?: ReactNode;
}

export function SectionDoc({ titre, children }: SectionDocProps) {
  return (
    <View style={useStyles(fabrique).section}>
      <TexteTitre role="heading" variante="titreSection">
        {titre}
      </TexteTitre>
      {children}
    </View>
  );
}

const fabrique = fabriqueStyles(({ espace }) => ({ section: { gap: espace.m } }));
