/** For tests: the identity provider of the local server, and the browser in which a user answers it. */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer, type AddressInfo } from 'node:net';
import { runInThisContext } from 'node:vm';

/** Node's own: the app's `fetch` is the phone's, which no test has. */
export const fetchNode: typeof fetch = runInThisContext('fetch');

const FORMULAIRE = { 'Content-Type': 'application/x-www-form-urlencoded' };

export async function lancerIdentite() {
  const port = await portLibre();
  const serveur = spawn(process.execPath, ['--import', 'tsx', 'server/index.ts'], {
    env: { ...process.env, PORT: '0', PORT_IDENTITE: String(port) },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  // A test run that ends before `arreter` must leave nothing running.
  process.once('exit', () => serveur.kill());
  await Promise.race([
    once(serveur.stdout, 'data'),
    once(serveur, 'exit').then(() => Promise.reject(new Error('The provider did not start.'))),
  ]);
  return { adresse: `http://127.0.0.1:${port}`, arreter: () => void serveur.kill() };
}

async function portLibre(): Promise<number> {
  const serveur = createServer().listen(0, '127.0.0.1');
  await once(serveur, 'listening');
  const { port } = serveur.address() as AddressInfo;
  await once(serveur.close(), 'close');
  return port;
}

export function creerNavigateur() {
  const cookies = new Map<string, string>();
  const navigateur = {
    /** Who sits before it. */
    compte: 'awa',
    /** How often it was asked who that is. */
    questions: 0,

    /** Follows the provider's pages until one leads back to the app. */
    async ouvrir(page: string): Promise<string> {
      let method = 'GET';
      let body: string | undefined;
      for (;;) {
        const cookie = [...cookies].map((paire) => paire.join('=')).join('; ');
        const options = {
          method,
          body,
          headers: { cookie, ...FORMULAIRE },
          redirect: 'manual',
        } as const;
        const reponse = await fetchNode(page, options);
        const html = await reponse.text();
        if (reponse.status >= 400) throw new Error(html);
        for (const recu of reponse.headers.getSetCookie()) {
          const [nom = '', valeur = ''] = recu.split(';', 1)[0]!.split('=');
          cookies.set(nom, valeur);
        }
        const suite = reponse.headers.get('location');
        const envoi = /<form method="post" action="([^"]+)"/.exec(html)?.[1];
        body = undefined;
        if (suite) {
          page = new URL(suite, page).href;
          if (!page.startsWith('http')) return page;
          method = 'GET';
        } else if (envoi) {
          // A page that sends its form by itself.
          page = new URL(envoi, page).href;
          const champs = html.matchAll(/name="([^"]+)" value="([^"]*)"/g);
          body = [...champs].map(([, nom, valeur]) => `${nom}=${valeur}`).join('&');
          method = 'POST';
        } else {
          navigateur.questions += 1;
          page += `?compte=${navigateur.compte}`;
          method = 'POST';
        }
      }
    },
  };
  return navigateur;
}
