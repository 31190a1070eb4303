/**
 * The format of a trade template: the questions, reference figures, formulas and texts of one trade.
 * Fields that no code reads are kept for the people who write and check the data.
 */

/** Anything an answer may hold and a formula may compute with. `null` is a known, empty value. */
export type Valeur =
  number | string | boolean | null | readonly Valeur[] | { readonly [champ: string]: Valeur };

export type Langue = 'fr' | 'ln' | 'sw';

export type TexteLocalise = Readonly<Record<Langue, string>>;

/** A text that so far exists in French only. */
export function fr(texte: string): TexteLocalise {
  return { fr: texte, ln: '', sw: '' };
}

/** One sentence a line in the data: a plan leaves out a sentence whose facts are all missing. */
export function phrases(...liste: readonly string[]): string {
  return liste.join(' ');
}

export interface Plage {
  readonly min: number;
  readonly typique: number;
  readonly max: number;
}

export function plage(min: number, typique: number, max: number): Plage {
  return { min, typique, max };
}

export type CodeProfil = 'micro' | 'petite' | 'pme';

export interface ProfilTaille {
  readonly code: CodeProfil;
  readonly libelle: string;
  readonly effectif: Plage;
  readonly investissement_usd: Plage;
  readonly description: string;
}

export interface DeviseModele {
  readonly devise_stockage: 'USD';
  readonly devises_affichage: readonly ('USD' | 'CDF')[];
  readonly parametre_taux_change: string;
  /** The step to which an amount shown in francs is rounded. */
  readonly arrondi_cdf?: number;
  readonly note: string;
}

export type TypeQuestion =
  | 'vocal'
  | 'choix_unique'
  | 'choix_multiple'
  | 'nombre'
  | 'montant'
  | 'oui_non'
  | 'photo'
  | 'texte'
  | 'date'
  | 'liste';

export interface OptionReponse {
  readonly valeur: string | number | boolean;
  readonly libelle: TexteLocalise;
  readonly pictogramme?: string;
}

export type DeviseSaisie = 'au_choix' | 'USD' | 'CDF';

export interface QuestionEntretien {
  readonly id: string;
  readonly niveau?: number;
  /** From this level on an offer that she aims at puts it, too: its need or its sales hang on the answer. */
  readonly niveau_offre?: number;
  readonly bloc: string;
  readonly texte: TexteLocalise;
  readonly aide?: TexteLocalise;
  readonly type: TypeQuestion;
  readonly options?: readonly OptionReponse[];
  /** Says, where several may be chosen, that none holds: the answer is then an empty list. */
  readonly aucun?: TexteLocalise;
  readonly unite?: string | null;
  readonly devise_saisie?: DeviseSaisie;
  readonly min?: number;
  readonly max?: number;
  /** It asks when something happened: no date or year to come answers it. */
  readonly deja_arrive?: boolean;
  readonly valeur_defaut: Valeur;
  readonly variable?: string;
  readonly condition: string | null;
  readonly obligatoire: boolean;
}

export interface VariableCalculee {
  readonly id: string;
  readonly libelle: string;
  readonly formule: string;
  readonly unite: string;
}

export interface LigneInvestissement {
  readonly id: string;
  readonly poste: string;
  readonly prix_unitaire_usd: Plage;
  readonly quantite_typique: number;
  readonly duree_amortissement_ans: number;
  readonly obligatoire: boolean;
  readonly occasion_possible?: boolean;
  readonly note?: string;
}

export interface LigneChargeFixe {
  readonly id: string;
  readonly poste: string;
  readonly categorie:
    | 'energie'
    | 'taxes'
    | 'loyer'
    | 'salaires'
    | 'entretien'
    | 'transport'
    | 'communication'
    | 'autre';
  readonly montant_mensuel_usd: Plage;
  readonly note?: string;
}

export interface LigneCoutVariable {
  readonly id: string;
  readonly poste: string;
  readonly unite: string;
  readonly cout_unitaire_usd: Plage;
  readonly note?: string;
}

export interface LignePrixVente {
  readonly id: string;
  readonly produit: string;
  readonly unite: string;
  readonly prix_vente_usd: Plage;
  readonly part_des_ventes: number;
  readonly note?: string;
}

