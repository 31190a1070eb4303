/** Turns the open project's old photo answers into documents, in the background. */
import { fichierExiste } from '../core/documents/fichiersPieces';
import { estPlein, sansPiece } from '../core/documents/magasinPieces';
import type { Piece } from '../core/documents/piece';
import type { Partage } from '../core/partage';
import type { ValeurDossier } from '../core/projects/creerDossier';
import { signaler } from '../core/signaler';
import {
  aMigrer,
  migrerUnePhoto,
  type OperationsMigration,
  type PhotoAMigrer,
} from './anciennesPhotos';
import type { MagasinOuvert } from './magasinOuvert';
import { natureDeQuestion } from './natureDeQuestion';
import type { Nettoyage } from './nettoyage';
import { preparerImage } from './preparation';
import { questionsPhoto } from './questionsPhoto';
import { creerVeille } from './veille';

/**
 * considerer picks the photos and hands them to migrer, which runs inside pendantTravail so that
 * no cleanup deletes the files of a document before a record names them. The set of marks below
 * keeps two runs from taking the same photo.
 */
export function creerMigrationPhotos(
  dossier: Partage<ValeurDossier>,
  ouvert: MagasinOuvert,
  { pendantTravail }: Nettoyage,
) {
  /** Photos that need not be looked at again in this run of the app. */
  const vues = new Set<string>();
  const aChange = creerVeille();

  const operations: OperationsMigration = {
    projetActif: ouvert.idOuvert,
    fichierExiste,
    // Only the open project's store is at hand, so for another project the answer is false, not
    // unknown.
    projetPlein: (projetId) =>
      ouvert.charge().projetId === projetId && estPlein(ouvert.charge().magasin),
    preparer,
    ajouterPiece: (_, piece) => ouvert.inscrire(piece),
    async retirerPiece(projetId, piece) {
      // The record goes first, and abandonner is called only once that change has gone through.
      await ouvert.modifier((magasin) => sansPiece(magasin, piece.id), projetId);
      await ouvert.abandonner(piece);
    },
    modifierReponses: (projetId, transformer) =>
      dossier.lire().modifierReponses(projetId, transformer),
  };

  function considerer(): void {
    const { dossier: projet, modele, programme } = dossier.lire();
    const { projetId, magasin } = ouvert.charge();
    if (!aChange(projet, modele, programme, projetId, magasin.pieces.length)) return;
    // The answers and the open store come from two sources; while they belong to different
    // projects, nothing starts.
    if (!projet || projetId !== projet.id) return;
    const photos = aMigrer(projet.reponses, questionsPhoto(modele, programme)).filter(
      (photo) => !vues.has(marque(projet.id, photo)),
    );
    if (photos.length > 0) pendantTravail(() => migrer(projet.id, photos)).catch(signaler);
  }

  async function migrer(projetId: string, photos: readonly PhotoAMigrer[]): Promise<void> {
    // All are marked before the first await, so that a call of considerer during the migration,
    // when the count of documents changes, does not start them again.
    for (const photo of photos) vues.add(marque(projetId, photo));
    for (const [rang, photo] of photos.entries()) {
      const issue = await migrerUnePhoto(photo, projetId, operations);
      // Unmarked, this photo may be taken up by a later call; the loop still goes on to the next
      // ones.
      if (issue === 'plafond') vues.delete(marque(projetId, photo));
      if (issue !== 'reessayer') continue;
      // With three photos and "reessayer" at rank 1, those at ranks 1 and 2 lose their marks and
      // the first keeps its own.
      for (const restante of photos.slice(rang)) vues.delete(marque(projetId, restante));
      return;
    }
  }

  return { considerer };
}

async function preparer(
  { uri, question: { id, sousQuestionId, variable, nature }, element }: PhotoAMigrer,
  projetId: string,
): Promise<Piece | null> {
  // The old answer holds no size: with 0, preparerImage starts from the limit of the profile. As
  // "galerie", the photo gets no time of capture.
  const resultat = await preparerImage(
    { type: 'image', uri, largeur: 0, hauteur: 0, origine: 'galerie' },
    {
      projetId,
      nature,
      cible: {
        questionId: id,
        sousQuestionId: sousQuestionId ?? null,
        element,
        variables: variable ? [variable] : [],
      },
      pieceExigeeId: natureDeQuestion(id, sousQuestionId).pieceExigeeId,
    },
  );
  return resultat.ok ? resultat.piece : null;
}

/**
 * A null element is joined as nothing: "p1", "k" and null give "p1|k|".
 */
function marque(projetId: string, { cle, element }: PhotoAMigrer): string {
  return [projetId, cle, element].join('|');
}
