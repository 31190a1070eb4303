import type { Ref } from 'react';
import type { Text } from 'react-native';

/** What a text must carry to shrink until it fits its line. On a phone `adjustsFontSizeToFit` does it alone. */
export function useAjustement(_demande: boolean | undefined): Ref<Text> | undefined {
  return undefined;
}
