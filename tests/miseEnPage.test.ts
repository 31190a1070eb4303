/*
 * Goes through the app's screens with a fully told project and looks for texts that would break
 * badly on a phone. The first road compares line breaks in each aspect, the second enlarges the
 * letters and looks for split words. Both need the project first, since several addresses show its
 * content.
 */
import { ouvrirAppli } from './outils/appli';
import { ASPECTS, changerAspect } from './outils/aspects';
import { parcours } from './outils/parcours';
import { raconterTout } from './outils/projet';
import { defauts } from './outils/regard';

const ECRANS = [
  '/',
  '/document',
  '/niveau',
  '/metier',
  '/financements',
  '/dossier-offre?offre=pret_elle_entreprend',
  '/alertes',
  '/connexion',
  '/moi',
  '/moi/reglages/donnees',
  '/entretien?question=q_local',
  '/entretien?question=q_farine',
  '/entretien?question=q_fournisseurs',
];

parcours('a phone breaks texts into the same lines as a browser', async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  await raconterTout(telephone, 'boulangerie', 4);
  for (const aspect of ASPECTS) {
    await changerAspect(telephone, ...aspect);
    for (const ecran of ECRANS) {
      await page.evaluate((chemin) => appli.aller(chemin), ecran);
      // A long column is drawn from top to bottom.
      await page.waitForTimeout(ecran === '/document' ? 1000 : 300);
      const ecarts = await page.evaluate(() => appli.ecartsDuTelephone());
      // Screen and aspect are part of the comparison, so a failure tells where it happened.
      expect([ecran, aspect, ecarts]).toEqual([ecran, aspect, []]);
    }
  }
});

parcours("no word is broken in two by the phone's own letters", async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  await raconterTout(telephone, 'boulangerie', 4);
  await page.evaluate(() => appli.grossirLettres(1.3));
  for (const ecran of ECRANS) {
    await page.evaluate((chemin) => appli.aller(chemin), ecran);
    await page.waitForTimeout(ecran === '/document' ? 1000 : 300);
    // Applied again after each move, since the texts of the new screen were not there for the
    // first call.
    await page.evaluate(() => appli.grossirLettres(1.3));
    // Other faults are left aside here: enlarged letters are tested for split words alone.
    const brises = (await defauts(page)).filter((defaut) => defaut.includes('broken'));
    expect([ecran, brises]).toEqual([ecran, []]);
  }
});
