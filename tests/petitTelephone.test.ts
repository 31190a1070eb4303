/*
 * Checks that what she has to read or judge is really visible, not merely present in the page; two
 * of the tests first shrink the screen to 320 by 569. `ouvrirQuestion` jumps to a question and
 * lets the screen settle, then `estEnVue` asks the browser which element lies on top at two
 * points. It tries again until the answer suits or the wait times out, so scrolling and animations
 * may finish first.
 */
import type { Locator } from 'playwright-core';
import { ouvrirAppli } from './outils/appli';
import { connecter } from './outils/connexion';
import { LIRE_MS } from './outils/entretien';
import { donnerMicro } from './outils/micro';
import { parcours, type Telephone } from './outils/parcours';
import { donner, photoDeTelephone } from './outils/photo';
import { reponses } from './outils/projet';
import { dicter } from './outils/serveur';

/**
 * Takes the last match in document order, for when more than one screen or sheet holds a button of
 * that name.
 */
const bouton = ({ page }: Telephone, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

async function ouvrirQuestion({ page }: Telephone, question: string): Promise<void> {
  await page.evaluate((id) => appli.aller(`/entretien?question=${id}`), question);
  await page.getByRole('heading', { name: 'Ton conseiller' }).last().waitFor();
  await page.waitForTimeout(LIRE_MS);
}

/** Waits until nothing covers its first line and its last one. */
async function estEnVue({ page }: Telephone, partie: Locator): Promise<void> {
  await page.waitForFunction(
    (element) => {
      const { x, top, bottom, width } = element!.getBoundingClientRect();
      // An element from 100 to 140 is probed at 102 and 138. A point outside the screen gives
      // null, so a part scrolled away fails like a covered one.
      return [top + 2, bottom - 2].every((y) => {
        const dessus = document.elementFromPoint(x + width / 2, y);
        // A child on top is the element's own content, and an ancestor is what it lies in; another
        // element there counts as a cover.
        return dessus && (element!.contains(dessus) || dessus.contains(element!));
      });
    },
    await partie.last().elementHandle(),
  );
}

parcours('on the smallest phone what she is to judge is in view', async (telephone) => {
  const { page, toucher } = telephone;
  await page.setViewportSize({ width: 320, height: 569 });
  await donnerMicro(telephone);
  await ouvrirAppli(telephone);
  await page.evaluate(() => appli.dossier.commencer('boulangerie'));
  await page.waitForFunction(() => appli.dossier.dossier && appli.pieces.pret);
  // These two are taken out so that they are still unanswered when the test comes to them.
  const { q_recit_besoin, q_piece_identite, ...dites } = reponses('boulangerie', 3);
  await page.evaluate((dites) => {
    appli.dossier.monterNiveau(3);
    appli.dossier.repondrePlusieurs(JSON.parse(dites));
  }, JSON.stringify(dites));

  await ouvrirQuestion(telephone, 'q_prix_pain');
  await page.getByRole('textbox').last().fill('8000');
  await bouton(telephone, 'Valider').tap();
  await estEnVue(telephone, page.getByText(/Est-ce bien le prix d'un seul pain/));
  await bouton(telephone, 'Retour').tap();

  // Dictated before the story is sent: this amount is what the button "Corriger : L'argent que tu
  // demandes" is about later.
  await dicter(telephone, 'POST /extraire', {
    corps: { valeurs: { montant_sollicite_usd: 5000 } },
  });
  await ouvrirQuestion(telephone, 'q_recit_besoin');
  await toucher('Parler');
  await telephone.voir('0:01');
  await estEnVue(telephone, page.getByRole('heading', { name: /^Raconte ce que tu veux/ }));
  await estEnVue(telephone, page.getByLabel('Enregistrement en cours'));
  await toucher('Effacer le vocal');
  await page.waitForTimeout(LIRE_MS);
  await toucher('Écrire ma réponse');
  // Nine times 48 characters, 432 in all: a long story, so what follows it has to be brought into
  // view.
  await page
    .getByLabel('Ta réponse')
    .fill('Il me faut un four, des moules et de la farine. '.repeat(9));
  await toucher("C'est juste");
  await estEnVue(telephone, bouton(telephone, /^Corriger : L'argent que tu demandes/));
  await bouton(telephone, 'Retour').tap();

  await ouvrirQuestion(telephone, 'q_piece_identite');
  await estEnVue(telephone, page.getByRole('heading', { name: /^Prends en photo ta carte/ }));
  const prendre = () => bouton(telephone, 'Prendre la photo').tap();
  // One byte that claims to be a JPEG cannot be decoded, which brings up the alert; the real photo
  // then goes the same way.
  const illisible = { name: 'x.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('x') };
  await donner(telephone, illisible, prendre);
  await estEnVue(telephone, page.getByRole('alert'));
  await donner(telephone, await photoDeTelephone(page), prendre);
  await estEnVue(telephone, page.getByRole('img', { name: /ajouté$/ }));
  await bouton(telephone, 'Retour').tap();

  // It opens its part, whose reason is long.
  await page.evaluate(() => appli.dossier.monterNiveau(4));
  await ouvrirQuestion(telephone, 'q_montant_operation');
  await estEnVue(telephone, page.getByText(/^[\d\s]+FC$/));
  // Right under the question.
  await estEnVue(telephone, bouton(telephone, 'Écouter la question'));
});

parcours('a page that does not open is told in view, far from its button', async (telephone) => {
  const { page, toucher } = telephone;
  await page.setViewportSize({ width: 320, height: 569 });
  await ouvrirAppli(telephone);
  await connecter(telephone, 'Jonas Kalala');
  await page.evaluate(() => {
    appli.aller('/moi/compte');
    // Replaced once the app is open and she is connected, since a page load would bring the
    // browser's own `window.open` back.
    window.open = () => {
      throw new Error();
    };
  });
  await toucher('Ouvrir Quorvel');
  await estEnVue(telephone, page.getByText(/^Impossible d’ouvrir le navigateur/));
});

parcours('after a correction she is back at her question', async (telephone) => {
  const { page } = telephone;
  await ouvrirAppli(telephone);
  await page.evaluate(() => appli.dossier.commencer('boulangerie'));
  const { q_salaire, ...dites } = reponses('boulangerie', 2);
  await page.evaluate((dites) => {
    appli.dossier.monterNiveau(2);
    appli.dossier.repondrePlusieurs(JSON.parse(dites));
  }, JSON.stringify(dites));
  await ouvrirQuestion(telephone, 'q_salaire');
  await bouton(telephone, /données\. Corriger$/).tap();
  await bouton(telephone, /^Corriger : /).tap();
  const feuille = page.getByRole('dialog', { name: 'Corriger ma réponse' });
  await feuille.getByRole('button', { name: 'Valider' }).tap();
  // The sheet must be gone first: while it closes it could still cover the question.
  await feuille.waitFor({ state: 'detached' });
  await estEnVue(telephone, bouton(telephone, "Oui, c'est ça"));
  await estEnVue(telephone, page.getByRole('heading', { name: /^On paie souvent une personne/ }));
});
