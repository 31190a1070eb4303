/** Answers given by voice: how a recording is attached to its question, and what waits for its text. */
import type { QuestionEntretien } from '../../data/schema';
import type { Niveau } from '../../engine/interview/niveaux';
import {
  A_COMPLETER,
  estDite,
  VOCAL_EN_ATTENTE,
  type Reponses,
} from '../../engine/formulas/reponses';
import { sansSaisiesCommencees } from '../../engine/interview/questionsProgramme';
import type { Projet } from './projets';

/** The voice part of a project. */
export type ReponsesVocales = Pick<Projet, 'reponses' | 'vocaux' | 'remplacements'>;

/** A typed answer stays until the user has checked the text that will replace it. */
export function capturerVocal(
  etat: ReponsesVocales,
  question: string,
  uri: string,
): ReponsesVocales {
  const remplacements = sansQuestion(etat.remplacements, question);
  const vocaux = { ...etat.vocaux, [question]: uri };
  return estTapee(etat.reponses, question)
    ? { reponses: etat.reponses, vocaux, remplacements: [...remplacements, question] }
    : { reponses: enAttente(etat.reponses, question), vocaux, remplacements };
}

/** The questions whose recording waits, the first recorded first. */
export function vocauxEnAttente({
  reponses,
  vocaux,
  remplacements = [],
}: ReponsesVocales): readonly string[] {
  return Object.keys(vocaux).filter(
    (question) => reponses[question] === VOCAL_EN_ATTENTE || remplacements.includes(question),
  );
}

/** The recording has served: its text was confirmed, or the typed answer kept. */
export function clore(etat: ReponsesVocales, question: string): ReponsesVocales {
  return {
    reponses: etat.reponses,
    vocaux: sansCle(etat.vocaux, question),
    remplacements: sansQuestion(etat.remplacements, question),
  };
}

/** The recording is gone: a question that had no other answer is asked again. */
export function retirerVocalPerdu(etat: ReponsesVocales, question: string): ReponsesVocales {
  const { reponses, ...reste } = clore(etat, question);
  const perdue = reponses[question] === VOCAL_EN_ATTENTE;
  return { reponses: perdue ? sansCle(reponses, question) : reponses, ...reste };
}

export interface Reconciliation {
  readonly etat: ReponsesVocales;
  /** Recordings that no question needs any more. */
  readonly aSupprimer: readonly string[];
}

/** Brings a stored voice part into line. Old records may lack any of the three. */
export function reconcilier({
  reponses = {},
  vocaux = {},
  remplacements,
}: Partial<ReponsesVocales>): Reconciliation {
  let etat: ReponsesVocales = { reponses, vocaux, remplacements };
  const aSupprimer: string[] = [];
  for (const [question, uri] of Object.entries(vocaux)) {
    if (!estDite(etat.reponses[question])) {
      etat = { ...etat, reponses: enAttente(etat.reponses, question) };
    } else if (estTapee(etat.reponses, question) && !etat.remplacements?.includes(question)) {
      etat = clore(etat, question);
      aSupprimer.push(uri);
    }
  }
  return { etat, aSupprimer };
}

/** The answers as documents print them. */
export function sansRepereVocal(reponses: Reponses): Reponses {
  return Object.fromEntries(
    Object.entries(sansSaisiesCommencees(reponses)).map(([question, reponse]) => [
      question,
      reponse === VOCAL_EN_ATTENTE ? A_COMPLETER : reponse,
    ]),
  );
}

/** The trade's questions that keep the plan of a level from being shared. */
export function vocauxBloquantsDocument(
  questions: readonly Pick<QuestionEntretien, 'id' | 'niveau'>[],
  reponses: Reponses,
  niveau: Niveau,
): readonly string[] {
  return questions
    .filter((question) => question.niveau !== undefined && question.niveau <= niveau)
    .map(({ id }) => id)
    .filter((id) => reponses[id] === VOCAL_EN_ATTENTE);
}

/**
 * The files that no recording names. Only file names count: the phone may move the app's folders.
 * `vocaux` may gather several projects, under any keys that differ.
 */
export function fichiersOrphelins(
  uris: readonly string[],
  vocaux: Readonly<Record<string, string>>,
): readonly string[] {
  const nommes = new Set(Object.values(vocaux).map(nomDeFichier));
  return uris.filter((uri) => !nommes.has(nomDeFichier(uri)));
}

/** Of the message that her recording is written out. */
export function cleVocalTranscrit(projetId: string, question: string, uri: string): string {
  return `vocal_transcrit:${projetId}:${question}:${nomDeFichier(uri)}`;
}

/** Where the recordings lie, among the documents. */
export const DOSSIER_VOCAUX = 'vocaux';

/** The last segment of an address, as the file is really called. */
export function nomDeFichier(uri: string): string {
  const nom = uri.slice(uri.lastIndexOf('/') + 1);
  try {
    return decodeURIComponent(nom);
  } catch {
    return nom;
  }
}

/** In milliseconds. A clock that was set back does not make the next pass wait any longer. */
export function delaiAvantPassage(
  dernierDebut: number,
  maintenant: number,
  espacement: number,
): number {
  return Math.min(espacement, Math.max(0, dernierDebut + espacement - maintenant));
}

function estTapee(reponses: Reponses, question: string): boolean {
  return estDite(reponses[question]) && reponses[question] !== VOCAL_EN_ATTENTE;
}

function enAttente(reponses: Reponses, question: string): Reponses {
  return { ...reponses, [question]: VOCAL_EN_ATTENTE };
}

function sansQuestion(questions: readonly string[] = [], question: string): readonly string[] {
  return questions.filter((autre) => autre !== question);
}

function sansCle<T>(carte: Readonly<Record<string, T>>, cle: string): Readonly<Record<string, T>> {
  const { [cle]: retire, ...reste } = carte;
  return reste;
}
