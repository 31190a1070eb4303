/*
 * Answers HTTP requests on the loopback address from one folder, streaming each file with a
 * content type chosen by its extension. A path that names no file gets index.html, so that the app
 * can handle its own routes.
 */
import { once } from 'node:events';
import { createReadStream, statSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join, normalize } from 'node:path';

const TYPES: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
};

/** Serves a web build of the app: its files, and its one page under every other path. */
export async function servirPages(dossier: string, port: number): Promise<void> {
  const serveur = createServer((requete, reponse) => {
    // The request carries only a path, and URL needs a base to parse it; the query is dropped
    // here.
    const { pathname } = new URL(requete.url ?? '/', 'http://localhost');
    const demande = join(dossier, normalize(decodeURIComponent(pathname)));
    const fichier = estFichier(demande) ? demande : join(dossier, 'index.html');
    reponse.setHeader('Content-Type', TYPES[extname(fichier)] ?? 'application/octet-stream');
    createReadStream(fichier).pipe(reponse);
  });
  await once(serveur.listen(port, '127.0.0.1'), 'listening');
  // The open server alone does not keep the process alive.
  serveur.unref();
}

function estFichier(chemin: string): boolean {
  return statSync(chemin, { throwIfNoEntry: false })?.isFile() ?? false;
}
