import type * as Telephone from './recadrage';

/** A browser's picker would give the whole photo back, without a word. */
export const PEUT_RECADRER: typeof Telephone.PEUT_RECADRER = false;
