/*
 * Exercises the gallery page at `/vitrine` in three ways: legibility under each listed aspect,
 * keyboard use, and touch. The first test reaches it from inside the running app through
 * `appli.aller`, the other two open its address directly. The keyboard test relies on focus and
 * state left by the previous step, so the order of its rows matters.
 */
import { ouvrirAppli } from './outils/appli';
import { ASPECTS, changerAspect } from './outils/aspects';
import { parcours } from './outils/parcours';
import { defauts } from './outils/regard';

parcours('the gallery: every text can be read and every control hit', async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  await page.evaluate(() => appli.aller('/vitrine'));
  await telephone.voir('Fin de la vitrine.');
  for (const aspect of ASPECTS) {
    await changerAspect(telephone, ...aspect);
    // The aspect sits on both sides so that a failure names the one in which the defects were
    // found.
    expect([aspect, await defauts(page)]).toEqual([aspect, []]);
  }
});

parcours('the gallery: every kind of control works by keyboard', async (telephone) => {
  const { page } = telephone;
  await telephone.ouvrir('/vitrine');
  const etat = (role: 'radio' | 'switch', checked: boolean) =>
    page.getByRole(role, { checked, name: role === 'radio' ? 'Toujours clair' : /^Vibrations/ });

  // Each row gives the key, the control and its state beforehand. The second row needs the switch
  // that the first has just turned on.
  for (const [touche, role, avant] of [
    ['Space', 'switch', false],
    ['Enter', 'switch', true],
    ['Space', 'radio', false],
  ] as const) {
    await etat(role, avant).focus();
    await page.keyboard.press(touche);
    await etat(role, !avant).waitFor();
  }

  const feuille = page.getByRole('dialog', { name: 'Les 15 métiers' });
  const ouvrir = page.getByRole('button', { name: 'Ouvrir la feuille du bas' });
  await ouvrir.focus();
  for (const [ouverture, fermeture] of [
    ['Enter', 'Escape'],
    ['Space', 'Tab Enter'],
  ] as const) {
    await page.keyboard.press(ouverture);
    await feuille.waitFor();
    // "Tab Enter" is two presses: Tab moves the focus on, then Enter activates what it reached.
    for (const touche of fermeture.split(' ')) await page.keyboard.press(touche);
    await feuille.waitFor({ state: 'detached' });
    // Focus must return to the opener, because the next round presses its key without focusing
    // anything first.
    expect(await ouvrir.evaluate((bouton) => bouton === document.activeElement)).toBe(true);
  }
});

parcours('the gallery: its samples answer, and its conversation leads home', async (telephone) => {
  const { page, toucher } = telephone;
  await telephone.ouvrir('/vitrine');

  await page.getByLabel('Ton métier, avec tes mots').fill('je vends du savon');
  const autre = page.getByLabel('Ton métier (avec micro)');
  expect(await autre.inputValue()).toBe('je vends du savon');

  const confirmer = page.getByRole('button', { name: "Oui, c'est ça : Prix d'un pain" });
  const confirmes = page.getByRole('button', { name: 'Confirmé' });
  await confirmer.tap();
  await confirmer.waitFor({ state: 'detached' });
  // Locators are looked up afresh at each tap, so `first()` is resolved after the tap on `last()`
  // has taken effect.
  await confirmes.last().tap();
  await confirmes.first().tap();
  await confirmer.waitFor();

  const feuille = page.getByRole('dialog', { name: 'Les 15 métiers' });
  await toucher('Les 15 métiers');
  expect(await feuille.count()).toBe(0);
  for (const name of ['Boulangerie', 'Poulets de chair', 'Boutique']) {
    await toucher('Ouvrir la feuille du bas');
    await feuille.getByRole('button', { name }).tap();
    await feuille.waitFor({ state: 'detached' });
  }

  await page.getByRole('button', { name: 'Retour' }).last().tap();
  await page.waitForURL('/');
});
