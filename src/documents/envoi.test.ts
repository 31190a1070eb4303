/*
 * Sends a plan with one document through `envoyer`, first where the phone takes a single file,
 * then where it takes several. Files are written, moved and listed through `fichiers`, so the
 * checks cover what is left behind too. The second test sets `mockTelephone` for good, so the
 * first has to run before it.
 */
import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { uriFichier } from '../core/documents/fichiersPieces';
import { nomPdf, numeroterPieces } from '../core/documents/nommage';
import { adresse, fichiers } from '../platform/fichiers';
import type { PiecesVisibles } from '../platform/piecesVisibles';
import { pieceEssai } from '../../testing/pieceEssai';
import { creerTelechargements } from '../../testing/telechargementsEssai';
import { envoiGroupeDisponible, envoyer } from './envoi';

let mockTelephone: PiecesVisibles | null = null;
// Jest hoists this call above the imports, so a getter is needed: it reads `mockTelephone` at each
// use, and a test can still change it.
jest.mock('../platform/piecesVisibles', () => ({
  get piecesVisibles() {
    return mockTelephone;
  },
}));

const PDF = adresse('cache', 'Print/1.pdf');
const DEVIS = pieceEssai(1, 'devis');
const ENVOI = {
  pdf: PDF,
  nomPdf: nomPdf('Le bon pain', 'plan'),
  titre: 'Le bon pain',
  projetId: DEVIS.projetId,
  pieces: numeroterPieces([DEVIS]),
};
const AU_LOIN = /cache\/partage\/[\w-]+\/Le%20bon%20pain%20-%20Plan%20d%E2%80%99affaires\.pdf$/;

beforeEach(async () => {
  await fichiers.ecrireTexte(PDF, '%PDF');
  await fichiers.ecrireTexte(uriFichier(DEVIS.projetId, DEVIS.fichier), 'devis');
});

const partages = () => fichiers.lister(adresse('cache', 'partage'));

test('the PDF goes alone where the phone can send no more, and no print is left', async () => {
  expect(envoiGroupeDisponible()).toBe(false);
  expect(await envoyer(ENVOI)).toBe(true);
  expect(shareAsync).toHaveBeenCalledWith(expect.stringMatching(AU_LOIN), {
    mimeType: 'application/pdf',
    UTI: '.pdf',
    dialogTitle: 'Le bon pain',
  });
  expect(await fichiers.existe(PDF)).toBe(false);

  await fichiers.ecrireTexte(PDF, '%PDF');
  jest.mocked(isAvailableAsync).mockResolvedValueOnce(false);
  expect(await envoyer(ENVOI)).toBe(false);
  // Two sends, one folder: each send clears the earlier shares before it makes its own.
  expect(await partages()).toHaveLength(1);
});

test('documents go with the PDF under their numbers, all of them or nothing', async () => {
  const partager = jest.fn(async () => undefined);
  mockTelephone = { ...creerTelechargements(), partager };
  expect([envoiGroupeDisponible(), await envoyer(ENVOI)]).toEqual([true, true]);
  expect(partager).toHaveBeenCalledWith(
    [expect.stringMatching(AU_LOIN), expect.stringMatching(/\/01%20-%20Devis\.jpg$/)],
    'Le bon pain',
  );

  await fichiers.ecrireTexte(PDF, '%PDF');
  await fichiers.supprimer(uriFichier(DEVIS.projetId, DEVIS.fichier));
  // Documents are copied before the PDF is moved, so a missing one rejects while the print is
  // still in place; the single call counted is the earlier send.
  await expect(envoyer(ENVOI)).rejects.toThrow('absent');
  expect([partager.mock.calls.length, await fichiers.existe(PDF)]).toEqual([1, true]);
});
