import { useWindowDimensions } from 'react-native';
import type { NomTexte } from './jetons';
import { useTheme } from './useTheme';

/** The size of a text's letters with the phone's own setting, for what is so many letters wide. */
export function useLettre(variante: NomTexte): number {
  const { texte } = useTheme();
  return texte[variante].fontSize * useWindowDimensions().fontScale;
}
