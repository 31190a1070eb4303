/*
 * Pins the sums, alerts, questions and texts of the sewing workshop to worked numbers. One
 * `metier`, built on the real data, serves nearly all the tests: a row gives the answers that
 * differ from the starting case, then what must come out. Many rules are tried on both sides of
 * their limit, so a changed default price or cost in the data can move several tables at once.
 */
import { tableauMensuel } from '../engine/finances/chiffres';
import { metierEssai } from '../../testing/metierEssai';
import { MODELES } from '../engine/interview/modeles';
import { rechercherMetier } from '../engine/interview/recherche';
import { atelierCouture } from './atelier_couture';
import type { CleSectionMetier } from './schema';

/**
 * The 100 of `q_apport` does not enter the first row of figures below: with no answers, it borrows
 * the whole 695.2 and has a share of 0.
 */
const metier = metierEssai(atelierCouture, {
  q_experience: '1_3_ans',
  q_apport: 100,
});

// In the first row, 43 pieces at 6 $ make 258 and 5 uniforms at 9 $ make 45, so 303 comes in. Less
// 46.2 of variable costs and 75 of fixed ones, 181.8 is left. The need is 400 of equipment and
// 295.2 to start with, itself 174 of cloth + 46.2 + 75. Wear is written as each price over its
// years, then over twelve months. The rows at 25 and 26, then 100 and 101, stand on the borders of
// `profil_taille`, where the uniforms in a year also jump, from 60 to 400 to 3000.
metier.chiffres([
  [
    'sans réponse',
    {},
    {
      profil_taille: 'micro',
      pieces_mois: 43,
      uniformes_mois_moyen: 5,
      uniformes_mois_rentree: 20,
      personnes_qui_cousent: 1,
      capacite_mois: 78,
      charge_mois_rentree: 63,
      cout_uniforme_usd: 5.8,
      marge_uniforme_usd: 3.2,
      ventes_facon_mois: 258,
      ventes_uniformes_mois: 45,
      ca_mensuel_usd: 303,
      couts_variables_mensuels_usd: 46.2,
      masse_salariale_usd: 0,
      charges_fixes_mensuelles_usd: 75,
      benefice_mensuel_usd: 181.8,
      investissement_total_usd: 400,
      usure_materiel_mensuelle_usd: (180 / 5 + 120 / 2 + 100 / 3) / 12,
      stock_tissu_rentree_usd: 174,
      tresorerie_demarrage_usd: 295.2,
      besoin_total_usd: 695.2,
      montant_demande_usd: 695.2,
      part_apport: 0,
      mensualite_estimee_usd: 695.2 / 12,
      mois_pour_rembourser: 695.2 / 181.8,
    },
  ],
  [
    '25 habits par semaine',
    { q_pieces_semaine: 25 },
    {
      profil_taille: 'micro',
      uniformes_par_an: 60,
      ca_mensuel_usd: 690,
      charge_mois_rentree: 127.5,
    },
  ],
  [
    '26 habits par semaine',
    { q_pieces_semaine: 26 },
    {
      profil_taille: 'petite',
      uniformes_par_an: 400,
      ca_mensuel_usd: 970.8,
      stock_tissu_rentree_usd: 1160,
      besoin_total_usd: 1873.0533333,
    },
  ],
  ['100 habits par semaine', { q_pieces_semaine: 100 }, { profil_taille: 'petite' }],
  [
    '101 habits par semaine',
    { q_pieces_semaine: 101 },
    {
      profil_taille: 'pme',
      uniformes_par_an: 3000,
      capacite_mois: 208,
      ca_mensuel_usd: 4855.8,
      stock_tissu_rentree_usd: 8700,
      besoin_total_usd: 10798.72,
    },
  ],
  ['deux machines sans aide', { q_nb_machines: 2 }, { capacite_mois: 78 }],
  ['deux machines à deux', { q_nb_machines: 2, q_employes: 1 }, { capacite_mois: 156 }],
  ['façon à 1 $', { q_prix_facon: 1 }, { ca_mensuel_usd: 88, benefice_mensuel_usd: -33.2 }],
  ['trois salaires', { q_employes: 3 }, { masse_salariale_usd: 210, benefice_mensuel_usd: -28.2 }],
  ['local en famille', { q_local: 'famille' }, { charges_fixes_mensuelles_usd: 35, loyer: 40 }],
  ['local à soi', { q_local: 'proprietaire', q_loyer: 90 }, { charges_fixes_mensuelles_usd: 35 }],
  ['local cherché', { q_local: 'cherche' }, { charges_fixes_mensuelles_usd: 75 }],
  ['machines électriques', { q_type_machine: 'electrique' }, { charges_fixes_mensuelles_usd: 100 }],
  [
    'les deux sortes de machines, et un groupe',
    { q_type_machine: 'les_deux', q_groupe: true },
    {
      charges_fixes_mensuelles_usd: 100,
      investissement_total_usd: 650,
      usure_materiel_mensuelle_usd: (180 / 5 + 250 / 3 + 120 / 2 + 100 / 3) / 12,
    },
  ],
  [
    'retour à la pédale après un groupe',
    { q_type_machine: 'pedale', q_groupe: true },
    { charges_fixes_mensuelles_usd: 75, investissement_total_usd: 400 },
  ],
  ['surjeteuse achetée', { q_surjeteuse: true }, { investissement_total_usd: 700 }],
  [
    'sans uniformes, après en avoir compté',
    { q_uniformes: false, q_nb_uniformes: 200 },
    {
      ca_mensuel_usd: 258,
      couts_variables_mensuels_usd: 17.2,
      stock_tissu_rentree_usd: 0,
      tresorerie_demarrage_usd: 92.2,
      besoin_total_usd: 492.2,
    },
  ],
  ['apport complet', { q_apport: 696 }, { montant_demande_usd: 0, mensualite_estimee_usd: 0 }],
]);

