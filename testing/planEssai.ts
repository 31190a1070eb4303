/** Plans of the bakery, for the tests. */
import { boulangerie } from '../src/data/boulangerie';
import { SOCLE_EMBARQUE } from '../src/data/socle';
import { geler } from '../src/engine/formulas/geler';
import type { Niveau } from '../src/engine/interview/niveaux';
import { genererPlan, type Plan } from '../src/engine/plan/plan';
import type { DemandePlan } from '../src/engine/plan/sujetPlan';
import type { Reponses } from '../src/engine/formulas/reponses';

export const PARAMS = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };

// Shared by the whole app: a plan that changed one of them would fail here.
export const modele = geler(boulangerie);
export const socle = geler(SOCLE_EMBARQUE);

/** The types say which fields each level has. */
export function plan<N extends Niveau>(
  niveau: N,
  reponses: Reponses,
  reste: Partial<DemandePlan> = {},
): Extract<Plan, { niveau: N }> {
  const demande = { modele, socle, params: PARAMS, reponses, ...reste, niveau };
  return genererPlan(geler(demande)) as Extract<Plan, { niveau: N }>;
}
