/** The figures that a plan prints first: an average month, twelve months, three years. */
import type { Modele } from '../../data/schema';
import { num } from '../formulas/calculer';
import type { Environnement } from '../formulas/reponses';

/** Dollars, a month where the name says so. */
export interface ChiffresCles {
  readonly ventesMois: number;
  readonly achatsMois: number;
  readonly depensesFixesMois: number;
  readonly beneficeMois: number;
  readonly investissement: number;
  readonly besoinTotal: number;
  readonly apport: number;
  readonly montantDemande: number;
}

export function chiffresCles(env: Environnement): ChiffresCles {
  return {
    ventesMois: num(env, 'ca_mensuel_usd'),
    achatsMois: num(env, 'couts_variables_mensuels_usd'),
    depensesFixesMois: num(env, 'charges_fixes_mensuelles_usd'),
    beneficeMois: num(env, 'benefice_mensuel_usd'),
    investissement: num(env, 'investissement_total_usd'),
    besoinTotal: num(env, 'besoin_total_usd'),
    apport: num(env, 'apport_usd'),
    montantDemande: num(env, 'montant_demande_usd'),
  };
}

interface Resultat {
  readonly ventes: number;
  readonly achats: number;
  readonly depensesFixes: number;
  readonly resultat: number;
}

export interface LigneMensuelle extends Resultat {
  /** The month of activity, from 1. */
  readonly rang: number;
  /** January is 0. */
  readonly moisCalendrier: number;
  readonly cumul: number;
}

/** Fixed costs run from the first month; sales and purchases wait for the start of the activity. */
export function tableauMensuel(
  modele: Modele,
  env: Environnement,
  premierMois: number,
): readonly LigneMensuelle[] {
  const { ventesMois, achatsMois, depensesFixesMois } = chiffresCles(env);
  const coefficients = coefficientsMensuels(modele);
  const delai = Math.round(num(env, 'delai_demarrage_mois'));
  let cumul = 0;
  return Array.from({ length: 12 }, (_, i) => {
    const moisCalendrier = (premierMois + i) % 12;
    const coefficient = i < delai ? 0 : (coefficients[moisCalendrier] ?? 0);
    const mois = resultat(ventesMois * coefficient, achatsMois * coefficient, depensesFixesMois);
    cumul += mois.resultat;
    return { rang: i + 1, moisCalendrier, ...mois, cumul };
  });
}

export interface AnneeProjection extends Resultat {
  readonly annee: number;
}

/** The first year is the table's; the next two run at the regular pace, without delay or growth. */
export function projection3Ans(
  modele: Modele,
  env: Environnement,
  lignes: readonly LigneMensuelle[],
): readonly AnneeProjection[] {
  const { ventesMois, achatsMois, depensesFixesMois } = chiffresCles(env);
  const total = (champ: keyof Resultat) => lignes.reduce((somme, ligne) => somme + ligne[champ], 0);
  const annee = coefficientsMensuels(modele).reduce((somme, coefficient) => somme + coefficient, 0);
  const regime = resultat(ventesMois * annee, achatsMois * annee, depensesFixesMois * 12);
  return [
    {
      annee: 1,
      ventes: total('ventes'),
      achats: total('achats'),
      depensesFixes: total('depensesFixes'),
      resultat: total('resultat'),
    },
    { annee: 2, ...regime },
    { annee: 3, ...regime },
  ];
}

function resultat(ventes: number, achats: number, depensesFixes: number): Resultat {
  return { ventes, achats, depensesFixes, resultat: ventes - achats - depensesFixes };
}

function coefficientsMensuels(modele: Modele): readonly number[] {
  return modele.hypotheses_financieres.saisonnalite.coefficients_mensuels;
}
