/*
 * Follows recordings from the phone to the server and back as texts for the user to check. Each
 * test starts from a stored project with two recordings. A request to the server stays open, as a
 * function in a list, until the test answers it with a text or a failure. The clock is moved by
 * hand, so the tests can check to the millisecond when the next request leaves, and the length of
 * the list tells how many were made.
 */
import { VOCAL_EN_ATTENTE } from '../../engine/formulas/reponses';
import { CLE_PROJET_ACTIF, cleProjet } from './projets';
import type { Dossier } from './creerDossier';
import { creerTelephone, type TelephoneEssai } from '../../../testing/telephoneEssai';

const URIS = ['file:///vocaux/vocal-1.m4a', 'file:///vocaux/vocal-2.m4a'];
const DATE = '2026-01-01T00:00:00.000Z';

let telephone: TelephoneEssai;
let dossier: Dossier;
/** The server's answers to the requests made. */
let demandes: ((texte: string | null) => void)[];

/** A project whose name waits to be written, and whose story is to be replaced. */
beforeEach(async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  telephone = creerTelephone();
  demandes = [];
  for (const uri of URIS) telephone.enregistrements.add(uri);
  // Written before the start below, which has to find the project and its recordings in storage.
  telephone.ecrireJson(cleProjet('a'), {
    modeleId: 'boulangerie',
    reponses: { q_nom_projet: VOCAL_EN_ATTENTE, q_recit: 'Je fais du pain.' },
    vocaux: { q_nom_projet: URIS[0], q_recit: URIS[1] },
    remplacements: ['q_recit'],
    textesIA: { resume: 'Un texte.' },
    modifieLe: DATE,
  });
  telephone.ecrireJson(CLE_PROJET_ACTIF, 'a');
  dossier = telephone.demarrer({
    transcrire: () =>
      new Promise((resolve, reject) => {
        // A null text makes the request fail as it would offline; anything else, even an empty
        // text, is an answer.
        demandes.push((texte) =>
          texte === null ? reject(new Error('hors ligne')) : resolve({ texte_original: texte }),
        );
      }),
  });
  await telephone.calmer();
});
afterEach(() => jest.useRealTimers());

async function repondre(texte: string | null): Promise<void> {
  // Answers the latest request. If that one has already been answered, a second answer has no
  // effect, as a promise settles once.
  demandes.at(-1)?.(texte);
  await telephone.calmer();
}

async function passer(force = false): Promise<void> {
  // Forced, it stands for the user asking for another try; otherwise for the app being woken.
  if (force) dossier.operations.reessayerVocaux();
  else dossier.relancer();
  await telephone.calmer();
}

test('recordings are written one after the other, for the user to check', async () => {
  expect(dossier.lire().etatVocaux).toMatchObject({
    enAttente: ['q_nom_projet', 'q_recit'],
    remplacements: ['q_recit'],
  });
  await passer();
  // Neither pass may send anything more while the first request is open, not even the forced one.
  await passer(true);
  expect(demandes).toHaveLength(1);
  await repondre(' Le bon pain ');
  await repondre('');
  // The spaces around a text are cut. An empty text is still a proposition, so its question waits
  // to be checked like the other.
  expect(dossier.lire().propositions).toEqual({ q_nom_projet: 'Le bon pain', q_recit: '' });
  expect(dossier.lire().etatVocaux).toMatchObject({
    enAttente: [],
    aVerifier: ['q_nom_projet', 'q_recit'],
    probleme: false,
  });
  expect(telephone.notifications).toEqual([
    'vocal_transcrit:a:q_nom_projet:vocal-1.m4a',
    'vocal_transcrit:a:q_recit:vocal-2.m4a',
  ]);
  // Once she has checked it, its message calls her no more.
  dossier.operations.cloreVocal('q_nom_projet');
  expect(telephone.notifications).toEqual(['vocal_transcrit:a:q_recit:vocal-2.m4a']);
});

test('passes are 20 seconds apart, and a recording that fails six times waits for the user', async () => {
  const attendre = async (ms: number) => {
    jest.advanceTimersByTime(ms);
    await telephone.calmer();
    return demandes.length;
  };
  // Leaves a single recording, so that every request counted below is a try of the same one.
  dossier.operations.cloreVocal('q_recit');
  await passer();
  for (let essai = 1; essai <= 6; essai += 1) {
    expect(demandes).toHaveLength(essai);
    await repondre(null);
    expect(dossier.lire().etatVocaux.probleme).toBe(true);
    await attendre(5000);
    await passer();
    // 5000 and 14 999 make 19 999 ms since the failure: still no new request, and the pass asked
    // for in between has not brought it forward. One more millisecond completes the 20 seconds.
    expect(await attendre(14_999)).toBe(essai);
    await attendre(1);
  }
  expect(demandes).toHaveLength(6);
  expect(dossier.lire().etatVocaux.probleme).toBe(true);
  // The limit of six holds for the tries that the app makes by itself; the user's own request goes
  // beyond it.
  await passer(true);
  expect(demandes).toHaveLength(7);
});

test('what failed is tried again by itself, six times in all', async () => {
  dossier.operations.cloreVocal('q_recit');
  await passer();
  // The seventh turn finds no new request: it answers the sixth again, which changes nothing, and
  // the count stays at six.
  for (let essai = 1; essai <= 7; essai += 1) {
    await repondre(null);
    jest.advanceTimersByTime(20_000);
    await telephone.calmer();
  }
  expect(demandes).toHaveLength(6);
  // She was told that it is tried again when the network is back.
  for (let retour = 1; retour <= 2; retour += 1) {
    // True means that the network is gone, false that it is back. Each return earns one try, for 7
    // then 8 requests, and the 20 seconds that follow add none.
    dossier.suivreReseau(true);
    dossier.suivreReseau(false);
    await telephone.calmer();
    await repondre(null);
    jest.advanceTimersByTime(20_000);
    await telephone.calmer();
    expect(demandes).toHaveLength(6 + retour);
  }
});

