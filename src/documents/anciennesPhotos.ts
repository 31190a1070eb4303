/** Photo answers of older versions held the address of an image: they become documents, one by one. */
import type { Piece } from '../core/documents/piece';
import { estFiche, estListe } from '../engine/formulas/fiche';
import type { Reponses } from '../engine/formulas/reponses';
import { refPiece } from '../engine/papers/reglesPieces';
import type { QuestionPhoto } from './questionsPhoto';
import { avecValeurEn, valeurEn } from './references';

export interface PhotoAMigrer {
  readonly cle: string;
  /** What the answer holds. */
  readonly uri: string;
  readonly question: QuestionPhoto;
  /** The row of the list question. */
  readonly element: number | null;
}

export interface OperationsMigration {
  readonly projetActif: () => string | null;
  /** Null when nobody can tell. */
  readonly fichierExiste: (uri: string) => Promise<boolean | null>;
  readonly projetPlein: (projetId: string) => boolean;
  readonly preparer: (photo: PhotoAMigrer, projetId: string) => Promise<Piece | null>;
  readonly ajouterPiece: (projetId: string, piece: Piece) => Promise<boolean>;
  readonly retirerPiece: (projetId: string, piece: Piece) => Promise<unknown>;
  readonly modifierReponses: (
    projetId: string,
    transformer: (reponses: Reponses) => Reponses | null,
  ) => boolean;
}

/** "reessayer": another project was opened. "plafond": there is no room for one more document. */
export type IssueMigration = 'fait' | 'reessayer' | 'plafond';

export function aMigrer(
  reponses: Reponses,
  questions: readonly QuestionPhoto[],
): readonly PhotoAMigrer[] {
  return questions.flatMap((question): readonly PhotoAMigrer[] => {
    const { id: cle, sousQuestionId, variable } = question;
    const reponse = reponses[cle];
    if (!sousQuestionId) {
      return estAncienne(reponse) ? [{ cle, uri: reponse, question, element: null }] : [];
    }
    return (estListe(reponse) ? reponse : []).flatMap((rangee, element) => {
      const uri = estFiche(rangee) ? rangee[variable] : undefined;
      return estAncienne(uri) ? [{ cle, uri, question, element }] : [];
    });
  });
}

function estAncienne(valeur: unknown): valeur is string {
  return typeof valeur === 'string' && /^(file|content):\/\//.test(valeur);
}

/** The image itself stays where it is: until the answers are stored, it may be the only copy. */
export async function migrerUnePhoto(
  photo: PhotoAMigrer,
  projetId: string,
  operations: OperationsMigration,
): Promise<IssueMigration> {
  const { projetActif, projetPlein, modifierReponses } = operations;
  const estOuvert = () => projetActif() === projetId;
  const repondre = (nouvelle?: string) =>
    modifierReponses(projetId, (reponses) => avecReferenceMigree(reponses, photo, nouvelle));

  if (!estOuvert()) return 'reessayer';
  const existe = await operations.fichierExiste(photo.uri);
  if (existe === null) return 'fait';
  if (!existe) {
    repondre();
    return 'fait';
  }
  if (projetPlein(projetId)) return 'plafond';
  const piece = await operations.preparer(photo, projetId);
  if (!piece) return 'fait';
  if (!(await operations.ajouterPiece(projetId, piece))) {
    await operations.retirerPiece(projetId, piece);
    return projetPlein(projetId) ? 'plafond' : 'fait';
  }
  if (repondre(refPiece(piece.id))) return 'fait';
  await operations.retirerPiece(projetId, piece);
  return estOuvert() ? 'fait' : 'reessayer';
}

/** Null when the answer is no longer the one that was found; without a new value, it is removed. */
export function avecReferenceMigree(
  reponses: Reponses,
  { cle, uri, question: { variable }, element }: PhotoAMigrer,
  nouvelle?: string,
): Reponses | null {
  const place = { question: cle, element, variable };
  return valeurEn(reponses, place) === uri ? avecValeurEn(reponses, place, nouvelle) : null;
}
