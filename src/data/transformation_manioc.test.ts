/*
 * Checks the cassava trade through a shared harness: each case overrides a few answers, and the
 * engine's figures, alerts, questions and amounts are compared with values worked out by hand. One
 * harness instance, built with a base set of answers, serves nearly all the cases, so changing a
 * base answer or a typical value in the model moves many expected numbers at once. KILO and ACHATS
 * carry the default flour cost and monthly purchases into the larger sums. The alert cases mostly
 * come in pairs on either side of a threshold, which pins whether a comparison is strict.
 */
import { projection3Ans, tableauMensuel } from '../engine/finances/chiffres';
import { valeurProposee } from '../engine/interview/entretien';
import { metierEssai } from '../../testing/metierEssai';
import { MODELES } from '../engine/interview/modeles';
import { rechercherMetier } from '../engine/interview/recherche';
import { transformationManioc } from './transformation_manioc';

/**
 * These two answers stay in force unless a case replaces them. With no money brought in, the loan
 * equals the whole need, about 3814.26, which is why the default case expects part_apport 0 and a
 * repayment of that sum over 12 months. The cases on a full or a weak contribution override
 * q_apport.
 */
const metier = metierEssai(transformationManioc, { q_experience: '1_3_ans', q_apport: 0 });

/** What a kilo of flour costs in a small workshop with a diesel mill. */
const KILO = 23.5 / 42 + 0.06;
/** What a month costs in cassava and milling, for 200 kilos sold and 100 milled for others. */
const ACHATS = (200 * KILO + 100 * 0.02) * 26;

metier.chiffres([
  [
    'sans réponse',
    {},
    {
      possede_moulin: true,
      cout_mouture_par_kg_usd: 0.02,
      cout_kg_farine_usd: KILO,
      marge_kg_farine_usd: 0.75 - KILO,
      mouture_clients_effective_jour: 100,
      chikwangue_effective_jour: 0,
      cout_chikwangue_usd: 0.19,
      kg_moulus_jour: 300,
      sacs_cossettes_jour: 200 / 42,
      ventes_jour_usd: 155,
      profil_taille: 'micro',
      ca_mensuel_usd: 4030,
      couts_variables_mensuels_usd: ACHATS,
      gain_production_mensuel_usd: 4030 - ACHATS,
      masse_salariale_usd: 80,
      charges_fixes_mensuelles_usd: 215,
      benefice_mensuel_usd: 3815 - ACHATS,
      investissement_total_usd: 2070,
      usure_materiel_mensuelle_usd: 41.25,
      tresorerie_demarrage_usd: (ACHATS + 215) / 2,
      besoin_total_usd: 2070 + (ACHATS + 215) / 2,
      montant_demande_usd: 2070 + (ACHATS + 215) / 2,
      part_apport: 0,
      mensualite_estimee_usd: (2070 + (ACHATS + 215) / 2) / 12,
      mois_pour_rembourser: (2070 + (ACHATS + 215) / 2) / (3815 - ACHATS),
    },
  ],
  [
    '250 $ par jour',
    { q_prix_farine: 1, q_kg_farine_jour: 245 },
    { ventes_jour_usd: 250, profil_taille: 'micro' },
  ],
  [
    '251 $ par jour, qui font moudre 300 kg aux clients',
    { q_prix_farine: 1, q_kg_farine_jour: 246 },
    { ventes_jour_usd: 261, profil_taille: 'petite', kg_farine_par_sac: 43 },
  ],
  [
    '1500 $ par jour',
    { q_prix_farine: 1, q_kg_farine_jour: 1495, q_mouture_clients: 100 },
    { ventes_jour_usd: 1500, profil_taille: 'petite' },
  ],
  [
    '1501 $ par jour',
    { q_prix_farine: 1, q_kg_farine_jour: 1496, q_mouture_clients: 100 },
    { ventes_jour_usd: 1501, profil_taille: 'pme', capacite_moulin_jour: 10000 },
  ],
  // The size comes from the sales, and the size's own volumes change the sales: there is no third run.
  [
    'petite, puis pme sur les volumes de petite',
    { q_prix_farine: 1, q_kg_farine_jour: 1495 },
    { ventes_jour_usd: 1510, profil_taille: 'pme', capacite_moulin_jour: 3000 },
  ],
  [
    'pme, puis petite sur les volumes de pme',
    { q_kg_farine_jour: 2000 },
    {
      ventes_jour_usd: 1500,
      profil_taille: 'petite',
      kg_mouture_clients_jour: 0,
      kg_farine_par_sac: 44,
      capacite_moulin_jour: 10000,
    },
  ],
  [
    'petite, puis pme avec les chikwangues de petite',
    { q_kg_farine_jour: 1850, q_chikwangue: true },
    { ventes_jour_usd: 1522.5, profil_taille: 'pme', chikwangue_effective_jour: 400 },
  ],
  [
    'avec de la chikwangue',
    { q_chikwangue: true },
    {
      ventes_jour_usd: 179,
      investissement_total_usd: 2220,
      usure_materiel_mensuelle_usd: 545 / 12,
    },
  ],
  [
    "moulin d'un autre, après avoir compté des clients",
    { q_type_moulin: 'autre_moulin', q_mouture_clients: 500 },
    {
      cout_kg_farine_usd: KILO + 0.03,
      kg_moulus_jour: 0,
      ventes_jour_usd: 150,
      charges_fixes_mensuelles_usd: 190,
      investissement_total_usd: 570,
      usure_materiel_mensuelle_usd: 16.25,
    },
  ],
  ['moulin électrique', { q_type_moulin: 'electrique' }, { cout_kg_farine_usd: KILO - 0.01 }],
  ['sans farine', { q_kg_farine_jour: 0 }, { sacs_cossettes_jour: 0, ventes_jour_usd: 5 }],
  ['lieu à soi', { q_local: 'proprietaire', q_loyer: 90 }, { charges_fixes_mensuelles_usd: 165 }],
  ['lieu cherché', { q_local: 'cherche' }, { charges_fixes_mensuelles_usd: 215 }],
  ['apport complet', { q_apport: 3814.27 }, { montant_demande_usd: 0, mensualite_estimee_usd: 0 }],
]);

