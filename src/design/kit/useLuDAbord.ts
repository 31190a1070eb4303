import { use, useEffect, useRef, type RefObject } from 'react';
import type { Text } from 'react-native';
import { lireDepuis } from '../../platform/lecteurEcran';
import { ContexteCouche } from './Couche';

/** Marks the text from which a screen reader is to go on each time that it comes to show. */
export function useLuDAbord(): RefObject<Text | null> {
  const texte = useRef<Text>(null);
  const { lire: estMontre, abonner } = use(ContexteCouche);
  useEffect(() => {
    const commencer = () => {
      if (estMontre() && texte.current) void lireDepuis(texte.current);
    };
    commencer();
    return abonner(commencer);
  }, [estMontre, abonner]);
  return texte;
}
