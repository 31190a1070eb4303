/**
 * At a start: the photos and files at which the phone had closed the app go where they were meant to. One
 * document stands for each, and nothing else is left of it.
 */
import { getPendingResultAsync } from 'expo-image-picker';
import type { Classeur } from '../core/documents/classeur';
import { fichierExiste } from '../core/documents/fichiersPieces';
import type { CiblePiece, Piece } from '../core/documents/piece';
import type { Partage } from '../core/partage';
import type { ValeurDossier } from '../core/projects/creerDossier';
import { cleProjet } from '../core/projects/projets';
import { siPanne } from '../core/signaler';
import { cleListeCommencee } from '../engine/interview/questionsProgramme';
import { idDeRef, refPiece } from '../engine/papers/reglesPieces';
import { fichiers } from '../platform/fichiers';
import type { Ajout } from './ajout';
import { questionsPhoto, type QuestionPhoto } from './anciennesPhotos';
import type { MagasinOuvert } from './magasinOuvert';
import type { PieceAttendue, PiecesAttendues } from './piecesAttendues';
import { sourceImage, type SourcePiece } from './prises';
import { avecValeurEn, piecesNommees, valeurEn, type Place } from './references';
import { jeterRendus, nouvellesCopies, temporaires } from './temporaires';
import type { ValeurPieces } from './valeurPieces';

export function creerReprise(
  dossier: Partage<ValeurDossier>,
  classeur: Classeur,
  ouvert: MagasinOuvert,
  attendues: PiecesAttendues,
  deposer: Ajout['deposer'],
  retirer: ValeurPieces['retirer'],
) {
  async function reprendre(): Promise<void> {
    const interrompues = await attendues.interrompues();
    const [premiere] = interrompues;
    if (!premiere) return;
    const restes = (await temporaires()).filter((uri) => !premiere.copies.includes(uri));
    // The open project's documents are being loaded.
    await classeur.aSonTour(() => {});
    if (ouvert.estIllisible()) return;
    const finies = new Set<string>();
    for (const attendue of interrompues) {
      const piece = await retrouver(attendue);
      if (!piece || (await placer(piece, attendue.remplace))) finies.add(attendue.id);
    }
    await jeterRendus(restes);
    await attendues.oublierSi(({ id }) => finies.has(id));
  }

  async function retrouver(attendue: PieceAttendue): Promise<Piece | null> {
    const inscrite = ouvert.charge().magasin.pieces.find(({ id }) => id === attendue.id);
    if (inscrite) return inscrite;
    const source = await sourceLaissee(attendue);
    if (!source || !(await fichierExiste(source.uri))) return null;
    const ajout = await deposer(attendue, source, 'reprise');
    return ajout.ok ? ajout.piece : null;
  }

  /** False when there is more to do at the next start. */
  async function placer(piece: Piece, remplacee: string | null): Promise<boolean> {
    if (!(await repondre(piece))) return false;
    return remplacee === null || retirer(remplacee, piece.projetId);
  }

  async function repondre({ id, projetId, cibles }: Piece): Promise<boolean> {
    const { dossier: projet, modele, programme, modifierReponses, ecritures } = dossier.lire();
    if (projet?.id !== projetId) return false;
    const demandee = placeDe(cibles, questionsPhoto(modele, programme));
    // Rows may have moved since.
    if (!demandee || piecesNommees(projet.reponses).has(id)) return true;
    const place = [demandee.question, cleListeCommencee(demandee.question)]
      .map((question) => ({ ...demandee, question }))
      .find((candidate) => avecValeurEn(projet.reponses, candidate));
    // The item of a list that it was taken for was not kept.
    if (!place) return retirer(id, projetId);
    const ancienne = idDeRef(valeurEn(projet.reponses, place));
    if (ancienne !== null && !(await retirer(ancienne, projetId))) return false;
    modifierReponses(projetId, (reponses) => avecValeurEn(reponses, place, refPiece(id)));
    return ecritures.stocker(cleProjet(projetId));
  }

  /**
   * She has kept this document. Its note goes once the phone holds the answer that names it; one for an item
   * of a list is named when the item is kept.
   */
  async function garder(pieceId: string): Promise<void> {
    const { dossier: projet, modele, programme, ecritures } = dossier.lire();
    if (!projet || !(await ecritures.stocker(cleProjet(projet.id)))) return;
    const nommees = piecesNommees(projet.reponses);
    const questions = questionsPhoto(modele, programme);
    await attendues.oublierSi(
      ({ id, demande }) =>
        nommees.has(id) ||
        (id === pieceId && !placeDe(demande?.cible ? [demande.cible] : [], questions)),
    );
  }

  return { reprendre, garder };
}

/** What the picker gave, or had left when the app was closed. */
async function sourceLaissee({
  etape,
  origine,
  copies,
  source,
}: PieceAttendue): Promise<SourcePiece | null> {
  if (etape === 'preparation') return source;
  if (etape !== 'prise' || origine === 'fichier') return null;
  // It answers only when Android had closed the screens alone.
  const prise = await getPendingResultAsync().catch(siPanne(null));
  if (prise && 'assets' in prise && prise.assets?.[0]) return sourceImage(prise, origine);
  // An image of the gallery may have been copied in part, and is still there.
  const uri = origine === 'appareil_photo' ? await plusGrande(await nouvellesCopies(copies)) : null;
  return uri === null ? null : { type: 'image', uri, largeur: 0, hauteur: 0, origine };
}

/** The camera's own file: beside it may lie a copy that was cut short. */
async function plusGrande(uris: readonly string[]): Promise<string | null> {
  const tailles = await Promise.all(uris.map((uri) => fichiers.taille(uri).catch(siPanne(0))));
  const max = Math.max(0, ...tailles);
  return max > 0 ? (uris[tailles.indexOf(max)] ?? null) : null;
}

/** Where a question asks for this document, or null when none does. */
function placeDe(cibles: readonly CiblePiece[], questions: readonly QuestionPhoto[]): Place | null {
  for (const { questionId, sousQuestionId, element } of cibles) {
    const question = questions.find(
      (autre) => autre.id === questionId && (autre.sousQuestionId ?? null) === sousQuestionId,
    );
    if (question) return { question: question.id, element, variable: question.variable };
  }
  return null;
}
