/*
 * Pins the numbers and the interview behaviour that the boulangerie model must give, so that a
 * change to its prices or formulas shows up as a failed row. metierEssai wraps the model once, and
 * the tables below feed it small sets of answers: whatever a row leaves out falls back to the
 * model's own values. The later tables reuse results of the first, above all the need of 3271 and
 * the monthly profit of 139, so a change to a default price usually means recomputing several
 * tables. The free-standing tests build an env from the same wrapper and pass it to the finance
 * and interview functions.
 */
import { alertes } from '../engine/interview/alertes';
import { projection3Ans, tableauMensuel } from '../engine/finances/chiffres';
import { metierEssai } from '../../testing/metierEssai';
import { montantPourNiveau, proposerNiveau } from '../engine/interview/niveaux';
import { boulangerie } from './boulangerie';

/**
 * The 1000 given here does not enter the figures table: its first row expects part_apport 0 and
 * the whole 3271 as the amount asked for. The rows on r_apport_faible and r_remboursement_lourd
 * each set their own q_apport, so their limits do not lean on it either.
 */
const metier = metierEssai(boulangerie, {
  q_experience: '1_3_ans',
  q_apport: 1000,
});

// The first row is the base for the others. 300 loaves at 0.15 make 45 a day and 1260 over 28
// days; less 756 of variable costs and 365 of fixed ones, 139 is left. The starting cash of 1121
// equals 365 + 756, and with 2150 of equipment the need is 3271. Output follows the typical
// capacity of the size, not the loaves asked for: 800 loaves still give 300, and 801 move up to
// 800. At a loss, as with 0.12 a loaf (1008 - 756 - 365 = -113), mois_pour_rembourser is 0 rather
// than negative.
metier.chiffres([
  [
    'sans réponse',
    {},
    {
      profil_taille: 'micro',
      cout_par_pain_usd: 0.09,
      marge_par_pain_usd: 0.06,
      capacite_totale_jour: 300,
      ventes_jour_usd: 45,
      ca_mensuel_usd: 1260,
      couts_variables_mensuels_usd: 756,
      masse_salariale_usd: 100,
      charges_fixes_mensuelles_usd: 365,
      benefice_mensuel_usd: 139,
      investissement_total_usd: 2150,
      usure_materiel_mensuelle_usd: 45,
      tresorerie_demarrage_usd: 1121,
      besoin_total_usd: 3271,
      montant_demande_usd: 3271,
      part_apport: 0,
      mensualite_estimee_usd: 3271 / 12,
      mois_pour_rembourser: 3271 / 139,
    },
  ],
  ['800 pains', { q_pains_jour: 800 }, { profil_taille: 'micro', capacite_totale_jour: 300 }],
  ['801 pains', { q_pains_jour: 801 }, { profil_taille: 'petite', capacite_totale_jour: 800 }],
  ['3000 pains', { q_pains_jour: 3000 }, { profil_taille: 'petite', capacite_totale_jour: 800 }],
  [
    '3001 pains',
    { q_pains_jour: 3001 },
    { profil_taille: 'pme', capacite_totale_jour: 3000, pains_par_sac: 900 },
  ],
  ['pain à 0,12 $', { q_prix_pain: 0.12 }, { benefice_mensuel_usd: -113, mois_pour_rembourser: 0 }],
  [
    'four électrique',
    { q_type_four: 'electrique' },
    {
      cout_par_pain_usd: 0.08,
      charges_fixes_mensuelles_usd: 615,
      benefice_mensuel_usd: -27,
      mois_pour_rembourser: 0,
    },
  ],
  ['four déjà chiffré', { q_four: 900 }, { investissement_total_usd: 1850 }],
  ['local à soi', { q_local: 'proprietaire' }, { charges_fixes_mensuelles_usd: 265 }],
  ['local prêté', { q_local: 'famille', q_loyer: 80 }, { charges_fixes_mensuelles_usd: 265 }],
  ['local cherché', { q_local: 'cherche' }, { charges_fixes_mensuelles_usd: 365 }],
  ['sans employé', { q_employes: 0 }, { masse_salariale_usd: 0 }],
  [
    'pétrin et groupe achetés',
    { q_petrin: true, q_groupe: true },
    { investissement_total_usd: 4550, usure_materiel_mensuelle_usd: 88.75 },
  ],
  ['apport d’un dixième', { q_apport: 327.1 }, { part_apport: 0.1 }],
  [
    'apport complet',
    { q_apport: 3271 },
    { montant_demande_usd: 0, mensualite_estimee_usd: 0, part_apport: 1 },
  ],
  ['sur 36 mois', { q_duree_remboursement: 36 }, { mensualite_estimee_usd: 3271 / 36 }],
]);

