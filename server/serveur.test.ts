/*
 * Starts a real server on a free port before each test, sends it HTTP requests and stops it
 * afterwards. The tests cover who may ask, how large a body may be, what a printed page looks like
 * and can reach, and what stopping does to a print in progress. Those that print need a Chromium
 * on the machine, except the last, which puts a script in its place.
 */
import { once } from 'node:events';
import { existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, request, type OutgoingHttpHeaders } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { setTimeout as attendre } from 'node:timers/promises';
import { texteDuPdf } from '../tests/outils/texteDuPdf';
import { demarrer, type Serveur } from './serveur';

const APPLI = 'http://localhost:8081';

let serveur: Serveur;
beforeEach(async () => (serveur = await demarrer({ port: 0, origines: [APPLI] })));
afterEach(() => serveur.arreter());

/**
 * Sends one call, written as method and path like the keys of the routes, and collects the whole
 * answer as bytes, since a PDF is not text. The headers go out as given, Host included, which lets
 * a test pose as another site. It rejects when the connection is cut before an answer.
 */
async function demander(appel: string, entetes: OutgoingHttpHeaders = {}, corps = '') {
  const [method, chemin = ''] = appel.split(' ');
  const requete = request(serveur.adresse + chemin, { method, headers: entetes }).end(corps);
  const [reponse] = await once(requete, 'response');
  const morceaux: Buffer[] = [];
  for await (const morceau of reponse) morceaux.push(morceau);
  return { statut: reponse.statusCode, entetes: reponse.headers, corps: Buffer.concat(morceaux) };
}

const imprimer = async (html: string) =>
  texteDuPdf((await demander('POST /pdf', { Origin: APPLI }, html)).corps);

// The 503 is a success for the phone: its call got past the checks of host and origin to a route
// that has no model. "null" is a text that a browser really sends as an origin, so it is compared
// with the list like any other and refused.
test.each([
  ['the app', 'GET /sante', { Origin: APPLI }, 200],
  ['a look from the command line', 'GET /sante', {}, 200],
  ['another site', 'GET /sante', { Origin: 'http://ailleurs.example' }, 403],
  ['another site that asks first', 'OPTIONS /pdf', { Origin: 'http://ailleurs.example' }, 403],
  ['another site that prints', 'POST /pdf', { Origin: 'http://ailleurs.example' }, 403],
  ['a page without an origin', 'POST /pdf', { Origin: 'null' }, 403],
  ['nobody in particular that prints', 'POST /pdf', {}, 403],
  ['a phone, which names no origin', 'POST /extraire', {}, 503],
  ['a site whose name leads here', 'GET /sante', { Host: 'ailleurs.example:8787' }, 403],
  ['the app, for what is not there', 'GET /rien', { Origin: APPLI }, 404],
])('%s: %s', async (_, appel, entetes, statut) => {
  const reponse = await demander(appel, entetes);
  expect(reponse.statut).toBe(statut);
  // A 404 is open to the app as well: without these headers, its page could not read the error. A
  // call without an origin gets none of them.
  const ouvert = statut !== 403 && 'Origin' in entetes;
  expect(reponse.entetes['access-control-allow-origin']).toBe(ouvert ? APPLI : undefined);
  expect(reponse.entetes['access-control-expose-headers']).toBe(ouvert ? 'Retry-After' : undefined);
});

test('an Android emulator has its own name for this machine', async () => {
  // The port is part of the check: the server compares the whole Host, name and port, with the
  // port it listens on.
  const { port } = new URL(serveur.adresse);
  expect((await demander('GET /sante', { Host: `10.0.2.2:${port}` })).statut).toBe(200);
});

test('a document that is too large is refused', async () => {
  // One byte over the limit of the route. The server reads the body to its end before it answers,
  // so the client receives the 413 instead of a broken connection.
  const { statut } = await demander('POST /pdf', { Origin: APPLI }, 'x'.repeat(20_000_001));
  expect(statut).toBe(413);
});

