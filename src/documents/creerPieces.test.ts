/*
 * Runs the documents' store against the test storage and files, with the camera, the image
 * rendering and the Downloads folder replaced. `demarrer` writes a record and its files, then
 * `allumer` builds a new store over them; calling `allumer` again acts as a restart, where only
 * what was stored survives. `montrer` starts the same store again, as when the screens alone are
 * rebuilt. Much of the work goes on in the background, so tests call `finir` before looking at its
 * results.
 */
import * as selecteur from 'expo-image-picker';
import { creerClasseur, type Classeur } from '../core/documents/classeur';
import { listerFichiers, uriFichier } from '../core/documents/fichiersPieces';
import { magasinVide } from '../core/documents/magasinPieces';
import type { Piece } from '../core/documents/piece';
import { ecrire, lire } from '../core/storage/stockage';
import type { Reponses } from '../engine/formulas/reponses';
import { refPiece } from '../engine/papers/reglesPieces';
import { adresse, fichiers } from '../platform/fichiers';
import { magasin } from '../platform/magasin';
import { creerDossierEssai, type DossierEssai } from '../../testing/dossierEssai';
import { modeleEssai, question } from '../../testing/modeleEssai';
import { jpegEssai } from '../../testing/photosEssai';
import { pieceEssai } from '../../testing/pieceEssai';
import { creerTelechargements, type Telechargements } from '../../testing/telechargementsEssai';
import { creerPieces } from './creerPieces';
import type { ValeurPieces } from './valeurPieces';

let mockTelechargements: Telechargements;
// Jest lifts this call above the imports and lets its factory use outside variables only when
// their name starts with "mock". The getter reads the variable at each access, so every test meets
// the folder made for it in `beforeEach`.
jest.mock('../platform/piecesVisibles', () => ({
  get piecesVisibles() {
    return mockTelechargements;
  },
}));
jest.mock('./rendu', () => jest.requireActual('../../testing/photosEssai'));
jest.mock('expo-image-picker');

const METIER = modeleEssai({ entretien: [question('local', 'photo'), question('logo', 'photo')] });
const PROJET = 'projet-1';
const PRISE = adresse('cache', 'ImagePicker/prise.jpg');
const LOCAL = { questionId: 'q_local', sousQuestionId: null, element: null, variables: ['local'] };

let dossier: DossierEssai;
let classeur: Classeur;
let store: ReturnType<typeof creerPieces>;
let pieces: () => ValeurPieces;
let arreter: () => void;

/** Starts the app with these documents on the phone, and an open project with these answers. */
async function demarrer(
  gardees: readonly Piece[] = [],
  reponses: Reponses = {},
  stocke: unknown = { ...magasinVide(), pieces: gardees },
) {
  // Both files are written for each document, since one whose own file is missing is dropped at
  // the start.
  for (const { fichier, vignette } of gardees) {
    for (const nom of [fichier, vignette!])
      await fichiers.ecrireOctets(uriFichier(PROJET, nom), jpegEssai());
  }
  // The record is separate from the files, so a test can store a damaged one while the files are
  // whole.
  await ecrire(`pieces:${PROJET}`, stocke);
  await ecrire('projets', [{ id: PROJET, modeleId: 'boulangerie' }]);
  await allumer(reponses);
}

async function allumer(reponses: Reponses = {}): Promise<void> {
  classeur = creerClasseur();
  dossier = creerDossierEssai(METIER);
  dossier.ouvrir(PROJET, reponses);
  store = creerPieces(dossier, classeur);
  pieces = store.lire;
  await montrer();
}

/** The app's screens come, perhaps while the app already runs. */
async function montrer(): Promise<void> {
  arreter = store.demarrer();
  await finir();
}

/** Lets what is under way end. */
async function finir(): Promise<void> {
  // Sixty turns of the event loop let chained promises settle. This doesn't wait for the 400 ms
  // before copies are made, which the last test relies on.
  for (let i = 0; i < 60; i += 1) await new Promise((resolve) => setImmediate(resolve));
}

const ids = () => pieces().pieces.map(({ id }) => id);
const photographier = () =>
  pieces().ajouter({ origine: 'appareil_photo', nature: 'cahier_caisse', cible: LOCAL });

/** The next write of the documents' record lasts until it is let go. */
function retenirPieces() {
  // Taken before the spy replaces it, or the mock would call itself without end.
  const { setItem } = magasin;
  // Letting go does nothing until a write has begun, so tests call `finir` before `lever`.
  const retenue = { lever: () => {} };
  jest.spyOn(magasin, 'setItem').mockImplementation(async (cle, valeur) => {
    if (cle.startsWith('pieces:')) await new Promise<void>((resolve) => (retenue.lever = resolve));
    return setItem(cle, valeur);
  });
  return retenue;
}

