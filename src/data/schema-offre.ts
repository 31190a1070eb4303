/** The format of a funding offer, as the server's catalogue sends it. The app never writes one. */
import type { TexteLocalise } from './schema';
import type { ModuleSocle, ParametresSocle, PieceExigeeSocle, SectionSocle } from './schema-socle';

export type TypePartenaire =
  | 'coopec'
  | 'imf'
  | 'banque'
  | 'fonds_garantie'
  | 'programme_public'
  | 'fonds_investissement'
  | 'ong'
  | 'autre';

export type NatureOffre = 'pret' | 'pret_garanti' | 'garantie' | 'subvention' | 'participation';

export interface Fourchette {
  readonly min: number;
  readonly max: number;
}

export interface MontantOffre extends Fourchette {
  readonly devise: 'USD' | 'CDF';
}

export interface CriteresOffre {
  readonly secteurs_exclus?: readonly string[];
  readonly secteurs_inclus?: readonly string[];
  readonly provinces?: readonly string[];
  readonly formalisation_requise?: boolean;
  readonly anciennete_min_ans?: number;
  readonly cibles_prioritaires?: readonly ('femmes' | 'jeunes')[];
}

export interface RegleEligibilite {
  readonly id: string;
  readonly eligible_si: string;
  readonly message_si_non: TexteLocalise;
}

/** One criterion of a credit grid. */
export interface CritereGrille {
  readonly id: string;
  readonly libelle: string;
  readonly message_entrepreneur?: TexteLocalise;
  /** A credit indicator, or any variable of the environment. */
  readonly indicateur: string;
  /** Any other word than "plus_haut_mieux" says that lower is better. */
  readonly sens: string;
  readonly seuil_ok: number;
  readonly seuil_alerte: number;
  readonly poids: number;
}

export interface ConditionsIndicatives {
  /** A fraction: 0.18 is 18 % a year. */
  readonly taux_annuel?: number;
  readonly duree_mois?: Fourchette;
}

export interface Offre {
  readonly id: string;
  readonly nom: TexteLocalise;
  readonly description_simple?: TexteLocalise;
  readonly contact_et_depot?: TexteLocalise;
  readonly partenaire: { readonly nom: string; readonly type: TypePartenaire };
  readonly nature: NatureOffre;
  /** Wins over `montant_usd`. */
  readonly montant?: MontantOffre;
  readonly montant_usd?: Fourchette;
  readonly niveau_minimum?: number;
  readonly statut_publication?: 'brouillon' | 'publiee' | 'retiree';
  readonly exemple?: { readonly est_exemple: boolean };
  readonly criteres?: CriteresOffre;
  readonly regles_eligibilite?: readonly RegleEligibilite[];
  readonly modules_requis?: readonly string[];
  readonly questions_supplementaires?: readonly ModuleSocle[];
  /** Section keys: the order of the dossier. */
  readonly rubriques?: readonly string[];
  readonly sections_supplementaires?: readonly SectionSocle[];
  readonly pieces_requises?: readonly string[];
  readonly pieces_supplementaires?: readonly PieceExigeeSocle[];
  readonly parametres?: Partial<ParametresSocle>;
  readonly grille?: readonly CritereGrille[];
  readonly conditions_indicatives?: ConditionsIndicatives;
}