test('a page is printed as real text, with the size that it asks for', async () => {
  const html = '<style>@page { size: A5 }</style><p>Une boulangère à Goma : 1 234,50 $, dès l’été';
  const { corps } = await demander('POST /pdf', { Origin: APPLI }, html);
  expect(texteDuPdf(corps)).toBe('Une boulangère à Goma : 1 234,50 $, dès l’été');
  // A5 is 148 × 210 mm, about 420 × 595 points; the pattern leaves the end of the height open.
  expect(corps.toString('latin1')).toMatch(/MediaBox \[0 0 420 59/);
});

test('a document that names no paper is printed on A4', async () => {
  // The literal `<head>` matters: the server puts its default paper right after that tag.
  const html = '<!doctype html><html><head></head><body>Bonjour</body></html>';
  const { corps } = await demander('POST /pdf', { Origin: APPLI }, html);
  // A4 is 210 × 297 mm, about 595 × 842 points.
  expect(corps.toString('latin1')).toMatch(/MediaBox \[0 0 59\d\S* 84/);
});

test('a page runs no script and fetches nothing from the network or the disk', async () => {
  const demandes: string[] = [];
  // This neighbour would really answer, so a fetch that got through would show in its list, and
  // perhaps in the printed text too.
  const voisin = createServer((requete, reponse) => {
    demandes.push(String(requete.url));
    reponse.writeHead(200, { 'Content-Type': 'text/html' }).end('venu du réseau');
  }).listen(0, '127.0.0.1');
  await once(voisin, 'listening');
  const ailleurs = `http://127.0.0.1:${(voisin.address() as AddressInfo).port}`;

  const texte = await imprimer(`
    <meta http-equiv="refresh" content="0;url=${ailleurs}/suite">
    <link rel="stylesheet" href="${ailleurs}/style"><link rel="preconnect" href="${ailleurs}">
    <p id="p">Intact</p>
    <script>document.getElementById('p').textContent = 'script'</script>
    <img src="${ailleurs}/image" onerror="document.body.textContent = 'script'">
    <iframe src="${ailleurs}/cadre"></iframe>
    <iframe src="file://${__filename}"></iframe>
    <object data="file://${__filename}"></object>`);
  voisin.close();

  expect(texte).toBe('Intact');
  expect(demandes).toEqual([]);
});

test('stopping the server stops its Chromium', async () => {
  const lent = join(mkdtempSync(join(tmpdir(), 'chromium-')), 'lent');
  // Stands in for Chromium: it ignores its arguments, writes down its process number and then
  // stays alive until it is killed.
  const programme = `#!${process.execPath}
    require('node:fs').writeFileSync('${lent}.pid', String(process.pid));
    setInterval(() => {}, 1000);`;
  writeFileSync(lent, programme, { mode: 0o755 });
  // The server runs in this same process and looks the setting up at each print, so it needs no
  // restart.
  process.env.CHROMIUM = lent;

  // Not awaited yet, because the server has to stop while the print is under way. The `catch` is
  // attached at once, as the cut connection makes the request fail during `arreter`.
  const impression = demander('POST /pdf', { Origin: APPLI }).catch(() => 'interrompue');
  // Its file is there, empty, before it holds the number.
  const lirePid = () =>
    existsSync(`${lent}.pid`) ? Number(readFileSync(`${lent}.pid`, 'utf8')) : 0;
  // Stopping any earlier could come before the program has started, and would prove nothing.
  while (!lirePid()) await attendre(20);
  await serveur.arreter();
  expect(await impression).toBe('interrompue');
  while (tourne(lirePid())) await attendre(20);

  delete process.env.CHROMIUM;
  rmSync(dirname(lent), { recursive: true });
});

function tourne(pid: number): boolean {
  try {
    // Signal 0 sends nothing: it only tests whether the process exists, and throws when it does
    // not.
    return process.kill(pid, 0);
  } catch {
    return false;
  }
}
