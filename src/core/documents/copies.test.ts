/*
 * Runs `creerCopies` against a fake downloads folder that can be told to refuse chosen operations.
 * Each test compares two things that must agree: the copies in that folder and the project's
 * record under `visibles:`, without which a copy could not be found again. Refusals must never
 * reject, and must leave enough on record for a later call to finish the work.
 */
import { creerTelechargements, type Telechargements } from '../../../testing/telechargementsEssai';
import { pieceEssai } from '../../../testing/pieceEssai';
import { magasin } from '../../platform/magasin';
import { ecrire, lire } from '../storage/stockage';
import { creerCopies } from './copies';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with "mock". The getter reads the variable at each access, so a value set later,
 * even null, takes effect.
 */
let mockTelechargements: Telechargements | null;
jest.mock('../../platform/piecesVisibles', () => ({
  get piecesVisibles() {
    return mockTelechargements;
  },
}));

const CAHIER = pieceEssai(1, 'cahier_caisse');
const DEVIS = pieceEssai(2, 'devis');
const IDENTITE = pieceEssai(3, 'identite');

let telephone: Telechargements;
let copies: ReturnType<typeof creerCopies>;
const noms = () => [...telephone.copies.values()];

beforeEach(async () => {
  await magasin.clear();
  telephone = mockTelechargements = creerTelechargements();
  // Only the project "ferme" counts as being erased.
  copies = creerCopies((id) => id === 'ferme');
});

test('copies follow the documents, and the folder keeps its first name', async () => {
  const tenir = (...pieces: Parameters<typeof copies.synchroniserVisibles>[2]) =>
    copies.synchroniserVisibles('a', 'Atelier', pieces);
  expect(await tenir(IDENTITE)).toBeNull();
  // An identity document is never copied, so with nothing to send no record is written either.
  expect(await magasin.getAllKeys()).toEqual([]);

  expect(await tenir(CAHIER, DEVIS, IDENTITE)).toBe('Atelier');
  const [premiere] = telephone.copies.keys();
  expect(noms()).toEqual([
    'Mon Zembrio (dev)/Atelier/01 - Cahier de caisse.jpg',
    'Mon Zembrio (dev)/Atelier/02 - Devis.jpg',
  ]);
  // She deletes one by hand: it is made again.
  telephone.copies.delete(premiere!);
  // The missing copy is dropped from the record first, which makes the plan copy its document
  // again.
  await tenir(CAHIER, DEVIS);
  expect(noms()).toHaveLength(2);

  // The folder comes from the record, not from the new project name. With the cash book gone, the
  // quote moves from 02 to 01.
  expect(await copies.synchroniserVisibles('a', 'Autre nom', [DEVIS])).toBe('Atelier');
  expect(noms()).toEqual(['Mon Zembrio (dev)/Atelier/01 - Devis.jpg']);
  expect(await tenir()).toBeNull();
  // The emptied record still reserves its folder name, which is why project "b" gets "Atelier 2".
  expect(await lire('visibles:a')).toEqual({ dossier: 'Atelier', copies: {} });
  expect(await copies.synchroniserVisibles('b', 'Atelier', [DEVIS])).toBe('Atelier 2');
});

test('what the phone refuses is tried again the next time', async () => {
  telephone.refuse = (operation, objet) => operation === 'copier' && /Devis/.test(objet);
  await copies.synchroniserVisibles('a', 'Atelier', [CAHIER, DEVIS]);
  expect(noms()).toHaveLength(1);
  // A failed look-up counts as the copy still being there. The cash book's copy can't be deleted
  // and stays on record beside the new quote, so the next call can remove it.
  telephone.refuse = (operation) => /existe|renommer|supprimer/.test(operation);
  await copies.synchroniserVisibles('a', 'Atelier', [DEVIS]);
  expect(noms()).toHaveLength(2);
  telephone.refuse = () => false;
  await copies.synchroniserVisibles('a', 'Atelier', [DEVIS]);
  expect(noms()).toEqual(['Mon Zembrio (dev)/Atelier/01 - Devis.jpg']);
});

test('a record that cannot be read keeps its copies as they are', async () => {
  await copies.synchroniserVisibles('a', 'Atelier', [CAHIER]);
  // An empty folder name makes the record unreadable. Neither call may then write over it or
  // delete anything.
  const abime = { dossier: '', copies: {} };
  await ecrire('visibles:a', abime);
  expect(await copies.synchroniserVisibles('a', 'Atelier', [DEVIS])).toBeNull();
  await copies.effacerVisibles('a');
  expect([noms(), await lire('visibles:a')]).toEqual([[expect.any(String)], abime]);
});

test('an erasure waits for the copies under way, and none is made for what is being erased', async () => {
  // Deliberately not awaited: the erasure queues behind it and finds both copies on record.
  void copies.synchroniserVisibles('a', 'Atelier', [CAHIER, DEVIS]);
  await copies.effacerVisibles('a');
  expect([noms(), await magasin.getAllKeys()]).toEqual([[], []]);
  expect(await copies.synchroniserVisibles('ferme', 'Atelier', [CAHIER])).toBeNull();

  await copies.synchroniserVisibles('a', 'Atelier', [CAHIER, DEVIS]);
  const [tenace] = telephone.copies.keys();
  // One copy resists deletion, so the record must survive with its address for another attempt.
  telephone.refuse = (operation, objet) => operation === 'supprimer' && objet === tenace;
  await copies.effacerVisibles('a');
  expect(await lire('visibles:a')).toMatchObject({ copies: { [CAHIER.id]: { adresse: tenace } } });
});

test('copies that may remain are told', async () => {
  await copies.synchroniserVisibles('a', 'Atelier', [CAHIER]);
  telephone.refuse = (operation) => operation === 'effacerTout';
  // Here 1 means that the count is unknown, because the erasure itself failed.
  expect(await copies.effacerToutesLesCopies()).toBe(1);
  telephone.refuse = () => false;
  expect([await copies.effacerToutesLesCopies(), noms()]).toEqual([0, []]);
});

test.each<[string, () => void]>([
  ['without the module', () => (mockTelechargements = null)],
  [
    'without a folder to reach',
    () => (telephone.refuse = (operation) => operation === 'disponible'),
  ],
])('%s there are no copies, and nothing to erase', async (_, priver) => {
  priver();
  expect(await copies.synchroniserVisibles('a', 'Atelier', [CAHIER])).toBeNull();
  // Without a reachable folder the answer is 0, unlike the 1 of an erasure that fails.
  expect(await copies.effacerToutesLesCopies()).toBe(0);
  expect(await magasin.getAllKeys()).toEqual([]);
});
