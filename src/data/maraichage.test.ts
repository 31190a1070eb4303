/*
 * Pins the figures, alerts, questions and wording that the maraichage model yields, by running it
 * through the helper metierEssai and comparing with numbers worked out by hand. Each case gives a
 * few answers and leaves the rest to the model's typical values, so changing a default or a
 * formula in the model moves many expected numbers at once. The empty case is the reference: 50
 * planches, 170 USD of sales a month and a need of 1297 / 3 USD. Most other cases change one or
 * two answers from there, often just on either side of a threshold.
 */
import { tableauMensuel } from '../engine/finances/chiffres';
import { valeurProposee } from '../engine/interview/entretien';
import { metierEssai } from '../../testing/metierEssai';
import type { Niveau } from '../engine/interview/niveaux';
import type { Reponses } from '../engine/formulas/reponses';
import { maraichage } from './maraichage';

/**
 * The empty case below expects part_apport 0 and a loan equal to the whole need, so the 100 given
 * here does not enter those figures. Cases whose result depends on the contribution set q_apport
 * themselves, as the ones for r_apport_faible and r_remboursement_lourd do.
 */
const metier = metierEssai(maraichage, {
  q_experience: '1_3_ans',
  q_apport: 100,
});

/**
 * Choosing 'tomate' opens the two tomato questions but gives no number of planches. With this
 * answer alone planches_tomates stays at 0 and sales stay at 170, so cases that need tomato income
 * add q_nb_planches_tomates.
 */
const TOMATES = { q_cultures: ['amarante', 'tomate'] };

// Fractions keep the expected values exact. With no answers, 50 planches * 8 harvests = 400; 400 *
// 6 * 0.85 = 2040 USD a year, or 170 a month. Less 560 / 12 of variable costs and 22 of fixed
// costs, 304 / 3 remains. The need is 295 of equipment plus two months of spending, 412 / 3, hence
// 1297 / 3, repaid over 12 months. Cases named "après" keep an older answer that no longer
// applies, such as a pump with rain only, and check that it counts for nothing. A loss gives 0 in
// mois_pour_rembourser, not a negative number.
metier.chiffres([
  [
    'sans réponse',
    {},
    {
      profil_taille: 'micro',
      planches_feuilles: 50,
      recoltes_feuilles_an: 400,
      cout_par_recolte_feuilles: 1.4,
      reste_par_recolte_feuilles: 3.7,
      ventes_feuilles_an: 2040,
      ca_mensuel_usd: 170,
      couts_variables_mensuels_usd: 560 / 12,
      charges_fixes_mensuelles_usd: 22,
      benefice_mensuel_usd: 304 / 3,
      capacite_planches: 60,
      investissement_total_usd: 295,
      usure_materiel_mensuelle_usd: 7.5,
      tresorerie_demarrage_usd: 412 / 3,
      besoin_total_usd: 1297 / 3,
      montant_demande_usd: 1297 / 3,
      part_apport: 0,
      mensualite_estimee_usd: 1297 / 36,
      mois_pour_rembourser: 1297 / 304,
    },
  ],
  ['120 planches', { q_nb_planches: 120 }, { profil_taille: 'micro' }],
  [
    '121 planches',
    { q_nb_planches: 121 },
    { profil_taille: 'petite', cycles_feuilles_an: 8, mois_saison_seche: 4 },
  ],
  ['600 planches', { q_nb_planches: 600 }, { profil_taille: 'petite', pertes_recolte: 0.15 }],
  [
    '601 planches',
    { q_nb_planches: 601 },
    {
      profil_taille: 'pme',
      cycles_feuilles_an: 9,
      cycles_tomates_an: 2.5,
      pertes_recolte: 0.1,
      reste_par_recolte_feuilles: 4,
      mois_saison_seche: 4,
    },
  ],
  [
    'deux salaires',
    { q_employes: 2 },
    {
      masse_salariale_usd: 120,
      charges_fixes_mensuelles_usd: 142,
      benefice_mensuel_usd: -56 / 3,
      capacite_planches: 180,
      mois_pour_rembourser: 0,
    },
  ],
  [
    'motopompe et puits',
    { q_motopompe: true },
    {
      investissement_total_usd: 725,
      arrosage_motopompe_an: 100,
      usure_materiel_mensuelle_usd: 18.125,
      capacite_planches: 120,
    },
  ],
  [
    'pluie seulement, après un oui à la motopompe',
    { q_eau: 'pluie', q_motopompe: true },
    {
      cycles_feuilles_effectifs: 4.8,
      cycles_tomates_effectifs: 1.2,
      ca_mensuel_usd: 102,
      benefice_mensuel_usd: 52,
      mensualite_estimee_usd: 395 / 12,
      arrosage_motopompe_an: 0,
      investissement_total_usd: 295,
      usure_materiel_mensuelle_usd: 7.5,
      capacite_planches: 60,
    },
  ],
  ['tomates sans nombre de planches', TOMATES, { planches_tomates: 0, ca_mensuel_usd: 170 }],
  [
    '30 planches de tomates',
    { ...TOMATES, q_nb_planches_tomates: 30 },
    {
      planches_feuilles: 20,
      ventes_feuilles_an: 816,
      ventes_tomates_an: 1020,
      ca_mensuel_usd: 153,
      couts_variables_mensuels_usd: (160 * 1.4 + 60 * 6.8) / 12,
    },
  ],
  [
    'plus de tomates que de planches',
    { ...TOMATES, q_nb_planches_tomates: 80 },
    { planches_tomates: 50, planches_feuilles: 0 },
  ],
  [
    'tomates abandonnées',
    { q_cultures: ['amarante'], q_nb_planches_tomates: 30 },
    { planches_tomates: 0, ventes_tomates_an: 0 },
  ],
  ['terrain à soi', { q_terrain: 'proprietaire' }, { charges_fixes_mensuelles_usd: 12 }],
  [
    'terrain prêté, après un loyer',
    { q_terrain: 'famille', q_loyer_terrain: 40 },
    { charges_fixes_mensuelles_usd: 12 },
  ],
  ['site maraîcher', { q_terrain: 'site' }, { charges_fixes_mensuelles_usd: 22 }],
  ['terrain cherché', { q_terrain: 'cherche' }, { charges_fixes_mensuelles_usd: 22 }],
  ['planches déjà faites', { q_stade: 'existe' }, { investissement_total_usd: 195 }],
  ['projet à agrandir', { q_stade: 'agrandir' }, { investissement_total_usd: 295 }],
  ['apport complet', { q_apport: 433 }, { montant_demande_usd: 0, mensualite_estimee_usd: 0 }],
]);

