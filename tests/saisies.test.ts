/*
 * Tries the ways of answering in the interview: figures, photos, lists, amounts in two currencies,
 * and touches that come twice. Most scenarios start from `commencer`, which prepares a bakery
 * project, then open one question with `verifier` and read what was kept with `reponse` or
 * straight from `appli`. A question opened this way leads back to the home screen when it is done,
 * and the helpers rely on that return. Drafts are checked apart from answers, since a text left
 * unfinished must come back without counting as told.
 */
import type { TailleTexte } from '../src/core/settings/reglages';
import { garder, ouvrirAppli } from './outils/appli';
import { LIRE_MS } from './outils/entretien';
import { donnerMicro } from './outils/micro';
import { parcours, type Telephone } from './outils/parcours';
import { donner, photoDeTelephone } from './outils/photo';
import { reponses } from './outils/projet';
import { defauts } from './outils/regard';
import { toucherDeuxFois } from './outils/toucherDeuxFois';

/**
 * Sent to the page as an argument, because a function run there cannot see the constants of this
 * module.
 */
const DEBUT = { q_nom_projet: 'Chez Béa', q_histoire: 'Du pain.', q_experience: 'jamais' };
const GARANTIE = {
  type_garantie: 'parcelle_titre',
  description: 'Avenue Kasaï',
  valeur_usd: 12000,
};

/**
 * Leaves the app with a bakery project at level 3, amounts in francs and one guarantee already
 * told. Called again in the same test, it begins another project, so nothing answered in an
 * earlier pass is in the way.
 */
async function commencer(telephone: Telephone, tailleTexte: TailleTexte = 'normal'): Promise<void> {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  await page.evaluate((tailleTexte) => {
    appli.dossier.changerReglages({ tailleTexte, devise: 'CDF' });
    appli.dossier.commencer('boulangerie');
  }, tailleTexte);
  // The project and its attachments become ready after `commencer` has returned, so raising the
  // level and answering wait for both.
  await page.waitForFunction(() => appli.dossier.dossier && appli.pieces.pret);
  await page.evaluate(
    ([debut, garantie]) => {
      appli.dossier.monterNiveau(3);
      appli.dossier.repondrePlusieurs({ ...debut, q_garanties: [garantie] });
    },
    [DEBUT, GARANTIE] as const,
  );
}

/** As a message of the home screen does. */
async function verifier({ page }: Telephone, question: string): Promise<void> {
  await page.evaluate((id) => appli.aller(`/entretien?question=${id}`), question);
  await page.getByRole('heading', { name: 'Ton conseiller' }).last().waitFor();
}

/** What the project holds, once the interview has led back to where it was opened. */
async function reponse({ page }: Telephone, question: string): Promise<string> {
  // The return to the home screen is the sign that the question is finished; read sooner, the
  // answer could still be the old one. It comes back as text: the number 3 as '3', a missing
  // answer as 'undefined'.
  await page.waitForURL('/');
  return page.evaluate((id) => String(appli.dossier.dossier?.reponses[id]), question);
}

/**
 * Takes the last match in the document, as several elements can carry the same name, for instance
 * a sheet over the screen that opened it. Nothing is looked up until the locator is used, so it
 * can be built ahead.
 */
