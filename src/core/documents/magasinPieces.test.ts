/*
 * Checks how a project's stored pieces are read back: what is kept as it was, what is repaired,
 * and what is lost and makes the whole store unreliable. Most cases start from `CAHIER`, change a
 * few of its fields, pass it through JSON with `stocker`, and compare the outcome with the
 * untouched piece. The last ones cover adding a piece and naming its files.
 */
import type { Lecture } from '../storage/stockage';
import {
  avecPiece,
  magasinVide,
  piecesFiables,
  pieceStockee,
  relireMagasin,
  type MagasinPieces,
} from './magasinPieces';
import { fichiersDe, type Piece } from './piece';
import { pieceEssai } from '../../../testing/pieceEssai';

/**
 * Its optional fields are filled in, so that a repair which empties one of them shows up in a
 * comparison.
 */
const CAHIER = pieceEssai(1, 'cahier_caisse', {
  cibles: [{ questionId: 'q_ventes', sousQuestionId: null, element: 0, variables: ['ventes'] }],
  lecture: { luLe: '2026-03-05T10:00:00.000Z', confirmees: ['ventes'], corrigees: [] },
  consentement: { lieu: true, lecture: true, envoi: false },
});
const PROJET = CAHIER.projetId;

/** As the phone gives it back. */
function stocker(pieces: unknown, reste: object = {}): unknown {
  // `pieces` is spread last and wins over `reste`. The trip through JSON leaves plain data,
  // without the keys that were undefined.
  return JSON.parse(JSON.stringify({ ...magasinVide(), ...reste, pieces }));
}

test('a store comes back as it was written, whatever its version', () => {
  const magasin: MagasinPieces = { version: 1, consentementLieu: true, pieces: [CAHIER] };
  const relu = relireMagasin(stocker([CAHIER], { version: 7, consentementLieu: true }), PROJET);
  // Compared as text, so the order of the keys counts too. The stored version 7 has become 1.
  expect(JSON.stringify(relu)).toBe(JSON.stringify(magasin));
});

// Each row spoils one field of a second, valid piece. "a..jpg" has only allowed characters and
// fails on its two dots alone; "toString" is a name that every plain object inherits, so a lookup
// that is not limited to own keys would accept it. The last row is well formed, but repeats an id.
test.each<[string, object]>([
  ['an id that leads out of the folder', { id: '../x' }],
  ['a file that leads out of the folder', { fichier: 'a..jpg' }],
  ['no file', { fichier: '' }],
  ['an unknown nature', { nature: 'toString' }],
  ['an unknown format', { format: 'image/png' }],
  ['an unknown origin', { origine: 'fax' }],
  ['a digest in capitals', { sha256: 'A'.repeat(64) }],
  ['no date', { ajouteeLe: 'hier' }],
  ['no size', { octets: '12' }],
  ['the id of the piece before', { id: CAHIER.id }],
])('a piece with %s is dropped, and the store no longer trusted', (_, champs) => {
  const valeur = stocker([CAHIER, { ...pieceEssai(2, 'devis'), ...champs }]);
  expect(relireMagasin(valeur, PROJET).pieces.map(({ nature }) => nature)).toEqual([
    'cahier_caisse',
  ]);
  expect(piecesFiables(valeur, PROJET)).toBeNull();
});

// The last column holds what differs from `CAHIER` once read; where it is empty, the stored values
// were ignored. Of the three targets, 5 is dropped as it is no record, while the rows 1.5 and -1
// become null and their targets stay.
test.each<[string, object, Partial<Piece>]>([
  ['another project, another step', { projetId: 'x', etape: 'besoin' }, {}],
  ['a sending that never was', { envoi: { statut: 'envoyee', tentatives: 3 } }, {}],
  ['a place', { lieu: { lat: 1, lon: 2, precisionM: 3 } }, {}],
  [
    'consents that are none',
    { consentement: { lieu: 1, envoi: true } },
    { consentement: { lieu: false, lecture: false, envoi: false } },
  ],
  [
    'the time of a photo from the gallery',
    { origine: 'galerie' },
    { origine: 'galerie', priseLe: null },
  ],
  ['a thumbnail outside the folder', { vignette: '/x' }, { vignette: null }],
  ['a reading without a date', { lecture: { confirmees: [] } }, { lecture: null }],
  [
    'targets that are none',
    { cibles: [5, { element: 1.5, variables: ['a', 5] }, { element: -1 }] },
    {
      cibles: [
        { questionId: null, sousQuestionId: null, element: null, variables: ['a'] },
        { questionId: null, sousQuestionId: null, element: null, variables: [] },
      ],
    },
  ],
])('a piece with %s is repaired', (_, champs, repares) => {
  const [piece] = relireMagasin(stocker([{ ...CAHIER, ...champs }]), PROJET).pieces;
  expect(piece).toEqual({ ...CAHIER, ...repares });
});

// In the last row the piece asked for is intact, but its neighbour 5 is lost, and that is enough
// to make the answer "illisible".
test.each<[string, Lecture, string]>([
  ['there', { etat: 'ok', valeur: stocker([CAHIER]) }, 'trouvee'],
  ['in no store', { etat: 'absent' }, 'absente'],
  ['in a store without pieces', { etat: 'ok', valeur: {} }, 'absente'],
  ['in a store that cannot be read', { etat: 'illisible' }, 'illisible'],
  ['in a store that is none', { etat: 'ok', valeur: [CAHIER] }, 'illisible'],
  ['in a store with something else', { etat: 'ok', valeur: stocker('rien') }, 'illisible'],
  ['in a store that lost another', { etat: 'ok', valeur: stocker([CAHIER, 5]) }, 'illisible'],
])('one piece, %s', (_, lu, etat) => {
  expect(pieceStockee(lu, PROJET, CAHIER.id).etat).toBe(etat);
});

test('a full project takes no piece, and none takes one twice', () => {
  const un = avecPiece(magasinVide(), CAHIER);
  expect(un?.pieces).toEqual([CAHIER]);
  // The project has room here, so only the repeated id can refuse the piece. The next line is the
  // reverse: a new id, with a limit of 1 already reached.
  expect(un && avecPiece(un, CAHIER)).toBeNull();
  expect(un && avecPiece(un, pieceEssai(2, 'devis'), 1)).toBeNull();
});

test('the files of a piece, with its thumbnail when it has one', () => {
  expect(fichiersDe('p', CAHIER)).toEqual(['p/piece-1.jpg', 'p/piece-1.v.jpg']);
  expect(fichiersDe('p', { fichier: 'a.pdf', vignette: null })).toEqual(['p/a.pdf']);
});
