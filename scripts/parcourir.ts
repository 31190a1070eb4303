import { once } from 'node:events';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { obtenirChromium } from './chromium';
import { portLibre } from './ports';
import { dossierPassager, finir, lancerExpo, lancerNode } from './processus';
import { lancerServeur, repond } from './serveurLocal';
import { servirPages } from './servirPages';

/** Builds the app for a browser, runs it, and walks the roads of tests/ with Jest. */
export async function parcourir(argsJest: readonly string[]): Promise<boolean> {
  const env = { ...process.env, CHROMIUM: obtenirChromium() };
  const dossier = dossierPassager();
  const portServeur = await portLibre(8797);
  const portAppli = await portLibre(portServeur + 1);
  const serveur = `http://127.0.0.1:${portServeur}`;
  const appli = `http://127.0.0.1:${portAppli}`;

  // Both hold their ports from now on, while the app is being built.
  await servirPages(dossier, portAppli);
  const arret = once(lancerServeur(portServeur, appli, env), 'exit');
  await construire(dossier, serveur);
  const pret = await Promise.race([repond(`${serveur}/sante`), arret.then(() => null)]);
  if (!pret) throw new Error('The local server stopped.');

  const jest = lancerNode(
    ['node_modules/jest/bin/jest.js', '--config', 'tests/jest.config.js', ...argsJest],
    { stdio: ['ignore', 1, 1], env: { ...env, PARCOURS_ADRESSE: appli } },
  );
  return (await finir(jest)).reussi;
}

async function construire(dossier: string, serveur: string): Promise<void> {
  await expo(serveur, ['export', '--output-dir', dossier]);
  // What no screen leads to yet, a road tries in a page of its own:
  // "tests/x-page.ts" is built apart from the app and served as "/x-page.js".
  for (const page of readdirSync('tests').filter((fichier) => fichier.endsWith('-page.ts'))) {
    const code = join(dossier, page.replace('.ts', '.js'));
    const fichiers = ['--entry-file', `tests/${page}`, '--bundle-output', code];
    await expo(serveur, ['export:embed', '--dev=false', ...fichiers]);
  }
}

async function expo(serveur: string, args: readonly string[]): Promise<void> {
  const commande = lancerExpo([...args, '--platform=web'], { env: { ZEMBRIO_SERVEUR: serveur } });
  const { reussi, sortie } = await finir(commande);
  if (!reussi) throw new Error(`The app was not built for the browser.\n${sortie}`);
}
