/** The range of amounts that an offer covers. */
import type { Fourchette, MontantOffre, Offre } from '../../data/schema-offre';
import { nombreLisible, usd } from '../formulas/format';

type Montants = Pick<Offre, 'montant' | 'montant_usd'>;

/**
 * Stands in for an offer without amounts, so that comparisons with its range need no special case.
 */
export const SANS_LIMITE: Fourchette = { min: 0, max: Number.MAX_SAFE_INTEGER };

/** In dollars; null when the range is in francs and no rate is known. */
export function montantOffreUsd(offre: Montants, tauxUsdCdf?: number): Fourchette | null {
  const { min, max, devise } = montantDe(offre);
  if (devise === 'USD') return { min, max };
  // Not rounded, unlike the text below: 1000 francs at 2800 give about 0.357 dollars.
  return estTaux(tauxUsdCdf) ? { min: min / tauxUsdCdf, max: max / tauxUsdCdf } : null;
}

export function texteMontantOffre(offre: Montants, tauxUsdCdf?: number): string {
  // Must come before montantDe, which would return the unlimited range and have its huge maximum
  // printed.
  if (!offre.montant && !offre.montant_usd) return 'montant à convenir';
  const { min, max, devise } = montantDe(offre);
  if (devise === 'USD') return `de ${usd(min)} à ${usd(max)}`;
  const francs = `de ${nombreLisible(min)} FC à ${nombreLisible(max)} FC`;
  if (!estTaux(tauxUsdCdf)) return francs;
  const [minUsd, maxUsd] = [min, max].map((montant) => usd(Math.round(montant / tauxUsdCdf)));
  return `${francs} (≈ ${minUsd} à ${maxUsd})`;
}

function montantDe({ montant, montant_usd = SANS_LIMITE }: Montants): MontantOffre {
  // "montant" wins when both are given; "montant_usd" has no currency of its own and is taken as
  // dollars.
  return montant ?? { ...montant_usd, devise: 'USD' };
}

/**
 * Zero, negative and non-finite rates count as unknown, so no amount is divided by them.
 */
function estTaux(taux: number | undefined): taux is number {
  return taux !== undefined && Number.isFinite(taux) && taux > 0;
}
