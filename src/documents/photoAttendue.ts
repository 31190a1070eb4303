/**
 * A cheap phone may close the app behind its own camera. The photo is then there at the next start, and
 * this tells where it was meant to go.
 */
import { getPendingResultAsync } from 'expo-image-picker';
import { estNature, relireCible } from '../core/documents/magasinPieces';
import type { DemandePiece } from '../core/documents/piece';
import { siPanne } from '../core/signaler';
import { estFiche, estTexteRempli } from '../core/storage/fiche';
import { ecrire, lire } from '../core/storage/stockage';
import type { QuestionPhoto } from './anciennesPhotos';
import { sourceImage, type SourceImage } from './prises';
import type { Place } from './references';
import { copiesDuSelecteur, jeterTemporaires, nouvellesCopies } from './temporaires';

interface PhotoAttendue {
  readonly demande: DemandePiece;
  readonly origine: SourceImage['origine'];
  /** When the camera opened, and which copies the picker had left by then. */
  readonly depuis: string;
  readonly copies: readonly string[];
}

const CLE_PHOTO_ATTENDUE = 'photo_attendue';

/** Keeps in mind what the photo is for, until the camera or the gallery has answered. */
export async function enAttendant<T>(
  demande: DemandePiece,
  origine: SourceImage['origine'],
  prendre: () => Promise<T>,
): Promise<T> {
  const attendue: PhotoAttendue = {
    demande,
    origine,
    depuis: new Date().toISOString(),
    copies: await copiesDuSelecteur(),
  };
  await ecrire(CLE_PHOTO_ATTENDUE, attendue);
  try {
    return await prendre();
  } finally {
    void ecrire(CLE_PHOTO_ATTENDUE, null);
  }
}

export interface PhotoRetrouvee extends Pick<PhotoAttendue, 'demande' | 'depuis'> {
  readonly source: SourceImage;
}

/** Hands it over once: a photo that closes the app again must not do so at every start. */
export async function siPhotoRetrouvee<T>(
  deposer: (retrouvee: PhotoRetrouvee) => Promise<T>,
): Promise<T | null> {
  const attendue = relire(await lire(CLE_PHOTO_ATTENDUE));
  if (!attendue) return null;
  await ecrire(CLE_PHOTO_ATTENDUE, null);
  const prise = await getPendingResultAsync().catch(siPanne(null));
  try {
    if (!prise || !('assets' in prise) || !prise.assets) return null;
    return await deposer({ ...attendue, source: sourceImage(prise, attendue.origine) });
  } finally {
    await jeterTemporaires(await nouvellesCopies(attendue.copies));
  }
}

function relire(valeur: unknown): PhotoAttendue | null {
  if (!estFiche(valeur) || !estFiche(valeur.demande)) return null;
  const { origine, depuis, copies, demande } = valeur;
  const { projetId, nature, cible, pieceExigeeId } = demande;
  if (origine !== 'appareil_photo' && origine !== 'galerie') return null;
  if (!estTexteRempli(depuis) || !estTexteRempli(projetId) || !estNature(nature)) return null;
  if (!Array.isArray(copies)) return null;
  return {
    origine,
    depuis,
    copies,
    demande: {
      projetId,
      nature,
      cible: relireCible(cible),
      pieceExigeeId: estTexteRempli(pieceExigeeId) ? pieceExigeeId : null,
    },
  };
}

/** Where a question asks for this photo, or null when none does. */
export function placeDemandee(
  { cible }: DemandePiece,
  questions: readonly QuestionPhoto[],
): Place | null {
  const question = questions.find(
    ({ id, sousQuestionId }) =>
      id === cible?.questionId && (sousQuestionId ?? null) === cible.sousQuestionId,
  );
  if (!question || !cible) return null;
  return { question: question.id, element: cible.element, variable: question.variable };
}
