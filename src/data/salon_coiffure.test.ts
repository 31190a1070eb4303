/*
 * Checks the hair salon template from its formulas to its generated text, using results that can
 * be recalculated by hand. A wrapper from metierEssai supplies common answers, and each case
 * overrides only what it studies. Much of the table concerns how the choice between commission and
 * salary, the status of the premises and the size of the salon move money from one total to
 * another. The remaining tests follow the same figures into the monthly table, the alerts, the
 * questions asked and the instructions for the plan.
 */
import { projection3Ans, tableauMensuel } from '../engine/finances/chiffres';
import { valeurProposee } from '../engine/interview/entretien';
import { metierEssai } from '../../testing/metierEssai';
import { salonCoiffure } from './salon_coiffure';

/**
 * Starting answers for the cases below. A contribution of 0 makes the amount requested equal to
 * the total need, and some experience keeps r_debutant_seul silent even in cases without
 * employees.
 */
const metier = metierEssai(salonCoiffure, { q_experience: '1_3_ans', q_apport: 0 });

// In the first row, 12 clients * 2.5 * 26 days = 780. One employee out of two people serves half
// the clients and takes 40 %, so 156; products add 124.8, and fixed charges are 173, leaving
// 326.2. The need is 1330 of equipment + 120 of stock + 240 of guarantee + 453.8 of starting cash
// = 2143.8. Without employees, a payment mode chosen earlier must have no effect, hence the same
// row for both modes. With a loss, mois_pour_rembourser is 0 rather than a negative duration.
metier.chiffres([
  [
    'sans réponse',
    {},
    {
      profil_taille: 'micro',
      personnes_qui_coiffent: 2,
      capacite_clients_jour: 16,
      ventes_jour_usd: 30,
      ca_mensuel_usd: 780,
      part_clients_employes: 0.5,
      commissions_mensuelles_usd: 156,
      produits_mensuels_usd: 124.8,
      couts_variables_mensuels_usd: 280.8,
      masse_salariale_usd: 0,
      charges_fixes_mensuelles_usd: 173,
      benefice_mensuel_usd: 326.2,
      investissement_total_usd: 1330,
      usure_materiel_mensuelle_usd: 475 / 12,
      garantie_loyer_usd: 240,
      tresorerie_demarrage_usd: 453.8,
      besoin_total_usd: 2143.8,
      montant_demande_usd: 2143.8,
      part_apport: 0,
      mensualite_estimee_usd: 178.65,
      mois_pour_rembourser: 2143.8 / 326.2,
    },
  ],
  ['25 clients', { q_clients_jour: 25 }, { profil_taille: 'micro' }],
  ['26 clients', { q_clients_jour: 26 }, { profil_taille: 'petite', garantie_loyer_usd: 240 }],
  ['60 clients', { q_clients_jour: 60 }, { profil_taille: 'petite' }],
  [
    '61 clients',
    { q_clients_jour: 61 },
    {
      profil_taille: 'pme',
      part_coiffeur_pour_100: 35,
      garantie_loyer_usd: 480,
      ca_mensuel_usd: 3965,
      commissions_mensuelles_usd: 693.875,
      benefice_mensuel_usd: 2463.725,
      besoin_total_usd: 3431.275,
    },
  ],
  [
    'local à soi, après un loyer',
    { q_local: 'proprietaire', q_loyer: 200 },
    {
      charges_fixes_mensuelles_usd: 93,
      benefice_mensuel_usd: 406.2,
      garantie_loyer_usd: 0,
      besoin_total_usd: 1823.8,
    },
  ],
  [
    'local cherché',
    { q_local: 'cherche' },
    { charges_fixes_mensuelles_usd: 173, garantie_loyer_usd: 240 },
  ],
  [
    'sans groupe électrogène',
    { q_groupe: false },
    {
      investissement_total_usd: 1030,
      charges_fixes_mensuelles_usd: 138,
      usure_materiel_mensuelle_usd: 31.25,
      benefice_mensuel_usd: 361.2,
      besoin_total_usd: 1808.8,
    },
  ],
  ...['commission', 'salaire'].map(
    (paie) =>
      [
        `sans employé, après avoir choisi ${paie}`,
        { q_employes: 0, q_mode_paiement: paie },
        {
          capacite_clients_jour: 8,
          commissions_mensuelles_usd: 0,
          masse_salariale_usd: 0,
          benefice_mensuel_usd: 482.2,
          besoin_total_usd: 1987.8,
        },
      ] as const,
  ),
  [
    'un coiffeur payé au mois',
    { q_mode_paiement: 'salaire' },
    {
      commissions_mensuelles_usd: 0,
      masse_salariale_usd: 70,
      couts_variables_mensuels_usd: 124.8,
      charges_fixes_mensuelles_usd: 243,
      benefice_mensuel_usd: 412.2,
    },
  ],
  [
    'trois employés pour deux fauteuils',
    { q_employes: 3 },
    { capacite_clients_jour: 16, part_clients_employes: 0.75, commissions_mensuelles_usd: 234 },
  ],
  [
    '4 clients à 1 $',
    { q_clients_jour: 4, q_prix_moyen: 1 },
    { ca_mensuel_usd: 104, benefice_mensuel_usd: -131.4, mois_pour_rembourser: 0 },
  ],
  [
    'apport complet',
    { q_apport: 2143.8 },
    { montant_demande_usd: 0, part_apport: 1, mensualite_estimee_usd: 0 },
  ],
]);

