/** How the session reaches the screens: who is signed in, and what can be done about it. */
import { creerPartage } from '../partage';
import type { ValeurSession } from './creerSession';

/** `Contexte` is for the provider, and for the tests of screens. */
export const {
  Contexte,
  usePartage: useSession,
  /** For the stores that follow who is signed in. */
  useMagasin: useMagasinSession,
} = creerPartage<ValeurSession>('useSession', 'FournisseurSession');
