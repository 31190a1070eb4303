/*
 * Pins down the cosmetics trade `venteCosmetiques` with worked numbers: its derived amounts,
 * warning thresholds, conditional questions, currency display and plan wording. One harness,
 * `metier`, holds the trade and two preset answers, and the tables and tests hand it only the
 * answers that differ. The amounts build on one another, so changing a default price, stock or
 * cost in the trade moves expectations in several tables at once. Two tests leave the harness to
 * call the monthly table, the projection and the proposed value directly.
 */
import { projection3Ans, tableauMensuel } from '../engine/finances/chiffres';
import { valeurProposee } from '../engine/interview/entretien';
import { metierEssai } from '../../testing/metierEssai';
import { venteCosmetiques } from './vente_cosmetiques';

/**
 * With `q_apport` at 0 the amount requested equals the whole need, unless a case overrides it.
 */
const metier = metierEssai(venteCosmetiques, { q_experience: '1_3_ans', q_apport: 0 });

// The first case is the baseline for the others. Sales of 35 a day over 26 days give 910, and a
// gain of 3 in 13 leaves 210. Variable costs are 700 of goods plus 3% of sales, 727.3, so 910 -
// 727.3 - 69 leaves 113.7. Equipment wear is not deducted there. The need is 400 of stock + 110 of
// equipment + 69 of fixed costs = 579, or 48.25 a month over 12 months. A rent answered before
// switching to `ambulant` must not count: fixed costs stay at 36, as at home.
metier.chiffres([
  [
    'sans réponse',
    {},
    {
      profil_taille: 'micro',
      utilise_en_ligne: false,
      gain_pour_10: 3,
      part_achat_dans_prix: 10 / 13,
      taux_marge: 3 / 13,
      achats_jour_usd: 350 / 13,
      jours_de_stock: 5200 / 350,
      clientes_par_jour: 35 / 3,
      ca_mensuel_usd: 910,
      marge_mensuelle_usd: 210,
      couts_variables_mensuels_usd: 727.3,
      masse_salariale_usd: 0,
      charges_fixes_mensuelles_usd: 69,
      benefice_mensuel_usd: 113.7,
      investissement_total_usd: 110,
      usure_materiel_mensuelle_usd: 55 / 12,
      argent_chez_clientes_usd: 0,
      tresorerie_demarrage_usd: 69,
      besoin_total_usd: 579,
      montant_demande_usd: 579,
      part_apport: 0,
      mensualite_estimee_usd: 48.25,
      mois_pour_rembourser: 579 / 113.7,
    },
  ],
  ['80 $ par jour', { q_ventes_jour: 80 }, { profil_taille: 'micro', prix_revente_pour_10: 13 }],
  [
    '80,01 $ par jour',
    { q_ventes_jour: 80.01 },
    { profil_taille: 'petite', prix_revente_pour_10: 12.5, stock_initial: 400 },
  ],
  ['400 $ par jour', { q_ventes_jour: 400 }, { profil_taille: 'petite' }],
  [
    '400,01 $ par jour',
    { q_ventes_jour: 400.01 },
    { profil_taille: 'pme', prix_revente_pour_10: 12, jours_ventes_a_credit: 10 },
  ],
  [
    'une boutique',
    { q_lieu_vente: 'boutique' },
    { charges_fixes_mensuelles_usd: 76, investissement_total_usd: 430, besoin_total_usd: 906 },
  ],
  [
    'en marchant, après avoir payé une place',
    { q_lieu_vente: 'ambulant', q_loyer_place: 90 },
    { charges_fixes_mensuelles_usd: 36, investissement_total_usd: 110, besoin_total_usd: 546 },
  ],
  [
    'à la maison',
    { q_lieu_vente: 'maison' },
    { charges_fixes_mensuelles_usd: 36, investissement_total_usd: 30, besoin_total_usd: 466 },
  ],
  [
    'seulement en ligne',
    { q_lieu_vente: 'en_ligne' },
    {
      utilise_en_ligne: true,
      charges_fixes_mensuelles_usd: 61,
      investissement_total_usd: 150,
      besoin_total_usd: 611,
    },
  ],
  [
    'un étal, et aussi en ligne',
    { q_en_ligne: true },
    {
      charges_fixes_mensuelles_usd: 94,
      investissement_total_usd: 230,
      usure_materiel_mensuelle_usd: 55 / 12 + 5,
    },
  ],
  [
    'vente à crédit',
    { q_credit: true },
    { argent_chez_clientes_usd: 175, besoin_total_usd: 754, benefice_mensuel_usd: 113.7 },
  ],
  [
    'vente à crédit d’un grossiste',
    { q_credit: true, q_ventes_jour: 500 },
    { argent_chez_clientes_usd: 5000 },
  ],
  [
    'apport plus grand que le besoin',
    { q_apport: 600 },
    { montant_demande_usd: 0, mensualite_estimee_usd: 0 },
  ],
]);

