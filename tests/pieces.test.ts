/*
 * Follows a file from the moment she gives it until its project is deleted. The tests add pieces
 * through `appli.pieces` or the interview, then look at the result from two sides: `regarder`
 * decodes the image behind the address that the app gives, and `fichiersGardes` lists the stored
 * files, cache included. The second one reveals leftovers that the app's own list of pieces could
 * leave out.
 */
import { createHash } from 'node:crypto';
import type { Page } from 'playwright-core';
import { ouvrirAppli } from './outils/appli';
import { parcours, type Telephone } from './outils/parcours';
import { donner, photoDeTelephone, type Fichier } from './outils/photo';

const DEVIS: Fichier = {
  name: 'devis.pdf',
  mimeType: 'application/pdf',
  buffer: Buffer.from('%PDF-1.4\nUn four, 900 $\n%%EOF'),
};

/** What the user's files hold, wherever the app keeps them. */
async function fichiersGardes(page: Page): Promise<readonly string[]> {
  await page.addScriptTag({ url: '/plateforme-page.js' });
  return page.evaluate(async () => {
    const { adresse, fichiers } = plateforme;
    const projets = await fichiers.lister(adresse('documents', 'pieces'));
    // Files lie one folder deep, a folder per project; the cache is added to catch a copy left
    // there.
    const listes = await Promise.all(projets.map(({ uri }) => fichiers.lister(uri)));
    const cache = await fichiers.listerCache();
    return [...listes.flat(), ...cache].map(({ nom }) => nom);
  });
}

async function commencer(telephone: Telephone): Promise<void> {
  await ouvrirAppli(telephone);
  await telephone.page.evaluate(() => appli.dossier.commencer('boulangerie'));
  await telephone.page.waitForFunction(() => appli.dossier.dossier && appli.pieces.pret);
}

/** An image as the screens show it: its bytes, its size, and the colours above and below. */
function regarder(page: Page, adresse: 'uriPiece' | 'uriVignette', id: string) {
  return page.evaluate(
    async ([adresse, id]) => {
      const octets = await (await fetch(appli.pieces[adresse](id)!)).blob();
      const image = await createImageBitmap(octets);
      const dessin = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
      dessin.drawImage(image, 0, 0);
      // One pixel at mid-width is enough: in 1600 rows, 0.1 falls on row 160 and 0.9 on row 1440.
      // Upright, the photo is red above and blue below.
      const couleur = (part: number) => {
        const [rouge = 0, , bleu = 0] = dessin.getImageData(
          image.width / 2,
          image.height * part,
          1,
          1,
        ).data;
        // The two channels are compared, not matched exactly, as JPEG compression shifts colours a
        // little.
        return rouge > bleu ? 'red' : 'blue';
      };
      return {
        taille: [image.width, image.height],
        couleurs: [couleur(0.1), couleur(0.9)],
        contenu: [...new Uint8Array(await octets.arrayBuffer())],
      };
    },
    [adresse, id] as const,
  );
}