// Nothing is sold or bought before the first harvest, yet the 22 USD of fixed costs run from the
// first month. This gap is what tresorerie_demarrage_usd has to cover.
test('rien ne se vend les deux premiers mois', () => {
  const mois = tableauMensuel(maraichage, metier.env({}), 2);
  // toMatchObject compares only the listed fields, so the rows may carry others without failing
  // here.
  expect(mois.slice(0, 2)).toMatchObject([
    { ventes: 0, achats: 0, depensesFixes: 22 },
    { ventes: 0, achats: 0, depensesFixes: 22 },
  ]);
  // The third row, at index 2, sells the plain monthly average, 2040 / 12. toBeCloseTo absorbs the
  // rounding of the 0.85 left after losses, and a missing row would give undefined and fail.
  expect(mois[2]?.ventes).toBeCloseTo(170);
});

/**
 * r_tomate_prix_inhabituel needs planches_tomates above 0 before it looks at the price, and one
 * planche is enough for that. The case with TOMATES alone and a price of 70 shows the rule staying
 * silent without any.
 */
const UNE_TOMATE = { ...TOMATES, q_nb_planches_tomates: 1 };

// Each row gives a rule, the answers and whether the alert is expected. Pairs sit on both sides of
// a limit: at 1.6 a planche brings 1.36 after losses against 1.4 of cost, at 1.7 it brings 1.445.
// One person handles 60 planches, 120 with a pump, and back to 60 if the water is rain only. One
// salary of 60 is under half of 170, two make 120 and exceed 85. A contribution of 43 is just
// under a tenth of the need of 432.33, 44 just over. Over 6 months the instalment is about 72,
// more than 60 % of the 101.33 profit.
metier.regles([
  ['r_prix_planche_inhabituel', { q_recette_planche: 1.99 }, true],
  ['r_prix_planche_inhabituel', { q_recette_planche: 2 }, false],
  ['r_prix_planche_inhabituel', { q_recette_planche: 15 }, false],
  ['r_prix_planche_inhabituel', { q_recette_planche: 15.01 }, true],
  ['r_recolte_sans_reste', { q_recette_planche: 1.6 }, true],
  ['r_recolte_sans_reste', { q_recette_planche: 1.6, q_intrants: null }, false],
  ['r_recolte_sans_reste', { q_recette_planche: 1.7 }, false],
  ['r_cycles_trop_nombreux', { q_cycles: 12 }, false],
  ['r_cycles_trop_nombreux', { q_cycles: 13 }, true],
  ['r_pluie_seulement', {}, false],
  ['r_pluie_seulement', { q_eau: 'pluie' }, true],
  ['r_tomates_plus_que_planches', { ...TOMATES, q_nb_planches_tomates: 50 }, false],
  ['r_tomates_plus_que_planches', { ...TOMATES, q_nb_planches_tomates: 51 }, true],
  ['r_tomates_plus_que_planches', { q_nb_planches_tomates: 51 }, false],
  ['r_tomate_prix_inhabituel', { ...UNE_TOMATE, q_recette_tomate: 4.99 }, true],
  ['r_tomate_prix_inhabituel', { ...UNE_TOMATE, q_recette_tomate: 5 }, false],
  ['r_tomate_prix_inhabituel', { ...UNE_TOMATE, q_recette_tomate: 60 }, false],
  ['r_tomate_prix_inhabituel', { ...UNE_TOMATE, q_recette_tomate: 60.01 }, true],
  ['r_tomate_prix_inhabituel', { ...TOMATES, q_recette_tomate: 70 }, false],
  ['r_bras_arrosage', { q_nb_planches: 60 }, false],
  ['r_bras_arrosage', { q_nb_planches: 61 }, true],
  ['r_bras_arrosage', { q_nb_planches: 120, q_motopompe: true }, false],
  ['r_bras_arrosage', { q_nb_planches: 121, q_motopompe: true }, true],
  ['r_bras_arrosage', { q_nb_planches: 61, q_motopompe: true, q_eau: 'pluie' }, true],
  ['r_debutant_grand_terrain', { q_experience: 'jamais', q_nb_planches: 100 }, false],
  ['r_debutant_grand_terrain', { q_experience: 'jamais', q_nb_planches: 101 }, true],
  ['r_perte_mensuelle', {}, false],
  ['r_perte_mensuelle', { q_employes: 2 }, true],
  ['r_salaires_lourds', { q_employes: 1 }, false],
  ['r_salaires_lourds', { q_employes: 2 }, true],
  ['r_apport_faible', { q_apport: 43 }, true],
  ['r_apport_faible', { q_apport: 44 }, false],
  ['r_remboursement_lourd', { q_apport: 0 }, false],
  ['r_remboursement_lourd', { q_apport: 0, q_duree_remboursement: 6 }, true],
  ['r_remboursement_lourd', { q_apport: 0, q_eau: 'pluie' }, true],
]);

