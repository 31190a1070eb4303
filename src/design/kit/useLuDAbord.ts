import { useRef } from 'react';
import type { LayoutChangeEvent, Text } from 'react-native';
import { lireDepuis } from '../../platform/lecteurEcran';

/** For the text from which a screen reader is to go on each time that it comes to show. */
export function useLuDAbord() {
  const texte = useRef<Text>(null);
  const montre = useRef(false);
  return {
    ref: texte,
    // What is drawn unseen has no height.
    onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      const avant = montre.current;
      montre.current = layout.height > 0;
      if (montre.current && !avant && texte.current) void lireDepuis(texte.current);
    },
  };
}
