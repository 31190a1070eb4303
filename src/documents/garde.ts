/** What she keeps answers the question that asked for it, and no start has to go on with it any more. */
import type { Partage } from '../core/partage';
import type { ValeurDossier } from '../core/projects/creerDossier';
import { cleProjet } from '../core/projects/projets';
import { parcoursComplet } from '../engine/interview/parcours';
import { refPiece } from '../engine/papers/reglesPieces';
import type { MagasinOuvert } from './magasinOuvert';
import type { PiecesAttendues } from './piecesAttendues';
import { placeDe, questionsPhoto } from './questionsPhoto';
import { avecValeurEn, piecesNommees } from './references';

export function creerGarde(
  dossier: Partage<ValeurDossier>,
  ouvert: MagasinOuvert,
  attendues: PiecesAttendues,
) {
  return async function garder(pieceId: string): Promise<void> {
    const { dossier: projet, modele, socle, visees, modifierReponses, ecritures } = dossier.lire();
    const piece = ouvert.charge().magasin.pieces.find(({ id }) => id === pieceId);
    if (!piece || projet?.id !== piece.projetId) return;
    const nommees = piecesNommees(projet.reponses);
    // At a higher level too: she shows a paper once.
    const questions = questionsPhoto(modele, parcoursComplet(socle, visees));
    const place = placeDe(piece.cibles, questions);
    // An item of a list names it once the item is kept: until then its note stays.
    const deListe = place !== null && place.element !== null;
    // A screen that was leaving as she kept it has not answered.
    if (place && !deListe && !nommees.has(pieceId)) {
      modifierReponses(projet.id, (reponses) => avecValeurEn(reponses, place, refPiece(pieceId)));
    }
    if (!(await ecritures.stocker(cleProjet(projet.id)))) return;
    await attendues.oublierSi(({ id }) => nommees.has(id) || (id === pieceId && !deListe));
  };
}
