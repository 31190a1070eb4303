import { useLayoutEffect, useRef } from 'react';
import type { Text } from 'react-native';
import type * as Telephone from './ajustement';

/** react-native-web ignores `adjustsFontSizeToFit`. */
export const useAjustement: typeof Telephone.useAjustement = (demande) => {
  const ref = useRef<Text>(null);
  useLayoutEffect(() => {
    if (!demande) return;
    const texte = ref.current as unknown as HTMLElement;
    // A word that is too long must stick out to be noticed, and not go on in the next line.
    texte.style.overflowWrap = 'normal';
    const mots = document.createRange();
    const ajuster = () => {
      texte.style.zoom = '1';
      mots.selectNodeContents(texte);
      const part = texte.getBoundingClientRect().width / mots.getBoundingClientRect().width;
      if (part < 1) texte.style.zoom = String(part);
    };
    // The title fonts come late, and perhaps while another screen covers this one.
    document.fonts.addEventListener('loadingdone', ajuster);
    // Calls back at once too, when the whole page has its places: measuring now would lay it out each time.
    const place = new ResizeObserver(ajuster);
    place.observe(texte.parentElement!);
    return () => {
      document.fonts.removeEventListener('loadingdone', ajuster);
      place.disconnect();
    };
  });
  return ref;
};
