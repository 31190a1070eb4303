/*
 * Checks how the store's catalogue and settings follow a change of access, with a phone made for
 * tests. Each load stays open in demandes until the test answers it by its index, so answers can
 * come late, out of order or not at all. Index 0 is the load of the start, made for a guest at the
 * test server.
 */
import { SOCLE_EMBARQUE } from '../../data/socle';
import { API_PAR_DEFAUT } from '../server/adresse';
import type { Catalogue } from '../catalogue/catalogue';
import { CLE_CATALOGUE, CLE_REGLAGES } from './coeur';
import {
  creerTelephone,
  type ServicesEssai,
  type TelephoneEssai,
} from '../../../testing/telephoneEssai';

// Jest lifts this above the imports, so the modules already find this configuration when they
// load.
jest.mock('../configuration', () => ({ configuration: { serveur: 'https://api.test' } }));

const ESSAI = 'https://essai.test';
const INVITE = { connecte: false, admin: false };
const MEMBRE = { connecte: true, admin: false };
const ADMIN = { connecte: true, admin: true };

/**
 * An empty list of offers still counts as an answer, unlike a missing one or one where nothing can
 * be read.
 */
const NEUF = { lu_le: 'neuf', offres: [] };

let telephone: TelephoneEssai;
/** Each load: its address, whether it asks for drafts, and what answers it. */
let demandes: [string, boolean, (catalogue: Catalogue | null) => void][];

/** An administrator's phone, set to a test server and to the drafts. */
async function demarrer(services?: ServicesEssai) {
  // Written before the start, because the store reads its settings and catalogue when it starts.
  telephone.ecrireJson(CLE_REGLAGES, { apiUrlManuelle: ESSAI, voirBrouillons: true });
  telephone.ecrireJson(CLE_CATALOGUE, { lu_le: 'hier' });
  const dossier = telephone.demarrer({
    jetonAcces: async () => 'jeton',
    chargerCatalogue: (base, brouillons) =>
      new Promise((resolve, reject) => {
        // Null stands for a failed load: it rejects the promise.
        const repondre = (recu: Catalogue | null) => (recu ? resolve(recu) : reject(new Error()));
        demandes.push([base, brouillons, repondre]);
      }),
    ...services,
  });
  // Goes from nobody to a guest, which is no sign-out, so the stored settings and catalogue stay.
  dossier.suivreSession(INVITE);
  await telephone.calmer();
  return dossier;
}

const chargements = () => demandes.map(([base, brouillons]) => [base, brouillons]);

beforeEach(() => {
  telephone = creerTelephone();
  demandes = [];
});

test('a guest keeps his test server and his catalogue at every start', async () => {
  const dossier = await demarrer();
  expect(dossier.lire()).toMatchObject({ catalogueLuLe: 'hier', reglages: { apiUrl: ESSAI } });
  // The stored voirBrouillons is true, yet no drafts are asked for: veutBrouillons also needs an
  // administrator.
  expect(chargements()).toEqual([[ESSAI, false]]);
});

test('signing out takes back the test server, the drafts and the catalogue', async () => {
  const dossier = await demarrer();
  dossier.suivreSession(ADMIN);
  await telephone.calmer();
  dossier.suivreSession(INVITE);
  await telephone.calmer();
  // Each change of access gives a new source, and so a load: first the drafts are turned on, then
  // the sign-out changes the address, drops the drafts and raises departs to 1.
  expect(chargements()).toEqual([
    [ESSAI, false],
    [ESSAI, true],
    [API_PAR_DEFAUT, false],
  ]);
  // The drafts come too late.
  demandes[1]?.[2]({ ...NEUF, lu_le: 'brouillons' });
  await telephone.calmer();
  expect(dossier.lire().catalogueLuLe).toBeNull();
  expect(telephone.textes.has(CLE_CATALOGUE)).toBe(false);
  expect(telephone.lireJson(CLE_REGLAGES)).not.toHaveProperty('apiUrlManuelle');
  expect(telephone.lireJson(CLE_REGLAGES)).not.toHaveProperty('voirBrouillons');

  demandes[2]?.[2](NEUF);
  await telephone.calmer();
  expect(dossier.lire().catalogueLuLe).toBe('neuf');
  expect(telephone.lireJson(CLE_CATALOGUE)).toEqual(NEUF);
});

