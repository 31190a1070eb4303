/*
 * Tries the platform layer inside a real page, since storage, dialogs and PDF printing need a
 * browser. Code given to `page.evaluate` runs in that page and reaches the layer through the
 * global `plateforme`, which exists once the script is added; values come back serialised and are
 * checked here. A reload drops that global, so the layer must be handed over again after it.
 */
import type { Page } from 'playwright-core';
import { parcours, type Telephone } from './outils/parcours';
import { texteDuPdf } from './outils/texteDuPdf';

/** Opens the app, and hands it the platform layer as `plateforme`. */
async function ouvrir(telephone: Telephone): Promise<Page> {
  await telephone.ouvrir('/');
  await telephone.page.addScriptTag({ url: '/plateforme-page.js' });
  return telephone.page;
}

parcours('what is stored survives a reload', async (telephone) => {
  const page = await ouvrir(telephone);
  await page.evaluate(async () => {
    const { adresse, fichiers, magasin } = plateforme;
    // These two writes to one key are not awaited: the later value must win although nothing here
    // waits between them. The large text that follows is ten million bytes in UTF-8.
    void magasin.setItem('projet', 'ancien');
    void magasin.setItem('projet', 'nouveau');
    await magasin.setItem('grand', 'é'.repeat(5_000_000));
    await fichiers.ecrireBase64(adresse('documents', 'essai/à dire.m4a'), 'AAEC/w==');
  });

  await ouvrir(telephone);
  const retrouve = await page.evaluate(async () => {
    const { adresse, fichiers, magasin } = plateforme;
    const [vocal] = await fichiers.lister(adresse('documents', 'essai'));
    const affichable = await fetch(await fichiers.uriAffichable(vocal!.uri));
    return {
      cles: await magasin.getAllKeys(),
      projet: await magasin.getItem('projet'),
      grand: await magasin.getItem('grand'),
      vocal: [vocal!.nom, await fichiers.lireBase64(vocal!.uri)],
      affiche: (await affichable.arrayBuffer()).byteLength,
    };
  });
  // Other keys may be stored too, so the two names need only be among them. The recording is 8
  // base64 characters, 2 of them padding: 8 / 4 * 3 - 2 = 4 bytes, the length fetched through the
  // displayable address.
  expect(retrouve).toEqual({
    cles: expect.arrayContaining(['grand', 'projet']),
    projet: 'nouveau',
    grand: 'é'.repeat(5_000_000),
    vocal: ['à dire.m4a', 'AAEC/w=='],
    affiche: 4,
  });
});

parcours('a dialog gives back the button pressed', async (telephone) => {
  const page = await ouvrir(telephone);
  const demander = () =>
    page.evaluate(() =>
      plateforme.demander('Tout effacer ?', 'Projets, vocaux et réglages.', [
        { cle: 'non', texte: 'Non, je garde', style: 'annuler' },
        { cle: 'oui', texte: 'Oui, continuer', style: 'danger' },
      ]),
    );

  // Left pending on purpose: the promise settles once a button is pressed, so awaiting it here
  // would block the touch that answers it.
  const touche = demander();
  await page.getByRole('alertdialog', { name: 'Tout effacer ?' }).waitFor();
  await telephone.toucher('Oui, continuer');
  expect(await touche).toBe('oui');

  // Enter alone gives `non` and one Tab before it gives `oui`, so the focus must start on the
  // button that cancels.
  for (const [frappe, cle] of [
    ['Escape', 'non'],
    ['Enter', 'non'],
    ['Tab Enter', 'oui'],
  ] as const) {
    const choix = demander();
    await page.getByRole('alertdialog').waitFor();
    for (const touche of frappe.split(' ')) await page.keyboard.press(touche);
    expect([frappe, await choix]).toEqual([frappe, cle]);
  }
  expect(await page.getByRole('alertdialog').count()).toBe(0);
});

parcours('an HTML text becomes a PDF of real text, which is handed over', async (telephone) => {
  const page = await ouvrir(telephone);
  // Listening starts before the file is shared, or a quick download could pass unseen.
  const telechargement = page.waitForEvent('download');
  const partage = await page.evaluate(async () => {
    const { adresse, fichiers, imprimerPdf, partager } = plateforme;
    const pdf = adresse('cache', 'partage/Plan d’affaires.pdf');
    await fichiers.deplacer(await imprimerPdf('<p>Une boulangère à Goma, dès l’été'), pdf);
    return partager(pdf, 'application/pdf', 'Plan');
  });
  expect(partage).toBe(true);

  const recu = await telechargement;
  expect(recu.suggestedFilename()).toBe('Plan d’affaires.pdf');
  const morceaux: Buffer[] = [];
  for await (const morceau of await recu.createReadStream()) morceaux.push(morceau as Buffer);
  expect(texteDuPdf(Buffer.concat(morceaux))).toBe('Une boulangère à Goma, dès l’été');

  // From here the PDF request fails as if nothing were listening, and the failure must reach the
  // caller as a rejection.
  await page.route('**/pdf', (requete) => requete.abort('connectionrefused'));
  await expect(page.evaluate(() => plateforme.imprimerPdf('<p>Plan'))).rejects.toThrow('fetch');
});
