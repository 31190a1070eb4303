/*
 * Exercises the server calls against a spied `fetch`, so nothing leaves for the network: each test
 * sets what `fetch` gives back, calls one function and checks the value, the error or the request.
 * Fake timers let the time limits be reached at once, and a check after each test shows that no
 * limit was left running. `jamais` plays a request that stays open until its signal ends it, and
 * `coupee` an answer whose body is lost.
 */
import { CHAMPS_LECTURE } from '../../engine/papers/champsLecture';
import { chargerCatalogue, extraire, extraireImage, rediger, transcrire } from './serveur';

// This address ends with a slash and `BASE` does not. The first catalogue row expects the token
// all the same, so the two must count as one server.
jest.mock('../configuration', () => ({
  configuration: { serveur: 'https://api.zembrio.example/' },
}));

const BASE = 'https://api.zembrio.example';
const PHOTO = { image: { base64: 'AAAA', mimeType: 'image/jpeg' }, nature: 'recu' } as const;

const envoi = jest.spyOn(globalThis, 'fetch');
beforeEach(() => {
  jest.useFakeTimers();
  envoi.mockReset();
});
// `avecDelai` clears its timer in a `finally`, so the count is back to zero after an answer, a
// failure or a cancellation alike.
afterEach(() => expect(jest.getTimerCount()).toBe(0));

/** As the phone does: the request ends when its signal says so. */
function jamais({ signal }: RequestInit): Promise<never> {
  return new Promise((_, reject) => {
    const arreter = () => reject(new Error('interrompu'));
    // A signal that has already aborted fires no new event, so the listener alone would leave this
    // promise pending.
    if (signal?.aborted) arreter();
    signal?.addEventListener('abort', arreter);
  });
}

function reponse(corps: string, status = 200): Response {
  return new Response(corps, { status });
}

/** An answer whose end never came. */
function coupee(): Response {
  return Object.assign(reponse(''), {
    // The name of the error matters: a `SyntaxError` would be read as "inconnue", while any other
    // one counts as a lost connection.
    json: () => Promise.reject(new TypeError('Failed to fetch')),
  });
}

// The token needs the same scheme and the same host: the fourth address merely begins with `BASE`,
// which a comparison of prefixes would let through. Drafts need both the flag and a token that may
// be sent, so the third row asks for them in vain.
test.each([
  [BASE, true, 'jeton', '?brouillons=1', 'Bearer jeton'],
  [BASE, false, 'jeton', '', 'Bearer jeton'],
  [BASE, true, null, '', undefined],
  ['https://api.zembrio.example.ailleurs.example', true, 'jeton', '', undefined],
  ['http://api.zembrio.example', true, 'jeton', '', undefined],
  ['http://localhost:8787', true, 'jeton', '', undefined],
])('the catalogue of %s, drafts %p, token %p', async (base, brouillons, jeton, suite, attendu) => {
  envoi.mockResolvedValue(reponse('{"offres":[]}'));
  expect(await chargerCatalogue(base, brouillons, jeton)).toEqual({ offres: [] });
  const [adresse, demande] = envoi.mock.lastCall!;
  expect(adresse).toBe(`${base}/financement${suite}`);
  expect(new Headers(demande?.headers).get('Authorization')).toBe(attendu ?? null);
});

// The server's own words win when `erreur` is a string; otherwise the status makes the message.
// The page with status 200 fails earlier, in `json()`, before the status is looked at.
test.each([
  ['{"erreur":"Vocal illisible"}', 400, 'Vocal illisible'],
  ['{"erreur":null}', 502, 'erreur 502'],
  ['null', 500, 'erreur 500'],
  ['<html>', 200, 'JSON'],
])('an answer %s with status %i fails with "%s"', async (corps, statut, message) => {
  envoi.mockResolvedValue(reponse(corps, statut));
  await expect(transcrire(BASE, 'AAAA', 'audio/mp4', 'fr')).rejects.toThrow(message);
});

const ecrire = () => transcrire(BASE, 'AAAA', 'audio/mp4', 'fr');
const comprendre = () =>
  extraire(BASE, 'Je vends du pain.', [{ variable: 'nom', type: 'texte', description: '' }]);
const reecrire = () => rediger(BASE, { titre: '', texte: '', consignes_ia: '', recit: '' });

