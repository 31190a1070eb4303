/*
 * Follows one project from the phone to the test server: she agrees, the plan arrives as a PDF,
 * she withdraws, and later changes stay on the phone. The page's clock is under the test's
 * control, so waits of a minute pass at once, while requests still need real time. `recevoir`
 * moves both along until the server shows what is wanted; `lireServeur` reads its state with her
 * own token.
 */
import type { Recu } from '../server/suiviQv';
import type { AccordsServeur } from '../src/tracking/protocole';
import { ouvrirAppli } from './outils/appli';
import { connecter } from './outils/connexion';
import { parcours, type Telephone } from './outils/parcours';
import { reponses } from './outils/projet';
import { defauts } from './outils/regard';
import { texteDuPdf } from './outils/texteDuPdf';

parcours('a project is followed, and its plan copied, as long as she agrees', async (telephone) => {
  const { page, toucher, voir } = telephone;
  // Installed before the app opens, so that the timers it sets from the start obey this clock.
  await page.clock.install();
  await ouvrirAppli(telephone);
  await connecter(telephone, 'Ruth Lukusa');
  await page.evaluate(
    (reponses) => {
      appli.dossier.commencer('boulangerie');
      appli.dossier.repondrePlusieurs(JSON.parse(reponses));
    },
    JSON.stringify(reponses('boulangerie', 1)),
  );

  await voir('Ton projet dans Quorvel');
  // The name of the switch carries its state. It is turned off, then found again as unchecked and
  // turned back on, so she goes on with the following agreed to.
  await toucher('Suivre dans Quorvel, Coché');
  await toucher('Suivre dans Quorvel, Pas coché');
  expect(await defauts(page)).toEqual([]);
  await toucher('Continuer');
  // The sheet has come up once it could be touched.
  await page.getByRole('button', { name: 'Non merci' }).tap({ trial: true });
  await voir('Mettre ton plan dans Quorvel ?');
  expect(await defauts(page)).toEqual([]);
  await toucher('Oui, mettre mon plan');

  const copie = await recevoir(telephone, /^projets\/.*\/pdf$/);
  const pdf = Buffer.from('pdf_base64' in copie ? copie.pdf_base64 : '', 'base64');
  expect(texteDuPdf(pdf)).toContain('Chez Maman Béa');

  await page.evaluate(() => appli.suivi.changerSuivre(false));
  // As long as there are no agreements to read, `?.` gives undefined, which is not false, so the
  // wait goes on until the withdrawal has been sent.
  await page.waitForFunction(() => appli.suivi.accords?.aSynchroniser === false);
  const { accords, recus } = await lireServeur(telephone);
  // She withdrew the following alone, yet the copy of the plan must end with it.
  expect(accords).toMatchObject({ suivre: false, copie_pdf: false });

  await page.evaluate(() => appli.dossier.repondre('q_nom_projet', 'Chez Papa Jo'));
  // A minute of page time lets any planned sending fall due, and the real second after it leaves a
  // request time to arrive. The count must equal the one read after the withdrawal.
  await page.clock.fastForward(60_000);
  await page.waitForTimeout(1000);
  expect((await lireServeur(telephone)).recus).toHaveLength(recus.length);
});

/** What the server knows of the user who is signed in, and all that it took from her. */
async function lireServeur({ page }: Telephone) {
  // The address and the token come from the page, but the request leaves from the test itself, so
  // it depends neither on the page's clock nor on its network rules.
  const [serveur, jeton] = await page.evaluate(
    async () => [appli.API_PAR_DEFAUT, await appli.session.jetonAcces()] as const,
  );
  const headers = { Authorization: `Bearer ${jeton}` };
  const reponse = await fetch(`${serveur}/suivi-qv/essai`, { headers });
  return (await reponse.json()) as { accords: AccordsServeur | null; recus: readonly Recu[] };
}

/** Lets her phone rest until the server has taken this from it. */
async function recevoir(telephone: Telephone, quoi: RegExp): Promise<Recu['corps']> {
  // The server is asked before time is moved, so what is already there is returned at once. Forty
  // rounds give the page up to 400 seconds of its own time for about 20 real ones; after that the
  // error names what was missing.
  for (let essai = 0; essai < 40; essai += 1) {
    const { recus } = await lireServeur(telephone);
    const recu = recus.find((autre) => quoi.test(autre.quoi));
    if (recu) return recu.corps;
    await telephone.page.clock.fastForward(10_000);
    await telephone.page.waitForTimeout(500);
  }
  throw new Error(`The server has not received ${quoi}.`);
}
