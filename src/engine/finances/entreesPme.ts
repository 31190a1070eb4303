/** From a programme's environment to the inputs of the five-year model. */
import type { Modele, Valeur } from '../../data/schema';
import { num } from '../formulas/calculer';
import { dateDuJour } from '../formulas/dateDuJour';
import { estFiche, type Fiche } from '../formulas/fiche';
import type { ActivitePme, EntreesPme, GarantiePme } from './comptesPme';
import type { Programme } from '../interview/questionsProgramme';
import type { Environnement, Params } from '../formulas/reponses';

/** The loan is the one that the user told; whoever resolves its terms puts the result in its place. */
export function entreesPme(
  modele: Modele,
  { parametres }: Pick<Programme, 'parametres'>,
  env: Environnement,
  params: Params,
): EntreesPme {
  // Anything but an array counts as no guarantees, and the filter below drops the entries that are
  // not records.
  const garanties: readonly Valeur[] = Array.isArray(env.garanties) ? env.garanties : [];
  // Amounts and terms are the user's, from the environment; the depreciation period, the tax rate
  // and the retained rates come from the programme's parameters.
  return {
    ...activitePrevue(modele, env, params),
    depensesFixesMois: num(env, 'charges_fixes_mensuelles_usd'),
    investissement: num(env, 'investissement_total_usd'),
    dureeAmortissementAns: parametres.duree_amortissement_ans,
    apport: num(env, 'apport_usd'),
    pret: {
      montant: num(env, 'montant_pret_usd'),
      tauxAnnuel: num(env, 'taux_pret_annuel'),
      dureeMois: num(env, 'duree_pret_mois'),
      differeMois: num(env, 'differe_mois'),
    },
    tauxImpot: parametres.taux_impot,
    garanties: garanties
      .filter(estFiche)
      .map((garantie) => garantiePme(garantie, parametres.taux_retenu_garanties)),
  };
}

/**
 * Holds the trading side alone, without investment or loan, so that financement can work out the
 * working capital from it before the money is settled.
 */
export function activitePrevue(modele: Modele, env: Environnement, params: Params): ActivitePme {
  // Growth has four rates, for years 2 to 5. The starting month counts from 0, so a date in
  // November gives 10, and no date gives January.
  return {
    ventesMois: num(env, 'ca_mensuel_usd'),
    achatsMois: num(env, 'couts_variables_mensuels_usd'),
    croissance: [2, 3, 4, 5].map((annee) => num(env, `croissance_an${annee}`)),
    saisonnalite: modele.hypotheses_financieres.saisonnalite.coefficients_mensuels,
    moisDepart: dateDuJour(params)?.getUTCMonth() ?? 0,
    delaiDemarrageMois: num(env, 'delai_demarrage_mois'),
    delaiClientsJours: num(env, 'delai_clients_jours'),
    delaiFournisseursJours: num(env, 'delai_fournisseurs_jours'),
    stockJours: num(env, 'stock_jours'),
    partVentesCdf: num(env, 'part_ventes_cdf'),
  };
}

/**
 * The rate is looked up by the guarantee's type; a type that the table lacks keeps its place in
 * the list with a rate of 0.
 */
function garantiePme(
  { type_garantie, description, valeur_usd }: Fiche,
  taux: Readonly<Record<string, number>>,
): GarantiePme {
  // Only a null or absent description gives way to the type: an empty one stays.
  return {
    libelle: String(description ?? type_garantie ?? ''),
    valeur: typeof valeur_usd === 'number' ? valeur_usd : 0,
    tauxRetenu: taux[String(type_garantie)] ?? 0,
  };
}
