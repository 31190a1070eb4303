import { creerPartage } from '../core/partage';
import type { ValeurSuivi } from './creerSuivi';

/** `Contexte` is for the provider, and for the tests of screens. */
export const {
  Contexte,
  usePartage: useSuiviQv,
  /** Reads it as it is when asked. */
  useLecture: useSuiviDuMoment,
} = creerPartage<ValeurSuivi>('useSuiviQv', 'FournisseurSuiviQv');
