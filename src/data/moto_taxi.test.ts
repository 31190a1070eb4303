/*
 * Checks the moto-taxi model by its results: money figures, warnings, question visibility,
 * displayed amounts, writing instructions and search. Most cases are rows of data handed to the
 * object that metierEssai builds from motoTaxi, so a new case is usually a new row. The three-year
 * and plan-level tests call the finance and interview functions directly, on an environment
 * obtained from metier.env. The figures depend on each other: a changed typical price or cost
 * moves the monthly result, the total need, the loan request and the limits at which several
 * warnings appear.
 */
import { projection3Ans, tableauMensuel } from '../engine/finances/chiffres';
import { metierEssai } from '../../testing/metierEssai';
import { MODELES } from '../engine/interview/modeles';
import { montantPourNiveau, proposerNiveau } from '../engine/interview/niveaux';
import { rechercherMetier } from '../engine/interview/recherche';
import { motoTaxi } from './moto_taxi';

/**
 * The keys are question ids, the same ids that the rows below use for their own answers. The zero
 * contribution matters for r_apport_faible, whose rows put 147 and 147.25 on either side of one
 * tenth of the 1472.5 need.
 */
const metier = metierEssai(motoTaxi, {
  q_experience: '1_3_ans',
  q_apport: 0,
  q_nb_motos_deja: 0,
  q_concurrents: 'moins_5',
  q_atouts: ['prudent'],
});

// Each row gives a label, the answers and the figures to expect. Without answers, 390 of takings
// minus 143 of variable and 22 of fixed costs leaves 225. Starting cash is half a month of both
// costs, (143 + 22) / 2 = 82.5, and 1390 + 82.5 gives the need of 1472.5. A second motorcycle is
// entrusted to a driver and adds 156 of payments, hence 546. A loss gives 0 months to repay
// instead of a negative number, and a contribution above the need gives a request of 0 while
// part_apport goes above 1.
metier.chiffres([
  [
    'sans réponse',
    {},
    {
      profil_taille: 'micro',
      motos_conduites_par_moi: 1,
      motos_confiees: 0,
      motos_deja_la: 0,
      motos_a_acheter: 1,
      depenses_route_jour: 5.5,
      gain_net_jour_conducteur: 9.5,
      reste_chauffeur_jour: 4.5,
      recette_courses_mois: 390,
      versements_mois: 0,
      ca_mensuel_usd: 390,
      couts_variables_mensuels_usd: 143,
      charges_fixes_mensuelles_usd: 22,
      benefice_mensuel_usd: 225,
      cout_mise_en_route_moto: 1310,
      investissement_total_usd: 1390,
      usure_materiel_mensuelle_usd: (1100 / 3 + 30) / 12,
      total_verse_par_chauffeur_usd: 1872,
      tresorerie_demarrage_usd: 82.5,
      besoin_total_usd: 1472.5,
      montant_demande_usd: 1472.5,
      part_apport: 0,
      mensualite_estimee_usd: 1472.5 / 12,
      mois_pour_rembourser: 1472.5 / 225,
    },
  ],
  [
    'un chauffeur conduit',
    { q_mode: 'chauffeur' },
    {
      motos_conduites_par_moi: 0,
      motos_confiees: 1,
      ca_mensuel_usd: 156,
      couts_variables_mensuels_usd: 15,
      charges_fixes_mensuelles_usd: 17,
      benefice_mensuel_usd: 124,
      investissement_total_usd: 1310,
      tresorerie_demarrage_usd: 16,
      besoin_total_usd: 1326,
      mensualite_estimee_usd: 110.5,
      mois_pour_rembourser: 1326 / 124,
    },
  ],
  [
    'trois motos, une pour soi',
    { q_mode: 'les_deux', q_nb_motos: 3 },
    {
      profil_taille: 'petite',
      motos_confiees: 2,
      motos_a_acheter: 3,
      recette_courses_mois: 390,
      versements_mois: 312,
      ca_mensuel_usd: 702,
      couts_variables_mensuels_usd: 173,
      charges_fixes_mensuelles_usd: 42,
      benefice_mensuel_usd: 487,
      investissement_total_usd: 4010,
      usure_materiel_mensuelle_usd: (3 * (1100 / 3 + 30)) / 12,
      tresorerie_demarrage_usd: 107.5,
      besoin_total_usd: 4117.5,
      mensualite_estimee_usd: 343.125,
      mois_pour_rembourser: 4117.5 / 487,
    },
  ],
  [
    'une seconde moto se confie',
    { q_nb_motos: 2 },
    {
      profil_taille: 'micro',
      ca_mensuel_usd: 546,
      benefice_mensuel_usd: 356,
      besoin_total_usd: 2795,
    },
  ],
  ['10 motos', { q_nb_motos: 10 }, { profil_taille: 'petite' }],
  ['11 motos', { q_nb_motos: 11 }, { profil_taille: 'pme' }],
  [
    'moto déjà là',
    { q_stade: 'existe', q_nb_motos: 1, q_nb_motos_deja: 3 },
    { motos_deja_la: 1, investissement_total_usd: 80, besoin_total_usd: 162.5 },
  ],
  [
    'moto déjà là, puis on recommence',
    { q_stade: 'a_creer', q_nb_motos: 1, q_nb_motos_deja: 1 },
    { motos_deja_la: 0, motos_a_acheter: 1 },
  ],
  ['permis déjà là', { q_permis: true }, { investissement_total_usd: 1310 }],
  [
    'versement de 1 $',
    { q_mode: 'chauffeur', q_versement: 1 },
    { benefice_mensuel_usd: -6, mois_pour_rembourser: 0 },
  ],
  [
    'apport trop grand',
    { q_apport: 2000 },
    { montant_demande_usd: 0, mensualite_estimee_usd: 0, part_apport: 2000 / 1472.5 },
  ],
]);

