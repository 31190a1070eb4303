/*
 * Plays whole visits to the financing screens in a browser, from the list of offers to the dossier
 * for one of them. The roads open the app through `ouvrirAppli`, which puts `appli` in the page.
 * They then set the scene through its store and act by taps on what is shown. Server answers that
 * matter are dictated with `dicter` before the step that asks for them. The helpers at the top
 * wait for the screen to settle, so that a road can chain them without pauses of its own.
 */
import { OFFRES } from '../server/offres';
import { fr } from '../src/data/schema';
import { moduleEssai, questionSocle } from '../testing/socleEssai';
import { ouvrirAppli } from './outils/appli';
import { changerAspect } from './outils/aspects';
import { LIRE_MS, repondre } from './outils/entretien';
import { parcours, type Telephone } from './outils/parcours';
import { donner, photoDeTelephone } from './outils/photo';
import { raconterTout } from './outils/projet';
import { defauts } from './outils/regard';
import { dicter } from './outils/serveur';
import { recevoir } from './outils/telechargement';
import { texteDuPdf } from './outils/texteDuPdf';

/**
 * Moves inside the running app, without a reload, so it needs `ouvrirAppli` first. Waiting for the
 * line with the number of offers as well as the title means that the list is drawn when it
 * returns.
 */
async function ouvrirFinancements({ page, voir }: Telephone): Promise<void> {
  await page.evaluate(() => appli.aller('/financements'));
  await voir('Les financements possibles pour toi');
  await voir(/^\d+ offres? qui n/);
}

/** The card of an offer, or the block of the one put forward. */
const offre = ({ page }: Telephone, nom: string) =>
  page.getByRole('heading', { name: nom, exact: true }).locator('xpath=..');

/** Answers by hand until the interview leads back. */
async function raconterLaSuite(telephone: Telephone): Promise<void> {
  // The tap that leads here may not have changed the address yet. Without this wait the loop below
  // could find another page, end at once and answer nothing.
  await telephone.page.waitForURL(/entretien/);
  while (telephone.page.url().includes('/entretien')) await repondre(telephone);
}

/**
 * Takes a document from missing to kept, on a dossier whose step of documents is already open. The
 * button is sought with `Pas encore jointe` in its name, so the same document cannot be joined
 * twice this way: the second call would find no button.
 */
async function joindre(telephone: Telephone, document: string): Promise<void> {
  const { page, toucher } = telephone;
  await page.getByRole('button', { name: `${document}, Pas encore jointe` }).tap();
  const photo = await photoDeTelephone(page);
  await donner(telephone, photo, () => toucher('Choisir une image'));
  await toucher('Garder');
  // The sheet has to be gone before the road goes on, or it could still cover the button of the
  // next document.
  await page.getByRole('dialog', { name: document }).waitFor({ state: 'detached' });
}

/** What stands there of the way to the dossier. */
const etape = ({ page }: Telephone, nom: string) =>
  page.getByRole('button', { name: new RegExp(`^Étape \\d, ${nom}`) });

