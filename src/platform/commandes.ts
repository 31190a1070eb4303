import type { FocusEvent } from 'react-native';

/** A phone gives a control the focus for a keyboard only: a touch moves no focus. */
export function focusAuClavier(_evenement: FocusEvent): boolean {
  return true;
}
