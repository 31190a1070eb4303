/** How far a project is at each plan level, and what is missing to climb. */
import type { Modele } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { Socle } from '../../data/schema-socle';
import {
  combienRestent,
  etatNiveau,
  questionsRestantes,
  type EtatNiveau,
  type QuestionsRestantes,
} from './etatNiveau';
import { niveauMinimumOffre, NIVEAUX, proposerNiveau, type Niveau } from './niveaux';
import type { PropositionDossier } from './phrasesNiveau';
import type { Params, Reponses } from '../formulas/reponses';

export interface SuiviNiveaux {
  /** The answered part of each level's questions, from 0 to 1. */
  readonly avancement: readonly number[];
  /** Questions left at the project's level. */
  readonly restantes: number;
  /** Answers missing for the next level; null when there is none. */
  readonly pourMonter: number | null;
}

export interface ManqueNiveau extends QuestionsRestantes {
  readonly total: number;
  readonly minutes: number;
}

export interface CompteNiveau {
  readonly faites: number;
  readonly total: number;
}

export function compteNiveau(
  modele: Modele,
  socle: Socle | null | undefined,
  reponses: Reponses,
  params: Params,
  niveau: Niveau,
  offres: readonly Offre[] = [],
): CompteNiveau {
  return compter(etatNiveau(modele, socle, reponses, params, niveau, offres));
}

function compter({ metier, socle }: EtatNiveau): CompteNiveau {
  return {
    faites: metier.repondues + (socle?.repondues ?? 0),
    total: metier.total + (socle?.total ?? 0),
  };
}

/** Runs after every change: the one state of each level serves all three figures. */
export function suiviNiveaux(
  modele: Modele,
  socle: Socle | null | undefined,
  reponses: Reponses,
  params: Params,
  niveauActuel: Niveau,
  offres: readonly Offre[] = [],
): SuiviNiveaux {
  const etats = NIVEAUX.map((n) => etatNiveau(modele, socle, reponses, params, n, offres));
  const comptes = etats.map(compter);
  const actuel = etats[niveauActuel - 1];
  const suivant = etats[niveauActuel];
  return {
    avancement: comptes.map(({ faites, total }) => (total > 0 ? Math.min(1, faites / total) : 0)),
    restantes: actuel ? combienRestent(actuel, reponses) : 0,
    pourMonter: socle && suivant ? combienRestent(suivant, reponses) : null,
  };
}

export function manquePourMonter(
  modele: Modele,
  socle: Socle | null | undefined,
  reponses: Reponses,
  params: Params,
  _niveauActuel: Niveau,
  niveauVise: Niveau,
  offres: readonly Offre[] = [],
): ManqueNiveau {
  const etat = etatNiveau(modele, socle, reponses, params, niveauVise, offres);
  const restantes = questionsRestantes(etat, reponses);
  const total = combienRestent(etat, reponses);
  const minutes = Math.round((restantes.metier + restantes.socle) / 2 + 2 * restantes.recits);
  return { ...restantes, total, minutes: total === 0 ? 0 : Math.max(1, minutes) };
}

export type EtatBadge = 'propose' | 'atteint' | 'verrouille';

export function etatDuNiveau(
  niveau: Niveau,
  niveauActuel: Niveau,
  avancement: readonly number[],
  niveauPropose: Niveau,
): EtatBadge {
  if (niveau === niveauPropose) return 'propose';
  if ((avancement[niveau - 1] ?? 0) >= 1 && niveau <= niveauActuel) return 'atteint';
  return niveau === niveauActuel ? 'propose' : 'verrouille';
}

/** 100 only when nothing is missing. */
export function pourcentEntier(fraction: number): number {
  // 29 answers of 100 are 28.999… once multiplied.
  return fraction >= 1 ? 100 : Math.min(99, Math.floor(fraction * 100 + 1e-9));
}

/** A level never goes down. */
export function niveauApresChoix(actuel: Niveau, choisi: Niveau): Niveau {
  return choisi > actuel ? choisi : actuel;
}

/** The most demanding of the targeted offers decides, the first one on ties. */
export function propositionPourDossier(
  montant: number | null,
  offres: readonly Offre[] = [],
): PropositionDossier {
  const offre = offres.reduce<Offre | null>(
    (retenue, candidate) =>
      retenue && niveauMinimumOffre(retenue) >= niveauMinimumOffre(candidate) ? retenue : candidate,
    null,
  );
  return { ...proposerNiveau(montant, offre), offre };
}