// The seasonal coefficients of the model add up to 12 (three of 0.95, eight of 1, one of 1.15), so
// a full year equals twelve average months whatever month it begins in. A change to one
// coefficient that breaks this sum would shift the yearly totals away from twelve times the
// monthly figures.
test('rien ne se vend le premier mois, puis trois ans réguliers', () => {
  // No override here: the default workshop sells 200 kilos of flour and mills 100 for others, with
  // no chikwangue.
  const env = metier.env({});
  const mois = tableauMensuel(transformationManioc, env, 2);
  // The typical start-up delay is one month, so nothing is sold or bought in the first month, yet
  // rent, wages and the other fixed costs of 215 are already due.
  expect(mois[0]).toMatchObject({ ventes: 0, achats: 0, depensesFixes: 215 });
  // The first year is left out because it contains the month without sales, so it does not equal
  // twelve ordinary months.
  const [, an2, an3] = projection3Ans(transformationManioc, env, mois);
  // Both years must give the same totals: no growth is expected between the second and the third.
  for (const annee of [an2, an3]) {
    // 4030 a month over 12 months gives 48360.
    expect(annee?.ventes).toBeCloseTo(48360);
    // Purchases follow sales: 3273.5238 a month over 12 months gives 39282.2857. The comparison
    // allows less than half a cent of difference, which the rounded figure respects.
    expect(annee?.achats).toBeCloseTo(39282.29);
    // 215 a month over 12 months. Fixed costs do not move with the seasons, so an exact comparison
    // holds.
    expect(annee?.depensesFixes).toBe(2580);
  }
});