// The fixed costs of 75 run from the first month, while the 303 of sales come only with the
// second.
test("l'atelier ne vend rien le premier mois", () => {
  const [premier, deuxieme] = tableauMensuel(atelierCouture, metier.env({}), 2);
  expect(premier).toMatchObject({ ventes: 0, achats: 0, depensesFixes: 75 });
  expect(deuxieme?.ventes).toBeCloseTo(303);
});

// These limits follow from the figures above. At 13 pieces a week, 55.9 a month and 20 uniforms
// make 75.9, within the capacity of 78; at 14 they make 80.2. A uniform costs 5.8: sold at 7.73 it
// leaves 1.93, just under a quarter of its price, and at 7.74 just over. Two wages of 70 leave a
// profit of 41.8, and a third turns it into a loss of 28.2. Where an answer that the rule needs is
// null, it stays silent, even if the others would set it off.
metier.regles([
  ['r_capacite_rentree', { q_pieces_semaine: 13 }, false],
  ['r_capacite_rentree', { q_pieces_semaine: 14 }, true],
  ['r_capacite_rentree', { q_pieces_semaine: 14, q_uniformes: false }, false],
  ['r_prix_facon_inhabituel', { q_prix_facon: 1.49 }, true],
  ['r_prix_facon_inhabituel', { q_prix_facon: 1.5 }, false],
  ['r_prix_facon_inhabituel', { q_prix_facon: 30 }, false],
  ['r_prix_facon_inhabituel', { q_prix_facon: 30.01 }, true],
  ['r_uniforme_a_perte', { q_prix_uniforme: 5.8 }, true],
  ['r_uniforme_a_perte', { q_prix_uniforme: 5.8, q_tissu_uniforme: null }, false],
  ['r_uniforme_a_perte', { q_prix_uniforme: 5.8, q_uniformes: false }, false],
  ['r_uniforme_a_perte', { q_prix_uniforme: 5.81 }, false],
  ['r_uniforme_marge_faible', { q_prix_uniforme: 5.8 }, false],
  ['r_uniforme_marge_faible', { q_prix_uniforme: 5.81 }, true],
  ['r_uniforme_marge_faible', { q_prix_uniforme: 7.73 }, true],
  ['r_uniforme_marge_faible', { q_prix_uniforme: 7.74 }, false],
  ['r_machine_bon_marche', { q_machine: 69.99 }, true],
  ['r_machine_bon_marche', { q_machine: 70 }, false],
  ['r_electrique_sans_groupe', { q_type_machine: 'les_deux' }, true],
  ['r_electrique_sans_groupe', { q_type_machine: 'electrique', q_groupe: null }, false],
  ['r_electrique_sans_groupe', { q_type_machine: 'electrique', q_groupe: true }, false],
  ['r_machines_sans_bras', { q_nb_machines: 2 }, false],
  ['r_machines_sans_bras', { q_nb_machines: 3 }, true],
  ['r_perte_mensuelle', { q_employes: 2 }, false],
  ['r_perte_mensuelle', { q_employes: 3 }, true],
  ['r_perte_mensuelle', { q_prix_facon: 1, q_employes: null }, false],
  ['r_salaires_lourds', { q_employes: 2 }, false],
  ['r_salaires_lourds', { q_employes: 3 }, true],
  ['r_debutant_gros_uniformes', { q_experience: 'jamais', q_nb_uniformes: 100 }, false],
  ['r_debutant_gros_uniformes', { q_experience: 'jamais', q_nb_uniformes: 101 }, true],
  ['r_apport_faible', { q_apport: 69 }, true],
  ['r_apport_faible', { q_apport: 70 }, false],
  ['r_remboursement_lourd', { q_apport: 0 }, false],
  ['r_remboursement_lourd', { q_apport: 0, q_duree_remboursement: 6 }, true],
  ['r_remboursement_lourd', { q_apport: 0, q_employes: 2 }, true],
]);

