/** The figures of a plan: its five-year model, what it earns, and their names for the texts. */
import { evaluerCinqC, type EvaluationCinqC } from '../finances/cinqC';
import type { EntreesPme } from '../finances/comptesPme';
import { entreesPme } from '../finances/entreesPme';
import { analyserPme, type AnalysePme } from '../finances/pme';
import { echeanceMensuelle, pretDepuisConditions } from '../finances/pret';
import { indicateursRentabilite, type Rentabilite } from '../finances/rentabilite';
import type { StatutHypothese } from '../finances/valorisation';
import { variablesFinance } from '../finances/variablesFinance';
import { num } from '../formulas/calculer';
import { nombreConnu } from '../formulas/nombreConnu';
import type { Environnement } from '../formulas/reponses';
import type { SujetPlan } from './sujetPlan';

/**
 * `env` repeats many of the figures held beside it, under the names that the texts and alerts
 * read.
 */
export interface ChiffresDuPlan {
  readonly env: Environnement;
  readonly cinqC: EvaluationCinqC;
  readonly entrees: EntreesPme;
  readonly finance: AnalysePme;
  readonly rentabilite: Rentabilite;
  readonly tauxActualisation: Hypothese;
}

/**
 * The accounts must precede the profitability, which reads them along with the discount rate and
 * whether the user confirmed that rate. `env` is put together last, from all of these.
 */
export function chiffresDuPlan(sujet: SujetPlan): ChiffresDuPlan {
  const { modele, socle, reponses, params, langue, offre, argent } = sujet;
  const { env } = sujet.etat;
  const cinqC = evaluerCinqC(modele, socle, reponses, params, langue, offre, {
    beneficeImporteMois: sujet.reels.beneficeMois,
    argent,
  });
  const { capacite } = cinqC;
  const entrees = entreesDuPlan(sujet);
  const finance = analyserPme(entrees);
  // The list may be empty: the first year's sales and surplus are then null in `env`.
  const [premiereAnnee] = finance.annees;
  const tauxActualisation = hypothese(sujet, 'taux_actualisation');
  const rentabilite = indicateursRentabilite(
    finance,
    entrees,
    tauxActualisation.valeur,
    tauxActualisation.statut === 'confirme',
  );
  // In `env` later entries win: the computed figures replace answers of the same name, and the
  // figures named below the spreads replace both. Moving `...env` down would bring the earlier
  // values back.
  return {
    cinqC,
    entrees,
    finance,
    rentabilite,
    tauxActualisation,
    env: {
      ...env,
      ...variablesFinance(finance, argent.pret),
      ...exempleDeRemboursement(sujet),
      bfr_usd: finance.besoinFondsRoulement,
      reste_mensuel_usd: capacite.resteMensuel,
      // Alerts compare repayments with it.
      echeance_supportable_usd: capacite.verdict === null ? null : capacite.echeanceSupportable,
      echeance_demandee_usd: capacite.echeanceDemandee ?? capacite.echeanceHorsInterets,
      couverture_echeance: capacite.couverture,
      conclusion_capacite: capacite.conclusion,
      // The text of the five Cs lists all that their table counts.
      garanties_simples: cinqC.biens ?? env.garanties_simples ?? null,
      ventes_an1_usd: premiereAnnee?.ventes ?? null,
      excedent_an1_usd: premiereAnnee?.excedentBrut ?? null,
      source_chiffres:
        capacite.beneficeSource === 'import' ? 'chiffres réels importés' : 'chiffres estimés',
      point_mort_ventes_mois_usd: rentabilite.pointMort.ventesMois,
      van_usd: rentabilite.van,
      tri: rentabilite.tri,
    },
  };
}

/**
 * Starts from the trade's accounts, then lays the loan's terms, the starting needs and the extra
 * spending over them. The order matters: where names meet, the later field replaces that of
 * `entreesPme`.
 */
function entreesDuPlan({ modele, programme, params, etat, argent }: SujetPlan): EntreesPme {
  const { env } = etat;
  const { montant, pret } = argent;
  const entrees = entreesPme(modele, programme, env, params);
  const emploisEnPlus = num(env, 'emplois_en_plus_usd');
  const aPayer = nombreConnu(env, 'a_payer_usd');
  // Money that is not a loan comes in as `apportExterne`: a grant of 2 400 gives 2 400 there, a
  // loan of 2 400 gives 0. With a known `a_payer_usd`, the extra spending joins the investment (3
  // 600 + 1 000 = 4 600); otherwise it is handed on by itself as `emploisEnPlus`.
  return {
    ...entrees,
    ...pretDepuisConditions(pret),
    apportExterne: pret.statut === 'sans_pret' ? montant : 0,
    besoinsDepart: num(env, 'besoins_depart_usd'),
    immobiliseDepart: num(env, 'immobilise_depart_usd'),
    // What enlarges a business wears out like what it has.
    ...(aPayer === null
      ? { emploisEnPlus }
      : { aPayer, investissement: entrees.investissement + emploisEnPlus }),
  };
}

/** The trade's worked example speaks of the plan's loan; its usual duration stands in until one is told. */
function exempleDeRemboursement({ argent: { pret }, etat: { env } }: SujetPlan): Environnement {
  const duree = pret.dureeMois ?? nombreConnu(env, 'duree_remboursement_mois');
  const mensualite = echeanceMensuelle(pret.montant, duree, null, pret.differeMois);
  // Without an instalment the duration is null too, so the example does not tell a duration that
  // leads to no figure.
  return {
    duree_remboursement_mois: mensualite === null ? null : duree,
    mensualite_estimee_usd: mensualite,
  };
}

/**
 * From `hypothese`, a null value comes only with `a_raconter`. Zero is a real value.
 */
export interface Hypothese {
  readonly valeur: number | null;
  readonly statut: StatutHypothese;
}

/** What the user told, else the base's own default, never an offer's. */
export function hypothese(
  { socle, confirmee, etat }: SujetPlan,
  variable: 'taux_actualisation' | 'croissance_terminale',
): Hypothese {
  // A figure in `env` counts only once `confirmee` accepts its variable. One that is confirmed but
  // holds no known number falls through to the default as well.
  const dite = confirmee(variable) ? nombreConnu(etat.env, variable) : null;
  if (dite !== null) return { valeur: dite, statut: 'confirme' };
  const defaut = socle.parametres[`${variable}_defaut`];
  // A missing parameter is undefined, which isFinite turns down, while a default of 0 is kept.
  return Number.isFinite(defaut)
    ? { valeur: defaut, statut: 'hypothese' }
    : { valeur: null, statut: 'a_raconter' };
}
