/*
 * Runs the offers through the simulated interview, the ranking and the dossier generator, to check
 * that these agree on what is still to be answered. Answers come from the last step of an
 * interview, or are written by hand where a test needs exact amounts. Both kinds then go through
 * the same functions with the same parameters, but for one test that changes the exchange rate.
 */
import { motoTaxi } from '../src/data/moto_taxi';
import { SOCLE_EMBARQUE } from '../src/data/socle';
import type { Reponses } from '../src/engine/formulas/reponses';
import { MODELES } from '../src/engine/interview/modeles';
import { niveauMinimumOffre } from '../src/engine/interview/niveaux';
import { besoinDe } from '../src/engine/offers/besoin';
import { orienter } from '../src/engine/offers/orientation';
import { genererDossierOffre } from '../src/engine/plan/dossierOffre';
import { entretienComplet } from '../testing/entretienEssai';
import { OFFRES } from './offres';

const PARAMS = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };
/** An investor who enters the capital is offered shares. */
const TOUT_RACONTE = {
  choix: 'premier',
  raconteTout: true,
  passeCeQuiPeutLEtre: false,
  dites: { type_operation: 'fonds_propres' },
} as const;

test.each(OFFRES.map((offre) => [offre.id, offre] as const))(
  'who told all that "%s" asks has a dossier without holes',
  (_id, offre) => {
    // The first trade is enough here: this test varies the offers, and the last one varies the
    // trades.
    const [modele] = MODELES;
    if (!modele) throw new Error('no trade');
    const niveau = niveauMinimumOffre(offre);
    const etapes = [
      ...entretienComplet(modele, SOCLE_EMBARQUE, PARAMS, niveau, TOUT_RACONTE, [offre]),
    ];
    const reponses = etapes.at(-1)?.reponses ?? {};
    const { sections } = genererDossierOffre(modele, SOCLE_EMBARQUE, offre, reponses, PARAMS);
    expect(sections.length).toBeGreaterThan(2);
    // An ellipsis in the text marks a hole. Comparing the filtered list with an empty one makes a
    // failure show the sections concerned.
    expect(sections.filter(({ texte }) => texte.includes('…'))).toEqual([]);
  },
);

test('a rider who keeps to a small plan tells which motorcycles he has before his dossier is made', () => {
  const offre = OFFRES[0]!;
  const lire = (reponses: Reponses) => {
    const dossier = genererDossierOffre(motoTaxi, SOCLE_EMBARQUE, offre, reponses, PARAMS);
    const [orientee] = orienter(motoTaxi, SOCLE_EMBARQUE, [offre], reponses, PARAMS);
    // The ranking and the dossier each give a count of open questions, and the two must be equal
    // for the same answers.
    expect(orientee?.questionsRestantes).toBe(dossier.questionsRestantes);
    return [dossier.questionsRestantes, dossier.finance.besoinTotal];
  };
  const dites = { q_apport: 100, q_montant_sollicite: 500 };
  const [restantes = 0, avecUneMoto] = lire(dites);
  expect(avecUneMoto).toBeGreaterThan(1000);
  const sienne = { q_stade: 'existe', q_nb_motos: 1, q_nb_motos_deja: 1 };
  // Three more answers close two of the open questions, and the need falls from over 1000 to 600,
  // which is the 100 brought in plus the 500 asked for.
  expect(lire({ ...dites, ...sienne })).toEqual([restantes - 2, 600]);
});

test('a tenth of the loan is a tenth in francs, too', () => {
  const [modele] = MODELES;
  const taux = 2900;
  // Francs turned into dollars do not come out round: about 206.90 and 2068.97 at this rate. The
  // ratio is still one tenth, and rounding must not make the offer object to it.
  const reponses = { q_apport: 600_000 / taux, q_montant_sollicite: 6_000_000 / taux };
  const offres = OFFRES.filter(({ id }) => id === 'pret_avec_appui');
  const params = { ...PARAMS, taux_usd_cdf: taux };
  const [jugee] = orienter(modele!, SOCLE_EMBARQUE, offres, reponses, params);
  expect(jugee?.raisons).toEqual([]);
});

/** Else "Compléter mon dossier" would open an interview that has nothing to ask, and comes back. */
test.each(MODELES.map((modele) => [modele.id, modele] as const))(
  '%s: once the interview is over, no offer that she wants waits for an answer',
  (_id, modele) => {
    const maniere = { ...TOUT_RACONTE, raconteTout: false };
    const etapes = [...entretienComplet(modele, SOCLE_EMBARQUE, PARAMS, 1, maniere, OFFRES)];
    const reponses = etapes.at(-1)?.reponses ?? {};
    const attendues = orienter(modele, SOCLE_EMBARQUE, OFFRES, reponses, PARAMS).map(
      ({ offre, questionsRestantes }) => [offre.id, questionsRestantes],
    );
    // The pairs keep the offer's id, so that a failure names the offers that still wait and how
    // many questions each has.
    expect(attendues.filter(([, questions]) => questions !== 0)).toEqual([]);
    expect(besoinDe(modele, SOCLE_EMBARQUE, reponses, PARAMS, 'fr').raconte).toBe(true);
  },
);
