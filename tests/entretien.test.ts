/*
 * Plays the interview in a browser, mostly as a baker, from a project filled in advance through
 * raconter. Some walks answer by hand to the end of a level; others stop at one question to check
 * corrections, going back, stories and their facts, early or double touches, a full phone, and the
 * focus of a screen reader. Pauses of LIRE_MS come before most touches, because the app disregards
 * a touch that follows too closely on a new question.
 */
import { boulangerie } from '../src/data/boulangerie';
import { SOCLE_EMBARQUE } from '../src/data/socle';
import type { Niveau } from '../src/engine/interview/niveaux';
import { questionsProgramme } from '../src/engine/interview/questionsProgramme';
import { PASSEE, type Reponses } from '../src/engine/formulas/reponses';
import { idDeRef } from '../src/engine/papers/reglesPieces';
import { entretienComplet } from '../testing/entretienEssai';
import { garder, ouvrirAppli } from './outils/appli';
import { LIRE_MS, questionMontree, repondre } from './outils/entretien';
import { parcours, type Telephone } from './outils/parcours';
import { reponses } from './outils/projet';
import { dicter } from './outils/serveur';
import { toucherDeuxFois } from './outils/toucherDeuxFois';

/**
 * The rate, town and date are set, so the prepared answers do not depend on the day of the run.
 */
const PARAMS = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };

/** All that a baker at work answers up to a level, whose stories tell no fact. */
function reponsesDu(niveau: Niveau): Reponses {
  const maniere = {
    choix: 'premier',
    raconteTout: false,
    passeCeQuiPeutLEtre: false,
    dites: { stade_projet: 'existe' },
  } as const;
  // The whole interview is run through, and the last step holds all the answers gathered; with no
  // step at all the result is empty.
  const etapes = entretienComplet(boulangerie, SOCLE_EMBARQUE, PARAMS, niveau, maniere);
  return [...etapes].at(-1)?.reponses ?? {};
}

/** Without the papers, the lists and the dates, which come with a full plan. */
function sansPapiers(reponses: Reponses): Reponses {
  // Questions come from the trade and from the shared programme, and both can ask for papers. Keys
  // that belong to no question, such as facts told in a story, are kept.
  const questions = [
    ...boulangerie.entretien,
    ...questionsProgramme(SOCLE_EMBARQUE).map((p) => p.question),
  ];
  const papiers = questions.filter(({ type }) => ['photo', 'liste', 'date'].includes(type));
  const ids = new Set(papiers.map(({ id }) => id));
  return Object.fromEntries(Object.entries(reponses).filter(([id]) => !ids.has(id)));
}

/** Opens the interview of a baker who has already answered this. */
async function raconter(telephone: Telephone, niveau: Niveau, reponses: object): Promise<void> {
  await ouvrirAppli(telephone);
  // The function runs inside the page and cannot see the variables of the test, so level and
  // answers are handed over as arguments.
  await telephone.page.evaluate(
    ([n, r]) => {
      appli.dossier.commencer('boulangerie');
      appli.dossier.monterNiveau(n);
      appli.dossier.repondrePlusieurs(r as Reponses);
    },
    [niveau, reponses] as const,
  );
  // By then the answers no longer name photos that the phone does not hold.
  await telephone.page.waitForFunction(() => appli.pieces.pret);
  await telephone.page.evaluate(() => appli.aller('/entretien'));
  await telephone.voir(/^Encore \d+ question/);
}

// Each entry gives a starting point, the level to reach and the answers already there. The last
// one gets the answers of level 3 and is left with what level 4 adds.
for (const [ce, niveau, dejaRepondu] of [
  ['a basic plan', 2, reponsesDu(1)],
  ['a full plan without its papers', 3, sansPapiers(reponsesDu(3))],
  ['a full plan', 4, reponsesDu(3)],
] as const) {
  parcours(`by hand from ${ce} to the end of level ${niveau}`, async (telephone) => {
    const { page } = telephone;
    // Stories yield no facts, so nothing is filled in on her behalf.
    await dicter(telephone, 'POST /extraire', { corps: { valeurs: {} } });
    await raconter(telephone, niveau, dejaRepondu);
    // The app itself leaves the interview when no question remains.
    while (page.url().includes('/entretien')) await repondre(telephone);
    expect(page.url()).toMatch(/\/document$/);
    // Waits for the state in memory first, then reads the list that was written to storage.
    await page.waitForFunction(() => appli.dossier.projets[0]?.etat === 'plan_pret');
    const projets = await page.evaluate(() => appli.magasin.getItem('projets'));
    expect(JSON.parse(projets ?? '')).toMatchObject([{ niveau, etat: 'plan_pret' }]);
  });
}

