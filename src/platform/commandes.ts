/** What a control needs so that it can be used without touching it. */
import type { FocusEvent, PressableProps } from 'react-native';

/** A phone gives a control the focus for a keyboard only: a touch moves no focus. */
export function focusAuClavier(_evenement: FocusEvent): boolean {
  return true;
}

/** Props of every pressable element. The phone's own keys already press what has the focus. */
export const touches: PressableProps = {};
