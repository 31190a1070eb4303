/**
 * The money that a plan asks for, settled once: the plan, its five Cs, its worked example and an
 * offer's dossier all speak of this loan.
 */
import type { Modele } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { Socle } from '../../data/schema-socle';
import { num } from '../formulas/calculer';
import { nombreConnu } from '../formulas/nombreConnu';
import type { Environnement, Params, Reponses } from '../formulas/reponses';
import { confirmeePar } from '../interview/confirmation';
import { environnementProgramme } from '../interview/environnementProgramme';
import type { Niveau } from '../interview/niveaux';
import { parcoursComplet } from '../interview/parcours';
import { avecRemboursement } from '../offers/offres';
import { resoudreConditionsPret, SANS_PRET, type ConditionsPret } from './pret';

export interface ArgentDemande {
  /** Whether or not it is to be repaid. */
  readonly montant: number;
  readonly pret: ConditionsPret;
}

export interface SujetDemande {
  readonly modele: Modele;
  readonly socle: Socle;
  readonly reponses: Reponses;
  readonly params: Params;
  readonly niveau: Niveau;
  readonly offre?: Offre | null;
}

/**
 * Terms count wherever they were told: the paths of levels 1 and 2 do not ask the rate, yet their
 * plans speak of the same loan.
 */
export function argentDemande(sujet: SujetDemande): ArgentDemande {
  const { modele, socle, reponses, params, niveau, offre } = sujet;
  const parcours = parcoursComplet(socle, offre ? [offre] : []);
  const env = environnementProgramme(modele, parcours, reponses, params);
  const montant = montantVoulu(env, niveau);
  if (!seRembourse(env, sujet)) return { montant, pret: SANS_PRET };

  const confirmee = confirmeePar(reponses, parcours, modele, env);
  // A default is not something said: the loan would pass for confirmed.
  const dit = (variable: string) => (confirmee(variable) ? nombreConnu(env, variable) : null);
  return {
    montant,
    pret: resoudreConditionsPret({
      montant,
      tauxDit: dit('taux_pret_annuel'),
      dureeDite: dit('duree_pret_mois'),
      differeDit: dit('differe_mois'),
      offre: offre?.conditions_indicatives,
    }),
  };
}

/** What the user asks for, else what the trade's figures call for; a level-4 plan asks investors. */
export function montantVoulu(env: Environnement, niveau: Niveau): number {
  const operation = niveau === 4 ? nombreConnu(env, 'montant_operation_usd') : null;
  return operation ?? nombreConnu(env, 'montant_sollicite_usd') ?? num(env, 'montant_demande_usd');
}

function seRembourse(env: Environnement, { niveau, offre }: SujetDemande): boolean {
  if (offre) return avecRemboursement(offre.nature);
  return niveau < 4 || env.type_operation !== 'fonds_propres';
}
