/** What an enterprise's real accounts put in the place of the trade's estimates. */
import { exercicesReels, type ExerciceReel } from '../finances/exercicesReels';
import { manquesDeLAnnee, type ManqueReel } from '../finances/manquesReels';
import type { LigneChiffres } from '../finances/rubriquesImport';
import type { Environnement } from '../formulas/reponses';

export interface ReelsDuPlan {
  readonly historique: readonly ExerciceReel[];
  /** Dollars a month in the reference year; null when no year can serve. */
  readonly beneficeMois: number | null;
  /** What the year that comes closest to serving lacks; empty when one serves. */
  readonly manques: readonly ManqueReel[];
  /** The variables that they replace; absent when no year can serve. */
  readonly variables?: Environnement;
}

const SANS_REELS: readonly LigneChiffres[] = [];

/** They change with an import alone, and the interview reads them after each answer. */
const derniers = new WeakMap<readonly LigneChiffres[], ReelsDuPlan>();

export function reelsDuPlan(lignes = SANS_REELS): ReelsDuPlan {
  const reels = derniers.get(lignes) ?? lireReels(lignes);
  derniers.set(lignes, reels);
  return reels;
}

/** The latest year with all its sales and costs stands for what the activity does today. */
function lireReels(lignes: readonly LigneChiffres[]): ReelsDuPlan {
  const historique = exercicesReels(lignes);
  const manquesPar = new Map(
    historique.map(({ annee }) => [annee, manquesDeLAnnee(lignes, annee)]),
  );
  const reference = historique.filter(({ annee }) => !manquesPar.get(annee)?.length).at(-1);
  if (!reference) {
    const manques = [...manquesPar.values()].reduce(plusProche, []);
    return { historique, beneficeMois: null, manques };
  }
  const { ventes = 0, achats = 0, depenses_fixes = 0, salaires = 0 } = reference.valeurs;
  const beneficeMois = (ventes - achats - depenses_fixes - salaires) / 12;
  return {
    historique,
    beneficeMois,
    manques: [],
    variables: {
      ca_mensuel_usd: ventes / 12,
      couts_variables_mensuels_usd: achats / 12,
      charges_fixes_mensuelles_usd: (depenses_fixes + salaires) / 12,
      benefice_mensuel_usd: beneficeMois,
      delai_demarrage_mois: 0,
    },
  };
}

/** Of two years, the one with less to add; the later one when there is as much. */
function plusProche(
  avant: readonly ManqueReel[],
  apres: readonly ManqueReel[],
): readonly ManqueReel[] {
  const total = (manques: readonly ManqueReel[]) =>
    manques.reduce((somme, { mois }) => somme + mois.length, 0);
  return avant.length === 0 || total(apres) <= total(avant) ? apres : avant;
}
