/** The figures of the five-year model under the names that plans, dossiers and rules quote. */
import { indicateursCredit } from './grilleCredit';
import type { AnalysePme } from './pme';
import type { ConditionsPret } from './pret';
import type { Environnement } from '../formulas/reponses';

/**
 * The four entries written after the indicators win over an indicator of the same name. The two
 * needs are passed on unrounded.
 */
export function variablesFinance(analyse: AnalysePme, pret: ConditionsPret): Environnement {
  const indicateurs = Object.entries(indicateursCredit(analyse));
  return {
    ...Object.fromEntries(indicateurs.map(([nom, valeur]) => [nom, auCentieme(valeur)])),
    besoin_fonds_roulement_usd: analyse.besoinFondsRoulement,
    besoin_total_pme_usd: analyse.besoinTotal,
    pret_statut: pret.statut,
    pret_etiquette: pret.etiquette ?? '',
  };
}

function auCentieme(valeur: number | null): number | null {
  // Null stays null, so that an unknown indicator is not read as 0; 1.236 becomes 1.24.
  return valeur === null ? null : Math.round(valeur * 100) / 100;
}