const bouton = ({ page }: Telephone, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

parcours(
  'a figure is typed above the keyboard, and what will be kept of it stands there',
  async (telephone) => {
    const { page } = telephone;
    await commencer(telephone);
    await verifier(telephone, 'q_prix_pain');
    await bouton(telephone, 'Non, je change').tap();
    // A phone's keyboard takes the room below.
    await page.setViewportSize({ width: 360, height: 470 });
    await page.keyboard.type('56000', { delay: 20 });
    const avis = page.getByText('Le maximum est 8 400 FC : c’est ce qu’on gardera.');
    // Looks at the point just inside the lower left corner of the notice and asks which element is
    // on top there. Something laid over it, or a place outside the shortened window, gives another
    // element or null, and the wait goes on. Being present in the page would not prove that she
    // can see it.
    await page.waitForFunction(
      (texte) => {
        const { x, y, height } = texte!.getBoundingClientRect();
        return texte!.contains(document.elementFromPoint(x + 1, y + height - 1));
      },
      await avis.elementHandle(),
    );
    await page.keyboard.press('Enter');
    // That much for one loaf.
    await telephone.voir('Petite question.');
    await page.waitForTimeout(LIRE_MS);
    await telephone.toucher("C'est bien ça");
    // Kept in dollars, and capped: a credit of 33600 francs shows below as 12 $, so a dollar is 2
    // 800 francs here. The 56 000 typed would be 20 dollars; the limit of 8 400 is 8 400 / 2 800 =
    // 3.
    expect(await reponse(telephone, 'q_prix_pain')).toBe('3');
  },
);

parcours(
  'a photo is replaced in a sheet, over a text that she has not finished',
  async (telephone) => {
    const { page } = telephone;
    const photographier = async () => {
      const photo = await photoDeTelephone(page);
      // The tap is handed over as a function, so that `donner` can choose the moment at which the
      // camera is asked for.
      await donner(telephone, photo, () => bouton(telephone, 'Prendre la photo').tap());
      await bouton(telephone, 'Garder cette photo').tap();
    };
    await commencer(telephone);
    await verifier(telephone, 'q_photo_local');
    await photographier();
    const premiere = await reponse(telephone, 'q_photo_local');

    await verifier(telephone, 'q_telephone');
    // An unfinished number, left in the field while the photo is corrected in a sheet above it. It
    // must be intact when the sheet closes, and again when the question is opened later.
    await page.getByLabel('Ta réponse').fill('+243 81');
    await bouton(telephone, /données?\. Corriger$/).tap();
    await bouton(telephone, /^Corriger : Prends une photo/).tap();
    await bouton(telephone, 'Remplacer').tap();
    await photographier();
    await page.getByRole('dialog', { name: 'Corriger ma réponse' }).waitFor({ state: 'detached' });
    expect(await page.getByLabel('Ta réponse').inputValue()).toBe('+243 81');

    await bouton(telephone, 'Retour').tap();
    const seconde = await reponse(telephone, 'q_photo_local');
    // An answer refers to its photo as `piece:` and the id. The one reference left must be that of
    // the second photo, so replacing has also removed the first from the attachments.
    const restees = await page.evaluate(() => appli.pieces.pieces.map(({ id }) => `piece:${id}`));
    expect(restees).toEqual([seconde]);
    expect(seconde).not.toBe(premiere);

    // She finishes it another time.
    await verifier(telephone, 'q_telephone');
    expect(await page.getByLabel('Ta réponse').inputValue()).toBe('+243 81');
  },
);

parcours(
  'every kind of answer can be read and hit, by night and in large letters too',
  async (telephone) => {
    const { page } = telephone;
    // Two passes stand for the range: daylight, normal letters and 360 pixels, then night, the
    // largest letters and 320, where room is shortest.
    for (const [colorScheme, taille, width] of [
      ['light', 'normal', 360],
      ['dark', 'tres_grand', 320],
    ] as const) {
      await page.emulateMedia({ colorScheme });
      await page.setViewportSize({ width, height: 720 });
      await commencer(telephone, taille);
      for (const question of [
        'q_stade',
        'q_mois_difficiles',
        'q_prix_pain',
        'q_apport',
        'q_caution_personne',
        'q_date_naissance',
        'q_piece_identite',
        'q_garanties',
      ]) {
        await verifier(telephone, question);
        expect([taille, question, await defauts(page)]).toEqual([taille, question, []]);
        // Leaves the question unanswered and goes back, so the next one is opened from the home
        // screen again.
        await bouton(telephone, 'Retour').tap();
      }
    }
  },
);

parcours('what she has kept of a list is there when she comes back to it', async (telephone) => {
  const { page, voir } = telephone;
  await commencer(telephone);
  await verifier(telephone, 'q_credits');
  await bouton(telephone, 'Ajouter un crédit').tap();
  // Whatever fields the sheet has are filled alike, so the test does not depend on their number.
  // Text fields take the figure as text; the amount is read as francs, and 33600 / 2 800 gives the
  // 12 $ seen below.
  for (const champ of await page.getByRole('dialog').getByRole('textbox').all())
    await champ.fill('33600');
  await bouton(telephone, 'Garder').tap();
  await voir('12 $');
  await garder(telephone);
  await telephone.ouvrir('/entretien?question=q_credits');
  await voir('12 $');

  // She leaves in the middle of the next one.
  await bouton(telephone, 'Ajouter un autre crédit').tap();
  // The same locator serves after the reload: it is resolved anew at each use and finds the field
  // of the sheet that has opened again.
  const preteur = page.getByRole('dialog').getByRole('textbox').first();
  await preteur.fill('Maman Zuzu');
  await page.evaluate(() => appli.aller('/'));
  await page.waitForURL('/');
  await garder(telephone);
  await telephone.ouvrir('/entretien?question=q_credits');
  expect(await preteur.inputValue()).toBe('Maman Zuzu');
  await bouton(telephone, 'Annuler').tap();
  await preteur.waitFor({ state: 'detached' });
  await page.waitForTimeout(LIRE_MS);
  await bouton(telephone, "C'est tout").tap();
  await page.waitForURL('/');
  const reponses = await page.evaluate(() => appli.dossier.dossier!.reponses);
  // Neither the entry under way nor the draft she cancelled may leave a key of its own among the
  // answers.
  expect(Object.keys(reponses).filter((cle) => /credits/.test(cle))).toEqual(['q_credits']);

  // Once told, the list follows each change.
  await verifier(telephone, 'q_credits');
  await page.getByRole('button', { name: /^Retirer/ }).tap();
  await bouton(telephone, 'Retour').tap();
  await page.waitForURL('/');
  // Removing the last credit leaves an empty list, not a missing answer: she has still told that
  // there are none. Going back was enough here, without closing the list again.
  expect(await page.evaluate(() => appli.dossier.dossier!.reponses.q_credits)).toEqual([]);
});

parcours(
  '180 dollars stay dollars: an amount opens in the currency that she last chose',
  async (telephone) => {
    const { page, voir } = telephone;
    // The two amounts are taken out of the ready-made answers to be typed by hand. The others are
    // given in advance, so the interview opens straight on the first of the two.
    const {
      q_apport,
      'x:depenses_menage_mensuelles_usd': depenses,
      ...dites
    } = reponses('boulangerie', 1);
    await ouvrirAppli(telephone);
    await page.evaluate((dites) => {
      appli.dossier.commencer('boulangerie');
      appli.dossier.repondrePlusieurs(JSON.parse(dites));
      appli.aller('/entretien');
    }, JSON.stringify(dites));
    await voir(/^Combien d'argent peux-tu mettre/);
    await page.getByRole('textbox').last().fill(String(q_apport));
    await page.getByRole('radio', { name: 'Dollars ($)' }).last().tap();
    await bouton(telephone, 'Valider').tap();
    await voir('Petite question.');
    await page.waitForTimeout(LIRE_MS);
    await telephone.toucher("C'est bien ça");
    await voir('Combien dépense ta maison chaque mois ?');
    await page.waitForTimeout(LIRE_MS);
    // No currency is chosen this time. Had the field gone back to francs, the figure would be
    // converted and the number kept would differ from the one typed.
    await page.getByRole('textbox').last().fill(String(depenses));
    await bouton(telephone, 'Valider').tap();
    // Waits for the first value that is not empty or zero and returns a handle on it, hence the
    // second await to get the number itself.
    const gardees = page.waitForFunction(() => appli.dossier.dossier?.reponses.q_depenses_menage);
    expect(await (await gardees).jsonValue()).toBe(depenses);
  },
);

parcours('a double touch does what one would', async (telephone) => {
  const { page, voir } = telephone;
  await donnerMicro(telephone);
  await commencer(telephone);
  await verifier(telephone, 'q_prix_pain');
  await toucherDeuxFois(telephone, 'Non, je change');
  await voir('Dis-nous ton chiffre.');

  await verifier(telephone, 'q_nom_projet');
  // "Envoyer" comes under the foot of the microphone.
  await toucherDeuxFois(telephone, 'Parler', 0.9);
  // A second of recording shows that the second touch neither stopped the message nor sent it.
  await voir('0:01');
  await bouton(telephone, 'Effacer le vocal').tap();

  await verifier(telephone, 'q_telephone');
  await toucherDeuxFois(telephone, 'Dicter');
  await voir(/^Je t'écoute/);
  await bouton(telephone, 'Arrêter la dictée').tap();

  await page.evaluate((garantie) => {
    // Two guarantees, so that once the first is gone the other may move under the finger. If the
    // second touch counted too, none would be left instead of one.
    appli.dossier.repondrePlusieurs({ q_garanties: [garantie, garantie] });
  }, GARANTIE);
  await verifier(telephone, 'q_garanties');
  const lignes = page.getByRole('button', { name: /^Retirer/ });
  await toucherDeuxFois(telephone, /^Retirer/);
  expect(await lignes.count()).toBe(1);
});
