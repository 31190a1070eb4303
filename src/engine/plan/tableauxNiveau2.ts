/** The tables of a level-2 plan: twelve months, three years, and what it takes to break even. */
import type { Modele } from '../../data/schema';
import {
  projection3Ans,
  tableauMensuel,
  type AnneeProjection,
  type LigneMensuelle,
} from '../finances/chiffres';
import type { ChiffresDuPlan } from './chiffresDuPlan';
import { nombreConnu } from '../formulas/nombreConnu';
import { besoinFondsRoulement, type EntreesPme } from '../finances/comptesPme';
import type { PointMort } from '../finances/rentabilite';
import type { Environnement } from '../formulas/reponses';

export interface TableauxNiveau2 {
  readonly tableauMensuel: readonly LigneMensuelle[];
  readonly projection: readonly AnneeProjection[];
  readonly rentabilite: {
    readonly pointMort: PointMort;
    /** Null while nothing was told of stocks and delays. */
    readonly bfr: number | null;
  };
}

/**
 * The twelve months are computed once, then both shown and handed to the three-year projection, so
 * the two tables rest on the same figures.
 */
export function tableauxNiveau2(
  modele: Modele,
  { env, entrees, rentabilite }: ChiffresDuPlan,
): TableauxNiveau2 {
  const mois = tableauMensuel(modele, env, entrees.moisDepart);
  return {
    tableauMensuel: mois,
    projection: projection3Ans(modele, env, mois),
    rentabilite: { pointMort: rentabilite.pointMort, bfr: fondsDeRoulement(env, entrees) },
  };
}

/**
 * One known value among these is enough to compute the working capital, even a 0; all three must
 * be unknown for it to be null.
 */
const DELAIS = ['delai_clients_jours', 'delai_fournisseurs_jours', 'stock_jours'];

function fondsDeRoulement(env: Environnement, entrees: EntreesPme): number | null {
  if (DELAIS.every((nom) => nombreConnu(env, nom) === null)) return null;
  // The yearly amounts come after the spread so that they replace those in `entrees`. They are
  // twelve times a month's: sales of 100 a month count as 1200, whatever the first year's delay.
  return besoinFondsRoulement({
    ...entrees,
    ventesAn: entrees.ventesMois * 12,
    achatsAn: entrees.achatsMois * 12,
  });
}
