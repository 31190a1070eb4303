/*
 * Checks the plan's copy from the printed page to the bytes handed over: its text, size, hash and
 * limit. Printing goes through a spy that notes where the file was written, and a check after each
 * test requires that file to be gone, whether the copy succeeded, was too heavy or could not be
 * read.
 */
import { File, Paths } from 'expo-file-system';
import * as Impression from 'expo-print';
import { createHash } from 'node:crypto';
import { pieceEssai } from '../../testing/pieceEssai';
import { boulangerie } from '../data/boulangerie';
import { SOCLE_EMBARQUE } from '../data/socle';
import { normaliserModele } from '../engine/interview/normaliser';
import { A_COMPLETER, VOCAL_EN_ATTENTE } from '../engine/formulas/reponses';
import { fichiers } from '../platform/fichiers';
import { fabriquerPdfPlan, PDF_OCTETS_MAX } from './pdfPlan';

const PROJET = {
  modele: normaliserModele(boulangerie),
  socle: SOCLE_EMBARQUE,
  reponses: { q_nom_projet: VOCAL_EN_ATTENTE },
  params: { taux_usd_cdf: 2800, ville: 'Goma', date_jour: '2026-11-17' },
  niveau: 1,
  textesIA: {},
  taux: 2800,
  pieces: [pieceEssai(1, 'stock'), pieceEssai(2, 'identite')],
} as const;

const { printToFileAsync } = Impression;
const imprimer = jest.spyOn(Impression, 'printToFileAsync');
let imprime = '';
beforeEach(() => {
  imprimer.mockImplementation(async (options) => {
    const impression = await printToFileAsync(options);
    imprime = impression.uri;
    return impression;
  });
});
afterEach(() => expect(new File(imprime).exists).toBe(false));

test('the copy is the page that she shares, with the documents that she keeps', async () => {
  const copie = await fabriquerPdfPlan(PROJET);
  if (copie.etat !== 'ok') throw new Error(copie.etat);
  const pdf = Buffer.from(copie.base64, 'base64');
  expect(copie.taille).toBe(pdf.length);
  expect(copie.sha256).toBe(createHash('sha256').update(pdf).digest('hex'));
  const page = pdf.toString('utf8');
  // Line breaks and other white space become plain spaces, so that the layout of the page cannot
  // hide the words.
  expect(page.replace(/\s/g, ' ')).toContain(A_COMPLETER);
  expect(page).toContain('Photo du stock');
  expect(page).toContain('Elles sont gardées par l’entrepreneur');
  expect(page).not.toContain('Pièce d’identité');
});

// The limit itself still passes: 2,097,152 bytes are 'ok', and one more is 'trop_lourd'.
test.each([
  [PDF_OCTETS_MAX, 'ok'],
  [PDF_OCTETS_MAX + 1, 'trop_lourd'],
])('a copy of %d bytes is %s', async (taille, etat) => {
  imprimer.mockImplementation(async () => {
    imprime = new File(Paths.cache, 'plan.pdf').uri;
    await fichiers.ecrireOctets(imprime, new Uint8Array(taille));
    return { uri: imprime, numberOfPages: 1 };
  });
  expect((await fabriquerPdfPlan(PROJET)).etat).toBe(etat);
});

test('a copy that cannot be read is told, and leaves no file', async () => {
  // Printing has succeeded by then, so a file exists that must be deleted although the call fails.
  jest.spyOn(File.prototype, 'bytes').mockRejectedValueOnce(new Error('illisible'));
  await expect(fabriquerPdfPlan(PROJET)).rejects.toThrow('illisible');
});
