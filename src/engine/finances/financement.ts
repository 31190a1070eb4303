/**
 * What a project needs, what is left to find and how much she asks for, settled once. The interview,
 * plans, alerts and offers all read these figures, and the base computes from them what is missing.
 */
import type { Modele } from '../../data/schema';
import { num } from '../formulas/calculer';
import { ecartAuCent } from '../formulas/ecartAuCent';
import { nombreConnu } from '../formulas/nombreConnu';
import type { Environnement, Params } from '../formulas/reponses';
import type { Niveau } from '../interview/niveaux';
import { besoinTotal, fondsDeRoulement } from './comptesPme';
import { activitePrevue } from './entreesPme';
import { emploisDesFonds } from './operation';

/**
 * `env` holds the trade's figures and her answers. The need comes first: no loan changes it. Below
 * level 3 it is the trade's own, as nobody has asked yet when clients pay.
 */
export function financement(
  modele: Modele,
  env: Environnement,
  params: Params,
  niveau: Niveau,
): Environnement {
  const investissement = num(env, 'investissement_total_usd');
  const besoinsDepart = num(env, 'besoin_total_usd') - investissement;
  if (niveau < 3) return { besoins_depart_usd: besoinsDepart };

  const pourDemarrer = { investissement, besoinsDepart };
  const roulement = fondsDeRoulement(activitePrevue(modele, env, params));
  const emploisEnPlus =
    niveau < 4
      ? 0
      : Math.max(0, ecartAuCent(sommeDesEmplois(env), besoinTotal(pourDemarrer, roulement)));
  const besoin = besoinTotal({ ...pourDemarrer, emploisEnPlus }, roulement);
  const apport = num(env, 'apport_usd');
  return {
    besoins_depart_usd: besoinsDepart,
    emplois_en_plus_usd: emploisEnPlus,
    besoin_total_usd: besoin,
    part_apport: besoin > 0 ? apport / besoin : 0,
    montant_demande_usd: Math.max(0, besoin - apport),
    ...(niveau === 4 && montantCherche(env)),
  };
}

/** Once told, the money of the deal takes the place of her first request. */
function montantCherche(env: Environnement): Environnement {
  const montant = nombreConnu(env, 'montant_operation_usd');
  return montant === null ? {} : { montant_sollicite_usd: montant };
}

function sommeDesEmplois(env: Environnement): number {
  return emploisDesFonds(env).reduce((total, { montant }) => total + montant, 0);
}
