/*
 * Follows one build through the app: found at launch, put off, downloaded, kept through failed
 * checks, then withdrawn by a 404. The hooks and the state they share are the real ones, while the
 * configuration, the network and the opening of links are replaced. That state lives in the
 * module, so each step starts from what the one before has left, and their order matters.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { avec, creerMagasinEssai } from '../../../testing/magasinEssai';
import type { ValeurDossier } from '../projects/creerDossier';
import { REGLAGES_PAR_DEFAUT } from '../settings/reglages';
import { Contexte } from '../projects/useDossier';
import { useMiseAJour, useVerificationAuLancement } from './miseAJour';
import { lire } from '../storage/stockage';

// Jest lifts this above the imports. It has to come first: the variant and the installed version
// are read once, when the module is loaded.
jest.mock('../configuration', () => ({ configuration: { variante: 'dev', versionCode: 41 } }));
const DANS_L_APPLI = avec(
  Contexte,
  creerMagasinEssai<ValeurDossier>({
    reglages: { ...REGLAGES_PAR_DEFAUT, apiUrl: 'https://a.example' },
  }),
);

const MANIFESTE = {
  variante: 'dev',
  versionCode: 42,
  versionName: '1.4.0+42',
  commit: 'abc1234',
  publie_le: '2026-03-01',
  fichier: 'zembrio.apk',
  taille: 1,
  sha256: 'x',
};

const envoi = jest.spyOn(globalThis, 'fetch');
/**
 * A new Response for each call, since a body can be read only once.
 */
const repondre = (statut: number, corps: unknown = null) =>
  envoi.mockImplementation(async () => new Response(JSON.stringify(corps), { status: statut }));

test('a newer build is found at the start, put off, downloaded, and gone when withdrawn', async () => {
  const { result } = renderHook(useMiseAJour, DANS_L_APPLI);
  repondre(200, MANIFESTE);
  const lancement = renderHook(useVerificationAuLancement, DANS_L_APPLI);
  lancement.rerender({});
  await act(async () => {});
  expect(envoi.mock.calls.map(([adresse]) => adresse)).toEqual(['https://a.example/appli/version']);
  expect(result.current).toMatchObject({ disponible: true, rappel: true, numero: 42 });

  act(() => result.current.fermer());
  expect(result.current).toMatchObject({ disponible: true, rappel: false });

  const ouvrir = jest.spyOn(Linking, 'openURL').mockResolvedValueOnce(true);
  expect(await result.current.telecharger()).toBe(true);
  expect(ouvrir).toHaveBeenCalledWith('https://a.example/telechargements/zembrio.apk');
  ouvrir.mockRejectedValueOnce(new Error('aucun navigateur'));
  expect(await result.current.telecharger()).toBe(false);

  // A failure changes nothing that is known.
  const connu = await lire('zr.miseajour.v1');
  expect(connu).toMatchObject({ manifeste: MANIFESTE, fermeePour: 42 });
  for (const [statut, corps] of [
    [500, null],
    [200, { ...MANIFESTE, versionCode: 0 }],
  ] as const) {
    // Both answers throw before anything is stored: 500 is not ok, and a versionCode of 0 makes
    // the manifest unreadable.
    repondre(statut, corps);
    expect(await act(() => result.current.verifierMaintenant())).toBe('echec');
    expect(result.current).toMatchObject({ verification: 'echec', manifeste: MANIFESTE });
    expect(await lire('zr.miseajour.v1')).toEqual(connu);
  }

  // A 404 counts as a successful check. It empties the manifest but leaves 42 as the version put
  // off, since only the fields given are replaced.
  repondre(404);
  expect(await act(() => result.current.verifierMaintenant())).toBe('repos');
  expect(result.current).toMatchObject({ disponible: false, verification: 'repos' });
  expect(await lire('zr.miseajour.v1')).toMatchObject({ manifeste: null, fermeePour: 42 });
});
