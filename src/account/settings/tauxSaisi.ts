import { REGLAGES_PAR_DEFAUT } from '../../core/settings/reglages';
import { sansMilliers } from '../../engine/formulas/montantEcrit';

/** The exchange rate that a field holds; null for whatever is no rate. */
export function tauxSaisi(texte: string): number | null {
  const chiffres = sansMilliers(texte);
  const taux = /^\d+(\.\d*)?$|^\.\d+$/.test(chiffres) ? Number(chiffres) : 0;
  return taux > 0 && Number.isFinite(taux) ? taux : null;
}

/** With a digit less or more, every amount of her plan would be wrong. */
export function tauxEtonnant(taux: number): boolean {
  const ecart = taux / REGLAGES_PAR_DEFAUT.tauxUsdCdf;
  return ecart < 1 / 3 || ecart > 3;
}