/** Her story told one fact; the next question asks for the project's name. */
const RACONTE = {
  q_nom_projet: 'Chez Béa',
  q_histoire: 'Du pain frais',
  q_experience: 'plus_3_ans',
  q_stade: 'existe',
  q_pains_jour: 300,
  q_prix_pain: 0.15,
  q_four: 1200,
  q_apport: 500,
  q_recit_besoin: 'Je veux un four.',
  'x:montant_sollicite_usd': 1200,
};
const NOM = 'Quel nom court donnes-tu à ton projet ?';

parcours(
  'she corrects an answer and goes back, and the interview waits for her',
  async (telephone) => {
    const { page, toucher, voir } = telephone;
    await raconter(telephone, 1, RACONTE);
    const nom = page.getByRole('textbox', { name: 'Ta réponse' });
    // Typed but not sent: the draft must still be in the field after the correction.
    await nom.fill('Le four de');
    // RACONTE has ten entries, nine answers and one told fact.
    await toucher('10 réponses données. Corriger');
    await toucher('Corriger : Combien de pains veux-tu vendre par jour ?');
    const feuille = page.getByRole('dialog', { name: 'Corriger ma réponse' });
    await feuille.getByRole('textbox').fill('250');
    await feuille.getByRole('button', { name: 'Valider' }).tap();
    await feuille.waitFor({ state: 'detached' });
    await voir(/^Tu peux montrer/);
    // The correction brings a remark, and a touch made too soon on it would be lost.
    await page.waitForTimeout(LIRE_MS);
    await toucher('Plus tard');
    await voir('250 pains par jour');
    expect(await nom.inputValue()).toBe('Le four de');

    await page.waitForTimeout(LIRE_MS);
    await toucher("Question d'avant");
    await voir('Je veux un four.');
    await page.waitForTimeout(LIRE_MS);
    // Her story can be read without a search for it.
    const recit = (await page.getByText('Je veux un four.').last().boundingBox())!;
    const micro = (await page.getByRole('button', { name: 'Parler' }).boundingBox())!;
    expect(recit.y + recit.height).toBeLessThan(micro.y);
    await toucher('Garder ma réponse');
    await voir(NOM);

    // Starting from the home page gives the correction a place to return to: after "Valider" the
    // address must be "/" again, not the next question.
    await page.evaluate(() => appli.aller('/'));
    await page.evaluate(() => appli.aller('/entretien?question=q_prix_pain'));
    await voir(/^Ici, un pain se vend/);
    await page.waitForTimeout(LIRE_MS);
    await toucher('Valider');
    await page.waitForURL('/');

    // The figure that her story told, not the one that the plan proposes.
    await page.evaluate(() => appli.aller('/entretien?question=q_montant_sollicite'));
    // The fact of 1200 dollars at 2 800 francs each.
    await voir('3 360 000 FC');
  },
);

