/*
 * Checks the fish-farming model by running its formulas, warnings, questions and texts through the
 * real engine functions. Answers go through calculer, which returns an environment of variables
 * and a list of errors; that environment then feeds the monthly table, the alerts and the text
 * filling. The expected figures are written as arithmetic on the model's typical values, so
 * changing one of those values breaks several rows at once. Warning cases start from a full set of
 * ordinary answers, while the figure and question cases pass only the answers they need.
 */
import { alertes } from '../engine/interview/alertes';
import { calculer } from '../engine/formulas/calculer';
import { tableauMensuel } from '../engine/finances/chiffres';
import { etatEntretien, texteQuestion } from '../engine/interview/entretien';
import type { Niveau } from '../engine/interview/niveaux';
import { remplirPhrases } from '../engine/formulas/remplir';
import type { Reponses } from '../engine/formulas/reponses';
import { pisciculture } from './pisciculture';
import type { Valeur } from './schema';

/**
 * The rate is what the franc amounts below rest on: 4 $ becomes 11 200 FC at 2800.
 */
const PARAMS = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };

/**
 * Drops the list of errors, so callers would not notice a formula that failed. The table of
 * figures calls calculer itself for that reason and requires the list to be empty.
 */
const envAvec = (reponses: Reponses) => calculer(pisciculture, reponses, PARAMS).env;

/**
 * An expectation may name just some of the variables; those it leaves out are not checked.
 */
type Variables = Readonly<Record<string, Valeur>>;

// Without answers, 4000 * 0.7 * 0.3 gives 840 kg, sold for 3360 at 4 $. One cycle costs 831.6 of
// feed, 320 of fingerlings, 60 of pond preparation and 84 of selling costs, so 1295.6. The
// division by 6.5 spreads a cycle over its 6 months of growth and half a month of preparation.
// Rows at 6000/6001 and 40000/40001 fix the size limits, and the row with a rent of 40 on
// customary land proves that a leftover rent is ignored.
test.each<[string, Reponses, Variables]>([
  [
    'sans réponse',
    {},
    {
      profil_taille: 'micro',
      poids_recolte_kg: 0.3,
      taux_survie: 0.7,
      indice_aliment: 2.2,
      capacite_alevins: 4000,
      poisson_recolte_kg_cycle: 840,
      ventes_cycle_usd: 3360,
      aliment_kg_cycle: 1848,
      cout_aliment_cycle_usd: 831.6,
      cout_alevins_cycle_usd: 320,
      couts_variables_cycle_usd: 1295.6,
      cout_par_kg_usd: 1295.6 / 840,
      cycles_par_an: 12 / 6.5,
      ca_mensuel_usd: 3360 / 6.5,
      couts_variables_mensuels_usd: 1295.6 / 6.5,
      masse_salariale_usd: 50,
      charges_fixes_mensuelles_usd: 80,
      benefice_mensuel_usd: 237.6,
      benefice_cycle_usd: 1544.4,
      investissement_total_usd: 2430,
      usure_materiel_mensuelle_usd: (2000 / 10 + 150 / 3 + 80 / 3 + 200 / 5) / 12,
      tresorerie_demarrage_usd: 1775.6,
      besoin_total_usd: 4205.6,
      montant_demande_usd: 4205.6,
      part_apport: 0,
      mensualite_estimee_usd: 4205.6 / 24,
      mois_pour_rembourser: 4205.6 / 237.6,
    },
  ],
  [
    '6000 alevins',
    { q_alevins: 6000 },
    { profil_taille: 'micro', poisson_recolte_kg_cycle: 1260, capacite_alevins: 4000 },
  ],
  [
    '6001 alevins',
    { q_alevins: 6001 },
    { profil_taille: 'petite', poisson_recolte_kg_cycle: 1350.225, indice_aliment: 2 },
  ],
  ['40000 alevins', { q_alevins: 40000 }, { profil_taille: 'petite', capacite_alevins: 4000 }],
  [
    '40001 alevins',
    { q_alevins: 40001 },
    { profil_taille: 'pme', capacite_alevins: 4800, poids_recolte_kg: 0.35, taux_survie: 0.8 },
  ],
  [
    'ngolo',
    { q_espece: 'clarias' },
    {
      poids_recolte_kg: 0.6,
      taux_survie: 0.6,
      indice_aliment: 1.8,
      cout_par_kg_usd: 1690.4 / 1440,
      benefice_mensuel_usd: (5760 - 1690.4) / 6.5 - 80,
    },
  ],
  [
    'tilapia et ngolo',
    { q_espece: 'les_deux' },
    { poids_recolte_kg: 0.45, taux_survie: 0.65, indice_aliment: 2 },
  ],
  [
    'eau pompée',
    { q_eau: 'pompe' },
    {
      charges_fixes_mensuelles_usd: 120,
      investissement_total_usd: 2780,
      usure_materiel_mensuelle_usd: (2000 / 10 + 350 / 4 + 150 / 3 + 80 / 3 + 200 / 5) / 12,
    },
  ],
  ['étangs qui produisent déjà', { q_stade: 'existe' }, { investissement_total_usd: 2430 }],
  ['eau de rivière', { q_eau: 'riviere' }, { investissement_total_usd: 2430 }],
  ['terrain loué', { q_terrain: 'loue' }, { charges_fixes_mensuelles_usd: 100 }],
  ['terrain cherché', { q_terrain: 'cherche' }, { charges_fixes_mensuelles_usd: 100 }],
  [
    'terrain du chef, après une location',
    { q_terrain: 'coutumier', q_loyer_terrain: 40 },
    { charges_fixes_mensuelles_usd: 80 },
  ],
  ['alevins produits sur place', { q_prix_alevin: 0 }, { cout_alevins_cycle_usd: 0 }],
  ['sans employé', { q_employes: 0 }, { charges_fixes_mensuelles_usd: 30 }],
  [
    'kilo à 2 $',
    { q_prix_kg: 2 },
    { benefice_mensuel_usd: (1680 - 1295.6) / 6.5 - 80, mois_pour_rembourser: 0 },
  ],
  ['apport complet', { q_apport: 5000 }, { montant_demande_usd: 0, mensualite_estimee_usd: 0 }],
])('chiffres : %s', (_, reponses, attendues) => {
  const { env, erreurs } = calculer(pisciculture, reponses, PARAMS);
  // Comes before the values, so that a broken formula is reported as such and not as a wrong
  // figure.
  expect(erreurs).toEqual([]);
  for (const [nom, valeur] of Object.entries(attendues)) {
    // Numbers are compared to about six decimals, because divisions such as 1295.6 / 6.5 are not
    // exact in floating point. Pairing the value with its name makes a failure say which variable
    // is wrong.
    if (typeof valeur === 'number')
      expect([nom, env[nom]]).toEqual([nom, expect.closeTo(valeur, 6)]);
    else expect([nom, env[nom]]).toEqual([nom, valeur]);
  }
});

