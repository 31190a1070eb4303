/** The interview of a programme: the questions asked, the next one, what blocks and what alerts. */
import type { Langue, Modele } from '../../data/schema';
import type { QuestionSocle } from '../../data/schema-socle';
import type { AlerteCoherence } from './alertes';
import { conditionVraie, estPosee, estRepondue } from './entretien';
import { environnementProgramme } from './environnementProgramme';
import { texte } from '../formulas/format';
import { verite } from '../formulas/formule';
import {
  cleExtraction,
  estIncomplete,
  estRaconte,
  estVide,
  questionsProgramme,
  type PaireQuestion,
  type Programme,
} from './questionsProgramme';
import { questionQuiCompte, versSesReponses } from './questionsARevoir';
import { remplir } from '../formulas/remplir';
import type { ContexteRemplissage } from '../formulas/formaterValeur';
import { estTexteDit, type Environnement, type Params, type Reponses } from '../formulas/reponses';

/** What stops a dossier, told to the user. */
export interface Blocage {
  readonly id: string;
  readonly message: string;
}

interface EtatQuestions {
  readonly questions: readonly PaireQuestion[];
  readonly prochaine: PaireQuestion | null;
  readonly repondues: number;
  readonly total: number;
}

export interface EtatProgramme extends EtatQuestions {
  readonly env: Environnement;
  readonly blocages: readonly Blocage[];
}

export function etatProgramme(
  modele: Modele,
  programme: Programme,
  reponses: Reponses,
  params: Params,
  langue: Langue = 'fr',
  reels?: Environnement,
): EtatProgramme {
  const env = environnementProgramme(modele, programme, reponses, params, reels);
  return {
    env,
    ...etatDesQuestions(questionsAPoser(programme, env, reponses), reponses),
    blocages: programme.eligibilite
      .filter(({ bloque_si }) => verite(bloque_si, env) === true)
      .map(({ id, message }) => ({
        id,
        message: remplir(texte(message, langue), contexteProgramme(modele, programme, env, langue)),
      })),
  };
}

export function etatDesQuestions(
  questions: readonly PaireQuestion[],
  reponses: Reponses,
): EtatQuestions {
  const sansReponse = questions.filter(({ question }) => !estRepondue(reponses, question));
  return {
    questions,
    prochaine: sansReponse[0] ?? null,
    repondues: questions.length - sansReponse.length,
    total: questions.length,
  };
}

/**
 * How many questions of a programme are left, judged on all that was told: `etat` is that of everything
 * that can be asked. A fact told elsewhere is not waited for, since the interview would not ask it either.
 */
export function questionsRestantesDe(
  { modules }: Pick<Programme, 'modules'>,
  { questions }: Pick<EtatProgramme, 'questions'>,
  reponses: Reponses,
): number {
  const siens = new Set(modules.map(({ id }) => id));
  const aRepondre = questions
    .filter(({ module, question }) => siens.has(module.id) && !estRepondue(reponses, question))
    .map(({ question }) => question);
  return sansRattrapages(aRepondre).length;
}

/** A story that is still to be told or read may answer the questions that catch it up: these wait. */
export function sansRattrapages(aFaire: readonly QuestionSocle[]): readonly QuestionSocle[] {
  const enSuspens = new Set(aFaire.flatMap(({ rattrapage = {} }) => Object.values(rattrapage)));
  return aFaire.filter(
    ({ id, seulement_si_manquant }) => !(seulement_si_manquant && enSuspens.has(id)),
  );
}

/** A fact that the story or the trade already gave is not asked again. */
export function questionsAPoser(
  programme: Pick<Programme, 'modules'>,
  env: Environnement,
  reponses: Reponses,
): readonly PaireQuestion[] {
  return programme.modules
    .filter((module) => conditionVraie(module, env))
    .flatMap((module) =>
      module.questions
        .filter((question) => conditionVraie(question, env))
        .filter(
          (question) =>
            !question.seulement_si_manquant || manque(question, programme, env, reponses),
        )
        .map((question) => ({ module, question })),
    );
}

function manque(
  question: QuestionSocle,
  programme: Pick<Programme, 'modules'>,
  env: Environnement,
  reponses: Reponses,
): boolean {
  const { variable } = question;
  if (!variable || estRepondue(reponses, question)) return true;
  if (estIncomplete(reponses[cleExtraction(variable)], question)) return true;
  // The goods that she named for a small credit are not what she can pledge besides, once she has told it.
  const enPlus = variable === 'garanties' && estTexteDit(reponses.q_recit_garanties);
  return (enPlus || estVide(env[variable])) && !estRaconte(programme, reponses, variable);
}

/**
 * With a question's id, only the rules about that question; a story stands for the questions that
 * catch up what it left out. With the answers, only the rules that wait for none.
 */
export function alertesProgramme(
  modele: Modele,
  programme: Programme,
  env: Environnement,
  langue: Langue,
  idQuestion?: string | null,
  { reponses }: { readonly reponses?: Reponses } = {},
): readonly AlerteCoherence[] {
  const concernees = idQuestion ? [idQuestion, ...rattrapagesDe(programme, idQuestion)] : null;
  const quiCompte = (id: string) =>
    reponses ? questionQuiCompte(id, { modele, programme, env, reponses }) : id;
  const attendue = reponses && testAttendue(modele, programme, env, reponses);
  const contexte = contexteProgramme(modele, programme, env, langue);
  return (programme.regles_coherence ?? [])
    .filter(
      (r) => !concernees || r.questions_concernees.some((id) => concernees.includes(quiCompte(id))),
    )
    .filter((r) => !attendue || !r.questions_concernees.some(attendue))
    .filter((r) => verite(r.alerte_si, env) === true)
    .map((regle) => ({
      regle: reponses ? versSesReponses(regle, { modele, programme, env, reponses }) : regle,
      message: remplir(texte(regle.message, langue), contexte),
    }));
}

function rattrapagesDe(programme: Programme, idQuestion: string): readonly string[] {
  const paire = questionsProgramme(programme).find(({ question }) => question.id === idQuestion);
  return Object.values(paire?.question.rattrapage ?? {});
}

/** Whether a question, the base's or the trade's, applies at any level and has no answer yet. */
function testAttendue(
  modele: Modele,
  programme: Programme,
  env: Environnement,
  reponses: Reponses,
): (id: string) => boolean {
  const duProgramme = new Set(questionsProgramme(programme).map(({ question }) => question.id));
  const posees = new Set(
    questionsAPoser(programme, env, reponses).map((paire) => paire.question.id),
  );
  return (id) => {
    if (estRepondue(reponses, { id })) return false;
    if (duProgramme.has(id)) return posees.has(id);
    const duMetier = modele.entretien.find((question) => question.id === id);
    return duMetier !== undefined && estPosee(duMetier, env, reponses);
  };
}

/** What fills the texts of a programme: its questions know the labels of their options. */
export function contexteProgramme(
  modele: Modele,
  programme: Programme,
  env: Environnement,
  langue: Langue,
): ContexteRemplissage {
  const questions = questionsProgramme(programme).map(({ question }) => question);
  return { modele, env, langue, questions };
}
