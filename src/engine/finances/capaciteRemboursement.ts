/** What the household can repay each month, against the instalment of the loan asked for. */
import type { Offre } from '../../data/schema-offre';
import { num } from '../formulas/calculer';
import { ecartAuCent } from '../formulas/ecartAuCent';
import { nombreLisible, usd } from '../formulas/format';
import { nombreConnu } from '../formulas/nombreConnu';
import type { ArgentDemande } from './argentDemande';
import { echeanceMensuelle, NOM_FAIT, type ConditionsPret } from './pret';
import type { Environnement } from '../formulas/reponses';

export type VerdictOffre = 'supportable' | 'non_supportable';
export type VerdictCapacite = VerdictOffre | 'a_confirmer';

/** Dollars a month. */
export interface CapaciteRemboursement {
  /**
   * The imported profit when it is a finite number, else the programme's own
   * `benefice_mensuel_usd`.
   */
  readonly beneficeActiviteMois: number;
  readonly beneficeSource: 'import' | 'estimation';
  /** Null until told, like the two next ones. */
  readonly autresRevenusMois: number | null;
  readonly depensesMenageMois: number | null;
  readonly creditsEnCoursMois: number | null;
  /**
   * Null as soon as one of the three household figures is unknown. It may be negative, and is then
   * kept as it is, unlike the supportable instalment, which stops at 0.
   */
  readonly resteMensuel: number | null;
  /** The largest instalment that the budget can carry. */
  readonly echeanceSupportable: number | null;
  readonly pret: ConditionsPret;
  /** The highest of the schedule, like the two next ones. On the entrepreneur's own terms. */
  readonly echeanceDemandee: number | null;
  /** On the offer's terms. */
  readonly echeanceHypotheseOffre: number | null;
  /**
   * Needs only a told duration: it exists even while the rate is still unknown.
   */
  readonly echeanceHorsInterets: number | null;
  /** The share of the remainder that may go to repayments. */
  readonly quotite: number;
  readonly quotiteSource: 'offre' | 'socle' | 'repli';
  readonly quotiteHypothese: boolean;
  /**
   * The whole remainder over the confirmed instalment, before the share is applied: 150 $ left for
   * 50 $ a month gives 3. Null without a confirmed instalment, or when that instalment is 0.
   */
  readonly couverture: number | null;
  /** Null when nothing is to be repaid. */
  readonly verdict: VerdictCapacite | null;
  /**
   * True comes only from the confirmed instalment; false may also come from the one without
   * interest. Null while neither settles it.
   */
  readonly supportable: boolean | null;
  /**
   * Kept apart from `verdict`, which it does not change: an offer's terms are not the
   * entrepreneur's word.
   */
  readonly verdictHypotheseOffre: VerdictOffre | null;
  readonly tientHorsInterets: boolean | null;
  readonly fondeSurEstimation: boolean;
  readonly conclusion: string;
}

/**
 * `env` may hold defaults, so the household's figures are read from `dites`: there, a figure not
 * told stays null and does not pass for an answer.
 */
export interface DonneesCapacite {
  readonly env: Environnement;
  /** Only what the user told. */
  readonly dites: Environnement;
  readonly argent: ArgentDemande;
  readonly offre?: Offre | null;
  readonly beneficeImporteMois?: number | null;
}

const QUOTITE_REPLI = 0.5;

/**
 * Works from the remainder to the largest bearable instalment, then compares up to three
 * instalments with it. The sentence comes last because it reads the finished figures.
 */
