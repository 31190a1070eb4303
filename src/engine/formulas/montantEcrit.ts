/** Reads an amount as spreadsheets write it, in French or in English. */

/** One mark, then three digits: *12,500* may be thousands or thousandths. */
const AMBIGU = /^-?\d+[.,]\d{3}$/;

const SIMPLE = /^-?\d+(?:[.,]\d+)?$/;
const MILLIERS_A_POINTS = /^-?\d{1,3}(?:\.\d{3})+(?:,\d+)?$/;
const MILLIERS_A_VIRGULES = /^-?\d{1,3}(?:,\d{3})+(?:\.\d+)?$/;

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

function sansBlancs(cellule: string): string {
  return cellule.replace(/\s/g, '');
}

function fini(ecrit: string): number | null {
  const montant = Number(ecrit);
  return Number.isFinite(montant) ? montant : null;
}
