/** What the interview gives each answer widget, and the confirmation of what a story told. */
import type { Langue, QuestionEntretien, Valeur } from '../../data/schema';
import type { ChampExtraction, QuestionSocle } from '../../data/schema-socle';
import type { CiblePiece } from '../../core/documents/piece';
import type { Cadre } from '../../design/kit/cadre';
import type { DeviseAffichage } from '../../engine/interview/entretien';
import type { ChampIA } from '../../engine/interview/extraction';
import type { NatureDemandee } from '../../documents/natureDeQuestion';
import type { Reponses } from '../../engine/formulas/reponses';
import type { ElementListe, Saisie } from './valeurReponse';

/** Without a frame of its own: the interview places it whole in its bar. */
export type SaisieOuiNonProps = Saisie;

export interface SaisieDateProps extends Saisie {
  /** The last date that it takes, year-month-day. */
  readonly auPlusTard?: string;
}

export interface SaisieChoixProps extends Saisie {
  readonly question: QuestionEntretien;
  readonly langue: Langue;
  readonly cadre?: Cadre;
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

export interface SaisieNombreProps extends Saisie, Change, Monnaie {
  readonly question: QuestionEntretien;
  /**
   * The question as shown. When `motVertDe(intitule)` is the very figure to confirm, the figure is not
   * written a second time.
   */
  readonly intitule: string;
  /** Used only when it is a number. */
  readonly proposee: Valeur;
  readonly cadre: Cadre;
}

export interface SaisiePhotoProps extends Saisie, NatureDemandee {
  readonly cible: CiblePiece;
  /** Left out in a sheet, where the widget lays itself out. */
  readonly cadre?: Cadre;
}

/** Where a spoken answer is written out, and in which language it is sent. */
export interface Dictee {
  readonly langue: Langue;
  readonly apiUrl: string;
}

/** Where a few words are said in place of typing them. */
export interface DicteeChamp extends Dictee {
  /** Tells the field from those of all questions and projects. */
  readonly champ: string;
}

/** What takes her a while to enter is there again when she comes back to it. */
export interface Commencee {
  /** What she had begun to enter when she left. It is read when the widget opens, and may be anything. */
  readonly commencee: Valeur | undefined;
  /** At each letter. What is empty is forgotten. */
  readonly onSaisir: (saisie: Valeur) => void;
}

export interface SaisieTexteProps extends Saisie, Commencee {
  /** Where `valeur` comes from, told until she types. */
  readonly note?: string;
  readonly dictee: DicteeChamp;
}

export interface SaisieListeProps extends Saisie, Monnaie, Commencee {
  /** `valeur` is what she had begun, or what her story told, when she has not answered herself. */
  readonly question: QuestionSocle;
  /** All her items, after each that she keeps or removes. */
  readonly onChanger: (elements: readonly ElementListe[]) => void;
  readonly langue: Langue;
  readonly change: Change;
  readonly cadre: Cadre;
}

/** Stays the same widget for as long as its question shows: `proposition` may arrive under her hands. */
export interface SaisieVocaleProps extends Saisie, Dictee, Commencee {
  /** The text of her recording, written out in the background and not yet checked. */
  readonly proposition?: string;
  /** The address of the recording that the project keeps for this question. */
  readonly vocal?: string;
  /** Where what she says from now on may be written, to be found again if the app is closed meanwhile. */
  readonly adresseEnCours: () => string;
  /** She begins to speak: her question stays on screen, whatever answer the project gives it meanwhile. */
  readonly onParler: () => void;
  /**
   * Records the address in the project. Called as soon as the file is in its place, before any sending;
   * also after the widget is gone, when she left while she was speaking.
   */
  readonly onVocal: (uri: string) => void;
  /**
   * The recording at this address is written: the text outlives the widget until she has checked it. Null
   * when it is not: it is tried again behind her back.
   */
  readonly onEcrit: (uri: string, texte: string | null) => void;
  /** Drops the recording that waits to replace her earlier answer. */
  readonly onGarderAncienne?: () => void;
  readonly cadre: Cadre;
}

/** `commencee`: what she has made of the facts when she left. */
export interface ConfirmationExtractionProps extends Monnaie, Commencee {
  readonly recit: string;
  readonly extractions: readonly ChampExtraction[];
  /** The same list as long as the story shows: another one asks the server again. */
  readonly champsIA: readonly ChampIA[];
  /** The short question that asks for a variable when the story did not tell it. */
  readonly rattrapages: Readonly<Record<string, QuestionSocle>>;
  /** How many of those questions will follow once these values are saved. */
  readonly aDemander: (valeurs: Reponses) => number;
  readonly apiUrl: string;
  readonly langue: Langue;
  readonly change: Change;
  /** By `cleExtraction`; empty when the server could not be reached. */
  readonly onValider: (valeurs: Reponses) => void;
  readonly cadre: Cadre;
}
