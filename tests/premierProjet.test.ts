/*
 * Follows a newcomer from the home screen through the choice of trade and level to the first
 * question, then checks the home screen with several projects. Some scenarios touch the screen as
 * she would; others set the state through the global `appli` in the page and look at what is
 * drawn. Where a change must outlive a new opening, `garder` is awaited before the page is loaded
 * again. Layout, double touches, keyboard use and reading aloud have scenarios of their own.
 */
import { garder, ouvrirAppli } from './outils/appli';
import { ASPECTS, changerAspect } from './outils/aspects';
import { parcours } from './outils/parcours';
import { defauts } from './outils/regard';
import { toucherDeuxFois } from './outils/toucherDeuxFois';

parcours('from the first screen to the first question, and home again', async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  await telephone.toucher('Commencer');
  const metier = page.getByRole('textbox', { name: 'Ton métier, avec tes mots' });
  // `fill` replaces the former word, so the words are searched one at a time. "tresses" and
  // "beignets" do not occur in the names they must find: the search has to know more than the
  // titles.
  for (const [mot, trouve] of [
    ['tresses', 'Salon de coiffure / beauté'],
    ['ciment', 'Quincaillerie et dépôt de ciment'],
    ['beignets', 'Boulangerie artisanale'],
  ] as const) {
    await metier.fill(mot);
    await page.getByRole('button', { name: trouve, exact: true }).waitFor();
  }
  await telephone.toucher('Boulangerie artisanale');
  await telephone.voir('Tu pourras monter plus tard sans rien recommencer.');

  // A reload leaves her where she is.
  await garder(telephone);
  await page.reload();
  await telephone.toucher('Commencer l’entretien');
  await telephone.voir("Comment s'appelle ta boulangerie ?");

  await telephone.ouvrir('/');
  await telephone.voir('Boulangerie artisanale');
  // The number of questions is left open, so adding one to the interview does not break this; the
  // anchors still hold the rest of the sentence.
  await telephone.voir(/^Il te reste \d+ questions pour finir le plan de base\.$/);
  await telephone.toucher('Continuer à raconter');
  await telephone.voir("Comment s'appelle ta boulangerie ?");
});

parcours(
  'the way in is in view at once, whatever the letters and the language',
  async (telephone) => {
    const { page } = telephone;
    await ouvrirAppli(telephone);
    // Measured once, before the settings change: the nine pairs of letter size and language are
    // held against this same top edge.
    const barre = await page.getByRole('tablist').boundingBox();
    for (const tailleTexte of ['normal', 'grand', 'tres_grand'] as const) {
      for (const langue of ['fr', 'ln', 'sw'] as const) {
        await page.evaluate((reglages) => appli.dossier.changerReglages(reglages), {
          tailleTexte,
          langue,
        });
        const commencer = await page.getByRole('button', { name: 'Commencer' }).boundingBox();
        // The bottom of the button is its top plus its height: at 500 with a height of 56 it ends
        // at 556, and the bar must start lower than that. A button that is not drawn has no box,
        // and the test fails here too.
        expect(commencer!.y + commencer!.height).toBeLessThan(barre!.y);
      }
    }
  },
);

parcours('on a low phone the choice of language is in view at once', async (telephone) => {
  const { page } = telephone;
  await page.setViewportSize({ width: 360, height: 640 });
  // The inset has no setting in Playwright's page API, hence the Chromium session. It is set
  // before the app opens, so the first layout already has the 30 pixels at the top to reckon with.
  const reglages = await page.context().newCDPSession(page);
  await reglages.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 30, bottom: 0 } });
  await telephone.ouvrir('/');
  const langue = await page.getByRole('radiogroup', { name: 'Langue' }).boundingBox();
  const commencer = await page.getByRole('button', { name: 'Commencer' }).boundingBox();
  expect(langue!.y + langue!.height).toBeLessThan(commencer!.y);
});

parcours('a double touch opens one screen, and chooses nothing on it', async (telephone) => {
  const { page, voir } = telephone;
  await ouvrirAppli(telephone);
  await toucherDeuxFois(telephone, 'Commencer');
  await voir('Quel est ton métier ?');
  await toucherDeuxFois(telephone, 'Maraîchage (agriculture, légumes)');
  // The second touch falls after the first has opened the level screen. Level 1 still checked
  // shows that it did not pick another level there.
  await page.getByRole('radio', { name: /^Niveau 1/, checked: true }).waitFor();
  await telephone.toucher('Retour');
  await toucherDeuxFois(telephone, 'Options du projet');
  await voir('Efface ce projet de ce téléphone.');
});

