/** Having a photo read by the server: when it may be, what the user is told, and when to try again. */
import { ErreurLecture, type CodeLecture } from '../../core/server/erreurLecture';
import type { Piece } from '../../core/documents/piece';
import { estNatureLecture, type NatureLecture } from '../../engine/papers/champsLecture';
import { NATURES_PIECE, type CodeNature } from '../../engine/papers/reglesPieces';

/**
 * Also what she reads after an error that is not an `ErreurLecture`, since `messageLecture` files
 * those under "inconnue".
 */
const ECHEC = 'La lecture a échoué. Tu peux dire tes chiffres à la voix.';

/**
 * The `Record` type makes a new `CodeLecture` fail to compile until it has a message here;
 * `messageLecture` relies on this and has no fallback.
 */
export const MESSAGE_LECTURE: Readonly<Record<CodeLecture, string>> = {
  trop_lourd: 'La photo est trop lourde pour être lue. Essaie de recadrer.',
  format: 'Cette photo ne peut pas être lue. Essaie une autre photo.',
  trop_de_lectures: 'Trop de lectures, réessaie plus tard.',
  indisponible: 'Lecture indisponible pour le moment, tu peux dire tes chiffres à la voix.',
  invalide: ECHEC,
  inconnue: ECHEC,
  hors_reseau:
    'Pas de réseau pour le moment. Ta photo reste sur ton téléphone : réessaie plus tard.',
  delai: 'La lecture prend trop de temps. Réessaie dans un moment.',
  annule: 'Lecture annulée.',
};

/**
 * Failures that may pass with time, for which `lirePhoto` ends on the remedy "reessayer".
 * "trop_lourd" stays out, as its remedy is cropping.
 */
const PASSAGERES: readonly CodeLecture[] = [
  'hors_reseau',
  'delai',
  'trop_de_lectures',
  'indisponible',
];

export const TEXTE_AVERTISSEMENT =
  'Ta photo va être lue par un service d’IA (un prestataire extérieur, via Varune). Elle peut être gardée jusqu’à 30 jours. Elle peut montrer les noms et numéros de tes clients : tu peux recadrer pour les cacher.';
export const TEXTE_DONNEES = 'Ça utilise un peu de données (moins de 1 Mo).';
export const TEXTE_RECADREE =
  'Tu envoies l’image recadrée, pas ta photo gardée. C’est elle qui sera lue par le service d’IA.';

export interface PalierLecture {
  /** The longest side, in pixels. */
  readonly cote: number;
  readonly qualite: number;
}

/** For a photo that the server has found too heavy. */
export const ESSAIS_REPLI_LECTURE: readonly PalierLecture[] = [
  { cote: 1280, qualite: 0.5 },
  { cote: 1024, qualite: 0.4 },
];
/**
 * In bytes, and below the 1,000,000 aimed at in a first compression, so that the second sending is
 * lighter than what was refused.
 */
export const OCTETS_REPLI_LECTURE = 700_000;

/**
 * Takes `unknown` because it is given whatever a `catch` has caught.
 */
export function messageLecture(erreur: unknown): string {
  return MESSAGE_LECTURE[erreur instanceof ErreurLecture ? erreur.code : 'inconnue'];
}

export function estTropLourde(erreur: unknown): boolean {
  return erreur instanceof ErreurLecture && erreur.code === 'trop_lourd';
}

/** At once and without a word, with a smaller image: only the first time. */
export function reessayerApres(erreur: unknown, dejaReessaye: boolean): boolean {
  // `lirePhoto` passes its own `reduite` here and calls itself with true, so this flag is what
  // ends the recursion: two sendings at most.
  return estTropLourde(erreur) && !dejaReessaye;
}

export function peutReessayerPlusTard(erreur: unknown): boolean {
  return erreur instanceof ErreurLecture && PASSAGERES.includes(erreur.code);
}

export function peutLire({ nature, format }: Pick<Piece, 'nature' | 'format'>): boolean {
  // Must agree with `photoDe`, which throws "format" for anything but a JPEG.
  return NATURES_PIECE[nature].lisibleIa && format === 'image/jpeg';
}

/** Whether the user must agree before this photo is sent. */
export function decisionAvertissement(
  piece: Pick<Piece, 'nature' | 'format' | 'consentement'>,
): 'deja_accepte' | 'demander' | 'sans_objet' {
  // Comes before the consent, so that a piece which cannot be read is never reported as already
  // agreed to.
  if (!peutLire(piece)) return 'sans_objet';
  return piece.consentement.lecture ? 'deja_accepte' : 'demander';
}

export function proposerLectureApresPrise(piece: Pick<Piece, 'nature' | 'format'>): boolean {
  // Narrower than `peutLire`: the nature must also be one that `natureLecture` accepts, or there
  // would be no `NatureLecture` to send with the photo.
  return peutLire(piece) && estNatureLecture(piece.nature);
}

export function natureLecture(nature: CodeNature): NatureLecture | null {
  return estNatureLecture(nature) ? nature : null;
}
