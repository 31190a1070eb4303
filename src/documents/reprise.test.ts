/**
 * She takes a photo, takes it again and keeps it in place of an older one, and the phone closes the app at
 * each moment of that. The next start leaves her question one photo, and nothing else.
 */
import { setImmediate as laisserFaire } from 'node:timers/promises';
import { getDocumentAsync } from 'expo-document-picker';
import * as selecteur from 'expo-image-picker';
import { creerClasseur } from '../core/documents/classeur';
import { uriFichier } from '../core/documents/fichiersPieces';
import type { Dossier } from '../core/projects/creerDossier';
import { cleProjet, type Projet } from '../core/projects/projets';
import { idDeRef, refPiece } from '../engine/papers/reglesPieces';
import type * as photosEssai from '../../testing/photosEssai';
import { jpegEssai } from '../../testing/photosEssai';
import { creerTelephone, type TelephoneEssai } from '../../testing/telephoneEssai';
import { creerPieces } from './creerPieces';
import { rendreJpeg } from './rendu';
import type { DemandeAjout } from './valeurPieces';

/**
 * Each scenario gets a new phone from avecPhotoGardee, and allumer starts the app on it again.
 * What it has stored therefore outlives a closed app. Jest lets a hoisted mock factory use an
 * outer variable when its name begins with "mock".
 */
let mockTelephone: TelephoneEssai;
/**
 * The mocked modules are loaded once, before there is a phone. The proxy looks the member up at
 * the moment of access, so they reach the phone of the scenario that is running.
 */
function mockDeleguer(partie: 'magasin' | 'fichiers') {
  return new Proxy({}, { get: (_, nom) => mockTelephone.plateforme?.[partie][nom as never] });
}
jest.mock('../platform/magasin', () => ({ magasin: mockDeleguer('magasin') }));
jest.mock('../platform/fichiers', () => ({
  ...jest.requireActual('../platform/fichiers'),
  fichiers: mockDeleguer('fichiers'),
}));
jest.mock('./rendu', () => {
  const essai = jest.requireActual<typeof photosEssai>('../../testing/photosEssai');
  // Still the test renderer, but wrapped so that tests can count how often a photo is prepared.
  return { ...essai, rendreJpeg: jest.fn(essai.rendreJpeg) };
});
jest.mock('expo-image-picker');
jest.mock('expo-document-picker');

const QUESTION = 'q_photo_local';
const DEMANDE: DemandeAjout = {
  origine: 'appareil_photo',
  nature: 'lieu',
  cible: { questionId: QUESTION, sousQuestionId: null, element: null, variables: ['photo_local'] },
};
const CACHE = 'file:///mock/cache';
const PHOTO = jpegEssai();

let dossier: Dossier;
let pieces: ReturnType<typeof creerPieces>;

beforeEach(() => {
  // Time-outs stand still until toutFinir moves them. setImmediate and the promise queue stay
  // real, because vivre lets the app go on by waiting for real turns.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  jest
    .mocked(selecteur.requestCameraPermissionsAsync)
    .mockResolvedValue({ granted: true } as never);
  jest.mocked(selecteur.getPendingResultAsync).mockResolvedValue(null);
  let prises = 0;
  jest.mocked(selecteur.launchCameraAsync).mockImplementation(async () => {
    const { contenus, plateforme } = mockTelephone;
    // The counter rises for each name, so no path comes back: the first photo gives prise-1 and
    // copie-2, the second prise-3 and copie-4.
    const [ecrite, copie] = ['prise', 'copie'].map(
      (nom) => `${CACHE}/ImagePicker/${nom}-${(prises += 1)}.jpg`,
    ) as [string, string];
    // The camera is another app: it writes its photo whatever becomes of this one.
    contenus.set(ecrite, PHOTO);
    // Copying and deleting go through the app's own storage, so the app can be closed between
    // them. Then the original is left, with or without its copy.
    await plateforme!.fichiers.ecrireOctets(copie, PHOTO);
    await plateforme!.fichiers.supprimer(ecrite);
    return { canceled: false, assets: [{ uri: copie, width: 40, height: 30 }] };
  });
});
afterEach(() => jest.useRealTimers());

/**
 * A start on the same phone: the timers and waiting operations of the closed app are dropped, and
 * all that lives in memory is made anew. Only what was stored can carry a photo over.
 */
