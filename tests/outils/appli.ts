import type { Telephone } from './parcours';

/** Opens the app in a build that also puts its store and its session in the road's hands, as `appli`. */
export async function ouvrirAppli(telephone: Telephone): Promise<void> {
  await ouvrirPage(telephone, 'appli');
  await telephone.page.waitForFunction(() => globalThis.appli?.dossier.pret);
}

/** Opens "tests/x-page.tsx" in the app's place. */
export async function ouvrirPage({ page, ouvrir }: Telephone, nom: string): Promise<void> {
  await page.route(/\/entry-[^/]+\.js$/, (code) =>
    code.continue({ url: new URL(`/${nom}-page.js`, code.request().url()).href }),
  );
  await ouvrir('/');
}

/** Waits until the phone holds the projects as they stand: a reload would lose what it does not. */
export async function garder({ page }: Telephone): Promise<void> {
  // `waitForFunction` would take the promise of an answer for a yes.
  while (!(await page.evaluate(toutEstGarde))) await page.waitForTimeout(20);
}

async function toutEstGarde(): Promise<boolean> {
  const { dossier, projets } = appli.dossier;
  const lire = async (cle: string) => JSON.parse((await appli.magasin.getItem(cle)) ?? 'null');
  // The open project's summary is made anew at each start.
  const version = ({ id, modifieLe }: { id: string; modifieLe: string }) =>
    id === dossier?.id ? id : id + modifieLe;
  const gardes = ((await lire('projets')) ?? []).map(version).sort();
  const ouvert = dossier && (await lire(`projet:${dossier.id}`));
  return (
    (await lire('projet_actif')) === (dossier?.id ?? null) &&
    ouvert?.modifieLe === dossier?.modifieLe &&
    String(gardes) === String(projets.map(version).sort())
  );
}
