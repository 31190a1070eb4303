/** Reads a date as people write it on a page. */
import { sansAccents } from './sansAccents';

export interface DateEcrite {
  /** Null when the page leaves it out. */
  readonly annee: number | null;
  /** From 1. */
  readonly mois: number;
  readonly jour: number;
}

const ANNEE_D_ABORD = /^(\d{4})[-/.](\d{1,2})[-/.](\d{1,2})/;
const EN_CHIFFRES = /(?:^|\D)(\d{1,2})[-/.](\d{1,2})(?:[-/.](\d{4}|\d{2}))?(?!\d)/;
/** "5 mars 14:30" and "5 mars 14h30" tell a time, not the year 2014. */
const EN_LETTRES =
  /(?:^|\D)(\d{1,2})\s+([a-z]{3,})\.*(?:\s*(\d{4}|\d{2}(?!:\d|\s*h(?![a-z]))))?(?!\d)/;

const MOIS_ABREGES: Readonly<Record<string, number>> = {
  jan: 1,
  fev: 2,
  mar: 3,
  avr: 4,
  mai: 5,
  jui: 6,
  aou: 8,
  sep: 9,
  oct: 10,
  nov: 11,
  dec: 12,
};

/** The first form that the text takes decides, even when it then gives no date. */
export function dateEcrite(texte: string | null | undefined): DateEcrite | null {
  const ecrit = sansAccents(texte ?? '')
    .toLowerCase()
    .trim();

  const anneeDAbord = ANNEE_D_ABORD.exec(ecrit);
  if (anneeDAbord) return dateDe(anneeDAbord[3], Number(anneeDAbord[2]), anneeDAbord[1]);
  const enChiffres = EN_CHIFFRES.exec(ecrit);
  if (enChiffres) return dateDe(enChiffres[1], Number(enChiffres[2]), enChiffres[3]);
  const enLettres = EN_LETTRES.exec(ecrit);
  return enLettres && dateDe(enLettres[1], moisNomme(enLettres[2]), enLettres[3]);
}

function moisNomme(nom = ''): number {
  return nom.startsWith('juil') ? 7 : (MOIS_ABREGES[nom.slice(0, 3)] ?? 0);
}

function dateDe(jourEcrit: string | undefined, mois: number, anneeEcrite = ''): DateEcrite | null {
  const jour = Number(jourEcrit);
  if (!(mois >= 1 && mois <= 12 && jour >= 1 && jour <= 31)) return null;
  const siecle = anneeEcrite.length === 2 ? 2000 : 0;
  return { annee: anneeEcrite ? siecle + Number(anneeEcrite) : null, mois, jour };
}
