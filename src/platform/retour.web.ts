/*
 * Resolves the path against the page's own origin, ignoring the scheme.
 */
import type * as Telephone from './retour';

export const adresseDeRetour: typeof Telephone.adresseDeRetour = (_schema, chemin) =>
  new URL(`/${chemin}`, location.origin).href;
