import { ouvrirAppli } from './outils/appli';
import { parcours } from './outils/parcours';

parcours('a full screen leads back into the tabs, which stand there once', async (telephone) => {
  const { page } = telephone;
  const jeux = () => page.getByRole('tablist', { includeHidden: true }).count();
  await ouvrirAppli(telephone);
  await page.evaluate(() => appli.aller('/vitrine'));
  await telephone.voir('Fin de la vitrine.');
  await page.evaluate(() => appli.aller('/(onglets)/alertes'));
  await telephone.voir("Pas de message pour l'instant.");
  expect(await jeux()).toBe(1);
  const onglets = await page.getByRole('tablist').elementHandle();
  await page.goBack();
  await telephone.voir('Ton zembrio commence ici');
  // The app was not built anew.
  expect(await onglets?.evaluate((barre) => barre.isConnected)).toBe(true);

  // Opened by its address, the screen has the tabs underneath.
  await telephone.ouvrir('/vitrine');
  await page.getByRole('button', { name: 'Retour' }).first().tap();
  await telephone.voir('Ton zembrio commence ici');
  expect(await jeux()).toBe(1);

  // Where the sign-in page comes back to, without the screen that led there.
  await telephone.ouvrir('/auth');
  await telephone.voir('Invité');
  expect(await jeux()).toBe(1);

  // This one works on a project, and there is none.
  await telephone.ouvrir('/niveau');
  await telephone.voir('Ton zembrio commence ici');
  expect(await jeux()).toBe(1);
});

parcours('a higher plan is told in the interview that is there already', async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  await page.evaluate(() => appli.dossier.commencer('boulangerie'));
  await telephone.toucher('Continuer à raconter');
  await telephone.voir("Comment s'appelle ta boulangerie ?");
  for (const [chemin, suite] of [
    ['/niveau', /^Commencer l’entretien/],
    ['/niveau?etape=monter', /^Répondre aux \d+ questions/],
  ] as const) {
    await page.evaluate((chemin) => appli.aller(chemin), chemin);
    await page.getByRole('button', { name: suite }).tap();
    await page.waitForURL('/entretien');
  }
  // A second interview, or the choice of a plan, would stand between it and home.
  await page.goBack();
  await page.waitForURL('/');
  await telephone.voir('Niveau moyen');
});

parcours(
  'a notification that leads away from an open sheet leaves it closable',
  async (telephone) => {
    const { page, toucher } = telephone;
    await ouvrirAppli(telephone);
    await page.evaluate(() => appli.dossier.commencer('boulangerie'));
    await page.getByRole('button', { name: /^Options du projet/ }).tap();
    const feuille = page.getByRole('dialog', { name: /^Options du projet/ });
    await feuille.waitFor();
    await page.evaluate(() => appli.aller('/entretien'));
    await page.waitForURL('/entretien');
    await toucher('Fermer');
    await feuille.waitFor({ state: 'detached' });
  },
);
