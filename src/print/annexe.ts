/**
 * What a printed document says of the project's supporting documents: the annex that lists them, the
 * checklist of those asked for, and the line that names the proofs of a figure. Texts are escaped, and
 * keep their ordinary spaces: a file name must read as it is written on the phone.
 */
import { numeroterPieces, type PieceNumerotee } from '../core/documents/nommage';
import { phrasePieces, tailleLisible, type Piece } from '../core/documents/piece';
import { dateLisible } from '../engine/formulas/format';
import {
  MENTION_EMPREINTE,
  MENTION_PIECES_ENVOYEES,
  MENTION_PIECES_GARDEES,
  MENTION_PRISE_APPLI,
  mentionImportee,
} from '../engine/plan/motsPlan';
import {
  empreinteCourte,
  LIBELLE_NATURE,
  phraseJustifiePar,
  type EtapePiece,
  type Justification,
  type PieceCochee,
} from '../engine/papers/reglesPieces';
import { liste, note } from './elements';
import { FILET, FILET_FORT, GRIS } from './encres';
import { echapperHtml } from './typographie';

/** The supporting documents handed to the writer of a document. */
export interface ContexteAnnexe {
  readonly pieces: readonly Piece[];
  /** Whether they leave with the PDF, as files of their own. */
  readonly envoyees: boolean;
  readonly inclureIdentite?: boolean;
}

/** A document asked for, and the pieces that provide it. */
export type PieceACocher = Pick<PieceCochee, 'document' | 'obligatoire' | 'fournie' | 'piecesIds'>;

type Justifications = ReadonlyMap<string, Justification>;

export const RUBRIQUE_PDF: Readonly<Record<EtapePiece, string>> = {
  activite_lieu: 'Activité et lieu',
  chiffres: 'Chiffres de l’activité',
  besoin: 'Besoin de financement',
  garanties: 'Garanties',
  identite_entreprise: 'Identité et entreprise',
  data_room: 'Dossier de l’investisseur',
};

export const CSS_ANNEXE = `
.preuve { margin-top: 3px; }
.meta { color: ${GRIS}; font-size: 8.5pt; }
.cle .preuve .meta { color: ${GRIS}; font-size: 8.5pt; }
.cle .preuve .jus { color: #0A4A7A; font-size: 8pt; }
.annexe { margin-top: 18px; break-inside: avoid; }
table.pieces { width: 100%; margin: 6px 0 8px; border-collapse: collapse; font-size: 10pt; }
table.pieces th, table.pieces td { padding: 5px 6px; border-bottom: 1px solid ${FILET}; text-align: left; vertical-align: top; }
table.pieces th { border-bottom: 1.5px solid ${FILET_FORT}; background: #F3EFE9; color: ${GRIS}; font-size: 9pt; font-weight: 600; }
table.pieces .num { width: 2.4em; color: ${GRIS}; text-align: right; font-variant-numeric: tabular-nums; }
table.pieces .fichier { font-family: inherit; }
table.pieces .detail { display: block; color: ${GRIS}; font-size: 8.5pt; white-space: nowrap; }
table.pieces tr { break-inside: avoid; }
table.pieces tr:first-child, table.pieces tr:nth-last-child(2) { break-after: avoid; }
ul.cases { list-style: none; text-indent: -1.3em; }
`;

/** Nothing when there is no piece to list. */
export function htmlAnnexePieces(contexte: ContexteAnnexe): string {
  const { pieces, envoyees, inclureIdentite = false } = contexte;
  const listees = new Set(piecesDuDocument(pieces, inclureIdentite));
  // All are numbered: leaving some out must not change the numbers of the others.
  const lignes = numeroterPieces(pieces).filter(({ piece }) => listees.has(piece));
  if (lignes.length === 0) return '';

  const mention = envoyees ? MENTION_PIECES_ENVOYEES : MENTION_PIECES_GARDEES;
  return `<div class="annexe">
<h2>Annexe : pièces justificatives</h2>
${note(`${phrasePieces(lignes.length)}. ${mention}`)}
<table class="pieces"><thead><tr><th class="num">N°</th><th>Pièce</th><th>Rubrique</th><th>Origine</th><th>Fichier</th></tr></thead>
<tbody>${lignes.map(ligneAnnexe).join('\n')}</tbody></table>
${note(MENTION_EMPREINTE)}
</div>`;
}