async function allumer(): Promise<void> {
  jest.clearAllTimers();
  mockTelephone.attentes.length = 0;
  mockTelephone.lent = false;
  const classeur = creerClasseur();
  dossier = mockTelephone.demarrer({ documents: classeur });
  pieces = creerPieces(dossier, classeur);
  pieces.demarrer();
}

/**
 * Lets running work end, moves the faked clock by five seconds for what was put off, then waits
 * again for the work that those timers have begun.
 */
async function toutFinir(): Promise<void> {
  await mockTelephone.calmer();
  jest.advanceTimersByTime(5000);
  await mockTelephone.calmer();
}

const reponse = () => idDeRef(dossier.lire().dossier?.reponses[QUESTION]);

/** The card's own order: the older photo goes first, then the new one answers. */
async function garder(pieceId: string): Promise<void> {
  const ancienne = reponse();
  if (ancienne) await pieces.lire().retirer(ancienne);
  dossier.operations.repondre(QUESTION, refPiece(pieceId));
  pieces.lire().gardee(pieceId);
}

/**
 * Takes a photo without answering the question with it; garder does that. With `remplace`, the
 * earlier take is removed once the new one is in. A refusal throws, so that no scenario goes on
 * without its photo.
 */
async function photographier(remplace?: string): Promise<string> {
  const ajout = await pieces.lire().ajouter({ ...DEMANDE, remplace });
  if (!ajout.ok) throw new Error(ajout.raison);
  if (remplace) await pieces.lire().retirer(remplace);
  return ajout.piece.id;
}

/** The app closes after this many operations of its storage. False once it has not come to that. */
async function vivre(histoire: () => Promise<unknown>, operations: number): Promise<boolean> {
  let restantes = operations;
  // The hook for refusals serves as a counter here. It returns false, so nothing is refused; at
  // the chosen operation it makes the storage hang, which stands for the closed app.
  mockTelephone.refuse = () => {
    restantes -= 1;
    if (restantes === 0) mockTelephone.lent = true;
    return false;
  };
  // Not awaited: once the storage hangs, the story may never come to its end.
  void histoire();
  // Stops when the app is closed or has nothing more to do. An operation sets the count back, so
  // after the last one nine quiet turns in a row end the wait.
  for (let repos = 0; repos < 10 && !mockTelephone.lent; repos += 1) {
    const avant = restantes;
    await laisserFaire();
    if (restantes !== avant) repos = 0;
  }
  const fermee = mockTelephone.lent;
  mockTelephone.refuse = () => false;
  return fermee;
}

/** The app, with a project whose question is answered by a photo that she has kept, if any. */
async function avecPhotoGardee(oui: boolean): Promise<string | null> {
  // A new phone for each call, so that every moment tried in a loop begins from the same state and
  // leaves nothing to the next.
  mockTelephone = creerTelephone();
  await allumer();
  dossier.operations.commencer('boulangerie');
  await toutFinir();
  if (oui) await garder(await photographier());
  await toutFinir();
  // The kept photo has used the camera too. Its call is forgotten so that tests see just the calls
  // of their own story; the mocked camera goes on working.
  jest.mocked(selecteur.launchCameraAsync).mockClear();
  return verifier();
}

/** The photo that answers, once the app has started again: no other document is there, nor any other file. */
function verifier(): string | null {
  const { id = '' } = dossier.lire().dossier ?? {};
  // Read from the storage, not from memory: an answer that was never written would be lost at the
  // next start.
  const { reponses } = mockTelephone.lireJson(cleProjet(id)) as Projet;
  const photo = idDeRef(reponses[QUESTION]);
  const gardees = pieces.lire().pieces;
  expect(gardees.map((piece) => piece.id)).toEqual(photo ? [photo] : []);
  const leurs = gardees.flatMap(({ fichier, vignette }) =>
    vignette ? [fichier, vignette] : [fichier],
  );
  const presents = [...mockTelephone.contenus.keys()];
  // The whole list of files is compared, the cache included. An original, a copy or a rendering
  // left behind fails here just as a missing file does.
  expect(presents.sort()).toEqual(leurs.map((nom) => uriFichier(id, nom)).sort());
  expect(mockTelephone.textes.has('photo_attendue')).toBe(false);
  return photo;
}

