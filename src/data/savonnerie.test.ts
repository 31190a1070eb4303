/*
 * Checks the soap-making trade definition by running the interview and finance code on it and
 * comparing results with figures worked out by hand. One shared `metier` helper, built from the
 * definition, serves the tables of figures, alerts, question visibility and displayed amounts, so
 * a row names only the answers it varies. The remaining tests call the engine directly for the
 * monthly table, alerts, suggested values and trade search. Many cases sit in pairs on either side
 * of a limit, so changing a default price, cost or size in the definition moves several
 * expectations at once.
 */
import { alertes } from '../engine/interview/alertes';
import { tableauMensuel } from '../engine/finances/chiffres';
import { valeurProposee } from '../engine/interview/entretien';
import { metierEssai } from '../../testing/metierEssai';
import { MODELES } from '../engine/interview/modeles';
import { rechercherMetier } from '../engine/interview/recherche';
import { savonnerie } from './savonnerie';

const metier = metierEssai(savonnerie, {
  q_experience: '1_3_ans',
  q_apport: 0,
  q_protection: true,
});

// The first row is the base the others depart from: 900 pieces a week × 4.3 = 3870 a month, sold
// at 0.50 for 1935. Wages of 90 are already inside the fixed charges of 220, so profit is 1935 −
// 1412.98 − 220 = 302.02; equipment wear is not deducted. Starting cash is half a month of costs,
// (1412.98 + 220) / 2 = 816.49, added to the 940 investment. At a price of 0.36 the profit turns
// negative and the payback period is expected to be 0, not a negative number.
metier.chiffres([
  [
    'sans réponse',
    {},
    {
      profil_taille: 'micro',
      morceaux_par_mois: 3870,
      bidons_huile_mois: 43,
      cuissons_mois: 8.6,
      capacite_moules_mois: 4500,
      cout_soude_par_morceau_usd: 4.16 / 90,
      cout_par_morceau_usd: 32.86 / 90,
      marge_par_morceau_usd: 12.14 / 90,
      ca_mensuel_usd: 1935,
      couts_variables_mensuels_usd: 1412.98,
      masse_salariale_usd: 90,
      charges_fixes_mensuelles_usd: 220,
      benefice_mensuel_usd: 302.02,
      investissement_total_usd: 940,
      usure_materiel_mensuelle_usd:
        (250 / 4 + 180 / 2 + 60 / 2 + 80 / 3 + 80 / 2 + 40 + 250 / 5) / 12,
      tresorerie_demarrage_usd: 816.49,
      besoin_total_usd: 1756.49,
      montant_demande_usd: 1756.49,
      part_apport: 0,
      mensualite_estimee_usd: 1756.49 / 12,
      mois_pour_rembourser: 1756.49 / 302.02,
    },
  ],
  ['2000 morceaux', { q_morceaux_semaine: 2000 }, { profil_taille: 'micro' }],
  [
    '2001 morceaux',
    { q_morceaux_semaine: 2001 },
    {
      profil_taille: 'petite',
      capacite_moules_mois: 18000,
      cuissons_max_mois: 20,
      investissement_total_usd: 1480,
    },
  ],
  [
    '2001 morceaux et 15 moules',
    { q_morceaux_semaine: 2001, q_moules: 15 },
    { capacite_moules_mois: 4500, investissement_total_usd: 940 },
  ],
  ['8000 morceaux', { q_morceaux_semaine: 8000 }, { profil_taille: 'petite' }],
  [
    '8001 morceaux',
    { q_morceaux_semaine: 8001 },
    {
      profil_taille: 'pme',
      capacite_moules_mois: 120000,
      bidons_par_cuisson: 50,
      investissement_total_usd: 3760,
    },
  ],
  [
    'morceau à 0,36 $',
    { q_prix_morceau: 0.36 },
    { benefice_mensuel_usd: -239.78, mois_pour_rembourser: 0 },
  ],
  ['huile à 45 $', { q_huile: 45 }, { cout_par_morceau_usd: 51.86 / 90 }],
  ['quatre employés', { q_employes: 4 }, { benefice_mensuel_usd: 32.02 }],
  ['sans employé', { q_employes: 0 }, { charges_fixes_mensuelles_usd: 130 }],
  ['local à soi', { q_local: 'proprietaire' }, { charges_fixes_mensuelles_usd: 170 }],
  ['local prêté', { q_local: 'famille', q_loyer: 90 }, { charges_fixes_mensuelles_usd: 170 }],
  ['local cherché', { q_local: 'cherche' }, { charges_fixes_mensuelles_usd: 220 }],
  ['apport complet', { q_apport: 1757 }, { montant_demande_usd: 0, mensualite_estimee_usd: 0 }],
]);

test('un demi-mois de démarrage laisse le premier mois sans ventes', () => {
  // Two months are enough to see the switch from the idle start to normal trading.
  const [premier, deuxieme] = tableauMensuel(savonnerie, metier.env({}), 2);
  // Fixed costs run from the first month even though nothing is bought or sold, which is why
  // starting cash must cover them.
  expect(premier).toMatchObject({ ventes: 0, achats: 0, depensesFixes: 220 });
  expect(deuxieme?.ventes).toBeCloseTo(1935);
});

