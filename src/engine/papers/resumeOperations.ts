/** What the operations read on a page say about the money that comes in and goes out. */
import { type DateEcrite, dateEcrite } from '../formulas/dateEcrite';
import { compte, nombreLisible, usd } from '../formulas/format';

export const ETIQUETTE_LECTURE = 'lu sur ta photo, à confirmer';

export type Devise = 'USD' | 'CDF';

/** Anything may be missing on a page, or unreadable. */
export interface OperationEcrite {
  readonly date: string | null;
  readonly libelle: string | null;
  /**
   * The sign carries no meaning here: `sens` gives the direction and the totals take the absolute
   * value. Null, NaN, infinite or zero leaves the operation out.
   */
  readonly montant: number | null;
  readonly sens: 'entree' | 'sortie' | null;
  readonly devise: Devise | null;
}

export interface ResumeDevise {
  readonly devise: Devise;
  readonly entrees: number;
  readonly sorties: number;
  readonly nbEntrees: number;
  readonly nbSorties: number;
  /** Null without a date. */
  readonly entreesParJour: number | null;
  /** Null under four weeks. */
  readonly entreesParMois: number | null;
}

export interface PeriodeLue {
  readonly debut: DateEcrite | null;
  readonly fin: DateEcrite | null;
  readonly joursDistincts: number;
  /**
   * Days from the first date to the last, both included, when all the dates have their year;
   * otherwise equal to `joursDistincts`. Zero without a readable date.
   */
  readonly joursCouverts: number;
  /** Whether every date tells its year. */
  readonly anneeConnue: boolean;
}

export interface ResumeOperations {
  readonly nbOperations: number;
  /** Operations without an amount, a direction or a currency. */
  readonly nbIgnorees: number;
  /** Counted operations whose date could not be read. */
  readonly nbSansDate: number;
  /**
   * USD comes before CDF, and a currency without a counted operation is left out, so the list may
   * be empty.
   */
  readonly parDevise: readonly ResumeDevise[];
  readonly periode: PeriodeLue;
  readonly etiquette: string;
}

export type VentesParJour =
  | { readonly etat: 'aucune' }
  | { readonly etat: 'taux_requis'; readonly cdfParJour: number }
  | { readonly etat: 'ok'; readonly valeurUsd: number; readonly converti: boolean };

const DEVISES: readonly Devise[] = ['USD', 'CDF'];
const JOUR_MS = 24 * 60 * 60 * 1000;
const JOURS_PAR_MOIS = 30;
/** Fewer days say too little about a month. */
const JOURS_POUR_UN_MOIS = 28;

/**
 * Dates are gathered over both currencies, so the USD and CDF averages divide by the same period.
 * Undated operations still add to the totals, though not to the days.
 */
export function resumerOperations(operations: readonly OperationEcrite[]): ResumeOperations {
  const comptees = operations.filter(
    ({ montant, sens, devise }) => Number.isFinite(montant) && montant !== 0 && sens && devise,
  );
  // An unreadable date gives an empty list, which flatMap drops; the shortfall against `comptees`
  // becomes `nbSansDate`.
  const dates = comptees.flatMap(({ date }) => dateEcrite(date) ?? []);
  const periode = periodeDe(dates);
  return {
    nbOperations: comptees.length,
    nbIgnorees: operations.length - comptees.length,
    nbSansDate: comptees.length - dates.length,
    parDevise: DEVISES.flatMap((devise) => {
      const siennes = comptees.filter((operation) => operation.devise === devise);
      return siennes.length > 0 ? [resumeDevise(devise, siennes, periode.joursCouverts)] : [];
    }),
    periode,
    etiquette: ETIQUETTE_LECTURE,
  };
}

function resumeDevise(
  devise: Devise,
  operations: readonly OperationEcrite[],
  jours: number,
): ResumeDevise {
  const entrantes = operations.filter(({ sens }) => sens === 'entree');
  const sortantes = operations.filter(({ sens }) => sens === 'sortie');
  const entrees = total(entrantes);
  // Both averages spread the income over the covered days: 560 over 28 days gives 20 a day and 560
  // / (28 / 30) = 600 a month. At 27 days the monthly figure is null.
  return {
    devise,
    entrees,
    sorties: total(sortantes),
    nbEntrees: entrantes.length,
    nbSorties: sortantes.length,
    entreesParJour: jours > 0 ? entrees / jours : null,
    entreesParMois: jours >= JOURS_POUR_UN_MOIS ? entrees / (jours / JOURS_PAR_MOIS) : null,
  };
}

