/*
 * Fills the phone with a name, a town and an account, then erases everything and searches what is
 * left in storage. On the way it declines once and tries once without a network; in both cases the
 * project must still be there.
 */
import { ouvrirAppli } from './outils/appli';
import { connecter } from './outils/connexion';
import { parcours } from './outils/parcours';
import { defauts } from './outils/regard';

parcours('after "Tout effacer" the phone holds no word of hers', async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  await page.evaluate(() => {
    appli.dossier.commencer('boulangerie');
    appli.dossier.repondre('q_nom_projet', 'Chez Maman Béa');
    appli.dossier.changerReglages({ ville: 'Goma' });
  });
  await connecter(telephone, 'Grâce Mukendi');
  await telephone.voir('Ton projet dans Quorvel');
  await telephone.toucher('Continuer');
  await telephone.toucher('Profil');
  await page.getByRole('button', { name: /^Mon compte/ }).tap();
  await page.getByRole('heading', { name: 'Mes informations' }).waitFor();
  await telephone.photographier('compte');
  expect(await defauts(page)).toEqual([]);
  await telephone.toucher('Retour');

  await page.getByRole('button', { name: /^Confidentialité/ }).tap();
  await telephone.voir('Ce que je garde');
  await telephone.photographier('donnees');
  expect(await defauts(page)).toEqual([]);
  await telephone.toucher('Tout effacer sur ce téléphone');
  await telephone.toucher('Oui, continuer');
  await telephone.toucher('Non, je garde');
  expect(await page.evaluate(() => appli.dossier.projets.length)).toBe(1);

  // Offline, the erasing stops at the tracking that it cannot end, and keeps the project. Once the
  // network is back, the retry carries it through.
  await page.context().setOffline(true);
  await telephone.toucher('Tout effacer sur ce téléphone');
  await telephone.toucher('Oui, continuer');
  await telephone.toucher('Oui, effacer');
  await telephone.voir('Le suivi n’est pas arrêté');
  expect(await page.evaluate(() => appli.dossier.projets.length)).toBe(1);
  await page.context().setOffline(false);
  await telephone.toucher('Réessayer');
  await telephone.voir('Ce téléphone ne garde plus rien de ton projet.');
  await telephone.toucher('OK');
  // Leaves time for a late save to land, which would otherwise come after the search and go
  // unseen.
  await page.waitForTimeout(500);
  // Keys are searched along with values, since a key alone can show that a project was there.
  const reste = await page.evaluate(async () => {
    const cles = await appli.magasin.getAllKeys();
    const textes = await Promise.all(cles.map((cle) => appli.magasin.getItem(cle)));
    return [...cles, ...textes].join(' ');
  });
  expect(reste).not.toMatch(/Béa|Goma|Grâce|projet:|suivi-qv/);
});
