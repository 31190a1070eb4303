/*
 * Checks how the answers of the camera, the gallery and the file picker become a source or a
 * reason for refusal. Both Expo modules are mocked, so each test sets what the phone would answer.
 * Only the copy of the PDF is a real file of the test platform, since its deletion is part of what
 * is checked.
 */
import * as documents from 'expo-document-picker';
import * as images from 'expo-image-picker';
import { adresse, fichiers } from '../platform/fichiers';
import { choisirImage, choisirPdf, prendrePhoto } from './prises';

jest.mock('expo-image-picker');
jest.mock('expo-document-picker');

const permettre = (granted: boolean) =>
  jest.mocked(images.requestCameraPermissionsAsync).mockResolvedValue({ granted } as never);
const camera = jest.mocked(images.launchCameraAsync);

test('a photo is taken once the camera is allowed', async () => {
  permettre(false);
  expect(await prendrePhoto()).toEqual({ ok: false, raison: 'permission' });
  // Without permission the camera must not even be launched.
  expect(camera).not.toHaveBeenCalled();

  permettre(true);
  camera.mockResolvedValue({
    canceled: false,
    assets: [{ uri: 'file:///photo.jpg', width: 3000, height: 4000 }],
  });
  expect(await prendrePhoto()).toMatchObject({
    source: { uri: 'file:///photo.jpg', largeur: 3000, hauteur: 4000, origine: 'appareil_photo' },
  });
  // The permission is still granted here, yet the launch itself rejects with this code: the reason
  // must be the same as before.
  camera.mockRejectedValue(Object.assign(new Error(), { code: 'ERR_USER_REJECTED_PERMISSIONS' }));
  expect(await prendrePhoto()).toEqual({ ok: false, raison: 'permission' });
});

test('closing a picker is no failure', async () => {
  jest.mocked(images.launchImageLibraryAsync).mockResolvedValue({ canceled: true, assets: null });
  expect(await choisirImage()).toEqual({ ok: false, raison: 'annule' });
  // What a browser gives.
  jest.mocked(documents.getDocumentAsync).mockResolvedValue({ canceled: false, assets: [] });
  // An empty list counts as closing the picker, even though canceled is false.
  expect(await choisirPdf()).toEqual({ ok: false, raison: 'annule' });
});

test('a PDF that is too heavy is refused at once, and its copy deleted', async () => {
  const uri = adresse('cache', 'DocumentPicker/plan.pdf');
  await fichiers.ecrireTexte(uri, '%PDF');
  // The file holds four bytes whatever the size told, so the refusal below rests on the picker's
  // figure alone.
  const choisir = (size: number) =>
    jest.mocked(documents.getDocumentAsync).mockResolvedValue({
      canceled: false,
      assets: [{ uri, size, name: 'plan.pdf', lastModified: 0 }],
    });
  choisir(5_242_880);
  expect(await choisirPdf()).toMatchObject({ source: { type: 'pdf', uri, taille: 5_242_880 } });
  choisir(5_242_881);
  expect(await choisirPdf()).toEqual({ ok: false, raison: 'trop_lourd' });
  // The copy survived the first choice, at the limit; it goes with the second, one byte over.
  expect(await fichiers.existe(uri)).toBe(false);
});
