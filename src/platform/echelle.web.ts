import { useRef } from 'react';
import { View } from 'react-native';
import type * as Telephone from './echelle';

/** The browser moves it: done in code, each step on the way would wait for the app, and hold it up. */
export const useEchelle: typeof Telephone.useEchelle = ({ courbe }) => {
  const corps = useRef<View>(null);
  return {
    Corps: View,
    attributs: { ref: corps } as object,
    mettreAEchelle(vers, duree) {
      const { style } = corps.current as unknown as HTMLElement;
      style.transition = `transform ${duree}ms cubic-bezier(${courbe})`;
      style.transform = vers === 1 ? '' : `scale(${vers})`;
    },
  };
};