/** Statements often write what goes out with a minus sign. */
function total(operations: readonly OperationEcrite[]): number {
  return operations.reduce((somme, { montant }) => somme + Math.abs(montant ?? 0), 0);
}

function periodeDe(dates: readonly DateEcrite[]): PeriodeLue {
  // Copied first, as sort reorders in place. A date without a year ranks as year 0, before those
  // that have one.
  const triees = [...dates].sort((a, b) => rangDe(a) - rangDe(b));
  const joursDistincts = new Set(dates.map(rangDe)).size;
  // `every` holds on an empty list, so the length check keeps `etendue` from taking the minimum
  // and maximum of nothing, which are infinite.
  const anneeConnue = dates.length > 0 && dates.every(({ annee }) => annee !== null);
  return {
    debut: triees[0] ?? null,
    fin: triees.at(-1) ?? null,
    joursDistincts,
    // Without the years, the days between two dates cannot be counted.
    joursCouverts: anneeConnue ? etendue(dates.map(jourCalendaire)) : joursDistincts,
    anneeConnue,
  };
}

function rangDe({ annee, mois, jour }: DateEcrite): number {
  // 5 March 2025 gives 20250305. The rank serves to order and to tell days apart; the gap between
  // two ranks is not a number of days.
  return ((annee ?? 0) * 100 + mois) * 100 + jour;
}

/** A day count, in which 31 April is 1 May. */
function jourCalendaire({ annee, mois, jour }: DateEcrite): number {
  // Months count from 0 in Date.UTC. UTC days last 24 hours, with no clock change, so the division
  // gives a whole number.
  return Date.UTC(annee ?? 0, mois - 1, jour) / JOUR_MS;
}

function etendue(jours: readonly number[]): number {
  // Both ends count: 3 to 9 March gives 7, and a single day gives 1.
  return Math.max(...jours) - Math.min(...jours) + 1;
}

export function phrasesResume({ parDevise, periode }: ResumeOperations): readonly string[] {
  const { joursCouverts: jours } = periode;
  // Without a date the totals are still told, but with no duration.
  const duree = jours > 0 ? ` sur ${compte(jours, 'jour')}` : '';
  return parDevise.flatMap(({ devise, entrees, sorties, entreesParJour, entreesParMois }) => {
    const phrases: string[] = [];
    const ecrire = (montant: number) => montantEnDevise(montant, devise);
    if (entrees > 0) phrases.push(`Entrées${duree} : ${ecrire(entrees)}`);
    if (sorties > 0) phrases.push(`Sorties${duree} : ${ecrire(sorties)}`);
    if (entrees > 0 && entreesParJour !== null) {
      phrases.push(`Entrées en moyenne : ${ecrire(entreesParJour)} par jour`);
    }
    if (entrees > 0 && entreesParMois !== null) {
      phrases.push(`Soit environ ${ecrire(entreesParMois)} par mois`);
    }
    return phrases;
  });
}

export function montantEnDevise(montant: number, devise: Devise): string {
  return devise === 'USD' ? usd(montant) : `${nombreLisible(montant)} FC`;
}

/** `taux` is in francs per dollar. */
export function ventesParJourUsd(
  { parDevise }: ResumeOperations,
  taux: number | null,
): VentesParJour {
  // Zero also stands for an average that is null for want of dates, so undated income ends as
  // `aucune`.
  const parJour = (devise: Devise) =>
    parDevise.find((resume) => resume.devise === devise)?.entreesParJour ?? 0;
  const dollars = parJour('USD');
  const francs = parJour('CDF');
  if (dollars === 0 && francs === 0) return { etat: 'aucune' };

  const converti = francs > 0;
  const diviseur = taux ?? 0;
  // The negated test also stops NaN, besides null, zero and negative rates. Dollars alone need no
  // rate.
  if (converti && !(diviseur > 0)) return { etat: 'taux_requis', cdfParJour: francs };
  const valeur = dollars + (converti ? francs / diviseur : 0);
  // Cents are kept under 10 only: 3.456 gives 3.46 and 12.6 gives 13. With 5 dollars and 56 000
  // francs a day at 2 800, the value is 5 + 20 = 25.
  const valeurUsd = valeur < 10 ? Math.round(valeur * 100) / 100 : Math.round(valeur);
  return { etat: 'ok', valeurUsd, converti };
}