test('rien ne se vend avant le huitième mois', () => {
  // Month index 2 is March. Seven months without sales lead to October, whose seasonal coefficient
  // is 1, so the first sale equals the plain average of 3360 / 6.5. Another starting month would
  // need the coefficient in the expected value.
  const mois = tableauMensuel(pisciculture, envAvec({}), 2);
  for (const { ventes, achats, depensesFixes } of mois.slice(0, 7)) {
    // Fixed costs of 80 are due from the first month, even though nothing is bought or sold yet.
    expect([ventes, achats, depensesFixes]).toEqual([0, 0, 80]);
  }
  expect(mois[7]?.ventes).toBeCloseTo(3360 / 6.5);
});

/** Every question answered with the usual figure, so that no rule waits. */
const ORDINAIRE: Reponses = {
  ...Object.fromEntries(pisciculture.entretien.map((q) => [q.id, q.valeur_defaut])),
  q_experience: '1_3_ans',
  q_apport: 1000,
};

/**
 * The answers are passed next to the environment computed from them; both must come from the same
 * object, or a rule could be judged on figures that do not match the answers.
 */
const alertesAvec = (reponses: Reponses) =>
  alertes(pisciculture, envAvec(reponses), 'fr', null, { reponses });

// Several limits are computed, not written in the rule. A kilo costs 1295.6 / 840, about 1.542,
// hence 1.54 and 1.55. A 30 % margin needs 1.542 / 0.7, about 2.203, hence 2.2 and 2.21. One tenth
// of the 4205.6 need is 420.56, hence 420 and 421. A null q_formation keeps the beginner's advice
// silent, whereas an explicit "no" lets it appear.
test.each<[string, Reponses, boolean]>([
  ['r_densite_trop_forte', { q_alevins: 4000 }, false],
  ['r_densite_trop_forte', { q_alevins: 4001 }, true],
  ['r_vente_a_perte', { q_prix_kg: 1.54 }, true],
  ['r_vente_a_perte', { q_prix_kg: 1.55 }, false],
  ['r_marge_faible', { q_prix_kg: 1.54 }, false],
  ['r_marge_faible', { q_prix_kg: 2.2 }, true],
  ['r_marge_faible', { q_prix_kg: 2.21 }, false],
  ['r_prix_inhabituel', { q_prix_kg: 1.49 }, true],
  ['r_prix_inhabituel', { q_prix_kg: 1.5 }, false],
  ['r_prix_inhabituel', { q_prix_kg: 8 }, false],
  ['r_prix_inhabituel', { q_prix_kg: 8.01 }, true],
  ['r_aliment_cher', { q_prix_aliment: 1 }, false],
  ['r_aliment_cher', { q_prix_aliment: 1.01 }, true],
  ['r_prix_alevin_inhabituel', { q_prix_alevin: 0.3 }, false],
  ['r_prix_alevin_inhabituel', { q_prix_alevin: 0.31 }, true],
  ['r_eau_pluie', { q_eau: 'pluie' }, true],
  ['r_eau_pluie', { q_eau: 'source' }, false],
  ['r_perte_mensuelle', {}, false],
  ['r_perte_mensuelle', { q_prix_kg: 2 }, true],
  ['r_debutant_sans_formation', { q_experience: 'jamais' }, true],
  ['r_debutant_sans_formation', { q_experience: 'jamais', q_formation: null }, false],
  ['r_debutant_sans_formation', { q_experience: 'jamais', q_formation: true }, false],
  ['r_debutant_gros_projet', { q_experience: 'jamais', q_nb_etangs: 4 }, false],
  ['r_debutant_gros_projet', { q_experience: 'jamais', q_nb_etangs: 5 }, true],
  ['r_apport_faible', { q_apport: 420 }, true],
  ['r_apport_faible', { q_apport: 421 }, false],
  ['r_remboursement_lourd', { q_apport: 0 }, true],
  ['r_remboursement_lourd', { q_apport: 0, q_duree_remboursement: 36 }, false],
])('%s avec %j : %s', (regle, reponses, montree) => {
  // The row's answers are spread last, so they replace the ordinary ones. Only the named rule is
  // looked for; the same answers may raise others.
  const montrees = alertesAvec({ ...ORDINAIRE, ...reponses }).map((alerte) => alerte.regle.id);
  expect(montrees.includes(regle)).toBe(montree);
});