test('les ventes commencent tout de suite et suivent les saisons', () => {
  const env = metier.env({});
  const mois = tableauMensuel(venteCosmetiques, env, 0);
  // The first month already carries its seasonal factor: 910 × 0.9 = 819.
  expect(mois[0]?.ventes).toBeCloseTo(819);
  // The projection takes the monthly table as input, so `mois` has to be built first from the same
  // `env`.
  const [, an2] = projection3Ans(venteCosmetiques, env, mois);
  expect(an2?.ventes).toBeCloseTo(10965.5);
  // Margin less the 3% costs, 10965.5 × (3/13 - 0.03) = 2201.535, minus 12 × 69 of fixed costs.
  // Neither wear nor loan repayments enter this result.
  expect(an2?.resultat).toBeCloseTo(1373.535);
});

/** 20 dollars of goods to buy back every day. */
const VINGT = { q_ventes_jour: 32, q_revente: 16 };
/** 260 dollars left on the month's sales. */
const MARGE = { q_ventes_jour: 20, q_revente: 20, q_employes: 1 };

// Cases sit on both sides of a limit to fix whether it is inclusive. With `VINGT`, 140 of stock
// lasts exactly 7 days and 1200 lasts 60, and neither triggers. With `MARGE`, wages may reach half
// of 260. A null rent silences the loss rule at a stall, but not at home, where rent isn't asked.
// A shop repays 75.5 a month out of 106.7, about 71%, which triggers; over 18 months it is about
// 47%, which does not.
metier.regles([
  ['r_revente_a_perte', { q_revente: 10 }, true],
  ['r_revente_a_perte', { q_revente: 10.01 }, false],
  ['r_gain_faible', { q_revente: 10 }, false],
  ['r_gain_faible', { q_revente: 10.01 }, true],
  ['r_gain_faible', { q_revente: 11.49 }, true],
  ['r_gain_faible', { q_revente: 11.5 }, false],
  ['r_gain_tres_haut', { q_revente: 20 }, false],
  ['r_gain_tres_haut', { q_revente: 20.01 }, true],
  ['r_ventes_inhabituelles', { q_ventes_jour: 2.99 }, true],
  ['r_ventes_inhabituelles', { q_ventes_jour: 3 }, false],
  ['r_ventes_inhabituelles', { q_ventes_jour: 500 }, false],
  ['r_ventes_inhabituelles', { q_ventes_jour: 500.01 }, true],
  ['r_stock_trop_petit', { ...VINGT, q_stock: 139 }, true],
  ['r_stock_trop_petit', { ...VINGT, q_stock: 140 }, false],
  ['r_stock_trop_gros', { ...VINGT, q_stock: 1200 }, false],
  ['r_stock_trop_gros', { ...VINGT, q_stock: 1201 }, true],
  ['r_voyage_petit_stock', { q_lieu_achat: 'voyage', q_stock: 1499 }, true],
  ['r_voyage_petit_stock', { q_lieu_achat: 'voyage', q_stock: 1500 }, false],
  ['r_voyage_petit_stock', {}, false],
  ['r_perte_mensuelle', {}, false],
  ['r_perte_mensuelle', { q_employes: 2 }, true],
  ['r_perte_mensuelle', { q_employes: 2, q_loyer_place: null }, false],
  ['r_perte_mensuelle', { q_employes: 3, q_loyer_place: null, q_lieu_vente: 'maison' }, true],
  ['r_salaires_lourds', { ...MARGE, q_salaire: 130 }, false],
  ['r_salaires_lourds', { ...MARGE, q_salaire: 131 }, true],
  ['r_salaires_lourds', { q_employes: 2 }, true],
  ['r_salaires_lourds', { q_revente: 9, q_employes: 1 }, true],
  // Goods sold at a loss leave less than the wages of nobody.
  ['r_salaires_lourds', { q_revente: 9 }, false],
  ['r_credit_clientes', {}, false],
  ['r_credit_clientes', { q_credit: true }, true],
  ['r_apport_faible', { q_apport: 57 }, true],
  ['r_apport_faible', { q_apport: 58 }, false],
  ['r_remboursement_lourd', {}, false],
  ['r_remboursement_lourd', { q_duree_remboursement: 6 }, true],
  ['r_remboursement_lourd', { q_lieu_vente: 'boutique' }, true],
  ['r_remboursement_lourd', { q_lieu_vente: 'boutique', q_duree_remboursement: 18 }, false],
]);

