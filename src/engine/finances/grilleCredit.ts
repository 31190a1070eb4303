/** The credit indicators of a financial analysis, and an offer's grid that scores them. */
import type { CritereGrille } from '../../data/schema-offre';
import type { AnalysePme, CleScenario, ScenarioStress } from './pme';
import type { Programme } from '../interview/questionsProgramme';
import type { Environnement } from '../formulas/reponses';

/** Under the names that formulas, grids and texts use. */
export interface IndicateursCredit {
  /**
   * Null when there is no ratio to give, as with a loan of 0; a grid then finds the criterion
   * unknown, not failed.
   */
  readonly dscr_min: number | null;
  readonly dscr_moyen: number | null;
  readonly apport_part: number;
  readonly couverture_garanties: number | null;
  readonly tresorerie_min: number | null;
  readonly delai_recuperation_ans: number | null;
  /**
   * This and the stress figures below are null when the analysis lacks the case, or when the case
   * itself has no figure.
   */
  readonly dscr_min_ventes_moins_20: number | null;
  readonly dscr_min_couts_plus_15: number | null;
  readonly dscr_min_franc_moins_20: number | null;
  readonly tresorerie_min_retard_3_mois: number | null;
}

export interface EvaluationGrille {
  /**
   * In the grid's order, with the unknown criteria kept in their places.
   */
  readonly criteres: readonly {
    readonly critere: CritereGrille;
    /**
     * The value as found, before the rounding that the thresholds use; null goes with the status
     * 'inconnu'.
     */
    readonly valeur: number | null;
    readonly statut: 'ok' | 'alerte' | 'insuffisant' | 'inconnu';
    /**
     * 0 stands for both 'insuffisant' and 'inconnu', so the score has to look at the status to
     * tell them apart.
     */
    readonly note: 1 | 0.5 | 0;
  }[];
  /** From 0 to 100; null when no criterion is known. */
  readonly score: number | null;
}

type CritereEvalue = EvaluationGrille['criteres'][number];

export function indicateursCredit({ indicateurs, scenarios }: AnalysePme): IndicateursCredit {
  // Finds a case by its key, so the order of the scenarios does not matter.
  const cas = (cle: CleScenario): ScenarioStress | undefined =>
    scenarios.find((scenario) => scenario.cle === cle);
  return {
    dscr_min: indicateurs.dscrMin,
    dscr_moyen: indicateurs.dscrMoyen,
    apport_part: indicateurs.apportPart,
    couverture_garanties: indicateurs.couvertureGaranties,
    tresorerie_min: indicateurs.tresorerieMin,
    delai_recuperation_ans: indicateurs.delaiRecuperationAns,
    dscr_min_ventes_moins_20: cas('ventes_moins_20')?.dscrMin ?? null,
    dscr_min_couts_plus_15: cas('couts_plus_15')?.dscrMin ?? null,
    dscr_min_franc_moins_20: cas('franc_moins_20')?.dscrMin ?? null,
    tresorerie_min_retard_3_mois: cas('retard_3_mois')?.tresorerieMin ?? null,
  };
}

/**
 * Looks up each criterion's indicator by name among the variables and the credit indicators
 * together, notes it against its thresholds, then averages the notes by weight.
 */
export function evaluerGrille(
  { grille_credit }: Pick<Programme, 'grille_credit'>,
  env: Environnement,
  analyse: AnalysePme,
): EvaluationGrille {
  // An indicator hides the variable of its name, also when it is not known.
  const valeurs: Environnement = { ...env, ...indicateursCredit(analyse) };
  const criteres = grille_credit.map((critere): CritereEvalue => {
    const valeur = valeurs[critere.indicateur];
    // Text, NaN and infinities are unknown, as is a name that nothing defines.
    return typeof valeur === 'number' && Number.isFinite(valeur)
      ? { critere, valeur, ...noter(critere, valeur) }
      : { critere, valeur: null, statut: 'inconnu', note: 0 };
  });
  return { criteres, score: scoreDe(criteres) };
}

/**
 * With limits of 1.3 and 1.1, higher being better, 1.2 misses the first and meets the second:
 * 'alerte', worth 0.5.
 */
function noter(
  { sens, seuil_ok, seuil_alerte }: CritereGrille,
  valeur: number,
): Pick<CritereEvalue, 'statut' | 'note'> {
  // Exactly a quarter, told in francs, may come out a hair below it.
  const juste = Number(valeur.toPrecision(12));
  // A value equal to the limit meets it, in both directions.
  const atteint = (seuil: number): boolean =>
    sens === 'plus_haut_mieux' ? juste >= seuil : juste <= seuil;
  // The stricter limit must come first: a value that meets it normally meets the alert limit too,
  // and would stop there with half the note.
  if (atteint(seuil_ok)) return { statut: 'ok', note: 1 };
  if (atteint(seuil_alerte)) return { statut: 'alerte', note: 0.5 };
  return { statut: 'insuffisant', note: 0 };
}

/**
 * Notes of 1 and 0.5 with weights 2 and 1 make 2.5 points out of 3, so 83.
 */
function scoreDe(criteres: readonly CritereEvalue[]): number | null {
  let points = 0;
  let poids = 0;
  for (const { critere, statut, note } of criteres) {
    // Skipped before its weight is added, so that a missing figure neither lowers nor raises the
    // score.
    if (statut === 'inconnu') continue;
    points += note * critere.poids;
    poids += critere.poids;
  }
  // Covers an empty grid, one with nothing known, and known criteria that all weigh 0; dividing
  // would give NaN.
  return poids === 0 ? null : Math.round((points / poids) * 100);
}
