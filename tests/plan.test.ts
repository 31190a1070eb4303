/*
 * Tests the finished business plan: how it looks at each level, how she goes from it to a
 * correction or a higher level and back, and whether the PDF agrees with the screen.
 * `raconterTout` fills a project up to a level and `ouvrirPlan` opens its plan, after which the
 * tests touch the screens. Two texts are compared: `toutLire` gives that of the screen, while
 * `recevoir` catches the download and `texteDuPdf` reads it. Rewriting goes through a dictated
 * server, so its wording is known beforehand.
 */
import { ouvrirAppli } from './outils/appli';
import { changerAspect } from './outils/aspects';
import { LIRE_MS } from './outils/entretien';
import { lisible, toutLire } from './outils/lirePlan';
import { parcours, type Telephone } from './outils/parcours';
import { donner, photoDeTelephone } from './outils/photo';
import { raconterTout } from './outils/projet';
import { defauts } from './outils/regard';
import { dicter } from './outils/serveur';
import { recevoir } from './outils/telechargement';
import { texteDuPdf } from './outils/texteDuPdf';

async function ouvrirPlan(telephone: Telephone): Promise<void> {
  await telephone.page.evaluate(() => appli.aller('/document'));
  await telephone.voir('Ton plan est prêt');
}

/**
 * Gathers the dollar amounts as whole strings, such as "2 700 $" or "1 250,50 $", without
 * duplicates. The pattern knows plain spaces alone, so it is given texts that went through
 * `toutLire` or `lisible`. No match gives null, and `new Set(null)` is empty.
 */
const montants = (texte: string) => new Set(texte.match(/\d[\d ]*(?:,\d+)? \$/g));

parcours('the plan of each level, by day, by night and in large letters', async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  await raconterTout(telephone, 'boulangerie', 4);
  await ouvrirPlan(telephone);
  // Goes down from the level just told. The first turn finds its plan already open; the others
  // reach theirs through the menu.
  for (const [niveau, nom, apparence, tailleTexte, bloc] of [
    [4, 'expert', 'clair', 'normal', /Valeur de l’entreprise/],
    [3, 'avancé', 'sombre', 'normal', 'Ce que regarde la banque'],
    [2, 'moyen', 'clair', 'tres_grand', 'Ce que tu gardes'],
    [1, 'de base', 'sombre', 'tres_grand', 'Les 5 C du crédit'],
  ] as const) {
    await changerAspect(telephone, apparence, tailleTexte);
    if (niveau < 4) {
      await telephone.toucher('Plus d’options');
      await telephone.toucher(`Voir le plan ${nom}`);
    }
    await telephone.voir(`Chez Maman Béa · niveau ${niveau}`);
    await telephone.voir(bloc);
    await telephone.voir('Aller plus loin');
    await telephone.photographier(`plan ${niveau}`);
    expect([niveau, await defauts(page, /^Mois \d+ : /)]).toEqual([niveau, []]);
  }

  // The levels left behind are not in the history.
  await telephone.toucher('Retour');
  await page.getByRole('tab', { name: 'Accueil', selected: true }).waitFor();
});

parcours('a look at the next level leaves her finished plan where it was', async (telephone) => {
  const { page, toucher, voir } = telephone;
  await ouvrirAppli(telephone);
  await raconterTout(telephone, 'boulangerie', 2);
  await ouvrirPlan(telephone);
  // Two rounds, because an entry left in the history by the first would show: "Retour" after the
  // loop has to reach home, not a question or another plan.
  for (const retours of [1, 2]) {
    await toucher('Monter d’un niveau : plan avancé');
    await page.getByRole('button', { name: /^Répondre aux \d+ questions$/ }).tap();
    await voir(/^Encore \d+ questions pour ton plan avancé$/);
    await toucher('Retour');
    if (retours === 1) await voir('Chez Maman Béa · niveau 2');
  }
  await toucher('Retour');
  await voir('Continuer à raconter');
  await telephone.photographier('accueil');
  await page.getByRole('button', { name: /^Mon plan/ }).tap();
  await voir('Chez Maman Béa · niveau 2');
  // Level 3 is not told yet, so asking for it by address still gives the plan of level 2.
  await page.evaluate(() => appli.aller('/document?niveau=3'));
  await voir('Chez Maman Béa · niveau 2');

  // What is left to tell is that of the plan which she has begun.
  await page.evaluate(() => {
    appli.dossier.monterNiveau(4);
    appli.aller('/niveau?etape=monter');
  });
  await voir('Passer au plan expert');
});

