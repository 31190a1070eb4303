/*
 * Pins the exact French wording that the annex, the checklist and the proof lines print, so a
 * changed phrase or separator fails here. Pieces come from `pieceEssai`, with fields overridden
 * where a case depends on them. Table rows are first flattened to plain text by `lignes`, while
 * the other results are compared as they are returned.
 */
import type { Piece } from '../core/documents/piece';
import { pieceEssai } from '../../testing/pieceEssai';
import type { Justification } from '../engine/papers/reglesPieces';
import {
  htmlAnnexePieces,
  htmlJustifiePar,
  htmlPiecesACocher,
  justifieDe,
  origineDe,
} from './annexe';

const PDF = { format: 'application/pdf', origine: 'fichier', priseLe: null } as const;

function cible(...variables: readonly string[]): Piece['cibles'][number] {
  return { questionId: null, sousQuestionId: null, element: null, variables };
}

/**
 * Relies on each table row being printed on one line: the match runs from its first `<td` to the
 * line's end, and header cells, being `<th`, are skipped. Cell borders become " | " and other tags
 * a space, hence the double spaces around the bold names.
 */
function lignes(html: string): readonly string[] {
  return (html.match(/<td.*/g) ?? []).map((ligne) =>
    ligne
      .replace(/<\/td><td[^>]*>/g, ' | ')
      .replace(/<[^>]*>/g, ' ')
      .trim(),
  );
}

test('numbers stay the same whether identity documents are listed or not', () => {
  const pieces = [
    pieceEssai(3, 'devis', { ...PDF, sha256: 'abcdef0123456789', octets: 2048 }),
    pieceEssai(1, 'lieu', { octets: 1024 }),
    pieceEssai(2, 'identite'),
  ];
  const devis = [
    '2 |  Devis  | Besoin de financement | Document importé : date et lieu non garantis',
    '02 - Devis.pdf PDF, 2 Ko · empreinte abcdef012345',
  ].join(' | ');
  const sans = htmlAnnexePieces({ pieces, envoyees: false });
  expect(sans).toContain('>2 pièces. Elles sont gardées');
  expect(lignes(sans)).toEqual([
    '1 |  Photo du lieu  | Activité et lieu | Prise avec l’appli le 5 mars 2026 | 01 - Photo du lieu.jpg Photo JPEG, 1 Ko · empreinte 1f3c1f3c1f3c',
    devis,
  ]);
  const avec = lignes(htmlAnnexePieces({ pieces, envoyees: true, inclureIdentite: true }));
  // The identity document sits between the two others yet shows a dash, so the quote remains
  // number 2 in both lists.
  expect(avec[1]).toMatch(/^– \| {2}Pièce d’identité .* \| Pièce d’identité\.jpg/);
  expect([avec[0], avec[2]]).toEqual(lignes(sans));
});

test('nothing to list, no annex', () => {
  expect(htmlAnnexePieces({ pieces: [pieceEssai(1, 'identite')], envoyees: true })).toBe('');
});

// These start in lower case; the annex capitalises the first letter itself. Without a capture
// date, a photo counts as imported.
test.each([
  [{ priseLe: null }, 'image importée : date et lieu non garantis'],
  [
    { lieu: { lat: -4.3, lon: 15.31, precisionM: 12.5 } },
    'prise avec l’appli le 5 mars 2026 · position relevée, à ±12.5 m (-4.3, 15.31)',
  ],
])('where a photo with %j comes from', (champs, attendu) => {
  expect(origineDe(pieceEssai(1, 'lieu', champs))).toBe(attendu);
});

test('the checklist tells where each document provided is', () => {
  const demande = { obligatoire: true, fournie: true };
  const html = htmlPiecesACocher(
    [
      { ...demande, document: 'Carte', piecesIds: ['carte'] },
      { ...demande, document: 'Comptes', piecesIds: ['carte', 'cahier'] },
      { ...demande, document: 'Bail <ou> titre', fournie: false, piecesIds: [] },
      { document: 'Logo', obligatoire: false, fournie: false, piecesIds: [] },
    ],
    new Set(['carte']),
  );
  // "Comptes" points to the annex because one of its two pieces, `cahier`, is listed there; the
  // only piece of "Carte" is not.
  expect(html.match(/(?<=<li>).*?(?=<\/li>)/g)).toEqual([
    '☑ Carte (1 pièce, gardée sur le téléphone)',
    '☑ Comptes (2 pièces, voir l’annexe)',
    '☐ Bail &lt;ou&gt; titre',
    '☐ Logo (si possible)',
  ]);
});

test('only what is confirmed counts as proven', () => {
  const pieces = [
    pieceEssai(1, 'facture'),
    pieceEssai(2, 'facture', PDF),
    pieceEssai(3, 'facture'),
  ];
  const justifie = new Map<string, Justification>([
    ['ventes', { niveau: 'justifie', pieces: ['piece-1', 'piece-2'] }],
    ['loyer', { niveau: 'estime', pieces: ['piece-3'] }],
  ]);
  // `piece-3` backs a mere estimate and `autre` has no entry, so neither adds to the count.
  expect(htmlJustifiePar(justifie, pieces, ['ventes', 'loyer', 'autre'])).toBe(
    '<span class="meta">justifié par 1 photo et 1 PDF</span>',
  );
  expect(htmlJustifiePar(justifie, pieces, ['loyer'])).toBe('');
});

test('what a piece proves, or else the document that it provides', () => {
  const piece = pieceEssai(1, 'devis', { cibles: [cible('four', 'loyer'), cible('four', 'prix')] });
  const libelles = new Map([
    ['four', 'le four'],
    ['prix', 'le prix'],
    ['loyer', 'le loyer'],
  ]);
  const libellesExigees = new Map([['proforma', 'Facture pro forma']]);
  const confirmees = (...noms: readonly string[]) => ({
    variablesConfirmees: new Set(noms),
    libelles,
    libellesExigees,
  });
  // Names follow the order of the piece's targets, not of the confirmed set; `four`, targeted
  // twice, appears once, and the unconfirmed `loyer` is left out.
  expect(justifieDe(piece, confirmees('prix', 'four'))).toBe('Justifie : le four, le prix');
  // With no figure confirmed, the label of the document asked for takes over.
  expect(justifieDe(piece, confirmees())).toBe('Pièce jointe : Facture pro forma');
  expect(justifieDe({ ...piece, pieceExigeeId: null }, confirmees())).toBe('');
});
