/*
 * Compares what the vault's functions return with what they leave in the secure store, which
 * `contenu` reads directly. Each test starts from an emptied vault, and spies that make the store
 * fail silently are removed after each one.
 */
import * as SecureStore from 'expo-secure-store';
import {
  ecrireCoffre,
  etatARafraichir,
  expireeSansRenouvellement,
  lireCoffre,
  viderCoffre,
  viderCoffreAuMieux,
} from './coffre';

const CLE = 'session.tessaly';
const session = {
  access_token: 'secret',
  refresh_token: 'r1',
  id_token: 'identite',
  expire_le: '2026-01-01T00:00:00.000Z',
};
const contenu = () => SecureStore.getItemAsync(CLE);

beforeEach(viderCoffre);
afterEach(() => jest.restoreAllMocks());

test('the phone keeps the refresh token and nothing else', async () => {
  await ecrireCoffre(session);
  expect(await contenu()).toBe('{"v":2,"refresh_token":"r1"}');
  const lue = await lireCoffre();
  expect(lue).toEqual(etatARafraichir('r1'));
  expect(Date.parse(lue?.expire_le ?? '')).toBe(0);

  // Without a refresh token there is nothing to keep, so this write becomes an erase.
  await ecrireCoffre({ ...session, refresh_token: null });
  expect(await contenu()).toBeNull();
});

test('an older vault is read and rewritten without its other tokens', async () => {
  await SecureStore.setItemAsync(CLE, JSON.stringify(session));
  expect(await lireCoffre()).toEqual(etatARafraichir('r1'));
  expect(await contenu()).toBe('{"v":2,"refresh_token":"r1"}');
});

// The first two texts are not JSON, `null` has no field to read, and the last two hold an empty or
// non-string token. With no session read, nothing is rewritten.
test.each(['', 'r1', 'null', '{"refresh_token":""}', '{"refresh_token":7}'])(
  'a vault that holds %j means signed out, and is left alone',
  async (texte) => {
    await SecureStore.setItemAsync(CLE, texte);
    expect(await lireCoffre()).toBeNull();
    expect(await contenu()).toBe(texte);
  },
);

test('a sign-out asked for during a write has the last word', async () => {
  // Neither call is awaited before the other is made. The write still passes its own read-back,
  // because the erase waits for it to finish.
  const ecriture = ecrireCoffre(session);
  const effacement = viderCoffre();
  await expect(ecriture).resolves.toBeUndefined();
  await effacement;
  expect(await contenu()).toBeNull();
});

test('what the secure store does not do is told', async () => {
  // The store reports success but keeps nothing, which only the read-back can notice.
  jest.spyOn(SecureStore, 'setItemAsync').mockResolvedValue(undefined);
  await expect(ecrireCoffre(session)).rejects.toThrow('coffre: relecture différente');

  jest.restoreAllMocks();
  await ecrireCoffre(session);
  jest.spyOn(SecureStore, 'deleteItemAsync').mockResolvedValue(undefined);
  const message = 'coffre: non effacé (session.tessaly)';
  await expect(viderCoffre()).rejects.toThrow(message);
  await expect(ecrireCoffre({ ...session, refresh_token: null })).rejects.toThrow(message);
  await viderCoffreAuMieux();
});

test('a session ends for good only when nothing can renew it', () => {
  const fin = Date.parse(session.expire_le);
  expect(expireeSansRenouvellement(session, fin + 1)).toBe(false);
  // The end itself already counts as expired; one millisecond earlier does not.
  expect(expireeSansRenouvellement({ ...session, refresh_token: null }, fin)).toBe(true);
  expect(expireeSansRenouvellement({ ...session, refresh_token: null }, fin - 1)).toBe(false);
  expect(expireeSansRenouvellement(null)).toBe(false);
});
