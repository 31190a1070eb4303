/** For whom and for what a plan is made: what all its parts start from. */
import type { Langue } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { Socle } from '../../data/schema-socle';
import { argentDemande, type ArgentDemande, type SujetDemande } from '../finances/argentDemande';
import { confirmeePar, type TestConfirmation } from '../interview/confirmation';
import type { LigneChiffres } from '../finances/rubriquesImport';
import type { Niveau } from '../interview/niveaux';
import { niveauDesChiffres, parcoursNiveau, programmeOffre } from '../interview/parcours';
import { etatProgramme, type EtatProgramme } from '../interview/programme';
import type { Programme } from '../interview/questionsProgramme';
import type { Piece } from '../papers/reglesPieces';
import type { ReelsDuPlan } from './reelsDuPlan';

export interface DemandePlan extends SujetDemande {
  /** French when not given. */
  readonly langue?: Langue;
  readonly pieces?: readonly Piece[];
  /** Read by level-4 plans and by dossiers. */
  readonly chiffresReels?: { readonly lignes: readonly LigneChiffres[] } | null;
}

export interface SujetPlan extends DemandePlan {
  readonly langue: Langue;
  readonly programme: Programme;
  readonly reels: ReelsDuPlan;
  /** The interview as it stands, and the figures on which the plan is computed. */
  readonly etat: EtatProgramme;
  readonly confirmee: TestConfirmation;
  readonly argent: ArgentDemande;
}

export function sujetDuPlan(
  demande: DemandePlan,
  reels: ReelsDuPlan,
  programme = programmeDuPlan(demande.socle, demande.niveau, demande.offre),
): SujetPlan {
  const { modele, reponses, params, langue = 'fr' } = demande;
  const etat = etatProgramme(modele, programme, reponses, params, langue, reels.variables);
  const confirmee = confirmeePar(reponses, programme, modele, etat.env);
  const argent = argentDemande(demande, reels.variables);
  return { ...demande, langue, programme, reels, etat, confirmee, argent };
}

/** An offer brings its questions, rules, parameters and grid; sections and documents stay the base's. */
function programmeDuPlan(socle: Socle, niveau: Niveau, offre?: Offre | null): Programme {
  if (!offre) return parcoursNiveau(socle, niveau);
  const { parametres, eligibilite, grille_credit } = programmeOffre(socle, offre);
  return {
    ...parcoursNiveau(socle, niveau, [offre]),
    niveau: niveauDesChiffres(niveau, [offre]),
    parametres,
    eligibilite,
    grille_credit,
  };
}
