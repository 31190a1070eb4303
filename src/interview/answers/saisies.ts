/** What the answer widgets, and the confirmation of what a story told, are given alike. */
import type { Valeur } from '../../data/schema';
import type { DeviseAffichage } from '../../engine/interview/entretien';
import type { ValeurReponse } from './valeurReponse';

export interface Saisie {
  /** The stored answer. It is read when the widget opens, and may be anything: an older version, a mark. */
  readonly valeur: Valeur | undefined;
  /** Called once, when she validates. */
  readonly onValider: (valeur: ValeurReponse) => void;
}

/** What takes her a while to enter is there again when she comes back to it. */
export interface Commencee {
  /** What she had begun to enter when she left. It is read when the widget opens, and may be anything. */
  readonly commencee: Valeur | undefined;
  /** At each letter. What is empty is forgotten. */
  readonly onSaisir: (saisie: Valeur) => void;
}

/** How dollars read in francs. */
export interface Change {
  /** Francs for one dollar. */
  readonly taux: number;
  readonly arrondiCdf: number;
}

/** The currency in which she types amounts. */
export interface Monnaie {
  /** In which an amount opens when its question names no currency. */
  readonly devisePreferee: DeviseAffichage;
  readonly onDevise: (devise: DeviseAffichage) => void;
}
