/*
 * Pins down what the cyber's data gives once the engine has worked on it: figures, warnings,
 * questions put, amounts proposed, instructions and search. metierEssai joins the model to a set
 * of basic answers, and its helpers take tables whose rows state just the answers that differ.
 * What a row leaves out comes from the basic answers or from the model's defaults and typical
 * values. A changed price or default in the model therefore shifts expected numbers in many rows,
 * and the limits tested in the rules have to be worked out again.
 */
import { projection3Ans, tableauMensuel } from '../engine/finances/chiffres';
import { valeurProposee } from '../engine/interview/entretien';
import { metierEssai } from '../../testing/metierEssai';
import { MODELES } from '../engine/interview/modeles';
import { rechercherMetier } from '../engine/interview/recherche';
import { cyberMobileMoney } from './cyber_mobile_money';

/**
 * These four questions have no default in the model, so their answers have to be supplied here. An
 * own contribution of 0 makes the whole need a credit, which is why besoin_total_usd and
 * montant_demande_usd are equal in the first row below.
 */
const metier = metierEssai(cyberMobileMoney, {
  q_experience: '1_3_ans',
  q_apport: 0,
  q_concurrents: '1_2',
  q_atouts: ['proche'],
});

// With no answers, a day sells 300 × 0.06 + 10 + 5 + 20 = 53, and 26 days make 1378. The size
// changes above 100 a day: 1083 pages give 64.98 + 35 = 99.98, micro; 1084 give 100.04, so the
// unanswered volumes become those of petite and the day reaches 65.04 + 50 + 50 + 80 = 245.04. At
// 0.31 a page, petite volumes give 645, which is pme, yet the capacity stays at petite's 3000.
// Answers to questions since hidden, such as a rent of 90, must not count.
metier.chiffres([
  [
    'sans réponse',
    {},
    {
      marge_page_usd: 0.04,
      volume_mm_jour_usd: 1000,
      commissions_mm_jour_usd: 5,
      ventes_jour_usd: 53,
      profil_taille: 'micro',
      ca_mensuel_usd: 1378,
      couts_variables_mensuels_usd: 694.2,
      gain_services_mensuel_usd: 683.8,
      commissions_mm_mensuelles_usd: 130,
      masse_salariale_usd: 80,
      charges_fixes_mensuelles_usd: 295,
      benefice_mensuel_usd: 388.8,
      investissement_total_usd: 2030,
      usure_materiel_mensuelle_usd: (225 + 400 / 3 + 50 + 75 + 40 + 100) / 12,
      argent_service_effectif_usd: 500,
      couverture_argent_service: 0.5,
      tresorerie_demarrage_usd: 494.6,
      besoin_total_usd: 3024.6,
      montant_demande_usd: 3024.6,
      part_apport: 0,
      mensualite_estimee_usd: 252.05,
      mois_pour_rembourser: 3024.6 / 388.8,
    },
  ],
  [
    '100 $ par jour',
    { q_ventes_services_jour: 57 },
    { profil_taille: 'micro', capacite_photocopieuse_jour: 1500 },
  ],
  [
    'un peu plus de 100 $ par jour, tout répondu',
    {
      q_pages_jour: 300,
      q_ventes_services_jour: 57.01,
      q_clients_mm_jour: 40,
      q_montant_moyen_mm: 25,
      q_unites: 20,
    },
    { ventes_jour_usd: 100.01, profil_taille: 'petite', capacite_photocopieuse_jour: 3000 },
  ],
  ['1083 pages', { q_pages_jour: 1083 }, { profil_taille: 'micro', ventes_jour_usd: 99.98 }],
  // The other activities grow with the shop until she tells her own figures.
  ['1084 pages', { q_pages_jour: 1084 }, { profil_taille: 'petite', ventes_jour_usd: 245.04 }],
  [
    'page à 0,31 $',
    { q_prix_page: 0.31 },
    { profil_taille: 'pme', ventes_jour_usd: 645, capacite_photocopieuse_jour: 3000 },
  ],
  [
    'sans mobile money, après une réponse',
    { q_mobile_money: false, q_clients_mm_jour: 90, q_argent_service: 800 },
    {
      ventes_jour_usd: 48,
      benefice_mensuel_usd: 258.8,
      investissement_total_usd: 1950,
      usure_materiel_mensuelle_usd: (225 + 400 / 3 + 50 + 75 + 100) / 12,
      argent_service_effectif_usd: 0,
      couverture_argent_service: 0,
      besoin_total_usd: 2444.6,
    },
  ],
  [
    'local prêté, après un loyer',
    { q_local: 'famille', q_loyer: 90 },
    { charges_fixes_mensuelles_usd: 235, benefice_mensuel_usd: 448.8, besoin_total_usd: 2994.6 },
  ],
  ['local cherché', { q_local: 'cherche' }, { charges_fixes_mensuelles_usd: 295 }],
  [
    'rien pour les coupures',
    { q_energie: 'snel' },
    {
      investissement_total_usd: 1730,
      charges_fixes_mensuelles_usd: 235,
      besoin_total_usd: 2694.6,
    },
  ],
  [
    'panneaux solaires',
    { q_energie: 'solaire' },
    {
      investissement_total_usd: 2430,
      charges_fixes_mensuelles_usd: 240,
      usure_materiel_mensuelle_usd: (225 + 400 / 3 + 50 + 75 + 40 + 140) / 12,
      besoin_total_usd: 3397.1,
    },
  ],
  ['sans photocopieuse', { q_photocopieuse: 0 }, { investissement_total_usd: 1130 }],
  ['sans pages', { q_pages_jour: 0 }, { ventes_jour_usd: 35 }],
  [
    'ni pages ni mobile money',
    { q_pages_jour: 0, q_mobile_money: false },
    { ventes_jour_usd: 30, benefice_mensuel_usd: -53.2, mois_pour_rembourser: 0 },
  ],
  ['apport complet', { q_apport: 3025 }, { montant_demande_usd: 0, mensualite_estimee_usd: 0 }],
]);

