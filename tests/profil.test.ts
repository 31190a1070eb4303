/*
 * Goes through the profile screen as a guest and as a signed-in user. The first scenario visits
 * the rows, then changes the aspect, the letter size, the city, the currency and the exchange
 * rate, following the last of these down to storage. The next one ties the city in the settings to
 * the province told for a project. The last signs in and out twice, and counts the projects left
 * each time. Steps build on one another within a scenario: the rate is corrected on the screen
 * where it was first typed.
 */
import { ouvrirAppli } from './outils/appli';
import { connecter } from './outils/connexion';
import { parcours } from './outils/parcours';
import { dicter } from './outils/serveur';
import { defauts } from './outils/regard';

parcours(
  'every setting changes at once, and every row leads somewhere and back',
  async (telephone) => {
    const { page } = telephone;
    await ouvrirAppli(telephone);
    await telephone.toucher('Profil');
    // The rows are matched by how their names begin, since they may go on with the present value,
    // as the money row does; the headings are matched exactly.
    for (const [ligne, titre] of [
      [/^Langue/, 'Langue'],
      [/^Voix/, 'Voix'],
      [/^Ma monnaie/, 'Ma monnaie et ma ville'],
      [/^Réglages/, 'Réglages'],
      [/^À propos/, 'À propos'],
    ] as const) {
      await page.getByRole('button', { name: ligne }).first().tap();
      await page.getByRole('heading', { name: titre, exact: true }).waitFor();
      expect([titre, await defauts(page)]).toEqual([titre, []]);
      await telephone.photographier(`profil ${titre}`);
      await telephone.toucher('Retour');
      // The guest heading shows that the profile is back, so the next row is looked for on the
      // right screen.
      await page.getByRole('heading', { name: 'Invité' }).waitFor();
    }

    await telephone.toucher('Sombre');
    await telephone.toucher('Très grand');
    await telephone.photographier('profil sombre');
    expect(await defauts(page)).toEqual([]);
    await telephone.toucher('Clair');
    await telephone.toucher('Normal');

    await page.getByRole('button', { name: /^Ma monnaie/ }).tap();
    await telephone.toucher('Goma');
    await telephone.toucher('Dollars ($)');
    const taux = page.getByRole('textbox', { name: /^Taux du jour/ });
    // The last two characters are the letter O, not zeros. The rate cannot be read as a number, so
    // saving must stay disabled.
    await taux.fill('2 8OO');
    expect(await page.getByRole('button', { name: 'Enregistrer' }).isDisabled()).toBe(true);
    // A valid number, yet an unlikely rate: it is not refused but has to be confirmed. She goes
    // back to the field instead, and 2 900, typed with a space, is saved without a question as
    // 2900.
    await taux.fill('290');
    await telephone.toucher('Enregistrer');
    await telephone.voir('1 dollar pour 290 FC ?');
    await telephone.toucher('Corriger le taux');
    await taux.fill('2 900');
    await telephone.toucher('Enregistrer');
    await telephone.voir('USD · Goma');
    expect(await page.evaluate(() => appli.dossier.reglages.tauxUsdCdf)).toBe(2900);

    // Opened first, it is there before what the phone holds.
    await page.evaluate(async () => {
      // The body is empty: awaiting the read is what lets the page go on with its work. Until the
      // key exists the read gives nothing, `?.` yields undefined, and the loop goes round again.
      while (!(await appli.magasin.getItem('reglages'))?.includes('Goma'));
    });
    await telephone.ouvrir('/moi/reglages/region');
    // Saving waits until the stored city is shown as chosen. Pressed sooner, it could write the
    // starting values over hers.
    await page.getByRole('radio', { name: 'Goma', checked: true }).waitFor();
    await telephone.toucher('Enregistrer');
    await telephone.voir('USD · Goma');
  },
);

parcours('who moves to another city is led to what she told of her project', async (telephone) => {
  const { page, toucher, voir } = telephone;
  await ouvrirAppli(telephone);
  await page.evaluate(() => {
    appli.dossier.commencer('pisciculture');
    // The project is in another province than the city chosen below, and this mismatch is what
    // brings up the message.
    appli.dossier.repondre('q_province', 'tshopo');
  });
  await toucher('Profil');
  await page.getByRole('button', { name: /^Ma monnaie/ }).tap();
  await toucher('Goma');
  await voir('Tu as dit que ton projet est dans la province de la Tshopo.');
  await toucher('Changer la province de mon projet');
  await toucher('Nord-Kivu');
  await toucher('Suivant');
  // Her draft is still there.
  await toucher('Enregistrer');
  await voir('Pisciculture (élevage de poissons) · Goma');
  // The city chosen before the detour through the interview has been saved, and the currency,
  // which she did not touch, is still francs.
  await voir('CDF · Goma');
});

parcours('she signs out, with or without her projects', async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  await page.evaluate(() => appli.dossier.commencer('boulangerie'));
  await telephone.toucher('Profil');
  await telephone.toucher('Me connecter');
  await telephone.toucher('Plus tard');
  // Or she is asked whether her project may be followed.
  await dicter(telephone, 'GET /suivi-qv', { statut: 404, corps: {} });
  await connecter(telephone, 'Clarisse Wemba');
  await page.getByRole('heading', { name: 'Clarisse Wemba' }).waitFor();
  await telephone.voir('Administration');
  // Her role ends with each token; she stays.
  await page.clock.install({ time: Date.now() });
  // Ten minutes are played through with the timers that fall due in them, so a renewal planned
  // within that span does run.
  await page.clock.runFor(10 * 60_000);
  await telephone.voir('Administration');
  // The page is ten minutes ahead by now. Its date goes back to the real one and its timers run by
  // themselves again for the steps that follow.
  await page.clock.setSystemTime(Date.now());
  await page.clock.resume();

  const projets = () => page.evaluate(() => appli.dossier.projets.length);
  await telephone.toucher('Se déconnecter');
  await telephone.photographier('profil sortie');
  await telephone.toucher('Me déconnecter');
  await page.getByRole('heading', { name: 'Invité' }).waitFor();
  // Signing out without touching the switch leaves the project on the phone. The second time round
  // the switch is on, and the count falls from 1 to 0.
  expect(await projets()).toBe(1);

  await connecter(telephone, 'Mado Tshala');
  await telephone.toucher('Se déconnecter');
  await page.getByRole('switch', { name: /^Effacer aussi/ }).tap();
  await telephone.toucher('Me déconnecter');
  await page.getByRole('heading', { name: 'Invité' }).waitFor();
  expect(await projets()).toBe(0);
});