function ligneAnnexe({ piece, numero, nom }: PieceNumerotee): string {
  const format = piece.format === 'application/pdf' ? 'PDF' : 'Photo JPEG';
  const empreinte = empreinteCourte(piece.sha256);
  const detail = `${format}, ${tailleLisible(piece.octets)} · empreinte ${empreinte}`;
  const origine = origineDe(piece);
  return [
    '<tr>',
    `<td class="num">${numero ?? '–'}</td>`,
    `<td><b>${echapperHtml(LIBELLE_NATURE[piece.nature])}</b></td>`,
    `<td>${echapperHtml(RUBRIQUE_PDF[piece.etape] ?? '')}</td>`,
    `<td>${echapperHtml(origine.charAt(0).toUpperCase() + origine.slice(1))}</td>`,
    `<td class="fichier">${echapperHtml(nom)}<span class="detail">${echapperHtml(detail)}</span></td>`,
    '</tr>',
  ].join('');
}

export function piecesDuDocument(
  pieces: readonly Piece[],
  inclureIdentite: boolean,
): readonly Piece[] {
  return pieces.filter(({ nature }) => inclureIdentite || nature !== 'identite');
}

/** Where a piece comes from, in words. */
export function origineDe({ origine, priseLe, format, lieu }: Piece): string {
  if (origine !== 'appareil_photo' || !priseLe) return mentionImportee(format);
  const position = lieu
    ? ` · position relevée, à ±${lieu.precisionM} m (${lieu.lat}, ${lieu.lon})`
    : '';
  return `${MENTION_PRISE_APPLI} le ${dateLisible(priseLe.slice(0, 10))}${position}`;
}

/** `horsAnnexe`: the pieces that the annex of the same document does not list. */
export function htmlPiecesACocher(
  demandees: readonly PieceACocher[],
  horsAnnexe: ReadonlySet<string> = new Set(),
): string {
  if (demandees.length === 0) return '';
  const lignes = demandees.map(({ document, obligatoire, fournie, piecesIds }) => {
    const nom = echapperHtml(document);
    if (!fournie) return `☐ ${nom}${obligatoire ? '' : ' (si possible)'}`;
    const listee = piecesIds.some((id) => !horsAnnexe.has(id));
    return `☑ ${nom} (${phrasePieces(piecesIds.length)}, ${listee ? 'voir l’annexe' : 'gardée sur le téléphone'})`;
  });
  return liste(lignes, 'cases');
}

/** The pieces that prove a figure, from the variables behind it; nothing without any. */
export function htmlJustifiePar(
  justifie: Justifications,
  pieces: readonly Piece[],
  variables: readonly string[],
): string {
  const preuves = new Set(
    variables.flatMap((variable) => {
      const justification = justifie.get(variable);
      return justification?.niveau === 'justifie' ? justification.pieces : [];
    }),
  );
  const phrase = phraseJustifiePar(pieces.filter(({ id }) => preuves.has(id)));
  return phrase && `<span class="meta">${echapperHtml(phrase)}</span>`;
}

export function variablesConfirmeesDuPlan(justifie: Justifications): ReadonlySet<string> {
  return new Set(
    [...justifie].filter(([, { niveau }]) => niveau === 'justifie').map(([variable]) => variable),
  );
}

interface NomsConnus {
  readonly variablesConfirmees?: ReadonlySet<string>;
  readonly libelles?: ReadonlyMap<string, string>;
  /** Of the documents asked for, by id. */
  readonly libellesExigees?: ReadonlyMap<string, string>;
}

/** "Justifie : …", with the confirmed figures that a piece backs. */
export function justifieVariables(
  piece: Pick<Piece, 'cibles'>,
  variablesConfirmees: ReadonlySet<string> = new Set(),
  libelles: ReadonlyMap<string, string> = new Map(),
): string {
  const noms = [...new Set(piece.cibles.flatMap(({ variables }) => variables))]
    .filter((variable) => variablesConfirmees.has(variable))
    .map((variable) => libelles.get(variable))
    .filter(Boolean);
  return noms.length > 0 ? `Justifie : ${noms.join(', ')}` : '';
}

/** The same, or the document asked for that the piece provides. */
export function justifieDe(
  piece: Pick<Piece, 'cibles' | 'pieceExigeeId'>,
  { variablesConfirmees, libelles, libellesExigees }: NomsConnus,
): string {
  const exigee = piece.pieceExigeeId && libellesExigees?.get(piece.pieceExigeeId);
  return (
    justifieVariables(piece, variablesConfirmees, libelles) ||
    (exigee ? `Pièce jointe : ${exigee}` : '')
  );
}