// `toEqual` passes over keys whose value is undefined, so `{}` also matches a result whose two
// texts are both undefined.
test.each<[string, () => Promise<object>, string, object]>([
  ['a written recording', ecrire, '{"texte_fr":"Du pain","autre":1}', { texte_fr: 'Du pain' }],
  ['a recording', ecrire, '{"texte_fr":{"fr":"Du pain"},"texte_original":["x"]}', {}],
  ['a recording', ecrire, 'null', {}],
  ['a story', comprendre, '{"valeurs":{"nom":{"fr":"Le pain"}}}', { valeurs: {} }],
  ['a story', comprendre, '"ok"', { valeurs: {} }],
  ['a section', reecrire, '{"source":"ia","texte":{"fr":"Du pain"}}', { source: 'ia' }],
])('of what comes back for %s, only what can serve is read: %#', async (_, appeler, corps, lu) => {
  envoi.mockResolvedValue(reponse(corps));
  expect(await appeler()).toEqual(lu);
});

test.each([
  ['a recording', 60_000, () => transcrire(BASE, 'AAAA', 'audio/mp4', 'fr')],
  ['the catalogue', 15_000, () => chargerCatalogue(BASE, false, null)],
])('%s is given up after %i ms', async (_, delai, appeler) => {
  envoi.mockImplementation((_adresse, demande) => jamais(demande!));
  const echec = jest.fn();
  const appel = appeler().catch(echec);
  // One millisecond short of the limit the call must still be pending: a shorter limit fails here,
  // a longer one after the next step.
  await jest.advanceTimersByTimeAsync(delai - 1);
  expect(echec).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  await appel;
  expect(echec).toHaveBeenCalled();
});

describe('the reading of a photo', () => {
  test('asks for the fields of its nature', async () => {
    envoi.mockResolvedValue(reponse('{"lecture":{}}'));
    expect(await extraireImage(BASE, PHOTO)).toEqual({ lecture: {} });
    const champs = JSON.parse(JSON.stringify(CHAMPS_LECTURE.recu));
    expect(JSON.parse(String(envoi.mock.lastCall?.[1]?.body))).toEqual({ ...PHOTO, champs });
  });

  // A null status means that no answer came, and the message then has no third part. The last two
  // rows both have status 200 and differ only in how the body fails: unreadable text, or a cut
  // connection.
  test.each([
    ['hors_reseau', null, () => Promise.reject(new TypeError('réseau'))],
    ['invalide', 400, async () => reponse('', 400)],
    ['trop_lourd', 413, async () => reponse('', 413)],
    ['format', 415, async () => reponse('', 415)],
    ['trop_de_lectures', 429, async () => reponse('', 429)],
    ['indisponible', 502, async () => reponse('', 502)],
    ['inconnue', 404, async () => reponse('', 404)],
    ['inconnue', 200, async () => reponse('<html>')],
    ['hors_reseau', 200, async () => coupee()],
  ])('fails with "%s" and status %p', async (code, statut, repondre) => {
    envoi.mockImplementation(repondre);
    await expect(extraireImage(BASE, PHOTO)).rejects.toMatchObject({
      name: 'ErreurLecture',
      message: statut ? `lecture:${code}:${statut}` : `lecture:${code}`,
    });
  });

  test('is given up after a minute, also when the answer has begun', async () => {
    envoi.mockImplementationOnce((_adresse, demande) => jamais(demande!));
    // The expectation is attached before the clock moves, so that the rejection finds a handler.
    // Both calls start at the same fake time, and one advance of 60,000 ms ends them both.
    const sansReponse = expect(extraireImage(BASE, PHOTO)).rejects.toThrow(/^lecture:delai$/);
    envoi.mockImplementationOnce(async (_adresse, demande) =>
      Object.assign(reponse(''), { json: () => jamais(demande!) }),
    );
    const commencee = expect(extraireImage(BASE, PHOTO)).rejects.toThrow(/^lecture:delai:200$/);
    await jest.advanceTimersByTimeAsync(60_000);
    await Promise.all([sansReponse, commencee]);
  });

  test('is cancelled by its caller, also before it has left', async () => {
    envoi.mockImplementation((_adresse, demande) => jamais(demande!));
    const annulation = new AbortController();
    // The caller's signal can outlive the request, so the listener put on it has to be taken off
    // again.
    const oubli = jest.spyOn(annulation.signal, 'removeEventListener');
    const enRoute = extraireImage(BASE, PHOTO, annulation.signal);
    annulation.abort();
    await expect(enRoute).rejects.toThrow(/^lecture:annule$/);
    expect(oubli).toHaveBeenCalled();
    await expect(extraireImage(BASE, PHOTO, annulation.signal)).rejects.toThrow(/^lecture:annule$/);
  });
});
