/*
 * Checks the restaurant template's figures, alerts, questions and generated text against results
 * worked out by hand. The wrapper built by metierEssai holds one set of base answers; each case
 * passes only the answers it changes, so cases do not depend on one another. The tables cover
 * single-month figures and rule limits, while the separate tests go through the monthly table, the
 * yearly projection, the plan text and the trade search. Most expected amounts descend from the
 * first row of the figures table, so changing one typical value in the template usually means
 * recalculating several cases.
 */
import { projection3Ans, tableauMensuel } from '../engine/finances/chiffres';
import { metierEssai } from '../../testing/metierEssai';
import { MODELES } from '../engine/interview/modeles';
import { rechercherMetier } from '../engine/interview/recherche';
import { restaurantMalewa } from './restaurant_malewa';

/**
 * Shared starting answers. With q_apport at 0 the amount requested equals the whole need, which
 * keeps the loan figures easy to follow, and with q_experience at '1_3_ans' the beginner rule
 * stays quiet until a case answers 'jamais'.
 */
const metier = metierEssai(restaurantMalewa, { q_experience: '1_3_ans', q_apport: 0 });

// Each row gives a label, the changed answers and the expected values. In the first row, daily
// sales of 48 + 7.5 = 55.5 over 26 days make 1443; less 853.45 of variable costs and 175 of fixed
// charges, 414.55 remains. Half a month of those costs, (853.45 + 175) / 2 = 514.225, is added to
// the 670 of equipment to give the need, 1184.225. The pairs 80/81 and 300/301 pin the edges of
// the size profiles, because a new profile also changes typical values: drinks go from 7.5 to 30,
// then to 100 a day.
metier.chiffres([
  [
    'sans réponse',
    {},
    {
      profil_taille: 'micro',
      cout_par_plat_usd: 0.68,
      marge_par_plat_usd: 0.52,
      achats_marche_jour_usd: 24,
      capacite_places_jour: 48,
      capacite_bras_jour: 100,
      ventes_plats_jour_usd: 48,
      ventes_boissons_jour_usd: 7.5,
      ventes_jour_usd: 55.5,
      ca_mensuel_usd: 1443,
      couts_variables_mensuels_usd: 853.45,
      masse_salariale_usd: 60,
      charges_fixes_mensuelles_usd: 175,
      benefice_mensuel_usd: 414.55,
      investissement_total_usd: 670,
      usure_materiel_mensuelle_usd: 22.5,
      tresorerie_demarrage_usd: 514.225,
      besoin_total_usd: 1184.225,
      montant_demande_usd: 1184.225,
      part_apport: 0,
      mensualite_estimee_usd: 1184.225 / 12,
      mois_pour_rembourser: 1184.225 / 414.55,
    },
  ],
  ['80 plats', { q_plats_jour: 80 }, { profil_taille: 'micro', ventes_boissons_jour_usd: 7.5 }],
  [
    '81 plats',
    { q_plats_jour: 81 },
    { profil_taille: 'petite', ventes_boissons_jour_usd: 30, ca_mensuel_usd: 3307.2 },
  ],
  ['300 plats', { q_plats_jour: 300 }, { profil_taille: 'petite' }],
  [
    '301 plats',
    { q_plats_jour: 301 },
    {
      profil_taille: 'pme',
      ventes_boissons_jour_usd: 100,
      capacite_places_jour: 36,
      capacite_bras_jour: 120,
    },
  ],
  ['plat à 0,65 $', { q_prix_plat: 0.65 }, { benefice_mensuel_usd: -157.45 }],
  [
    'chez soi, après un loyer',
    { q_local: 'proprietaire', q_loyer: 80 },
    {
      charges_fixes_mensuelles_usd: 125,
      benefice_mensuel_usd: 464.55,
      besoin_total_usd: 1159.225,
    },
  ],
  ['au marché', { q_local: 'marche' }, { charges_fixes_mensuelles_usd: 175 }],
  ['place cherchée', { q_local: 'cherche' }, { charges_fixes_mensuelles_usd: 175 }],
  [
    'congélateur acheté',
    { q_congelateur: true },
    {
      investissement_total_usd: 1070,
      usure_materiel_mensuelle_usd: 350 / 12,
      charges_fixes_mensuelles_usd: 205,
      benefice_mensuel_usd: 384.55,
      besoin_total_usd: 1599.225,
    },
  ],
  [
    'sans boissons',
    { q_boissons: false },
    {
      ventes_boissons_jour_usd: 0,
      ca_mensuel_usd: 1248,
      couts_variables_mensuels_usd: 707.2,
      benefice_mensuel_usd: 365.8,
      besoin_total_usd: 1111.1,
    },
  ],
  [
    'sans employé',
    { q_employes: 0 },
    { charges_fixes_mensuelles_usd: 115, benefice_mensuel_usd: 474.55, capacite_bras_jour: 50 },
  ],
  [
    'apport plus grand que le besoin',
    { q_apport: 2000 },
    { montant_demande_usd: 0, mensualite_estimee_usd: 0, mois_pour_rembourser: 0 },
  ],
]);