export function evaluerCapacite(donnees: DonneesCapacite): CapaciteRemboursement {
  const { env, dites, argent, offre, beneficeImporteMois: importe } = donnees;
  const { pret } = argent;
  // An imported 0 is a real figure and replaces the estimate; null, undefined and NaN do not.
  const estImporte = typeof importe === 'number' && Number.isFinite(importe);
  const beneficeActiviteMois = estImporte ? importe : num(env, 'benefice_mensuel_usd');
  const autresRevenusMois = nombreConnu(dites, 'autres_revenus_menage_usd');
  const depensesMenageMois = nombreConnu(dites, 'depenses_menage_mensuelles_usd');
  const creditsEnCoursMois = nombreConnu(dites, 'credits_en_cours_mensuels_usd');
  // All three are required, since a sum that left out unknown expenses or credits would overstate
  // what is left.
  const resteMensuel =
    autresRevenusMois === null || depensesMenageMois === null || creditsEnCoursMois === null
      ? null
      : beneficeActiviteMois + autresRevenusMois - depensesMenageMois - creditsEnCoursMois;
  const part = quotite(env, offre);
  // Without the floor, a remainder of -50 would give a negative limit; with it, the limit is 0.
  const echeanceSupportable =
    resteMensuel === null ? null : Math.max(0, resteMensuel) * part.quotite;

  // A null rate stands for no interest; amount, duration and deferral stay those of the loan.
  const echeance = (tauxAnnuel: number | null) =>
    echeanceMensuelle(pret.montant, pret.dureeMois, tauxAnnuel, pret.differeMois);
  const echeanceDemandee = pret.statut === 'confirme' ? echeance(pret.tauxAnnuel) : null;
  const echeanceHypotheseOffre =
    pret.statut === 'hypothese_offre' ? echeance(pret.tauxAnnuel) : null;
  const echeanceHorsInterets = pret.dureeSource === 'dit' ? echeance(null) : null;

  // Null means that one side is unknown, which is not a refusal. Comparing to the cent lets an
  // instalment of 125 fit a limit that floating point leaves a hair under 125.
  const tient = (montant: number | null) =>
    montant === null || echeanceSupportable === null
      ? null
      : ecartAuCent(montant, echeanceSupportable) <= 0;
  const tientHorsInterets = tient(echeanceHorsInterets);
  // Without interest the instalment is too low: it may refuse a loan, never accept it.
  const supportable = tient(echeanceDemandee) ?? (tientHorsInterets === false ? false : null);
  const tientAvecOffre = tient(echeanceHypotheseOffre);

  const capacite = {
    beneficeActiviteMois,
    beneficeSource: estImporte ? 'import' : 'estimation',
    autresRevenusMois,
    depensesMenageMois,
    creditsEnCoursMois,
    resteMensuel,
    echeanceSupportable,
    pret,
    echeanceDemandee,
    echeanceHypotheseOffre,
    echeanceHorsInterets,
    ...part,
    couverture:
      resteMensuel !== null && echeanceDemandee !== null && echeanceDemandee > 0
        ? resteMensuel / echeanceDemandee
        : null,
    verdict: verdictCapacite(pret, supportable),
    supportable,
    verdictHypotheseOffre: tientAvecOffre === null ? null : verdict(tientAvecOffre),
    tientHorsInterets,
    fondeSurEstimation: !estImporte,
  } as const;
  return { ...capacite, conclusion: conclusion(capacite, argent) };
}

/**
 * The status is tested first: with no loan `supportable` is null too, and would otherwise read as
 * something to confirm.
 */
function verdictCapacite(
  { statut }: ConditionsPret,
  supportable: boolean | null,
): VerdictCapacite | null {
  if (statut === 'sans_pret') return null;
  return supportable === null ? 'a_confirmer' : verdict(supportable);
}

function verdict(tient: boolean): VerdictOffre {
  return tient ? 'supportable' : 'non_supportable';
}

/**
 * The share comes from the environment, and the fallback serves only when it has none. Only a
 * share set by the offer itself is not flagged as an assumption.
 */
function quotite(
  env: Environnement,
  offre: Offre | null | undefined,
): Pick<CapaciteRemboursement, 'quotite' | 'quotiteSource' | 'quotiteHypothese'> {
  const max = nombreConnu(env, 'quotite_remboursement_max');
  if (max === null) {
    return { quotite: QUOTITE_REPLI, quotiteSource: 'repli', quotiteHypothese: true };
  }
  // The offer is read only to label the source. The value is the environment's, so the caller must
  // have built `env` with that offer's parameters.
  const deLOffre = typeof offre?.parametres?.quotite_remboursement_max === 'number';
  return {
    quotite: max,
    quotiteSource: deLOffre ? 'offre' : 'socle',
    quotiteHypothese: !deLOffre,
  };
}