export interface VolumeTypique {
  readonly id: string;
  readonly libelle: string;
  readonly unite: string;
  readonly par_profil: Readonly<Partial<Record<CodeProfil, Plage>>>;
  readonly note?: string;
}

export interface Saisonnalite {
  /** January first; the weight of a month's sales against an average month. */
  readonly coefficients_mensuels: readonly number[];
  readonly commentaire: string;
}

export interface HypothesesFinancieres {
  readonly ville_reference: string;
  readonly investissements: readonly LigneInvestissement[];
  readonly charges_fixes_mensuelles: readonly LigneChargeFixe[];
  readonly couts_variables_unitaires: readonly LigneCoutVariable[];
  readonly prix_de_vente: readonly LignePrixVente[];
  readonly volumes_typiques: readonly VolumeTypique[];
  readonly jours_activite_par_mois: Plage;
  readonly saisonnalite: Saisonnalite;
  readonly delai_demarrage_mois: Plage;
  readonly tresorerie_demarrage_mois: Plage;
  readonly notes: readonly string[];
}

export interface RegleCoherence {
  readonly id: string;
  readonly description: string;
  readonly alerte_si: string;
  readonly niveau: 'a_verifier' | 'conseil';
  readonly message: TexteLocalise;
  /** In order: the first one is where the user is sent to review. */
  readonly questions_concernees: readonly string[];
}

export interface RisqueType {
  readonly id: string;
  readonly risque: string;
  readonly probabilite: 'forte' | 'moyenne' | 'faible';
  readonly impact: 'fort' | 'moyen' | 'faible';
  readonly parade: string;
}

export type CleSectionMetier =
  | 'resume'
  | 'projet'
  | 'marche'
  | 'concurrence'
  | 'commercial'
  | 'operations'
  | 'equipe'
  | 'finances'
  | 'risques'
  | 'besoin_financement';

export interface SectionMetier {
  readonly titre: string;
  readonly niveaux: readonly number[];
  readonly exemples?: readonly string[];
  readonly estimations?: readonly string[];
  readonly gabarit: string;
  readonly consignes_ia: string;
}

export interface PieceExigeeModele {
  readonly id: string;
  readonly document: string;
  readonly type: 'photo' | 'document';
  readonly niveau_requis: number;
  readonly obligatoire: boolean;
  readonly ou_l_obtenir?: string;
  readonly note?: string;
}

export interface SourceEstimation {
  readonly type: string;
  readonly description: string;
  readonly date: string;
}

export interface ValidationTerrain {
  readonly valide_par: string | null;
  readonly date: string | null;
  readonly commentaire: string | null;
}

export interface SourcesEtValidationModele {
  readonly statut: 'estimation_a_valider_terrain' | 'valide_terrain';
  readonly ville_reference: string;
  readonly autres_villes_pertinentes: readonly {
    readonly ville: string;
    readonly remarque: string;
  }[];
  readonly date_estimation: string;
  readonly points_a_valider: readonly string[];
  readonly sources: readonly SourceEstimation[];
  readonly validation: ValidationTerrain;
}

export interface Modele {
  readonly $schema: string;
  readonly version_schema: string;
  readonly version_modele: string;
  readonly id: string;
  readonly nom: TexteLocalise;
  readonly secteur: string;
  readonly description_simple: TexteLocalise;
  readonly pictogramme: string;
  readonly mots_cles: readonly string[];
  readonly profils_taille: readonly ProfilTaille[];
  readonly devise: DeviseModele;
  readonly entretien: readonly QuestionEntretien[];
  readonly variables_calculees: readonly VariableCalculee[];
  readonly hypotheses_financieres: HypothesesFinancieres;
  readonly regles_coherence: readonly RegleCoherence[];
  readonly risques_types: readonly RisqueType[];
  readonly sections_zr: Readonly<Record<CleSectionMetier, SectionMetier>>;
  readonly pieces_justificatives: readonly PieceExigeeModele[];
  readonly sources_et_validation: SourcesEtValidationModele;
}