// Guards two different stretches of time: the opening month, when costs run without income, and a
// later full year, when the seasonal pattern applies to all twelve months.
test('un premier mois sans ventes, puis une année entière', () => {
  const env = metier.env({});
  // The starting month is passed explicitly so that the result does not depend on the day the test
  // runs.
  const mois = tableauMensuel(restaurantMalewa, env, 2);
  // Purchases follow sales, so both are 0, but the fixed charges of 175 are due from the first
  // month. That is the expense the starting cash has to cover.
  expect(mois[0]).toMatchObject({ ventes: 0, achats: 0, depensesFixes: 175 });
  // Skips the first year, which contains the month without sales, and keeps the second, where
  // sales run from beginning to end.
  const [, an2] = projection3Ans(restaurantMalewa, env, mois);
  // 17243.85 is 11.95 times the ordinary month of 1443. The factor is not 12, so a projection that
  // simply multiplied the month by twelve would give 17316 and fail here.
  expect(an2?.ventes).toBeCloseTo(17243.85);
  // Purchases use the same 11.95 factor as sales: 853.45 * 11.95 = 10198.73 after rounding. If
  // they ignored the season, the margin per dish would drift from month to month.
  expect(an2?.achats).toBeCloseTo(10198.73);
  // Fixed charges do not follow the season, so they count twelve full times: 17243.85 - 10198.73 -
  // 12 * 175 = 4945.12.
  expect(an2?.resultat).toBeCloseTo(4945.12);
});

metier.regles([
  ['r_vente_a_perte', { q_prix_plat: 0.65 }, true],
  ['r_vente_a_perte', { q_prix_plat: 0.69 }, false],
  ['r_marge_faible', { q_prix_plat: 0.65 }, false],
  ['r_marge_faible', { q_prix_plat: 0.69 }, true],
  ['r_marge_faible', { q_prix_plat: 0.97 }, true],
  ['r_marge_faible', { q_prix_plat: 0.98 }, false],
  ['r_prix_inhabituel', { q_prix_plat: 0.49 }, true],
  ['r_prix_inhabituel', { q_prix_plat: 0.5 }, false],
  ['r_prix_inhabituel', { q_prix_plat: 6 }, false],
  ['r_prix_inhabituel', { q_prix_plat: 6.01 }, true],
  ['r_vivres_trop_bas', { q_vivres_plat: 0.24 }, true],
  ['r_vivres_trop_bas', { q_vivres_plat: 0.25 }, false],
  ['r_places_insuffisantes', { q_plats_jour: 48 }, false],
  ['r_places_insuffisantes', { q_plats_jour: 49 }, true],
  ['r_places_insuffisantes', { q_plats_jour: 49, q_places: 0 }, false],
  ['r_bras_insuffisants', { q_plats_jour: 100 }, false],
  ['r_bras_insuffisants', { q_plats_jour: 101 }, true],
  ['r_bras_insuffisants', { q_plats_jour: 50, q_employes: 0 }, false],
  ['r_bras_insuffisants', { q_plats_jour: 51, q_employes: 0 }, true],
  ['r_bras_insuffisants', { q_plats_jour: 150, q_employes: 2 }, false],
  ['r_bras_insuffisants', { q_plats_jour: 151, q_employes: 2 }, true],
  ['r_perte_mensuelle', { q_prix_plat: 0.9 }, false],
  ['r_perte_mensuelle', { q_prix_plat: 0.8 }, true],
  ['r_perte_mensuelle', { q_prix_plat: 0.8, q_loyer: null }, false],
  ['r_perte_mensuelle', { q_prix_plat: 0.65, q_loyer: null, q_local: 'famille' }, true],
  ['r_salaires_lourds', { q_employes: 8 }, false],
  ['r_salaires_lourds', { q_employes: 9 }, true],
  ['r_frais_sans_congelateur', { q_plats_jour: 100 }, false],
  ['r_frais_sans_congelateur', { q_plats_jour: 101 }, true],
  ['r_frais_sans_congelateur', { q_plats_jour: 101, q_congelateur: true }, false],
  ['r_frais_sans_congelateur', { q_plats_jour: 101, q_congelateur: null }, false],
  ['r_debutant_gros_projet', { q_experience: 'jamais', q_plats_jour: 80 }, false],
  ['r_debutant_gros_projet', { q_experience: 'jamais', q_plats_jour: 81 }, true],
  ['r_apport_faible', { q_apport: 118 }, true],
  ['r_apport_faible', { q_apport: 119 }, false],
  ['r_remboursement_lourd', { q_duree_remboursement: 6 }, false],
  ['r_remboursement_lourd', { q_prix_plat: 0.9 }, true],
]);

