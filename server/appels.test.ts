/** The app's own client against this server, as a phone uses it: without an origin. */
import { SOCLE_EMBARQUE } from '../src/data/socle';
import { lireCatalogue } from '../src/core/catalogue/catalogue';
import { creerMesures } from '../src/core/server/mesures';
import {
  chargerCatalogue,
  extraire,
  extraireImage,
  rediger,
  transcrire,
} from '../src/core/server/serveur';
import { lireManifesteVersion, urlVersion } from '../src/core/update/versions';
import { genererDossierOffre, orienter } from '../src/engine';
import { MODELES } from '../src/engine/interview/modeles';
import { lots } from './mesures';
import { OFFRES } from './offres';
import { json } from './route';
import { demarrer, type Serveur } from './serveur';

// Jest lifts this call above the imports, so the client modules load with an empty configuration.
jest.mock('../src/core/configuration', () => ({ configuration: {} }));

let serveur: Serveur;
// Port 0 lets the system pick a free port, so tests must take the address from serveur.adresse.
beforeEach(async () => (serveur = await demarrer({ port: 0, origines: [] })));
// Spies on fetch and Date.now are undone here even when a test fails halfway, before they can
// reach the next one.
afterEach(async () => {
  jest.restoreAllMocks();
  await serveur.arreter();
});

const PHOTO = { image: { base64: 'AAAA', mimeType: 'image/jpeg' }, nature: 'recu' } as const;
const DEMANDE = { titre: 'Résumé', texte: 'Du pain.', consignes_ia: '', recit: '' };

test('what takes a model is refused, unless a test has told what to answer', async () => {
  const refus = 'Ce serveur d’essai ne sait pas';
  const { adresse } = serveur;
  await expect(transcrire(adresse, 'AAAA', 'audio/mp4', 'fr')).rejects.toThrow(refus);
  await expect(extraire(adresse, 'Je vends du pain.', [])).rejects.toThrow(refus);
  await expect(rediger(adresse, DEMANDE)).rejects.toThrow(refus);
  await expect(extraireImage(adresse, PHOTO)).rejects.toMatchObject({
    code: 'indisponible',
    statut: 503,
  });

  // A second server with a route of its own, which sends the language back as the text: 'ln' in
  // the answer shows that the request body arrived. The test stops it itself, since afterEach
  // knows only the shared one.
  const dit = await demarrer({
    port: 0,
    origines: [],
    routes: {
      'POST /transcrire': {
        corpsMax: 1000,
        repondre: ({ corps }) => json({ texte_fr: JSON.parse(corps.toString()).langue }),
      },
    },
  });
  expect(await transcrire(dit.adresse, 'AAAA', 'audio/mp4', 'ln')).toEqual({ texte_fr: 'ln' });
  await dit.arreter();
});

test('a photo that is too large is told so', async () => {
  // Three million base64 characters stand for 2,250,000 bytes.
  const lourde = { ...PHOTO, image: { base64: 'A'.repeat(3_000_000), mimeType: 'image/jpeg' } };
  await expect(extraireImage(serveur.adresse, lourde)).rejects.toMatchObject({
    code: 'trop_lourd',
    statut: 413,
  });
});

test('drafts are for administrators', async () => {
  const publie = lireCatalogue(await chargerCatalogue(serveur.adresse, false, null));
  expect(publie.offres).toHaveLength(10);
  // This asks for drafts with a token that cannot be verified. The answer must be the published
  // list, not an error.
  const sansDroit = await fetch(`${serveur.adresse}/financement?brouillons=1`, {
    headers: { Authorization: 'Bearer a.b.c' },
  });
  expect(lireCatalogue(await sansDroit.json()).offres).toEqual(publie.offres);
});

test('the app can read every offer, whatever the trade', () => {
  const params = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-01' };
  for (const modele of MODELES) {
    const options = { inclureBrouillons: true };
    const orientees = orienter(modele, SOCLE_EMBARQUE, OFFRES, {}, params, 'fr', options);
    // One more than the 10 published offers counted above, because drafts are included here.
    expect(orientees).toHaveLength(11);
    for (const { offre } of orientees) {
      const { programme } = genererDossierOffre(modele, SOCLE_EMBARQUE, offre, {}, params);
      const { modules_requis = [], rubriques = [], pieces_requises = [] } = offre;
      // The programme may hold more than the offer asks for, but nothing that it asks for may be
      // missing. An offer without such a list passes, as the list is then empty.
      expect(programme.modules.map(({ id }) => id)).toEqual(
        expect.arrayContaining([...modules_requis]),
      );
      expect(programme.sections_zr.map(({ cle }) => cle)).toEqual(
        expect.arrayContaining([...rubriques]),
      );
      expect(programme.pieces_justificatives.map(({ id }) => id)).toEqual(
        expect.arrayContaining([...pieces_requises]),
      );
    }
  }
});

test('the newest build is offered in the form that the app reads', async () => {
  const manifeste = lireManifesteVersion(await (await fetch(urlVersion(serveur.adresse))).json());
  expect(manifeste).toMatchObject({ variante: 'dev', versionCode: 1 });
});

test('a usage event whose answer was lost counts once', async () => {
  const { mesurer, envoyerMesures } = creerMesures();
  await mesurer('', { type: 'pdf_partage', parcours: 'p1', modele: 'boulangerie' });

  // Kept before the spy is set: a call to fetch inside the mock would go through the spy and be
  // counted as well.
  const envoyer = fetch;
  // Only the first call is replaced. It really sends the events and then throws, so the server has
  // them while the client believes that they were lost.
  const appels = jest.spyOn(globalThis, 'fetch').mockImplementationOnce(async (...appel) => {
    await envoyer(...appel);
    throw new Error('coupé');
  });
  await envoyerMesures(serveur.adresse);
  // Puts the clock 30 seconds ahead for the second attempt, without a real wait.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 30_000);
  await envoyerMesures(serveur.adresse);

  // Two calls prove that the events were sent again. Without this check, a client that never
  // retried would pass the next one too.
  expect(appels).toHaveBeenCalledTimes(2);
  expect([...lots.values()]).toEqual([[expect.objectContaining({ parcours: 'p1' })]]);
});
