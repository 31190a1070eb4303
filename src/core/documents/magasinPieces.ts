/** A project's supporting documents, as the phone keeps them, and how they are read back. */
import { estFiche, estTexteRempli } from '../storage/fiche';
import type { Lecture } from '../storage/stockage';
import { LIMITES_PIECES, NATURES_PIECE, type CodeNature } from '../../engine/papers/reglesPieces';
import {
  nomSur,
  nouvellePiece,
  type CiblePiece,
  type OriginePiece,
  type Piece,
  type ResultatLecture,
} from './piece';

/**
 * Not changed in place: `avecPiece` and `sansPiece` give a new store and leave the one they
 * received as it was.
 */
export interface MagasinPieces {
  readonly version: 1;
  /** To record where photos are taken; null while neither given nor refused. */
  readonly consentementLieu: boolean | null;
  /** In order of addition. */
  readonly pieces: readonly Piece[];
}

/**
 * "absente" is said only when the store could be read in full. "illisible" leaves open whether the
 * piece exists, so a caller must not take it for an absence.
 */
export type PieceStockee =
  | { readonly etat: 'trouvee'; readonly piece: Piece }
  | { readonly etat: 'absente' }
  | { readonly etat: 'illisible' };

export const PREFIXE_CLE_PIECES = 'pieces:';

/**
 * Typed as unknown so that `includes` takes a value of any type; `satisfies` still checks that
 * each entry is an `OriginePiece`.
 */
const ORIGINES: readonly unknown[] = [
  'appareil_photo',
  'galerie',
  'fichier',
] satisfies OriginePiece[];

export function clePieces(projetId: string): string {
  return PREFIXE_CLE_PIECES + projetId;
}

export function magasinVide(): MagasinPieces {
  return { version: 1, consentementLieu: null, pieces: [] };
}

export function estPlein(
  { pieces }: MagasinPieces,
  limite: number = LIMITES_PIECES.piecesParProjet,
): boolean {
  // Also true beyond the limit, for a store that holds more than the limit now allows.
  return pieces.length >= limite;
}

/** Null when the project is full, or has the piece already. */
export function avecPiece(
  magasin: MagasinPieces,
  piece: Piece,
  limite?: number,
): MagasinPieces | null {
  const { pieces } = magasin;
  // A `limite` left undefined takes the default of `estPlein`.
  if (estPlein(magasin, limite) || pieces.some(({ id }) => id === piece.id)) return null;
  return { ...magasin, pieces: [...pieces, piece] };
}

/**
 * An id that is not there changes nothing: the new store has the same pieces.
 */
export function sansPiece(magasin: MagasinPieces, pieceId: string): MagasinPieces {
  return { ...magasin, pieces: magasin.pieces.filter(({ id }) => id !== pieceId) };
}

/** Drops what is no piece, and repairs the rest. */
export function relireMagasin(valeur: unknown, projetId: string): MagasinPieces {
  // A value that is no record reads as an empty store, so the result alone does not tell damage
  // from emptiness. `piecesFiables` makes that difference.
  if (!estFiche(valeur)) return magasinVide();
  const { consentementLieu, pieces } = valeur;
  const lues = new Map<string, Piece>();
  for (const stockee of Array.isArray(pieces) ? pieces : []) {
    const piece = relirePiece(stockee, projetId);
    // The first of two pieces with one id wins. A Map keeps the order of insertion, so the pieces
    // stay in order of addition.
    if (piece && !lues.has(piece.id)) lues.set(piece.id, piece);
  }
  return {
    version: 1,
    consentementLieu: typeof consentementLieu === 'boolean' ? consentementLieu : null,
    pieces: [...lues.values()],
  };
}

/** Null when a stored piece was lost: what the store does not name must then not be deleted. */
export function piecesFiables(valeur: unknown, projetId: string): readonly Piece[] | null {
  if (!estFiche(valeur)) return null;
  // A record without the field has no pieces yet, which is reliable; a field that holds something
  // other than a list is not.
  if (valeur.pieces === undefined) return [];
  if (!Array.isArray(valeur.pieces)) return null;
  const { pieces } = relireMagasin(valeur, projetId);
  // `relireMagasin` drops in silence, and the count gives it away: 3 entries of which one is
  // broken, or repeats an id, read as 2, and the answer is null.
  return pieces.length === valeur.pieces.length ? pieces : null;
}