type SansConclusion = Omit<CapaciteRemboursement, 'conclusion'>;

export const RIEN_DEMANDE = "Aucun argent n'est demandé.";

const ESTIMATION = "Ce constat repose sur une estimation du bénéfice de l'activité.";

/**
 * An unknown remainder leaves every comparison null, so the verdict is then either null or to be
 * confirmed, and the sentence lists what to tell. The warning about the estimate follows a verdict
 * only.
 */
function conclusion(capacite: SansConclusion, argent: ArgentDemande): string {
  if (capacite.resteMensuel !== null) {
    const phrase = phraseVerdict(capacite, argent);
    return capacite.fondeSurEstimation && capacite.verdict ? `${phrase} ${ESTIMATION}` : phrase;
  }
  // Cannot end up empty: the remainder is null only when at least one of these three is.
  const inconnus = [
    capacite.autresRevenusMois === null ? 'les autres revenus de la maison' : null,
    capacite.depensesMenageMois === null ? 'les dépenses de la maison' : null,
    capacite.creditsEnCoursMois === null ? 'les remboursements des crédits en cours' : null,
  ].filter((nom) => nom !== null);
  const aRaconter = `À raconter pour calculer ce qui reste chaque mois : ${inconnus.join(', ')}.`;
  return capacite.verdict === null ? aRaconter : `${aRaconter} Le remboursement est à confirmer.`;
}

function phraseVerdict(capacite: SansConclusion, { montant }: ArgentDemande): string {
  const { pret, verdict, echeanceDemandee, echeanceHypotheseOffre } = capacite;
  // Picks the instalment that the verdict rests on: the offer's while unconfirmed, else the
  // confirmed one, else the one without interest that led to a refusal.
  const echeance =
    verdict === 'a_confirmer'
      ? echeanceHypotheseOffre
      : (echeanceDemandee ?? capacite.echeanceHorsInterets);
  const [ecrite, supportable] = ecrireCompares(echeance, capacite.echeanceSupportable);
  const limite = `les ${supportable} que le budget peut porter`;
  switch (verdict) {
    case null:
      // A null verdict covers two cases: no money asked for, or money that is not to be repaid.
      return montant === 0 ? RIEN_DEMANDE : "L'argent demandé n'est pas à rembourser.";
    case 'supportable':
      return `L'échéance de ${ecrite} tient dans ${limite}.`;
    case 'non_supportable': {
      // With no confirmed instalment, the refusal can only come from the one without interest, and
      // the reader is told so.
      const precision = echeanceDemandee === null ? ' (hors intérêts)' : '';
      return `L'échéance de ${ecrite}${precision} dépasse ${limite}.`;
    }
    case 'a_confirmer': {
      // Without an offer's terms to try, the sentence names the loan's missing facts.
      if (echeanceHypotheseOffre === null) {
        const faits = pret.manquants.map((fait) => NOM_FAIT[fait]).join(', ');
        return `Le remboursement est à confirmer : ${faits} à raconter.`;
      }
      // Both sides are known here, so the offer's verdict is not null and the other branch does
      // mean too heavy.
      const comparaison =
        capacite.verdictHypotheseOffre === 'supportable'
          ? 'elle tiendrait dans'
          : 'elle dépasserait';
      return `Le remboursement est à confirmer. ${pret.etiquette} Avec ces conditions, l'échéance serait de ${ecrite} (${comparaison} ${limite}).`;
    }
  }
}

/** Cents tell apart two amounts that whole dollars would write alike. */
function ecrireCompares(a: number | null, b: number | null): readonly [string, string] {
  const [ecritA, ecritB] = [usd(a), usd(b)];
  // 75.30 against 75 would read "75 $" twice and make the refusal absurd; with cents it reads
  // "75,30 $" against "75 $".
  if (a === null || b === null || ecritA !== ecritB) return [ecritA, ecritB];
  return [`${nombreLisible(a, 2)} $`, `${nombreLisible(b, 2)} $`];
}
