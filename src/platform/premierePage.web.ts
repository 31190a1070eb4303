import { router } from 'expo-router';
import type * as Telephone from './premierePage';

/**
 * The router remembers this page without the keys of its screens, so that the browser's "back" would make
 * the whole app anew, and its stores forget what they had not stored yet. A change of nothing has the page
 * noted again, with its keys.
 */
export const noterPremierePage: typeof Telephone.noterPremierePage = () => {
  setTimeout(() => router.setParams({}));
};
