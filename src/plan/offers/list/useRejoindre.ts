import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { espace } from '../../../design/theme/jetons';

/**
 * The offer that she has just chosen leaves its place for the one put forward: the column follows it
 * there. `colonne` is the column's, and `surPlace` tells where that offer stands.
 */
export function useRejoindre() {
  const colonne = useRef<ScrollView>(null);
  const precedente = useRef<string>(undefined);
  const surPlace =
    (offre: string, visee: boolean) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      const avant = precedente.current;
      precedente.current = offre;
      if (avant === undefined || avant === offre || !visee) return;
      colonne.current?.scrollTo({ y: nativeEvent.layout.y - espace.gouttiere });
    };
  return { colonne, surPlace };
}
