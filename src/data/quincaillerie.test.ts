/*
 * Checks the `quincaillerie` trade definition by running small sets of answers through the shared
 * engine and comparing figures, warnings, questions and plan text with worked values. One `metier`
 * harness carries the base answers, and each case passes only the answers it changes. Nearly all
 * expected numbers descend from the no-answer case, so changing a default price, volume or charge
 * in the definition moves thresholds in several tables at once.
 */
import { projection3Ans, tableauMensuel } from '../engine/finances/chiffres';
import { valeurProposee } from '../engine/interview/entretien';
import { metierEssai } from '../../testing/metierEssai';
import { MODELES } from '../engine/interview/modeles';
import { rechercherMetier } from '../engine/interview/recherche';
import { quincaillerie } from './quincaillerie';

/**
 * These answers underlie every case, including those passing `{}`. With no contribution the whole
 * need of 4205 is requested; a row can override this, as the `q_apport` rows do.
 */
const metier = metierEssai(quincaillerie, {
  q_experience: '1_3_ans',
  q_apport: 0,
  q_atouts: ['choix'],
});

// With no answers, 280 a day over 26 days gives 7280; less 6390.8 of variable costs and 355 of
// fixed charges, 534.2 remains. Size depends on daily sales, which depend on proposals for that
// size: 421 + 180 = 601 passes the 600 limit, so the sacks become 80 and sales 1381. At 201 sacks,
// sales reach 3012 and the size becomes `pme`, but other sales keep the 600 proposed for `petite`.
// Months to repay are 0 under a loss or without a loan, and weeks of stock are 0 when nothing
// sells.
metier.chiffres([
  [
    'sans réponse',
    {},
    {
      ventes_ciment_jour_usd: 180,
      ventes_jour_usd: 280,
      profil_taille: 'micro',
      cout_sac_rendu_usd: 11.2,
      gain_par_sac_usd: 0.8,
      taux_gain_autres: 0.25,
      ca_mensuel_usd: 7280,
      couts_variables_mensuels_usd: 6390.8,
      gain_marchandises_mensuel_usd: 889.2,
      masse_salariale_usd: 100,
      charges_fixes_mensuelles_usd: 355,
      benefice_mensuel_usd: 534.2,
      investissement_total_usd: 850,
      usure_materiel_mensuelle_usd: 190 / 12,
      achats_semaine_usd: 1597.7,
      semaines_de_stock: 3000 / 1597.7,
      tresorerie_demarrage_usd: 355,
      besoin_total_usd: 4205,
      montant_demande_usd: 4205,
      part_apport: 0,
      mensualite_estimee_usd: 4205 / 12,
      mois_pour_rembourser: 4205 / 534.2,
    },
  ],
  [
    '600 $ par jour',
    { q_ventes_autres_jour: 420 },
    { profil_taille: 'micro', ventes_jour_usd: 600 },
  ],
  [
    '601 $ par jour',
    { q_ventes_autres_jour: 421 },
    { profil_taille: 'petite', sacs_ciment_jour: 80, ventes_jour_usd: 1381 },
  ],
  ['50 sacs', { q_sacs_ciment_jour: 50 }, { profil_taille: 'petite', ventes_jour_usd: 1200 }],
  ['200 sacs', { q_sacs_ciment_jour: 200 }, { profil_taille: 'petite', ventes_jour_usd: 3000 }],
  [
    '201 sacs, sans troisième calcul',
    { q_sacs_ciment_jour: 201 },
    { profil_taille: 'pme', ventes_autres_jour: 600, ventes_jour_usd: 3012 },
  ],
  ['sac à 8 $', { q_prix_ciment: 8 }, { benefice_mensuel_usd: -1010.2, mois_pour_rembourser: 0 }],
  [
    'local à soi, après un loyer',
    { q_local: 'proprietaire', q_loyer: 200 },
    {
      charges_fixes_mensuelles_usd: 205,
      benefice_mensuel_usd: 684.2,
      tresorerie_demarrage_usd: 205,
      besoin_total_usd: 4055,
    },
  ],
  ['local cherché', { q_local: 'cherche' }, { charges_fixes_mensuelles_usd: 355 }],
  [
    'sans employé',
    { q_employes: 0 },
    { charges_fixes_mensuelles_usd: 255, benefice_mensuel_usd: 634.2, besoin_total_usd: 4105 },
  ],
  ['rien à vendre', { q_sacs_ciment_jour: 0, q_ventes_autres_jour: 0 }, { semaines_de_stock: 0 }],
  [
    'apport plus grand que le besoin',
    { q_apport: 5000 },
    {
      montant_demande_usd: 0,
      part_apport: 5000 / 4205,
      mensualite_estimee_usd: 0,
      mois_pour_rembourser: 0,
    },
  ],
]);

test('trois ans, ouverts en janvier, suivent les saisons', () => {
  const env = metier.env({});
  const mois = tableauMensuel(quincaillerie, env, 0);
  // The opening month sells nothing but still bears the fixed charges, hence -355.
  expect(mois[0]).toMatchObject({ ventes: 0, achats: 0, resultat: -355 });
  expect(mois[11]?.cumul).toBeCloseTo(5521.2);
  const [, an2] = projection3Ans(quincaillerie, env, mois);
  // 86996 is 11.95 times the ordinary 7280, so the second year is not simply twelve average
  // months.
  expect(an2?.ventes).toBeCloseTo(86996);
  expect(an2?.resultat).toBeCloseTo(6365.94);
});