// The amount comes from the computed env instead of being typed in, so a dearer oven or rent that
// pushes the ordinary bakery out of level 1 fails here. Level 1 is the short interview: q_loyer is
// not asked there.
test('le besoin ordinaire propose un plan de niveau 1', () => {
  expect(proposerNiveau(montantPourNiveau(metier.env({}))).niveau).toBe(1);
});

test('douze mois puis trois ans, sans ventes le premier mois', () => {
  const env = metier.env({});
  // The last argument is the opening month counted from 0, so 2 opens the bakery in March.
  const mois = tableauMensuel(boulangerie, env, 2);
  // The opening month sells nothing and buys nothing, yet the fixed costs of 365 are already due.
  expect(mois[0]).toMatchObject({ ventes: 0, achats: 0, depensesFixes: 365 });
  // The twelve months are handed on as the first year, which is skipped here because its empty
  // opening month makes it differ from the next two.
  const [, an2, an3] = projection3Ans(boulangerie, env, mois);
  for (const annee of [an2, an3]) {
    // Years two and three are full years, so the opening month no longer counts. 15057 is 1260
    // times 11.95, the sum of the seasonal coefficients, and not 1260 times 12.
    expect(annee?.ventes).toBeCloseTo(15057);
    // Purchases follow the same seasons as sales: 756 times 11.95 is 9034.2.
    expect(annee?.achats).toBeCloseTo(9034.2);
    // Fixed costs ignore the seasons: 365 times 12 is exactly 4380.
    expect(annee?.depensesFixes).toBe(4380);
  }
});

