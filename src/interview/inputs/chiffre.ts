/** A figure as she types it. */
import { sansMilliers } from '../../engine/formulas/montantEcrit';

const DECIMAL = /^-?(?:\d+\.?\d*|\.\d+)$/;

/** "1 000,5" and "1.000,5" are 1000.5. Null for what is no figure. */
export function lireChiffre(tape: string): number | null {
  const ecrit = sansMilliers(tape).replace(',', '.');
  const nombre = DECIMAL.test(ecrit) ? Number(ecrit) : NaN;
  return Number.isFinite(nombre) ? nombre : null;
}

/** With every digit, and never an exponent: it reads back as the same number. */
export function ecrireChiffre(nombre: number): string {
  const [, signe = '', entier = '', fraction = '', exposant] =
    /^(-?)(\d+)\.?(\d*)(?:e(.+))?$/.exec(String(nombre)) ?? [];
  if (exposant === undefined) {
    const ecrit = String(nombre);
    // Three decimals would read as thousands.
    return sansMilliers(ecrit) === ecrit ? ecrit : `${ecrit}0`;
  }
  const rang = Number(exposant);
  const chiffres = entier + fraction;
  return rang < 0
    ? `${signe}0.${'0'.repeat(-rang - 1)}${chiffres}`
    : signe + chiffres.padEnd(rang + 1, '0');
}

/** From this size on, the step of the buttons. */
const PAS = [
  [20_000, 5000],
  [2000, 500],
  [200, 50],
  [20, 5],
  [1, 1],
  [0, 0.05],
] as const;

/** One step from a figure, up or down: the larger it is, the larger the step. */
export function unPas(nombre: number, sens: 1 | -1): number {
  const taille = Math.abs(nombre) || 1;
  const [, pas] = PAS.find(([des]) => taille >= des)!;
  return Math.round((nombre + sens * pas) * 100) / 100;
}
