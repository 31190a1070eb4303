import { Onest_600SemiBold } from '@expo-google-fonts/onest/600SemiBold';
import { Onest_700Bold } from '@expo-google-fonts/onest/700Bold';
import { Onest_800ExtraBold } from '@expo-google-fonts/onest/800ExtraBold';
import { loadAsync } from 'expo-font';
import type * as Telephone from './polices';

/** Nobody waits for them, and on a slow network they may come late: titles show another font until then. */
export const chargerPolices: typeof Telephone.chargerPolices = () => {
  loadAsync({ Onest_600SemiBold, Onest_700Bold, Onest_800ExtraBold }).catch(() => {});
};
