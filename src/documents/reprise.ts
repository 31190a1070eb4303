/**
 * At a start, or when their project opens: the photos and files at which the phone had closed the app go
 * where they were meant to. One document stands for each, and nothing else is left of it.
 */
import { getPendingResultAsync } from 'expo-image-picker';
import type { Classeur } from '../core/documents/classeur';
import { fichierExiste } from '../core/documents/fichiersPieces';
import type { Piece } from '../core/documents/piece';
import type { Partage } from '../core/partage';
import type { ValeurDossier } from '../core/projects/creerDossier';
import { cleProjet } from '../core/projects/projets';
import { siPanne } from '../core/signaler';
import type { Reponses } from '../engine/formulas/reponses';
import { cleListeCommencee, cleSaisieCommencee } from '../engine/interview/questionsProgramme';
import { idDeRef, refPiece } from '../engine/papers/reglesPieces';
import { fichiers } from '../platform/fichiers';
import type { Ajout } from './ajout';
import type { MagasinOuvert } from './magasinOuvert';
import type { PieceAttendue, PiecesAttendues } from './piecesAttendues';
import { sourceImage, type SourcePiece } from './prises';
import { placeDe, questionsPhoto } from './questionsPhoto';
import { avecValeurEn, piecesNommees, valeurEn, type Place } from './references';
import type { Retrait } from './retrait';
import { jeterRendus, nouvellesCopies, temporaires } from './temporaires';

export function creerReprise(
  dossier: Partage<ValeurDossier>,
  classeur: Classeur,
  ouvert: MagasinOuvert,
  attendues: PiecesAttendues,
  deposer: Ajout['deposer'],
  retirer: Retrait['retirer'],
) {
  async function reprendre(): Promise<void> {
    const interrompues = await attendues.interrompues();
    const [premiere] = interrompues;
    if (!premiere) return;
    const restes = (await temporaires()).filter((uri) => !premiere.copies.includes(uri));
    // The open project's documents are being loaded.
    await classeur.aSonTour(() => {});
    if (ouvert.estIllisible()) return;
    let reste = false;
    for (const attendue of interrompues) {
      if (!(await finir(attendue))) reste = true;
    }
    // The next time finds all of them again, with what they have left in the cache.
    if (reste) return;
    await jeterRendus(restes);
    await attendues.oublierSi((attendue) => interrompues.some(({ id }) => id === attendue.id));
  }

  /** False when there is more to do another time. */
  async function finir(attendue: PieceAttendue): Promise<boolean> {
    const { demande } = attendue;
    if (demande && demande.projetId !== ouvert.charge().projetId) {
      // She has opened another one since: it waits for its own, unless she has erased that.
      return dossier.lire().projets.every(({ id }) => id !== demande.projetId);
    }
    const inscrite = ouvert.charge().magasin.pieces.find(({ id }) => id === attendue.id);
    if (inscrite) return placer(inscrite, attendue);
    const source = await sourceLaissee(attendue);
    if (!source || !(await fichierExiste(source.uri))) return true;
    if (!(await attendues.changer(attendue.id, { etape: 'reprise' }))) return false;
    const ajout = await deposer(attendue, source);
    return !ajout.ok || placer(ajout.piece, attendue);
  }

  async function placer(piece: Piece, { etape, remplace }: PieceAttendue): Promise<boolean> {
    if (!(await repondre(piece, etape === 'refusee'))) return false;
    return remplace === null || retirer(remplace, piece.projetId);
  }

  async function repondre({ id, projetId, cibles }: Piece, refusee: boolean): Promise<boolean> {
    const { dossier: projet, modele, programme, modifierReponses, ecritures } = dossier.lire();
    if (projet?.id !== projetId) return false;
    // Rows may have moved since; and what could not be erased, she may have kept after all.
    if (piecesNommees(projet.reponses).has(id)) return true;
    if (refusee) return retirer(id, projetId);
    const demandee = placeDe(cibles, questionsPhoto(modele, programme));
    if (!demandee) return true;
    const avecPhoto = (reponses: Reponses, place: Place) =>
      avecValeurEn(reponses, place, refPiece(id));
    const place = placesPossibles(demandee).find((autre) => avecPhoto(projet.reponses, autre));
    // The item of a list that it was taken for was not kept.
    if (!place) return retirer(id, projetId);
    const ancienne = idDeRef(valeurEn(projet.reponses, place));
    // As long as she has not kept the sheet, its item has the photo from before.
    const gardees = piecesNommees(avecPhoto(projet.reponses, place) ?? {});
    if (ancienne !== null && !gardees.has(ancienne) && !(await retirer(ancienne, projetId))) {
      return false;
    }
    return (
      modifierReponses(projetId, (reponses) => avecPhoto(reponses, place)) &&
      ecritures.stocker(cleProjet(projetId))
    );
  }

  return reprendre;
}

/** The sheet of an item in which she took it, else the item as she had kept it. */
function placesPossibles(demandee: Place): readonly Place[] {
  const { question, element } = demandee;
  if (element === null) return [demandee];
  return [cleSaisieCommencee(question), question, cleListeCommencee(question)].map((cle) => ({
    ...demandee,
    question: cle,
  }));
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