test.each<[string, boolean, () => Promise<void>]>([
  ['a first photo', false, async () => garder(await photographier())],
  ['one in place of another', true, async () => garder(await photographier())],
  ['one taken twice', true, async () => garder(await photographier(await photographier()))],
])('%s is there from the moment that the camera has it', async (_, remplace, histoire) => {
  // Closes the app at operation 1, then 2, and so on. The loop ends with the pass in which the
  // story finishes before its count is reached, so the undisturbed story is checked too.
  for (let moment = 1, fermee = true; fermee; moment += 1) {
    const ancienne = await avecPhotoGardee(remplace);
    fermee = await vivre(histoire, moment);
    const prise = jest.mocked(selecteur.launchCameraAsync).mock.calls.length > 0;
    await allumer();
    await toutFinir();
    // Once the camera has been opened the new photo must answer; before that, the older answer
    // stays. The moment stands on both sides so that a failure shows where the app was closed.
    expect([moment, verifier() !== ancienne]).toEqual([moment, prise]);
  }
});

/** The camera has written the photo that she wants in place of the one there, and the app is gone. */
async function fermerDerriereLAppareil(
  prendre: () => Promise<unknown> = photographier,
  remplace = true,
): Promise<string | null> {
  const ancienne = await avecPhotoGardee(remplace);
  // Set after avecPhotoGardee, which may use the camera itself. The photo is written, but the
  // promise never settles, so the app hears nothing of it.
  jest.mocked(selecteur.launchCameraAsync).mockImplementationOnce(async () => {
    mockTelephone.contenus.set(`${CACHE}/ImagePicker/seule.jpg`, PHOTO);
    return new Promise(() => {});
  });
  void prendre();
  await toutFinir();
  return ancienne;
}

test('a start that is closed too leaves one photo, and the next one prepares none that it has tried', async () => {
  const preparer = jest.mocked(rendreJpeg);
  for (let moment = 1, fermee = true; fermee; moment += 1) {
    await fermerDerriereLAppareil();
    fermee = await vivre(allumer, moment);
    // While the stored note still says "prise", no start has tried the photo, and the next one
    // must prepare it. The resuming code changes that step before it prepares, so a photo that
    // closed the app is not tried again.
    const intacte = mockTelephone.textes.get('photo_attendue')?.includes('"prise"') ?? false;
    preparer.mockClear();
    await allumer();
    await toutFinir();
    expect(verifier()).not.toBeNull();
    expect([moment, preparer.mock.calls.length > 0]).toEqual([moment, intacte]);
  }
});

test.each([
  ['a first photo', false, () => {}],
  ['one in place of another', true, () => {}],
  ['one whose app is closed there', true, allumer],
])('she opens another project meanwhile: %s waits for its own', async (_, remplace, suite) => {
  for (let moment = 1, partie = true; partie; moment += 1) {
    const ancienne = await fermerDerriereLAppareil(photographier, remplace);
    const { id } = dossier.lire().dossier!;
    let restantes = moment;
    // Again a counter that refuses nothing: at the chosen operation of the start, another project
    // is begun. This tries the change of project at each point of the resuming.
    mockTelephone.refuse = () => {
      restantes -= 1;
      if (restantes === 0) dossier.operations.commencer('boulangerie');
      return false;
    };
    await allumer();
    await toutFinir();
    mockTelephone.refuse = () => false;
    // Still above zero means that the start had fewer operations than `moment`, so there is no
    // later point to try.
    partie = restantes <= 0;
    await suite();
    await toutFinir();
    // Both run together: if the opening were awaited alone, nothing would move the faked clock for
    // work that waits on it.
    await Promise.all([dossier.operations.ouvrirProjet(id), toutFinir()]);
    expect([moment, verifier() !== ancienne]).toEqual([moment, true]);
  }
});

test('of a photo that was only to be read nothing stays', async () => {
  const ancienne = await fermerDerriereLAppareil(() =>
    pieces.lire().imageRecadree('appareil_photo'),
  );
  // Makes sure that there was a file to clean up; otherwise the check after the start would prove
  // nothing.
  expect(mockTelephone.contenus.has(`${CACHE}/ImagePicker/seule.jpg`)).toBe(true);
  await allumer();
  await toutFinir();
  expect(verifier()).toBe(ancienne);
});

