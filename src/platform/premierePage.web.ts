import { router } from 'expo-router';
import type * as Telephone from './premierePage';

/**
 * The router remembers this page without the keys of its screens, so that the browser's "back" to it would
 * build the whole app anew. A change of nothing has the page noted again, with its keys. It draws every screen
 * again: that waits until the first one shows.
 */
export const noterPremierePage: typeof Telephone.noterPremierePage = () => {
  // Not every browser says when it has nothing else to do.
  const ensuite = globalThis.requestIdleCallback ?? setTimeout;
  ensuite(() => router.setParams({}));
};