/**
 * By default the workshop makes no chikwangue, and its price and quantity then count for nothing.
 * Spreading this answer into a case switches the product on; the same case without it shows that a
 * leftover quantity or price raises no alert.
 */
const CHIKWANGUE = { q_chikwangue: true };

metier.regles([
  ['r_capacite_moulin', { q_mouture_clients: 800 }, false],
  ['r_capacite_moulin', { q_mouture_clients: 900 }, true],
  ['r_capacite_moulin', { q_mouture_clients: 900, q_type_moulin: 'autre_moulin' }, false],
  ['r_capacite_moulin', { q_kg_farine_jour: 1900, q_mouture_clients: 1100 }, false],
  ['r_capacite_moulin', { q_kg_farine_jour: 1900, q_mouture_clients: 1200 }, true],
  ['r_farine_a_perte', { q_prix_farine: 0.61 }, true],
  ['r_farine_a_perte', { q_prix_farine: 0.61, q_kg_farine_jour: 0 }, false],
  ['r_farine_a_perte', { q_prix_farine: 0.62 }, false],
  ['r_farine_a_perte', { q_cossettes: 45 }, true],
  ['r_marge_farine_faible', { q_prix_farine: 0.61 }, false],
  ['r_marge_farine_faible', { q_prix_farine: 0.62 }, true],
  ['r_marge_farine_faible', { q_prix_farine: 0.68 }, true],
  ['r_marge_farine_faible', { q_prix_farine: 0.68, q_kg_farine_jour: 0 }, false],
  ['r_marge_farine_faible', { q_prix_farine: 0.69 }, false],
  ['r_prix_farine_inhabituel', { q_prix_farine: 0.3499 }, true],
  ['r_prix_farine_inhabituel', { q_prix_farine: 0.35 }, false],
  ['r_prix_farine_inhabituel', { q_prix_farine: 1.5 }, false],
  ['r_prix_farine_inhabituel', { q_prix_farine: 1.5001 }, true],
  ['r_prix_farine_inhabituel', { q_prix_farine: 1.5001, q_kg_farine_jour: 0 }, false],
  ['r_prix_cossettes_inhabituel', { q_cossettes: 9 }, true],
  ['r_prix_cossettes_inhabituel', { q_cossettes: 10 }, false],
  ['r_prix_cossettes_inhabituel', { q_cossettes: 45 }, false],
  ['r_prix_cossettes_inhabituel', { q_cossettes: 46 }, true],
  ['r_chikwangue_a_perte', { ...CHIKWANGUE, q_prix_chikwangue: 0.19 }, true],
  ['r_chikwangue_a_perte', { ...CHIKWANGUE, q_prix_chikwangue: 0.2 }, false],
  ['r_chikwangue_a_perte', { q_prix_chikwangue: 0.19 }, false],
  ['r_bras_chikwangue', { ...CHIKWANGUE, q_chikwangue_jour: 200 }, false],
  ['r_bras_chikwangue', { ...CHIKWANGUE, q_chikwangue_jour: 201 }, true],
  ['r_bras_chikwangue', { q_chikwangue_jour: 201 }, false],
  ['r_moulin_electrique', {}, false],
  ['r_moulin_electrique', { q_type_moulin: 'electrique' }, true],
  ['r_perte_mensuelle', {}, false],
  ['r_perte_mensuelle', { q_prix_farine: 0.61 }, true],
  ['r_perte_mensuelle', { q_prix_farine: 0.61, q_cossettes: null }, false],
  ['r_salaires_lourds', { q_employes: 4 }, false],
  ['r_salaires_lourds', { q_employes: 5 }, true],
  // The flour sells at a loss: wages weigh on it, and no wages do not.
  ['r_salaires_lourds', { q_prix_farine: 0.5 }, true],
  ['r_salaires_lourds', { q_prix_farine: 0.5, q_employes: 0 }, false],
  ['r_apport_faible', { q_apport: 381.42 }, true],
  ['r_apport_faible', { q_apport: 381.43 }, false],
  ['r_apport_faible', { q_apport: 3814.27 }, false],
  ['r_remboursement_lourd', {}, false],
  ['r_remboursement_lourd', { q_duree_remboursement: 6 }, true],
]);