// Traces the amount into the choice of plan level: four motorcycles at 1310 make 5240, and 53.5 of
// starting cash brings the request to 5293.5.
test('quatre motos confiées demandent un plan de niveau 2', () => {
  const env = metier.env({ q_mode: 'chauffeur', q_nb_motos: 4 });
  expect(env.montant_demande_usd).toBe(5293.5);
  expect(proposerNiveau(montantPourNiveau(env)).niveau).toBe(2);
});

test('trois ans, à partir de janvier', () => {
  const env = metier.env({});
  // The last argument is a month index counted from zero, so 0 starts the table in January. Sales
  // and purchases follow it month by month before being summed into years.
  const [an1, an2, an3] = projection3Ans(motoTaxi, env, tableauMensuel(motoTaxi, env, 0));
  // Sales and purchases shrink together in the first year: 4251 / 390 and 1558.7 / 143 are both
  // 10.9 months of activity. Fixed costs still run for twelve months, so the result is 4251 -
  // 1558.7 - 12 * 22 = 2428.3.
  expect(an1?.ventes).toBeCloseTo(4251);
  expect(an1?.achats).toBeCloseTo(1558.7);
  expect(an1?.resultat).toBeCloseTo(2428.3);
  // Later years reach 11.85 months of activity, 4621.5 / 390, and are equal to each other: no
  // growth is expected from the second year to the third.
  for (const annee of [an2, an3]) {
    expect(annee?.ventes).toBeCloseTo(4621.5);
    expect(annee?.resultat).toBeCloseTo(2662.95);
  }
});

// Rows come in pairs around a limit, which fixes whether the limit itself warns: 6 and 35 are
// accepted as daily takings, 5.99 and 35.01 are not. A null answer keeps r_deux_modes_une_moto
// silent. The contract lengths of 10 and 11 months surround 1326 / 124, about 10.7 months to
// repay. Repaying 1472.5 over 6 months asks for about 245 a month, more than the 225 earned.
metier.regles([
  ['r_recette_inhabituelle', { q_recette_jour: 5.99 }, true],
  ['r_recette_inhabituelle', { q_recette_jour: 6 }, false],
  ['r_recette_inhabituelle', { q_recette_jour: 35 }, false],
  ['r_recette_inhabituelle', { q_recette_jour: 35.01 }, true],
  ['r_recette_inhabituelle', { q_recette_jour: 35.01, q_mode: 'chauffeur' }, false],
  ['r_essence_lourde', { q_carburant: 6 }, false],
  ['r_essence_lourde', { q_carburant: 6.01 }, true],
  ['r_versement_inhabituel', { q_mode: 'chauffeur', q_versement: 2.99 }, true],
  ['r_versement_inhabituel', { q_mode: 'chauffeur', q_versement: 3 }, false],
  ['r_versement_inhabituel', { q_mode: 'chauffeur', q_versement: 12 }, false],
  ['r_versement_inhabituel', { q_mode: 'chauffeur', q_versement: 12.01 }, true],
  ['r_versement_inhabituel', { q_versement: 12.01 }, false],
  ['r_versement_etouffe_chauffeur', { q_mode: 'chauffeur', q_versement: 7.5 }, false],
  ['r_versement_etouffe_chauffeur', { q_mode: 'chauffeur', q_versement: 7.51 }, true],
  ['r_deux_modes_une_moto', { q_mode: 'les_deux' }, true],
  ['r_deux_modes_une_moto', { q_mode: 'les_deux', q_nb_motos: null }, false],
  ['r_deux_modes_une_moto', { q_mode: 'les_deux', q_nb_motos: 2 }, false],
  ['r_prix_moto_inhabituel', { q_moto: 599 }, true],
  ['r_prix_moto_inhabituel', { q_moto: 600 }, false],
  ['r_prix_moto_inhabituel', { q_moto: 2500 }, false],
  ['r_prix_moto_inhabituel', { q_moto: 2501 }, true],
  [
    'r_agrandir_sans_nouvelle_moto',
    { q_stade: 'agrandir', q_nb_motos: 2, q_nb_motos_deja: 1 },
    false,
  ],
  [
    'r_agrandir_sans_nouvelle_moto',
    { q_stade: 'agrandir', q_nb_motos: 2, q_nb_motos_deja: 2 },
    true,
  ],
  [
    'r_perte_mensuelle',
    { q_mode: 'chauffeur', q_versement: 1, q_recette_jour: null, q_carburant: null },
    true,
  ],
  ['r_perte_mensuelle', {}, false],
  [
    'r_contrat_trop_court',
    { q_mode: 'chauffeur', q_contrat_vente: true, q_duree_contrat: 10 },
    true,
  ],
  [
    'r_contrat_trop_court',
    { q_mode: 'chauffeur', q_contrat_vente: true, q_duree_contrat: 11 },
    false,
  ],
  ['r_contrat_trop_court', { q_contrat_vente: true, q_duree_contrat: 10 }, false],
  [
    'r_contrat_avant_remboursement',
    { q_mode: 'chauffeur', q_contrat_vente: true, q_duree_contrat: 8 },
    true,
  ],
  ['r_contrat_avant_remboursement', { q_mode: 'chauffeur', q_contrat_vente: true }, false],
  ['r_apport_faible', { q_apport: 147 }, true],
  ['r_apport_faible', { q_apport: 147.25 }, false],
  ['r_remboursement_lourd', {}, false],
  ['r_remboursement_lourd', { q_duree_remboursement: 6 }, true],
]);

