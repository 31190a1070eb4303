import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { json, trouverRoute, type Reponse, type Routes } from './route';
import { ROUTES } from './routes';

export type Serveur = Readonly<{ adresse: string; arreter: () => Promise<void> }>;

type Reglages = Readonly<{
  /** 0 takes any free port. */
  port: number;
  /** The origins of the app, which alone may ask. */
  origines: readonly string[];
  /** Only a test gives some: what it wants answered in their place. */
  routes?: Routes;
}>;

/** Starts the server, for this machine alone; rejects when the port is taken. */
export async function demarrer({ port, origines, routes }: Reglages): Promise<Serveur> {
  const toutes = { ...ROUTES, ...routes };
  const arret = new AbortController();
  const enCours = new Set<Promise<void>>();

  const serveur = createServer((requete, reponse) => {
    const traitement = traiter(requete, reponse, { origines, routes: toutes }, arret.signal);
    enCours.add(traitement);
    void traitement.finally(() => enCours.delete(traitement));
  });
  await once(serveur.listen(port, '127.0.0.1'), 'listening');

  return {
    adresse: `http://localhost:${(serveur.address() as AddressInfo).port}`,
    async arreter() {
      arret.abort();
      serveur.close();
      serveur.closeAllConnections();
      await Promise.all(enCours);
    },
  };
}

async function traiter(
  requete: IncomingMessage,
  reponse: ServerResponse,
  { origines, routes }: Required<Omit<Reglages, 'port'>>,
  arret: AbortSignal,
): Promise<void> {
  const abandon = new AbortController();
  reponse.on('close', () => abandon.abort());

  const motif = motifDeRefus(requete, origines);
  if (!motif && requete.headers.origin) {
    reponse.setHeader('Access-Control-Allow-Origin', requete.headers.origin);
    reponse.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT');
    reponse.setHeader('Access-Control-Allow-Headers', 'Authorization, Content-Type');
    // A browser hides it from the page otherwise.
    reponse.setHeader('Access-Control-Expose-Headers', 'Retry-After');
  }
  const { statut, type, corps, attendre } = motif
    ? json({ erreur: motif }, 403)
    : await repondre(requete, routes, AbortSignal.any([arret, abandon.signal]));
  if (attendre !== undefined) reponse.setHeader('Retry-After', attendre);
  reponse.writeHead(statut, { 'Content-Type': type, Vary: 'Origin' }).end(corps);
}

/** This machine's own names; the last one is what an Android emulator calls it. */
const HOTES = ['localhost', '127.0.0.1', '10.0.2.2'];

function motifDeRefus({ headers, socket }: IncomingMessage, origines: readonly string[]) {
  // A site that makes its own name lead to this machine still sends that name.
  const hotes = HOTES.map((hote) => `${hote}:${socket.localPort}`);
  if (!hotes.includes(headers.host ?? '')) return 'hôte refusé';
  // A browser names the asking origin on every call but a plain GET; a phone never does.
  const permise = headers.origin === undefined || origines.includes(headers.origin);
  return permise ? null : 'origine refusée';
}

async function repondre(
  requete: IncomingMessage,
  routes: Routes,
  signal: AbortSignal,
): Promise<Reponse> {
  if (requete.method === 'OPTIONS') return json(null);
  try {
    const url = new URL(`http://localhost${requete.url}`);
    const appel = `${requete.method} ${url.pathname}`;
    const route = trouverRoute(routes, appel);
    if (!route) return json({ erreur: 'inconnu' }, 404);
    if (route.navigateurSeul && !requete.headers.origin) {
      return json({ erreur: 'origine refusée' }, 403);
    }
    const corps = await lireCorps(requete, route.corpsMax ?? 0);
    if (!corps) return json({ erreur: 'trop lourd' }, 413);
    const jeton = /^Bearer (.+)$/.exec(requete.headers.authorization ?? '')?.[1] ?? null;
    return await route.repondre({ url, corps, jeton, signal });
  } catch (erreur) {
    if (!signal.aborted) console.error(erreur);
    return json({ erreur: erreur instanceof Error ? erreur.message : 'erreur' }, 500);
  }
}

/** The body, or null when it is too large; what is over the limit is read and dropped. */
async function lireCorps(requete: IncomingMessage, tailleMax: number): Promise<Buffer | null> {
  const morceaux: Buffer[] = [];
  let taille = 0;
  for await (const morceau of requete as AsyncIterable<Buffer>) {
    taille += morceau.length;
    if (taille <= tailleMax) morceaux.push(morceau);
  }
  return taille <= tailleMax ? Buffer.concat(morceaux) : null;
}
