/**
 * The money that a plan asks for: the plan, its five Cs, its worked example and an offer's dossier all
 * speak of this loan.
 */
import type { Modele } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { Socle } from '../../data/schema-socle';
import { nombreConnu } from '../formulas/nombreConnu';
import type { Environnement, Params, Reponses } from '../formulas/reponses';
import { confirmeePar } from '../interview/confirmation';
import { environnementProgramme } from '../interview/environnementProgramme';
import type { Niveau } from '../interview/niveaux';
import { niveauDesChiffres, parcoursComplet } from '../interview/parcours';
import { montantVoulu, natureVoulue, neDemandeRien } from './financement';
import { avecRemboursement, resoudreConditionsPret, SANS_PRET, type ConditionsPret } from './pret';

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
  /** The plan is then made for this offer. */
  readonly offre?: Offre | null;
}

/**
 * Terms count wherever they were told: the paths of levels 1 and 2 do not ask the rate, yet their
 * plans speak of the same loan.
 */
export function argentDemande(sujet: SujetDemande, reels?: Environnement): ArgentDemande {
  const { modele, socle, reponses, params, niveau, offre } = sujet;
  const offres = offre ? [offre] : [];
  const parcours = {
    ...parcoursComplet(socle, offres),
    niveau: niveauDesChiffres(niveau, offres),
  };
  const env = environnementProgramme(modele, parcours, reponses, params, reels);
  const montant = montantVoulu(env);
  const aRembourser = avecRemboursement(natureVoulue(env, niveau, offre));
  if (neDemandeRien(env) || !aRembourser) return { montant, pret: SANS_PRET };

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