// The suggested answers must form a coherent project. Otherwise someone who accepts them all would
// be warned about figures they did not choose.
test('les réponses proposées, sans apport, ne montrent qu’un conseil', () => {
  // toEqual compares the whole list, so an additional alert fails the test just as a missing one
  // does. The remaining alert comes from the contribution of 0 in the base answers: the rule's
  // limit lies between 118 and 119, around a tenth of the 1184.225 needed.
  expect(metier.alertes({}).map(({ regle }) => regle.id)).toEqual(['r_apport_faible']);
});

// Each row gives a question, an interview level, the changed answers and whether the question is
// expected. Rent is asked for a market place or a place still being looked for, but not for an
// owned or family one. An contribution of 2000 exceeds the need of 1184.225, leaves nothing to
// borrow and so removes the question about the repayment period. The photo of the place needs a
// place that already exists, hence false for 'cherche'.
metier.questions([
  ['q_loyer', 2, {}, true],
  ['q_loyer', 2, { q_local: 'marche' }, true],
  ['q_loyer', 2, { q_local: 'cherche' }, true],
  ['q_loyer', 2, { q_local: 'proprietaire' }, false],
  ['q_loyer', 2, { q_local: 'famille' }, false],
  ['q_salaire', 2, { q_employes: 0 }, false],
  ['q_duree_remboursement', 3, {}, true],
  ['q_duree_remboursement', 3, { q_apport: 2000 }, false],
  ['q_photo_local', 3, { q_local: 'marche' }, true],
  ['q_photo_local', 3, { q_local: 'cherche' }, false],
]);

// The same suggested amount is checked in dollars and in francs. The second row implies 2800 FC
// for a dollar, 700 000 / 250. At that rate 1,20 $ is 3 360 FC, shown as 3 350: the franc amount
// is rounded to something people can really pay.
metier.montants([
  ['q_prix_plat', '1,20 $', '3 350 FC'],
  ['q_materiel_cuisine', '250 $', '700 000 FC'],
]);

// Both answers are tested because a yes/no value has to reach the text as a French word, and a
// false value must be written out instead of being treated as absent.
test('le plan dit s’il y a des boissons', () => {
  // The final full stop belongs to the expected text, so the word must close its sentence.
  expect(metier.section('commercial', { q_boissons: true })).toContain('boissons : oui.');
  expect(metier.section('commercial', { q_boissons: false })).toContain('boissons : non.');
});

metier.planSansTrou();

// Searches the complete list of templates, not this one alone, so a keyword added to another trade
// can break this test by moving that trade ahead.
test('« malewa » montre ce métier en premier', () => {
  // The optional access turns an empty result into undefined, which fails as an ordinary mismatch
  // instead of throwing.
  expect(rechercherMetier(MODELES, 'malewa')[0]?.id).toBe('restaurant_malewa');
});