test('une perte se lit avec son signe', () => {
  const perte = alertesAvec({ ...ORDINAIRE, q_prix_kg: 2 }).find(
    ({ regle }) => regle.id === 'r_perte_mensuelle',
  );
  // At 2 $ a kilo the month ends at (1680 - 1295.6) / 6.5 - 80, about -20.86, shown as -21. Losing
  // the sign would turn the loss into a gain for the reader.
  expect(perte?.message).toContain('-21 $');
});

// A question can be hidden by another answer or by a computed figure: with a contribution of 5000,
// above the 4205.6 need, no loan is left and the repayment period is not asked. With no answers,
// the land counts as owned, so no rent is asked.
test.each<[string, Niveau, Reponses, boolean]>([
  ['q_loyer_terrain', 2, {}, false],
  ['q_loyer_terrain', 2, { q_terrain: 'loue' }, true],
  ['q_loyer_terrain', 2, { q_terrain: 'cherche' }, true],
  ['q_loyer_terrain', 2, { q_terrain: 'coutumier' }, false],
  ['q_salaire', 2, {}, true],
  ['q_salaire', 2, { q_employes: 0 }, false],
  ['q_duree_remboursement', 3, {}, true],
  ['q_duree_remboursement', 3, { q_apport: 5000 }, false],
  ['q_photo_etangs', 3, {}, true],
  ['q_photo_etangs', 3, { q_terrain: 'cherche' }, false],
])('%s au niveau %i avec %j : posée %s', (id, niveau, reponses, posee) => {
  const { questions } = etatEntretien(pisciculture, reponses, PARAMS, niveau);
  expect(questions.some((question) => question.id === id)).toBe(posee);
});

test.each([
  ['q_prix_kg', '4 $', '11 200 FC'],
  ['q_cout_etang', '500 $', '1 400 000 FC'],
])('%s propose %s, ou %s', (id, dollars, francs) => {
  const question = pisciculture.entretien.find((q) => q.id === id)!;
  // No answers are given, so the sentence proposes the usual figure in place of {{defaut}}.
  const env = envAvec({});
  expect(texteQuestion(question, pisciculture, env, 'fr')).toContain(dollars);
  expect(texteQuestion(question, pisciculture, env, 'fr', 'CDF')).toContain(francs);
});

test('le plan dit le cycle avec ses unités', () => {
  // The const assertion keeps 'fr' as a literal type; otherwise it would widen to string.
  const contexte = { modele: pisciculture, env: envAvec({}), langue: 'fr' } as const;
  const texte = remplirPhrases(pisciculture.sections_zr.operations.gabarit, contexte);
  // Each fragment checks one format: a duration with its unit, 12 / 6.5 cut to one decimal with a
  // French comma, and the 0.7 survival share turned into a percentage.
  for (const fait of ['dure 6 mois,', 'en moyenne 1,8 récolte', 'Environ 70 % des alevins']) {
    expect(texte).toContain(fait);
  }
});
