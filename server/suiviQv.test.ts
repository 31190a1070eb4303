/** The app's own client against this server, over the network. */
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import {
  appeler,
  confierPdf,
  declarerProjet,
  envoyerAccords,
  lireSuivi,
  type ConfigSuivi,
} from '../src/tracking/client';
import { faitsAbandon } from '../src/tracking/faits';
import { corpsAccords, corpsProjet, type CorpsPdf } from '../src/tracking/protocole';
import { json, type Demande, type Reponse } from './route';
import { demarrer, type Serveur } from './serveur';
import { creerSuiviQv, type Ordres } from './suiviQv';

// Jest hoists this call above the imports, so modules that read the configuration while loading
// already get this empty object.
jest.mock('../src/core/configuration', () => ({ configuration: {} }));

const PROJET = '1aaaaaaa-0000-4000-8000-000000000000';

let serveur: Serveur;
/**
 * Never reset between tests, so each key drawn from it is new; the server would answer a repeated
 * one without taking the body.
 */
let cles = 0;
beforeEach(async () => {
  // The token doubles as the account name, so 'awa' and 'bea' are two accounts, and a new server
  // for each test starts with no memory of either.
  const routes = {
    ...creerSuiviQv(async (jeton) => jeton),
    'GET /muet': {
      // Answers only once the request's signal aborts, so a caller has to give up by itself.
      repondre: ({ signal }: Demande) =>
        new Promise<Reponse>((resolve) => {
          signal.addEventListener('abort', () => resolve(json('')));
        }),
    },
    'GET /bavard': { repondre: () => ({ ...json(''), corps: 'Bonjour' }) },
  };
  // Port 0 lets the system pick a free port, which is then read back through serveur.adresse.
  serveur = await demarrer({ port: 0, origines: [], routes });
});
afterEach(() => serveur.arreter());

const pour = (jeton: string): ConfigSuivi => ({ base: `${serveur.adresse}/`, jeton });
const cle = () => `cle ${(cles += 1)}`;
const accorder = (qui: string, suivre: boolean, copie: boolean | null) =>
  envoyerAccords(pour(qui), corpsAccords(cle(), suivre, copie));
/**
 * plan_pret comes after the spread so that it replaces the value given by faitsAbandon.
 */
const declarer = (qui: string, plan_pret = false) =>
  declarerProjet(pour(qui), PROJET, corpsProjet(cle(), { ...faitsAbandon(null), plan_pret }, ''));
const refus = (statut: number, code: string) => ({ ok: false, statut, code, donnees: null });

/**
 * Size and hash are computed from the same bytes, so the default body passes the server's checks;
 * champs is spread last so that a test can spoil one field.
 */
function confier(qui: string, champs: Partial<CorpsPdf> = {}) {
  const pdf = Buffer.from('%PDF-1.4');
  return confierPdf(pour(qui), PROJET, {
    cle: cle(),
    empreinte_contenu: 'e',
    niveau: 1,
    date_document: '2026-11-17',
    taille_octets: pdf.length,
    sha256: createHash('sha256').update(pdf).digest('hex'),
    sources_valeurs: ['entrepreneur'],
    pdf_base64: pdf.toString('base64'),
    ...champs,
  });
}

test('facts and copies are taken with her consent, for her account only', async () => {
  expect(await declarer('awa')).toMatchObject(refus(403, 'accord_manquant'));
  // Null leaves the copy unanswered: following is on, but copie_pdf is stored as false, which is
  // why the first copy below is refused.
  expect(await accorder('awa', true, null)).toMatchObject({ ok: true, statut: 200 });
  expect(await declarer('awa')).toMatchObject({ ok: true });
  expect(await confier('awa')).toMatchObject(refus(403, 'accord_retire'));
  await accorder('awa', true, true);
  expect(await confier('awa')).toMatchObject(refus(409, 'plan_non_genere'));
  // A new key makes this a second declaration, which replaces the first and its plan_pret of
  // false.
  await declarer('awa', true);
  expect(await confier('awa', { sha256: 'autre' })).toMatchObject(
    refus(400, 'empreinte_differente'),
  );
  expect(await confier('awa')).toMatchObject({ ok: true });

  const statut = async () => (await lireSuivi(pour('awa'))).donnees?.projets[0]?.pdf?.statut;
  // Reading changes what the next read sees: the first returns 'en_attente' and marks the copy
  // 'accuse', so the two calls must run in this order.
  expect([await statut(), await statut()]).toEqual(['en_attente', 'accuse']);
  const { donnees } = await lireSuivi(pour('bea'));
  expect(donnees).toEqual({ actif: true, pdf: true, accords: null, projets: [] });

  // The copy is asked for, yet the server stores false because it needs suivre as well.
  await accorder('awa', false, true);
  expect(await declarer('awa')).toMatchObject(refus(403, 'accord_retire'));
  expect((await lireSuivi(pour('awa'))).donnees?.accords).toMatchObject({
    suivre: false,
    copie_pdf: false,
  });
});

test('a request whose answer was lost counts once', async () => {
  const oui = corpsAccords('une', true, null);
  await envoyerAccords(pour('awa'), oui);
  await accorder('awa', false, null);
  // The replayed yes carries the key 'une', already taken, so it succeeds without undoing the
  // later no.
  expect(await envoyerAccords(pour('awa'), oui)).toMatchObject({ ok: true });
  expect((await lireSuivi(pour('awa'))).donnees?.accords?.suivre).toBe(false);
});

test('a test says what is answered', async () => {
  const ordonner = (ordres: Ordres) =>
    fetch(`${serveur.adresse}/suivi-qv/essai`, {
      method: 'PUT',
      headers: { Authorization: 'Bearer awa' },
      body: JSON.stringify(ordres),
    });
  // Without `sur` the refusal covers the app's calls, but not the route that sets orders, so the
  // next order still gets through.
  await ordonner({ refus: { statut: 429, erreur: 'trop', attendre: 600 } });
  expect(await lireSuivi(pour('awa'))).toEqual({ ...refus(429, 'trop'), retryApresS: 600 });
  // Orders are replaced as a whole, which also lifts the refusal.
  await ordonner({ pdfFerme: true });
  expect((await lireSuivi(pour('awa'))).donnees?.pdf).toBe(false);
  // This account never consented, but the closed PDF service is checked before consent, hence 404
  // and not 403.
  expect(await confier('awa')).toMatchObject(refus(404, 'pdf_ferme'));
});

test('what is no answer is a failure, never an error', async () => {
  const lire = (chemin: string, base = serveur.adresse) =>
    appeler({ base, jeton: 'awa', delaiMs: 1000 }, 'GET', chemin, null, (contenu) => contenu);
  expect(await lire('/muet')).toMatchObject({ ok: false, statut: null });
  expect(await lire('/bavard')).toMatchObject({ ok: false, statut: null });
  expect(await lire('/sante', 'http://127.0.0.1:1')).toMatchObject({ ok: false, statut: null });

  // The target would answer this token normally, so following the redirect would give a success
  // and fail the test.
  const ailleurs = createServer((_, reponse) => {
    reponse.writeHead(307, { Location: `${serveur.adresse}/suivi-qv` }).end();
  });
  // The port is known only after 'listening', so address() has to wait for it.
  await once(ailleurs.listen(0, '127.0.0.1'), 'listening');
  const { port } = ailleurs.address() as AddressInfo;
  const detournee = await lire('/suivi-qv', `http://127.0.0.1:${port}`);
  // Closed before the assertion, so that a failed one does not leave it open.
  ailleurs.close();
  expect(detournee).toMatchObject({ ok: false, statut: null });
});
