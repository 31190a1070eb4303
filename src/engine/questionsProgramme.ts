/** A programme: the part of the common base that one project goes through, and its questions. */
import type { RegleCoherence, TexteLocalise, Valeur, VariableCalculee } from '../data/schema';
import type { CritereGrille, Fourchette } from '../data/schema-offre';
import type {
  ModuleSocle,
  ParametresSocle,
  PieceExigeeSocle,
  QuestionSocle,
  SectionSocle,
} from '../data/schema-socle';
import { estDite } from './reponses';

export interface RegleBlocage {
  readonly id: string;
  readonly bloque_si: string;
  readonly message: TexteLocalise;
}

export interface Programme {
  readonly version_format: '1.0';
  readonly id: string;
  readonly nom: TexteLocalise;
  readonly financeur: string;
  readonly nature: 'pret' | 'pret_garanti' | 'subvention';
  readonly montant_usd: Fourchette;
  readonly eligibilite: readonly RegleBlocage[];
  readonly parametres: ParametresSocle;
  readonly modules: readonly ModuleSocle[];
  readonly variables_calculees: readonly VariableCalculee[];
  readonly regles_coherence: readonly RegleCoherence[];
  readonly sections_zr: readonly SectionSocle[];
  readonly grille_credit: readonly CritereGrille[];
  readonly pieces_justificatives: readonly PieceExigeeSocle[];
}

export interface PaireQuestion {
  readonly module: ModuleSocle;
  readonly question: QuestionSocle;
}

/** All of them, asked or not, in the order in which they are put. */
export function questionsProgramme({
  modules,
}: Pick<Programme, 'modules'>): readonly PaireQuestion[] {
  return modules.flatMap((module) => module.questions.map((question) => ({ module, question })));
}

/** The answer key of a fact drawn from a story. */
export function cleExtraction(variable: string): string {
  return `x:${variable}`;
}

/** Unlike `estDite`, a list without elements tells nothing. */
export function estVide(valeur: Valeur | undefined): boolean {
  return !estDite(valeur) || (Array.isArray(valeur) && valeur.length === 0);
}
