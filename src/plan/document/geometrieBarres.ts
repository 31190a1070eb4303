export interface Barre {
  /** From the bottom of the chart to the bar's foot. */
  readonly bas: number;
  readonly hauteur: number;
  readonly negatif: boolean;
}

/** Bars on one line of zero, over the whole span from the lowest value to the highest. */
export function geometrieBarres(
  valeurs: readonly number[],
  etendue: number,
  minimum: number,
): readonly Barre[] {
  const finies = valeurs.map((valeur) => (Number.isFinite(valeur) ? valeur : 0));
  const plusHaut = Math.max(0, ...finies);
  const plusBas = Math.min(0, ...finies);
  const echelle = plusHaut > plusBas ? etendue / (plusHaut - plusBas) : 0;
  const zero = Math.round(Math.abs(plusBas) * echelle);
  return finies.map((valeur) => {
    const hauteur = Math.max(minimum, Math.round(Math.abs(valeur) * echelle));
    const negatif = valeur < 0;
    return { bas: negatif ? Math.max(0, zero - hauteur) : zero, hauteur, negatif };
  });
}
