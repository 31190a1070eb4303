/*
 * Runs the five criteria on made-up answers and checks both the figures and the exact French
 * sentences. Each test goes through `evaluer`, which builds a small model around a chosen profit
 * and passes the answers to `evaluerCinqC`. The repayment cases add a common household first, so
 * that most of them differ only by the loan. The other tests mostly look at how one answer, or its
 * absence, changes a criterion.
 */
import type { Valeur } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { CINQ_C, evaluerCinqC } from './cinqC';
import { modeleEssai, question } from '../../../testing/modeleEssai';
import { offreEssai } from '../../../testing/offreEssai';
import { PASSEE, type Reponses } from '../formulas/reponses';

const PARAMS = { taux_usd_cdf: 2800, ville: 'Goma', date_jour: '2026-03-05' };

/** What the household answers: 150 $ are left each month, and half of them may repay a loan. */
const MENAGE: Reponses = {
  q_autres_revenus_menage: 100,
  q_depenses_menage: 250,
  q_credits_mensuels: 0,
  q_personnes_a_charge: 4,
};

/**
 * What a case may change besides the answers: the estimated profit, an offer's terms, and an
 * imported profit that replaces the estimate.
 */
interface Cas {
  readonly benefice?: number;
  readonly offre?: Partial<Offre>;
  readonly importe?: number;
}

/**
 * With the default profit and the household above, 300 + 100 - 250 - 0 leaves 150, so the limit is
 * 75 a month. The 900 is the amount that the plan itself calls for; it serves when no amount is
 * answered.
 */
function evaluer(reponses: Reponses, { benefice = 300, offre: termes, importe }: Cas = {}) {
  const modele = modeleEssai({
    entretien: [question('apport_usd', 'montant')],
    formules: { benefice_mensuel_usd: String(benefice), montant_demande_usd: '900' },
  });
  return evaluerCinqC(
    modele,
    SOCLE_EMBARQUE,
    reponses,
    PARAMS,
    'fr',
    termes && offreEssai('o1', termes),
    {
      beneficeImporteMois: importe,
    },
  );
}

/**
 * The case's answers are spread last, so they replace the household's where both give the same
 * key.
 */
const capacite = (reponses: Reponses, cas?: Cas) =>
  evaluer({ ...MENAGE, ...reponses }, cas).capacite;

test('a whole case, computed by hand', () => {
  // The answers under `x:` name a variable directly, while those under `q_` name a question.
  const { criteres, capacite, recevable, fondeSurEstimation } = evaluer(
    {
      q_experience_annees: 6,
      q_antecedents_credit: 'rembourse_a_l_heure',
      q_credits: [{ preteur: 'COOPEC', reste_a_payer_usd: 60, mensualite_usd: 20 }],
      q_credits_mensuels: 20,
      q_autres_revenus_menage: 50,
      q_depenses_menage: 230,
      q_personnes_a_charge: 5,
      q_epargne: 300,
      q_apport_usd: 500,
      q_caution_personne: false,
      q_groupe_solidaire: true,
      q_garanties_simples: [{ type_garantie: 'stock' }, { type_garantie: 'materiel' }],
      'x:objet_credit': 'Un four à gaz.',
      q_montant_sollicite: 1000,
      q_duree: 12,
      q_taux: 0.12,
      'x:mois_difficiles': ['0', '11'],
    },
    { benefice: 400 },
  );
  // 400 + 50 - 230 - 20 = 200, of which half is 100; 1 000 at 1 % a month is 88.85 twelve times.
  expect(capacite).toMatchObject({
    resteMensuel: 200,
    echeanceSupportable: 100,
    quotite: 0.5,
    quotiteSource: 'socle',
    quotiteHypothese: true,
    echeanceDemandee: expect.closeTo(88.8488, 4),
    echeanceHorsInterets: expect.closeTo(83.3333, 4),
    echeanceHypotheseOffre: null,
    couverture: expect.closeTo(2.251, 3),
    verdict: 'supportable',
    supportable: true,
  });
  // The profit comes from the model's formula and not from an import, hence an estimate even in a
  // complete file.
  expect([recevable, fondeSurEstimation]).toEqual([true, true]);
  expect(Object.values(criteres).map(({ statut }) => statut)).toEqual(Array(5).fill('renseigne'));
  // The instalment of 88.85 is written in whole dollars, as 89, because that already differs from
  // the 100 beside it.
  const verdict =
    "L'échéance de 89 $ tient dans les 100 $ que le budget peut porter. Ce constat repose sur une estimation du bénéfice de l'activité.";
  expect(capacite.conclusion).toBe(verdict);
  // The order is that of the criteria: character, capacity, capital, collateral, conditions. An
  // exact match also fixes the plurals, the month names and the sum 500 + 300 = 800.
  expect(Object.values(criteres).map(({ constat }) => constat)).toEqual([
    "6 ans dans le métier. L'entrepreneur a déjà emprunté et remboursé à l'heure.",
    `Activité estimée à 400 $ par mois, plus 50 $ d'autres revenus, moins 230 $ de dépenses de la maison, moins 20 $ de crédits en cours : il reste 200 $. ${verdict}`,
    'Apport de 500 $ et épargne de 300 $, soit 800 $ de capital.',
    "Pas de garant, membre d'un groupe solidaire, 2 biens en garantie.",
    'Le crédit servira à : Un four à gaz. Remboursement en 12 mois. Mois difficiles : janvier, décembre.',
  ]);
});

