import { ouvrirAppli } from './outils/appli';
import { parcours } from './outils/parcours';
import { defauts } from './outils/regard';

parcours('the gallery: every text can be read and every control hit', async (telephone) => {
  const { page } = telephone;
  for (const [colorScheme, tailleTexte] of [
    ['light', 'normal'],
    ['dark', 'normal'],
    ['light', 'tres_grand'],
  ] as const) {
    await page.emulateMedia({ colorScheme });
    await ouvrirAppli(telephone);
    await page.evaluate((taille) => {
      appli.dossier.changerReglages({ tailleTexte: taille });
    }, tailleTexte);
    await page.waitForTimeout(200);
    await telephone.ouvrir('/vitrine');
    await telephone.voir('Fin de la vitrine.');
    const trouves = await defauts(page);
    expect([colorScheme, tailleTexte, trouves]).toEqual([colorScheme, tailleTexte, []]);
  }
});

parcours('the gallery: every kind of control works by keyboard', async (telephone) => {
  const { page } = telephone;
  await telephone.ouvrir('/vitrine');
  const etat = (role: 'radio' | 'switch', checked: boolean) =>
    page.getByRole(role, { checked, name: role === 'radio' ? 'Toujours clair' : /^Vibrations/ });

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
    for (const touche of fermeture.split(' ')) await page.keyboard.press(touche);
    await feuille.waitFor({ state: 'detached' });
    expect(await ouvrir.evaluate((bouton) => bouton === document.activeElement)).toBe(true);
  }
});
