/*
 * Checks the frame around the screens: the tabs, the strip of the phone's clock, the width on a
 * computer and the page for unknown addresses. Roads that need the store go through `ouvrirAppli`,
 * the others open an address as a visitor would. Media, insets and window size are set before the
 * app opens, so that its first drawing already takes them into account.
 */
import { ouvrirAppli } from './outils/appli';
import { changerAspect } from './outils/aspects';
import { LIRE_MS } from './outils/entretien';
import { parcours } from './outils/parcours';
import { defauts } from './outils/regard';

parcours('the four tabs', async (telephone) => {
  await telephone.ouvrir('/');
  await telephone.voir('Ton zembrio commence ici');
  await telephone.toucher('Financements');
  await telephone.voir("Raconte d'abord ton projet");
  await telephone.toucher('Alertes');
  await telephone.voir("Pas de message pour l'instant.");
  await telephone.toucher('Profil');
  await telephone.voir(/^Version \d/);
  // Going back undoes one change of tab, from `Profil` to `Alertes`, and does not leave the app.
  await telephone.page.goBack();
  await telephone.voir("Pas de message pour l'instant.");
  await telephone.toucher('Accueil');
  await telephone.voir('Ton zembrio commence ici');
});

parcours('the four tabs can be read by day and by night', async (telephone) => {
  const { page } = telephone;
  for (const colorScheme of ['light', 'dark'] as const) {
    await page.emulateMedia({ colorScheme });
    await telephone.ouvrir('/');
    for (const name of ['Accueil', 'Financements', 'Alertes', 'Profil']) {
      await telephone.toucher(name);
      await page.getByRole('tab', { name, selected: true }).waitFor();
      expect([name, colorScheme, await defauts(page)]).toEqual([name, colorScheme, []]);
    }
  }
});

parcours(
  'a font that comes while the tabs are covered leaves their names whole',
  async (telephone) => {
    const { page } = telephone;
    await ouvrirAppli(telephone);
    await changerAspect(telephone, 'clair', 'tres_grand');
    await page.evaluate(() => appli.aller('/metier'));
    await telephone.voir('Quel est ton métier ?');
    // Plays the browser's signal that a font has come, at the moment when another screen covers
    // the tabs. Names measured while covered could come out cut, which the search for faults below
    // would show.
    await page.evaluate(() => document.fonts.dispatchEvent(new Event('loadingdone')));
    await telephone.toucher('Retour');
    await page.getByRole('tab', { name: 'Accueil', selected: true }).waitFor();
    expect(await defauts(page)).toEqual([]);
  },
);

parcours('what scrolls up leaves the phone its clock', async (telephone) => {
  const { page } = telephone;
  const barres = { top: 30, bottom: 24 };
  const reglages = await page.context().newCDPSession(page);
  // A desktop browser has no bars of its own, so the insets are imposed through Chromium's
  // debugging protocol.
  await reglages.send('Emulation.setSafeAreaInsetsOverride', { insets: barres });
  await telephone.ouvrir('/');
  await telephone.toucher('Profil');
  await page.getByText(/^Version \d/).scrollIntoViewIfNeeded();
  await page.waitForTimeout(LIRE_MS);
  // Looks at the middle of the top bar, 30 / 2 = 15 pixels down. `elementsFromPoint` lists the
  // topmost element first: its empty text means that no scrolled words lie over the clock.
  const dessus = await page.evaluate(
    (y) => document.elementsFromPoint(100, y)[0]!.textContent,
    barres.top / 2,
  );
  expect(dessus).toBe('');
});

parcours('on a computer the app and its sheets keep a phone’s width', async (telephone) => {
  const { page } = telephone;
  await page.setViewportSize({ width: 1280, height: 800 });
  await ouvrirAppli(telephone);
  await page.evaluate(() => appli.dossier.commencer('boulangerie'));
  await page.getByRole('button', { name: /^Options du projet/ }).tap();
  const feuille = page.getByRole('dialog', { name: /^Options du projet/ });
  // The open sheet hides the tabs from the accessibility tree, hence `includeHidden`.
  for (const element of [page.getByRole('tablist', { includeHidden: true }), feuille]) {
    // Centred in the window: (1280 − 420) / 2 = 430.
    expect(await element.boundingBox()).toMatchObject({ x: 430, width: 420 });
  }
});

parcours('an address that leads nowhere says so, and leads home', async (telephone) => {
  await telephone.ouvrir('/nulle/part');
  await telephone.voir('Cette page n’existe pas.');
  await telephone.toucher('Revenir');
  await telephone.voir('Ton zembrio commence ici');
});
