/**
 * Under which number and file name a document leaves the app. The annexes, the copies in the phone's
 * downloads and the files sent with a PDF all take them from here, so that they agree.
 */
import { compte } from '../../engine/formulas/format';
import { LIBELLE_NATURE } from '../../engine/papers/reglesPieces';
import { extensionDe, tailleLisible, type Piece } from './piece';

export interface PieceNumerotee {
  readonly piece: Piece;
  /** Null for an identity document. */
  readonly numero: number | null;
  readonly nom: string;
}

/** In the phone's downloads. */
export const DOSSIER_RACINE = 'Mon Zembrio';

const LONGUEUR_MAX = 80;

/** Leaves room for the number that tells two projects of one name apart. */
const LONGUEUR_DOSSIER = 76;

/** A build for trials keeps its copies apart. */
export function racineDe(variante: string | undefined): string {
  return variante === 'prod' ? DOSSIER_RACINE : `${DOSSIER_RACINE} (dev)`;
}

/** Any text as the name of a file or a folder. */
export function nomSur(texte: string, defaut = 'Projet'): string {
  const nom = texte
    .replace(/[\\/:*?"<>|\u0000-\u001F]/g, ' ')
    .replace(/\s+/g, ' ')
    .replace(/^[.\s]+|[.\s]+$/g, '');
  return couper(nom, LONGUEUR_MAX).replace(/[.\s]+$/, '') || defaut;
}

/** Never within a character: half of one is no text that a file system can keep. */
function couper(texte: string, longueur: number): string {
  return texte.slice(0, longueur).replace(/[\uD800-\uDBFF]$/, '');
}

/** A project's folder: its name, with a number when another project has that one. */
export function dossierLibre(nom: string, pris: ReadonlySet<string>): string {
  const base = couper(nomSur(nom), LONGUEUR_DOSSIER);
  let dossier = base;
  for (let rang = 2; pris.has(dossier); rang += 1) dossier = `${base} ${rang}`;
  return dossier;
}

/** Where the user finds the copies. */
export function emplacementLisible(dossier: string, racine = DOSSIER_RACINE): string {
  return `Téléchargements › ${racine} › ${dossier}`;
}

/** In order of addition. Identity documents take no number, so that they never shift the others. */
export function numeroterPieces(pieces: readonly Piece[]): readonly PieceNumerotee[] {
  let numerotees = 0;
  let identites = 0;
  return [...pieces].sort(parAjout).map((piece) => {
    const libelle = nomSur(LIBELLE_NATURE[piece.nature] ?? '', 'Pièce');
    const extension = extensionDe(piece.format);
    if (piece.nature === 'identite') {
      identites += 1;
      const rang = identites > 1 ? ` ${identites}` : '';
      return { piece, numero: null, nom: `${libelle}${rang}${extension}` };
    }
    numerotees += 1;
    const numero = String(numerotees).padStart(2, '0');
    return { piece, numero: numerotees, nom: `${numero} - ${libelle}${extension}` };
  });
}

export function piecesAEnvoyer(
  pieces: readonly Piece[],
  avecIdentite: boolean,
): readonly PieceNumerotee[] {
  return numeroterPieces(pieces).filter(({ numero }) => avecIdentite || numero !== null);
}

/** "3 pièces, 412 Ko" */
export function resumeEnvoi(liste: readonly { readonly piece: Pick<Piece, 'octets'> }[]): string {
  const octets = liste.reduce((total, { piece }) => total + piece.octets, 0);
  return `${compte(liste.length, 'pièce')}, ${tailleLisible(octets)}`;
}

export function nomPdf(nom: string, sorte: 'plan' | 'dossier'): string {
  const document = sorte === 'plan' ? 'Plan d’affaires' : 'Dossier de financement';
  return `${nomSur(nom, 'Projet')} - ${document}.pdf`;
}

/** By id where the times are the same, or one cannot be read. */
function parAjout(a: Piece, b: Piece): number {
  return Date.parse(a.ajouteeLe) - Date.parse(b.ajouteeLe) || a.id.localeCompare(b.id);
}
