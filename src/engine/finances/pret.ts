/*
 * Turns what was said about a loan, completed by an offer's terms, into conditions, then into a
 * monthly repayment schedule. resoudreConditionsPret turns unusable numbers into null, or 0 for
 * the amount and the deferral, and records where the rate and the duration come from and what is
 * missing. pretDepuisConditions reduces those conditions to the plain numbers echeancier lays out.
 * echeanceMensuelle runs the same schedule from loose values, so both give the same instalments.
 */
import type { NatureOffre } from '../../data/schema-offre';
import { DUREE_MAX_MOIS } from '../formulas/duree';
import { mois, nombreLisible } from '../formulas/format';

export type SourceCondition = 'dit' | 'offre';
export type FaitPret = 'montant' | 'taux' | 'duree';
/**
 * A missing fact outranks the rest, then a term borrowed from the offer; 'confirme' needs both
 * rate and duration said. 'sans_pret' never comes out of resoudreConditionsPret: SANS_PRET carries
 * it.
 */
export type StatutPret = 'a_raconter' | 'confirme' | 'hypothese_offre' | 'sans_pret';

/**
 * In the rate and the duration, null means unknown, while a rate of 0 is a real rate: test against
 * null, not for truth.
 */
export interface ConditionsPret {
  readonly montant: number;
  /** A fraction a year: 0.18 is 18 %. */
  readonly tauxAnnuel: number | null;
  /**
   * Whole months, from 1 to DUREE_MAX_MOIS.
   */
  readonly dureeMois: number | null;
  /**
   * 0 when no deferral was said, and also when the one said is unusable; it is never listed as
   * missing.
   */
  readonly differeMois: number;
  readonly tauxSource: SourceCondition | null;
  readonly dureeSource: SourceCondition | null;
  readonly manquants: readonly FaitPret[];
  readonly statut: StatutPret;
  readonly etiquette: string | null;
}

/** Money that is not to be repaid: a grant, or shares of the enterprise. */
export const SANS_PRET: ConditionsPret = {
  montant: 0,
  tauxAnnuel: null,
  dureeMois: null,
  differeMois: 0,
  tauxSource: null,
  dureeSource: null,
  manquants: [],
  statut: 'sans_pret',
  etiquette: null,
};

export interface DemandePret {
  readonly montant?: number | null;
  readonly tauxDit?: number | null;
  readonly dureeDite?: number | null;
  readonly differeDit?: number | null;
  /** What is read of an offer's indicative terms. */
  readonly offre?: {
    readonly taux_annuel?: number | null;
    /**
     * The longest duration is the one proposed; a minimum in the offer plays no part.
     */
    readonly duree_mois?: { readonly max?: number | null } | null;
  } | null;
}

/**
 * Has no room for an unknown: a 0 here may stand for a missing rate or duration, which
 * pretIncomplet tells apart.
 */
export interface Pret {
  readonly montant: number;
  readonly tauxAnnuel: number;
  readonly dureeMois: number;
  readonly differeMois: number;
}

export interface EcheancePret {
  readonly mois: number;
  /**
   * What is owed before this month's payment.
   */
  readonly capitalDebut: number;
  readonly interets: number;
  readonly principal: number;
  readonly echeance: number;
}

export const NOM_FAIT: Readonly<Record<FaitPret, string>> = {
  montant: 'le montant',
  taux: 'le taux',
  duree: 'la durée',
};

/** Whether an offer comes with a loan to repay. */
export function avecRemboursement(nature: NatureOffre): boolean {
  return nature === 'pret' || nature === 'pret_garanti' || nature === 'garantie';
}

/** What the entrepreneur said wins over the offer's terms, and a rate of 0 is something said. */
export function resoudreConditionsPret(demande: DemandePret): ConditionsPret {
  const { offre } = demande;
  // Null, negative, zero and non-finite amounts all end as 0, which is read below as a missing
  // amount.
  const montant = positif(demande.montant) ?? 0;
  const tauxDit = taux(demande.tauxDit);
  const dureeDite = moisEntiers(demande.dureeDite);
  const tauxAnnuel = tauxDit ?? taux(offre?.taux_annuel);
  // A said duration that is out of range falls back on the offer too: 0.4 said with an offer of 12
  // gives 12, with 'offre' as its source.
  const dureeMois = dureeDite ?? moisEntiers(offre?.duree_mois?.max);

  const manquants: FaitPret[] = [];
  if (montant === 0) manquants.push('montant');
  if (tauxAnnuel === null) manquants.push('taux');
  if (dureeMois === null) manquants.push('duree');

  const conditions = {
    montant,
    tauxAnnuel,
    dureeMois,
    differeMois: moisEntiers(demande.differeDit) ?? 0,
    tauxSource: source(tauxDit, tauxAnnuel),
    dureeSource: source(dureeDite, dureeMois),
    manquants,
  };
  // One missing fact is enough to stop here, so terms taken from the offer are not announced while
  // the loan is incomplete.
  if (manquants.length > 0) {
    const faits = manquants.map((fait) => NOM_FAIT[fait]).join(', ');
    return {
      ...conditions,
      statut: 'a_raconter',
      etiquette: `À raconter : ${faits}. L'échéancier, le DSCR et la trésorerie ne sont pas calculés.`,
    };
  }

  // Both terms are known from here on; the null tests below are for the type checker, which cannot
  // deduce it from manquants.
  const deLOffre: string[] = [];
  if (tauxAnnuel !== null && conditions.tauxSource === 'offre') {
    deLOffre.push(tauxParAn(tauxAnnuel));
  }
  if (dureeMois !== null && conditions.dureeSource === 'offre') {
    deLOffre.push(`durée de ${mois(dureeMois)}`);
  }
  if (deLOffre.length === 0) return { ...conditions, statut: 'confirme', etiquette: null };
  return {
    ...conditions,
    statut: 'hypothese_offre',
    etiquette: `Hypothèse de l'offre, à confirmer : ${deLOffre.join(' et ')}. Ces chiffres ne sont pas ceux de l'entrepreneur.`,
  };
}

