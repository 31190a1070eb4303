/** What the user shows: a photo that she takes, an image of her gallery, or a PDF file. */
import { getDocumentAsync } from 'expo-document-picker';
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  type ImagePickerResult,
} from 'expo-image-picker';
import { signalerFaute } from '../core/signaler';
import { LIMITES_PIECES } from '../engine/papers/reglesPieces';
import { ErreurPiece, essayer, type Resultat } from './erreurPiece';
import { jeterTemporaires } from './temporaires';

/** 0 by 0 when its size is not known. */
export interface SourceImage {
  readonly type: 'image';
  readonly uri: string;
  readonly largeur: number;
  readonly hauteur: number;
  readonly origine: 'appareil_photo' | 'galerie';
}

export interface SourcePdf {
  readonly type: 'pdf';
  readonly uri: string;
  /** In bytes, when the picker tells. */
  readonly taille: number | null;
}

export type SourcePiece = SourceImage | SourcePdf;

export type ResultatSource<Source extends SourcePiece = SourcePiece> = Resultat<{
  readonly source: Source;
}>;

/** Its position stays in the file all the same: whatever is kept of it is drawn again. */
const UNE_IMAGE = { mediaTypes: 'images', quality: 1, exif: false } as const;

/** `recadrer` lets the user crop it, where the phone can. */
export function prendrePhoto({ recadrer = false } = {}): Promise<ResultatSource<SourceImage>> {
  return essayer(async () => {
    if (!(await requestCameraPermissionsAsync()).granted) throw new ErreurPiece('permission');
    const options = { ...UNE_IMAGE, allowsEditing: recadrer };
    const prise = await launchCameraAsync(options).catch(refuserPermission);
    return { source: sourceImage(prise, 'appareil_photo') };
  });
}

export function choisirImage({ recadrer = false } = {}): Promise<ResultatSource<SourceImage>> {
  return essayer(async () => {
    const options = { ...UNE_IMAGE, allowsEditing: recadrer };
    const choisie = await launchImageLibraryAsync(options).catch(refuserFichier);
    return { source: sourceImage(choisie, 'galerie') };
  });
}

export function choisirPdf(): Promise<ResultatSource<SourcePdf>> {
  return essayer(async () => {
    const { assets } = await getDocumentAsync({ type: 'application/pdf', base64: false });
    const fichier = assets?.[0];
    if (!fichier) throw new ErreurPiece('annule');
    const { uri, size: taille = null } = fichier;
    if (taille !== null && taille > LIMITES_PIECES.pdf.octetsMax) {
      await jeterTemporaires([uri]);
      throw new ErreurPiece('trop_lourd');
    }
    return { source: { type: 'pdf', uri, taille } };
  });
}

export function sourceImage(
  { assets }: ImagePickerResult,
  origine: SourceImage['origine'],
): SourceImage {
  const image = assets?.[0];
  if (!image) throw new ErreurPiece('annule');
  const { uri, width: largeur, height: hauteur } = image;
  return { type: 'image', uri, largeur, hauteur, origine };
}

/** The gallery also shows files that are no images. */
export function refuserFichier(erreur: unknown): never {
  signalerFaute(erreur);
  throw new ErreurPiece('format');
}

/** Before Android 10 the camera asks for one more permission by itself. */
function refuserPermission(erreur: unknown): never {
  const { code } = erreur as { readonly code?: unknown };
  throw code === 'ERR_USER_REJECTED_PERMISSIONS' ? new ErreurPiece('permission') : erreur;
}
