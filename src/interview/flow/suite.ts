/** What follows an answer: what the project keeps, and what the interview shows next. */
import type { ChampExtraction, QuestionSocle } from '../../data/schema-socle';
import type { Projet } from '../../core/projects/projets';
import {
  estDite,
  estTexteDit,
  PASSEE,
  VOCAL_EN_ATTENTE,
  type Reponses,
} from '../../engine/formulas/reponses';
import { cleExtraction } from '../../engine/interview/questionsProgramme';
import type { ThemePropose } from '../../engine/papers/propositionsPieces';
import type { ValeurReponse } from '../answers/valeurReponse';
import type { MessageRegle, PropositionFil, Remarques } from './remarques';

/** What the interview remembers while it is open. */
export interface EtatFil {
  /** The question for which it was opened: once answered, it leads back. */
  readonly ouverteSur: string | null;
  /** The question shown in place of the next one, whether or not it has its answer. */
  readonly verifiee: string | null;
  /** The question that she is answering aloud: the interview comes back to it until it has its answer. */
  readonly parlee: string | null;
  readonly derniere: string | null;
  /** The answer being corrected in the sheet, over a question that stays as it is. */
  readonly correction: { readonly questionId: string; readonly dessous: string | null } | null;
  /** A story that is kept, and whose facts are still to be confirmed. */
  readonly recit: { readonly questionId: string; readonly texte: string } | null;
  readonly messages: {
    readonly questionId: string;
    readonly messages: readonly MessageRegle[];
  } | null;
  /** Called for by the last answer, not shown yet. */
  readonly enAttente: readonly PropositionFil[];
  /** Being shown, one after the other. */
  readonly propositions: readonly PropositionFil[];
  /** Those she has put off, until the interview is opened again. */
  readonly themesEcartes: readonly ThemePropose[];
  /** She has put off the fuller plan that was suggested. */
  readonly niveauReporte: boolean;
}

export function ouvrirFil(question: string | null): EtatFil {
  return {
    ouverteSur: question,
    verifiee: question,
    parlee: null,
    derniere: null,
    correction: null,
    recit: null,
    messages: null,
    enAttente: [],
    propositions: [],
    themesEcartes: [],
    niveauReporte: false,
  };
}

export interface Suite {
  readonly etat: EtatFil;
  /** To keep in the project, before anything else shows. */
  readonly reponses?: Reponses;
  /** The question's recording has served. */
  readonly vocalClos?: boolean;
  readonly recitConfirme?: boolean;
  /** The interview leads back to the screen that opened it. */
  readonly revenir?: boolean;
}

/** Works out, from all that an answer tells, what there is to say about it. */
type Remarquer = (dites: Reponses) => Remarques;

const SANS_REMARQUE: Remarquer = () => ({ messages: [], propositions: [] });

/** She validates what a question's widget gives. */
export function valider(
  etat: EtatFil,
  projet: Pick<Projet, 'reponses' | 'vocaux'>,
  question: QuestionSocle,
  valeur: ValeurReponse,
  remarquer = SANS_REMARQUE,
): Suite {
  const { id } = question;
  const parlee = etat.parlee === id ? null : etat.parlee;
  // Once answered it gives way to what follows, but for the one that leads back to the opener.
  const verifiee = etat.verifiee === id && id !== etat.ouverteSur ? null : etat.verifiee;
  const repondu = { ...etat, verifiee, derniere: id, parlee, correction: null, messages: null };
  const ancienne = projet.reponses[id];
  if ((valeur === VOCAL_EN_ATTENTE || valeur === PASSEE) && estDite(ancienne)) {
    // Her answer stands: a recording waits to replace it, or she passes what she had only come to see.
    return apresReponse(repondu);
  }
  const estRecit = question.type === 'vocal' && estTexteDit(valeur);
  const garde = {
    reponses: { [id]: valeur },
    vocalClos: id in projet.vocaux && valeur !== VOCAL_EN_ATTENTE,
    recitConfirme: estRecit,
  };
  if (estRecit && aFaireLire(question, valeur, projet.reponses)) {
    // Her story is safe before the server reads it.
    return {
      ...garde,
      etat: { ...repondu, verifiee: id, recit: { questionId: id, texte: valeur } },
    };
  }
  return { ...garde, ...poursuivre(repondu, remarquer(garde.reponses)) };
}

