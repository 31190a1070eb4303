/*
 * Checks how recordings are kept, copied, listed, read and deleted, above all when the file layer
 * fails. A test writes a short text as a recording, passes its address through the functions and
 * reads it back as base64. Failures come from spies on `fichiers`, which work because the tested
 * functions call through that same object.
 */
import { adresse, fichiers } from '../../platform/fichiers';
import {
  copierVocal,
  garderVocal,
  lireVocal,
  listerVocaux,
  supprimerVocal,
  vocalPerdu,
} from './fichiersVocaux';
import { adresseEnCours, vocalInterrompu } from './vocalInterrompu';

const enregistrer = async (texte: string) => {
  const uri = adresse('cache', 'enregistrement.m4a');
  await fichiers.ecrireTexte(uri, texte);
  return uri;
};

// Without this, a stopped clock or a refusing `deplacer` would carry over into the tests that
// follow.
afterEach(() => jest.restoreAllMocks());

test('two recordings of one moment are both kept', async () => {
  // With the clock held at 1000, the second call finds vocal-1000.m4a taken and moves on to
  // vocal-1001.m4a instead of replacing it.
  jest.spyOn(Date, 'now').mockReturnValue(1000);
  const premier = await garderVocal(await enregistrer('un'));
  const second = await garderVocal(await enregistrer('deux'));
  expect(premier).toBe(adresse('documents', 'vocaux/vocal-1000.m4a'));
  expect(await Promise.all([premier, second].map(lireVocal))).toEqual([btoa('un'), btoa('deux')]);
  expect([...(await listerVocaux())].sort()).toEqual([premier, second].sort());

  await supprimerVocal(premier);
  // Deleting a file that is already gone must resolve too, without touching the other recording.
  await supprimerVocal(premier);
  expect(await listerVocaux()).toEqual([second]);
});

test('a recording that cannot be moved stays where it is', async () => {
  const uri = await enregistrer('un');
  jest.spyOn(fichiers, 'deplacer').mockRejectedValue(new Error('full'));
  expect(await garderVocal(uri)).toBe(uri);
  expect(await lireVocal(uri)).toBe(btoa('un'));
});

test('a recording that was cut short is taken for new only once', async () => {
  const uri = adresseEnCours({ projetId: 'a', question: 'q_recit' });
  await fichiers.ecrireTexte(uri, 'un');
  const gardee = await copierVocal(uri);
  // The copy's new name is neither temporary nor that of an interrupted recording, so a second
  // copy gives null.
  expect([vocalInterrompu(gardee!), await copierVocal(gardee!)]).toEqual([null, null]);
  expect(await lireVocal(gardee!)).toBe(btoa('un'));
});

test('only a file that does not exist is lost', async () => {
  const uri = await enregistrer('un');
  // The read fails once while the file is still there: null alone must not count as a loss.
  jest.spyOn(fichiers, 'lireBase64').mockRejectedValueOnce(new Error('busy'));
  expect([await lireVocal(uri), await vocalPerdu(uri)]).toEqual([null, false]);

  // When even its existence cannot be checked, the recording still counts as kept.
  jest.spyOn(fichiers, 'existe').mockRejectedValueOnce(new Error('busy'));
  expect(await vocalPerdu(uri)).toBe(false);

  await supprimerVocal(uri);
  expect([await lireVocal(uri), await vocalPerdu(uri)]).toEqual([null, true]);
});
