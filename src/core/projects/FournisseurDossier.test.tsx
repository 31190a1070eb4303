/*
 * Mounts the providers around useDossier and checks that the store outlives its screens, that a
 * recording waits for the network, and that the hook throws without a provider. fetch fails unless
 * a test gives it an answer. leDossier makes its store once, so the first two tests share it in
 * memory, and clearing the storage between them does not empty it.
 */
import { act, render, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { adresse, fichiers } from '../../platform/fichiers';
import { magasin } from '../../platform/magasin';
import { garderVocal } from './fichiersVocaux';
import { FournisseurNotifications } from '../notifications/FournisseurNotifications';
import { FournisseurSession } from '../session/FournisseurSession';
import { FournisseurDossier } from './FournisseurDossier';
import { useDossier } from './useDossier';
import { changerReseau } from '../../../testing/reseauEssai';

const Appli = ({ children }: { readonly children: ReactNode }) => (
  <FournisseurNotifications>
    <FournisseurSession>
      <FournisseurDossier>{children}</FournisseurDossier>
    </FournisseurSession>
  </FournisseurNotifications>
);

const patienter = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

async function demarrer() {
  // Nothing is drawn inside the provider until the store is ready, so the wait must come before
  // result.current is read. It is then read through a function, since each draw replaces it.
  const { result, ...ecran } = renderHook(() => useDossier((d) => d), { wrapper: Appli });
  await patienter();
  return { dossier: () => result.current, ...ecran };
}

beforeEach(async () => {
  await magasin.clear();
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
});

test('screens that Android builds anew find what a full phone has not stored', async () => {
  const premiers = await demarrer();
  expect(premiers.dossier().pret).toBe(true);
  // Refused only once the store has loaded: from here on, what is answered lives in memory alone.
  const pleine = jest.spyOn(magasin, 'setItem').mockRejectedValue(new Error('full'));
  act(() => {
    premiers.dossier().commencer('boulangerie');
    premiers.dossier().repondre('q_nom_projet', 'Le bon pain');
  });
  await patienter();
  premiers.unmount();

  // The second mount calls leDossier again and gets the first one's store, the only place where
  // the answer can still be.
  const seconds = await demarrer();
  expect(seconds.dossier().dossier?.reponses).toEqual({ q_nom_projet: 'Le bon pain' });
  pleine.mockRestore();
});

test('a recording is written when the network comes back, not before', async () => {
  const { dossier } = await demarrer();
  changerReseau(false);
  const uri = adresse('cache', 'enregistrement.m4a');
  await fichiers.ecrireTexte(uri, 'voix');
  const gardee = await garderVocal(uri);
  act(() => {
    dossier().commencer('boulangerie');
    dossier().enregistrerVocal('q_nom_projet', gardee);
    dossier().rendreVocal('q_nom_projet', gardee, null);
  });
  // Keeps the transcription calls only, as fetch may be called for other things too.
  const appels = () => jest.mocked(fetch).mock.calls.filter(([url]) => /transcrire/.test(`${url}`));
  await patienter();
  expect(appels()).toEqual([]);

  // The answer must be in place before the network returns, since that return sends the recording.
  jest.mocked(fetch).mockImplementation(async () => Response.json({ texte_fr: 'Le bon pain' }));
  changerReseau(true);
  await patienter();
  // The body carries the file's content in base64: "voix" becomes "dm9peA==".
  expect(JSON.parse(String(appels()[0]?.[1]?.body))).toMatchObject({ audioBase64: btoa('voix') });
  expect(dossier().propositions).toEqual({ q_nom_projet: 'Le bon pain' });
});

test('the store cannot be used outside its provider', () => {
  const Perdu = () => <>{useDossier((d) => d.pret)}</>;
  // React also logs an error thrown while drawing; this keeps the expected one out of the output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => render(<Perdu />)).toThrow('useDossier hors de FournisseurDossier');
});
