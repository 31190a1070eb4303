/**
 * The format of the common financing base: what every lender asks, whatever the trade.
 * A base in this format may also arrive with the server's catalogue.
 */
import type {
  OptionReponse,
  QuestionEntretien,
  RegleCoherence,
  SourceEstimation,
  TexteLocalise,
  TypeQuestion,
  ValidationTerrain,
  Valeur,
  VariableCalculee,
} from './schema';

export interface MultipleSecteur {
  readonly cle: 've_ca' | 've_ebe' | 'per';
  readonly bas: number;
  readonly median: number;
  readonly haut: number;
  readonly statut: string;
}

/**
 * Formulas may name a field that holds a plain number by its own key, beside the answers; the two
 * records are not offered to them as variables. An offer can carry a part of these fields in its
 * own `parametres`.
 */
export interface ParametresSocle {
  readonly taux_impot: number;
  readonly duree_amortissement_ans: number;
  /**
   * Keyed by kind of guarantee. The keys must equal the values that can be chosen for
   * `type_garantie`, in the same order.
   */
  readonly taux_retenu_garanties: Readonly<Record<string, number>>;
  readonly age_max_jeune: number;
  readonly quotite_remboursement_max: number;
  readonly taux_actualisation_defaut: number;
  readonly croissance_terminale_defaut: number;
  readonly multiples_secteur: Readonly<Record<string, readonly MultipleSecteur[]>>;
}

export type TypeChamp =
  'texte' | 'nombre' | 'montant' | 'liste_texte' | 'oui_non' | 'choix' | 'liste';

/** A fact that the server's reader draws from a story. */
export interface ChampExtraction {
  readonly variable: string;
  readonly type: TypeChamp;
  readonly libelle: TexteLocalise;
  readonly description: string;
  /**
   * Must equal the options of the question that catches this fact up, if there is one, so that a
   * told fact and an answered one hold the same values.
   */
  readonly options?: readonly OptionReponse[];
}

/** One field of an item of a list question. */
export interface SousQuestion {
  readonly id: string;
  readonly texte: TexteLocalise;
  readonly aide?: TexteLocalise;
  readonly type: TypeQuestion;
  readonly unite?: string | null;
  readonly min?: number;
  readonly max?: number;
  readonly devise_saisie?: QuestionEntretien['devise_saisie'];
  readonly valeur_defaut: Valeur;
  readonly variable: string;
  readonly condition: string | null;
  readonly obligatoire: boolean;
  readonly options?: readonly OptionReponse[];
}

/**
 * An interview question that may also be a story or a list. A story carries `extraction` and
 * `rattrapage`; it stands first in its module, and the questions that catch up its facts follow in
 * the same module, each under the variable it replaces.
 */
export interface QuestionSocle extends QuestionEntretien {
  readonly extraction?: readonly ChampExtraction[];
  /** Extracted variable → id of the question put when the story did not tell it. */
  readonly rattrapage?: Readonly<Record<string, string>>;
  /**
   * Set on exactly those questions that a `rattrapage` names.
   */
  readonly seulement_si_manquant?: boolean;
  readonly valeur_defaut_formule?: string;
  /**
   * The value taken when the question is not asked, apart from `valeur_defaut`. An empty list or 0
   * is a real value here; only an absent field means that there is none.
   */
  readonly valeur_si_ecartee?: Valeur;
  readonly libelle_element?: TexteLocalise;
  readonly min_elements?: number;
  readonly max_elements?: number;
  /**
   * The fields of one item. Their ids must differ from those of whole questions too, while a
   * `variable` may recur in another list, as `type_garantie` does.
   */
  readonly element?: readonly SousQuestion[];
}

export interface ModuleSocle {
  readonly id: string;
  readonly niveau?: number;
  readonly titre: TexteLocalise;
  readonly pourquoi: TexteLocalise;
  readonly condition: string | null;
  readonly questions: readonly QuestionSocle[];
}

export interface SectionSocle {
  readonly cle: string;
  readonly titre: string;
  /**
   * Placeholders read `{{name}}` or `{{name|word}}`, without spaces, and may also name the figures
   * that only the plan adds.
   */
  readonly gabarit: string;
  /**
   * Holds no placeholder, unlike `gabarit`.
   */
  readonly consignes_ia: string;
}

export interface PieceExigeeSocle {
  readonly id: string;
  readonly document: string;
  readonly type: 'photo' | 'document';
  readonly obligatoire: boolean;
  readonly condition?: string;
  readonly question?: string;
  readonly ou_l_obtenir?: string;
  readonly note?: string;
}

export interface SourcesEtValidationSocle {
  readonly statut: string;
  readonly date_estimation: string;
  readonly points_a_valider: readonly string[];
  readonly sources: readonly SourceEstimation[];
  readonly validation: ValidationTerrain;
}

export interface PieceDataRoom {
  readonly id: string;
  readonly libelle: string;
}

/**
 * `source` says where `cle` is looked up: among the trade template's `sections_zr` for 'metier',
 * among the base's own for 'socle'. One section may stand in several plans.
 */
export interface EntreePlan {
  readonly cle: string;
  readonly source: 'metier' | 'socle';
}

export interface Socle {
  readonly $schema: string;
  readonly version_format: string;
  readonly version_socle: string;
  readonly description: string;
  readonly parametres: ParametresSocle;
  readonly modules: readonly ModuleSocle[];
  readonly variables_calculees: readonly VariableCalculee[];
  readonly regles_coherence: readonly RegleCoherence[];
  readonly sections_zr: readonly SectionSocle[];
  readonly pieces_justificatives: readonly PieceExigeeSocle[];
  readonly sources_et_validation: SourcesEtValidationSocle;
  readonly data_room: readonly PieceDataRoom[];
  readonly plans_niveau: Readonly<Record<'1' | '2' | '3' | '4', readonly EntreePlan[]>>;
}