test('who is no administrator any more loses the drafts, and keeps her test server', async () => {
  const dossier = await demarrer();
  dossier.suivreSession(ADMIN);
  await telephone.calmer();
  dossier.suivreSession(MEMBRE);
  await telephone.calmer();
  const { reglages } = dossier.lire();
  expect(reglages).not.toHaveProperty('voirBrouillons');
  expect(reglages.apiUrl).toBe(ESSAI);
  expect(chargements().slice(2)).toEqual([[ESSAI, false]]);
});

test('the catalogue in hand stays when a load fails, and an older answer never replaces a newer one', async () => {
  const dossier = await demarrer();
  // A guest's load waits for no token, so both requests are in demandes as soon as these calls
  // return, at 1 and 2.
  const premier = dossier.operations.rafraichirCatalogue();
  const second = dossier.operations.rafraichirCatalogue();
  demandes[2]?.[2](NEUF);
  expect(await second).toBe(true);
  expect(telephone.lireJson(CLE_CATALOGUE)).toEqual(NEUF);
  // This is request 2, and derniereRecue is already 3: its catalogue is left aside, although the
  // load itself succeeded.
  demandes[1]?.[2]({ ...NEUF, lu_le: 'vieux' });
  await premier;
  const echec = dossier.operations.rafraichirCatalogue();
  demandes[3]?.[2](null);
  expect(await echec).toBe(false);
  expect(dossier.lire().catalogueLuLe).toBe('neuf');
});

test.each([
  ['nothing', {}],
  ['something else', { offres: { erreur: 'panne' } }],
  ['offers of which none can be read', { offres: [{ id: 'x' }, null] }],
])('a server that answers %s has not updated the catalogue', async (_cas, reponse) => {
  const dossier = await demarrer();
  const echec = dossier.operations.rafraichirCatalogue();
  demandes[1]?.[2]({ lu_le: 'neuf', ...reponse });
  // The refused answer was the latest request, so charger sets manquee and keeps the catalogue of
  // the start.
  expect(await echec).toBe(false);
  expect(dossier.lire().catalogueLuLe).toBe('hier');
  expect(telephone.lireJson(CLE_CATALOGUE)).toEqual({ lu_le: 'hier' });
  // It is asked again at the next occasion, also when the request of the start fails last.
  demandes[0]?.[2](null);
  // Request 1 fails after request 2. As manquee is set with ||=, this older failure cannot put it
  // back to false, and relancer leads to a third load.
  await telephone.calmer();
  dossier.relancer();
  await telephone.calmer();
  expect(demandes).toHaveLength(3);
});

test('after "Tout effacer" a guest has a catalogue without starting the app again', async () => {
  const dossier = await demarrer();
  // The address is the default before the wipe, so the last load cannot come from a change of
  // address: the wipe itself must ask for it.
  dossier.operations.changerReglages({ apiUrl: API_PAR_DEFAUT });
  await dossier.operations.effacerTout();
  expect(dossier.lire().catalogueLuLe).toBeNull();
  expect(chargements().slice(1)).toEqual([
    [API_PAR_DEFAUT, false],
    [API_PAR_DEFAUT, false],
  ]);
  demandes[2]?.[2](NEUF);
  await telephone.calmer();
  expect(dossier.lire().catalogueLuLe).toBe('neuf');
  expect(telephone.lireJson(CLE_CATALOGUE)).toEqual(NEUF);
});

test('a malformed base from the server is not used', async () => {
  const dossier = await demarrer();
  dossier.operations.commencer('boulangerie');
  // The module {} has no list of questions, so estModule refuses it and lireCatalogue gives null
  // for the whole socle, whatever its version. The store then keeps the one that came with the
  // app.
  demandes[0]?.[2]({
    ...NEUF,
    socle: { ...SOCLE_EMBARQUE, version_socle: '99.0.0', modules: [{}] },
  });
  await telephone.calmer();
  expect(dossier.lire()).toMatchObject({ socle: SOCLE_EMBARQUE, offres: [] });
  expect(dossier.lire().projets[0]).toHaveProperty('suivi');
});