parcours('a photo is kept upright and without its position, a PDF as it is', async (telephone) => {
  const { page } = telephone;
  await commencer(telephone);
  const photo = await photoDeTelephone(page);
  // If the photo had no Exif data to begin with, its absence later would prove nothing.
  expect(photo.buffer.toString('latin1')).toContain('Exif');
  const ajouter = (origine: 'appareil_photo' | 'fichier') =>
    page.evaluate((origine) => appli.pieces.ajouter({ origine, nature: 'devis' }), origine);
  const prise = await donner(telephone, photo, () => ajouter('appareil_photo'));
  const pdf = await donner(telephone, DEVIS, () => ajouter('fichier'));
  if (!prise.ok || !pdf.ok) throw new Error('refused');

  // The first turn ends with a reload, so the second repeats the same checks on what was stored.
  for (const fois of ['at once', 'after a reload']) {
    const image = await regarder(page, 'uriPiece', prise.piece.id);
    const octets = Buffer.from(image.contenu);
    expect([fois, image.taille, image.couleurs]).toEqual([fois, [1200, 1600], ['red', 'blue']]);
    expect(octets.toString('latin1')).not.toContain('Exif');
    // Size and hash must describe the file as kept, not the photo she gave, which lost its Exif
    // data on the way.
    expect(prise.piece).toMatchObject({
      octets: octets.length,
      sha256: createHash('sha256').update(octets).digest('hex'),
    });
    const vignette = await regarder(page, 'uriVignette', prise.piece.id);
    // A fifth of 1200 by 1600, so the proportions hold.
    expect([vignette.taille, vignette.couleurs]).toEqual([
      [240, 320],
      ['red', 'blue'],
    ]);
    const garde = await page.evaluate(
      async (id) => (await fetch(appli.pieces.uriPiece(id)!)).text(),
      pdf.piece.id,
    );
    expect(garde).toBe(DEVIS.buffer.toString());

    await page.waitForTimeout(200);
    await ouvrirAppli(telephone);
    await page.waitForFunction(() => appli.pieces.pieces.length === 2);
  }
  const { fichier, vignette } = prise.piece;
  // Three files exactly: the photo, its thumbnail and the PDF, which has none. Sorting makes the
  // order of listing irrelevant.
  expect([...(await fichiersGardes(page))].sort()).toEqual(
    [fichier, vignette, pdf.piece.fichier].sort(),
  );
});

parcours('an app that closes before she keeps a photo starts again with it', async (telephone) => {
  const { page, toucher, voir } = telephone;
  await commencer(telephone);
  await page.evaluate(() => appli.dossier.monterNiveau(3));
  const montrer = () => page.evaluate(() => appli.aller('/entretien?question=q_piece_identite'));
  await montrer();
  const photo = await photoDeTelephone(page);
  await donner(telephone, photo, () => toucher('Prendre la photo'));
  await voir('Garder cette photo');

  await ouvrirAppli(telephone);
  // The photo becomes an answer some time after the start, so the test waits for its key.
  await page.waitForFunction(() => 'q_piece_identite' in (appli.dossier.dossier?.reponses ?? {}));
  await montrer();
  await voir('Photo gardée');
  expect(await fichiersGardes(page)).toHaveLength(2);
});

parcours('a project leaves nothing, even when a photo was being prepared', async (telephone) => {
  const { page } = telephone;
  const photo = await photoDeTelephone(page);
  // Preparing it takes some 300 ms.
  for (const [effacer, apresMs] of [
    ['supprimerProjet', 100],
    ['effacerTout', 200],
  ] as const) {
    await commencer(telephone);
    const ajouter = () =>
      page.evaluate(() => appli.pieces.ajouter({ origine: 'galerie', nature: 'lieu' }));
    expect(await donner(telephone, photo, ajouter)).toMatchObject({ ok: true });

    // `void` lets the call return without waiting for the photo, so the deletion lands in the
    // middle of its preparation.
    await donner(telephone, photo, () =>
      page.evaluate(() => void appli.pieces.ajouter({ origine: 'galerie', nature: 'lieu' })),
    );
    await page.waitForTimeout(apresMs);
    await page.evaluate(
      (effacer) => appli.dossier[effacer](appli.dossier.dossier?.id ?? ''),
      effacer,
    );
    // Long enough for a late write to show, had the preparation gone on after the deletion.
    await page.waitForTimeout(2000);
    expect(await fichiersGardes(page)).toEqual([]);
    // The key `projets` may stay. It matches the pattern too, through `projet`, and so is let
    // through by name.
    const cles = await page.evaluate(() => appli.magasin.getAllKeys());
    expect(cles.filter((cle) => /^(pieces|projet|photo)/.test(cle) && cle !== 'projets')).toEqual(
      [],
    );
  }
});
