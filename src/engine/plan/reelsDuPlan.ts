/** What an enterprise's real accounts put in the place of the trade's estimates. */
import { exercicesReels, type ExerciceReel } from '../finances/exercicesReels';
import type { LigneChiffres } from '../finances/rubriquesImport';
import type { Environnement } from '../formulas/reponses';

export interface ReelsDuPlan {
  readonly historique: readonly ExerciceReel[];
  /** Dollars a month in the reference year; null when no year can serve. */
  readonly beneficeMois: number | null;
  /** The variables that they replace. */
  readonly variables: Environnement;
}

/** The latest whole year with sales stands for what the activity does today. */
export function reelsDuPlan(lignes: readonly LigneChiffres[]): ReelsDuPlan {
  const historique = exercicesReels(lignes);
  const reference = historique
    .filter(({ complet, valeurs }) => complet && (valeurs.ventes ?? 0) > 0)
    .at(-1);
  if (!reference) return { historique, beneficeMois: null, variables: {} };
  const { ventes = 0, achats = 0, depenses_fixes = 0, salaires = 0 } = reference.valeurs;
  const beneficeMois = (ventes - achats - depenses_fixes - salaires) / 12;
  return {
    historique,
    beneficeMois,
    variables: {
      ca_mensuel_usd: ventes / 12,
      couts_variables_mensuels_usd: achats / 12,
      charges_fixes_mensuelles_usd: (depenses_fixes + salaires) / 12,
      benefice_mensuel_usd: beneficeMois,
      delai_demarrage_mois: 0,
    },
  };
}
