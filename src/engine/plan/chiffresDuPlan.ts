/** The figures of a plan: its loan, its five-year model, what it earns, and their names for the texts. */
import type { EvaluationCinqC } from '../finances/cinqC';
import { tauxPretDit } from '../interview/confirmation';
import { entreesPme } from '../finances/entreesPme';
import { financer, montantVoulu, type Financement } from '../finances/financer';
import { nombreConnu } from '../formulas/nombreConnu';
import { avecRemboursement } from '../offers/offres';
import { analyserPme, type AnalysePme } from '../finances/pme';
import { indicateursRentabilite, type Rentabilite } from '../finances/rentabilite';
import type { Environnement } from '../formulas/reponses';
import type { SujetPlan } from './sujetPlan';
import type { StatutHypothese } from '../finances/valorisation';
import { variablesFinance } from '../finances/variablesFinance';

export interface ChiffresDuPlan extends Financement {
  readonly env: Environnement;
  readonly finance: AnalysePme;
  readonly rentabilite: Rentabilite;
  readonly tauxActualisation: Hypothese;
}

/** `env` already holds the real figures, when there are some. */
export function chiffresDuPlan(
  sujet: SujetPlan,
  env: Environnement,
  { capacite }: EvaluationCinqC,
): ChiffresDuPlan {
  const { entrees, pret } = entreesDuPlan(sujet, env);
  const finance = analyserPme(entrees);
  const [premiereAnnee] = finance.annees;
  const tauxActualisation = hypothese(sujet, env, 'taux_actualisation');
  const rentabilite = indicateursRentabilite(
    finance,
    entrees,
    tauxActualisation.valeur,
    tauxActualisation.statut === 'confirme',
  );
  return {
    entrees,
    pret,
    finance,
    rentabilite,
    tauxActualisation,
    env: {
      ...env,
      ...variablesFinance(finance, pret),
      bfr_usd: finance.besoinFondsRoulement,
      reste_mensuel_usd: capacite.resteMensuel,
      echeance_supportable_usd: capacite.echeanceSupportable,
      echeance_demandee_usd: capacite.echeanceDemandee ?? capacite.echeanceHorsInterets,
      couverture_echeance: capacite.couverture,
      conclusion_capacite: capacite.conclusion,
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

function entreesDuPlan(sujet: SujetPlan, env: Environnement): Financement {
  const { modele, programme, reponses, params, niveau, offre, confirmee } = sujet;
  const entrees = entreesPme(modele, programme, env, params);
  const montant = montantVoulu(env, niveau);
  const aRembourser = offre
    ? avecRemboursement(offre.nature)
    : niveau < 4 || env.type_operation !== 'fonds_propres';
  if (!aRembourser) return financer(entrees, montant, null);
  // A default is not something said: the loan would pass for confirmed.
  const dit = (variable: string) => (confirmee(variable) ? nombreConnu(env, variable) : null);
  return financer(entrees, montant, {
    tauxDit: dit('taux_pret_annuel') ?? tauxPretDit(reponses),
    dureeDite: dit('duree_pret_mois'),
    differeDit: dit('differe_mois'),
    offre: offre?.conditions_indicatives,
  });
}

export interface Hypothese {
  readonly valeur: number | null;
  readonly statut: StatutHypothese;
}

/** What the user told, else the base's own default, never an offer's. */
export function hypothese(
  { socle, confirmee }: Pick<SujetPlan, 'socle' | 'confirmee'>,
  env: Environnement,
  variable: 'taux_actualisation' | 'croissance_terminale',
): Hypothese {
  const dite = confirmee(variable) ? nombreConnu(env, variable) : null;
  if (dite !== null) return { valeur: dite, statut: 'confirme' };
  const defaut = socle.parametres[`${variable}_defaut`];
  return Number.isFinite(defaut)
    ? { valeur: defaut, statut: 'hypothese' }
    : { valeur: null, statut: 'a_raconter' };
}