// The number is the interview level, and the last value says whether the question is asked there.
// Driving mode decides most of it: takings concern someone who drives, payments someone who
// entrusts a motorcycle. A contribution of 2000 covers the 1472.5 need, so the repayment period is
// no longer asked.
metier.questions([
  ['q_recette_jour', 1, {}, true],
  ['q_recette_jour', 1, { q_mode: 'chauffeur' }, false],
  ['q_versement', 1, {}, false],
  ['q_versement', 1, { q_mode: 'les_deux' }, true],
  ['q_stade', 1, {}, false],
  ['q_nb_motos_deja', 2, {}, false],
  ['q_nb_motos_deja', 2, { q_stade: 'existe' }, true],
  ['q_carburant', 2, { q_mode: 'chauffeur' }, false],
  ['q_entretien', 2, { q_mode: 'chauffeur' }, false],
  ['q_reparations_confiees', 2, {}, false],
  ['q_reparations_confiees', 2, { q_mode: 'chauffeur' }, true],
  ['q_permis', 3, { q_mode: 'chauffeur' }, false],
  ['q_contrat_vente', 3, {}, false],
  ['q_contrat_vente', 3, { q_mode: 'chauffeur' }, true],
  ['q_duree_contrat', 3, { q_mode: 'chauffeur' }, false],
  ['q_duree_contrat', 3, { q_contrat_vente: true }, true],
  ['q_duree_remboursement', 3, { q_apport: 2000 }, false],
  ['q_photo_moto', 3, {}, false],
  ['q_photo_moto', 3, { q_stade: 'existe' }, true],
]);

// At 2,800 francs to the dollar, 15 $ is exactly 42 000 FC, but 6 $ is 16 800 and must appear
// rounded to 17 000.
metier.montants([
  ['q_recette_jour', '15 $', '42 000 FC'],
  ['q_versement', '6 $', '17 000 FC'],
]);

// These are literal fragments of the French instructions, final full stop included, so rewording
// the model's text means updating them here. The case without a contract matters as much as the
// other: it must say "non" rather than leave the point out.
test('la rédaction sait à qui sera la moto, et si des chauffeurs conduisent', () => {
  const contrat = { q_mode: 'chauffeur', q_contrat_vente: true, q_duree_contrat: 18 };
  expect(metier.consignes('commercial', contrat)).toContain('par contrat : oui.');
  expect(metier.consignes('commercial', contrat)).toContain('après 18 mois');
  expect(metier.consignes('commercial', {})).toContain('par contrat : non.');
  expect(metier.consignes('risques', {})).toContain('confiées à des chauffeurs : 0.');
});

metier.planSansTrou();

test.each(['moto-taxi', 'wewa'])('« %s » montre ce métier en premier', (mots) => {
  // Only the first result counts, so another model ranked above this one fails the test. An empty
  // result gives undefined and fails too.
  expect(rechercherMetier(MODELES, mots)[0]?.id).toBe('moto_taxi');
});