// The coefficients in the salon's seasonal table add up to 12, so a full year equals exactly
// twelve ordinary months. The opening month is the exception checked first.
test('un premier mois sans clients, puis douze mois pleins par an', () => {
  const env = metier.env({});
  // Starting at 0 lines the rows up with the seasonal table: the first row takes the first
  // coefficient and the twelfth row the last one.
  const mois = tableauMensuel(salonCoiffure, env, 0);
  // The result is minus the 173 of fixed charges and nothing else. The monthly wear of the
  // equipment, 475 / 12, is not an outgoing payment and is not subtracted here.
  expect(mois[0]).toMatchObject({ ventes: 0, achats: 0, resultat: -173 });
  // The last coefficient is 1.2, so 780 * 1.2 = 936. This catches a table shifted by one month,
  // which the yearly totals alone would not reveal.
  expect(mois[11]?.ventes).toBeCloseTo(936);
  // Takes the second year, since the first one includes the month without clients and would fall
  // short of twelve full months.
  const [, an2] = projection3Ans(salonCoiffure, env, mois);
  // 780 * 12 = 9360, because the months above 1 compensate exactly for those below it.
  expect(an2?.ventes).toBeCloseTo(9360);
  // 326.2 * 12 = 3914.4. Products and commissions vary with sales while the fixed charges stay at
  // 173, and over a year whose coefficients total 12 both ways of counting meet.
  expect(an2?.resultat).toBeCloseTo(3914.4);
});

metier.regles([
  ['r_capacite_salon', { q_clients_jour: 16 }, false],
  ['r_capacite_salon', { q_clients_jour: 17 }, true],
  ['r_capacite_salon', { q_employes: 0 }, true],
  ['r_prix_inhabituel', { q_prix_moyen: 0.69 }, true],
  ['r_prix_inhabituel', { q_prix_moyen: 0.7 }, false],
  ['r_prix_inhabituel', { q_prix_moyen: 15 }, false],
  ['r_prix_inhabituel', { q_prix_moyen: 15.01 }, true],
  ['r_produits_trop_chers', { q_produits: 1.24 }, false],
  ['r_produits_trop_chers', { q_produits: 1.25 }, true],
  ['r_fauteuils_vides', { q_postes: 3 }, false],
  ['r_fauteuils_vides', { q_postes: 4 }, true],
  ['r_commission_haute', { q_part_coiffeur: 60 }, false],
  ['r_commission_haute', { q_part_coiffeur: 61 }, true],
  ['r_commission_haute', { q_part_coiffeur: 61, q_mode_paiement: 'salaire' }, false],
  ['r_salaires_lourds', { q_mode_paiement: 'salaire', q_employes: 5 }, false],
  ['r_salaires_lourds', { q_mode_paiement: 'salaire', q_employes: 6 }, true],
  ['r_debutant_seul', { q_experience: 'jamais' }, false],
  ['r_debutant_seul', { q_experience: 'jamais', q_employes: 0 }, true],
  ['r_sans_courant', {}, false],
  ['r_sans_courant', { q_groupe: false }, true],
  ['r_loyer_lourd', { q_loyer: 234 }, false],
  ['r_loyer_lourd', { q_loyer: 235 }, true],
  ['r_loyer_lourd', { q_loyer: 235, q_local: 'cherche' }, true],
  ['r_loyer_lourd', { q_loyer: 235, q_local: 'famille' }, false],
  ['r_perte_mensuelle', {}, false],
  ['r_perte_mensuelle', { q_clients_jour: 4, q_prix_moyen: 1 }, true],
  ['r_perte_mensuelle', { q_clients_jour: 4, q_prix_moyen: 1, q_loyer: null }, false],
  ['r_apport_faible', { q_apport: 214 }, true],
  ['r_apport_faible', { q_apport: 215 }, false],
  ['r_remboursement_lourd', {}, false],
  ['r_remboursement_lourd', { q_duree_remboursement: 6 }, true],
]);

