/*
 * Pins the figures, alerts, questions and wording that the boutiqueAlimentation model must give.
 * metierEssai wraps the model, and each table row gives a few answers and what they should lead
 * to, with the model's typical values filling the rest. Nearly everything starts from sales of 100
 * a day, a resale of 120 for 100 bought and a need of 2150, so changing one of those moves many
 * rows at once. The remaining tests call the month table, the proposed answers and the trade
 * search directly.
 */
import { tableauMensuel } from '../engine/finances/chiffres';
import { valeurProposee } from '../engine/interview/entretien';
import { metierEssai } from '../../testing/metierEssai';
import { MODELES } from '../engine/interview/modeles';
import { rechercherMetier } from '../engine/interview/recherche';
import { boutiqueAlimentation } from './boutique_alimentation';

/**
 * With an apport of 0 in these answers, a rule row that does not set q_apport borrows the whole
 * need.
 */
const metier = metierEssai(boutiqueAlimentation, { q_experience: '1_3_ans', q_apport: 0 });

/** What a month leaves when goods bought for 100 are sold for 120, and 3 % goes in bags and losses. */
const GAIN = 2800 / 6 - 84;

// In the first row, the need of 2150 is 580 of equipment, 1200 of stock, 240 for three months of
// rent in guarantee and 130 of fixed costs. The size follows the sales and changes the typical
// resale, the days of stock and the months of guarantee, but not the first stock: at 1001 a day
// the need grows only by the guarantee, from 240 to 480. For an owned place, a rent of 200
// answered earlier must be ignored. Fractions stay unrounded so that the expected values do not
// drift from the formulas.
metier.chiffres([
  [
    'sans réponse',
    {},
    {
      profil_taille: 'micro',
      taux_marge: 1 / 6,
      ca_mensuel_usd: 2800,
      achats_marchandises_mensuels_usd: 2800 / 1.2,
      frais_sur_ventes_mensuels_usd: 84,
      couts_variables_mensuels_usd: 2800 - GAIN,
      gain_sur_ventes_mensuel_usd: GAIN,
      stock_necessaire_usd: 1250,
      masse_salariale_usd: 0,
      charges_fixes_mensuelles_usd: 130,
      benefice_mensuel_usd: GAIN - 130,
      investissement_total_usd: 580,
      usure_materiel_mensuelle_usd: 140 / 12,
      garantie_loyer_usd: 240,
      tresorerie_demarrage_usd: 130,
      besoin_total_usd: 2150,
      montant_demande_usd: 2150,
      part_apport: 0,
      mensualite_estimee_usd: 2150 / 12,
      mois_pour_rembourser: 2150 / (GAIN - 130),
    },
  ],
  ['250 $ par jour', { q_ventes_jour: 250 }, { profil_taille: 'micro', revente_pour_100: 120 }],
  [
    '251 $ par jour',
    { q_ventes_jour: 251 },
    {
      profil_taille: 'petite',
      revente_pour_100: 117,
      taux_marge: 17 / 117,
      stock_necessaire_usd: (251 / 1.17) * 20,
    },
  ],
  ['1000 $ par jour', { q_ventes_jour: 1000 }, { profil_taille: 'petite' }],
  [
    '1001 $ par jour',
    { q_ventes_jour: 1001 },
    {
      profil_taille: 'pme',
      revente_pour_100: 112,
      stock_necessaire_usd: (1001 / 1.12) * 30,
      garantie_loyer_usd: 480,
      besoin_total_usd: 2390,
    },
  ],
  [
    'local à soi, après un loyer',
    { q_local: 'proprietaire', q_loyer: 200 },
    { charges_fixes_mensuelles_usd: 50, garantie_loyer_usd: 0, besoin_total_usd: 1830 },
  ],
  [
    'local cherché',
    { q_local: 'cherche' },
    { charges_fixes_mensuelles_usd: 130, garantie_loyer_usd: 240 },
  ],
  [
    'frigo acheté',
    { q_frigo: true },
    {
      investissement_total_usd: 1080,
      charges_fixes_mensuelles_usd: 155,
      usure_materiel_mensuelle_usd: 20,
      besoin_total_usd: 2675,
    },
  ],
  [
    'deux employés',
    { q_employes: 2 },
    { charges_fixes_mensuelles_usd: 270, benefice_mensuel_usd: GAIN - 270, besoin_total_usd: 2290 },
  ],
  ['revente à 108', { q_revente: 108 }, { benefice_mensuel_usd: (2800 * 8) / 108 - 84 - 130 }],
  ['apport complet', { q_apport: 2150 }, { montant_demande_usd: 0, mensualite_estimee_usd: 0 }],
]);

// The 0 opens the shop in January, so the table index is also the index in coefficients_mensuels.
test('la première année, ouverte en janvier, suit les saisons', () => {
  const mois = tableauMensuel(boutiqueAlimentation, metier.env({}), 0);
  // Nothing is sold in the opening month, and the loss is the full 130 of fixed costs.
  expect(mois[0]).toMatchObject({ ventes: 0, resultat: -130 });
  // February has a coefficient of 0.95, and 2800 times 0.95 is 2660.
  expect(mois[1]?.ventes).toBeCloseTo(2660);
  // The season scales the gain and not the fixed costs: 382.67 times 0.95, less 130, is 233.53.
  expect(mois[1]?.resultat).toBeCloseTo(233.53);
  expect(mois[11]?.ventes).toBeCloseTo(3360);
  // January's coefficient drops out of the year, leaving 11.05 of the 12. 382.67 times 11.05 is
  // 4228.47, and twelve months at 130 take off 1560.
  expect(mois[11]?.cumul).toBeCloseTo(2668.47);
});

