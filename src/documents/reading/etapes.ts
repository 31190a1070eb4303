/** The steps of having a photo read, and what each answer of the server leads to. */
import { extraireImage } from '../../core/server/serveur';
import { ErreurLecture } from '../../core/server/erreurLecture';
import { signalerFaute } from '../../core/signaler';
import { estNatureOperations, type NatureLecture } from '../../engine/papers/champsLecture';
import {
  operationsDeReponse,
  texteDeLaPage,
  valeursDocument,
  type ReponseLecture,
  type ValeurDocument,
} from '../../engine/papers/lecturePieces';
import type { ImageLecture, ResultatImage } from '../valeurPieces';
import { estTropLourde, messageLecture, peutReessayerPlusTard, reessayerApres } from './lecture';
import { lignesDeRevue, type LigneRevue } from './revue';

export type Etape =
  | { readonly nom: 'avertissement' }
  | { readonly nom: 'envoi' }
  | {
      readonly nom: 'erreur';
      readonly message: string;
      /** What she can do about it. */
      readonly remede: 'reessayer' | 'recadrer' | null;
    }
  | { readonly nom: 'revue'; readonly lignes: readonly LigneRevue[] }
  | {
      readonly nom: 'document';
      readonly valeurs: readonly ValeurDocument[];
      /** What stands on the page, from its top. */
      readonly ecrit: readonly string[];
    }
  | { readonly nom: 'termine'; readonly info: string };

const ILLISIBLE =
  'On n’arrive pas à lire cette photo. Reprends-la de plus près, bien droite et bien éclairée.';
const VIDE = 'On n’a rien trouvé d’écrit sur cette photo.';

/** By the server's reason. */
const MESSAGE_MOTIF: ReadonlyMap<unknown, string> = new Map([
  ['illisible', ILLISIBLE],
  ['pas_un_document', 'Cette photo ne ressemble pas à un document écrit.'],
  ['vide', VIDE],
]);

const LIGNES_MONTREES = 12;

export interface PhotoALire {
  readonly apiUrl: string;
  readonly nature: NatureLecture;
  /** What she has cropped, which goes in place of the stored photo. */
  readonly recadree: ImageLecture | null;
  /** The stored photo, or a smaller one. */
  readonly preparer: (reduite: boolean) => Promise<ResultatImage>;
}

/** Sends the photo, and gives what she sees next. One that was too heavy goes again, smaller, unseen. */
export async function lirePhoto(
  photo: PhotoALire,
  signal: AbortSignal,
  reduite = false,
): Promise<Etape> {
  const { apiUrl, nature, recadree, preparer } = photo;
  try {
    const image = recadree ?? (await imageDe(preparer(reduite)));
    if (signal.aborted) throw new ErreurLecture('annule');
    const { base64 } = image;
    const demande = { image: { base64, mimeType: 'image/jpeg' }, nature };
    return etapeApres(nature, await extraireImage(apiUrl, demande, signal));
  } catch (erreur) {
    if (!recadree && reessayerApres(erreur, reduite)) return lirePhoto(photo, signal, true);
    signalerFaute(erreur);
    return etapeApresErreur(erreur);
  }
}

async function imageDe(preparation: Promise<ResultatImage>): Promise<ImageLecture> {
  const preparee = await preparation;
  if (!preparee.ok) throw new ErreurLecture('inconnue');
  return preparee.image;
}

export function etapeApresErreur(erreur: unknown): Etape {
  return { nom: 'erreur', message: messageLecture(erreur), remede: remedeA(erreur) };
}

function remedeA(erreur: unknown) {
  if (peutReessayerPlusTard(erreur)) return 'reessayer';
  return estTropLourde(erreur) ? 'recadrer' : null;
}

function etapeApres(nature: NatureLecture, reponse: ReponseLecture | null): Etape {
  if (reponse?.lecture?.lisible !== true) {
    return illisible(MESSAGE_MOTIF.get(reponse?.lecture?.motif) ?? ILLISIBLE);
  }
  if (!estNatureOperations(nature)) {
    const valeurs = valeursDocument(reponse);
    const ecrit = texteDeLaPage(reponse).slice(0, LIGNES_MONTREES);
    const rienLu = valeurs.length === 0 && ecrit.length === 0;
    return rienLu ? illisible(VIDE) : { nom: 'document', valeurs, ecrit };
  }
  const lignes = lignesDeRevue(operationsDeReponse(reponse));
  return lignes.length > 0 ? { nom: 'revue', lignes } : illisible(VIDE);
}

/** The same photo would be read no better. */
function illisible(message: string): Etape {
  return { nom: 'erreur', message, remede: null };
}