parcours('a story is told once, even when the app closes over its facts', async (telephone) => {
  const { page, ouvrir, toucher, voir } = telephone;
  // Her story and its amount are taken out here, so that she tells it during the walk and the
  // server supplies the amount.
  const { q_recit_besoin, 'x:montant_sollicite_usd': montant, ...avant } = RACONTE;
  await dicter(telephone, 'POST /extraire', {
    corps: { valeurs: { montant_sollicite_usd: montant } },
  });
  await raconter(telephone, 1, { ...avant, q_stade: 'a_creer' });
  await toucher('Écrire ma réponse');
  await page.getByRole('textbox', { name: 'Ta réponse' }).fill(q_recit_besoin);
  await toucher("C'est juste");
  await voir("Voici ce que j'ai compris.");
  // The facts are still unconfirmed when the page is loaded again, and must come back without the
  // story being asked for a second time.
  await garder(telephone);
  await ouvrir('/entretien');
  await voir("Voici ce que j'ai compris.");
  await page.waitForTimeout(LIRE_MS);
  // None of the one fact is confirmed. Going on leaves the amount open, so it comes back below as
  // a question of its own.
  await toucher('0/1 · Continuer');
  await voir('Petite question.');
  await page.waitForTimeout(LIRE_MS);
  await toucher('Je vérifie');
  await voir(/^D'après ton plan, il reste environ/);
  await page.waitForTimeout(LIRE_MS);
  await toucher("Oui, c'est ça");
  await voir('Petite question.');
  await page.waitForTimeout(LIRE_MS);
  await toucher("C'est bien ça");
  await voir('Tu as un devis ?');
  await page.waitForTimeout(LIRE_MS);
  await toucher('Plus tard');
  await voir(NOM);
});

parcours(
  'a remark on another answer leaves the facts of her story as they were',
  async (telephone) => {
    const { page, toucher, voir } = telephone;
    const { q_recit_besoin, 'x:montant_sollicite_usd': montant, ...avant } = RACONTE;
    // Keeps the requests received, to be counted at the end.
    const demandes = await dicter(telephone, 'POST /extraire', {
      corps: { valeurs: { montant_sollicite_usd: montant } },
    });
    // The story is told and its facts are still under way, so the interview opens on them.
    await raconter(telephone, 1, { ...avant, q_recit_besoin, 'faits:q_recit_besoin': true });
    await page.getByRole('button', { name: /^Oui, c'est ça : / }).tap();
    await voir('1/1 · Continuer');
    await page.waitForTimeout(LIRE_MS);
    // Eight is the size of "avant"; the story whose facts are on screen is not in that count.
    await toucher('8 réponses données. Corriger');
    await toucher('Corriger : Combien de pains veux-tu vendre par jour ?');
    const feuille = page.getByRole('dialog', { name: 'Corriger ma réponse' });
    await feuille.getByRole('textbox').fill('250');
    await feuille.getByRole('button', { name: 'Valider' }).tap();
    await voir(/^Tu peux montrer/);
    await page.waitForTimeout(LIRE_MS);
    await toucher('Plus tard');
    await voir('1/1 · Continuer');
    // A second request would mean that the correction had her story read again, which could undo
    // what she confirmed.
    expect(demandes).toHaveLength(1);
  },
);

parcours('a question that a correction takes away gives way to the next one', async (telephone) => {
  const { page, toucher, voir } = telephone;
  // Without this answer, the question about customers is the one still open once the uniforms are
  // gone.
  const { q_clients: _, ...dites } = reponses('atelier_couture', 2);
  await ouvrirAppli(telephone);
  await page.evaluate((dites) => {
    appli.dossier.commencer('atelier_couture');
    appli.dossier.monterNiveau(2);
    appli.dossier.repondrePlusieurs(dites as Reponses);
    appli.aller('/entretien?question=q_nb_uniformes');
  }, dites as object);
  await voir("Combien d'uniformes peux-tu vendre pour une rentrée ?");
  await page.waitForTimeout(LIRE_MS);
  await page.getByRole('button', { name: /données?\. Corriger$/ }).tap();
  // Her "Non" takes away the very question on screen, which only makes sense for those who sew
  // uniforms.
  await toucher('Corriger : Vas-tu coudre des uniformes scolaires pour la rentrée ?');
  await toucher('Non');
  await voir('Qui va te donner des commandes ?');
});

parcours('a figure told late is in the question that was already drawn', async (telephone) => {
  const { page, ouvrir, toucher, voir } = telephone;
  // The amount has to be missing, or it would not be proposed.
  const { 'x:montant_sollicite_usd': _, ...sansMontant } = RACONTE;
  // The amount is proposed to who starts.
  await raconter(telephone, 1, { ...sansMontant, q_stade: 'a_creer' });
  await voir(NOM);
  await page.getByRole('textbox', { name: 'Ta réponse' }).fill('Chez Béa');
  // Her contribution goes from 500 to 900 while the name is still on screen, so a proposal worked
  // out earlier would be out of date.
  await page.evaluate(() => appli.dossier.repondre('q_apport', 900));
  await page.waitForTimeout(LIRE_MS);
  await toucher('Valider');
  const montant = async () => {
    await voir(/^D'après ton plan, il reste environ/);
    await toucher('Non, je change');
    return page.getByRole('textbox').inputValue();
  };
  // The first reading comes straight after the change and the second after a reload, which works
  // from stored answers only. If they agree, the first one had taken the 900 into account.
  const propose = await montant();
  await garder(telephone);
  await ouvrir('/entretien');
  expect(propose).toBe(await montant());
});

parcours('a double touch does nothing on the question that it leads to', async (telephone) => {
  const { page, toucher, voir } = telephone;
  await raconter(telephone, 1, {});
  await toucher('Écrire ma réponse');
  await page.getByRole('textbox', { name: 'Ta réponse' }).fill('Chez Béa');
  // The second touch lands where the next question appears. The microphone must still be waiting,
  // not listening.
  await toucherDeuxFois(telephone, "C'est juste");
  await voir(/^Raconte ton projet/);
  await page.waitForTimeout(LIRE_MS);
  await voir('Touche le micro et parle');

  const { q_histoire, q_experience, q_stade, q_pains_jour } = RACONTE;
  await raconter(telephone, 1, {
    q_nom_projet: 'Béa',
    q_histoire,
    q_experience,
    q_stade,
    q_pains_jour,
  });
  await toucherDeuxFois(telephone, "Oui, c'est ça");
  // If both touches had counted, two questions would be answered and fewer than 8 would remain.
  await voir('Encore 8 questions pour ton plan de base');
  // Likewise one step back, not two, leads to the price of bread.
  await toucherDeuxFois(telephone, "Question d'avant");
  await voir(/^Ici, un pain se vend/);
});

parcours('a question that is drawn unseen takes no answer', async (telephone) => {
  const { page, voir } = telephone;
  await raconter(telephone, 1, {
    q_nom_projet: 'Chez Béa',
    q_histoire: 'x',
    q_experience: 'jamais',
  });
  // The button sought below belongs to a question not yet shown. A tap could not reach it, so the
  // click is sent to the element directly.
  await voir('Où en est ta boulangerie ?');
  // As the keys of a phone's keyboard do, which reach it.
  await page
    .getByRole('button', { name: "Oui, c'est ça", includeHidden: true })
    .dispatchEvent('click');
  // One answer must lead to the bread question; had the hidden click been taken, that question
  // would already be behind her.
  await repondre(telephone);
  await voir('Combien de pains veux-tu vendre par jour ?');
});

parcours('what is laid out unseen takes no touch meant for her question', async (telephone) => {
  const { page, voir } = telephone;
  await raconter(telephone, 1, { q_nom_projet: 'Béa', q_histoire: 'Du pain frais' });
  // On a slow phone this takes a while; here it never ends.
  await page.evaluate(() => {
    // No size is ever reported, so whatever waits to be measured stays laid out and unseen.
    ResizeObserver.prototype.observe = () => {};
  });
  await repondre(telephone);
  await voir('Où en est ta boulangerie ?');
  // Even after three pauses the unmeasured layer must not catch the touch that answers her
  // question.
  await page.waitForTimeout(3 * LIRE_MS);
  await repondre(telephone);
  await voir('Combien de pains veux-tu vendre par jour ?');
});

parcours('a full phone is told, and all is there once it has room again', async (telephone) => {
  const { page, ouvrir, toucher, voir } = telephone;
  await raconter(telephone, 1, RACONTE);
  await page.waitForTimeout(LIRE_MS);
  await page.evaluate(() => {
    const { put } = IDBObjectStore.prototype;
    const plein = () => {
      throw new DOMException('', 'QuotaExceededError');
    };
    // Swaps the database's write between one that fails and the real one, which has to be kept
    // aside beforehand.
    const remplir = (oui: boolean) =>
      Object.assign(IDBObjectStore.prototype, { put: oui ? plein : put });
    // Made global because the switch back comes in a separate call to the page, which cannot see
    // the names of this one.
    Object.assign(globalThis, { remplir });
    remplir(true);
  });
  await page.getByRole('textbox', { name: 'Ta réponse' }).fill('Le four de Béa');
  await toucher('Valider');
  // The interview moves on although nothing could be saved, and the notice stands beside the next
  // question.
  await voir('Que vas-tu acheter ou payer avec cet argent ?');
  await voir(/^Ton téléphone n’a plus de place/);
  await page.evaluate('remplir(false)');
  const plein = page.getByText(/^Ton téléphone n’a plus de place/);
  // The notice goes away once a save succeeds, so the reload must not come before this.
  await plein.first().waitFor({ state: 'detached' });
  // As after a crash: the page starts anew.
  await ouvrir('/entretien');
  await voir('Que vas-tu acheter ou payer avec cet argent ?');
  // The ten entries of RACONTE and the name given while the phone was full.
  await toucher('11 réponses données. Corriger');
  await voir('Le four de Béa');
});

parcours('a screen reader goes on from what follows her answer', async (telephone) => {
  const { page } = telephone;
  await raconter(telephone, 1, {});
  const suites: string[] = [];
  // The walk goes on up to the first piece of advice, so both questions and remarks are checked.
  while (!suites.includes('Un conseil.')) {
    await repondre(telephone);
    const suite = await questionMontree(telephone);
    // The heading must be the focused element itself: that is where a screen reader resumes.
    await page.getByRole('heading', { name: suite }).and(page.locator(':focus')).waitFor();
    suites.push(suite);
  }
  // Makes sure that an ordinary question was among those passed, and not remarks alone.
  expect(suites).toContain('Où en est ta boulangerie ?');
});

parcours('a question that only a later version can put does not hold her', async (telephone) => {
  const { page, toucher, voir } = telephone;
  // It is mandatory and of a type that she cannot answer here, so "Passer" is her only way on.
  const question = {
    id: 'q_carte',
    type: 'carte',
    obligatoire: true,
    texte: { fr: 'Montre ton quartier sur la carte.' },
  };
  // The real reply is fetched and only its offers are changed: the first is kept, with the extra
  // question added to it.
  await page.route('**/financement', async (route) => {
    const reponse = await route.fetch();
    const { offres, ...reste } = await reponse.json();
    const [offre] = offres;
    const module = { id: 'm_carte', titre: { fr: 'Ton quartier' }, questions: [question] };
    const json = { ...reste, offres: [{ ...offre, questions_supplementaires: [module] }] };
    await route.fulfill({ response: reponse, json });
  });
  await raconter(telephone, 1, RACONTE);
  // The order matters: the catalogue brings the altered offer, choosing the offer adds its
  // question, and only then can that question be opened.
  await page.evaluate(async () => {
    await appli.dossier.rafraichirCatalogue();
    appli.dossier.basculerOffre(appli.dossier.offres[0]!.id);
    appli.aller('/entretien?question=q_carte');
  });
  await voir(question.texte.fr);
  await page.waitForTimeout(LIRE_MS);
  await toucher('Passer');
  await page.getByText(question.texte.fr).waitFor({ state: 'detached' });
});

parcours(
  'a list that opens its sheet waits until the remark before it is read',
  async (telephone) => {
    const { page, toucher, voir } = telephone;
    // Two answers are left out, so the number of loaves is asked first and the list of products
    // follows its remark.
    const dites = Object.entries(reponsesDu(3)).filter(
      ([id]) => id !== 'q_pains_jour' && id !== 'q_liste_produits',
    );
    // The phone does not hold the photos that these answers refer to, so they are marked as
    // passed.
    const sansPhotos = dites.map(([id, dite]) => [id, idDeRef(dite) ? PASSEE : dite]);
    await raconter(telephone, 3, Object.fromEntries(sansPhotos));
    await toucher("Oui, c'est ça");
    await voir(/^Tu peux montrer/);
    await page.waitForTimeout(LIRE_MS);
    await toucher('Plus tard');
    const feuille = page.getByRole('dialog');
    // The sheet must open by itself now that the remark is dismissed; nothing here touches a
    // button for it.
    await feuille.getByRole('textbox').first().fill('Pain');
  },
);

parcours(
  'a list that opens its sheet waits while another answer is corrected over it',
  async (telephone) => {
    const { page, toucher, voir } = telephone;
    // Here the price of bread is missing, so that a doubtful price can be given just before the
    // list.
    const dites = Object.entries(reponsesDu(3)).filter(
      ([id]) => id !== 'q_prix_pain' && id !== 'q_liste_produits',
    );
    const sansPhotos = dites.map(([id, dite]) => [id, idDeRef(dite) ? PASSEE : dite]);
    await raconter(telephone, 3, Object.fromEntries(sansPhotos));
    await toucher('Non, je change');
    // The price is far enough from the usual to be questioned, which is what leads to a
    // correction.
    await page.getByRole('textbox').fill('8000');
    await toucher('Valider');
    await voir('Petite question.');
    await page.waitForTimeout(LIRE_MS);
    await toucher('Je vérifie');
    // No name is given, so this stands for whichever sheet is open: the correction first, the list
    // afterwards.
    const feuille = page.getByRole('dialog');
    // Filling demands a single text box, so a list sheet opened together with the correction could
    // make this step fail.
    await feuille.getByRole('textbox').fill('9000');
    await feuille.getByRole('button', { name: 'Valider' }).tap();
    await voir('Petite question.');
    await page.waitForTimeout(LIRE_MS);
    // Her confirmation ends the check, and only then may the list open its sheet.
    await toucher("C'est bien ça");
    await feuille.getByRole('textbox').first().fill('Pain');
  },
);
