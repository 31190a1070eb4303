import { execFile } from 'node:child_process';
import { once } from 'node:events';
import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { trouverChromium } from './chromium';
import type { Routes } from './route';

const DELAI_MS = 60_000;

// ".invalid" names no machine: only the proxy below knows this address.
const PAGE = 'http://document.invalid/';

/** The page is data: it may style itself and show pictures that it holds, and nothing else. */
const REGLES =
  "default-src 'none'; style-src 'unsafe-inline'; img-src data:; font-src data:; sandbox";

/** The paper of a document whose own `@page`, further down, names none. */
const PAPIER = '<style>@page { size: A4; }</style>';

/**
 * Prints an HTML text to PDF. Page size and margins are those of its own `@page`.
 * Chromium's whole network is a proxy that holds this one page, so that nothing else can be fetched.
 */
export async function imprimer(html: string, signal: AbortSignal): Promise<Buffer> {
  const chromium = trouverChromium();
  if (!chromium) throw new Error('No Chromium found: install it, or give its path in CHROMIUM.');

  let remise = false;
  const proxy = createServer((requete, reponse) => {
    if (requete.url !== PAGE) return reponse.writeHead(403).end();
    remise = true;
    reponse.writeHead(200, {
      'Content-Type': 'text/html; charset=utf-8',
      'Content-Security-Policy': REGLES,
    });
    reponse.end(html.replace('<head>', `<head>${PAPIER}`));
  });
  const travail = await mkdtemp(join(tmpdir(), 'impression-'));
  try {
    await once(proxy.listen(0, '127.0.0.1'), 'listening');
    const pdf = join(travail, 'document.pdf');
    const options = [
      '--headless',
      `--user-data-dir=${travail}`,
      `--proxy-server=127.0.0.1:${(proxy.address() as AddressInfo).port}`,
      '--proxy-bypass-list=<-loopback>',
      '--no-pdf-header-footer',
      `--print-to-pdf=${pdf}`,
      // Chromium refuses to start as root with its sandbox.
      ...(process.getuid?.() === 0 ? ['--no-sandbox'] : []),
    ];
    signal.throwIfAborted();
    const impression = promisify(execFile)(chromium, [...options, PAGE], {
      timeout: DELAI_MS,
      killSignal: 'SIGKILL',
    });
    // Unlike execFile's own `signal`, this waits until Chromium is gone and has let go of its folder.
    signal.addEventListener('abort', () => impression.child.kill('SIGKILL'));
    await impression.catch((cause: Error) => {
      throw new Error('Chromium did not print the document.', { cause });
    });
    // It prints its own error page as readily as ours.
    if (!remise) throw new Error('Chromium did not read the document.');
    return await readFile(pdf);
  } finally {
    proxy.close();
    proxy.closeAllConnections();
    await rm(travail, { recursive: true, force: true, maxRetries: 3 });
  }
}

export const routesImpression: Routes = {
  'POST /pdf': {
    navigateurSeul: true,
    corpsMax: 20_000_000,
    async repondre({ corps, signal }) {
      const pdf = await imprimer(corps.toString('utf8'), signal);
      return { statut: 200, type: 'application/pdf', corps: pdf };
    },
  },
};