parcours(
  'a baker of the first level: from her need to the dossier that she sends',
  async (telephone) => {
    const { page, toucher, voir, lire } = telephone;
    // An extraction that finds no values, so nothing that she tells is filled in from the server's
    // side.
    await dicter(telephone, 'POST /extraire', { corps: { valeurs: {} } });
    // Each answer is built from the title that was sent, so a text seen later proves which section
    // it belongs to: `Le plan de financement` comes back as `Le plan de financement, bien écrit.`
    // The returned list gathers the requests and is counted further down.
    const aRediger = await dicter(telephone, 'POST /rediger', ({ titre }) => ({
      corps: { source: 'ia', texte: `${titre}, bien écrit.` },
    }));
    await ouvrirAppli(telephone);
    await raconterTout(telephone, 'boulangerie', 1, { montant_sollicite_usd: 1500 });
    // Takes one answer out and adds another behind the interview's back, so that the project is
    // told but has a gap. The other answers are copied over unchanged. `dossier!` holds because
    // `raconterTout` has left a project open.
    await page.evaluate(() => {
      const { id } = appli.dossier.dossier!;
      appli.dossier.modifierReponses(id, ({ 'x:province': _, ...reste }) => reste);
      appli.dossier.repondre('q_quartier_aide', 6);
    });

    await ouvrirFinancements(telephone);
    const avant = await lire();
    expect(avant).toContain('D’abord, raconte-nous de combien tu as besoin et pour quoi faire.');
    // One digit must stand right after the spaces: `Pour toi 4 offres` passes, `Pour toi 12
    // offres` and `Pour toi 1 offre` do not.
    expect(avant).toMatch(/Pour toi\s+\d offres/);
    await toucher('Raconter mon besoin');
    await raconterLaSuite(telephone);
    await voir('Les financements possibles pour toi');
    expect(await lire()).not.toContain('D’abord, raconte-nous');

    await offre(telephone, 'Coup de pouce du quartier')
      .getByRole('button', { name: 'Je vise cette offre' })
      .tap();
    await voir('Tu vises cette offre');
    // The name is matched from end to end, with a single digit and a plural, so between 0 and 9
    // questions may be left. Ten would fail here instead of making a long interview pass
    // unnoticed.
    await page.getByRole('button', { name: /^Compléter mon dossier \(\d questions\)$/ }).tap();
    await raconterLaSuite(telephone);
    await toucher('Voir mon dossier pour cette offre');
    await voir('À rembourser');

    await etape(telephone, 'Joindre les documents').tap();
    await joindre(telephone, 'Lettre du chef de quartier');
    // The count in the step's own name proves that the photo reached the dossier, not just that
    // the sheet closed. `jointe` in the singular goes with the 1.
    await page.getByRole('button', { name: /^Étape 3, .* 1 sur \d+ jointe$/ }).waitFor();

    await etape(telephone, 'Préparer le dossier').tap();
    await toucher('Bien rédiger avec l’IA');
    await voir('Le plan de financement, bien écrit.');
    // One tap sends four requests. The count comes after the wait for a written text, so that the
    // requests have had time to leave.
    expect(aRediger).toHaveLength(4);

    // The tap is handed over as a function, so that `recevoir` decides when it happens and can be
    // ready for the file.
    const { nom, octets } = await recevoir(telephone, () => toucher('Partager le dossier en PDF'));
    expect(nom).toBe('Chez Maman Béa - Dossier de financement.pdf');
    expect(texteDuPdf(octets)).toContain('Le projet dans son quartier, bien écrit.');
    expect(texteDuPdf(octets)).toContain('Coup de pouce du quartier');

    await toucher('Retour');
    // `Retour` must end on the tab of the offers, although the road went through the interview
    // twice in between.
    await page.getByRole('tab', { name: 'Financements', selected: true }).waitFor();
  },
);

parcours(
  'a hardware shop of the third level: the bank’s own questions, and no way round in a circle',
  async (telephone) => {
    const { page, toucher, voir } = telephone;
    await dicter(telephone, 'POST /extraire', { corps: { valeurs: {} } });
    await ouvrirAppli(telephone);
    // The loan aimed at below starts at 10 000 $, so 12 000 puts her within its reach.
    await raconterTout(telephone, 'quincaillerie', 3, { montant_sollicite_usd: 12_000 });
    await ouvrirFinancements(telephone);
    await offre(telephone, 'Prêt équipement')
      .getByRole('button', { name: 'Je vise cette offre' })
      .tap();
    await page.getByRole('button', { name: /^Compléter mon dossier/ }).tap();
    await raconterLaSuite(telephone);
    await toucher('Voir mon dossier pour cette offre');
    await voir('Tu rembourses par mois');

    // Nothing is left to ask: her answers lie open, and lead back here.
    await toucher('Revoir mes réponses');
    await page
      .getByRole('button', { name: /^Corriger : / })
      .first()
      .waitFor();
    await toucher('Retour');
    await voir('Tu rembourses par mois');

    // Loads the same address afresh, with its query, which carries the offer. The dossier must be
    // rebuilt from what the phone has kept, without the screens that led to it.
    await telephone.ouvrir(new URL(page.url()).pathname + new URL(page.url()).search);
    await voir('Tu rembourses par mois');
    await toucher('Ne plus viser cette offre');
    // Letting go leads back to the list, where the offer can be chosen again.
    await offre(telephone, 'Prêt équipement')
      .getByRole('button', { name: 'Je vise cette offre' })
      .waitFor();
    // Hidden tab bars count too. A second one would mean that the way back had stacked new tabs
    // over the old ones instead of returning to them.
    expect(await page.getByRole('tablist', { includeHidden: true }).count()).toBe(1);
  },
);

parcours('what stands in her way is mended, and the last paper is kept', async (telephone) => {
  const { page, toucher, voir } = telephone;
  await ouvrirAppli(telephone);
  // What the offer covers, all that the project lacks, and a home that can repay it in time.
  await raconterTout(telephone, 'boulangerie', 1, {
    montant_sollicite_usd: 2000,
    apport_usd: 1300,
    duree_pret_mois: 24,
    autres_revenus_menage_usd: 600,
  });
  await ouvrirFinancements(telephone);
  // Opens the dossier by its address, without aiming at the offer first.
  await page.evaluate(() => appli.aller('/dossier-offre?offre=credit_du_marche'));
  await voir(/^Cette offre se rembourse en/);
  await toucher('Revoir ma réponse');
  // Replaces the 24 months told above by 12, the answer that stood in the way of this offer.
  await toucher('1 an');
  await page.waitForTimeout(LIRE_MS);
  await toucher('Suivant');
  // Its step opens by itself.
  await joindre(telephone, "Pièce d'identité (carte d'électeur ou passeport)");
  await joindre(telephone, 'Factures pro forma des marchandises et du matériel à financer');
  // The name must say `Fait` and end in `2 sur 2 jointes`, so a third document asked for, or one
  // that was lost, fails here.
  await page.getByRole('button', { name: /^Étape 3, .*\. Fait, 2 sur 2 jointes$/ }).waitFor();
});