// Pairs sit on either side of each limit to fix which side is included. The stock limits come from
// weekly purchases of 1597.7: one week at the bottom, twelve weeks (19172.4) at the top. A
// contribution of 420 is under a tenth of 4205, while 421 is not. Spreading repayment over 18
// months instead of 12 cuts the instalment from about 350 to 234, against a profit of 534.2.
metier.regles([
  ['r_ciment_a_perte', { q_prix_ciment: 11.2 }, true],
  ['r_ciment_a_perte', { q_prix_ciment: 11.21 }, false],
  ['r_prix_ciment_inhabituel', { q_prix_ciment: 7.99 }, true],
  ['r_prix_ciment_inhabituel', { q_prix_ciment: 8 }, false],
  ['r_prix_ciment_inhabituel', { q_prix_ciment: 20 }, false],
  ['r_prix_ciment_inhabituel', { q_prix_ciment: 20.01 }, true],
  ['r_gain_autres_eleve', { q_gain_autres: 45 }, false],
  ['r_gain_autres_eleve', { q_gain_autres: 46 }, true],
  ['r_gain_autres_faible', { q_gain_autres: 9 }, true],
  ['r_gain_autres_faible', { q_gain_autres: 10 }, false],
  ['r_gain_autres_faible', { q_gain_autres: 9, q_ventes_autres_jour: 0 }, false],
  ['r_stock_trop_petit', { q_stock_depart: 1597 }, true],
  ['r_stock_trop_petit', { q_stock_depart: 1598 }, false],
  ['r_stock_trop_petit', { q_stock_depart: 1000, q_ventes_autres_jour: null }, false],
  ['r_stock_dort', { q_stock_depart: 19172 }, false],
  ['r_stock_dort', { q_stock_depart: 19173 }, true],
  ['r_perte_mensuelle', {}, false],
  ['r_perte_mensuelle', { q_prix_ciment: 8 }, true],
  ['r_salaires_lourds', { q_employes: 4 }, false],
  ['r_salaires_lourds', { q_employes: 5 }, true],
  ['r_salaires_lourds', { q_prix_ciment: 8 }, true],
  // Goods sold at a loss leave less than the wages of nobody.
  ['r_salaires_lourds', { q_prix_ciment: 8, q_employes: 0 }, false],
  ['r_debutant_gros_stock', { q_experience: 'jamais', q_stock_depart: 8000 }, false],
  ['r_debutant_gros_stock', { q_experience: 'jamais', q_stock_depart: 8001 }, true],
  ['r_debutant_gros_stock', { q_stock_depart: 8001 }, false],
  ['r_credit_clients', {}, false],
  ['r_credit_clients', { q_atouts: ['choix', 'credit'] }, true],
  ['r_apport_faible', { q_apport: 420 }, true],
  ['r_apport_faible', { q_apport: 421 }, false],
  ['r_remboursement_lourd', {}, true],
  ['r_remboursement_lourd', { q_duree_remboursement: 18 }, false],
  ['r_remboursement_lourd', { q_local: 'famille' }, false],
]);

test('une perte se lit avec son signe', () => {
  const perte = metier
    .alertes({ q_prix_ciment: 8 })
    .find(({ regle }) => regle.id === 'r_perte_mensuelle');
  // Francs are converted from the unrounded -1010.2 at 2800, giving -2,828,560, then rounded to
  // the nearest 500. Converting the displayed -1010 would give -2,828,000 instead.
  expect(perte?.message).toContain('-1 010 $ (≈ -2 828 500 FC)');
});

// The repayment period is asked only while something remains to borrow: 4204 leaves 1 of the 4205
// needed, 4205 leaves nothing.
metier.questions([
  ['q_loyer', 2, {}, true],
  ['q_loyer', 2, { q_local: 'cherche' }, true],
  ['q_loyer', 2, { q_local: 'famille' }, false],
  ['q_salaire', 2, {}, true],
  ['q_salaire', 2, { q_employes: 0 }, false],
  ['q_duree_remboursement', 3, { q_apport: 4204 }, true],
  ['q_duree_remboursement', 3, { q_apport: 4205 }, false],
  ['q_photo_local', 3, {}, true],
  ['q_photo_local', 3, { q_local: 'cherche' }, false],
]);

metier.montants([
  ['q_prix_ciment', '12 $', '33 500 FC'],
  ['q_achat_ciment', '11 $', '30 000 FC'],
  ['q_stock_depart', '3 000 $', '8 400 000 FC'],
]);

// Each answer alone must push the shop out of `micro` before the other proposal changes: 50 sacks
// at 12 plus the initial 100 make 700, above 600.
test.each([
  ['q_sacs_ciment_jour', { q_ventes_autres_jour: 421 }, 80],
  ['q_ventes_autres_jour', { q_sacs_ciment_jour: 50 }, 600],
])('%s suit la taille de la quincaillerie : %j propose %i', (id, reponses, proposee) => {
  expect(valeurProposee(metier.question(id), metier.env(reponses))).toBe(proposee);
});

test('le plan dit le gain par sac et les semaines de stock', () => {
  expect(metier.section('commercial', {})).toContain('0,80 $ (≈ 2 000 FC) par sac');
  expect(metier.section('commercial', {})).toContain('25 %');
  // 3000 of stock over 1597.7 of weekly purchases is 1.88, written with one decimal and a comma.
  expect(metier.section('operations', {})).toContain('environ 1,9.');
});

metier.planSansTrou();

// Only the first result is checked, so other trades may match the word too.
test('« ciment » montre ce métier en premier', () => {
  expect(rechercherMetier(MODELES, 'ciment')[0]?.id).toBe('quincaillerie');
});