parcours('three projects: each opens on the card, and one is deleted', async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  // The last project begun becomes the current one, which is why the card is first expected to
  // show the third name.
  for (const nom of ['Chez Béa', 'Wewa', 'Riz et huile']) {
    await page.evaluate((nom) => {
      appli.dossier.commencer('boutique_alimentation');
      appli.dossier.repondre('q_nom_projet', nom);
    }, nom);
  }
  const carte = (nom: string) => page.getByRole('group', { name: `${nom}, en cours` });
  await carte('Riz et huile').waitFor();

  await page.getByRole('button', { name: /^Chez Béa, Niveau 1/ }).tap();
  // The opening must have happened before the state is kept and the home screen loaded afresh; the
  // card then has to show this project instead of the last one begun.
  await page.waitForURL('/entretien');
  await garder(telephone);
  await telephone.ouvrir('/');
  await carte('Chez Béa').waitFor();

  await telephone.toucher('Options du projet : Wewa');
  await page.getByRole('button', { name: /^Supprimer/ }).tap();
  await telephone.voir('Ses réponses et ses documents seront effacés de ce téléphone.');
  await telephone.toucher('Supprimer');
  // The row must be gone before the state is kept, otherwise the reload could bring back a project
  // whose deletion had not yet happened.
  await page.getByRole('button', { name: /^Wewa/ }).waitFor({ state: 'detached' });
  await garder(telephone);
  await telephone.ouvrir('/');
  await carte('Chez Béa').waitFor();
  // Three projects less one leaves two option buttons, the one on the card included.
  expect(await page.getByRole('button', { name: /^Options du projet/ }).count()).toBe(2);
});

parcours('the first screens can be read and used, by day and by night', async (telephone) => {
  const { page } = telephone;
  // The cheapest phones are that narrow.
  await page.setViewportSize({ width: 320, height: 640 });
  await ouvrirAppli(telephone);
  await page.evaluate(() => {
    appli.dossier.commencer('boulangerie');
    appli.dossier.repondre('q_nom_projet', 'Chez Maman Béa');
  });
  for (const aspect of ASPECTS) {
    await changerAspect(telephone, ...aspect);
    for (const [chemin, texte] of [
      ['/', 'Mes pièces'],
      ['/metier', 'Suggéré pour toi'],
      ['/niveau', 'Choisis ton niveau'],
      ['/niveau?etape=monter', 'Ce que tu gagnes'],
    ] as const) {
      // Moving inside the app keeps the project and the aspect in place, where a fresh load would
      // start from what is stored.
      await page.evaluate((chemin) => appli.aller(chemin), chemin);
      await telephone.voir(texte);
      // The path and the aspect stand on both sides so that a failure tells which screen, in which
      // aspect, has the defects listed.
      expect([chemin, aspect, await defauts(page)]).toEqual([chemin, aspect, []]);
    }
  }
});

parcours('the way in by keyboard', async (telephone) => {
  const { page } = telephone;
  // Presses Tab until the wanted control has the focus, as someone without a pointer would. It
  // counts no steps, so new controls on the way do no harm, but the loop has no end of its own if
  // Tab cannot reach the control.
  const viser = async (role: 'button' | 'radio', name: string | RegExp) => {
    const commande = page.getByRole(role, { name });
    await commande.waitFor();
    while (!(await commande.evaluate((element) => element === document.activeElement))) {
      await page.keyboard.press('Tab');
    }
  };
  await telephone.ouvrir('/');
  await viser('button', 'Commencer');
  await page.keyboard.press('Enter');
  await viser('button', 'Transport moto-taxi');
  await page.keyboard.press('Enter');
  await viser('radio', /^Niveau 2, moyen/);
  await page.keyboard.press('Space');
  // The level must be seen as checked before the focus moves on, or the next step could start with
  // the choice not yet taken.
  await page.getByRole('radio', { name: /^Niveau 2, moyen/, checked: true }).waitFor();
  await viser('button', 'Commencer l’entretien');
  await page.keyboard.press('Enter');
  await telephone.voir("Comment s'appelle ton projet de moto ?");
});

parcours('a text that is read aloud falls silent under another screen', async (telephone) => {
  const { page } = telephone;
  // Chromium has no voice here: this one speaks until it is stopped.
  await page.addInitScript(() => {
    // Holds what is being spoken. `speak` never reports an end, so a reading lasts until `cancel`
    // empties the list and gives each utterance an error event. `splice(0)` empties it before the
    // handlers run, so one that speaks or cancels again does not meet the same utterances.
    const dites: SpeechSynthesisUtterance[] = [];
    const cancel = () => {
      for (const dite of dites.splice(0)) dite.onerror?.(new Event('error') as never);
    };
    const speechSynthesis = { speak: (dite: SpeechSynthesisUtterance) => dites.push(dite), cancel };
    // `window.speechSynthesis` has no setter, so a plain assignment would leave the browser's own
    // object in place. As an init script this runs before the app's code, which thus finds the
    // substitute from the start.
    Object.defineProperty(window, 'speechSynthesis', { value: speechSynthesis });
  });
  await ouvrirAppli(telephone);
  await page.evaluate(() => appli.dossier.commencer('boulangerie'));
  await page.evaluate(() => appli.aller('/niveau'));
  await telephone.toucher('Écouter la question');
  await page.getByRole('button', { name: 'Arrêter la lecture' }).waitFor();
  await page.evaluate(() => appli.aller('/vitrine'));
  await telephone.voir('Fin de la vitrine.');
  await page.goBack();
  // The screen she comes back to offers to read again. Had the reading gone on underneath, the
  // button would still offer to stop it.
  await page.getByRole('button', { name: 'Écouter la question' }).waitFor();
});