parcours(
  'at the first level too she can say the rate that an offer leaves open',
  async (telephone) => {
    const { page, toucher, voir } = telephone;
    await ouvrirAppli(telephone);
    await raconterTout(telephone, 'boutique_alimentation', 1, { montant_sollicite_usd: 1500 });
    await page.evaluate(() => appli.aller('/dossier-offre?offre=avance_fournisseur'));
    await voir('À raconter : taux et durée du prêt.');
    await toucher('Dire le taux du prêt');
    await toucher('24 %');
    await page.waitForTimeout(LIRE_MS);
    await toucher('Suivant');
    // The figure fits 1500 $ repaid in 24 equal months at 24 % a year, thus 2 % a month: 30 / (1 −
    // 1.02^−24) ≈ 79.31.
    await voir('79 $');
  },
);

parcours(
  'a paper that she joins is not asked again by the interview of a higher level',
  async (telephone) => {
    const { page, voir } = telephone;
    await ouvrirAppli(telephone);
    await raconterTout(telephone, 'boulangerie', 1, { montant_sollicite_usd: 1500 });
    await page.evaluate(() => appli.aller('/dossier-offre?offre=credit_du_marche'));
    await voir('Tes étapes');
    await etape(telephone, 'Joindre les documents').tap();
    await joindre(telephone, "Pièce d'identité (carte d'électeur ou passeport)");
    // Joining the paper must also write the answer to the interview's question. That is polled
    // for, as it may come after the sheet has closed. Any value but `undefined` counts as
    // answered.
    await page.waitForFunction(
      () => appli.dossier.dossier?.reponses.q_piece_identite !== undefined,
    );
  },
);

parcours('before the first list has come, she is not told that nobody lends', async (telephone) => {
  const { page, toucher, voir } = telephone;
  // Dictated before the app opens, so that its very first request for the list already fails and
  // no earlier list can fill the gap.
  await dicter(telephone, 'GET /financement', 'hors ligne');
  await ouvrirAppli(telephone);
  // A project has to exist: without one this tab asks her to tell her project and says nothing of
  // offers.
  await page.evaluate(() => appli.dossier.commencer('moto_taxi'));
  await toucher('Financements');
  await voir(/^Les offres ne sont pas encore arrivées/);
  await toucher('Mettre à jour les offres');
  await voir('Pas de réseau. Offres pas encore téléchargées.');
});

parcours('the last good list serves, and one bad offer hides no other', async (telephone) => {
  const { page, toucher, voir, lire } = telephone;
  await ouvrirAppli(telephone);
  await raconterTout(telephone, 'boulangerie', 1);
  await ouvrirFinancements(telephone);
  // Reads the screen anew at each call. With no offer shown `match` gives `null`, and the length
  // check fails as it should.
  const offres = async () => (await lire()).match(/Prêt Elle entreprend|Prêt avec appui/g);
  expect(await offres()).toHaveLength(2);

  // Three ways to get no usable list: no answer at all, an object without offers, and a text that
  // is no list. Each must lead to the same sentence and leave the two offers in place.
  for (const panne of ['hors ligne', { corps: {} }, { corps: '<html>' }] as const) {
    await dicter(telephone, 'GET /financement', panne);
    await toucher('Mettre à jour les offres');
    // `\s` also takes the no-break space that French typography sets before a colon.
    await voir(/^Pas de réseau\s: on garde la dernière liste\. Offres du \d{4}-\d\d-\d\d\.$/);
    // Starts the app again, to prove that the list is kept on the phone and not just in memory.
    await ouvrirAppli(telephone);
    await ouvrirFinancements(telephone);
    expect(await offres()).toHaveLength(2);
  }

  // A real offer of the server, copied below with one extra question, so that this question is the
  // sole reason to refuse the copy.
  const bonne = OFFRES.find(({ id }) => id === 'pret_elle_entreprend')!;
  const question = questionSocle('x', 'texte', { condition: 'province > 2' });
  const mauvaise = {
    ...bonne,
    id: 'mauvaise',
    nom: fr('Offre cassée'),
    questions_supplementaires: [moduleEssai('x', [question])],
  };
  // The bad offer comes first: a reading that stopped at the first fault would lose the good one
  // behind it.
  await dicter(telephone, 'GET /financement', {
    corps: { lu_le: '2026-03-05T10:00:00Z', offres: [mauvaise, bonne] },
  });
  await toucher('Mettre à jour les offres');
  await voir('Offres du 2026-03-05.');
  // One name is left of two, since the new list replaces the old one and does not add to it.
  expect(await offres()).toEqual(['Prêt Elle entreprend']);
  expect(await lire()).not.toContain('Offre cassée');

  // A link to the dossier of an offer that is gone, and to one without a project.
  await telephone.ouvrir('/dossier-offre?offre=pret_avec_appui');
  await voir('Les financements possibles pour toi');
  await ouvrirAppli(telephone);
  await page.evaluate(() => appli.dossier.effacerTout());
  await telephone.ouvrir('/dossier-offre?offre=pret_elle_entreprend');
  await voir("Raconte d'abord ton projet");
});