test('a PDF is not lost either while it is copied', async () => {
  const ancienne = await avecPhotoGardee(true);
  const uri = `${CACHE}/DocumentPicker/bail.pdf`;
  mockTelephone.contenus.set(uri, Buffer.from('%PDF-1.4 bail'));
  jest
    .mocked(getDocumentAsync)
    .mockResolvedValue({ canceled: false, assets: [{ uri, name: 'bail.pdf', lastModified: 0 }] });
  mockTelephone.refuse = (_, chemin) => {
    // The app closes at the first operation on a path under /pieces/, when the document is being
    // copied to its place. The picker's own file is still whole, and the next start can copy from
    // it.
    mockTelephone.lent ||= chemin.includes('/pieces/');
    return false;
  };
  void pieces.lire().ajouter({ ...DEMANDE, origine: 'fichier', nature: 'autre' });
  while (!mockTelephone.lent) await laisserFaire();
  mockTelephone.refuse = () => false;
  await allumer();
  await toutFinir();
  expect(verifier()).not.toBe(ancienne);
  expect(pieces.lire().pieces).toMatchObject([{ format: 'application/pdf' }]);
});

test('a photo waits for a start that can read the other documents', async () => {
  const ancienne = await fermerDerriereLAppareil();
  // Just the reading of the document lists fails. The resuming then stops before it touches
  // anything, and keeps its note for the start that follows.
  mockTelephone.refuse = (operation, cle) => operation === 'getItem' && cle.startsWith('pieces:');
  await allumer();
  await toutFinir();
  expect(pieces.lire()).toMatchObject({ pieces: [], illisibles: true });
  mockTelephone.refuse = () => false;
  await allumer();
  await toutFinir();
  expect(verifier()).not.toBe(ancienne);
});

test('erased with documents that cannot be read, it never takes the place of a later one', async () => {
  await fermerDerriereLAppareil();
  mockTelephone.refuse = (operation, cle) => operation === 'getItem' && cle.startsWith('pieces:');
  await allumer();
  await toutFinir();
  mockTelephone.refuse = () => false;
  // The waiting photo must be forgotten along with the documents that could not be read. Otherwise
  // a later start would put it in the place of `nouvelle`.
  expect(await pieces.lire().retirerToutes()).toBe(true);
  await toutFinir();
  expect(verifier()).toBeNull();
  const nouvelle = await photographier();
  await garder(nouvelle);
  await toutFinir();
  await allumer();
  await toutFinir();
  expect(verifier()).toBe(nouvelle);
});

test('a photo that she has refused never answers, whenever the app is closed', async () => {
  for (let moment = 1, fermee = true; fermee; moment += 1) {
    const ancienne = await avecPhotoGardee(true);
    // Taken but never kept, so the older photo is still the answer while this one is being
    // removed.
    const refusee = await photographier();
    fermee = await vivre(() => pieces.lire().retirer(refusee), moment);
    await allumer();
    await toutFinir();
    expect([moment, verifier()]).toEqual([moment, ancienne]);
  }
});

test('nor does one that could not be erased', async () => {
  const ancienne = await avecPhotoGardee(true);
  const refusee = await photographier();
  mockTelephone.refuse = (operation) => operation === 'supprimer';
  // The document is still listed after this failure. The next start finds it marked as refused and
  // removes it, instead of letting it answer.
  expect(await pieces.lire().retirer(refusee)).toBe(false);
  mockTelephone.refuse = () => false;
  await allumer();
  await toutFinir();
  expect(verifier()).toBe(ancienne);
});

test('one that is erased is gone, also when the phone refuses to write that', async () => {
  const ancienne = await avecPhotoGardee(true);
  mockTelephone.refuse = (operation, cle) => operation === 'setItem' && cle.startsWith('pieces:');
  // The removal counts as done although the list could not be written; the write has to succeed
  // later, once the phone accepts it again.
  expect([await pieces.lire().retirer(ancienne!), pieces.lire().pieces]).toEqual([true, []]);
  mockTelephone.refuse = () => false;
  await toutFinir();
  await allumer();
  await toutFinir();
  expect(verifier()).toBeNull();
});