// Calls `evaluer` without the household, so that every fact is really absent.
test('nothing told: nothing is made up, not even from the trade’s figures and the defaults', () => {
  const { criteres, capacite, recevable } = evaluer({});
  for (const critere of Object.values(criteres)) {
    expect(critere.statut).toBe('manquant');
    // The missing facts must come in the order in which the criterion declares its variables,
    // since the arrays are compared whole.
    expect(critere.manquants).toEqual(CINQ_C[critere.cle].variables);
    expect(Object.values(critere.valeurs)).toEqual(critere.manquants.map(() => null));
  }
  expect(criteres.capacite.constat).toBe(
    'À raconter pour calculer ce qui reste chaque mois : les autres revenus de la maison, les dépenses de la maison, les remboursements des crédits en cours. Le remboursement est à confirmer.',
  );
  expect(criteres.conditions.constat).toBe(
    "L'objet du crédit est à raconter. La durée est à raconter.",
  );
  // The trade's profit of 300 is still reported, yet it gives no remainder as long as the
  // household's figures are unknown.
  expect(capacite).toMatchObject({
    beneficeActiviteMois: 300,
    resteMensuel: null,
    echeanceSupportable: null,
    verdict: 'a_confirmer',
    supportable: null,
  });
  expect(recevable).toBe(false);
});

/**
 * Shared by two cases that reach the same instalment: 600 over 6 months, and the plan's 900 over
 * 9.
 */
const HORS_INTERETS =
  "L'échéance de 100 $ (hors intérêts) dépasse les 75 $ que le budget peut porter.";
/**
 * The longest duration is the one used: 600 over 12 months gives 50, where the shortest would give
 * 100. The zero rate keeps the sums easy to check.
 */
const CONDITIONS = { taux_annuel: 0, duree_mois: { min: 6, max: 12 } };

// The limit is 75 unless a case says otherwise. A share of 0.3 brings it to 150 × 0.3 = 45, and a
// profit of 100 leaves -50, hence a limit of 0. The case with cents asks 903.6 over 12 months,
// which is 75.30. In "but never accept", 50 would fit under 75, but the interest is unknown, so
// the verdict stays open.
test.each<[string, Reponses, Cas, object, string]>([
  [
    'a rate said as 0 is a rate',
    { q_montant_sollicite: 600, q_duree: 12, q_taux: 0 },
    {},
    { verdict: 'supportable', echeanceDemandee: 50, couverture: 3 },
    "L'échéance de 50 $ tient dans les 75 $ que le budget peut porter.",
  ],
  [
    'without interest, an instalment may refuse',
    { q_montant_sollicite: 600, q_duree: 6 },
    {},
    { verdict: 'non_supportable', echeanceDemandee: null, echeanceHorsInterets: 100 },
    HORS_INTERETS,
  ],
  [
    'but never accept',
    { q_montant_sollicite: 600, q_duree: 12 },
    {},
    { verdict: 'a_confirmer', tientHorsInterets: true },
    'Le remboursement est à confirmer : le taux à raconter.',
  ],
  [
    'an offer’s terms never settle it',
    { q_montant_sollicite: 600 },
    { offre: { conditions_indicatives: CONDITIONS } },
    { verdict: 'a_confirmer', verdictHypotheseOffre: 'supportable', echeanceDemandee: null },
    "Le remboursement est à confirmer. Hypothèse de l'offre, à confirmer : taux de 0 % par an et durée de 12 mois (1 an). Ces chiffres ne sont pas ceux de l'entrepreneur. Avec ces conditions, l'échéance serait de 50 $ (elle tiendrait dans les 75 $ que le budget peut porter).",
  ],
  [
    'an offer’s terms that would be too heavy',
    { q_montant_sollicite: 6000 },
    { offre: { conditions_indicatives: CONDITIONS } },
    { verdict: 'a_confirmer', verdictHypotheseOffre: 'non_supportable' },
    "l'échéance serait de 500 $ (elle dépasserait les 75 $ que le budget peut porter).",
  ],
  [
    'an offer’s own share',
    { q_montant_sollicite: 600, q_duree: 12, q_taux: 0 },
    { offre: { parametres: { quotite_remboursement_max: 0.3 } } },
    { quotite: 0.3, quotiteSource: 'offre', quotiteHypothese: false, verdict: 'non_supportable' },
    "L'échéance de 50 $ dépasse les 45 $ que le budget peut porter.",
  ],
  [
    'cents tell two amounts apart',
    { q_montant_sollicite: 903.6, q_duree: 12, q_taux: 0 },
    {},
    { verdict: 'non_supportable' },
    "L'échéance de 75,30 $ dépasse les 75 $ que le budget peut porter.",
  ],
  [
    'nothing left carries nothing',
    { q_montant_sollicite: 600, q_duree: 12 },
    { benefice: 100 },
    { resteMensuel: -50, echeanceSupportable: 0, verdict: 'non_supportable' },
    "L'échéance de 50 $ (hors intérêts) dépasse les 0 $ que le budget peut porter.",
  ],
  [
    // 300.2 + 100.1 - 150.3 is a hair under 250 for the machine.
    'a limit met exactly fits',
    {
      q_autres_revenus_menage: 100.1,
      q_depenses_menage: 150.3,
      q_montant_sollicite: 1500,
      q_duree: 12,
      q_taux: 0,
    },
    { benefice: 300.2 },
    { verdict: 'supportable' },
    "L'échéance de 125 $ tient dans les 125 $ que le budget peut porter.",
  ],
  [
    'the amount that the plan calls for, when none was asked',
    { q_duree: 9 },
    {},
    { echeanceHorsInterets: 100, verdict: 'non_supportable' },
    HORS_INTERETS,
  ],
])('repayment: %s', (_cas, reponses, cas, attendue, phrase) => {
  // The sentence is taken out to be checked by inclusion: a remark about the estimated profit may
  // follow it, and some cases give only its end.
  const { conclusion, ...chiffres } = capacite(reponses, cas);
  expect(chiffres).toMatchObject(attendue);
  expect(conclusion).toContain(phrase);
});

