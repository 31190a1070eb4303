/** One run of the five-year model: sixty months of sales become yearly accounts and a cash plan. */
import type { EcheancePret, Pret } from './pret';

export interface GarantiePme {
  readonly libelle: string;
  readonly valeur: number;
  /** The share of the value that a lender retains. */
  readonly tauxRetenu: number;
}

/** Days during which money is held up, or lent by suppliers. */
export interface DelaisPme {
  readonly delaiClientsJours: number;
  readonly delaiFournisseursJours: number;
  readonly stockJours: number;
}

/** What is sold and bought. */
export interface ActivitePme extends DelaisPme {
  readonly ventesMois: number;
  readonly achatsMois: number;
  /** Growth of sales in years 2 to 5, each over the year before. */
  readonly croissance: readonly number[];
  /** The weight of each calendar month, January first. */
  readonly saisonnalite: readonly number[];
  /** The calendar month in which the model starts, 0 for January. */
  readonly moisDepart: number;
  readonly delaiDemarrageMois: number;
  readonly partVentesCdf: number;
}

/** What it takes to start, beside working capital. */
export interface BesoinsPme {
  readonly investissement: number;
  /** A reserve, a first stock, a float: working capital pays for a part of it, or for all. */
  readonly besoinsDepart?: number;
  /** All of that but the reserve: it is tied up, and pays for nothing else. */
  readonly immobiliseDepart?: number;
  /** What the money asked for pays on top of all that, before the first month. */
  readonly emploisEnPlus?: number;
}

export interface EntreesPme extends ActivitePme, BesoinsPme {
  readonly depensesFixesMois: number;
  readonly dureeAmortissementAns: number;
  /** The owner's own money. */
  readonly apport: number;
  /** What is to be paid before the first month, at work, where most of what it takes is there. */
  readonly aPayer?: number;
  /** Other money that is not paid back: a grant, or an investor's. */
  readonly apportExterne?: number;
  readonly pret: Pret;
  /** The amount is known, but not the rate or the duration. */
  readonly pretIncomplet?: boolean;
  readonly tauxImpot: number;
  readonly garanties: readonly GarantiePme[];
}

export interface ChocsPme {
  readonly ventes?: number;
  readonly couts?: number;
  /** The fall of the franc against the dollar. */
  readonly franc?: number;
  /** Months added to the start delay. */
  readonly retard?: number;
}

export interface AnneePme {
  readonly annee: number;
  readonly ventes: number;
  readonly achats: number;
  readonly depensesFixes: number;
  readonly excedentBrut: number;
  readonly amortissements: number;
  readonly interets: number;
  readonly resultatAvantImpot: number;
  readonly impot: number;
  readonly resultatNet: number;
  readonly principal: number;
  readonly serviceDette: number;
  readonly dscr: number | null;
}

export interface MoisTresorerie {
  readonly rang: number;
  readonly moisCalendrier: number;
  readonly encaissements: number;
  readonly decaissements: number;
  readonly solde: number;
}

export interface ComptesPme {
  readonly annees: readonly AnneePme[];
  /** Empty when the loan is incomplete. */
  readonly tresorerie: readonly MoisTresorerie[];
  readonly besoinFondsRoulement: number;
}

const MOIS_DU_MODELE = 60;

/**
 * The schedule is given, since no shock moves it. Instalments and fixed spending are paid from the
 * first month on, whether or not anything is sold yet. `prevus` are the accounts of the plan itself: its
 * tax and its working capital are set aside, or a worse year would leave more money in hand.
 */