beforeEach(async () => {
  mockTelechargements = creerTelechargements();
  await magasin.clear();
  await fichiers.supprimer(adresse('documents', 'pieces'));
  jest
    .mocked(selecteur.requestCameraPermissionsAsync)
    .mockResolvedValue({ granted: true } as never);
  jest.mocked(selecteur.getPendingResultAsync).mockResolvedValue(null);
  // The fake camera leaves a real file behind, so tests can check whether the store deletes it.
  jest.mocked(selecteur.launchCameraAsync).mockImplementation(async () => {
    await fichiers.ecrireOctets(PRISE, jpegEssai());
    return { canceled: false, assets: [{ uri: PRISE, width: 40, height: 30 }] };
  });
});
afterEach(() => {
  // Stopping comes first, so that this test's store is no longer running when the next one empties
  // the storage.
  arreter();
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

/**
 * One document that can be copied to Downloads and one identity document that can't: the last test
 * depends on the difference.
 */
const UNE = pieceEssai(1, 'lieu');
const DEUX = pieceEssai(2, 'identite');

test('a photo joins the open project with its files, and is there at the next start', async () => {
  await demarrer();
  const ajout = await photographier();
  if (!ajout.ok) throw new Error(ajout.raison);
  const { piece } = ajout;
  expect(piece).toMatchObject({ cibles: [LOCAL], pieceExigeeId: 'comptes_annee_passee' });
  expect(await listerFichiers()).toEqual([
    `${PROJET}/${piece.id}.jpg`,
    `${PROJET}/${piece.id}.v.jpg`,
  ]);
  // The order is the one a screen follows: the answer names the document, then `gardee` says that
  // it does. By the end, the camera's file and the "photo_attendue" record are both gone.
  const reponses = { q_local: refPiece(piece.id) };
  dossier.lire().modifierReponses(PROJET, () => reponses);
  pieces().gardee(piece.id);
  await finir();
  expect([await fichiers.existe(PRISE), await lire('photo_attendue')]).toEqual([false, null]);
  arreter();
  await allumer(reponses);
  expect(pieces().pieces).toEqual([piece]);
  expect(pieces().uriVignette(piece.id)).toBe(uriFichier(PROJET, `${piece.id}.v.jpg`));
});

test('what cannot be kept is refused before anything opens', async () => {
  await demarrer(Array.from({ length: 50 }, (_, rang) => pieceEssai(rang, 'lieu')));
  expect(await photographier()).toEqual({ ok: false, raison: 'plein' });
  // Back to 49 documents, so the refusals that follow can't come from the limit of 50.
  await pieces().retirer('piece-1');
  const pdf = pieces().ajouter({ origine: 'fichier', nature: 'identite' });
  expect(await pdf).toEqual({ ok: false, raison: 'format' });
  const tardive = { origine: 'appareil_photo', nature: 'lieu', estVoulu: () => false } as const;
  expect(await pieces().ajouter(tardive)).toEqual({ ok: false, raison: 'annule' });
  // Nothing is awaited after the project changes, so the store is asked for a photo before the
  // other project's documents are loaded.
  dossier.ouvrir('autre');
  expect([pieces().pret, ids(), await photographier()]).toEqual([
    false,
    [],
    { ok: false, raison: 'erreur' },
  ]);
  expect(selecteur.launchCameraAsync).not.toHaveBeenCalled();
});

// The camera throws the same error in both cases. The reason comes from the free space, not from
// the message: 60 MB gives a plain error, 40 MB a lack of room.
test.each([
  [60_000_000, 'erreur'],
  [40_000_000, 'sans_place'],
])('a photo that fails with %i bytes free', async (libres, raison) => {
  await demarrer();
  jest.spyOn(fichiers, 'placeLibre').mockResolvedValue(libres);
  jest.mocked(selecteur.launchCameraAsync).mockImplementation(async () => {
    await fichiers.ecrireOctets(PRISE, jpegEssai());
    throw new Error('ENOSPC');
  });
  expect(await photographier()).toEqual({ ok: false, raison });
  expect([await fichiers.existe(PRISE), await lire('photo_attendue')]).toEqual([false, null]);
});

test('a photo taken for a project that is no longer open is not kept', async () => {
  await demarrer();
  const prise = photographier();
  // The project changes while the photo is still being taken, as nothing is awaited in between.
  // Neither its files nor a record may end up under the other project.
  dossier.ouvrir('autre');
  expect(await prise).toEqual({ ok: false, raison: 'erreur' });
  expect([await listerFichiers(), await lire('pieces:autre')]).toEqual([[], null]);
});

test('a document is lost only when its own file is, and then its answers go too', async () => {
  const reponses = { q_local: 'piece:piece-1', q_logo: 'piece:piece-2' };
  // What a folder that cannot be read looks like.
  jest.spyOn(fichiers, 'lister').mockResolvedValue([]);
  // A check that fails proves nothing about the file, so both documents and their answers must
  // stay.
  const muet = jest.spyOn(fichiers, 'existe').mockRejectedValue(new Error());
  await demarrer([UNE, DEUX], reponses);
  muet.mockRestore();
  expect([ids(), dossier.reponses()]).toEqual([['piece-1', 'piece-2'], reponses]);

  // The first document loses its own file and the second only its thumbnail. At the next start the
  // first goes with its answer, while the second stays.
  await fichiers.supprimer(uriFichier(PROJET, UNE.fichier));
  await fichiers.supprimer(uriFichier(PROJET, DEUX.vignette!));
  arreter();
  await allumer(reponses);
  expect([ids(), dossier.reponses()]).toEqual([['piece-2'], { q_logo: 'piece:piece-2' }]);
  expect(await lire(`pieces:${PROJET}`)).toMatchObject({ pieces: [{ id: 'piece-2' }] });
});

// The answer to "q_logo" names a document the record doesn't have. It is removed when the whole
// record was read, but kept when an entry such as 5 couldn't be understood.
test.each<[string, unknown, Reponses]>([
  ['whole', { pieces: [UNE] }, { q_local: 'piece:piece-1' }],
  // The other one may be the record that could not be read.
  ['damaged', { pieces: [UNE, 5] }, { q_local: 'piece:piece-1', q_logo: 'piece:autre' }],
])(
  'an answer that names nothing is asked again when the store is %s',
  async (_, stocke, restent) => {
    await demarrer([UNE], { q_local: 'piece:piece-1', q_logo: 'piece:autre' }, stocke);
    expect(dossier.reponses()).toEqual(restent);
  },
);

test('documents that cannot be read are never written over', async () => {
  const { getItem } = magasin;
  // How many reads of the documents' record still fail; other keys don't lower it. One failure
  // goes unnoticed because the store reads again, while two in a row make the documents
  // unreadable.
  let echecs = 1;
  jest
    .spyOn(magasin, 'getItem')
    .mockImplementation((cle) =>
      cle === `pieces:${PROJET}` && (echecs -= 1) >= 0 ? Promise.reject(new Error()) : getItem(cle),
    );
  await demarrer([UNE]);
  expect(ids()).toEqual(['piece-1']);
  arreter();

  echecs = 2;
  await allumer({ q_local: 'piece:piece-1' });
  // The store is ready but has no document to show. The answer stays all the same, since an unread
  // record can't prove that its document is gone.
  expect([pieces().pret, ids(), dossier.reponses()]).toEqual([
    true,
    [],
    { q_local: 'piece:piece-1' },
  ]);
  expect([pieces().illisibles, await photographier()]).toEqual([
    true,
    { ok: false, raison: 'illisible' },
  ]);
  expect(selecteur.launchCameraAsync).not.toHaveBeenCalled();
  expect(await lire(`pieces:${PROJET}`)).toMatchObject({ pieces: [{ id: 'piece-1' }] });
  expect(await listerFichiers()).toHaveLength(2);

  // Removing everything is the way out of the unreadable state: after it, photos are accepted
  // again.
  expect([await pieces().retirerToutes(), pieces().illisibles]).toEqual([true, false]);
  expect(await photographier()).toMatchObject({ ok: true });
});

test('a document is removed with its answer, or stays whole on the list', async () => {
  await demarrer([UNE, DEUX], { q_local: 'piece:piece-1' });
  const partage = adresse('cache', 'partage/1/identite.jpg');
  await fichiers.ecrireOctets(partage, jpegEssai());
  // While files can't be deleted, the removal answers false and the document stays on the list, so
  // it can be tried again.
  const refus = jest.spyOn(fichiers, 'supprimer').mockRejectedValue(new Error());
  expect([await pieces().retirer('piece-1'), ids()]).toEqual([false, ['piece-1', 'piece-2']]);
  refus.mockRestore();
  // Removing a document that isn't on the list counts as done.
  expect([await pieces().retirer('piece-1'), await pieces().retirer('absente')]).toEqual([
    true,
    true,
  ]);
  await finir();
  expect([ids(), dossier.reponses(), await fichiers.existe(partage)]).toEqual([
    ['piece-2'],
    {},
    false,
  ]);
  expect([await pieces().retirerToutes(), ids(), await listerFichiers()]).toEqual([true, [], []]);
});

test('each change applies to what the one before it left', async () => {
  await demarrer([UNE, DEUX]);
  // None of the next four calls is awaited, so the result is right only if they apply in order:
  // "local", then "local" and "loyer", then "loyer" alone.
  const { lier, delier, consentirLecture, enregistrerLecture, elementSupprime } = pieces();
  const lecture = { luLe: '2026-03-05T10:00:00.000Z', confirmees: [], corrigees: [] };
  const rangee = { ...LOCAL, questionId: 'q_liste', element: 2 };
  lier('piece-1', LOCAL);
  lier('piece-1', { ...LOCAL, variables: ['loyer'] });
  delier('piece-1', { ...LOCAL, variables: ['local'] });
  // No target on "q_liste" exists yet, so this changes nothing. The reading then adds one on row
  // 2, and the second removal brings it to row 1; a late first removal would bring it to row 0.
  elementSupprime('q_liste', 0);
  await Promise.all([consentirLecture('piece-1'), enregistrerLecture('piece-1', lecture, rangee)]);
  elementSupprime('q_liste', 0);
  await finir();
  const [piece, autre] = pieces().pieces;
  expect(piece).toEqual({
    ...UNE,
    cibles: [
      { ...LOCAL, variables: ['loyer'] },
      { ...rangee, element: 1 },
    ],
    consentement: { lieu: false, lecture: true, envoi: false },
    lecture,
  });
  expect([autre, await lire(`pieces:${PROJET}`)]).toEqual([
    DEUX,
    expect.objectContaining({ pieces: [piece, autre] }),
  ]);
});

test('files that no document names go, but never while one is being made', async () => {
  await demarrer([UNE]);
  // Replaced at once by the function that ends the camera's promise, so the test decides when the
  // photo is cancelled.
  let photographiee = () => {};
  jest
    .mocked(selecteur.launchCameraAsync)
    .mockReturnValue(
      new Promise((resolve) => (photographiee = () => resolve({ canceled: true, assets: null }))),
    );
  const prise = photographier();
  await finir();
  await fichiers.ecrireOctets(uriFichier(PROJET, 'orphelin.jpg'), jpegEssai());
  arreter();
  await montrer();
  // The document's two files and the orphan: the new start deletes nothing while the camera is
  // open. Once the photo is cancelled, only the two are left.
  expect(await listerFichiers()).toHaveLength(3);
  photographiee();
  await prise;
  await finir();
  expect(await listerFichiers()).toHaveLength(2);
});

test('a photo taken while Android closed the screens alone goes where it was meant to', async () => {
  await demarrer([UNE], { q_local: 'piece:piece-1' });
  const ancienne = adresse('cache', 'ImagePicker/ancienne.jpg');
  // This file is there before the camera opens, which is why it survives, whereas "double.jpg"
  // appears afterwards and is deleted.
  await fichiers.ecrireOctets(ancienne, jpegEssai());
  // The app goes on, but the camera's answer never reaches who asked for it.
  jest.mocked(selecteur.launchCameraAsync).mockReturnValue(new Promise(() => {}));
  void photographier();
  await finir();
  arreter();

  for (const uri of [PRISE, adresse('cache', 'ImagePicker/double.jpg')]) {
    await fichiers.ecrireOctets(uri, jpegEssai());
  }
  // Given once, so only the next start receives the photo that was left waiting.
  jest.mocked(selecteur.getPendingResultAsync).mockResolvedValueOnce({
    canceled: false,
    assets: [{ uri: PRISE, width: 40, height: 30 }],
  });
  await montrer();
  const [piece] = pieces().pieces;
  // The new document takes the kind and the target of the request that was cut short, and replaces
  // "piece-1" in the answer. Only one document remains.
  expect([piece, ids().length]).toEqual([
    expect.objectContaining({ nature: 'cahier_caisse', cibles: [LOCAL] }),
    1,
  ]);
  expect(dossier.reponses()).toEqual({ q_local: `piece:${piece?.id}` });
  const copies = await fichiers.lister(adresse('cache', 'ImagePicker'));
  expect(copies.map(({ uri }) => uri)).toEqual([ancienne]);
  expect(await lire('photo_attendue')).toBeNull();
});

test('a photo that is being prepared while Android builds the screens anew is made once', async () => {
  await demarrer();
  const ecriture = retenirPieces();
  const prise = photographier();
  await finir();
  arreter();
  // The screens come back while the record's write is still held, so the photo is unfinished at
  // that moment. It must not be taken for one left waiting and be made a second time.
  arreter = store.demarrer();
  ecriture.lever();
  expect(await prise).toMatchObject({ ok: true });
  await finir();
  expect([ids().length, (await listerFichiers())?.length]).toEqual([1, 2]);
});

test('a project that is erased while a photo is being made keeps nothing of it', async () => {
  await demarrer([UNE]);
  const ecriture = retenirPieces();
  const [enCours, suivante] = [photographier(), photographier()];
  await finir();
  // The erasure starts while the first photo's write is held and the second photo has been asked
  // for. It isn't awaited here, because the write is let go only further down.
  const effacement = classeur.pendantEffacement([PROJET], async () => {
    await classeur.effacerPiecesProjet(PROJET);
    await classeur.effacerVisibles(PROJET);
  });
  await finir();
  ecriture.lever();
  await effacement;
  await Promise.all([enCours, suivante]);
  // A change that arrives after the erasure must not write the record back.
  pieces().lier('piece-1', LOCAL);
  await finir();
  expect([await listerFichiers(), await lire(`pieces:${PROJET}`)]).toEqual([[], null]);
});

test('a project that could not be erased shows what is left of it', async () => {
  await demarrer([UNE], { q_local: 'piece:piece-1' });
  // The files and the record are already gone when the erasure fails. The project becomes usable
  // again with no documents, and the answer that named one is removed.
  const echec = classeur.pendantEffacement([PROJET], async () => {
    await classeur.effacerPiecesProjet(PROJET);
    throw new Error('effacement_non_verifie');
  });
  await expect(echec).rejects.toThrow('effacement_non_verifie');
  await finir();
  expect([pieces().pret, ids(), dossier.reponses()]).toEqual([true, [], {}]);
  expect(await photographier()).toMatchObject({ ok: true });
});

test('an old photo answer becomes a document once there is room, and its image stays', async () => {
  const ancienne = adresse('cache', 'ImagePicker/ancienne.jpg');
  await fichiers.ecrireOctets(ancienne, jpegEssai());
  const absente = adresse('documents', 'photos/absente.jpg');
  await demarrer(
    Array.from({ length: 50 }, (_, rang) => pieceEssai(rang, 'logo')),
    { q_local: ancienne, q_logo: absente },
  );
  // With 50 documents there is no room to turn the existing image into one, so its answer waits
  // unchanged. `migrerUnePhoto` looks for the file before it looks for room, so the answer whose
  // image is missing goes even now.
  expect(dossier.reponses()).toEqual({ q_local: ancienne });
  // The removal makes room, and the waiting answer is taken up again without a restart.
  await pieces().retirer('piece-1');
  await finir();
  const migree = pieces().pieces.at(-1);
  expect(migree).toMatchObject({ nature: 'autre', origine: 'galerie', cibles: [LOCAL] });
  expect(dossier.reponses()).toEqual({ q_local: `piece:${migree?.id}` });
  expect(await fichiers.existe(ancienne)).toBe(true);
});

test('copies follow a moment after the last change, and only what is whole', async () => {
  // Just over the 400 ms that `creerCopiesOuvertes` waits after a change.
  const reposer = () => new Promise((resolve) => setTimeout(resolve, 450));
  const copier = jest.spyOn(mockTelechargements, 'copier');
  await demarrer([UNE, DEUX]);
  pieces().lier('piece-1', LOCAL);
  await finir();
  expect([copier.mock.calls.length, pieces().emplacement]).toEqual([0, null]);
  await reposer();
  // The start and the link that follows it share one wait, and the identity document isn't copied,
  // which leaves a single call.
  expect(copier).toHaveBeenCalledTimes(1);
  expect(pieces().emplacement).toMatch(/^Téléchargements › Mon Zembrio \(dev\) › /);
  await pieces().retirer('piece-1');
  // The place disappears at once, before the copies do, because only an identity document is left.
  expect(pieces().emplacement).toBeNull();
  await reposer();
  expect(mockTelechargements.copies.size).toBe(0);
  arreter();

  // The entry 5 makes the record incomplete. Copies wait for a project that was read whole, so
  // even the readable document gets none.
  await demarrer([UNE], {}, { pieces: [UNE, 5] });
  await reposer();
  expect(mockTelechargements.copies.size).toBe(0);
});