test('une perte se lit avec son signe, en francs ronds', () => {
  const perte = metier
    .alertes({ q_prix_facon: 1 })
    .find(({ regle }) => regle.id === 'r_perte_mensuelle');
  // The loss is 33.2 $, and at 2 800 francs to the dollar that is 92 960, shown as 93 000. Francs
  // converted from the rounded 33 would be 92 400 and read 92 000.
  expect(perte?.message).toContain('-33 $ (≈ -93 000 FC)');
});

// The last two rows stand on either side of the need of 695.2: 695 leaves 0.2 to borrow, so the
// length of the loan is asked, and 696 leaves nothing. An answer given before its question was
// hidden must not count either: above, 200 uniforms with `q_uniformes` false give no stock of
// cloth.
metier.questions([
  ['q_nb_uniformes', 2, {}, true],
  ['q_nb_uniformes', 2, { q_uniformes: false }, false],
  ['q_loyer', 2, { q_local: 'cherche' }, true],
  ['q_loyer', 2, { q_local: 'famille' }, false],
  ['q_salaire', 2, {}, false],
  ['q_salaire', 2, { q_employes: 1 }, true],
  ['q_groupe', 3, {}, false],
  ['q_groupe', 3, { q_type_machine: 'les_deux' }, true],
  ['q_duree_remboursement', 3, { q_apport: 695 }, true],
  ['q_duree_remboursement', 3, { q_apport: 696 }, false],
]);

// 180 × 2 800 is 504 000 as it stands, but 6 × 2 800 is 16 800 and reads 17 000: francs are shown
// to the nearest thousand.
metier.montants([
  ['q_prix_facon', '6 $', '17 000 FC'],
  ['q_machine', '180 $', '504 000 FC'],
]);

metier.planSansTrou();

test.each<CleSectionMetier>(['marche', 'commercial'])(
  '%s : la rédaction sait si des uniformes sont prévus',
  (cle) => {
    // A no must be written out as well as a yes, since silence would leave open whether uniforms
    // are planned.
    const consignes = (q_uniformes: boolean) => metier.consignes(cle, { q_uniformes });
    expect(consignes(true)).toContain('Uniformes scolaires prévus : oui.');
    expect(consignes(false)).toContain('Uniformes scolaires prévus : non.');
  },
);

test('on trouve ce métier, et lui seul, en cherchant « couture »', () => {
  // The whole list is compared, so the test also fails when another trade begins to answer to the
  // same word.
  expect(rechercherMetier(MODELES, 'couture').map(({ id }) => id)).toEqual(['atelier_couture']);
});
