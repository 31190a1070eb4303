/** For whom and for what a plan is made: what all its parts start from. */
import type { Langue, Modele } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { Socle } from '../../data/schema-socle';
import { argentDemande, type ArgentDemande } from '../finances/argentDemande';
import { confirmeePar, type TestConfirmation } from '../interview/confirmation';
import type { LigneChiffres } from '../finances/rubriquesImport';
import type { Niveau } from '../interview/niveaux';
import { parcoursNiveau, programmeOffre } from '../interview/parcours';
import { etatProgramme, type EtatProgramme } from '../interview/programme';
import type { Programme } from '../interview/questionsProgramme';
import type { Piece } from '../papers/reglesPieces';
import type { Params, Reponses } from '../formulas/reponses';

export interface DemandePlan {
  readonly modele: Modele;
  readonly socle: Socle;
  readonly reponses: Reponses;
  readonly params: Params;
  readonly niveau: Niveau;
  /** French when not given. */
  readonly langue?: Langue;
  readonly pieces?: readonly Piece[];
  /** Read at level 4 only. */
  readonly chiffresReels?: { readonly lignes: readonly LigneChiffres[] } | null;
  /** The plan is then made for this offer. */
  readonly offre?: Offre | null;
}

export interface SujetPlan extends DemandePlan {
  readonly langue: Langue;
  readonly programme: Programme;
  /** The interview as it stands, before any figure of the plan is computed. */
  readonly etat: EtatProgramme;
  readonly confirmee: TestConfirmation;
  readonly argent: ArgentDemande;
}

export function sujetDuPlan(
  demande: DemandePlan,
  programme = programmeDuPlan(demande.socle, demande.niveau, demande.offre),
): SujetPlan {
  const { modele, reponses, params, langue = 'fr' } = demande;
  const etat = etatProgramme(modele, programme, reponses, params, langue);
  const confirmee = confirmeePar(reponses, programme, modele, etat.env);
  return { ...demande, langue, programme, etat, confirmee, argent: argentDemande(demande) };
}

/** An offer brings its questions, rules, parameters and grid; sections and documents stay the base's. */
function programmeDuPlan(socle: Socle, niveau: Niveau, offre?: Offre | null): Programme {
  if (!offre) return parcoursNiveau(socle, niveau);
  const { parametres, eligibilite, grille_credit } = programmeOffre(socle, offre);
  return { ...parcoursNiveau(socle, niveau, [offre]), parametres, eligibilite, grille_credit };
}