// Neighbouring rows pin each limit. For moulds, 1046 × 4.3 = 4497.8 fits the 4500 monthly capacity
// and 1047 × 4.3 = 4502.1 does not. Unit cost is 32.86 / 90 ≈ 0.36511, so 0.3651 sells at a loss
// while 0.3652 only has a thin margin; the two alerts never overlap in these rows. The thin-margin
// alert stops near 0.36511 / 0.8 ≈ 0.4564. A null rent silences the loss alert, except when the
// premises are lent by family and no rent is counted.
metier.regles([
  ['r_capacite_moules', { q_morceaux_semaine: 1046 }, false],
  ['r_capacite_moules', { q_morceaux_semaine: 1047 }, true],
  ['r_capacite_moules', { q_morceaux_semaine: 2001 }, true],
  ['r_capacite_moules', { q_morceaux_semaine: 2001, q_moules: 60 }, false],
  ['r_trop_de_cuissons', { q_morceaux_semaine: 1255 }, false],
  ['r_trop_de_cuissons', { q_morceaux_semaine: 1256 }, true],
  ['r_trop_de_cuissons', { q_morceaux_semaine: 2001 }, false],
  ['r_trop_de_cuissons', { q_morceaux_semaine: 8000 }, true],
  ['r_trop_de_cuissons', { q_morceaux_semaine: 8001 }, false],
  ['r_vente_a_perte', { q_prix_morceau: 0.3651 }, true],
  ['r_vente_a_perte', { q_prix_morceau: 0.3652 }, false],
  ['r_vente_a_perte', { q_huile: 45 }, true],
  ['r_marge_faible', { q_prix_morceau: 0.3651 }, false],
  ['r_marge_faible', { q_prix_morceau: 0.3652 }, true],
  ['r_marge_faible', { q_prix_morceau: 0.4563 }, true],
  ['r_marge_faible', { q_prix_morceau: 0.4564 }, false],
  ['r_prix_inhabituel', { q_prix_morceau: 0.09 }, true],
  ['r_prix_inhabituel', { q_prix_morceau: 0.1 }, false],
  ['r_prix_inhabituel', { q_prix_morceau: 1.5 }, false],
  ['r_prix_inhabituel', { q_prix_morceau: 1.51 }, true],
  ['r_huile_inhabituelle', { q_huile: 11.99 }, true],
  ['r_huile_inhabituelle', { q_huile: 12 }, false],
  ['r_huile_inhabituelle', { q_huile: 45 }, false],
  ['r_huile_inhabituelle', { q_huile: 45.01 }, true],
  ['r_sans_protection', {}, false],
  ['r_sans_protection', { q_protection: false }, true],
  ['r_perte_mensuelle', { q_employes: 4 }, false],
  ['r_perte_mensuelle', { q_employes: 5 }, true],
  ['r_perte_mensuelle', { q_employes: 5, q_loyer: null }, false],
  ['r_perte_mensuelle', { q_employes: 6, q_loyer: null, q_local: 'famille' }, true],
  ['r_salaires_lourds', { q_employes: 7 }, false],
  ['r_salaires_lourds', { q_employes: 8 }, true],
  ['r_debutant_gros_projet', { q_experience: 'jamais', q_morceaux_semaine: 2000 }, false],
  ['r_debutant_gros_projet', { q_experience: 'jamais', q_morceaux_semaine: 2001 }, true],
  ['r_apport_faible', { q_apport: 175 }, true],
  ['r_apport_faible', { q_apport: 176 }, false],
  ['r_remboursement_lourd', {}, false],
  ['r_remboursement_lourd', { q_duree_remboursement: 6 }, true],
  ['r_remboursement_lourd', { q_prix_morceau: 0.45 }, true],
]);

test('sans réponse sur les protections, la règle de la soude se tait', () => {
  const montrees = alertes(savonnerie, metier.env({}), 'fr').map(({ regle }) => regle.id);
  // Exact equality also fails if any further alert appears, so an unanswered protection question
  // must stay distinct from an explicit `false`, which does raise the alert.
  expect(montrees).toEqual(['r_apport_faible']);
});

// A question disappears once another answer makes it pointless. With 1756 of own money, 0.49 of
// the 1756.49 needed is still to be borrowed, so the repayment period is asked; with 1757 nothing
// is left to repay.
metier.questions([
  ['q_loyer', 2, {}, true],
  ['q_loyer', 2, { q_local: 'cherche' }, true],
  ['q_loyer', 2, { q_local: 'famille' }, false],
  ['q_salaire', 2, {}, true],
  ['q_salaire', 2, { q_employes: 0 }, false],
  ['q_duree_remboursement', 3, { q_apport: 1756 }, true],
  ['q_duree_remboursement', 3, { q_apport: 1757 }, false],
  ['q_photo_savon', 3, { q_local: 'cherche' }, true],
]);

// Both pairs imply 2800 FC to the dollar: 0.50 × 2800 = 1400.
metier.montants([
  ['q_prix_morceau', '0,50 $', '1 400 FC'],
  ['q_marmite', '250 $', '700 000 FC'],
]);

// One volume per size band: 900 is `micro`, 4000 `petite` and 20000 `pme`, since the bands end at
// 2000 and 8000.
test.each([
  [900, 15],
  [4000, 60],
  [20000, 250],
])('pour %i morceaux par semaine, on propose %i moules', (q_morceaux_semaine, moules) => {
  expect(valeurProposee(metier.question('q_moules'), metier.env({ q_morceaux_semaine }))).toBe(
    moules,
  );
});

test('le plan dit le bénéfice, les cuissons et le coût d’un morceau', () => {
  // Plan text carries rounded amounts: 302.02 × 2800 = 845,656 is written as 845 650, and the
  // 0.365 unit cost below as 0,37.
  expect(metier.section('finances', {})).toContain('302 $ (≈ 845 650 FC)');
  expect(metier.section('operations', {})).toContain(' 8,6 fois');
  expect(metier.section('operations', {})).toContain('0,37 $ (≈ 1 000 FC)');
});

metier.planSansTrou();

test('« savon » montre ce métier en premier', () => {
  // Only the top result is checked, so other trades may also match the word as long as they rank
  // lower.
  expect(rechercherMetier(MODELES, 'savon')[0]?.id).toBe('savonnerie');
});
