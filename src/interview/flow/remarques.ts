/** What an answer gives rise to, beside the next question: what does not fit, and what could be shown. */
import type { Langue, Modele } from '../../data/schema';
import { natureDeQuestion } from '../../documents/natureDeQuestion';
import { faitsDeduits } from '../../engine/formulas/faitsCommuns';
import {
  PASSEE,
  VOCAL_EN_ATTENTE,
  type Environnement,
  type Params,
  type Reponses,
} from '../../engine/formulas/reponses';
import { alertes, type AlerteCoherence } from '../../engine/interview/alertes';
import { environnementProgramme } from '../../engine/interview/environnementProgramme';
import { alertesProgramme, etatProgramme } from '../../engine/interview/programme';
import { cleExtraction, estVide, type Programme } from '../../engine/interview/questionsProgramme';
import { estRepondue } from '../../engine/interview/entretien';
import {
  PROPOSITIONS_PIECES,
  proposerPieces,
  THEMES_PROPOSES,
  type PropositionPiece,
  type ThemePropose,
} from '../../engine/papers/propositionsPieces';
import type { Piece } from '../../engine/papers/reglesPieces';
import type { QuestionPosee } from './avancee';

/** What a rule notices about an answer. */
export interface MessageRegle {
  readonly id: string;
  readonly message: string;
  readonly conseil: boolean;
  /** The question to look at again. */
  readonly revoir: string | null;
}

/** An invitation to show a document, and the question whose answer calls for it. */
export interface PropositionFil {
  readonly prop: PropositionPiece;
  readonly questionId: string;
}

export interface Remarques {
  readonly messages: readonly MessageRegle[];
  readonly propositions: readonly PropositionFil[];
}

export interface ContexteRemarques {
  readonly modele: Modele;
  readonly programme: Programme;
  readonly params: Params;
  readonly langue: Langue;
  /** As they stood before the answer. */
  readonly reponses: Reponses;
  /** The questions that are asked. */
  readonly posees: readonly QuestionPosee[];
  readonly reels?: Environnement;
  /** Null while they are being loaded: nobody knows yet what she has shown. */
  readonly pieces: readonly Piece[] | null;
  readonly themesEcartes: readonly ThemePropose[];
}

/** `dites` is all that one answer tells: the question's own value, or the facts of a story. */
export function remarquesSur(
  posee: QuestionPosee,
  dites: Reponses,
  contexte: ContexteRemarques,
): Remarques {
  const { pieces } = contexte;
  const questionId = posee.question.id;
  const variables = variablesDites(posee, dites);
  const ecartes = themesSansInvitation(dites, contexte);
  const propositions = pieces ? proposerPieces(variables, pieces, ecartes) : [];
  return {
    messages: messagesSur(posee, dites, contexte),
    propositions: propositions.map((prop) => ({ prop, questionId })),
  };
}

function themesSansInvitation(
  dites: Reponses,
  { reponses: avant, posees, themesEcartes }: ContexteRemarques,
): readonly ThemePropose[] {
  const reponses = { ...avant, ...dites };
  // Some trades do not ask at once whether the business is at work: who is new to the trade has none.
  const { experience_annees, entreprise_existe = experience_annees !== 0 } = faitsDeduits(reponses);
  const aDemander = posees
    .filter(({ question }) => question.type === 'photo' && !estRepondue(reponses, question))
    .map(({ question }) => natureDeQuestion(question.id).nature);
  return THEMES_PROPOSES.filter(
    (theme) =>
      themesEcartes.includes(theme) ||
      // Sales to come have left no cash book.
      (theme === 'ventes' && !entreprise_existe) ||
      // A question will ask for that very photo.
      PROPOSITIONS_PIECES[theme].natures.some((nature) => aDemander.includes(nature)),
  );
}

function messagesSur(
  { question: { id }, module }: QuestionPosee,
  dites: Reponses,
  { modele, programme, params, langue, reponses: avant, reels }: ContexteRemarques,
): readonly MessageRegle[] {
  const reponses = { ...avant, ...dites };
  if (!module) {
    const { regles_coherence } = modele;
    // Most of the trade's answers call for no remark, and she waits for the next question.
    if (!regles_coherence.some((regle) => regle.questions_concernees.includes(id))) return [];
    // Her plan judges the trade's figures with what it needs and asks for in all.
    const env = environnementProgramme(modele, programme, reponses, params, reels);
    return alertes(modele, env, langue, id, { reponses, reels }).map(messageDe);
  }
  const etatAvec = (dites: Reponses) =>
    etatProgramme(modele, programme, dites, params, langue, reels);
  const { env, blocages } = etatAvec(reponses);
  // What blocked already has been said.
  const connus = blocages.length > 0 ? etatAvec(avant).blocages : [];
  return [
    ...blocages
      .filter((blocage) => !connus.some((connu) => connu.id === blocage.id))
      .map((blocage) => ({ ...blocage, conseil: false, revoir: id })),
    ...alertesProgramme(modele, programme, aComparer(env), langue, id, { reponses }).map(messageDe),
  ];
}

/** Where nothing is to be repaid, her budget has nothing to carry. */
function aComparer(env: Environnement): Environnement {
  return env.mensualite_estimee_usd === null ? { ...env, echeance_supportable_usd: null } : env;
}

function messageDe({ regle, message }: AlerteCoherence): MessageRegle {
  const { id, niveau, questions_concernees } = regle;
  return { id, message, conseil: niveau === 'conseil', revoir: questions_concernees[0] ?? null };
}

function variablesDites({ question }: QuestionPosee, dites: Reponses): readonly string[] {
  const { id, type, variable } = question;
  const faits = Object.keys(dites).filter((cle) => cle.startsWith(FAIT) && estRacontee(dites[cle]));
  const sienne = variable && type !== 'photo' && type !== 'vocal' && estRacontee(dites[id]);
  return [...(sienne ? [variable] : []), ...faits.map((cle) => cle.slice(FAIT.length))];
}

const FAIT = cleExtraction('');

function estRacontee(valeur: Reponses[string] | undefined): boolean {
  return !estVide(valeur) && valeur !== PASSEE && valeur !== VOCAL_EN_ATTENTE;
}
