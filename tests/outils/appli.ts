import type { Telephone } from './parcours';

/** Opens the app in a build that also puts its store and its session in the road's hands, as `appli`. */
export async function ouvrirAppli({ page, ouvrir }: Telephone): Promise<void> {
  await page.route(/\/entry-[^/]+\.js$/, (code) =>
    code.continue({ url: new URL('/appli-page.js', code.request().url()).href }),
  );
  await ouvrir('/');
  await page.waitForFunction(() => globalThis.appli?.dossier.pret);
}

/** Waits until the phone holds the projects as they stand: a reload would lose what it does not. */
export async function garder({ page }: Telephone): Promise<void> {
  await page.waitForFunction(async () => {
    const { dossier, projets } = appli.dossier;
    const lire = async (cle: string) => JSON.parse((await appli.magasin.getItem(cle)) ?? 'null');
    const version = ({ id, modifieLe }: { id: string; modifieLe: string }) => id + modifieLe;
    const gardes = ((await lire('projets')) ?? []).map(version).sort();
    return (
      (await lire('projet_actif')) === (dossier?.id ?? null) &&
      String(gardes) === String(projets.map(version).sort())
    );
  });
}
