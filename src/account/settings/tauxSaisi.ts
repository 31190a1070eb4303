import { sansMilliers } from '../../engine/formulas/montantEcrit';

/** The exchange rate that a field holds; null for whatever is no rate. */
export function tauxSaisi(texte: string): number | null {
  const chiffres = sansMilliers(texte);
  const taux = /^\d+(\.\d*)?$|^\.\d+$/.test(chiffres) ? Number(chiffres) : 0;
  return taux > 0 && Number.isFinite(taux) ? taux : null;
}
