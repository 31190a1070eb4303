/** How the project store reaches the screens: her settings, her projects, and what can be done with them. */
import { creerPartage } from '../partage';
import type { ValeurDossier } from './creerDossier';

/** `Contexte` is for the provider, and for the tests of screens. */
export const {
  Contexte,
  usePartage: useDossier,
  /** For the stores that follow the open project. */
  useMagasin: useMagasinDossier,
  /** Reads them as they are when asked, not as they were when the component was drawn. */
  useLecture: useDossierDuMoment,
} = creerPartage<ValeurDossier>('useDossier', 'FournisseurDossier');
