/*
 * Runs the real session code against the provider that `lancerIdentite` starts, with the browser
 * and `fetch` replaced. `navigateur` plays the sign-in page, and `reseau` passes requests on until
 * a test cuts, alters or holds them. A test signs in, moves the clock or disturbs a request, then
 * compares the state from `lire`, the stored vault and the provider's verdict on a refresh token.
 * The provider must be running, with its address in the environment, before the session module is
 * loaded.
 */
import { waitFor } from '@testing-library/react-native';
import * as SecureStore from 'expo-secure-store';
import * as WebBrowser from 'expo-web-browser';
import { creerNavigateur, fetchNode, lancerIdentite } from '../../../testing/identiteEssai';

jest.mock('../configuration', () => ({
  configuration: { scheme: 'zembrio-dev', identite: process.env.ZEMBRIO_IDENTITE },
}));
jest.mock('expo-web-browser');

let identite: Awaited<ReturnType<typeof lancerIdentite>>;
let creerSession: typeof import('./creerSession').creerSession;
let creerNotifications: typeof import('../notifications/creerNotifications').creerNotifications;
beforeAll(async () => {
  identite = await lancerIdentite();
  // The app's configuration is read once, and names the provider.
  process.env.ZEMBRIO_IDENTITE = identite.adresse;
  // Loaded here and not by an import at the top: the provider's address is built while the modules
  // load, and without the variable it would be just `/realms/tessaly`.
  ({ creerSession } = jest.requireActual('./creerSession'));
  ({ creerNotifications } = jest.requireActual('../notifications/creerNotifications'));
}, 60_000);
afterAll(() => identite.arreter());

let navigateur: ReturnType<typeof creerNavigateur>;
let reseau: jest.MockedFunction<typeof fetch>;
beforeEach(async () => {
  navigateur = creerNavigateur();
  reseau = jest.fn(fetchNode);
  globalThis.fetch = reseau;
  jest.mocked(WebBrowser.openAuthSessionAsync).mockImplementation(async (page) => ({
    type: 'success',
    url: await navigateur.ouvrir(page),
  }));
  // The store outlives a test, and erasing the vault leaves the mark of a pending sign-out, so
  // both keys are removed.
  await SecureStore.deleteItemAsync('session.tessaly');
  await SecureStore.deleteItemAsync('session.deconnexion_attente');
});
afterEach(() => jest.restoreAllMocks());

const coffre = () => SecureStore.getItemAsync('session.tessaly');
const attente = () => SecureStore.getItemAsync('session.deconnexion_attente');

/** Starts the app. */
async function ouvrir() {
  const notifier = jest.fn();
  // Each call creates a new session over the same secure store, so a second call in one test plays
  // a restart of the app. The state spread into the result is that of the start; later changes are
  // seen only through `lire`.
  const session = creerSession({ notifier, marquerTypeLu: jest.fn() });
  await session.demarrer();
  return { session, notifier, lire: session.lire, ...session.lire() };
}

async function connecte() {
  const appli = await ouvrir();
  expect(await appli.connecter()).toBe('ok');
  return appli;
}

function avancer(minutes: number) {
  // `new Date()` does not go through the spy, so each call counts from the real time and calls do
  // not add up: 5 and then 0 ends at the present. The mocked clock also stands still until the
  // next call.
  jest.spyOn(Date, 'now').mockReturnValue(new Date().getTime() + minutes * 60_000);
}

function couper() {
  reseau.mockRejectedValue(new TypeError('Network request failed'));
}

/** Does this once an answer has reached the phone, and before the app reads it. */
function avantReponse(chemin: string, agir: (reponse: Response) => unknown) {
  reseau.mockImplementation(async (adresse, options) => {
    const reponse = await fetchNode(adresse, options);
    if (String(adresse).endsWith(chemin)) {
      // The plain network is put back before `agir` runs. Only the first matching request is held,
      // and those that `agir` itself causes pass freely.
      reseau.mockImplementation(fetchNode);
      await agir(reponse);
    }
    return reponse;
  });
}