test('real figures are no estimate', () => {
  // An import of 0 must not fall back on the estimate of 300: 0 + 100 - 250 - 0 = -150.
  const { criteres, capacite } = evaluer(MENAGE, { importe: 0 });
  expect(capacite).toMatchObject({ beneficeSource: 'import', resteMensuel: -150 });
  expect(criteres.capacite.estimations).toEqual([]);
  expect(criteres.capacite.constat).toMatch(/^Activité tirée des chiffres réels à 0 \$ par mois/);
  expect(criteres.capacite.constat).not.toContain('estimation');
});

// Having had no credit settles the current instalments at 0, although that question was not
// answered. Only the experience remains to be told.
test('who never borrowed has nothing to repay, and need not say so', () => {
  const { caractere, capacite } = evaluer({ q_antecedents_credit: 'aucun' }).criteres;
  expect(caractere).toMatchObject({ statut: 'partiel', manquants: ['experience_annees'] });
  expect(capacite.valeurs.credits_en_cours_mensuels_usd).toBe(0);
});

// The two lists are joined before the count: three entries, less the personal guarantor, leave 2
// goods.
test('the goods told for a larger loan count too, and a person is none', () => {
  const { collateral } = evaluer({
    q_garanties_simples: [{ type_garantie: 'materiel' }],
    q_garanties: [{ type_garantie: 'parcelle_titre' }, { type_garantie: 'caution_personne' }],
  }).criteres;
  expect(collateral.constat).toBe('2 biens en garantie.');
});

// One answer at a time, without the household. A 0 or an empty list of goods is an answer, whereas
// a skipped question still has to be told. Text where a yes or no is expected tells nothing about
// the guarantor. Months count from 0, so 12 matches none and is printed as it was given, like
// "Pâques"; 1.5 years stays singular, as French requires.
test.each<[string, Valeur, keyof typeof CINQ_C, string]>([
  ['q_experience_annees', 1.5, 'caractere', '1,5 an dans le métier.'],
  ['q_antecedents_credit', 'autre', 'caractere', "L'entrepreneur autre."],
  ['q_antecedents_credit', PASSEE, 'caractere', 'Les crédits passés sont à raconter.'],
  ['q_epargne', 0, 'capital', "Épargne de 0 $. L'apport est à raconter."],
  ['q_apport_usd', 500, 'capital', "Apport de 500 $. L'épargne est à raconter."],
  ['q_garanties_simples', [], 'collateral', 'Aucun bien en garantie.'],
  ['q_garanties_simples', [{}], 'collateral', '1 bien en garantie.'],
  ['q_garanties_simples', PASSEE, 'collateral', 'Les garanties sont à raconter.'],
  ['x:caution_personne', 'mon oncle', 'collateral', 'Les garanties sont à raconter.'],
  ['q_mois_difficiles', [0, 'Pâques', 12], 'conditions', 'Mois difficiles : janvier, Pâques, 12.'],
  ['q_mois_difficiles', [], 'conditions', 'La durée est à raconter.'],
])('%s %j', (cle, valeur, critere, phrase) => {
  expect(evaluer({ [cle]: valeur }).criteres[critere].constat).toContain(phrase);
});