// Limits are tried on both sides. The rent limit is 40 % of a gain of 382.67, about 153.07, so 153
// passes and 154 does not; a resale of 108 cuts the gain to about 123 and makes the usual 80 heavy
// too. A null q_employes leaves the profit unknown and the loss alert quiet, but a null rent
// changes nothing in a family place, where rent is not counted. With 1650 borrowed, six months
// cost 275 each against a profit of about 253. At a loss, r_remboursement_lourd stays quiet and
// leaves the warning to r_perte_mensuelle.
metier.regles([
  ['r_stock_trop_petit', { q_stock: 624 }, true],
  // Half of 1250 on paper; the goods needed come out a hair above it.
  ['r_stock_trop_petit', { q_stock: 625 }, true],
  ['r_stock_trop_petit', { q_stock: 626 }, false],
  ['r_stock_dort', { q_stock: 3750 }, false],
  ['r_stock_dort', { q_stock: 3751 }, true],
  ['r_revente_haute', { q_revente: 150 }, false],
  ['r_revente_haute', { q_revente: 151 }, true],
  ['r_revente_faible', { q_revente: 107 }, true],
  ['r_revente_faible', { q_revente: 108 }, false],
  ['r_ventes_inhabituelles', { q_ventes_jour: 14 }, true],
  ['r_ventes_inhabituelles', { q_ventes_jour: 15 }, false],
  ['r_ventes_inhabituelles', { q_ventes_jour: 3000 }, false],
  ['r_ventes_inhabituelles', { q_ventes_jour: 3001 }, true],
  ['r_loyer_lourd', { q_loyer: 153 }, false],
  ['r_loyer_lourd', { q_loyer: 154 }, true],
  ['r_loyer_lourd', { q_loyer: 154, q_local: 'cherche' }, true],
  ['r_loyer_lourd', { q_loyer: 154, q_local: 'famille' }, false],
  ['r_loyer_lourd', { q_revente: 108 }, true],
  ['r_credit_clients', { q_credit_clients: 'quelques_connus' }, false],
  ['r_credit_clients', { q_credit_clients: 'beaucoup' }, true],
  ['r_frigo_sans_boissons', { q_frigo: true }, false],
  ['r_frigo_sans_boissons', { q_frigo: true, q_produits: ['huile'] }, true],
  ['r_frigo_sans_boissons', { q_produits: ['huile'] }, false],
  ['r_perte_mensuelle', {}, false],
  ['r_perte_mensuelle', { q_revente: 108 }, true],
  ['r_perte_mensuelle', { q_revente: 108, q_employes: null }, false],
  ['r_perte_mensuelle', { q_revente: 102, q_local: 'famille', q_loyer: null }, true],
  ['r_debutant_gros_projet', { q_experience: 'jamais', q_stock: 3000 }, false],
  ['r_debutant_gros_projet', { q_experience: 'jamais', q_stock: 3001 }, true],
  ['r_apport_faible', { q_apport: 214 }, true],
  ['r_apport_faible', { q_apport: 215 }, false],
  ['r_apport_faible', { q_apport: 2150 }, false],
  ['r_remboursement_lourd', { q_apport: 500 }, false],
  ['r_remboursement_lourd', { q_apport: 500, q_duree_remboursement: 6 }, true],
  ['r_remboursement_lourd', { q_duree_remboursement: 6, q_loyer: 400 }, false],
]);

test('une perte se lit avec son signe', () => {
  // The alert is looked up by its rule id, so other alerts raised by the same rent, such as the
  // one on heavy rent, do not disturb the test.
  const perte = metier
    .alertes({ q_loyer: 400 })
    .find(({ regle }) => regle.id === 'r_perte_mensuelle');
  // Francs come from the unrounded loss: -67.33 times 2800 is about -188 533, rounded to the
  // nearest 50. Starting from the displayed -67 would give -187 600.
  expect(perte?.message).toContain('-67 $ (≈ -188 550 FC)');
});

// q_salaire is hidden by default because the model starts with no employees, unlike the bakery.
// The repayment period is still asked when a single dollar remains to borrow, at 2149, and goes
// away at 2150.
metier.questions([
  ['q_loyer', 2, {}, true],
  ['q_loyer', 2, { q_local: 'cherche' }, true],
  ['q_loyer', 2, { q_local: 'famille' }, false],
  ['q_salaire', 2, {}, false],
  ['q_salaire', 2, { q_employes: 1 }, true],
  ['q_duree_remboursement', 3, { q_apport: 2149 }, true],
  ['q_duree_remboursement', 3, { q_apport: 2150 }, false],
  ['q_photo_local', 3, {}, true],
  ['q_photo_local', 3, { q_local: 'cherche' }, false],
]);

// The space before and the full stop after 120 are part of the expected text: they show that no
// currency sign was put next to the number.
metier.montants([
  ['q_stock', '1 200 $', '3 360 000 FC'],
  ['q_loyer', '80 $', '224 000 FC'],
  // For 100 bought, in any currency.
  ['q_revente', ' 120.', ' 120.'],
]);

// The question itself carries 120 as its default, but sales of 251 a day move the shop to the
// petite size, whose typical resale is 117. The proposed value must follow the size, or the person
// would be offered a figure that the calculations do not use.
test('la revente proposée suit la taille de la boutique', () => {
  const env = metier.env({ q_ventes_jour: 251 });
  expect(valeurProposee(metier.question('q_revente'), env)).toBe(117);
});

metier.planSansTrou();

// The search runs over the whole MODELES list, so another trade that takes the same keyword can
// change the result without any change to this model.
test('« alimentation » montre ce métier en premier', () => {
  expect(rechercherMetier(MODELES, 'alimentation')[0]?.id).toBe('boutique_alimentation');
});
