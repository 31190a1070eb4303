/*
 * Turns the native animation driver off for the browser build.
 */
import type * as Telephone from './animation';

export const PILOTE_NATIF: typeof Telephone.PILOTE_NATIF = false;
