import type * as Telephone from './invisible';

type Style = typeof Telephone.INVISIBLE;

const gardeeDessinee = CSS.supports('content-visibility', 'hidden');

/**
 * The keyboard's focus passes over it too. Without touches alone, its disabled buttons would still take those
 * meant for what lies under them.
 */
export const A_MESURER = { visibility: 'hidden' } as object as Style;

/** React Native's styles have no word for either. */
export const INVISIBLE = gardeeDessinee
  ? ({ contentVisibility: 'hidden' } as object as Style)
  : A_MESURER;
