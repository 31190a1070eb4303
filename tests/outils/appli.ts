import type { Telephone } from './parcours';

/** Opens the app in a build that also puts its store and its session in the road's hands, as `appli`. */
export async function ouvrirAppli({ page, ouvrir }: Telephone): Promise<void> {
  await page.route(/\/entry-[^/]+\.js$/, (code) =>
    code.continue({ url: new URL('/appli-page.js', code.request().url()).href }),
  );
  await ouvrir('/');
  await page.waitForFunction(() => globalThis.appli?.dossier.pret);
}
