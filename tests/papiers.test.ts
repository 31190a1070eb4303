/*
 * Drives the app in a browser through the moments when she shows a document: asked for in the
 * interview, kept, read by a server whose replies the tests dictate, corrected, put off or
 * removed. `commencer` fills the dossier through the page's `appli` object and `entrer` then opens
 * the interview, so a test starts close to the question it is about. Two of the tests end with
 * `relire`, which checks what is stored after a reload rather than what is shown.
 */
import { garder, ouvrirAppli } from './outils/appli';
import { changerAspect } from './outils/aspects';
import { LIRE_MS } from './outils/entretien';
import { parcours, type Telephone } from './outils/parcours';
import { donner, photoDeTelephone } from './outils/photo';
import { defauts } from './outils/regard';
import { dicter } from './outils/serveur';

const DEBUT = {
  q_nom_projet: 'Chez Béa',
  q_histoire: 'Je vends du riz et de l’huile.',
  q_experience: 'plus_3_ans',
  q_stade: 'existe',
};

type Dites = Readonly<Record<string, string | number>>;

/** A food shop that has told this. */
async function commencer(telephone: Telephone, reponses: Dites): Promise<void> {
  await ouvrirAppli(telephone);
  // The answers are passed as an argument because this function runs in the page, where the test's
  // own variables do not exist.
  await telephone.page.evaluate((dites) => {
    appli.dossier.changerReglages({ devise: 'USD' });
    appli.dossier.commencer('boutique_alimentation');
    appli.dossier.monterNiveau(2);
    appli.dossier.repondrePlusieurs(dites);
  }, reponses);
  await telephone.page.waitForFunction(() => appli.dossier.dossier && appli.pieces.pret);
}

/** The same, at the first question without an answer. */
async function entrer(telephone: Telephone, reponses: Dites): Promise<void> {
  await commencer(telephone, reponses);
  await telephone.page.evaluate(() => appli.aller('/entretien'));
}

/**
 * Answers a money question whether or not a figure is proposed. `count()` does not wait, so the
 * question and the reading pause must come first: counting too early could find no field and go
 * for a button that is not there.
 */
async function dire({ page, toucher, voir }: Telephone, question: RegExp, montant: string) {
  await voir(question);
  await page.waitForTimeout(LIRE_MS);
  // A figure is proposed to her, or none.
  const champ = page.getByRole('textbox');
  if ((await champ.count()) === 0) await toucher('Non, je change');
  await champ.fill(montant);
  await toucher('Valider');
}

/** What the phone holds of the project, after a reload. */
async function relire(telephone: Telephone) {
  const { page } = telephone;
  await page.evaluate(() => appli.aller('/'));
  await page.getByRole('tab', { name: 'Accueil', selected: true }).waitFor();
  await garder(telephone);
  // What is read below comes from a freshly opened app, so an answer or a document that lived in
  // memory alone would be absent.
  await ouvrirAppli(telephone);
  await page.waitForFunction(() => appli.pieces.pret);
  return page.evaluate(() => ({
    reponses: appli.dossier.dossier?.reponses,
    pieces: appli.pieces.pieces,
  }));
}

/** By day and by night. */
async function regarder(telephone: Telephone, nom: string): Promise<void> {
  for (const apparence of ['clair', 'sombre'] as const) {
    await changerAspect(telephone, apparence, 'normal');
    // The picture is taken before the check, so it exists even when the check fails.
    await telephone.photographier(`papiers ${nom} ${apparence}`);
    // Name and appearance stand on both sides so that a failure tells which screen it was.
    expect([nom, apparence, await defauts(telephone.page)]).toEqual([nom, apparence, []]);
  }
}

const vente = (date: string, libelle: string, montant: number) => ({
  date,
  libelle,
  montant,
  sens: 'entree',
  devise: 'USD',
});

/**
 * A reading with gaps: the second line holds an object instead of a text, and the taxi has no
 * amount, so it is the one line left out of the count. The two sales fall on two days.
 */
