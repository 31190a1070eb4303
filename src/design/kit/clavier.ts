import { useEffect, useLayoutEffect, useRef, useState, type RefObject } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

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

/** The room that the phone's bottom edge takes: an open keyboard already keeps clear of it. */
export function useBordDuBas(): number {
  const { bottom } = useSafeAreaInsets();
  return useClavierOuvert() ? 0 : bottom;
}

/** For a text field, which takes its keyboard along: React Native leaves it open, for whatever field is left. */
export function useChamp(): RefObject<TextInput | null> {
  const champ = useRef<TextInput>(null);
  // Once the field is gone, it no longer obeys.
  useLayoutEffect(() => {
    const sien = champ.current;
    return () => {
      if (sien?.isFocused()) Keyboard.dismiss();
    };
  }, []);
  return champ;
}
