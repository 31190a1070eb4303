/*
 * Loads the page of drawings, waits for the last one, counts them and takes a picture.
 */
import { ouvrirPage } from './outils/appli';
import { parcours } from './outils/parcours';

parcours('the drawings stand side by side, by day and by night', async (telephone) => {
  const { page } = telephone;
  await page.setViewportSize({ width: 590, height: 1540 });
  await ouvrirPage(telephone, 'dessins');
  const dessins = page.getByRole('img', { name: /./ });
  await dessins.last().waitFor();
  // Two palettes of 23 drawings: a new drawing changes this number.
  expect(await dessins.count()).toBe(2 * 23);
  await telephone.photographier('dessins');
});
