/** How the list of notifications, and what can be done with it, reach the screens. */
import { creerPartage } from '../partage';
import type { ValeurNotifications } from './creerNotifications';

/** `Contexte` is for the provider, and for the tests of screens. */
export const { Contexte, usePartage: useNotifications } = creerPartage<ValeurNotifications>(
  'useNotifications',
  'FournisseurNotifications',
);