// The twelve seasonal coefficients of the model add up to 12, so a full year equals twelve average
// months whatever the season does to each one.
test('le premier mois est sans ventes, puis une année en vaut douze', () => {
  const env = metier.env({});
  const mois = tableauMensuel(cyberMobileMoney, env, 0);
  // Rent, wages and the other fixed charges run from the first month, before anything is sold.
  // toMatchObject looks at these three fields and leaves the others of the month free.
  expect(mois[0]).toMatchObject({ ventes: 0, achats: 0, depensesFixes: 295 });
  // The first year is dropped because its opening month has no sales, so it is not worth twelve
  // ordinary months.
  for (const annee of projection3Ans(cyberMobileMoney, env, mois).slice(1)) {
    // 1378 a month × 12. The comparison is approximate because the sum goes through decimal
    // coefficients that floating point cannot hold exactly.
    expect(annee.ventes).toBeCloseTo(16536);
    // 694.2 a month × 12: purchases follow the sales, coefficient by coefficient.
    expect(annee.achats).toBeCloseTo(8330.4);
    // 295 × 12. Fixed charges do not follow the seasons, and whole numbers add up exactly, so toBe
    // can be used.
    expect(annee.depensesFixes).toBe(3540);
    // 16536 − 8330.4 − 3540. Neither the wear of the equipment nor the credit repayment is taken
    // off in this result.
    expect(annee.resultat).toBeCloseTo(4665.6);
  }
});

// Rows come in pairs on either side of a limit, and the last field says whether the rule speaks.
// The price of 0.03 keeps 1501 pages in micro (45.03 + 35 a day), where the capacity is 1500; at
// the usual price 2000 pages make the shop petite, with a capacity of 3000, so nothing is said.
// For wages the limit is half of 683.8, or 341.9, hence 341 and 342. For the mobile money float,
// 299 of 1000 is under 0.3 and 3001 is over three days. An own share of 300 is 9.9 % of 3024.6,
// and 310 is 10.2 %.
metier.regles([
  ['r_capacite_photocopieuse', { q_prix_page: 0.03, q_pages_jour: 1500 }, false],
  ['r_capacite_photocopieuse', { q_prix_page: 0.03, q_pages_jour: 1501 }, true],
  ['r_capacite_photocopieuse', { q_pages_jour: 2000 }, false],
  [
    'r_capacite_photocopieuse',
    { q_prix_page: 0.03, q_pages_jour: 1501, q_photocopieuse: 0 },
    false,
  ],
  ['r_pages_sans_machine', {}, false],
  ['r_pages_sans_machine', { q_photocopieuse: 0 }, true],
  ['r_pages_sans_machine', { q_photocopieuse: 0, q_pages_jour: 0 }, false],
  ['r_page_a_perte', { q_prix_page: 0.02 }, true],
  ['r_page_a_perte', { q_prix_page: 0.021 }, false],
  ['r_page_a_perte', { q_prix_page: 0.02, q_pages_jour: 0 }, false],
  ['r_prix_page_inhabituel', { q_prix_page: 0.019 }, true],
  ['r_prix_page_inhabituel', { q_prix_page: 0.02 }, false],
  ['r_prix_page_inhabituel', { q_prix_page: 0.3 }, false],
  ['r_prix_page_inhabituel', { q_prix_page: 0.31 }, true],
  ['r_prix_page_inhabituel', { q_prix_page: 0.31, q_pages_jour: 0 }, false],
  ['r_argent_service_petit', { q_argent_service: 299 }, true],
  ['r_argent_service_petit', { q_argent_service: 300 }, false],
  ['r_argent_service_petit', { q_argent_service: 299, q_mobile_money: false }, false],
  ['r_argent_service_gros', { q_argent_service: 3000 }, false],
  ['r_argent_service_gros', { q_argent_service: 3001 }, true],
  ['r_clients_mm_beaucoup', { q_clients_mm_jour: 300 }, false],
  ['r_clients_mm_beaucoup', { q_clients_mm_jour: 301 }, true],
  ['r_clients_mm_beaucoup', { q_clients_mm_jour: 151, q_employes: 0 }, true],
  ['r_clients_mm_beaucoup', { q_clients_mm_jour: 301, q_mobile_money: false }, false],
  ['r_sans_secours_courant', {}, false],
  ['r_sans_secours_courant', { q_energie: 'snel' }, true],
  ['r_sans_secours_courant', { q_energie: 'snel', q_pages_jour: 0 }, false],
  ['r_perte_mensuelle', {}, false],
  ['r_perte_mensuelle', { q_pages_jour: 0, q_mobile_money: false }, true],
  ['r_salaires_lourds', { q_salaire: 341 }, false],
  ['r_salaires_lourds', { q_salaire: 342 }, true],
  // Pages sold at a loss leave less than nothing: that is no fault of wages she does not pay.
  ['r_salaires_lourds', { q_prix_page: 0.01, q_pages_jour: 3000 }, true],
  ['r_salaires_lourds', { q_prix_page: 0.01, q_pages_jour: 3000, q_employes: 0 }, false],
  ['r_apport_faible', { q_apport: 300 }, true],
  ['r_apport_faible', { q_apport: 310 }, false],
  ['r_remboursement_lourd', {}, true],
  ['r_remboursement_lourd', { q_duree_remboursement: null }, false],
  ['r_remboursement_lourd', { q_duree_remboursement: 18 }, false],
]);

