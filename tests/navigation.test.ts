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

  // Opened by its address, the screen has the tabs underneath.
  await telephone.ouvrir('/vitrine');
  await page.getByRole('button', { name: 'Retour' }).first().tap();
  await telephone.voir('Ton zembrio commence ici');
  expect(await jeux()).toBe(1);
});