// Each row gives a question, an interview level, the answers and whether the question is to be
// asked. Conditions hide what no longer applies: milling for others needs one's own mill, wages
// need an employee, and rent is asked for a place still being looked for but not for a family one.
// The need is about 3814.2619, so bringing 3814.26 still leaves a fraction of a cent to borrow and
// the repayment period is asked, while 3814.27 leaves nothing.
metier.questions([
  ['q_mouture_clients', 2, {}, true],
  ['q_mouture_clients', 2, { q_type_moulin: 'autre_moulin' }, false],
  ['q_chikwangue_jour', 2, {}, false],
  ['q_chikwangue_jour', 2, CHIKWANGUE, true],
  ['q_prix_chikwangue', 2, CHIKWANGUE, true],
  ['q_loyer', 2, { q_local: 'cherche' }, true],
  ['q_loyer', 2, { q_local: 'famille' }, false],
  ['q_salaire', 2, { q_employes: 0 }, false],
  ['q_duree_remboursement', 3, { q_apport: 3814.26 }, true],
  ['q_duree_remboursement', 3, { q_apport: 3814.27 }, false],
  ['q_photo_local', 3, { q_local: 'cherche' }, false],
]);

// Each row gives a money question and its suggested amount in dollars and in francs. The figures
// imply 2800 francs to the dollar: 0.75 makes 2100 and 1500 makes 4 200 000. The chikwangue shows
// the rounding, since 0.30 makes 840, which becomes 850 with the model's step of 50 francs. A
// change to either the rate or arrondi_cdf moves these expectations.
metier.montants([
  ['q_prix_farine', '0,75 $', '2 100 FC'],
  ['q_moulin', '1 500 $', '4 200 000 FC'],
  ['q_prix_chikwangue', '0,30 $', '850 FC'],
]);

// The flour quantity alone sets the size here, and the size sets the proposals. With the default
// price and 100 kilos milled for others, 200 kilos bring 155 a day (micro), 1000 bring 755
// (petite) and 6000 bring 4505 (pme). The proposals are then the middle values of that size's
// typical volumes.
test.each([
  [200, 100, 80],
  [1000, 300, 400],
  [6000, 0, 2000],
])('%i kg de farine : on propose %i kg à moudre et %i chikwangues', (kg, mouture, chikwangues) => {
  // Neither proposed quantity is answered, so the size's typical volume can stand in for it. An
  // answer to either question would also change the day's sales, and perhaps the size.
  const env = metier.env({ q_kg_farine_jour: kg });
  // The question's own default is 100 whatever the size, so the rows at 300 and 0 prove that the
  // size's volume wins over it. The 0 also shows that a typical volume of zero is proposed as it
  // is, not taken for a gap.
  expect(valeurProposee(metier.question('q_mouture_clients'), env)).toBe(mouture);
  // The value is proposed even though fait_chikwangue is still false: the condition decides
  // whether the question is asked, not what it would suggest.
  expect(valeurProposee(metier.question('q_chikwangue_jour'), env)).toBe(chikwangues);
});

// The texts of the plan name their variables inside plain strings, such as
// {{kg_moulus_jour|nombre}}, where the type checker cannot match them to an id. Renaming a
// variable therefore means changing each text that cites it as well.
metier.planSansTrou();

// The search runs over the complete list of trades, so this test also depends on the others: a new
// trade that matches this word would make it fail, even with the cassava model unchanged.
test('on trouve ce métier, et lui seul, en cherchant « farine »', () => {
  // Comparing the whole list of ids checks both that the trade is found and that no other comes
  // with it.
  expect(rechercherMetier(MODELES, 'farine').map(({ id }) => id)).toEqual([
    'transformation_manioc',
  ]);
});
