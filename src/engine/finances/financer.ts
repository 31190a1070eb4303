/** The money asked for, and how it enters the five-year model. */
import { num } from '../formulas/calculer';
import type { Niveau } from '../interview/niveaux';
import { nombreConnu } from '../formulas/nombreConnu';
import type { EntreesPme } from './comptesPme';
import {
  pretDepuisConditions,
  resoudreConditionsPret,
  SANS_PRET,
  type ConditionsPret,
  type DemandePret,
} from './pret';
import type { Environnement } from '../formulas/reponses';

/** What the user asks for, else what the trade's figures call for; a level-4 plan asks investors. */
export function montantVoulu(env: Environnement, niveau: Niveau): number {
  const operation = niveau === 4 ? nombreConnu(env, 'montant_operation_usd') : null;
  return operation ?? nombreConnu(env, 'montant_sollicite_usd') ?? num(env, 'montant_demande_usd');
}

export interface Financement {
  readonly entrees: EntreesPme;
  readonly pret: ConditionsPret;
}

/** Without terms the money is not to be repaid. */
export function financer(
  entrees: EntreesPme,
  montant: number,
  termes: Omit<DemandePret, 'montant'> | null,
): Financement {
  const pret = termes ? resoudreConditionsPret({ ...termes, montant }) : SANS_PRET;
  const apportExterne = termes ? 0 : montant;
  return { pret, entrees: { ...entrees, apportExterne, ...pretDepuisConditions(pret) } };
}
