import { useRef } from 'react';

/**
 * For a sheet of actions. The chosen one waits until the sheet has left: it may open another sheet, and
 * two do not fit on a screen, or another screen.
 */
export function useActionDeFeuille(onFermer: () => void) {
  const choisie = useRef<(() => void) | undefined>(undefined);
  return {
    /** For a row's `onPress`. */
    choisir: (action: () => void) => () => {
      choisie.current = action;
      onFermer();
    },
    /** For the sheet's `onFerme`. */
    agir() {
      const action = choisie.current;
      choisie.current = undefined;
      action?.();
    },
  };
}
