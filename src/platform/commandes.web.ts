import type * as Telephone from './commandes';

/** A browser moves the focus at a touch too, and knows when it is worth showing. */
export const focusAuClavier: typeof Telephone.focusAuClavier = ({ target }) =>
  (target as unknown as Element).matches(':focus-visible');