// The counts add up from level to level. Level 1 asks 8 questions; level 2 adds 9, including the
// rent because the land is rented by default; level 3 adds inputs, land paper and repayment
// period. Salary and pump price stay hidden as long as there is no employee and no pump. Choosing
// tomatoes adds its two questions, so 17 becomes 19. Adding a question to the model, or changing a
// condition or a default it reads, means counting again here.
test.each<[Niveau, Reponses, number]>([
  [1, {}, 8],
  [2, {}, 17],
  [3, {}, 20],
  [2, TOMATES, 19],
])('au niveau %i avec %j : %i questions', (niveau, reponses, combien) => {
  expect(metier.questionsPosees(niveau, reponses)).toHaveLength(combien);
});

// Each row gives a question, a level, the answers and whether the question is asked. The pump
// price stays hidden with rain only even after a yes to the pump, since its own condition tests
// the water source again. A contribution of 433 covers the need of 432.33, so there is nothing to
// repay and no period to ask for.
metier.questions([
  ['q_loyer_terrain', 3, { q_terrain: 'site' }, true],
  ['q_loyer_terrain', 3, { q_terrain: 'famille' }, false],
  ['q_motopompe', 3, { q_eau: 'pluie' }, false],
  ['q_prix_motopompe', 3, { q_motopompe: true }, true],
  ['q_prix_motopompe', 3, { q_motopompe: true, q_eau: 'pluie' }, false],
  ['q_salaire', 3, { q_employes: 1 }, true],
  ['q_papier_terrain', 3, { q_terrain: 'cherche' }, false],
  ['q_duree_remboursement', 3, { q_apport: 433 }, false],
]);

// Default amounts as shown in dollars and in francs. The pairs fit 2 800 FC for a dollar with the
// model's arrondi_cdf of 500: 6 USD makes 16 800, shown as 17 000, and 1 USD makes 2 800, shown as
// 3 000, while 150 USD falls exactly on 420 000.
metier.montants([
  ['q_recette_planche', '6 $', '17 000 FC'],
  ['q_intrants', '1 $', '3 000 FC'],
  ['q_outillage', '150 $', '420 000 FC'],
]);

// The proposed answer follows the size profile and not just the valeur_defaut of 8 written in the
// question. 601 planches is the first size classed as 'pme', whose typical number of harvests is
// 9.
test('un grand domaine se voit proposer une récolte de plus', () => {
  expect(valeurProposee(metier.question('q_cycles'), metier.env({}))).toBe(8);
  expect(valeurProposee(metier.question('q_cycles'), metier.env({ q_nb_planches: 601 }))).toBe(9);
});

metier.planSansTrou();

// The template text of the operations section says nothing about a pump, so this instruction is
// where the writer learns of it. The expected sentences repeat the wording of consignes_ia, and
// rewording it there breaks this test.
test('la rédaction sait si une motopompe est prévue', () => {
  // The parameter bears the id of the question so that the shorthand object is directly a set of
  // answers.
  const consignes = (q_motopompe: boolean) => metier.consignes('operations', { q_motopompe });
  expect(consignes(true)).toContain('Motopompe à acheter : oui.');
  expect(consignes(false)).toContain('Motopompe à acheter : non.');
});
