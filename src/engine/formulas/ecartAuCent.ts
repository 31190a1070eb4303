/** Amounts typed in francs hold long fractions of a dollar, so that equal sums are a hair apart. */
const DEMI_CENT = 0.005;

/** `a` less `b`; 0 when both are the same to the cent. */
export function ecartAuCent(a: number, b: number): number {
  const ecart = a - b;
  return Math.abs(ecart) < DEMI_CENT ? 0 : ecart;
}
