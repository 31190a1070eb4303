import type { Page } from 'playwright-core';
import type { Telephone } from './parcours';

/** Starts a sign-in: the provider's page, and what the app will make of it. Needs `ouvrirAppli`. */
export async function commencerConnexion({ page }: Telephone) {
  const fenetre = page.waitForEvent('popup');
  const issue = page.evaluate(() => appli.session.connecter());
  await (await fenetre).getByRole('heading', { name: 'Qui es-tu ?' }).waitFor();
  return { fenetre: await fenetre, issue };
}

/** Signs in as one of the test provider's users. Élodie Mbuyi is an administrator, Awa Ilunga is not. */
export async function connecter(telephone: Telephone, nom: string): Promise<void> {
  const { fenetre, issue } = await commencerConnexion(telephone);
  await choisirCompte(fenetre, nom);
  expect(await issue).toBe('ok');
  await telephone.page.waitForFunction(
    (attendu) => appli.session.utilisateur?.nom === attendu,
    nom,
  );
}

/** On the provider's own page. */
export async function choisirCompte(fenetre: Page, nom: string): Promise<void> {
  await fenetre.getByRole('button', { name: nom }).click();
}
