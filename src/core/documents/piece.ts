/** A project's supporting document, as it is stored, and the names of its files. */
import {
  NATURES_PIECE,
  type CiblePiece as CibleLue,
  type CodeNature,
  type EtapePiece,
  type FormatPiece,
  type Piece as PieceLue,
} from '../../engine/papers/reglesPieces';

export interface CiblePiece extends CibleLue {
  /** The field of a list question's row, and the row, counted from 0. */
  readonly sousQuestionId: string | null;
  readonly element: number | null;
}

export type OriginePiece = 'appareil_photo' | 'galerie' | 'fichier';

export interface LieuPiece {
  readonly lat: number;
  readonly lon: number;
  readonly precisionM: number;
}

export interface ResultatLecture {
  readonly luLe: string;
  readonly confirmees: readonly string[];
  readonly corrigees: readonly string[];
}

/** Times are ISO 8601, in UTC. */
export interface Piece extends PieceLue {
  readonly projetId: string;
  /** Always the step of its nature. */
  readonly etape: EtapePiece;
  readonly cibles: readonly CiblePiece[];
  /** In the project's folder; `vignette` is null for a PDF. */
  readonly fichier: string;
  readonly vignette: string | null;
  /** Of the stored file, as `octets`. */
  readonly sha256: string;
  readonly octets: number;
  readonly largeur: number | null;
  readonly hauteur: number | null;
  readonly origine: OriginePiece;
  /** Known only of a photo taken with the app. */
  readonly priseLe: string | null;
  readonly ajouteeLe: string;
  /** No position is recorded so far. */
  readonly lieu: LieuPiece | null;
  readonly consentement: {
    readonly lieu: boolean;
    readonly lecture: boolean;
    readonly envoi: false;
  };
  readonly envoi: typeof PAS_ENVOYEE;
  readonly lecture: ResultatLecture | null;
}

/** Documents are not uploaded. */
const PAS_ENVOYEE = {
  statut: 'local',
  idServeur: null,
  tentatives: 0,
  derniereTentativeLe: null,
} as const;

/** What a screen asks to become a piece. */
export interface DemandePiece {
  readonly projetId: string;
  readonly nature: CodeNature;
  readonly cible: CiblePiece | null;
  readonly pieceExigeeId: string | null;
}

export function nouvellePiece(
  { projetId, nature, cible, pieceExigeeId }: DemandePiece,
  id: string,
  champs: Partial<Piece> = {},
): Piece {
  return {
    id,
    projetId,
    nature,
    etape: NATURES_PIECE[nature].etape,
    cibles: cible ? [cible] : [],
    pieceExigeeId,
    format: 'image/jpeg',
    fichier: '',
    vignette: null,
    sha256: '',
    octets: 0,
    largeur: null,
    hauteur: null,
    origine: 'galerie',
    priseLe: null,
    ajouteeLe: new Date().toISOString(),
    lieu: null,
    consentement: { lieu: false, lecture: false, envoi: false },
    envoi: PAS_ENVOYEE,
    lecture: null,
    ...champs,
  };
}

/** In the private documents folder, with one folder a project, named by its id. */
export const DOSSIER_PIECES = 'pieces';

export function extensionDe(format: FormatPiece): '.pdf' | '.jpg' {
  return format === 'application/pdf' ? '.pdf' : '.jpg';
}

export function nomFichierPiece(id: string, format: FormatPiece): string {
  return id + extensionDe(format);
}

export function nomVignette(id: string): string {
  return `${id}.v.jpg`;
}

/** Within the pieces folder. */
export function cheminPiece(projetId: string, nom: string): string {
  return `${projetId}/${nom}`;
}

export function fichiersDe(
  projetId: string,
  { fichier, vignette }: Pick<Piece, 'fichier' | 'vignette'>,
): readonly string[] {
  return [fichier, vignette].flatMap((nom) => (nom ? [cheminPiece(projetId, nom)] : []));
}

/** Whether a stored name may become a part of a path. */
export function nomSur(nom: unknown): nom is string {
  return typeof nom === 'string' && /^[A-Za-z0-9][\w.-]{0,80}$/.test(nom) && !nom.includes('..');
}

const KO = 1024;
const MO = KO * KO;

/** "812 o", "412 Ko", "1,5 Mo" */
export function tailleLisible(octets: number): string {
  if (octets < KO) return `${octets} o`;
  if (octets < MO) return `${Math.round(octets / KO)} Ko`;
  const dixiemes = Math.round((octets / MO) * 10);
  return `${Math.floor(dixiemes / 10)},${dixiemes % 10} Mo`;
}

export function phrasePieces(nombre: number): string {
  if (nombre <= 0) return 'Aucune pièce pour l’instant';
  return nombre === 1 ? '1 pièce' : `${nombre} pièces`;
}
