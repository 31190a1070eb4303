import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Between the status bar and the phone's own buttons. */
const HAUTEUR_COURANTE = 780;

/** Whether the screen is lower than most: what only decorates leaves its room to what she must see. */
export function useEcranBas(): boolean {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return height - top - bottom < HAUTEUR_COURANTE;
}
