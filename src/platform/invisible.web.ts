import type * as Telephone from './invisible';

const gardeeDessinee = CSS.supports('content-visibility', 'hidden');

/** The keyboard's focus passes over it too. React Native's styles have no word for either. */
export const INVISIBLE = (gardeeDessinee
  ? { contentVisibility: 'hidden' }
  : { visibility: 'hidden' }) as object as typeof Telephone.INVISIBLE;
