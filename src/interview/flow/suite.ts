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
import { MENSUALITES } from '../../engine/interview/environnementProgramme';
import {
  cleExtraction,
  cleFaitsEnAttente,
  estVide,
  recitALire,
} from '../../engine/interview/questionsProgramme';
import type { ThemePropose } from '../../engine/papers/propositionsPieces';
import type { ValeurReponse } from '../answers/valeurReponse';
import { valeurConnue } from './affichage';
import type { Avancee, QuestionPosee } from './avancee';
import type { MessageRegle, PropositionFil, Remarques } from './remarques';

/** What the interview remembers while it is open. */
export interface EtatFil {
  /** The question for which it was opened: once nothing is left to do about it, it leads back. */
  readonly ouverteSur: string | null;
  /** The question that she looks at, answered or not, in place of the next one. */
  readonly verifiee: string | null;
  /** The question that she is answering aloud: the interview comes back to it until it has its answer. */
  readonly parlee: string | null;
  readonly derniere: string | null;
  /** The answer being corrected in the sheet, over a question that stays as it is. */
  readonly correction: { readonly questionId: string; readonly dessous: string | null } | null;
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
  /** She reads all her answers again: they show in place of the next question. */
  readonly relit: boolean;
}

export function ouvrirFil(question: string | null, relit = false): EtatFil {
  return {
    ouverteSur: question,
    verifiee: question,
    parlee: null,
    derniere: null,
    correction: null,
    messages: null,
    enAttente: [],
    propositions: [],
    themesEcartes: [],
    niveauReporte: false,
    relit,
  };
}

/**
 * The question under a correction, else the one that she looks at, else a story whose facts wait, else the
 * next one. `trouver` knows every question of the project, asked or not: among her answers she may have
 * told anew a story that is asked no more.
 */
export function questionMontree(
  { correction, verifiee, ouverteSur, relit }: EtatFil,
  reponses: Reponses,
  { posees, prochaine }: Pick<Avancee, 'posees' | 'prochaine'>,
  trouver: (id: string | null) => QuestionPosee | null,
): QuestionPosee | null {
  const attend = (id: string) => recitALire(reponses, id) !== null;
  return (
    trouver(correction?.dessous ?? verifiee ?? ouverteSur) ??
    posees.find(({ question }) => attend(question.id)) ??
    (relit ? (Object.keys(reponses).filter(attend).map(trouver).find(Boolean) ?? null) : prochaine)
  );
}

/** Whether the interview leads back to the screen that opened it on a question. */
export function ramene(
  { ouverteSur, verifiee, messages, propositions }: EtatFil,
  reponses: Reponses,
): boolean {
  const resteADire = verifiee !== null || messages !== null || propositions.length > 0;
  return ouverteSur !== null && !resteADire && recitALire(reponses, ouverteSur) === null;
}

export interface Suite {
  readonly etat: EtatFil;
  /** All that the answer tells, to keep in the project before anything else shows. */
  readonly reponses?: Reponses;
  /** The question's recording has served. */
  readonly vocalClos?: boolean;
  readonly recitConfirme?: boolean;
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
  const repondu = laisser(etat, id);
  // What she looks at may have been told in a story.
  const vue = etat.verifiee === id;
  const ancienne = vue ? valeurConnue(question, projet.reponses) : projet.reponses[id];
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
  const passees = rouvertes(question, projet.reponses);
  if (estRecit && aFaireLire(question, valeur, { ...projet.reponses, ...passees })) {
    // Her story is safe before the server reads it, and so is what is left to do about it.
    const reponses = { ...passees, ...garde.reponses, [cleFaitsEnAttente(id)]: true };
    return { ...garde, reponses, etat: repondu };
  }
  return { ...garde, ...poursuivre(repondu, remarquer(garde.reponses)) };
}

/** What she had passed, her story may tell now. */
function rouvertes({ rattrapage = {} }: QuestionSocle, reponses: Reponses): Reponses {
  const passees = Object.values(rattrapage).filter((id) => reponses[id] === PASSEE);
  return Object.fromEntries(passees.map((id) => [id, null]));
}

/** She confirms the facts that her story told. One that came back without any stays to be read. */
export function validerFaits(
  etat: EtatFil,
  questionId: string,
  faits: Reponses,
  remarquer = SANS_REMARQUE,
): Suite {
  const reponses =
    Object.keys(faits).length > 0 ? faits : { [cleFaitsEnAttente(questionId)]: false };
  return { reponses, ...poursuivre(laisser(etat, questionId), remarquer(faits)) };
}

