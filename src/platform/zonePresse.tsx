import type { FocusEvent } from 'react-native';

/** What every control stands on: it takes the touches, the keys and the focus. */
export { Pressable as ZonePresse } from 'react-native';

/** A phone gives a control the focus for a keyboard only: a touch moves no focus. */
export function focusAuClavier(_evenement: FocusEvent): boolean {
  return true;
}
