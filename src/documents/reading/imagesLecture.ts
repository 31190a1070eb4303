/** Images on their way to the server's reading: light, and without what a photo tells of itself. */
import { randomUUID } from 'expo-crypto';
import { uriFichier } from '../../core/documents/fichiersPieces';
import type { Piece } from '../../core/documents/piece';
import { LIMITES_PIECES } from '../../engine/papers/reglesPieces';
import { adresse, fichiers } from '../../platform/fichiers';
import { PEUT_RECADRER } from '../../platform/recadrage';
import { compresserJusqua, essaisCompression, type EssaiCompression } from '../compression';
import { ErreurPiece, essayer } from '../erreurPiece';
import { estJpeg } from '../jpeg';
import type { PalierLecture } from './lecture';
import { ecrireJpegNettoye } from '../preparation';
import { choisirImage, prendrePhoto } from '../prises';
import { avecRendus, jeterTemporaires, nouvellesCopies } from '../temporaires';
import type { ImageLecture, ResultatImage } from '../valeurPieces';

/** A photo up to this size is sent as it is kept. */
const OCTETS_SANS_RENDU = 0.7 * LIMITES_PIECES.imageLectureOctetsMax;
const OCTETS_VISES = 1_000_000;

export function imageDePiece(projetId: string, piece: Piece): Promise<ResultatImage> {
  return essayer(async () => {
    const uri = await photoDe(projetId, piece);
    const { octets, largeur, hauteur } = piece;
    const image =
      octets <= OCTETS_SANS_RENDU
        ? await encoderPourLecture(uri)
        : await compresserPourLecture(uri, largeur ?? 0, hauteur ?? 0, OCTETS_VISES);
    return { image };
  });
}

/** For a photo that the server has found too heavy. `cible` is in bytes. */
export function imageDePieceReduite(
  projetId: string,
  piece: Piece,
  paliers: readonly PalierLecture[],
  cible: number,
): Promise<ResultatImage> {
  return essayer(async () => {
    const uri = await photoDe(projetId, piece);
    const essais = paliers.map(({ cote, qualite }) => ({ largeur: cote, hauteur: cote, qualite }));
    return { image: await compresser(uri, essais, cible) };
  });
}

/**
 * A new photo, or an image of the gallery, of which the user sends a part. It is kept nowhere. `avant`: what
 * the picker had left in its folder before.
 */
export function imageRecadree(
  origine: 'appareil_photo' | 'galerie',
  avant: readonly string[],
): Promise<ResultatImage> {
  return essayer(async () => {
    // What she hides by cropping must not go out.
    if (!PEUT_RECADRER) throw new ErreurPiece('erreur');
    const prendre = origine === 'appareil_photo' ? prendrePhoto : choisirImage;
    const prise = await prendre({ recadrer: true });
    const copies = await nouvellesCopies(avant);
    try {
      if (!prise.ok) throw new ErreurPiece(prise.raison);
      const { uri, largeur, hauteur } = prise.source;
      return { image: await compresserPourLecture(uri, largeur, hauteur, OCTETS_VISES) };
    } finally {
      await jeterTemporaires(prise.ok ? [prise.source.uri, ...copies] : copies);
    }
  });
}

export function compresserPourLecture(
  uri: string,
  largeur: number,
  hauteur: number,
  cible: number,
): Promise<ImageLecture> {
  const { cote } = LIMITES_PIECES.document;
  return compresser(uri, essaisCompression('document', largeur || cote, hauteur || cote), cible);
}

function compresser(
  uri: string,
  essais: readonly EssaiCompression[],
  cible: number,
): Promise<ImageLecture> {
  return avecRendus(async (rendre) => {
    const { resultat } = await compresserJusqua(essais, cible, (essai) =>
      rendre(uri, Math.max(essai.largeur, essai.hauteur), essai.qualite),
    );
    return encoderPourLecture(resultat.uri);
  });
}

/** A JPEG file as it is, but for its metadata. */
export async function encoderPourLecture(uri: string): Promise<ImageLecture> {
  const octets = await fichiers.lireOctets(uri);
  if (!estJpeg(octets)) throw new ErreurPiece('format');
  const copie = adresse('cache', `lecture-${randomUUID()}.jpg`);
  try {
    const { length } = await ecrireJpegNettoye(octets, copie);
    return { base64: await fichiers.lireBase64(copie), octets: length };
  } finally {
    await jeterTemporaires([copie]);
  }
}

async function photoDe(projetId: string, { fichier, format }: Piece): Promise<string> {
  if (format !== 'image/jpeg') throw new ErreurPiece('format');
  const uri = uriFichier(projetId, fichier);
  if (!(await fichiers.existe(uri))) throw new ErreurPiece('erreur');
  return uri;
}