/** What the provider makes of a refresh token. */
async function presenter(jeton: string): Promise<number> {
  // This is itself a refresh, so it uses up the token shown: 200 means that the provider still
  // honoured it, 400 that it did not. It goes through `fetchNode` and is thus untouched by what a
  // test does to `reseau`.
  const corps = { grant_type: 'refresh_token', client_id: 'zembrio-app-dev', refresh_token: jeton };
  const body = new URLSearchParams(corps).toString();
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
  const jetons = `${identite.adresse}/realms/tessaly/token`;
  return (await fetchNode(jetons, { method: 'POST', headers, body })).status;
}

const jetonGarde = async (): Promise<string> => JSON.parse((await coffre())!).refresh_token;

test('a user signs in, and the app knows her by her tokens', async () => {
  navigateur.compte = 'elodie';
  const { lire } = await connecte();
  expect(lire()).toMatchObject({
    etat: 'connecte',
    enCours: false,
    utilisateur: {
      sub: 'elodie',
      nom: 'Élodie Mbuyi',
      email: 'elodie@zembrio.example',
      details: { prenom: 'Élodie', nomFamille: 'Mbuyi', identifiant: 'elodie', emailVerifie: true },
    },
  });
});

test('an administrator keeps her role past the end of its token, until a new one lacks it', async () => {
  navigateur.compte = 'elodie';
  const { lire, session } = await connecte();
  avancer(10);
  couper();
  session.revenir();
  // Ten minutes on and offline, no usable token can be had, yet the role read from the last one
  // must remain.
  expect(await lire().jetonAcces()).toBeNull();
  expect(lire().aLeRole('zembrio-admin')).toBe(true);

  reseau.mockImplementation(async (adresse, options) => {
    const reponse = await fetchNode(adresse, options);
    if (!String(adresse).endsWith('/token')) return reponse;
    // The middle part carries her subject and no roles, so this refresh succeeds and takes the
    // role away.
    const sansRole = `e30.${Buffer.from('{"sub":"elodie"}').toString('base64url')}.x`;
    const { headers } = reponse;
    return Response.json({ ...(await reponse.json()), access_token: sansRole }, { headers });
  });
  expect(await lire().jetonAcces()).not.toBeNull();
  expect(lire()).toMatchObject({ etat: 'connecte', utilisateur: { sub: 'elodie', roles: [] } });
});

test.each([
  ['the provider', '/.well-known/openid-configuration'],
  ['the exchange of the code', '/token'],
])('a sign-in gives up after fifteen seconds without an answer from %s', async (_, chemin) => {
  const { lire, connecter } = await ouvrir();
  // Node's own network code relies on these three, and the requests before the blocked one must
  // still be answered while the clock is faked.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const demandee = new Promise<void>((resolve) => {
    reseau.mockImplementation((adresse, options) => {
      if (!String(adresse).endsWith(chemin)) return fetchNode(adresse, options);
      resolve();
      // This promise ignores its signal and never settles, so the sign-in has to stop waiting by
      // itself.
      return new Promise(() => {});
    });
  });
  const issue = connecter();
  // The clock moves only once the blocked request has left; the steps before it take no fake time.
  await demandee;
  await jest.advanceTimersByTimeAsync(14_999);
  expect(lire().enCours).toBe(true);
  await jest.advanceTimersByTimeAsync(1);
  jest.useRealTimers();
  expect(await issue).toBe('erreur');
  expect(lire()).toMatchObject({ etat: 'invite', enCours: false });
});

test('a phone whose clock runs ahead signs in all the same', async () => {
  // Elsewhere five minutes are enough to pass a token's end, so a phone twenty minutes ahead could
  // take a fresh token for an expired one.
  avancer(20);
  const { lire } = await connecte();
  expect(lire().utilisateur?.nom).toBe('Awa Ilunga');
  expect(await lire().jetonAcces()).toEqual(expect.any(String));
});

test('after a start without network she is still signed in, and known once it is back', async () => {
  await connecte();
  couper();
  // The vault gives back only a refresh token. The restarted app therefore knows that somebody is
  // signed in, but learns her name only when the provider answers.
  const { session, lire, notifier } = await ouvrir();
  expect(await lire().jetonAcces()).toBeNull();
  expect(lire()).toMatchObject({ etat: 'connecte', utilisateur: null });

  reseau.mockImplementation(fetchNode);
  session.revenir();
  expect(await lire().jetonAcces()).toEqual(expect.any(String));
  expect(lire().utilisateur?.nom).toBe('Awa Ilunga');
  expect(notifier).not.toHaveBeenCalled();
});