const CAHIER = {
  lecture: {
    lisible: true,
    lignes: [
      { n: 1, texte: '2/3/2026 riz 30 $' },
      { n: 2, texte: {} },
    ],
  },
  valeurs: {
    operations: [
      vente('2/3/2026', 'riz', 30),
      vente('3/3/2026', 'huile', 5),
      { date: '3/3/2026', libelle: 'taxi' },
    ],
  },
  preuves: { operations: [{ montant: { lignes: [1, 2] } }] },
};

parcours('she shows her cash book, and her sales follow what it says', async (telephone) => {
  const { page, toucher, voir } = telephone;
  const photo = await photoDeTelephone(page);
  const lectures = await dicter(telephone, 'POST /extraire-image', { corps: CAHIER });
  await entrer(telephone, DEBUT);
  await dire(telephone, /vendre par jour/, '100');
  await voir(/^Tu peux montrer/);
  await regarder(telephone, 'demande');

  await toucher('Montrer');
  await donner(telephone, photo, () => toucher('Prendre la photo'));
  await toucher('Garder');
  await voir('Ta photo est gardée.');
  await page.waitForTimeout(LIRE_MS);
  await regarder(telephone, 'offre');
  await toucher('Lire ma photo');
  await page.waitForTimeout(LIRE_MS);
  await regarder(telephone, 'avertissement');
  // A browser cannot crop.
  expect(await page.getByRole('button', { name: /^Recadrer/ }).count()).toBe(0);
  await toucher('Envoyer pour lecture');

  await voir(/^. 30..\s· reçu$/);
  // The second sale, the oil at 5, becomes 50. With the rice at 30 that makes 80 over two days,
  // hence the 40 a day proposed below.
  await page.getByRole('button', { name: 'Je corrige' }).nth(1).tap();
  await page.getByRole('textbox', { name: 'Montant' }).fill('50');
  await voir(/^. 50..\s· reçu .corrigé.$/);
  await voir('1 ligne n’est pas comptée (non cochées ou incomplètes).');
  await regarder(telephone, 'revue');
  await voir(/tu vends environ 40.\$ par jour/);
  await toucher('Oui, c’est juste');
  await voir('C’est noté. Tes ventes par jour sont justifiées par ta photo.');
  await toucher('D’accord');
  await voir(/acheté 100/);
  // `toMatchObject` wants arrays of equal length, so this also proves that one single request
  // left.
  expect(lectures).toMatchObject([{ nature: 'cahier_caisse' }]);

  const { reponses, pieces } = await relire(telephone);
  // `toEqual` allows no other answer: the 100 she first gave is gone, and the book has added
  // nothing else.
  expect(reponses).toEqual({ ...DEBUT, q_ventes_jour: 40 });
  expect(pieces).toMatchObject([
    {
      cibles: [{ questionId: 'q_ventes_jour', variables: ['ventes_par_jour_usd'] }],
      consentement: { lecture: true },
      lecture: { confirmees: ['ligne:1'], corrigees: ['ligne:2', 'ventes_par_jour_usd'] },
    },
  ]);
});

parcours(
  'a document is put off, another shown without being read, and the interview goes on',
  async (telephone) => {
    const { page, toucher, voir } = telephone;
    const photo = await photoDeTelephone(page);
    await entrer(telephone, { ...DEBUT, q_produits: 'riz', q_approvisionnement: 'marche' });
    await dire(telephone, /vendre par jour/, '100');
    await voir(/^Tu peux montrer/);
    await page.waitForTimeout(LIRE_MS);
    await toucher('Plus tard');
    await dire(telephone, /acheté 100/, '120');
    await dire(telephone, /premier stock/, '900');
    await dire(telephone, /mettre toi-même/, '500');

    await voir(/À qui est le local/);
    await page.waitForTimeout(LIRE_MS);
    await page.getByRole('radio').last().tap();
    await toucher('Suivant');
    await voir(/^Tu peux montrer ton activité/);
    await toucher('Montrer');
    await donner(telephone, photo, () => toucher('Choisir une image'));
    // No reading step comes here: the rent question follows as soon as the photo is kept.
    await toucher('Garder');
    await voir(/^Le loyer/);
  },
);

const ILLISIBLE = { corps: { lecture: { lisible: false, motif: 'pas_un_document' } } };

