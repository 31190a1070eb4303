/** What screens know of the open project's documents, and what they can do with them. */
import type { CiblePiece, OriginePiece, Piece, ResultatLecture } from '../core/documents/piece';
import type { CodeNature } from '../engine/papers/reglesPieces';
import type { Resultat, ResultatAjout } from './erreurPiece';

export interface DemandeAjout {
  /** The camera, the gallery, or a PDF among the phone's files. */
  readonly origine: OriginePiece;
  readonly nature: CodeNature;
  readonly cible?: CiblePiece | null;
  /** The required document that it provides: the nature's own when left out, none for null. */
  readonly pieceExigeeId?: string | null;
  /** The document whose place it takes, which she has not kept. */
  readonly remplace?: string | null;
  /** A start may first have to go on with another photo, which may answer what this one is for. */
  readonly estVoulu?: () => boolean;
}

/** Ready for the server to read. */
export interface ImageLecture {
  readonly base64: string;
  readonly octets: number;
}

export type ResultatImage = Resultat<{ readonly image: ImageLecture }>;

/** Nothing here rejects because of the phone: a failure is an answer. */
export interface ValeurPieces {
  /** False while a project's documents are being loaded: `pieces` is then empty. */
  readonly pret: boolean;
  /** In order of addition. */
  readonly pieces: readonly Piece[];
  /** They are there, but what the phone has kept of them cannot be read: `pieces` is empty. */
  readonly illisibles: boolean;
  readonly consentementLieu: boolean | null;
  /** Where the user finds the copies, or null when there are none. */
  readonly emplacement: string | null;

  /** Takes the photo or the file, cleans it and keeps it with the project open now. */
  readonly ajouter: (demande: DemandeAjout) => Promise<ResultatAjout>;
  /** She has kept it. Until then, an app that closes goes on with it at its next start. */
  readonly gardee: (pieceId: string) => void;
  /** True once the document is gone, with its files and what the answers said of it. */
  readonly retirer: (pieceId: string, projetId?: string) => Promise<boolean>;
  /** The same for every document of the open project. */
  readonly retirerToutes: () => Promise<boolean>;

  readonly lier: (pieceId: string, cible: CiblePiece) => void;
  readonly delier: (pieceId: string, cible: CiblePiece) => void;
  /** A row of a list question is gone: the documents of the rows after it follow them. */
  readonly elementSupprime: (questionId: string, element: number) => void;
  readonly changerConsentementLieu: (consentement: boolean) => void;

  /** The user agrees that the server reads this photo. */
  readonly consentirLecture: (pieceId: string) => Promise<boolean>;
  readonly enregistrerLecture: (
    pieceId: string,
    lecture: ResultatLecture,
    cible?: CiblePiece | null,
  ) => Promise<boolean>;
  /** The stored photo as the server reads it, or smaller, for when it was found too heavy. */
  readonly imagePourLecture: (pieceId: string, reduite?: boolean) => Promise<ResultatImage>;
  /** A new photo, or an image of the gallery, of which she sends a part. It is kept nowhere. */
  readonly imageRecadree: (origine: 'appareil_photo' | 'galerie') => Promise<ResultatImage>;

  /** Addresses that an image can show. */
  readonly uriPiece: (pieceId: string) => string | null;
  /** The thumbnail's, or the file's when there is none. */
  readonly uriVignette: (pieceId: string) => string | null;
}