/** She confirms the facts that her story told. */
export function validerFaits(
  etat: EtatFil,
  questionId: string,
  faits: Reponses,
  remarquer = SANS_REMARQUE,
): Suite {
  const repondu = { ...etat, derniere: questionId, recit: null };
  return { reponses: faits, ...poursuivre(repondu, remarquer(faits)) };
}

function poursuivre(etat: EtatFil, { messages, propositions }: Remarques): Suite {
  const avecPropositions = { ...etat, enAttente: propositions };
  const { derniere } = etat;
  return messages.length > 0 && derniere !== null
    ? { etat: { ...avecPropositions, messages: { questionId: derniere, messages } } }
    : apresReponse(avecPropositions);
}

/** Nothing is left to say about the answer: what it invites her to show, else the interview. */
export function apresReponse(etat: EtatFil): Suite {
  return etat.enAttente.length > 0
    ? { etat: { ...etat, propositions: etat.enAttente, enAttente: [] } }
    : reprendre(etat);
}

/** Goes on, goes back to the opener, or stays. */
function reprendre(etat: EtatFil): Suite {
  const { ouverteSur, verifiee, derniere, recit, parlee } = etat;
  // She has corrected another answer over the question that she looks at.
  if (verifiee !== null && verifiee !== derniere) return { etat };
  if (ouverteSur !== null && verifiee === ouverteSur) return { etat, revenir: true };
  // She had left a story whose facts still wait.
  if (recit) return { etat: { ...etat, verifiee: recit.questionId } };
  return { etat: { ...etat, ouverteSur: null, verifiee: parlee } };
}

/** She has shown what she was invited to, or puts it off. */
export function apresProposition(etat: EtatFil, reportee: boolean): Suite {
  const [montree, ...propositions] = etat.propositions;
  const themesEcartes =
    reportee && montree ? [...etat.themesEcartes, montree.prop.theme] : etat.themesEcartes;
  const apres = { ...etat, propositions, themesEcartes };
  return propositions.length > 0 ? { etat: apres } : reprendre(apres);
}

/**
 * Opens an answer again: in a sheet over the question that shows, or in its place. A list and a story
 * need the whole screen, and so does an answer whose question is not asked now.
 */
export function corriger(
  etat: EtatFil,
  questionId: string,
  posee: Pick<QuestionSocle, 'type'> | undefined,
  dessous: string | null,
): EtatFil {
  const enFeuille = dessous !== null && posee && posee.type !== 'liste' && posee.type !== 'vocal';
  return enFeuille
    ? { ...etat, correction: { questionId, dessous } }
    : { ...etat, verifiee: questionId, messages: null };
}

/** What a story may still tell: what she has answered by hand stands, whatever it says of it. */
export function faitsALire(
  { extraction = [], rattrapage = {} }: QuestionSocle,
  reponses: Reponses,
): readonly ChampExtraction[] {
  return extraction.filter(({ variable }) => !estDite(reponses[rattrapage[variable] ?? '']));
}

/**
 * A story confirmed as it was is not read again: that would undo what she corrected in its facts, or
 * ask her to check what she has since answered by hand.
 */
function aFaireLire(question: QuestionSocle, recit: string, reponses: Reponses): boolean {
  const { id, extraction = [] } = question;
  const aLire = faitsALire(question, reponses);
  const connus =
    aLire.length < extraction.length ||
    aLire.some(({ variable }) => estDite(reponses[cleExtraction(variable)]));
  return aLire.length > 0 && !(connus && reponses[id] === recit);
}
