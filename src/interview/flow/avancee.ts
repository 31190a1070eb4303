/** Where the interview stands: the questions that it asks, and the one that comes next. */
import type { Langue, Modele } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { ModuleSocle, QuestionSocle, Socle } from '../../data/schema-socle';
import { niveauFini, type Projet } from '../../core/projects/projets';
import { calculer } from '../../engine/formulas/calculer';
import { texte } from '../../engine/formulas/format';
import {
  estDite,
  PASSEE,
  type Environnement,
  type Params,
  type Reponses,
} from '../../engine/formulas/reponses';
import { estRepondue } from '../../engine/interview/entretien';
import { combienRestent, etatNiveau, montantCherche } from '../../engine/interview/etatNiveau';
import { etatProgramme } from '../../engine/interview/programme';
import { questionsProgramme, type Programme } from '../../engine/interview/questionsProgramme';
import { reelsDuPlan } from '../../engine/plan/reelsDuPlan';
import { libelleBloc, type Partie } from '../conversation/parties';

export interface QuestionPosee {
  readonly question: QuestionSocle;
  /** The part of the common base that it comes from; null for a question of the trade. */
  readonly module: ModuleSocle | null;
}

export interface Avancee {
  /** In order: the trade's questions, then the base's, and the papers that she must have at hand. */
  readonly posees: readonly QuestionPosee[];
  readonly prochaine: QuestionPosee | null;
  /** What the plan that she reads lacks: once one is finished, not what a fuller one would ask. */
  readonly aCompleter: QuestionPosee | null;
  /** All that is left to answer, as the home screen counts it. */
  readonly restantes: number;
  /** What she looks for, in dollars, once it is known. */
  readonly montant: number | null;
  readonly envMetier: Environnement;
  /** The trade's figures, and what the base knows. */
  readonly envSocle: Environnement;
  /** The trade's usual figures, before she has told anything. */
  readonly envUsuel: Environnement;
  /** What her real accounts say in place of the trade's figures. */
  readonly reels?: Environnement;
}

const RIEN_DE_DIT = {};

export function avancee(
  modele: Modele,
  socle: Socle,
  projet: Pick<Projet, 'reponses' | 'niveau' | 'niveauxMesures' | 'chiffresReels'>,
  params: Params,
  visees: readonly Offre[],
): Avancee {
  const { reponses, niveau, chiffresReels } = projet;
  // As her plan reads them.
  const { variables: reels } = reelsDuPlan(niveau === 4 ? chiffresReels?.lignes : undefined);
  const etat = etatNiveau(modele, socle, reponses, params, niveau, visees, reels);
  const duMetier = (question: QuestionSocle) => ({ question, module: null });
  const { questions = [], env } = etat.socle ?? {};
  const posees = papiersEnDernier([...etat.metier.questions.map(duMetier), ...questions]);
  const aFaire = posees.filter(({ question }) => !estRepondue(reponses, question));
  const fini = niveauFini(projet) ?? Infinity;
  const aCompleter = aFaire.find((posee) => niveauDe(posee) <= fini) ?? null;
  return {
    posees,
    prochaine: aCompleter ?? aFaire[0] ?? null,
    aCompleter,
    restantes: combienRestent(etat, reponses),
    montant: montantCherche(etat),
    envMetier: etat.metier.calcul.env,
    envSocle: env ?? etat.metier.calcul.env,
    envUsuel: calculer(modele, RIEN_DE_DIT, params).env,
    reels,
  };
}

/** The offers that she aims at, and those that she has given up after she answered questions of theirs. */
export function offresRacontees(
  offres: readonly Offre[],
  visees: readonly Offre[],
  reponses: Reponses,
): readonly Offre[] {
  return offres.filter(
    (offre) =>
      visees.includes(offre) ||
      offre.questions_supplementaires?.some(({ questions }) =>
        questions.some((question) => estRepondue(reponses, question)),
      ),
  );
}

/**
 * What she has answered for an offer that she has given up, in the place of what is asked now: the next
 * lender's dossier holds it all the same. `complet`: all that may be asked of her, at any level.
 */
export function horsParcours(
  modele: Modele,
  complet: Programme,
  reponses: Reponses,
  params: Params,
  ou: Avancee,
): Avancee {
  const { questions, env } = etatProgramme(modele, complet, reponses, params, 'fr', ou.reels);
  const posees = questions.filter(
    ({ question: { id } }) =>
      estDite(reponses[id]) && reponses[id] !== PASSEE && placeDe(ou, id) < 0,
  );
  return { ...ou, posees, envSocle: env };
}

function niveauDe({ question, module }: QuestionPosee): number {
  return question.niveau ?? module?.niveau ?? 1;
}

/** She may not have them at hand: in their place, they would come between her and her story. */
function papiersEnDernier(posees: readonly QuestionPosee[]): readonly QuestionPosee[] {
  const estPapier = ({ module, question }: QuestionPosee) =>
    module !== null && question.bloc === 'documents';
  return [...posees.filter((posee) => !estPapier(posee)), ...posees.filter(estPapier)];
}

/** Any question of the project, whether or not it is asked. */
export function questionDe(
  modele: Modele,
  programme: Programme,
  id: string | null,
): QuestionPosee | null {
  if (id === null) return null;
  const duMetier = modele.entretien.find((question) => question.id === id);
  if (duMetier) return { question: duMetier, module: null };
  return questionsProgramme(programme).find(({ question }) => question.id === id) ?? null;
}

/** The place of a question among those that are asked, or -1. */
export function placeDe({ posees }: Avancee, id: string): number {
  return posees.findIndex(({ question }) => question.id === id);
}

/** The figures that fill a question's text, and from which its answer is proposed. */
export function environnementDe(
  { envMetier, envSocle }: Avancee,
  { module }: QuestionPosee,
): Environnement {
  return module ? envSocle : envMetier;
}

export function partieDe({ question, module }: QuestionPosee, langue: Langue): Partie {
  return module
    ? { cle: `module:${module.id}`, libelle: texte(module.titre, langue) }
    : { cle: `bloc:${question.bloc}`, libelle: libelleBloc(question.bloc) };
}
