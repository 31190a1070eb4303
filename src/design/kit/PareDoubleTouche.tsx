import { StyleSheet, View } from 'react-native';
import { useEnVue } from '../../core/partage';
import { useDepuis } from './useDepuis';

/** A touch that follows so soon is the second of a double one, meant for what was there before. */
const DOUBLE_TOUCHE_MS = 300;

/**
 * Lies over what has just come up, all that the view around it holds, and takes the touches that were not
 * meant for it. Where controls change places, its key tells when.
 */
export function PareDoubleTouche({ duree = DOUBLE_TOUCHE_MS }: { readonly duree?: number }) {
  const leve = useDepuis(useEnVue(), duree);
  // A phone leaves out a view that draws nothing, and the touches would go through.
  return leve ? null : <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
