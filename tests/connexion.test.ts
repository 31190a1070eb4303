/*
 * Follows an access token from sign-in to sign-out, then tries two ways of giving up a sign-in.
 * The token must open the drafts on the default server, change once five minutes have passed, and
 * reach no other origin. The recording of requests starts before the sign-in, so that it covers
 * the whole session.
 */
import { ouvrirAppli } from './outils/appli';
import { commencerConnexion, connecter } from './outils/connexion';
import { parcours } from './outils/parcours';

parcours('a user signs in, is refreshed, and signs out', async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  const demandes: string[] = [];
  // Listening on the context also catches the sign-in window. Address, headers and body go into
  // one string, so a token is found wherever it travels.
  page.context().on('request', async (demande) => {
    const envoi = [demande.url(), await demande.allHeaders(), demande.postData()];
    demandes.push(JSON.stringify(envoi));
  });
  /** The drafts that a server sends to whoever is signed in. */
  const brouillons = (base: string) =>
    page.evaluate(async (base) => {
      const jeton = await appli.session.jetonAcces();
      const { offres } = await appli.chargerCatalogue(base, true, jeton);
      return (offres as { statut_publication: string }[]).filter(
        ({ statut_publication }) => statut_publication === 'brouillon',
      ).length;
    }, base);
  const serveur = await page.evaluate(() => appli.API_PAR_DEFAUT);

  await connecter(telephone, 'Élodie Mbuyi');
  const jeton = await page.evaluate(() => appli.session.jetonAcces());
  expect(await brouillons(serveur)).toBeGreaterThan(0);
  await expect(brouillons(new URL(page.url()).origin)).rejects.toThrow();

  await page.clock.setSystemTime(Date.now() + 5 * 60_000);
  const suivant = await page.evaluate(() => appli.session.jetonAcces());
  expect(suivant).not.toBe(jeton);

  await page.evaluate(() => appli.session.deconnecter());
  const porteuses = demandes.filter((demande) =>
    [jeton, suivant].some((secret) => demande.includes(secret!)),
  );
  // The first entry of each record is the address. With no carrier at all the set would be empty
  // and the check would fail, so silence does not pass.
  const origines = porteuses.map((demande) => new URL(JSON.parse(demande)[0]).origin);
  expect(new Set(origines)).toEqual(new Set([serveur]));

  // The provider forgot her too: it asks who is there.
  await connecter(telephone, 'Awa Ilunga');
  expect(await brouillons(serveur)).toBe(0);
});

parcours('a sign-in given up can be begun again', async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  const annulee = await commencerConnexion(telephone);
  // The wait is set up before the cancelling, since the window could close before anyone listened.
  const fermeture = annulee.fenetre.waitForEvent('close');
  await page.evaluate(() => appli.session.annuler());
  expect(await annulee.issue).toBe('annule');
  await fermeture;

  const fermee = await commencerConnexion(telephone);
  await fermee.fenetre.close();
  expect(await fermee.issue).toBe('annule');
  await connecter(telephone, 'Awa Ilunga');
});