/** She drops the recording that was to replace her answer. */
export function garderAncienne(etat: EtatFil, questionId: string): Suite {
  return apresReponse(laisser(etat, questionId));
}

/** An answered question gives way to what follows. */
function laisser(etat: EtatFil, id: string): EtatFil {
  return {
    ...etat,
    verifiee: etat.verifiee === id ? null : etat.verifiee,
    parlee: etat.parlee === id ? null : etat.parlee,
    derniere: id,
    correction: null,
    messages: null,
  };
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

/** Goes on, or stays: she may have corrected another answer over the question that she looks at. */
function reprendre(etat: EtatFil): Suite {
  return { etat: { ...etat, verifiee: etat.verifiee ?? etat.parlee } };
}

/** She has shown what she was invited to, or puts it off. */
export function apresProposition(etat: EtatFil, reportee: boolean): Suite {
  const [montree, ...propositions] = etat.propositions;
  const themesEcartes =
    reportee && montree ? [...etat.themesEcartes, montree.prop.theme] : etat.themesEcartes;
  const apres = { ...etat, propositions, themesEcartes };
  return propositions.length > 0 ? { etat: apres } : reprendre(apres);
}

/** She looks at a question, answered or not. */
export function montrer(etat: EtatFil, questionId: string): EtatFil {
  // One that she leaves without an answer leads back no more: the interview goes on from here.
  const ouverteSur = etat.verifiee === etat.ouverteSur ? null : etat.ouverteSur;
  return { ...etat, ouverteSur, verifiee: questionId };
}

/** A correction has taken away the question over which it was made: nothing leads back to that one. */
export function quitter(etat: EtatFil, questionId: string): EtatFil {
  const parlee = etat.parlee === questionId ? null : etat.parlee;
  return { ...etat, ouverteSur: null, verifiee: parlee, parlee };
}

/**
 * Opens an answer again: in a sheet over what shows, or in its place. A list and a story need the whole
 * screen, and so does what a remark leads to when it is not asked now.
 */
export function corriger(
  etat: EtatFil,
  questionId: string,
  posee: Pick<QuestionSocle, 'type'> | undefined,
  dessous: string | null,
): EtatFil {
  const seule = dessous === null ? !etat.relit : dessous === questionId;
  const enFeuille = !seule && posee && posee.type !== 'liste' && posee.type !== 'vocal';
  return enFeuille
    ? { ...etat, correction: { questionId, dessous } }
    : { ...montrer(etat, questionId), messages: null };
}

/**
 * What a story may still tell: what she has answered by hand stands, whatever it says of it. "Je n'en ai
 * pas" may have changed.
 */
export function faitsALire(
  { extraction = [], rattrapage = {} }: QuestionSocle,
  reponses: Reponses,
): readonly ChampExtraction[] {
  return extraction.filter(({ variable }) => estVide(reponses[rattrapage[variable] ?? '']));
}

const CREDITS = 'credits_en_cours';

/**
 * "Je n'en ai pas" gives way to what her story tells since, and so does what it told before. Of her loans it
 * may tell the monthly total alone.
 */
export function avecListesDites(
  faits: Reponses,
  { rattrapage = {} }: Pick<QuestionSocle, 'rattrapage'>,
  reponses: Reponses,
): Reponses {
  const depassees = Object.entries(rattrapage).flatMap(([variable, id]) => {
    const cles = (variable === CREDITS ? [CREDITS, MENSUALITES] : [variable]).map(cleExtraction);
    const dite = cles.some((cle) => !estVide(faits[cle]) && faits[cle] !== 0);
    return dite && estDite(reponses[id]) && estVide(reponses[id]) ? [...cles, id] : [];
  });
  return { ...Object.fromEntries(depassees.map((cle) => [cle, null])), ...faits };
}

/**
 * A story confirmed as it was is not read again: that would undo what she corrected in its facts. One that
 * could not be read yet is, whatever an earlier telling gave.
 */
function aFaireLire(question: QuestionSocle, recit: string, reponses: Reponses): boolean {
  const { rattrapage = {} } = question;
  const aLire = faitsALire(question, reponses);
  const lue =
    reponses[cleFaitsEnAttente(question.id)] !== false &&
    aLire.some(({ variable }) => {
      const fait = reponses[cleExtraction(variable)];
      // Removed, and then "Je n'en ai pas": she has corrected it.
      return estDite(fait) || (fait === null && estDite(reponses[rattrapage[variable] ?? '']));
    });
  return aLire.length > 0 && !(lue && reponses[question.id] === recit);
}
