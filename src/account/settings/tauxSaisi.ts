/** The exchange rate that a field holds, spaces aside; null for whatever is no rate. */
export function tauxSaisi(texte: string): number | null {
  const chiffres = texte.replace(/\s/g, '');
  const taux = /^\d+(\.\d*)?$|^\.\d+$/.test(chiffres) ? Number(chiffres) : 0;
  return taux > 0 && Number.isFinite(taux) ? taux : null;
}
