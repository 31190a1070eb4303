/**
 * What a project needs, what is left to find and how much she asks for, settled once. The interview,
 * plans, alerts and offers all read these figures, and the base computes from them what is missing.
 */
import type { Modele } from '../../data/schema';
import type { NatureOffre, Offre } from '../../data/schema-offre';
import { estEnActivite, num } from '../formulas/calculer';
import { ecartAuCent } from '../formulas/ecartAuCent';
import { nombreConnu } from '../formulas/nombreConnu';
import type { Environnement, Params } from '../formulas/reponses';
import type { Niveau } from '../interview/niveaux';
import { besoinTotal, fondsDeRoulement, partApport } from './comptesPme';
import { activitePrevue } from './entreesPme';
import { emploisDesFonds } from './operation';
import { avecRemboursement, echeanceMensuelle } from './pret';

/** `env` holds the trade's figures and her answers. */
export function financement(
  modele: Modele,
  env: Environnement,
  params: Params,
  niveau: Niveau,
): Environnement {
  // Once told, the money of the deal takes the place of her first request.
  const operation = niveau === 4 ? nombreConnu(env, 'montant_operation_usd') : null;
  const montant_sollicite_usd = operation ?? env.montant_sollicite_usd ?? null;
  const dit = { ...env, montant_sollicite_usd };
  const besoin = besoinDuProjet(modele, dit, params, niveau);
  const montant = montantVoulu({ ...dit, ...besoin });
  const aRembourser = avecRemboursement(natureVoulue(env, niveau)) ? montant : 0;
  const duree = nombreConnu(env, 'duree_remboursement_mois');
  return {
    ...besoin,
    montant_sollicite_usd,
    // Without interest, as the trade's rules and texts speak of it.
    mensualite_estimee_usd: echeanceMensuelle(aRembourser, duree, null, num(env, 'differe_mois')),
  };
}

/**
 * Who starts needs all that the trade does. At work she has most of it: her project costs what she puts in
 * and what she asks for, or what she says that this will pay when it comes to more.
 */
function besoinDuProjet(
  modele: Modele,
  env: Environnement,
  params: Params,
  niveau: Niveau,
): Environnement {
  const investissement = num(env, 'investissement_total_usd');
  const besoinsDepart = num(env, 'besoin_total_usd') - investissement;
  const depart = {
    besoins_depart_usd: besoinsDepart,
    immobilise_depart_usd: besoinsDepart - num(env, 'tresorerie_demarrage_usd'),
  };
  const apport = num(env, 'apport_usd');
  const demande = estEnActivite(env) ? nombreConnu(env, 'montant_sollicite_usd') : null;
  // The trade's own need stands as long as nobody has asked when clients pay.
  if (niveau < 3 && demande === null) return depart;

  const roulement = fondsDeRoulement(activitePrevue(modele, env, params));
  const duMetier = besoinTotal({ investissement, besoinsDepart }, roulement);
  const emplois = niveau === 4 ? sommeDesEmplois(env) : 0;
  const aPayer = demande === null ? null : apport + Math.max(demande, emplois);
  const prevu = aPayer ?? (ecartAuCent(emplois, duMetier) > 0 ? avecApport(emplois, env) : emplois);
  const emploisEnPlus = Math.max(0, ecartAuCent(prevu, duMetier));
  const besoin = aPayer ?? duMetier + emploisEnPlus;
  const aTrouver = Math.max(0, besoin - apport);
  const benefice = num(env, 'benefice_mensuel_usd');
  return {
    ...depart,
    a_payer_usd: aPayer,
    emplois_en_plus_usd: emploisEnPlus,
    besoin_total_usd: besoin,
    part_apport: partApport(apport, besoin),
    montant_demande_usd: aTrouver,
    mois_pour_rembourser: benefice > 0 ? aTrouver / benefice : 0,
  };
}

/** What she lists, the money that she asks for pays: her own comes on top, unless she has listed it too. */
function avecApport(emplois: number, env: Environnement): number {
  const demande = nombreConnu(env, 'montant_sollicite_usd');
  if (demande === null) return emplois;
  return Math.max(emplois, num(env, 'apport_usd') + Math.min(emplois, demande));
}

function sommeDesEmplois(env: Environnement): number {
  return emploisDesFonds(env).reduce((total, { montant }) => total + montant, 0);
}

/** What she asks for, else what is left to find. */
export function montantVoulu(env: Environnement): number {
  return nombreConnu(env, 'montant_sollicite_usd') ?? num(env, 'montant_demande_usd');
}

/** As she has said: an amount that is still to tell is another thing. */
export function neDemandeRien(env: Environnement): boolean {
  return nombreConnu(env, 'montant_sollicite_usd') === 0;
}

/**
 * What a gap between resources and needs leaves to find. Under half a dollar it is nothing: on paper both
 * totals read the same.
 */
export function argentManquant(ecart: number): number {
  return ecart <= -0.5 ? -ecart : 0;
}

/** An offer says what it gives. Without one she does; a loan is what most people ask for. */
export function natureVoulue(
  { type_operation, nature_souhaitee }: Environnement,
  niveau: Niveau,
  offre?: Pick<Offre, 'nature'> | null,
): NatureOffre {
  if (offre) return offre.nature;
  if (niveau === 4) return type_operation === 'fonds_propres' ? 'participation' : 'pret';
  return nature_souhaitee === 'subvention' ? 'subvention' : 'pret';
}
