/*
 * Walks the whole interview with seeded random choices, once for each seed, until the app leaves
 * the interview page, then checks the plan that comes out. One generator decides the trade, the
 * level, the facts returned for a story and the detours, and picks among the choices, so the order
 * of the draws is part of what a seed means. Between questions the walk may reload the app, leave
 * and come back, correct an answer or step back. A set of answered questions shows whether one is
 * put twice.
 */
import { ENTREPRENEUSE } from '../scripts/entrepreneuse';
import { usd } from '../src/engine/formulas/format';
import { MODELES } from '../src/engine/interview/modeles';
import { garder, ouvrirAppli } from './outils/appli';
import { LIRE_MS, questionMontree, repondre, type Choisir } from './outils/entretien';
import { lisible, toutLire } from './outils/lirePlan';
import { parcours, type Telephone } from './outils/parcours';
import { dicter } from './outils/serveur';

/** Always the same numbers for a seed, from 0 to 1: a walk that fails can be walked again. */
function hasard(graine: number): () => number {
  // The seed must lie between 1 and 2 147 483 646: from 0 the state would stay at 0 for good. Seed
  // 11 gives 11 × 48 271 = 530 981, so the first draw is about 0.000247. The product stays far
  // below 2^53, so no digit is lost.
  let etat = graine;
  return () => {
    etat = (etat * 48_271) % 2_147_483_647;
    return etat / 2_147_483_647;
  };
}

/** The amounts in a question follow her answers. */
const sansChiffres = (question: string) => question.replace(/\d[\d ,]*/g, '#');

/**
 * Keys with another prefix, such as the facts taken from a story, are not counted, and without a
 * project the count is 0.
 */
const nombreDites = ({ page }: Telephone) =>
  page.evaluate(() => {
    const ids = Object.keys(appli.dossier.dossier?.reponses ?? {});
    return ids.filter((id) => id.startsWith('q_')).length;
  });

/** Changes one of her earlier answers; a story or a list then takes the whole screen. */
async function corriger({ page, toucher }: Telephone, choisir: Choisir): Promise<void> {
  // The "s" is optional, so the button is found after a single answer too.
  const pli = page.getByRole('button', { name: /données?\. Corriger$/ });
  // There, the facts of her story have pencils of their own.
  const faits = page.getByText("Voici ce que j'ai compris.");
  if ((await pli.count()) === 0 || (await faits.count()) > 0) return;
  await pli.last().tap();
  await choisir(await page.getByRole('button', { name: /^Corriger : / }).all()).tap();
  await page.waitForTimeout(LIRE_MS);
  const feuille = page.getByRole('dialog', { name: 'Corriger ma réponse' });
  // With no sheet, the answer has taken the whole screen, and the main loop goes on from there.
  if ((await feuille.count()) === 0) return;
  // Locators look at the page when they are used, so the counts below see the field that "Non, je
  // change" has just brought up.
  const [change, champ, choix] = [
    feuille.getByRole('button', { name: 'Non, je change' }),
    feuille.getByRole('textbox'),
    feuille.getByRole('radio'),
  ];
  if (await change.count()) await change.tap();
  // Only a lone text box is filled; a sheet with several falls through to its radio buttons, or is
  // closed unchanged.
  if ((await champ.count()) === 1) {
    await champ.fill('12');
    await feuille.getByRole('button', { name: 'Valider' }).tap();
  } else if (await choix.count()) {
    await choisir(await choix.all()).tap();
    const suivant = feuille.getByRole('button', { name: 'Suivant' });
    if (await suivant.count()) await suivant.tap();
  } else await toucher('Fermer');
  await feuille.waitFor({ state: 'detached' });
}

for (const graine of [11, 23, 47]) {
  parcours(
    `a walk at random ends on her plan, and asks nothing twice: ${graine}`,
    async (telephone) => {
      const { page, toucher, voir } = telephone;
      const tirer = hasard(graine);
      // Draws stay below 1, so the index stays below the length: 0.9 of 4 choices gives 3, the
      // last. The list must not be empty.
      const choisir: Choisir = (choix) => choix[Math.floor(tirer() * choix.length)]!;
      const metier = choisir(MODELES);
      const nom = `Chez Béa ${graine}`;

      // Each field asked for is kept with one chance in two, and one reply in five is a lost
      // network. The fields are drawn first, so both outcomes use up the same number of draws.
      await dicter(telephone, 'POST /extraire', ({ champs }) => {
        const faits = champs.filter(() => tirer() < 0.5);
        const valeurs = faits.map(({ variable }: { variable: string }) => [
          variable,
          ENTREPRENEUSE[variable],
        ]);
        return tirer() < 0.2 ? 'hors ligne' : { corps: { valeurs: Object.fromEntries(valeurs) } };
      });
      await ouvrirAppli(telephone);
      await page.evaluate(
        ([metier, niveau]) => {
          appli.dossier.commencer(metier);
          appli.dossier.monterNiveau(niveau);
          appli.aller('/entretien');
        },
        [metier.id, choisir([1, 2] as const)] as const,
      );
      await voir(/^Encore \d+ question/);

      const posees = new Set<string>();
      // The first question gets a name made from the seed, which is then looked for in the plan.
      const dites = { [metier.entretien[0]!.texte.fr]: nom };
      while (page.url().includes('/entretien')) {
        const question = sansChiffres(await questionMontree(telephone));
        expect(posees).not.toContain(question);
        // A screen that adds no answer, such as a remark, leaves the count as it was and may
        // rightly appear again.
        const avant = await nombreDites(telephone);
        await repondre(telephone, dites, choisir);
        if ((await nombreDites(telephone)) > avant) posees.add(question);

        // One draw picks the detour: below 0.07 a reload, below 0.14 leaving and returning, below
        // 0.2 a correction, up to 0.25 a step back. Three times in four there is none.
        const detour = tirer();
        if (detour > 0.25 || !page.url().includes('/entretien')) continue;
        await page.waitForTimeout(LIRE_MS);
        if (detour < 0.07) {
          // The app closes, and opens where she was.
          await garder(telephone);
          await telephone.ouvrir('/entretien');
        } else if (detour < 0.14) {
          await toucher('Retour');
          await toucher('Continuer à raconter');
        } else if (detour < 0.2) {
          await corriger(telephone, choisir);
        } else if (await page.getByRole('button', { name: "Question d'avant" }).count()) {
          await toucher("Question d'avant");
        }
        // Where she has gone back to, she answers again.
        await page.waitForTimeout(LIRE_MS);
        if (detour >= 0.14) posees.delete(sansChiffres(await questionMontree(telephone)));
      }
      await voir('Ton plan est prêt');
      // Read from the project, since the amount may have been picked at random or corrected on the
      // way.
      const apport = await page.evaluate(() => appli.dossier.dossier?.reponses.q_apport);
      const plan = await toutLire(telephone);
      expect(plan).toContain(`${nom} · niveau`);
      expect(plan).toContain(lisible(usd(Number(apport))));
    },
  );
}
