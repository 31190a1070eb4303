/*
 * Follows messages and the sign-in from where they open to where they leave her. `preparer` writes
 * the messages straight into the phone's storage, then starts the app again so that it reads them.
 * The first road uses them to check day and night, deletion, and the jump to another project. The
 * second signs in twice through the provider's window, once after leaving the screen and once
 * while staying on it.
 */
import { garder, ouvrirAppli } from './outils/appli';
import { changerAspect } from './outils/aspects';
import { choisirCompte } from './outils/connexion';
import { parcours, type Telephone } from './outils/parcours';
import { defauts } from './outils/regard';

/** Two projects, a message of the one that is not open, and an older one. */
async function preparer(telephone: Telephone): Promise<void> {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  await page.evaluate(async () => {
    appli.dossier.commencer('boulangerie');
    appli.dossier.repondre('q_nom_projet', 'Le bon pain');
  });
  // The name must have reached the list of projects before another one is begun.
  await page.waitForFunction(() => appli.dossier.projets[0]?.nomProjet === 'Le bon pain');
  await page.evaluate(async () => {
    // Taken before the next `commencer`, which makes the new, empty project the open one. The
    // messages thus belong to the project that is closed.
    const projetId = appli.dossier.dossier!.id;
    appli.dossier.commencer('boulangerie');
    // `reste` is spread last and so wins over the defaults: `b` becomes a read message of 40 days
    // ago, while `a` stays unread and of today.
    const message = (id: string, jours: number, reste: object) => ({
      id,
      cle: id,
      type: 'plan_pret',
      projetId,
      message: { cle: 'plan_pret' },
      lien: '/(onglets)/financements',
      creeLe: new Date(Date.now() - jours * 86_400_000).toISOString(),
      lueLe: null,
      source: 'locale',
      ...reste,
    });
    const liste = [
      message('a', 0, {}),
      message('b', 40, { type: 'info', message: { cle: 'info_generale' }, lueLe: new Date() }),
    ];
    await appli.magasin.setItem('notifications', JSON.stringify(liste));
  });
  // The reload that follows would lose projects not yet stored.
  await garder(telephone);
  await ouvrirAppli(telephone);
}

parcours('a message opens its own project, and is deleted by a long touch', async (telephone) => {
  const { page } = telephone;
  await preparer(telephone);
  expect(await page.evaluate(() => appli.dossier.dossier?.reponses)).toEqual({});
  await page.getByRole('tab', { name: 'Alertes' }).tap();
  await telephone.voir("Aujourd'hui");
  await telephone.voir('1 nouvelle');
  for (const [apparence, tailleTexte] of [
    ['clair', 'tres_grand'],
    ['sombre', 'normal'],
  ] as const) {
    await changerAspect(telephone, apparence, tailleTexte);
    expect([apparence, await defauts(page)]).toEqual([apparence, []]);
    await telephone.photographier(`messages ${apparence}`);
  }

  const ancien = page.getByRole('button', { name: /^Nouveau message\. / });
  // Held for 800 ms, the touch offers to delete the message instead of opening it.
  await ancien.click({ delay: 800 });
  await telephone.toucher('Supprimer');
  await ancien.waitFor({ state: 'detached' });

  const plan = page.getByRole('button', { name: /^Non lu\. Ton plan est prêt\. / });
  await plan.click({ delay: 800 });
  await telephone.toucher('Fermer');
  // The long touch must have left the message in place and unopened. Opening it now switches to
  // the named project.
  await plan.press('Enter');
  await page.waitForFunction(() => appli.dossier.dossier?.reponses.q_nom_projet === 'Le bon pain');
  await page.getByRole('tab', { name: 'Financements', selected: true }).waitFor();
});

parcours('the sign-in closes by itself, unless she has left it', async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  await telephone.toucher('Profil');
  const ouvrir = async () => {
    await page.evaluate(() => appli.aller('/connexion'));
    await telephone.voir('Ton compte Quorvel');
    // The wait for the window starts before the tap, or a window that opens at once would be
    // missed.
    const fenetre = page.waitForEvent('popup');
    await telephone.toucher('Me connecter');
    return fenetre;
  };
  await telephone.photographier('connexion');
  const premiere = await ouvrir();
  await telephone.photographier('connexion en cours');
  // She leaves while the provider's window is still open. The sign-in must still succeed, without
  // moving her from the tab where she is.
  await page.getByRole('button', { name: 'Retour' }).first().tap();
  await choisirCompte(premiere, 'Jolie Bokwe');
  await page.waitForFunction(() => appli.session.etat === 'connecte');
  await page.getByRole('tab', { name: 'Profil', selected: true }).waitFor();

  await page.evaluate(() => appli.session.deconnecter());
  await choisirCompte(await ouvrir(), 'Jolie Bokwe');
  await page.getByRole('tab', { name: 'Profil', selected: true }).waitFor();
});
