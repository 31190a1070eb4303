import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { espace } from '../../../design/theme/jetons';

/**
 * The offer that she has just chosen leaves its place for the one put forward: the column follows it
 * there. `colonne` is the column's, and `surPlace` tells where that offer stands; what she has not chosen
 * and must see comes into view with `montrer`. `enAvant` is the offer put forward, if any: the one with
 * which the list opens stays where it is.
 */
export function useRejoindre(enAvant: string | undefined) {
  const colonne = useRef<ScrollView>(null);
  const precedente = useRef(enAvant);
  const montrer = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    colonne.current?.scrollTo({ y: layout.y - espace.gouttiere });
  const surPlace = (offre: string, visee: boolean) => (place: LayoutChangeEvent) => {
    const avant = precedente.current;
    precedente.current = offre;
    if (avant === offre || !visee) return;
    montrer(place);
  };
  return { colonne, montrer, surPlace };
}