// The repayment period depends on a computed amount, not on another answer alone: a contribution
// of 578 leaves 1 to borrow out of 579, while 579 leaves nothing to repay.
metier.questions([
  ['q_loyer_place', 2, {}, true],
  ['q_loyer_place', 2, { q_lieu_vente: 'boutique' }, true],
  ['q_loyer_place', 2, { q_lieu_vente: 'maison' }, false],
  ['q_en_ligne', 2, { q_lieu_vente: 'maison' }, true],
  ['q_en_ligne', 2, { q_lieu_vente: 'en_ligne' }, false],
  ['q_salaire', 2, {}, false],
  ['q_salaire', 2, { q_employes: 1 }, true],
  ['q_duree_remboursement', 3, { q_apport: 578 }, true],
  ['q_duree_remboursement', 3, { q_apport: 579 }, false],
]);

// The three pairs share one rate, 2800 FC to the dollar, so a new rate changes them all.
metier.montants([
  ['q_stock', '400 $', '1 120 000 FC'],
  ['q_loyer_place', '25 $', '70 000 FC'],
  ['q_salaire', '60 $', '168 000 FC'],
]);

test('la revente proposée suit la taille du commerce', () => {
  const env = metier.env({ q_ventes_jour: 80.01 });
  // 80.01 is just past the `micro` limit, so the proposal must be the 12.5 of `petite` and not 13.
  expect(valeurProposee(metier.question('q_revente'), env)).toBe(12.5);
});

test('chaque question donne son nom à un même code', () => {
  // `marche` is a code in both questions, so a label lookup by code alone would mix up the place
  // of purchase and the customers.
  const reponses = { q_lieu_achat: 'marche', q_clients: ['marche', 'en_ligne'] };
  expect(metier.section('operations', reponses)).toContain('Au grand marché');
  expect(metier.section('marche', reponses)).toContain('Clients du marché, Clients sur WhatsApp');
});

test('éclaircir la peau n’est jamais un atout, et les produits interdits sont un risque', () => {
  // `as const` keeps the keys as literal types instead of widening them to `string`.
  for (const cle of ['resume', 'marche', 'commercial'] as const) {
    expect(metier.consignes(cle, {})).toContain('éclaircit la peau');
  }
  expect(metier.section('risques', {})).toContain('interdits');
  expect(metier.consignes('risques', {})).toContain('interdits');
});

metier.planSansTrou();