// Protects the default answers as a group: each may look reasonable alone and still contradict
// another, for instance too many clients for the suggested chairs.
test('les réponses proposées, sans apport, ne montrent qu’un conseil', () => {
  // The list is compared in full. Generator purchase is suggested as true, so r_sans_courant stays
  // out, and 12 clients fit within the capacity of 16; only the zero contribution is left to
  // mention.
  expect(metier.alertes({}).map(({ regle }) => regle.id)).toEqual(['r_apport_faible']);
});

// The payment questions depend on two answers together. Commission leads to q_part_coiffeur and
// salary to q_salaire, never both, and with no employees neither appears, even if 'salaire' was
// answered before. A contribution of 2143.8 covers the need exactly, so there is no loan and no
// repayment period to ask about. Rent is still asked while premises are being looked for, since it
// counts in the budget, but there is nothing to photograph yet.
metier.questions([
  ['q_loyer', 2, {}, true],
  ['q_loyer', 2, { q_local: 'cherche' }, true],
  ['q_loyer', 2, { q_local: 'famille' }, false],
  ['q_mode_paiement', 2, { q_employes: 0 }, false],
  ['q_part_coiffeur', 2, {}, true],
  ['q_part_coiffeur', 2, { q_employes: 0 }, false],
  ['q_part_coiffeur', 2, { q_mode_paiement: 'salaire' }, false],
  ['q_salaire', 2, {}, false],
  ['q_salaire', 2, { q_mode_paiement: 'salaire' }, true],
  ['q_salaire', 2, { q_mode_paiement: 'salaire', q_employes: 0 }, false],
  ['q_duree_remboursement', 3, {}, true],
  ['q_duree_remboursement', 3, { q_apport: 2143.8 }, false],
  ['q_photo_local', 3, {}, true],
  ['q_photo_local', 3, { q_local: 'cherche' }, false],
]);

// At 2800 FC for a dollar, 2,50 $ gives 7 000 FC and 350 $ gives 980 000 FC. For products, 0,40 $
// gives 1 120 FC, shown as 1 100 because the template rounds francs to the nearest 50. The
// expected pieces include neighbouring words or signs where useful, such as the town that replaces
// its marker in the equipment question.
metier.montants([
  ['q_prix_moyen', '2,50 $', '7 000 FC'],
  ['q_materiel', '350 $ à Kinshasa', '980 000 FC'],
  ['q_produits', '0,40 $', '1 100 FC'],
  // Out of 100, in any currency.
  ['q_part_coiffeur', ' 40.', ' 40.'],
]);

// Checks that a suggestion can depend on an earlier answer: the number of clients sets the size
// profile, and the profile selects the typical share.
test('la part proposée suit la taille du salon', () => {
  // 61 is the first number of clients beyond the 'petite' limit of 60, so profil_taille becomes
  // 'pme'.
  const env = metier.env({ q_clients_jour: 61 });
  // The question itself carries a default of 40, but the 'pme' range has 35 as its middle value,
  // and that one must win. Otherwise the person would be shown 40 while the calculations used 35.
  expect(valeurProposee(metier.question('q_part_coiffeur'), env)).toBe(35);
});

// The instructions for the operations section ask for different wording according to this answer,
// so the marker has to be replaced by a clear oui or non before the text is used.
test('les consignes disent si un groupe électrogène est prévu', () => {
  // No answer is given here: oui comes from the suggested value of q_groupe, which is true.
  expect(metier.consignes('operations', {})).toContain('groupe électrogène : oui.');
  // A false answer must still be printed. If it were taken for a missing value, the instruction
  // would lose the case where no generator is planned.
  expect(metier.consignes('operations', { q_groupe: false })).toContain('électrogène : non.');
});

metier.planSansTrou();
