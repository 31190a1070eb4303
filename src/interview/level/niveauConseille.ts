/** What the level screens decide. */
import type { Modele } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { Socle } from '../../data/schema-socle';
import type { Projet } from '../../core/projects/projets';
import { etatNiveau, montantCherche } from '../../engine/interview/etatNiveau';
import { estNiveau, type Niveau } from '../../engine/interview/niveaux';
import { sansSaisiesCommencees } from '../../engine/interview/questionsProgramme';
import { estDite, type Params } from '../../engine/formulas/reponses';
import type { PropositionDossier } from '../../engine/interview/phrasesNiveau';
import { niveauApresChoix, propositionPourDossier } from '../../engine/interview/suivi';

export interface NiveauConseille {
  /** Whether she has answered anything. */
  readonly commence: boolean;
  /** In dollars; null until it is known. */
  readonly montant: number | null;
  readonly proposition: PropositionDossier;
  /** Never below the project's. */
  readonly niveau: Niveau;
}

export function niveauConseille(
  { reponses, niveau }: Pick<Projet, 'reponses' | 'niveau'>,
  modele: Modele,
  socle: Socle,
  params: Params,
  visees: readonly Offre[],
): NiveauConseille {
  const commence = Object.values(sansSaisiesCommencees(reponses)).some(estDite);
  const montant = montantCherche(etatNiveau(modele, socle, reponses, params, niveau, visees));
  const proposition = propositionPourDossier(montant, visees);
  return { commence, montant, proposition, niveau: niveauApresChoix(niveau, proposition.niveau) };
}

/** The level asked for in the address when it is higher than the project's, or else the next one. */
export function niveauVise(actuel: Niveau, vers: unknown): Niveau {
  const demande = Number(vers);
  if (estNiveau(demande) && demande > actuel) return demande;
  const suivant = actuel + 1;
  return estNiveau(suivant) ? suivant : actuel;
}
