/*
 * Starts the app with no network, with spoiled storage and with a browser database that refuses to
 * open, and expects its first screen each time. The last walk checks the banner that names a
 * server set by hand.
 */
import { garder, ouvrirAppli } from './outils/appli';
import { parcours } from './outils/parcours';

parcours('the app comes up without a network', async (telephone) => {
  const { page } = telephone;
  // Requests to the address that serves the app still go through, or the page itself could not
  // load.
  await page.context().route(
    ({ origin }) => origin !== process.env.PARCOURS_ADRESSE,
    (demande) => demande.abort('internetdisconnected'),
  );
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: false }));
  await ouvrirAppli(telephone);
  await telephone.voir('Ton zembrio commence ici');
});

parcours('the app comes up whatever became of its storage', async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  await page.evaluate(() => appli.dossier.commencer('boulangerie'));
  await garder(telephone);
  // The first value is JSON cut short; the others parse well but are not the shape of a project.
  // Each is written under every key in turn.
  for (const abime of ['{"id":"a', 'null', '3', '[null]']) {
    await page.evaluate(async (abime) => {
      // The real setItem is taken out before it is replaced, so the damage can still be written.
      const { getAllKeys, setItem } = appli.magasin;
      // The app reads again what it has just written, and would mend it.
      Object.assign(appli.magasin, { setItem: async () => {} });
      await Promise.all((await getAllKeys()).map((cle) => setItem(cle, abime)));
    }, abime);
    await ouvrirAppli(telephone);
    await telephone.voir('Ton zembrio commence ici');
  }

  // This runs at the next load, ahead of the app's own code.
  await page.addInitScript(() => {
    IDBFactory.prototype.open = () => {
      throw new DOMException('closed', 'SecurityError');
    };
  });
  await ouvrirAppli(telephone);
  await telephone.voir('Ton zembrio commence ici');
});

parcours('a server typed by hand is named as long as it is in use', async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  const bandeau = page.getByRole('alert');
  await page.evaluate(() => appli.dossier.changerReglages({ apiUrl: 'http://127.0.0.1:9/essai' }));
  expect(await bandeau.innerText()).toMatch(/^Mode essai\s: serveur 127\.0\.0\.1:9\/essai$/);
  await page.evaluate(() => appli.dossier.changerReglages({ apiUrl: appli.API_PAR_DEFAUT }));
  await bandeau.waitFor({ state: 'detached' });
});
