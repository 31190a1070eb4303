import { once } from 'node:events';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { obtenirChromium } from './chromium';
import { portsLibres } from './ports';
import { dossierPassager, finir, lancerExpo, lancerNode } from './processus';
import { lancerServeur, repond } from './serveurLocal';
import { servirPages } from './servirPages';

type Adresses = Readonly<Record<`ZEMBRIO_${string}`, string>>;

/** Builds the app for a browser, runs it, and walks the roads of tests/ with Jest. */
export async function parcourir(argsJest: readonly string[]): Promise<boolean> {
  const dossier = dossierPassager();
  const portAppli = await portsLibres(8797, 3);
  // Held at once: another walk that starts now finds it taken, and leaves its neighbours alone too.
  await servirPages(dossier, portAppli);
  const portServeur = portAppli + 1;
  const portIdentite = portAppli + 2;
  const serveur = `http://127.0.0.1:${portServeur}`;
  const appli = `http://127.0.0.1:${portAppli}`;
  const env = {
    ...process.env,
    CHROMIUM: obtenirChromium(),
    PORT_IDENTITE: String(portIdentite),
  };

  const arret = once(lancerServeur(portServeur, appli, env), 'exit');
  await construire(dossier, {
    ZEMBRIO_SERVEUR: serveur,
    ZEMBRIO_IDENTITE: `http://127.0.0.1:${portIdentite}`,
  });
  const pret = await Promise.race([repond(`${serveur}/sante`), arret.then(() => null)]);
  if (!pret) throw new Error('The local server stopped.');

  const jest = lancerNode(
    ['node_modules/jest/bin/jest.js', '--config', 'tests/jest.config.js', ...argsJest],
    { stdio: ['ignore', 1, 1], env: { ...env, PARCOURS_ADRESSE: appli } },
  );
  return (await finir(jest)).reussi;
}

async function construire(dossier: string, adresses: Adresses): Promise<void> {
  await expo(adresses, ['export', '--output-dir', dossier]);
  // What no screen leads to yet, a road tries in a page of its own:
  // "tests/x-page.ts" is built apart from the app and served as "/x-page.js".
  for (const page of readdirSync('tests').filter((fichier) => /-page\.tsx?$/.test(fichier))) {
    const code = join(dossier, page.replace(/\.tsx?$/, '.js'));
    const fichiers = ['--entry-file', `tests/${page}`, '--bundle-output', code];
    await expo(adresses, ['export:embed', '--dev=false', ...fichiers]);
  }
}

async function expo(adresses: Adresses, args: readonly string[]): Promise<void> {
  const commande = lancerExpo([...args, '--platform=web'], { env: adresses });
  const { reussi, sortie } = await finir(commande);
  if (!reussi) throw new Error(`The app was not built for the browser.\n${sortie}`);
}