test('after a "Tout effacer" that the phone refused, her photos are there, and the next one too', async () => {
  const ancienne = await avecPhotoGardee(true);
  let vide = false;
  mockTelephone.refuse = (operation) => {
    // Worked out before `vide` changes, so the erasing itself goes through. From then on writing
    // and listing keys fail, and the app cannot confirm that the storage is empty.
    const refuse = vide && /setItem|getAllKeys/.test(operation);
    vide ||= operation === 'clear';
    return refuse;
  };
  await expect(dossier.operations.effacerTout()).rejects.toThrow('effacement_non_verifie');
  await mockTelephone.calmer();
  expect([reponse(), pieces.lire().pieces]).toMatchObject([ancienne, [{ id: ancienne }]]);
  mockTelephone.refuse = () => false;
  const nouvelle = await photographier();
  await garder(nouvelle);
  await toutFinir();
  await allumer();
  await toutFinir();
  expect(verifier()).toBe(nouvelle);
});

test('a photo that she keeps while its screen is leaving answers all the same', async () => {
  await avecPhotoGardee(false);
  const prise = await photographier();
  // No answer is given by the test itself: telling the app that the photo is kept must be enough
  // to fill the question, without a restart.
  pieces.lire().gardee(prise);
  await toutFinir();
  expect(verifier()).toBe(prise);
});

test('a full phone opens no camera: of a photo that it cannot note an original might stay', async () => {
  const ancienne = await avecPhotoGardee(true);
  mockTelephone.refuse = (operation) => operation === 'setItem';
  expect(await pieces.lire().ajouter(DEMANDE)).toMatchObject({ ok: false });
  expect(await pieces.lire().imageRecadree('appareil_photo')).toMatchObject({ ok: false });
  // Holds because avecPhotoGardee has cleared the calls made for the first photo.
  expect(selecteur.launchCameraAsync).not.toHaveBeenCalled();
  mockTelephone.refuse = () => false;
  await toutFinir();
  expect(verifier()).toBe(ancienne);
});

test('a start on a full phone prepares no photo: if the phone closed the app for it, each start would', async () => {
  const ancienne = await fermerDerriereLAppareil();
  jest.mocked(rendreJpeg).mockClear();
  mockTelephone.refuse = (operation) => operation === 'setItem';
  await allumer();
  await toutFinir();
  // The step must be noted before the photo is prepared. As that write fails, the photo is left
  // alone and waits for the next start.
  expect(rendreJpeg).not.toHaveBeenCalled();
  mockTelephone.refuse = () => false;
  await allumer();
  await toutFinir();
  expect(verifier()).not.toBe(ancienne);
});

const GARANTIES = [{ type: 'maison' }, { type: 'vehicule' }];

// Each row gives the key under which the list is stored, the index of the item and the number of
// documents expected. Index 2 lies beyond the two items, so that photo has no place and is
// removed.
test.each([
  ['an item of a list', 'q_garanties', 1, 1],
  ['an item of a list that she has begun', 'liste:q_garanties', 0, 1],
  ['the sheet of an item that she has not kept', 'ecrit:q_garanties', 1, 1],
  ['an item that she has not kept', 'q_garanties', 2, 0],
])('a photo taken for %s', async (_, cle, element, documents) => {
  await avecPhotoGardee(false);
  dossier.operations.monterNiveau(3);
  dossier.operations.repondre(cle, GARANTIES);
  // The target names q_garanties in all the cases, even where the list stands under another key.
  // The resuming has to find the list that holds the item.
  const cible = { questionId: 'q_garanties', sousQuestionId: 'qg_photo', element, variables: [] };
  await pieces.lire().ajouter({ origine: 'appareil_photo', nature: 'titre_garantie', cible });
  await toutFinir();
  await allumer();
  await toutFinir();
  const trouvees = pieces.lire().pieces.map(({ id }) => refPiece(id));
  expect(trouvees).toHaveLength(documents);
  // Named like the field it is compared with. When no document is left it is undefined, but then
  // no index matches and the list must be unchanged.
  const [photo_document] = trouvees;
  expect(dossier.lire().dossier?.reponses[cle]).toEqual(
    GARANTIES.map((item, rang) => (rang === element ? { ...item, photo_document } : item)),
  );
});