parcours(
  'from the last question to the plan, and back to what must be seen again',
  async (telephone) => {
    const { page } = telephone;
    await ouvrirAppli(telephone);
    await raconterTout(telephone, 'boulangerie', 2);
    // Erasing one answer makes it the last question left, and answering it must lead to the plan.
    await page.evaluate(() => appli.dossier.effacerReponse('q_local'));
    await page.evaluate(() => appli.aller('/entretien'));
    await telephone.toucher('Je le loue');
    await page.waitForTimeout(LIRE_MS);
    await telephone.toucher('Suivant');
    await telephone.voir(/^Tu peux montrer ton activité/);
    await page.waitForTimeout(LIRE_MS);
    await telephone.toucher('Plus tard');
    await telephone.voir('Ton plan est prêt');

    await page
      .getByRole('button', { name: /Revoir ma réponse$/ })
      .first()
      .tap();
    await telephone.toucher('3 ans');
    await page.waitForTimeout(LIRE_MS);
    await telephone.toucher('Suivant');
    await telephone.voir('Ton plan est prêt');

    // A recording takes the place of the written story. As long as it is not put into writing,
    // neither way of sharing the plan is open.
    await page.evaluate(() => {
      appli.dossier.effacerReponse('q_histoire');
      appli.dossier.enregistrerVocal('q_histoire', URL.createObjectURL(new Blob(['vocal'])));
    });
    await telephone.toucher('Plus tard');
    await telephone.voir('Un vocal n’est pas encore écrit : vérifie-le d’abord.');
    for (const name of ['Partager en PDF', 'Télécharger le PDF']) {
      await page.getByRole('button', { name, disabled: true }).waitFor();
    }
    await telephone.toucher('Voir mes vocaux');
    await telephone.voir(/Raconte/);
    // Screens underneath are hidden yet still in the page. Counting them too shows that going back
    // and forth has opened no second plan and no second set of tabs.
    const caches = { includeHidden: true };
    expect(await page.getByRole('heading', { name: 'Ton plan est prêt', ...caches }).count()).toBe(
      1,
    );
    expect(await page.getByRole('tablist', caches).count()).toBe(1);
  },
);

