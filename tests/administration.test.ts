/*
 * Walks through the administration pages in a browser, once as an administrator and once as
 * somebody else. The first road opens each page from its button, looks for a text and for layout
 * faults, then checks that time does not drive her out but signing out does. The second checks
 * that neither the button nor the address leads there, and that no such request leaves.
 */
import { ouvrirAppli } from './outils/appli';
import { connecter } from './outils/connexion';
import { parcours } from './outils/parcours';
import { defauts } from './outils/regard';

parcours('an administrator reads what the server shows, and stays', async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  await connecter(telephone, 'Patience Ngoy');
  await telephone.toucher('Profil');
  await page.getByRole('button', { name: 'Administration' }).tap();
  for (const [ligne, attendu] of [
    ['Mesures d’usage', 'Parcours distincts'],
    ['Catalogue des offres', 'Brouillon'],
    ['Modèles métier', 'Sur le serveur (15)'],
    ['Prompts', 'À venir : aucun prompt n’est exposé par le serveur.'],
    ['Partenaires', 'Coopec Maboko'],
  ] as const) {
    await page.getByRole('button', { name: new RegExp(`^${ligne}`) }).tap();
    await telephone.voir(attendu);
    await telephone.photographier(`admin ${ligne}`);
    // The name goes with the faults so that a failure tells which page has them.
    expect([ligne, await defauts(page)]).toEqual([ligne, []]);
    await telephone.toucher('Retour');
  }
  // The page's clock is taken over at the present time, then its timers run through ten minutes at
  // once.
  await page.clock.install({ time: Date.now() });
  await page.clock.runFor(10 * 60_000);
  await telephone.voir('Administration');

  await page.evaluate(() => appli.session.deconnecter());
  await page.getByRole('tab', { name: 'Profil', selected: true }).waitFor();
  // Hidden ones count too: a second set of tabs left under the first would be found here.
  expect(await page.getByRole('tablist', { includeHidden: true }).count()).toBe(1);
});

parcours('nobody else sees that it exists, and nothing is asked for them', async (telephone) => {
  const { page } = telephone;
  const demandes: string[] = [];
  // Listens before the app opens, so that requests made at the start count as well.
  page.on('request', (demande) => demandes.push(new URL(demande.url()).pathname));
  await ouvrirAppli(telephone);
  await connecter(telephone, 'Jonas Kalala');
  await telephone.toucher('Profil');
  await page.getByRole('heading', { name: 'Jonas Kalala' }).waitFor();
  expect(await telephone.lire()).not.toContain('Administration');
  await page.evaluate(() => appli.aller('/admin/mesures'));
  await page.getByRole('tab', { name: 'Profil', selected: true }).waitFor();
  expect(demandes.filter((chemin) => /admin|resume/.test(chemin))).toEqual([]);
});