/**
 * Unfolds what is folded, one at a time. A tapped button is no longer `expanded: false` and drops
 * out of the locator, so `first()` moves on to the next, even to one that has just appeared inside
 * another. A button that stayed folded after its tap would keep the loop going.
 */
async function deplier({ page }: Telephone): Promise<void> {
  const replis = page.getByRole('button', { expanded: false });
  while (await replis.count()) await replis.first().tap();
}

parcours(
  'an offer that she wanted, and that is no longer for her, can be let go',
  async (telephone) => {
    const { page, toucher, voir } = telephone;
    await ouvrirAppli(telephone);
    await raconterTout(telephone, 'boulangerie', 1, { montant_sollicite_usd: 1500 });
    // From 10 000 $.
    await page.evaluate(() => appli.dossier.basculerOffre('pret_equipement'));
    await ouvrirFinancements(telephone);
    // The offer may lie under a fold, as it does not suit a need of 1500 $.
    await deplier(telephone);
    await voir('Tu vises cette offre');
    await toucher('Ne plus viser cette offre');
    await page.getByText('Tu vises cette offre').waitFor({ state: 'detached' });
    // The store is asked as well, since a card can vanish from the screen while the offer is still
    // aimed at.
    expect(await page.evaluate(() => appli.dossier.dossier!.offresVisees)).toEqual([]);
  },
);

parcours('an offer that its lender takes back no longer holds up her plan', async (telephone) => {
  const { page, toucher } = telephone;
  await ouvrirAppli(telephone);
  await raconterTout(telephone, 'boulangerie', 1, { montant_sollicite_usd: 1500 });
  await page.evaluate(() => appli.dossier.basculerOffre('subvention_jeunes'));
  // Waits until the offer holds the plan up. Otherwise the `plan_pret` awaited below could be the
  // state from before, and would prove nothing.
  await page.waitForFunction(() => appli.dossier.projets[0]?.etat === 'en_cours');

  const offres = OFFRES.map((une) =>
    une.id === 'subvention_jeunes' ? { ...une, statut_publication: 'retiree' } : une,
  );
  await dicter(telephone, 'GET /financement', { corps: { lu_le: '2026-03-05T10:00:00Z', offres } });
  await ouvrirFinancements(telephone);
  await toucher('Mettre à jour les offres');
  const disparue = page.getByText(/^Une offre que tu visais n’est plus proposée\./);
  await disparue.waitFor();
  // The plan is ready again from the new list alone, while the lost offer is still aimed at.
  // Letting it go comes after.
  await page.waitForFunction(() => appli.dossier.projets[0]?.etat === 'plan_pret');
  await toucher('Ne plus viser cette offre');
  await disparue.waitFor({ state: 'detached' });
});

parcours('both screens by day, by night and in large letters', async (telephone) => {
  const { page, voir, photographier } = telephone;
  await ouvrirAppli(telephone);
  await raconterTout(telephone, 'quincaillerie', 3, { montant_sollicite_usd: 12_000 });
  await page.evaluate(() => appli.dossier.basculerOffre('pret_equipement'));
  for (const [apparence, tailleTexte] of [
    ['clair', 'normal'],
    ['sombre', 'tres_grand'],
  ] as const) {
    await changerAspect(telephone, apparence, tailleTexte);
    await ouvrirFinancements(telephone);
    // Folded parts are not drawn, so they are opened before the picture is taken and faults are
    // sought.
    await deplier(telephone);
    await photographier(`financements ${apparence}`);
    // The appearance stands on both sides so that a failure names the round it came from.
    expect([apparence, await defauts(page)]).toEqual([apparence, []]);

    await page.evaluate(() => appli.aller('/dossier-offre?offre=pret_equipement'));
    await voir('Tes étapes');
    await deplier(telephone);
    await photographier(`dossier ${apparence}`);
    expect([apparence, await defauts(page)]).toEqual([apparence, []]);
  }
});