export function calculerComptes(
  entrees: EntreesPme,
  chocs: ChocsPme,
  echeances: readonly EcheancePret[],
  prevus?: Pick<ComptesPme, 'annees' | 'besoinFondsRoulement'>,
): ComptesPme {
  const { ventesMois, achatsMois, tauxImpot } = entrees;
  const facteurCouts = 1 + (chocs.couts ?? 0);
  const depensesFixesMois = entrees.depensesFixesMois * facteurCouts;
  // A share of sales, so that whatever moves sales moves purchases too.
  const partAchats = ventesMois > 0 ? (achatsMois / ventesMois) * facteurCouts : 0;
  const ventesParMois = ventesMensuelles(entrees, chocs);

  const compterAnnee = (an: number): AnneePme => {
    let ventes = 0;
    let interets = 0;
    let principal = 0;
    for (let m = 12 * an; m < 12 * an + 12; m++) {
      ventes += ventesParMois[m] ?? 0;
      interets += echeances[m]?.interets ?? 0;
      principal += echeances[m]?.principal ?? 0;
    }
    const achats = ventes * partAchats;
    const depensesFixes = 12 * depensesFixesMois;
    const excedentBrut = ventes - achats - depensesFixes;
    const amortissements = amortissementDeLAnnee(entrees, an);
    const resultatAvantImpot = excedentBrut - amortissements - interets;
    const impot = Math.max(0, resultatAvantImpot) * tauxImpot;
    const serviceDette = interets + principal;
    return {
      annee: an + 1,
      ventes,
      achats,
      depensesFixes,
      excedentBrut,
      amortissements,
      interets,
      resultatAvantImpot,
      impot,
      resultatNet: resultatAvantImpot - impot,
      principal,
      serviceDette,
      dscr: serviceDette > 0 ? (excedentBrut - impot) / serviceDette : null,
    };
  };
  const an1 = compterAnnee(0);
  const bfr = besoinFondsRoulement({ ...entrees, ventesAn: an1.ventes, achatsAn: an1.achats });

  const tresorerie: MoisTresorerie[] = [];
  const moisDuPlan = entrees.pretIncomplet ? 0 : 12;
  // The money comes in, and investment and working capital go out, before the first month.
  let solde =
    ressources(entrees) -
    (entrees.aPayer ?? depensesDeDepart(entrees, prevus?.besoinFondsRoulement ?? bfr));
  const impotMois = (prevus?.annees[0] ?? an1).impot / 12;
  for (let m = 0; m < moisDuPlan; m++) {
    const encaissements = ventesParMois[m] ?? 0;
    const achats = encaissements * partAchats;
    const echeance = echeances[m]?.echeance ?? 0;
    const decaissements = achats + depensesFixesMois + echeance + impotMois;
    solde += encaissements - decaissements;
    const moisCalendrier = (entrees.moisDepart + m) % 12;
    tresorerie.push({ rang: m + 1, moisCalendrier, encaissements, decaissements, solde });
  }

  return {
    annees: [an1, compterAnnee(1), compterAnnee(2), compterAnnee(3), compterAnnee(4)],
    tresorerie,
    besoinFondsRoulement: bfr,
  };
}

/** What the project starts with. */
export function ressources({ apport, apportExterne = 0, pret }: EntreesPme): number {
  return apport + apportExterne + pret.montant;
}

export function besoinTotal(besoins: BesoinsPme, fondsRoulement: number): number {
  const { besoinsDepart = 0 } = besoins;
  return depensesDeDepart(besoins, Math.max(besoinsDepart, fondsRoulement));
}

/** Who owns more than the project needs pays all of it, not 164 %. */
export function partApport(apport: number, besoin: number): number {
  return besoin > 0 ? Math.min(1, apport / besoin) : 0;
}

/** What is paid before the first month; a reserve stays in hand. */
export function depensesDeDepart(besoins: BesoinsPme, fondsRoulement: number): number {
  const { investissement, emploisEnPlus = 0 } = besoins;
  return investissement + argentImmobilise(besoins, fondsRoulement) + emploisEnPlus;
}

/** The first stock is a part of working capital, or more than it. */
export function argentImmobilise(
  { immobiliseDepart = 0 }: BesoinsPme,
  fondsRoulement: number,
): number {
  return Math.max(immobiliseDepart, fondsRoulement);
}

/** Of the first year, as planned. */
export function fondsDeRoulement(activite: ActivitePme): number {
  const { ventesMois, achatsMois } = activite;
  const ventesAn = ventesMensuelles(activite, {}, 12).reduce((total, ventes) => total + ventes, 0);
  const achatsAn = ventesMois > 0 ? ventesAn * (achatsMois / ventesMois) : 0;
  return besoinFondsRoulement({ ...activite, ventesAn, achatsAn });
}

/** Never below 0: credit from suppliers is not counted as money brought in. */
export function besoinFondsRoulement({
  ventesAn,
  achatsAn,
  delaiClientsJours,
  delaiFournisseursJours,
  stockJours,
}: DelaisPme & { readonly ventesAn: number; readonly achatsAn: number }): number {
  const besoin = ventesAn * delaiClientsJours + achatsAn * (stockJours - delaiFournisseursJours);
  return Math.max(0, besoin / 365);
}

function ventesMensuelles(
  entrees: ActivitePme,
  chocs: ChocsPme,
  mois = MOIS_DU_MODELE,
): readonly number[] {
  const { croissance, moisDepart } = entrees;
  const saisons = entrees.saisonnalite.length === 12 ? entrees.saisonnalite : [];
  const premiereVente = Math.max(0, Math.round(entrees.delaiDemarrageMois + (chocs.retard ?? 0)));
  let moisOrdinaire =
    entrees.ventesMois *
    (1 + (chocs.ventes ?? 0)) *
    (1 - (chocs.franc ?? 0) * entrees.partVentesCdf);

  const ventes: number[] = [];
  for (let m = 0; m < mois; m++) {
    if (m > 0 && m % 12 === 0) moisOrdinaire *= 1 + (croissance[m / 12 - 1] ?? 0);
    ventes.push(m < premiereVente ? 0 : moisOrdinaire * (saisons[(moisDepart + m) % 12] ?? 1));
  }
  return ventes;
}

function amortissementDeLAnnee(entrees: EntreesPme, an: number): number {
  const { investissement, dureeAmortissementAns } = entrees;
  return an < dureeAmortissementAns ? investissement / dureeAmortissementAns : 0;
}