parcours('from the finished plan, a wrong figure is two touches away', async (telephone) => {
  const { page, toucher, voir } = telephone;
  await ouvrirAppli(telephone);
  await raconterTout(telephone, 'boulangerie', 1);
  await ouvrirPlan(telephone);
  // Checked before the correction, or finding the amount at the end would prove nothing.
  expect(await toutLire(telephone)).not.toContain('2 700 $');
  await toucher('Revoir mes réponses');
  for (const [apparence, tailleTexte] of [
    ['sombre', 'tres_grand'],
    ['clair', 'normal'],
  ] as const) {
    await changerAspect(telephone, apparence, tailleTexte);
    await voir('Dernière vérification');
    await telephone.photographier(`reponses ${apparence}`);
    expect([apparence, await defauts(page)]).toEqual([apparence, []]);
  }

  const feuille = page.getByRole('dialog', { name: 'Corriger ma réponse' });
  // Opens the sheet of an answer, which shows either a field or a proposed figure. The wait covers
  // both, because `count()` answers at once and would take a sheet still opening for one without a
  // field. The sheet must be detached before the next correction, which looks it up by the same
  // name.
  const corriger = async (question: RegExp, chiffre: string) => {
    await page.getByRole('button', { name: question }).tap();
    await feuille.getByRole('textbox').or(feuille.getByText('Non, je change')).first().waitFor();
    if (!(await feuille.getByRole('textbox').count())) await toucher('Non, je change');
    await feuille.getByRole('textbox').fill(chiffre);
    await feuille.getByRole('button', { name: 'Valider' }).tap();
    await feuille.waitFor({ state: 'detached' });
    await page.waitForTimeout(LIRE_MS);
  };
  await corriger(/^Corriger : Ici, un pain se vend/, '500');
  // She had told it in a story.
  await corriger(/^Corriger : D'après ton plan, il reste environ/, '2700');
  // Changing the amount brings a request for a quote and then a confirmation; both are dealt with
  // before the plan comes back.
  await voir('Tu as un devis ?');
  await page.waitForTimeout(LIRE_MS);
  await toucher('Plus tard');
  await page.waitForTimeout(LIRE_MS);
  await toucher("C'est bien ça");
  await voir('Ton plan est prêt');
  const plan = await toutLire(telephone);
  expect(plan).toContain('500 FC) le pain');
  expect(plan).toContain('2 700 $');
});

// Declares one test per level. In both, the plan first says that the rate is still to tell, then
// shows a result that needs it.
for (const [niveau, avant, apres] of [
  [1, /le taux à raconter\./, /^L’échéance demandée /],
  [3, 'Remboursement : à raconter', /^Remboursement\s: [\d,]+ fois l’échéance/],
] as const) {
  parcours(`level ${niveau}: a lender names his rate once the plan is made`, async (telephone) => {
    const { page, toucher, voir } = telephone;
    await ouvrirAppli(telephone);
    await raconterTout(telephone, 'salon_coiffure', niveau);
    await page.evaluate(() => {
      const { id } = appli.dossier.dossier!;
      // Takes the rate out by returning the other answers: `_` receives it and `reste` is kept.
      // The plan then opens with its rate still to tell.
      appli.dossier.modifierReponses(id, ({ 'x:taux_pret_annuel': _, ...reste }) => reste);
      appli.dossier.repondre('q_conditions_proposees', false);
    });
    await ouvrirPlan(telephone);
    await voir(avant);
    await toucher('Dire le taux du prêt');
    await toucher('24 %');
    await page.waitForTimeout(LIRE_MS);
    await toucher('Suivant');
    await voir(apres);
  });
}

parcours('the PDF says what the screen says', async (telephone) => {
  await ouvrirAppli(telephone);
  await raconterTout(telephone, 'boulangerie', 2);
  await ouvrirPlan(telephone);
  const ecran = await toutLire(telephone);

  await telephone.toucher('Partager en PDF');
  await telephone.voir('Bien rédiger avant de partager ?');
  // `recevoir` starts to wait before it touches the button, so a quick download is not missed.
  const { nom, octets } = await recevoir(telephone, () => telephone.toucher('Partager tel quel'));
  expect(nom).toBe('Chez Maman Béa - Plan d’affaires.pdf');
  const pdf = lisible(texteDuPdf(octets));
  for (const titre of ['Résumé du projet', 'La concurrence', 'Les 5 C du crédit']) {
    // Both texts are compared at once, so a failure shows which of them lacks the title.
    expect([ecran, pdf]).toEqual([expect.stringContaining(titre), expect.stringContaining(titre)]);
  }
  // The PDF may say more than the screen but not less: amounts are looked for from the screen to
  // the PDF.
  const manquants = [...montants(ecran)].filter((montant) => !montants(pdf).has(montant));
  expect(manquants).toEqual([]);

  // She has said that she wants it as it is.
  await recevoir(telephone, () => telephone.toucher('Télécharger le PDF'));
});

parcours(
  'the papers that she shows back her figures, and the plan asks for the others',
  async (telephone) => {
    const { page, toucher, voir } = telephone;
    await ouvrirAppli(telephone);
    await raconterTout(telephone, 'boulangerie', 2);
    await ouvrirPlan(telephone);
    const photo = await photoDeTelephone(page);
    for (const [theme, seLit] of [
      ['Tes ventes', true],
      ['Le montant demandé', true],
      ['Ton activité et ton lieu', false],
    ] as const) {
      await toucher(theme);
      await toucher('Montrer');
      await donner(telephone, photo, () => toucher('Prendre la photo'));
      await toucher('Garder');
      // Reading is offered for the sales and the amount, and declined: the kept photo is enough to
      // justify them.
      if (seLit) await toucher('Pas maintenant');
      await page.getByRole('button', { name: theme }).waitFor();
    }
    await voir('Tes ventes : justifié par 1 photo');
    await voir('Justifie : Combien de pains veux-tu vendre par jour ?');

    await toucher('Partager en PDF');
    const { octets } = await recevoir(telephone, () => toucher('Partager tel quel'));
    const pdf = lisible(texteDuPdf(octets));
    expect(pdf).toContain('01 - Cahier de caisse.jpg');
    // Splitting before a box keeps it at the head of its piece, and what comes before the first
    // box is dropped. The first three parts are enough to know a line: "☑ Cahier de" is the box
    // and two words.
    const [, ...demandes] = pdf.split(/(?=[☐☑])/);
    expect(demandes.map((document) => document.split(' ').slice(0, 3).join(' '))).toEqual([
      "☐ Pièce d'identité",
      '☑ Photos du',
      '☐ Photos de',
      '☑ Factures pro',
      '☐ Contrat de',
      '☑ Cahier de',
    ]);
  },
);

/** Rewrites every section, and leaves its figures where they are. */
const rediger = (telephone: Telephone) =>
  dicter(telephone, 'POST /rediger', ({ titre, texte }) => ({
    corps: { source: 'ia', texte: `${titre}, bien écrit : ${texte}` },
    apresMs: 300,
  }));

parcours(
  'a rewriting that she leaves writes nowhere else, and no old figure stays',
  async (telephone) => {
    const { page } = telephone;
    const demandees = await rediger(telephone);
    await ouvrirAppli(telephone);
    await raconterTout(telephone, 'menuiserie', 1, { nom_projet: 'Bois de Lemba' });
    await raconterTout(telephone, 'boulangerie', 2);
    // The project told last comes first in the list, and the two ids below rely on that order.
    await page.waitForFunction(() => appli.dossier.projets[0]?.nomProjet === 'Chez Maman Béa');
    const [pain, bois] = await page.evaluate(() => appli.dossier.projets.map(({ id }) => id));
    const ouvrirProjet = (id = '') => page.evaluate((id) => appli.dossier.ouvrirProjet(id), id);
    await ouvrirPlan(telephone);

    await telephone.toucher('Bien rédiger avec l’IA');
    // Waits until the second section is under way, so that she leaves in the middle.
    await page.getByRole('button', { name: /^L'IA écrit… 2\/\d+$/ }).waitFor();
    await ouvrirProjet(bois);
    await telephone.voir('Bois de Lemba · niveau 1');
    await page.waitForTimeout(1000);
    // With replies after 300 ms, a rewriting still running would have sent more requests within
    // that second; three means that it stopped.
    expect(demandees).toHaveLength(3);
    // Nothing of the rewriting may land in the other project, nor may its stop be told as a
    // network failure.
    expect(await toutLire(telephone)).not.toMatch(/bien écrit|Pas de réseau/);

    await ouvrirProjet(pain);
    await telephone.voir('Chez Maman Béa · niveau 2');
    // The two sections rewritten before she left are kept in the project they belong to.
    expect((await toutLire(telephone)).match(/bien écrit/g)).toHaveLength(2);

    // Rewritten whole, then shared at another exchange rate.
    await telephone.toucher('Partager en PDF');
    const { octets } = await recevoir(telephone, () =>
      telephone.toucher('Bien rédiger, puis partager'),
    );
    expect(texteDuPdf(octets)).toContain('Résumé du projet, bien écrit');
    expect(lisible(texteDuPdf(octets))).toContain('3 528 000 FC');
    await page.evaluate(() => appli.dossier.changerReglages({ tauxUsdCdf: 3000 }));
    // At 3000 francs, 1 260 $ make 3 780 000 FC; the 3 528 000 of before is the same sum at 2800.
    // `\s` also accepts the non-breaking spaces of the screen.
    await telephone.voir(/3\s780\s000\sFC/);
    expect(await toutLire(telephone)).not.toContain('3 528 000 FC');
    await telephone.toucher('Partager en PDF');
    const apres = await recevoir(telephone, () => telephone.toucher('Partager tel quel'));
    // A rewritten section that still carried the old rate would show up here.
    expect(lisible(texteDuPdf(apres.octets))).not.toContain('3 528 000 FC');
  },
);