parcours('her documents: one is read, in the end, and one is removed', async (telephone) => {
  const { page, toucher, voir } = telephone;
  const photo = await photoDeTelephone(page);
  await commencer(telephone, DEBUT);
  for (const nature of ['devis', 'lieu'] as const) {
    const ajouter = () =>
      page.evaluate((n) => appli.pieces.ajouter({ origine: 'galerie', nature: n }), nature);
    await donner(telephone, photo, ajouter);
  }
  await garder(telephone);
  await telephone.ouvrir('/pieces');
  await voir('2 pièces');
  await regarder(telephone, 'liste');

  // The sheet's scrim is a button "Fermer" too.
  const carte = page.getByRole('group', { name: 'Lire ma photo' });
  // The reply takes three seconds, which leaves time to touch "Annuler" while the reading is under
  // way.
  await dicter(telephone, 'POST /extraire-image', { ...ILLISIBLE, apresMs: 3000 });
  await toucher('Lire ma photo');
  await toucher('Envoyer pour lecture');
  await toucher('Annuler');
  await voir('Lecture annulée.');
  await carte.getByRole('button', { name: 'Fermer' }).tap();
  // She has agreed for this photo: it goes at once from now on.
  for (const [reponse, message, sortie, envois] of [
    [{ statut: 413, corps: {} }, /trop lourde pour être lue/, 'Fermer', 2],
    [ILLISIBLE, /ne ressemble pas à un document/, 'Fermer', 1],
    ['hors ligne', /^Pas de réseau pour le moment\. Ta photo reste/, 'Plus tard', 1],
    [{ statut: 503, corps: {} }, /^Lecture indisponible pour le moment/, 'Plus tard', 1],
  ] as const) {
    // Dictated anew on each turn, so `recues` counts the requests of this turn alone. The 413
    // expects two: a photo judged too heavy is sent a second time before she is told.
    const recues = await dicter(telephone, 'POST /extraire-image', reponse);
    await toucher('Lire ma photo');
    await voir(message);
    expect([message, recues.length]).toEqual([message, envois]);
    await carte.getByRole('button', { name: sortie }).tap();
  }

  await dicter(telephone, 'POST /extraire-image', {
    corps: {
      lecture: { lisible: true, lignes: [{ n: 1, texte: 'Un frigo 300 $' }] },
      valeurs: { fournisseur: 'Maison Kabila', montant_total: 300, devise: 'USD' },
    },
  });
  await toucher('Lire ma photo');
  await voir('Montant total : 300');
  await regarder(telephone, 'devis');
  await toucher('C’est juste');
  await toucher('D’accord');
  await voir(/^Lue le /);
  await voir('Relire ma photo');

  // Backing out of the first removal must leave both documents. The second one is confirmed in the
  // alert, and what remains is the quote.
  await page.getByRole('button', { name: 'Retirer' }).last().tap();
  await toucher('Garder');
  await page.getByRole('button', { name: 'Retirer' }).first().tap();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Retirer' }).tap();
  await voir('1 pièce');
  const { reponses, pieces } = await relire(telephone);
  expect(pieces).toMatchObject([{ nature: 'devis' }]);
  // The quote of 300 $ was read and confirmed, yet her answers stay the ones she began with.
  expect(reponses).toEqual(DEBUT);
});

parcours('what does not fit is looked at again, or stays as it is', async (telephone) => {
  const { page, toucher, voir } = telephone;
  await entrer(telephone, { ...DEBUT, q_ventes_jour: 100, q_revente: 120 });
  // A stock of 50 does not fit sales of 100 a day, and neither does the 60 typed below, so the
  // message comes back until she stands by her figure.
  await dire(telephone, /premier stock/, '50');
  await voir(/^Pour vendre 100.\$/);
  await page.waitForTimeout(LIRE_MS);
  await regarder(telephone, 'message');
  await toucher('Je vérifie');
  const feuille = page.getByRole('dialog', { name: 'Corriger ma réponse' });
  await feuille.getByRole('textbox').fill('60');
  await feuille.getByRole('button', { name: 'Valider' }).tap();
  await voir(/^Pour vendre 100.\$/);
  await page.waitForTimeout(LIRE_MS);
  await toucher("C'est bien ça");
  await voir(/mettre toi-même/);
});