/** To the tenth: 12.5 % is not 13 %. */
export function tauxParAn(taux: number): string {
  return `taux de ${nombreLisible(taux * 100, 1)} % par an`;
}

/**
 * An incomplete loan keeps its amount: the money counts among the resources,
 * though nothing can be said yet about paying it back.
 */
export function pretDepuisConditions(conditions: ConditionsPret): {
  readonly pret: Pret;
  readonly pretIncomplet: boolean;
} {
  const { montant, tauxAnnuel, dureeMois, differeMois, statut } = conditions;
  return {
    pret: { montant, tauxAnnuel: tauxAnnuel ?? 0, dureeMois: dureeMois ?? 0, differeMois },
    pretIncomplet: statut === 'a_raconter' && montant > 0,
  };
}

/** Interest only during the deferral, then constant instalments. */
export function echeancier(pret: Pret): readonly EcheancePret[] {
  const { montant, dureeMois } = pret;
  if (montant <= 0 || dureeMois <= 0) return [];

  // A twelfth of the yearly rate, not a compound equivalent: 12 % a year is 1 % a month.
  const tauxMois = pret.tauxAnnuel / 12;
  // Capped so that at least one month repays, which also keeps the divisions below away from zero.
  // dureeMois must be whole already: the last month is recognised by equality with it.
  const differe = Math.min(Math.max(0, Math.round(pret.differeMois)), dureeMois - 1);
  const remboursements = dureeMois - differe;
  // The general formula would be 0 / 0 at a rate of 0, hence the plain division: 600 over 12
  // months is 50. At 1 % a month, 1000 over 12 months gives 88.85.
  const constante =
    tauxMois === 0
      ? montant / remboursements
      : (montant * tauxMois) / (1 - (1 + tauxMois) ** -remboursements);

  const lignes: EcheancePret[] = [];
  let capital = montant;
  for (let numero = 1; numero <= dureeMois; numero++) {
    const interets = capital * tauxMois;
    // Stays 0 during the deferral, so the interest stays level. Afterwards 1000 at 1 % pays 10 of
    // interest and 78.85 of capital, and the next interest is 9.21. Math.min keeps the capital
    // from going below zero.
    let principal = 0;
    // The last month takes what is left, so that no rounding stays due.
    if (numero === dureeMois) principal = capital;
    else if (numero > differe) principal = Math.min(capital, constante - interets);
    lignes.push({
      mois: numero,
      capitalDebut: capital,
      interets,
      principal,
      echeance: interets + principal,
    });
    // Taken off after the line is pushed, so that capitalDebut is the balance before payment.
    capital -= principal;
  }
  return lignes;
}

/**
 * The highest instalment: the one asked each month once the deferral is over. Without a rate, what it
 * would be free of interest.
 */
export function echeanceMensuelle(
  montant: number,
  dureeMois: number | null,
  tauxAnnuel: number | null,
  differeMois = 0,
): number | null {
  const duree = moisEntiers(dureeMois);
  // Written as a negation so that NaN is refused too; `montant <= 0` would let it through.
  if (!(montant > 0) || duree === null) return null;
  const pret = { montant, tauxAnnuel: taux(tauxAnnuel) ?? 0, dureeMois: duree, differeMois };
  // The list cannot be empty here, otherwise Math.max would return -Infinity. The maximum passes
  // over the deferral: 10 during it, then 88.85.
  return Math.max(...echeancier(pret).map(({ echeance }) => echeance));
}

/**
 * Expects the value after cleaning: something said but refused arrives as null, so the term is
 * credited to the offer.
 */
function source(dit: number | null, retenu: number | null): SourceCondition | null {
  if (dit !== null) return 'dit';
  return retenu === null ? null : 'offre';
}

function fini(valeur: number | null | undefined): valeur is number {
  return typeof valeur === 'number' && Number.isFinite(valeur);
}

function positif(valeur: number | null | undefined): number | null {
  return fini(valeur) && valeur > 0 ? valeur : null;
}

/**
 * Accepts 0, unlike positif: a loan free of interest has a rate.
 */
function taux(valeur: number | null | undefined): number | null {
  return fini(valeur) && valeur >= 0 ? valeur : null;
}

/**
 * Rounds before testing the range, so 0.5 passes as 1 and 0.4 is refused as 0. Unusable input
 * takes the 0 that the range refuses.
 */
function moisEntiers(valeur: number | null | undefined): number | null {
  const arrondi = fini(valeur) ? Math.round(valeur) : 0;
  return arrondi >= 1 && arrondi <= DUREE_MAX_MOIS ? arrondi : null;
}