test('all who ask for a token near its end share one refresh', async () => {
  const { jetonAcces } = await connecte();
  const ancien = await jetonAcces();
  avancer(4.5);
  const [un, deux] = await Promise.all([jetonAcces(), jetonAcces()]);
  expect(un).toBe(deux);
  expect(un).not.toBe(ancien);
  // Two refreshes with one token would have made the provider take back everything that came of
  // it, so a 200 here shows that a single one was sent.
  expect(await presenter(await jetonGarde())).toBe(200);
});

test('a refusal by the provider ends the session, and the user is told', async () => {
  const { lire, notifier } = await connecte();
  // Somebody else used the token: the provider takes back all that came of it.
  const vole = await jetonGarde();
  await presenter(vole);
  avancer(5);
  expect(await lire().jetonAcces()).toBeNull();
  expect(lire()).toMatchObject({ etat: 'expiree', utilisateur: null });
  expect(await coffre()).toBeNull();
  // The whole list of calls is compared, so a second message about the same end would fail the
  // test.
  expect(notifier.mock.calls).toEqual([
    [
      expect.objectContaining({
        cle: expect.stringMatching(/^session_expiree:/),
        lien: '/moi/compte',
      }),
      { systeme: true },
    ],
  ]);
});

test('once she has signed in again, no message asks for it any more', async () => {
  const notifications = creerNotifications();
  await notifications.demarrer();
  const { notifier } = notifications.lire();
  const message = { projetId: null, lien: null, source: 'locale' } as const;
  // Two unread messages of different types: signing in must mark the first as read and leave the
  // second alone.
  notifier({ ...message, cle: 'a', type: 'session_expiree', message: { cle: 'reconnecte_toi' } });
  notifier({ ...message, cle: 'b', type: 'info', message: { cle: 'info_generale' } });
  expect(await creerSession(notifications.lire()).lire().connecter()).toBe('ok');
  const nonLues = notifications.lire().liste.filter(({ lueLe }) => lueLe === null);
  expect(nonLues.map(({ cle }) => cle)).toEqual(['b']);
});

// Neither answer is a refusal of the token: the first is a failure of the server, the second a
// success that holds no tokens. The vault must stay as it was, character for character, so that a
// later refresh can succeed.
test.each([
  ['is out of order', 503, { error: 'temporarily_unavailable' }],
  ['is hidden by a page of the network', 200, {}],
])('a provider that %s ends no session', async (_, status, corps) => {
  const { lire } = await connecte();
  const garde = await coffre();
  avancer(5);
  reseau.mockImplementation(async (adresse, options) =>
    String(adresse).endsWith('/token')
      ? new Response(JSON.stringify(corps), { status })
      : fetchNode(adresse, options),
  );
  expect(await lire().jetonAcces()).toBeNull();
  expect(lire().etat).toBe('connecte');
  expect(await coffre()).toBe(garde);
});

test('a lifetime that cannot be read is that of the token itself', async () => {
  const { jetonAcces } = await connecte();
  avancer(5);
  reseau.mockImplementation(async (adresse, options) => {
    const reponse = await fetchNode(adresse, options);
    return String(adresse).endsWith('/token')
      ? Response.json({ ...(await reponse.json()), expires_in: 'bientôt' })
      : reponse;
  });
  await jetonAcces();
  // This takes the clock from five minutes ahead back to the present, with the token obtained in
  // between still in use.
  avancer(0);
  expect(await jetonAcces()).toEqual(expect.any(String));
  expect(await presenter(await jetonGarde())).toBe(200);
});

