/** A programme: the part of the common base that one project goes through, and its questions. */
import type {
  RegleCoherence,
  TexteLocalise,
  TypeQuestion,
  Valeur,
  VariableCalculee,
} from '../../data/schema';
import type { CritereGrille, Fourchette } from '../../data/schema-offre';
import type {
  ChampExtraction,
  ModuleSocle,
  ParametresSocle,
  PieceExigeeSocle,
  QuestionSocle,
  SectionSocle,
  SousQuestion,
  TypeChamp,
} from '../../data/schema-socle';
import { DUREE_MAX_MOIS } from '../formulas/duree';
import { estFiche } from '../formulas/fiche';
import { estDite, estTexteDit, type Reponses } from '../formulas/reponses';
import type { Niveau } from './niveaux';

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
  /** The plan that its figures are for. */
  readonly niveau: Niveau;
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

/** The answer key of the items of a list until she says that there are no more. */
export function cleListeCommencee(questionId: string): string {
  return `liste:${questionId}`;
}

/** True as long as the facts that a story told are to be confirmed; false until it could be read. */
export function cleFaitsEnAttente(questionId: string): string {
  return `faits:${questionId}`;
}

/** The story whose facts are still to be confirmed, or null. */
export function recitALire(reponses: Reponses, questionId: string): string | null {
  const recit = reponses[questionId];
  return reponses[cleFaitsEnAttente(questionId)] === true && estTexteDit(recit) ? recit : null;
}

/** The answer key of what she has begun to write, and not given as her answer. */
export function cleSaisieCommencee(questionId: string): string {
  return `ecrit:${questionId}`;
}

/** What she has told: not what she may still change or drop. */
export function sansSaisiesCommencees(reponses: Reponses): Reponses {
  const prefixe = cleSaisieCommencee('');
  return Object.fromEntries(Object.entries(reponses).filter(([cle]) => !cle.startsWith(prefixe)));
}

/** Whether a story told this fact. What cannot be read is asked, like what was left out. */
export function estRaconte(
  { modules }: Pick<Programme, 'modules'>,
  reponses: Reponses,
  variable: string,
): boolean {
  const valeur = reponses[cleExtraction(variable)];
  if (!estDite(valeur)) return false;
  const champ = modules
    .flatMap((module) => module.questions)
    .flatMap(({ extraction = [] }) => extraction)
    .find((candidat) => candidat.variable === variable);
  return !champ || estLisible(valeur, champ);
}

type ChampLu = Pick<ChampExtraction, 'variable' | 'options'> & {
  readonly type: TypeChamp | TypeQuestion;
};

/** The server's reader may miss the form asked for: "une dizaine" is no number to compute with. */
export function estLisible(valeur: Valeur, { variable, type, options }: ChampLu): boolean {
  switch (type) {
    case 'nombre':
      return typeof valeur === 'number' && !(variable.endsWith('_mois') && valeur > DUREE_MAX_MOIS);
    case 'montant':
      return typeof valeur === 'number';
    case 'oui_non':
      return typeof valeur === 'boolean';
    case 'choix':
    case 'choix_unique':
      return options?.some((option) => option.valeur === valeur) ?? true;
    case 'liste':
      return Array.isArray(valeur);
    case 'liste_texte':
    case 'choix_multiple':
      return Array.isArray(valeur) && valeur.every((partie) => typeof partie !== 'object');
    default:
      // "None" may come as an empty list.
      return typeof valeur !== 'object' || estVide(valeur);
  }
}

/** The first field that the list's question demands and an item lacks: the price of a freezer. */
export function champManquant(item: Valeur, { element }: QuestionSocle): SousQuestion | undefined {
  return element?.find((champ) => {
    const dit = estFiche(item) ? item[champ.variable] : undefined;
    return champ.obligatoire && !(estDite(dit) && estLisible(dit, champ));
  });
}

export function estIncomplete(valeur: Valeur | undefined, question: QuestionSocle): boolean {
  return Array.isArray(valeur) && valeur.some((item) => champManquant(item, question));
}

/** Unlike `estDite`, a list without elements tells nothing. */
export function estVide(valeur: Valeur | undefined): valeur is null | undefined | '' | readonly [] {
  return !estDite(valeur) || (Array.isArray(valeur) && valeur.length === 0);
}