test('a new recording is left to its question for a minute; the others go when their project opens', async () => {
  dossier.operations.commencer('boulangerie');
  dossier.operations.enregistrerVocal('q_nom_projet', URIS[0] ?? '');
  // The minute is tested on both sides: nothing at 59 999 ms, a request at 60 000.
  jest.advanceTimersByTime(59_999);
  await telephone.calmer();
  expect(demandes).toHaveLength(0);
  jest.advanceTimersByTime(1);
  await telephone.calmer();
  expect(demandes).toHaveLength(1);
  await repondre('Le bon pain');

  // Lets the gap between two passes go by, so that opening the other project can send its
  // recording at once.
  jest.advanceTimersByTime(20_000);
  await Promise.all([dossier.operations.ouvrirProjet('a'), telephone.calmer()]);
  await telephone.calmer();
  expect(demandes).toHaveLength(2);
});

test('nor does a new one go with an older one that is tried again, unless its question has failed', async () => {
  const [ancien = '', nouveau = ''] = URIS;
  // Clears the second question whole, so that the recording made later is a new one and replaces
  // no typed answer.
  dossier.operations.effacerReponse('q_recit');
  dossier.operations.cloreVocal('q_recit');
  await passer();
  await repondre(null);
  telephone.enregistrements.add(nouveau);
  dossier.operations.enregistrerVocal('q_recit', nouveau);
  jest.advanceTimersByTime(20_000);
  await telephone.calmer();
  await repondre('Le bon pain');
  // Twenty seconds after the failure the older recording goes again. The new one is just 20
  // seconds old, short of its minute, and stays in the queue.
  expect([demandes.length, dossier.lire().etatVocaux.enAttente]).toEqual([2, ['q_recit']]);

  // A null text hands the recording back as failed in its question, so the pass can take it before
  // its minute is over.
  dossier.operations.rendreVocal('q_recit', nouveau, null);
  dossier.operations.rendreVocal('q_nom_projet', ancien, null);
  await passer(true);
  expect(demandes).toHaveLength(3);
});

test('what the question has had written itself is not sent again, and waits for her', async () => {
  dossier.operations.commencer('boulangerie');
  dossier.operations.enregistrerVocal('q_nom_projet', URIS[0] ?? '');
  // The address is not that of the recording in place, so this text is ignored and the next one
  // counts.
  dossier.operations.rendreVocal('q_nom_projet', 'file:///autre.m4a', 'Un autre');
  dossier.operations.rendreVocal('q_nom_projet', URIS[0] ?? '', 'Le bon pain ');
  expect(dossier.lire().propositions).toEqual({ q_nom_projet: 'Le bon pain' });
  jest.advanceTimersByTime(60_000);
  await telephone.calmer();
  expect([demandes, telephone.notifications]).toEqual([[], []]);
});

test('what was tried without a network does not count', async () => {
  dossier.suivreReseau(true);
  // Seven rounds, one more than the limit. Each fails twice, as there are two recordings to try. A
  // request must still leave once the network is back.
  for (let essai = 1; essai <= 7; essai += 1) {
    await passer();
    await repondre(null);
    await repondre(null);
    jest.advanceTimersByTime(20_000);
  }
  dossier.suivreReseau(false);
  await telephone.calmer();
  await repondre('Le bon pain');
  expect(dossier.lire().propositions).toEqual({ q_nom_projet: 'Le bon pain' });
});

test('a recording that cannot be read just now is kept; one that is gone is asked again', async () => {
  const lire = jest.fn(async () => null);
  dossier = telephone.demarrer({ vocaux: { lire } });
  await telephone.calmer();
  // Both reads give null, but one file is gone and the other is still there. That difference
  // decides between asking again and keeping.
  telephone.enregistrements.delete(URIS[0] ?? '');
  await passer();
  expect(lire).toHaveBeenCalledTimes(2);
  expect(dossier.lire().etatVocaux).toMatchObject({
    enAttente: ['q_recit'],
    probleme: true,
    perdus: 1,
  });
  // The lost answer empties the rewritten texts, yet the date stays, and so does the typed answer
  // of the other question.
  expect(dossier.lire().dossier).toMatchObject({
    reponses: { q_recit: 'Je fais du pain.' },
    vocaux: { q_recit: URIS[1] },
    textesIA: {},
    modifieLe: DATE,
  });
  expect(dossier.lire().dossier?.reponses).not.toHaveProperty('q_nom_projet');
});

// Each row makes the text useless in another way while its request is under way.
test.each<[string, () => void]>([
  ['answered', () => dossier.operations.repondre('q_nom_projet', 'Le pain doré')],
  ['closed', () => dossier.operations.cloreVocal('q_nom_projet')],
  ['recorded again', () => dossier.operations.enregistrerVocal('q_nom_projet', 'file:///3.m4a')],
  ['left for another project', () => dossier.operations.commencer('boulangerie')],
  ['erased', () => void dossier.operations.supprimerProjet('a')],
])('a text that comes once the question was %s is dropped', async (_, faire) => {
  // The request has to leave before the change, or there would be no late text to drop.
  await passer();
  faire();
  await repondre('Le bon pain');
  expect(dossier.lire().propositions).toEqual({});
  expect(telephone.notifications).toEqual([]);
  // A dropped text is not a lost recording, so the user is told of no loss.
  expect(dossier.lire().etatVocaux.perdus).toBe(0);
});
