/*
 * Checks the names under which documents leave the app, from cleaning a single text to numbering a
 * whole project, then the readable sizes and the summary of a share. The tables sit on the edges
 * of the rules: the cut at 80 characters, the change of unit and the rounding of a tenth.
 */
import {
  dossierLibre,
  nomPdf,
  nomSur,
  numeroterPieces,
  piecesAEnvoyer,
  resumeEnvoi,
} from './nommage';
import { tailleLisible } from './piece';
import { pieceEssai } from '../../../testing/pieceEssai';

// In the fourth row, the cut at 80 leaves a dot at the end, which a second trim removes; hence 79
// letters.
test.each([
  ['. . Ma/boutique: Chez Ali. .', 'Ma boutique Chez Ali'],
  ['a\u0000b\u00A0\n c', 'a b c'],
  ['...', 'Projet'],
  [`${'a'.repeat(79)}.b`, 'a'.repeat(79)],
  // Its first half would be left alone at the 80th place.
  [`${'a'.repeat(79)}🍞`, 'a'.repeat(79)],
])('%j is safe as %j', (texte, attendu) => {
  expect(nomSur(texte)).toBe(attendu);
});

// A number is added only when the plain name is taken: "Atelier 2" alone does not stand in the way
// of "Atelier".
test.each([
  ['Atelier', ['Atelier 2'], 'Atelier'],
  ['Atelier', ['Atelier', 'Atelier 2'], 'Atelier 3'],
  // Room is left for a number.
  ['a'.repeat(90), [], 'a'.repeat(76)],
])('the folder of "%s", when %j are taken', (nom, pris, dossier) => {
  expect(dossierLibre(nom, new Set(pris))).toBe(dossier);
});

test('documents are numbered in order of addition, identity documents apart', () => {
  const identite = pieceEssai(2, 'identite');
  // Given out of order on purpose, since the numbers must follow the time of addition and not the
  // place in the list.
  const pieces = [
    pieceEssai(4, 'cahier_caisse'),
    pieceEssai(3, 'identite'),
    identite,
    pieceEssai(1, 'devis', { format: 'application/pdf' }),
    // Added at the same moment as the first: by id.
    pieceEssai(1, 'logo', { id: 'a' }),
  ];
  const noms = numeroterPieces(pieces).map(({ nom }) => nom);
  expect(noms).toEqual([
    '01 - Logo.jpg',
    '02 - Devis.pdf',
    'Pièce d’identité.jpg',
    'Pièce d’identité 2.jpg',
    '03 - Cahier de caisse.jpg',
  ]);
  expect(piecesAEnvoyer(pieces, true)).toHaveLength(5);
  expect(piecesAEnvoyer(pieces, false).map(({ numero }) => numero)).toEqual([1, 2, 3]);
});

// The unit is chosen before rounding, so one byte below a megabyte reads 1024 Ko. The last two
// rows lie on either side of 19.5 tenths, at about 2,044,723.2 bytes: one rounds to 19, the other
// to 20.
test.each([
  [1023, '1023 o'],
  [1536, '2 Ko'],
  [1_048_575, '1024 Ko'],
  [1_048_576, '1,0 Mo'],
  [2_044_723, '1,9 Mo'],
  [2_044_724, '2,0 Mo'],
])('%i bytes read %s', (octets, attendu) => {
  expect(tailleLisible(octets)).toBe(attendu);
});

test('a share is summed up, and its PDF named after the project', () => {
  const piece = { octets: 1024 };
  expect(resumeEnvoi([{ piece }])).toBe('1 pièce, 1 Ko');
  expect(resumeEnvoi([{ piece }, { piece }])).toBe('2 pièces, 2 Ko');
  expect(nomPdf('Chez/Béa', 'plan')).toBe('Chez Béa - Plan d’affaires.pdf');
  expect(nomPdf('', 'dossier')).toBe('Projet - Dossier de financement.pdf');
});
