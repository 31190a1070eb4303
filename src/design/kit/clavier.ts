import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** How every view that avoids the keyboard does it. */
export const COMPORTEMENT_CLAVIER = 'padding';

export function useClavierOuvert(): boolean {
  const [ouvert, setOuvert] = useState(false);
  useEffect(() => {
    const abonnements = [
      Keyboard.addListener('keyboardDidShow', () => setOuvert(true)),
      Keyboard.addListener('keyboardDidHide', () => setOuvert(false)),
    ];
    return () => abonnements.forEach((abonnement) => abonnement.remove());
  }, []);
  return ouvert;
}