export function pieceStockee(lu: Lecture, projetId: string, pieceId: string): PieceStockee {
  if (lu.etat === 'absent') return { etat: 'absente' };
  // Goes through `piecesFiables` rather than `relireMagasin`, so that a piece dropped while
  // reading is not reported as absent.
  const pieces = lu.etat === 'ok' ? piecesFiables(lu.valeur, projetId) : null;
  if (!pieces) return { etat: 'illisible' };
  const piece = pieces.find(({ id }) => id === pieceId);
  return piece ? { etat: 'trouvee', piece } : { etat: 'absente' };
}

/**
 * Null only for what is no record. A field of the wrong type becomes null, or an empty list for
 * `variables`, and the rest of the target is kept. A row must be a whole number from 0: 2 stays,
 * while -1, 1.5 and the text "2" become null.
 */
export function relireCible(valeur: unknown): CiblePiece | null {
  if (!estFiche(valeur)) return null;
  const { questionId, sousQuestionId, element, variables } = valeur;
  return {
    questionId: typeof questionId === 'string' ? questionId : null,
    sousQuestionId: typeof sousQuestionId === 'string' ? sousQuestionId : null,
    element: Number.isInteger(element) && Number(element) >= 0 ? Number(element) : null,
    variables: textes(variables),
  };
}

/**
 * Works in two stages. The fields checked first have no honest substitute, so one bad value loses
 * the piece; those read afterwards fall back to null, false or an empty list.
 */
function relirePiece(valeur: unknown, projetId: string): Piece | null {
  if (!estFiche(valeur)) return null;
  const { id, nature, format, fichier, vignette, sha256, octets, origine, ajouteeLe } = valeur;
  // The id and the file name may become parts of a path, hence `nomSur`. A bad thumbnail name is
  // only replaced by null further down, since a piece can do without one.
  if (!nomSur(id) || !nomSur(fichier) || !estNature(nature) || !estOrigine(origine)) return null;
  if (format !== 'image/jpeg' && format !== 'application/pdf') return null;
  if (typeof sha256 !== 'string' || !/^[0-9a-f]{64}$/.test(sha256)) return null;
  if (!estFini(octets) || !estDate(ajouteeLe)) return null;

  const { pieceExigeeId, cibles, largeur, hauteur, priseLe, consentement, lecture } = valeur;
  const consenti = estFiche(consentement) ? consentement : {};
  // The project is the caller's, whatever the record says. `cible` is null because the stored
  // targets are passed below as `cibles`, which replaces the list that `nouvellePiece` would build
  // from it.
  const demande = {
    projetId,
    nature,
    cible: null,
    pieceExigeeId: estTexteRempli(pieceExigeeId) ? pieceExigeeId : null,
  };
  // `etape`, `lieu` and `envoi` are not passed on from the record: the step is derived again from
  // the nature, and the two others take the defaults of `nouvellePiece`.
  return nouvellePiece(demande, id, {
    cibles: liste(cibles).flatMap((cible) => relireCible(cible) ?? []),
    format,
    fichier,
    vignette: nomSur(vignette) ? vignette : null,
    sha256,
    octets,
    largeur: estFini(largeur) ? largeur : null,
    hauteur: estFini(hauteur) ? hauteur : null,
    origine,
    priseLe: origine === 'appareil_photo' && estDate(priseLe) ? priseLe : null,
    ajouteeLe,
    consentement: {
      lieu: consenti.lieu === true,
      lecture: consenti.lecture === true,
      envoi: false,
    },
    lecture: relireLecture(lecture),
  });
}

function relireLecture(valeur: unknown): ResultatLecture | null {
  // The date is what makes a reading: without it the whole result is null, while missing lists
  // only become empty.
  if (!estFiche(valeur) || !estDate(valeur.luLe)) return null;
  const { luLe, confirmees, corrigees } = valeur;
  return { luLe, confirmees: textes(confirmees), corrigees: textes(corrigees) };
}

export function estNature(valeur: unknown): valeur is CodeNature {
  // `hasOwn` keeps out inherited names such as "toString", which `in` would accept.
  return typeof valeur === 'string' && Object.hasOwn(NATURES_PIECE, valeur);
}

function estOrigine(valeur: unknown): valeur is OriginePiece {
  return ORIGINES.includes(valeur);
}

function estDate(valeur: unknown): valeur is string {
  return typeof valeur === 'string' && !Number.isNaN(Date.parse(valeur));
}

function estFini(valeur: unknown): valeur is number {
  // Converts nothing: the text "12" is refused, as are NaN and the infinities.
  return Number.isFinite(valeur);
}

function liste(valeur: unknown): readonly unknown[] {
  return Array.isArray(valeur) ? valeur : [];
}

function textes(valeur: unknown): readonly string[] {
  // Entries that are not text are left out one by one: ['a', 5] gives ['a'].
  return liste(valeur).filter((texte) => typeof texte === 'string');
}
