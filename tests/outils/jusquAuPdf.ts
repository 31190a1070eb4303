import { repondre, type Dites } from './entretien';
import type { Telephone } from './parcours';
import { recevoir } from './telechargement';
import { texteDuPdf } from './texteDuPdf';

/** The network goes with the second screen. */
export async function commencerSansReseau({
  page,
  ouvrir,
  toucher,
  voir,
}: Telephone): Promise<void> {
  // A phone prints by itself.
  await page.route('**/pdf', async (route) => route.fulfill({ response: await route.fetch() }));
  await ouvrir('/');
  await toucher('Commencer');
  await voir('Quel est ton métier ?');
  await page.context().setOffline(true);
}

/**
 * From the trades to the plan that is downloaded, as it reads. Nothing but what stands on the screen; the
 * first thing that she says is her project's name.
 */
export async function jusquAuPdf(
  telephone: Telephone,
  metier: string,
  dites: Dites,
  niveau = /^Niveau 1/,
): Promise<string> {
  const { page, toucher, voir } = telephone;
  const [[premiere = '', projet] = []] = Object.entries(dites);
  await toucher(metier);
  await page.getByRole('radio', { name: niveau }).tap();
  await toucher('Commencer l’entretien');
  await voir(premiere);
  while (page.url().endsWith('/entretien')) await repondre(telephone, dites);
  await voir('Ton plan est prêt');
  await toucher('Partager en PDF');
  const { nom, octets } = await recevoir(telephone, () => toucher('Partager tel quel'));
  expect(nom).toBe(`${projet} - Plan d’affaires.pdf`);
  return texteDuPdf(octets).replace(/\s+/g, ' ');
}