// The number in each row is the niveau of the question, and the last field says whether it is put.
// The need is 3024.6: with 3024 of her own 0.6 is still to be borrowed and the duration is asked,
// with 3025 nothing is.
metier.questions([
  ['q_clients_mm_jour', 2, {}, true],
  ['q_clients_mm_jour', 2, { q_mobile_money: false }, false],
  ['q_montant_moyen_mm', 2, { q_mobile_money: false }, false],
  ['q_argent_service', 2, { q_mobile_money: false }, false],
  ['q_loyer', 2, { q_local: 'cherche' }, true],
  ['q_loyer', 2, { q_local: 'proprietaire' }, false],
  ['q_salaire', 2, {}, true],
  ['q_salaire', 2, { q_employes: 0 }, false],
  ['q_duree_remboursement', 3, { q_apport: 3024 }, true],
  ['q_duree_remboursement', 3, { q_apport: 3025 }, false],
]);

// Both francs amounts fit 2800 FC to the dollar: 900 gives 2 520 000, while 0.06 gives 168, which
// becomes 150 because the model rounds to the nearest 50 FC.
metier.montants([
  ['q_prix_page', '0,06 $', '150 FC'],
  ['q_photocopieuse', '900 $', '2 520 000 FC'],
]);

// 2000 pages at 0.06 bring 120 a day, above the limit of 100, so the shop counts as petite and the
// first four proposals are that size's typical volumes. q_argent_service stays at 500 because the
// model gives it no volume by size.
test.each([
  ['q_ventes_services_jour', 50],
  ['q_clients_mm_jour', 250],
  ['q_montant_moyen_mm', 40],
  ['q_unites', 80],
  ['q_argent_service', 500],
])('avec 2000 pages par jour, %s propose %i', (id, valeur) => {
  // The proposal depends on the answers in env and not on the question alone: for these services
  // the question's own default is 10, but 50 is proposed here.
  expect(valeurProposee(metier.question(id), metier.env({ q_pages_jour: 2000 }))).toBe(valeur);
});

// These three sections write the answer itself into their instructions, so a yes or no has to come
// out as a word. The other sections that deal with the subject test an amount against 0 $ instead.
// as const keeps the keys as literals, so that they are accepted as section names.
test.each(['marche', 'concurrence', 'risques'] as const)(
  'les consignes de « %s » disent si le mobile money est proposé',
  (cle) => {
    // Both answers go through the same path, so the two checks below differ in nothing but the
    // answer.
    const consignes = (q_mobile_money: boolean) => metier.consignes(cle, { q_mobile_money });
    expect(consignes(true)).toContain('Mobile money proposé aux clients : oui.');
    expect(consignes(false)).toContain('Mobile money proposé aux clients : non.');
  },
);

metier.planSansTrou();

// "cyber" and "mobile money" stand as such in mots_cles. "photocopies" stands there in the
// singular, and in the plural in description_simple.
test.each(['cyber', 'mobile money', 'photocopies'])(
  '« %s » montre ce métier en premier',
  (mots) => {
    // The rank matters, not just the presence: other trades may follow. With no result at all, ?.
    // gives undefined and the comparison fails cleanly instead of throwing.
    expect(rechercherMetier(MODELES, mots)[0]?.id).toBe('cyber_mobile_money');
  },
);