describe('a refresh that a sign-out overtakes brings nobody back', () => {
  test('before its answer is read', async () => {
    const { lire, jetonAcces, deconnecter } = await connecte();
    avancer(5);
    // The sign-out is awaited in full while the answer is held, so the app reads new tokens for a
    // session that is already gone.
    avantReponse('/token', deconnecter);
    expect(await jetonAcces()).toBeNull();
    expect(lire().etat).toBe('invite');
    expect(await coffre()).toBeNull();
  });

  test('while the vault is written', async () => {
    const { lire, jetonAcces, deconnecter } = await connecte();
    avancer(5);
    const { setItemAsync } = SecureStore;
    let sortie: Promise<void> | undefined;
    jest.spyOn(SecureStore, 'setItemAsync').mockImplementationOnce((cle, texte) => {
      // The sign-out must not be awaited here: its erase waits in the vault's queue for this very
      // write, and the two would block each other. It is awaited after the refresh instead.
      sortie = deconnecter();
      return setItemAsync(cle, texte);
    });
    expect(await jetonAcces()).toBeNull();
    await sortie;
    expect(lire().etat).toBe('invite');
    expect(await coffre()).toBeNull();
  });
});

test('a refresh that is refused too late leaves the next user signed in', async () => {
  const { lire, jetonAcces, deconnecter, connecter } = await connecte();
  // Using the token up beforehand makes the app's own refresh a refused one.
  await presenter(await jetonGarde());
  avancer(5);
  // While the refusal is held back, the first user leaves and another signs in. The refusal
  // concerns only the session that asked, so the new user's state and stored token must survive
  // it.
  avantReponse('/token', async () => {
    await deconnecter();
    navigateur.compte = 'elodie';
    expect(await connecter()).toBe('ok');
  });
  await jetonAcces();
  expect(lire().utilisateur?.sub).toBe('elodie');
  expect(await presenter(await jetonGarde())).toBe(200);
});

describe('a sign-in that does not end well is taken back', () => {
  /** The refresh token that came, once the app has asked the provider to forget it. */
  async function jetonRepris(): Promise<string> {
    const reponse = (chemin: string) => {
      // Jest keeps calls and results at the same index, so the place of the address in `calls`
      // leads to the answer it got.
      const rang = reseau.mock.calls.findIndex(([adresse]) => String(adresse).endsWith(chemin));
      expect(rang).not.toBe(-1);
      return reseau.mock.results[rang]!.value as Promise<Response>;
    };
    // The request to revoke may leave after `connecter` has returned, hence the wait. Its answer
    // is awaited too, so that the provider has dealt with it before the token is presented.
    await waitFor(() => reponse('/revocation'));
    await reponse('/revocation');
    return (await recu).refresh_token;
  }
  let recu: Promise<{ refresh_token: string }>;
  const lireReponse = (agir: () => unknown) => (reponse: Response) => {
    // A body can be read only once and the app still needs it, so the test reads a clone. It does
    // so before `agir`, which may end the sign-in.
    recu = reponse.clone().json();
    agir();
  };

  test('when the user gives up while the code is exchanged', async () => {
    const { lire, connecter, annuler } = await ouvrir();
    avantReponse('/token', lireReponse(annuler));
    expect(await connecter()).toBe('annule');
    expect(await presenter(await jetonRepris())).toBe(400);
    expect(lire()).toMatchObject({ etat: 'invite', enCours: false });
    expect(await coffre()).toBeNull();
  });

  test.each(['annuler', 'deconnecter'] as const)('when %s comes as it is kept', async (geste) => {
    const { lire, connecter, ...gestes } = await ouvrir();
    avantReponse(
      '/token',
      lireReponse(() => {}),
    );
    const { setItemAsync } = SecureStore;
    jest.spyOn(SecureStore, 'setItemAsync').mockImplementationOnce((cle, texte) => {
      // Started in the middle of the write and not awaited, since a sign-out has to wait for that
      // write to end.
      void gestes[geste]();
      return setItemAsync(cle, texte);
    });
    expect(await connecter()).toBe('annule');
    expect(await presenter(await jetonRepris())).toBe(400);
    expect(lire().etat).toBe('invite');
    expect(await coffre()).toBeNull();
  });

  test('when the phone does not keep it', async () => {
    const { lire, connecter } = await ouvrir();
    avantReponse(
      '/token',
      lireReponse(() => {}),
    );
    // The write claims to succeed without keeping anything. The read-back then differs, and the
    // sign-in ends as an error and not as a cancellation.
    jest.spyOn(SecureStore, 'setItemAsync').mockResolvedValueOnce();
    expect(await connecter()).toBe('erreur');
    expect(await presenter(await jetonRepris())).toBe(400);
    expect(lire().etat).toBe('invite');
  });

  test('and leaves alone the one that follows', async () => {
    const { lire, connecter, annuler } = await ouvrir();
    avantReponse('/token', async (reponse) => {
      lireReponse(annuler)(reponse);
      // One turn of the event loop lets the cancellation take effect before the next sign-in
      // begins. The first exchange's answer is still held until that second sign-in is complete.
      await new Promise(setImmediate);
      expect(await connecter()).toBe('ok');
    });
    expect(await connecter()).toBe('annule');
    expect(await presenter(await jetonRepris())).toBe(400);
    expect(lire().etat).toBe('connecte');
    // The revocation must have reached the first token only: the one now in the vault still works.
    expect(await presenter(await jetonGarde())).toBe(200);
  });
});

