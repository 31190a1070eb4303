import { useEffect, useRef, type RefObject } from 'react';
import type { ScrollView } from 'react-native';

/**
 * For the column of a screen that tells at its end what could not be done: the button that she touched may
 * be a screen above.
 */
export function useFinEnVue(echec: string): RefObject<ScrollView | null> {
  const colonne = useRef<ScrollView>(null);
  useEffect(() => {
    if (echec) colonne.current?.scrollToEnd();
  }, [echec]);
  return colonne;
}
