import type * as Telephone from './ensuite';

/** A browser writes one entry for what happens at once, and "back" would skip the first step. */
export const ensuite: typeof Telephone.ensuite = (aller) => {
  setTimeout(aller);
};
