/** Amounts as people write them: in spreadsheets, French or English, and by hand. */

/** One mark, then three digits: *12,500* may be thousands or thousandths. */
const AMBIGU = /^-?\d+[.,]\d{3}$/;

const SIMPLE = /^-?\d+(?:[.,]\d+)?$/;
const MILLIERS_A_POINTS = /^-?\d{1,3}(?:\.\d{3})+(?:,\d+)?$/;
const MILLIERS_A_VIRGULES = /^-?\d{1,3}(?:,\d{3})+(?:\.\d+)?$/;

/** The same mark between all thousands; the other one may follow, for the decimals. */
const MILLIERS_TAPES = /^-?[1-9]\d{0,2}([.,])\d{3}(?:\1\d{3})*(?:(?!\1)[.,]\d*)?$/;

/** Null for what is no number, and for what could be two of them. */
export function lireMontant(cellule: string): number | null {
  const ecrit = sansBlancs(cellule);
  if (AMBIGU.test(ecrit)) return null;
  if (SIMPLE.test(ecrit)) return fini(ecrit.replace(',', '.'));
  if (MILLIERS_A_POINTS.test(ecrit)) return fini(ecrit.replace(/\./g, '').replace(',', '.'));
  if (MILLIERS_A_VIRGULES.test(ecrit)) return fini(ecrit.replace(/,/g, ''));
  return null;
}

export function estMontantAmbigu(cellule: string): boolean {
  return AMBIGU.test(sansBlancs(cellule));
}

/**
 * A figure that she types, without what only parts its thousands: "2.800" is 2800, since nobody types
 * thousandths of a franc. "12,5" and "0,125" stay as they are.
 */
export function sansMilliers(tape: string): string {
  const ecrit = sansBlancs(tape);
  const separateur = MILLIERS_TAPES.exec(ecrit)?.[1];
  return separateur === undefined ? ecrit : ecrit.replaceAll(separateur, '');
}

function sansBlancs(cellule: string): string {
  return cellule.replace(/\s/g, '');
}

function fini(ecrit: string): number | null {
  const montant = Number(ecrit);
  return Number.isFinite(montant) ? montant : null;
}
