import { AccessibilityInfo, TextInput, type Text } from 'react-native';

/** By then the reader knows of what has come. */
const DELAI_MS = 100;

let attendu = false;

/**
 * A screen reader goes on from this text, since what she touched last is gone: the first one, when several
 * come at once. It stays where it is while she types.
 */
export async function lireDepuis(texte: Text): Promise<void> {
  const actif = await AccessibilityInfo.isScreenReaderEnabled();
  if (!actif || attendu) return;
  attendu = true;
  setTimeout(() => {
    attendu = false;
    if (TextInput.State.currentlyFocusedInput()) return;
    AccessibilityInfo.sendAccessibilityEvent(texte, 'focus');
  }, DELAI_MS);
}