test('a page closed by the user leaves nothing', async () => {
  const { lire, connecter } = await ouvrir();
  const retour = { type: WebBrowser.WebBrowserResultType.DISMISS };
  jest.mocked(WebBrowser.openAuthSessionAsync).mockResolvedValueOnce(retour);
  expect(await connecter()).toBe('annule');
  expect(lire()).toMatchObject({ etat: 'invite', enCours: false });
  expect(await coffre()).toBeNull();
});

test('until the provider knows of a sign-out, the next sign-in asks who is there', async () => {
  const { lire, connecter, deconnecter } = await connecte();
  expect(await connecter()).toBe('ok');
  // The browser knew her.
  expect(navigateur.questions).toBe(1);

  couper();
  await deconnecter();
  expect(lire().etat).toBe('invite');
  // The phone forgets her at once, even offline; the mark records that the provider has not been
  // told.
  expect([await coffre(), await attente()]).toEqual([null, '1']);

  reseau.mockImplementation(fetchNode);
  expect(await connecter()).toBe('ok');
  // The browser could still have passed her through without a question, as it did before. The mark
  // forces one, hence 2, and is gone after the sign-in.
  expect([navigateur.questions, await attente()]).toEqual([2, null]);

  await deconnecter();
  expect(await attente()).toBeNull();
  expect(await connecter()).toBe('ok');
  // This sign-out reached the provider and left no mark, yet the question comes again.
  expect(navigateur.questions).toBe(3);
});

test('after a sign-out without a network somebody else can sign in', async () => {
  const { lire, connecter, deconnecter } = await connecte();
  couper();
  await deconnecter();
  reseau.mockImplementation(fetchNode);
  // The browser was last used by the first account, which must not be brought back in place of
  // this one.
  navigateur.compte = 'elodie';
  expect(await connecter()).toBe('ok');
  expect(lire().utilisateur?.sub).toBe('elodie');
});

test('a sign-in asked for during a sign-out comes after it', async () => {
  const { lire, connecter, deconnecter } = await connecte();
  const sortie = deconnecter();
  expect(await connecter()).toBe('ok');
  await sortie;
  expect(lire().etat).toBe('connecte');
  // The count proves the order: had the sign-in run first, the browser would have known her and
  // the count would have stayed at 1.
  expect(navigateur.questions).toBe(2);
  expect(await presenter(await jetonGarde())).toBe(200);
});

test('a sign-in that the phone does not forget is told', async () => {
  const { lire, oublier } = await connecte();
  // The erase resolves without removing anything, so reading the key back is what reveals the
  // failure. The state becomes `invite` all the same, and a second `oublier` can finish the work
  // once the store obeys.
  jest.spyOn(SecureStore, 'deleteItemAsync').mockResolvedValue();
  await expect(oublier()).rejects.toThrow('coffre: non effacé (session.tessaly)');
  expect(lire().etat).toBe('invite');

  jest.mocked(SecureStore.deleteItemAsync).mockRestore();
  await oublier();
  expect(await coffre()).toBeNull();
});
