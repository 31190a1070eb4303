/*
 * Checks which questions the company, financing and investor modules would ask for given facts,
 * and what their defaults and options contain. The modules are flattened into `questions`, from
 * which an environment of nulls is built and which the last two tests read. `poseesSousCondition`
 * goes back to `modules`, since a question also depends on its module's condition. Conditions run
 * through the real formula engine, so the table tests the formulas as written.
 */
import { evaluer, vrai } from '../../engine/formulas/formule';
import type { Environnement } from '../../engine/formulas/reponses';
import { modulesEntreprise } from './modules-entreprise';
import { modulesFinancement } from './modules-financement';
import { modulesInvestisseur } from './modules-investisseur';

const modules = [...modulesEntreprise, ...modulesFinancement, ...modulesInvestisseur];
const questions = modules.flatMap((module) => module.questions);

/** What a programme's environment holds before anything is told. */
const rienDit: Environnement = Object.fromEntries(
  questions.flatMap((q) => [q, ...(q.extraction ?? [])]).map((fait) => [fait.variable, null]),
);

/** The questions whose module's and own conditions hold, of those that a condition can rule out. */
function poseesSousCondition(dit: Environnement): readonly string[] {
  // The facts of the case come last, so they replace the nulls.
  const env = { ...rienDit, ...dit };
  const tient = (condition: string | null) => condition === null || vrai(evaluer(condition, env));
  // A failed module condition drops all the questions of that module. The middle filter then
  // leaves out questions with no condition at either level, which would otherwise fill every
  // expected list. A question without its own condition stays if its module has one.
  return modules
    .filter((module) => tient(module.condition))
    .flatMap((module) => module.questions.filter((q) => module.condition || q.condition))
    .filter((q) => tient(q.condition))
    .map((q) => q.id);
}

const papiers = ['q_rccm_numero', 'q_rccm_date', 'q_rccm_photo', 'q_idnat_photo', 'q_nif'];
const anneePassee = [
  'q_recit_passe',
  'q_ventes_passees',
  'q_benefice_passe',
  'q_compte_bancaire',
  'q_photo_comptes',
];
/**
 * Expected unless the operation is `dette`: both null and `mixte` keep these three.
 */
const entreeAuCapital = ['q_part_capital', 'q_sortie', 'q_horizon_sortie'];

// Null and false differ: `q_forme_juridique` is asked while `entreprise_formalisee` is null and
// disappears once it is false. Likewise, `emplois_crees` at 1 brings the two job questions and 0
// does not.
test.each<[string, Environnement, readonly string[]]>([
  ['nothing told: null is not "no"', {}, ['q_forme_juridique', ...entreeAuCapital]],
  [
    'a firm about to start, unregistered, looking for a loan',
    {
      entreprise_existe: false,
      entreprise_formalisee: false,
      conditions_proposees: false,
      emplois_crees: 0,
      type_operation: 'dette',
    },
    [],
  ],
  [
    'a registered firm that sells, without an account',
    { entreprise_existe: true, entreprise_formalisee: true, a_compte_bancaire: false },
    ['q_annee_creation', 'q_forme_juridique', ...papiers, ...anneePassee, ...entreeAuCapital],
  ],
  [
    'an account, conditions offered, one job, a mixed deal',
    {
      entreprise_existe: true,
      entreprise_formalisee: false,
      a_compte_bancaire: true,
      conditions_proposees: true,
      emplois_crees: 1,
      type_operation: 'mixte',
    },
    [
      'q_annee_creation',
      ...anneePassee,
      'q_photo_releves',
      'q_taux',
      'q_differe',
      'q_emplois_femmes',
      'q_emplois_jeunes',
      ...entreeAuCapital,
    ],
  ],
  [
    'an account left from a firm that no longer sells',
    { entreprise_existe: false, entreprise_formalisee: false, a_compte_bancaire: true },
    entreeAuCapital,
  ],
])('%s', (_cas, dit, attendues) => {
  // The order counts too, so moving a question within its module can break a case.
  expect(poseesSousCondition(dit)).toEqual(attendues);
});

// A default stands for the answer: one more or one less changes the interview without an error.
test('only these questions are kept silent by a default', () => {
  // Zero and false are kept as real defaults; null and an empty list are not.
  const muettes = questions.filter(
    ({ valeur_defaut: v }) => v !== null && !(Array.isArray(v) && v.length === 0),
  );
  expect(Object.fromEntries(muettes.map((q) => [q.id, q.valeur_defaut]))).toEqual({
    q_plus_gros_client: 0.1,
    q_delai_clients: 0,
    q_delai_fournisseurs: 0,
    q_jours_stock: 15,
    q_part_cdf: 0.5,
    q_croissance_an2: 0.1,
    q_croissance_suite: 0.05,
    q_conditions_proposees: false,
    q_emplois_femmes: 0,
    q_emplois_jeunes: 0,
    q_achats_locaux: 0.5,
  });
});

test('shares, rates and rises are chosen as fractions', () => {
  const valeurs = questions
    .flatMap((q) => [q, ...(q.element ?? [])])
    .filter((q) => /^(part|taux|croissance)/.test(q.variable ?? '') && q.type === 'choix_unique')
    .flatMap((q) => q.options ?? [])
    .map((option) => Number(option.valeur));
  expect(valeurs.length).toBeGreaterThan(0);
  // The negated test also catches NaN, which a check for `v < 0 || v > 1` would let through. A
  // share written as 25 instead of 0.25 shows up in the failure.
  expect(valeurs.filter((v) => !(v >= 0 && v <= 1))).toEqual([]);
});
