import { Onest_600SemiBold } from '@expo-google-fonts/onest/600SemiBold';
import { Onest_700Bold } from '@expo-google-fonts/onest/700Bold';
import { Onest_800ExtraBold } from '@expo-google-fonts/onest/800ExtraBold';
import { Asset } from 'expo-asset';
import type * as Telephone from './polices';

/** The browser fetches each one when a title first asks for it, and shows another font until then. */
export const chargerPolices: typeof Telephone.chargerPolices = () => {
  const polices = { Onest_600SemiBold, Onest_700Bold, Onest_800ExtraBold };
  for (const [nom, fichier] of Object.entries(polices)) {
    const source = `url(${JSON.stringify(Asset.fromModule(fichier).uri)})`;
    document.fonts.add(new FontFace(nom, source, { display: 'swap' }));
  }
};