// Most rules are tried on both sides of their limit, so turning a strict comparison into an
// inclusive one breaks a row. Ovens multiply the capacity of the size: 800 loaves need three ovens
// of 300, while 801 change the size and two ovens of 800 are enough. A null q_groupe keeps
// r_four_electrique_sans_groupe quiet, since an unknown answer is not a no. An apport of 327.1 is
// exactly a tenth of 3271 and raises nothing. Over 36 months the instalment is about 91 against a
// profit of 139, which still counts as heavy.
metier.regles([
  ['r_capacite_four', { q_pains_jour: 300 }, false],
  ['r_capacite_four', { q_pains_jour: 301 }, true],
  ['r_capacite_four', { q_pains_jour: 800, q_nb_fours: 2 }, true],
  ['r_capacite_four', { q_pains_jour: 800, q_nb_fours: 3 }, false],
  ['r_capacite_four', { q_pains_jour: 801, q_nb_fours: 1 }, true],
  ['r_capacite_four', { q_pains_jour: 801, q_nb_fours: 2 }, false],
  ['r_vente_a_perte', { q_prix_pain: 0.09 }, true],
  ['r_vente_a_perte', { q_prix_pain: 0.12 }, false],
  ['r_marge_faible', { q_prix_pain: 0.12 }, false],
  ['r_marge_faible', { q_prix_pain: 0.1199 }, true],
  ['r_prix_inhabituel', { q_prix_pain: 0.0499 }, true],
  ['r_prix_inhabituel', { q_prix_pain: 0.05 }, false],
  ['r_prix_inhabituel', { q_prix_pain: 0.5 }, false],
  ['r_prix_inhabituel', { q_prix_pain: 0.5001 }, true],
  ['r_four_bon_marche', { q_four: 399 }, true],
  ['r_four_bon_marche', { q_four: 400 }, false],
  ['r_perte_mensuelle', {}, false],
  ['r_perte_mensuelle', { q_prix_pain: 0.12 }, true],
  ['r_perte_mensuelle', { q_type_four: 'electrique' }, true],
  ['r_salaires_lourds', { q_employes: 6 }, false],
  ['r_salaires_lourds', { q_employes: 7 }, true],
  ['r_mains_insuffisantes', { q_employes: 0, q_pains_jour: 600 }, false],
  ['r_mains_insuffisantes', { q_employes: 0, q_pains_jour: 601 }, true],
  ['r_mains_insuffisantes', { q_pains_jour: 1200 }, false],
  ['r_mains_insuffisantes', { q_pains_jour: 1201 }, true],
  ['r_debutant_gros_projet', { q_experience: 'jamais', q_pains_jour: 800 }, false],
  ['r_debutant_gros_projet', { q_experience: 'jamais', q_pains_jour: 801 }, true],
  ['r_four_electrique_sans_groupe', { q_type_four: 'electrique' }, true],
  ['r_four_electrique_sans_groupe', { q_type_four: 'electrique', q_groupe: null }, false],
  ['r_four_electrique_sans_groupe', { q_type_four: 'electrique', q_groupe: true }, false],
  ['r_apport_faible', { q_apport: 327 }, true],
  ['r_apport_faible', { q_apport: 327.1 }, false],
  ['r_apport_faible', { q_apport: 3271 }, false],
  ['r_remboursement_lourd', { q_apport: 0 }, true],
  ['r_remboursement_lourd', { q_apport: 0, q_duree_remboursement: 36 }, true],
  ['r_remboursement_lourd', { q_apport: 3271 }, false],
]);

// The number is the interview level, and the last value says whether the question is asked there.
// Follow-up questions depend on earlier answers: no rent for a place that is owned or lent, no
// salary without employees, no repayment period once the apport of 3271 covers the whole need, and
// no photo of a place still being looked for.
metier.questions([
  ['q_loyer', 1, {}, false],
  ['q_loyer', 2, {}, true],
  ['q_loyer', 2, { q_local: 'cherche' }, true],
  ['q_loyer', 2, { q_local: 'proprietaire' }, false],
  ['q_loyer', 2, { q_local: 'famille' }, false],
  ['q_salaire', 2, {}, true],
  ['q_salaire', 2, { q_employes: 0 }, false],
  ['q_duree_remboursement', 2, {}, false],
  ['q_duree_remboursement', 3, {}, true],
  ['q_duree_remboursement', 3, { q_apport: 3271 }, false],
  ['q_photo_local', 3, {}, true],
  ['q_photo_local', 3, { q_local: 'cherche' }, false],
]);

// Francs are worked out at 2800 to the dollar and then rounded, so 0.15 gives 420 and reads as 400
// FC.
metier.montants([
  ['q_prix_pain', '0,15 $', '400 FC'],
  ['q_four', '1 200 $', '3 360 000 FC'],
]);

// Guards against small amounts being rounded away: a cost of 0.09 must keep its cents in dollars,
// and its 252 francs read as 250.
test('un coût de quelques centimes se lit en dollars et en francs', () => {
  // A price of 0.08 is below the cost of 0.09, which sets off the sale at a loss. The test reads
  // the first alert returned, so the order of the alerts matters here.
  const [perte] = alertes(boulangerie, metier.env({ q_prix_pain: 0.08 }), 'fr', 'q_farine');
  expect(perte?.message).toContain('0,09 $ (≈ 250 FC)');
});

metier.planSansTrou();
