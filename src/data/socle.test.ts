/*
 * Checks the embedded financing base as data, then runs its formulas and section texts through the
 * real engine. The first tests compare lists, ids, variables and references with one another and
 * with the trade templates, because formulas and placeholders are strings that the type checker
 * cannot follow. The later ones are tables of cases: computed variables, coherence rules on both
 * sides of their limit, and sections as the plan prints them. `questions`, `champs` and
 * `extractions` are flattened once from the modules and shared by the tests, which only read them.
 */
import { evaluer, variablesDe, VariableInconnue, vrai } from '../engine/formulas/formule';
import { MODELES } from '../engine/interview/modeles';
import { remplirPhrases } from '../engine/formulas/remplir';
import type { Environnement } from '../engine/formulas/reponses';
import { boulangerie } from './boulangerie';
import { SOCLE_EMBARQUE as socle } from './socle';

const questions = socle.modules.flatMap((module) => module.questions);
/**
 * The fields inside list questions, kept apart from `questions` because their variables belong to
 * one item of a list and not to the whole interview.
 */
const champs = questions.flatMap((question) => question.element ?? []);
const extractions = questions.flatMap((question) => question.extraction ?? []);

/** Every trade template defines these. */
const DU_METIER = [
  'apport_usd',
  'benefice_mensuel_usd',
  'besoin_total_usd',
  'ca_mensuel_usd',
  'charges_fixes_mensuelles_usd',
  'couts_variables_mensuels_usd',
  'delai_demarrage_mois',
  'investissement_total_usd',
  'montant_demande_usd',
  'stade_projet',
];

/** The plan adds these before it fills its sections. */
const DU_PLAN = [
  'besoin_total_pme_usd',
  'conclusion_capacite',
  'pret_etiquette',
  'ventes_an1_usd',
  'excedent_an1_usd',
  'source_chiffres',
  'van_usd',
  'tri',
  'valorisation_bas_usd',
  'valorisation_haut_usd',
  'valeur_post_money_usd',
];

/**
 * A type guard and not a plain test, so that `filter(present)` also narrows the element type to
 * string.
 */
const present = (texte: string | undefined): texte is string => texte !== undefined;
/**
 * Returns the second and later occurrences: ['a', 'b', 'a'] gives ['a'], and a list without
 * repeats gives [].
 */
const doublons = (noms: readonly string[]): readonly string[] =>
  noms.filter((nom, rang) => noms.indexOf(nom) !== rang);
/**
 * Names found in the placeholders of a text. The part after the bar is matched but dropped:
 * `{{ca|mot}}` gives 'ca'. A placeholder with a space or an accent in it does not match at all,
 * which the count of openings further down relies on.
 */
const trous = (texte: string): readonly string[] =>
  Array.from(texte.matchAll(/\{\{(\w+)(?:\|\w+)?\}\}/g), ([, nom = '']) => nom);

// The level is compared along with the id, and the list is not sorted by level: `m_pret`, of level
// 1, comes after modules of level 3. Sorting the modules would change the interview.
test('the modules stand in the order in which they are asked', () => {
  expect(socle.modules.map(({ id, niveau }) => `${niveau} ${id}`)).toEqual([
    '1 m_besoin',
    '1 m_5c_parcours',
    '1 m_5c_menage',
    '1 m_5c_garanties',
    '1 m_5c_conditions',
    '3 m_toi',
    '3 m_entreprise',
    '3 m_equipe',
    '3 m_marche',
    '3 m_operations',
    '3 m_argent_passe',
    '3 m_croissance',
    '1 m_pret',
    '3 m_garanties',
    '3 m_impact',
    '4 m_investisseur',
  ]);
});

// Plain counts, to be updated together with a wanted change of the data. The plans come out in the
// order 1 to 4 however the object is written, since integer-like keys are enumerated in ascending
// order.
test('no list of the base has lost or gained an entry', () => {
  expect({
    variables: socle.variables_calculees.length,
    regles: socle.regles_coherence.length,
    sections: socle.sections_zr.length,
    pieces: socle.pieces_justificatives.length,
    dataRoom: socle.data_room.length,
    plans: Object.values(socle.plans_niveau).map((entrees) => entrees.length),
    rattrapages: questions.flatMap(({ rattrapage }) => Object.keys(rattrapage ?? {})).length,
    extractions: extractions.length,
  }).toEqual({
    variables: 18,
    regles: 19,
    sections: 33,
    pieces: 12,
    dataRoom: 11,
    plans: [5, 12, 22, 11],
    rattrapages: 57,
    extractions: 80,
  });
});

test('ids and variables are unique, and no trade asks another question under the same id', () => {
  const ids = [...questions, ...champs].map(({ id }) => id);
  expect(doublons(ids)).toEqual([]);
  // Variables are compared within the questions and within the extractions, not across the two: a
  // fact drawn from a story and the question that catches it up share one variable on purpose. The
  // fields of lists are left out, as two lists may both have a `type_garantie`.
  expect(doublons(questions.map(({ variable }) => variable).filter(present))).toEqual([]);
  expect(doublons(extractions.map(({ variable }) => variable))).toEqual([]);
  for (const liste of [
    socle.variables_calculees,
    socle.regles_coherence,
    socle.pieces_justificatives,
    socle.data_room,
  ]) {
    expect(doublons(liste.map(({ id }) => id))).toEqual([]);
  }
  expect(doublons(socle.sections_zr.map(({ cle }) => cle))).toEqual([]);
  // Base and trade questions must not share an id, so the ids of all templates are pooled and none
  // of the base's may be among them.
  const duMetier = new Set(MODELES.flatMap(({ entretien }) => entretien.map(({ id }) => id)));
  expect(ids.filter((id) => duMetier.has(id))).toEqual([]);
});

test('what a story leaves out is caught up by the question of the same fact', () => {
  const attrapees: string[] = [];
  for (const { questions: duModule } of socle.modules) {
    // Only the first question of a module is read as its story. In a module whose first question
    // has no `rattrapage`, the loop below simply does not run.
    const [recit, ...suivantes] = duModule;
    for (const [variable, id] of Object.entries(recit?.rattrapage ?? {})) {
      attrapees.push(id);
      const champ = recit?.extraction?.find((extraction) => extraction.variable === variable);
      // Searched among the later questions of the same module only: a catch-up placed before its
      // story, or in another module, is not found, and the comparison below then fails on
      // undefined.
      const cible = suivantes.find((question) => question.id === id);
      // One comparison for three facts: the question exists, it stores the expected variable, and
      // the story does extract that variable. The id stands in front so that a failure says which
      // question is meant.
      expect([id, cible?.variable, champ?.variable]).toEqual([id, variable, variable]);
      if (champ?.options) expect([id, champ.options]).toEqual([id, cible?.options]);
    }
  }
  const aRattraper = questions.filter((question) => question.seulement_si_manquant);
  // Both directions at once: a question marked as a catch-up that no story names fails, and so
  // does one that is named without the mark. Duplicates are kept, so a question named by two facts
  // fails too.
  expect([...attrapees].sort()).toEqual(aRattraper.map(({ id }) => id).sort());
});

test('lists start empty, and only the credits take a value when they are not asked', () => {
  const listes = questions.filter(({ valeur_defaut }) => Array.isArray(valeur_defaut));
  expect(listes.map(({ id, valeur_defaut }) => [id, valeur_defaut])).toEqual([
    ['q_credits', []],
    ['q_garanties_simples', []],
    ['q_associes', []],
    ['q_liste_postes', []],
    ['q_liste_produits', []],
    ['q_fournisseurs', []],
    ['q_garanties', []],
  ]);
  // Compared with undefined and not tested for truth, because 0 is one of the values expected
  // here.
  const ecartees = questions.filter(({ valeur_si_ecartee }) => valeur_si_ecartee !== undefined);
  expect(ecartees.map(({ id, valeur_si_ecartee }) => [id, valeur_si_ecartee])).toEqual([
    ['q_credits', []],
    ['q_credits_mensuels', 0],
  ]);
});

test('every formula reads, and every variable named anywhere is given by somebody', () => {
  // What the interview itself can supply. Of the parameters only the numbers count, so a formula
  // that names `taux_retenu_garanties` or `multiples_secteur` would be reported.
  const duSocle = [
    ...questions.map(({ variable }) => variable).filter(present),
    ...extractions.map(({ variable }) => variable),
    ...Object.entries(socle.parametres).flatMap(([nom, v]) => (typeof v === 'number' ? [nom] : [])),
    'annee_courante',
  ];
  const calculees = socle.variables_calculees.map(({ id }) => id);
  // Two scopes. Formulas, question texts and rule messages may use only what is known before the
  // plan; section templates may use the plan's own figures as well. A rule that named `van_usd`
  // would therefore fail, while a section may print it.
  const avantLePlan = new Set([...duSocle, ...calculees, ...DU_METIER]);
  const dansLePlan = new Set([...avantLePlan, ...DU_PLAN]);

  // The conditions of list fields are held to the same scope. Since `duSocle` leaves out the
  // variables of those fields, such a condition cannot name one of them unless the name is also
  // supplied elsewhere.
  const formules = [
    ...[...socle.modules, ...questions, ...champs].map(({ condition }) => condition),
    ...questions.map(({ valeur_defaut_formule }) => valeur_defaut_formule),
    ...socle.variables_calculees.map(({ formule }) => formule),
    ...socle.regles_coherence.map(({ alerte_si }) => alerte_si),
    ...socle.pieces_justificatives.map(({ condition }) => condition),
  ].filter((formule) => formule !== null && formule !== undefined);
  const textes = [
    ...questions.map(({ texte }) => texte.fr),
    ...socle.regles_coherence.map(({ message }) => message.fr),
  ];
  // Passing each formula to `variablesDe` is also what shows that it can be read at all.
  const nommees = [...formules.flatMap((f) => [...variablesDe(f)]), ...textes.flatMap(trous)];
  expect(nommees.filter((nom) => !avantLePlan.has(nom))).toEqual([]);

  const gabarits = socle.sections_zr.map(({ gabarit }) => gabarit);
  expect(gabarits.flatMap(trous).filter((nom) => !dansLePlan.has(nom))).toEqual([]);
  // A misspelt placeholder would be printed as it stands.
  for (const texte of [...textes, ...gabarits]) {
    // `split` gives one part more than there are openings, so the right side counts every '{{'.
    // For 'a {{x}} b {{ y }}' there are 2 openings but only 1 match, and the test fails.
    expect(trous(texte)).toHaveLength(texte.split('{{').length - 1);
  }
  expect(socle.sections_zr.flatMap(({ consignes_ia }) => trous(consignes_ia))).toEqual([]);
});

test('rules, documents and plans name questions and sections that exist', () => {
  const ids = new Set(questions.map(({ id }) => id));
  const visees = [
    ...socle.regles_coherence.flatMap(({ questions_concernees }) => questions_concernees),
    ...socle.pieces_justificatives.map(({ question }) => question).filter(present),
  ];
  // Both kinds of reference must lead to a whole question; the id of a field inside a list is not
  // accepted.
  expect(visees.filter((id) => !ids.has(id))).toEqual([]);

  const entrees = Object.values(socle.plans_niveau).flat();
  const sections = socle.sections_zr.map(({ cle }) => cle);
  const placees = entrees.flatMap(({ cle, source }) => (source === 'socle' ? [cle] : []));
  // The set removes repeats, as a section may appear in several plans. What remains must be equal
  // both ways: a key without a section fails, and so does a section that no plan uses.
  expect([...new Set(placees)].sort()).toEqual([...sections].sort());
  for (const { id, sections_zr } of MODELES) {
    const duMetier = entrees.flatMap(({ cle, source }) => (source === 'metier' ? [cle] : []));
    // The template's id is put on both sides so that a failure names the trade whose section is
    // missing.
    expect([id, duMetier.filter((cle) => !(cle in sections_zr))]).toEqual([id, []]);
  }
});

test('each kind of guarantee that can be chosen has its rate', () => {
  const types = champs.filter(({ variable }) => variable === 'type_garantie');
  expect(types.map(({ id }) => id)).toEqual(['qgs_type', 'qg_type']);
  for (const { options } of types) {
    // Arrays are compared in order, so the options must follow the order of the rate table. A kind
    // without a rate fails, and so does a rate that nobody can choose.
    expect(options?.map(({ valeur }) => valeur)).toEqual(
      Object.keys(socle.parametres.taux_retenu_garanties),
    );
  }
});

test('every text is written, in French only', () => {
  const fautes: string[] = [];
  // Walks objects and arrays alike, since `Object.entries` gives the indexes of an array as keys,
  // and gathers paths such as `socle.modules.0.titre.fr`. All faults are collected first, so that
  // one run shows them together.
  const parcourir = (valeur: unknown, chemin: string): void => {
    if (typeof valeur === 'string' && (valeur === '' || valeur !== valeur.trim())) {
      fautes.push(chemin);
    }
    if (typeof valeur !== 'object' || valeur === null) return;
    // The two other languages are taken out before going deeper, so that a translation still to be
    // written is not reported as a missing text. One that is written is reported on the next line.
    const { ln, sw, ...reste } = valeur as Record<string, unknown>;
    if (ln || sw) fautes.push(chemin);
    for (const [cle, contenu] of Object.entries(reste)) parcourir(contenu, `${chemin}.${cle}`);
  };
  parcourir(socle, 'socle');
  expect(fautes).toEqual([]);
});

/** Adds the computed variables that the case does not give itself. */
function avecCalculees(env: Environnement): Environnement {
  // Goes through the list in its own order, each formula seeing what the case gives and the
  // results before it. A computed variable must thus stand after those it uses; otherwise it is
  // left out here.
  return socle.variables_calculees.reduce<Environnement>((connu, { id, formule }) => {
    try {
      // `connu` is spread last, so a value given by the case wins over the computed one. That lets
      // a case set `echeance_supportable_usd` directly, without the facts behind it.
      return { [id]: evaluer(formule, connu), ...connu };
    } catch (erreur) {
      // A case gives only the few variables it is about, so formulas that need others are skipped.
      // Any other error is a real failure and is thrown on.
      if (erreur instanceof VariableInconnue) return connu;
      throw erreur;
    }
  }, env);
}

// null stands for an unknown fact and must stay null, whereas a known absence gives 0: a firm that
// does not exist is 0 years old, but one of unknown year has no age. Results below zero are cut to
// 0: 2026 - 2027 gives 0, and so does 10000 - 2000 - 9000. Only the year of birth counts: born on
// 1992-12-31 is 34 in 2026. At 34 one is still young, at 35 no longer.
test.each<[string, Environnement, unknown]>([
  ['anciennete_ans', { entreprise_existe: true, annee_creation: 2020 }, 6],
  ['anciennete_ans', { entreprise_existe: true, annee_creation: 2027 }, 0],
  ['anciennete_ans', { entreprise_existe: true, annee_creation: null }, null],
  ['anciennete_ans', { entreprise_existe: false, annee_creation: null }, 0],
  ['anciennete_ans', { entreprise_existe: null, annee_creation: 2020 }, null],
  ['promoteur_femme', { sexe: null }, null],
  ['promoteur_femme', { sexe: 'femme' }, true],
  ['promoteur_femme', { sexe: 'homme' }, false],
  ['promoteur_jeune', { annee_naissance: 1991, date_naissance: null }, false],
  ['promoteur_jeune', { annee_naissance: 1992, date_naissance: null }, true],
  ['age_promoteur', { annee_naissance: null, date_naissance: '1992-12-31' }, 34],
  ['promoteur_jeune', { annee_naissance: null, date_naissance: null }, null],
  ['croissance_an5', { croissance_suite: 0.05 }, 0.05],
  ['effectif_actuel', { entreprise_existe: true, employes: [{ nombre: 3 }, { nombre: 2 }] }, 5],
  ['effectif_actuel', { entreprise_existe: false, employes: [{ nombre: 3 }] }, 0],
  [
    'manque_financement_usd',
    { besoin_total_usd: 10000, apport_usd: 2000, montant_sollicite_usd: 9000 },
    0,
  ],
  ['part_emplois_femmes', { emplois_crees: 0, emplois_femmes: 0 }, 0],
  ['part_emplois_femmes', { emplois_crees: null, emplois_femmes: 0 }, null],
  ['part_emplois_jeunes', { emplois_crees: 4, emplois_jeunes: 1 }, 0.25],
  ['part_benefice_ventes', { ca_mensuel_usd: 0, benefice_mensuel_usd: -50 }, 0],
  ['echeance_supportable_usd', { reste_mensuel_usd: 150 }, 75],
  ['echeance_supportable_usd', { reste_mensuel_usd: -1 }, 0],
  ['echeance_supportable_usd', { reste_mensuel_usd: null }, null],
  ['capital_promoteur_usd', { apport_usd: 900, epargne_usd: 200 }, 1100],
])('%s of %j is %j', (id, env, attendu) => {
  // Taken from the base and not written again here, so the cases also check these two values: 150
  // left each month must give an instalment of 75, which is half. The year is fixed, as ages would
  // otherwise change with the calendar.
  const { age_max_jeune, quotite_remboursement_max } = socle.parametres;
  const calcule = avecCalculees({
    age_max_jeune,
    quotite_remboursement_max,
    annee_courante: 2026,
    ...env,
  });
  expect(calcule[id]).toBe(attendu);
});

/**
 * With 2000 of her own, a loan of 7000 covers 9000 of the 10000 needed and passes; 6900 covers
 * 8900 and sets off the rule.
 */
const besoin = { besoin_total_usd: 10000, apport_usd: 2000 };
/**
 * Sales of 12000 in the year are 1000 a month: a plan of 2000 a month, twice as much, is still
 * accepted, and 2001 is not.
 */
const passe = { entreprise_existe: true, ventes_annee_passee_usd: 12000 };
/**
 * Against a profit of 400 a month, instalments of 200 are exactly half and pass; 201 do not. With
 * a loss, any instalment above 0 is too heavy.
 */
const credit = (mensualite_usd: number) => ({ credits_en_cours: [{ mensualite_usd }] });
const parts = (...parts_capital: number[]) => ({
  dirigeants: parts_capital.map((part) => ({ parts_capital: part })),
});
/**
 * 6000 over 12 months is 500 a month before interest, which is the limit that the cases below
 * test. With an unknown duration the rule must stay silent, however small the bearable instalment.
 */
const pret = { montant_sollicite_usd: 6000, duree_pret_mois: 12 };
/**
 * Both are known to be false. When one of them is null instead, nobody can say that there is no
 * guarantee, and the rule stays silent.
 */
const sansGarant = { caution_personne: false, groupe_solidaire: false };
const marie = { etat_civil: 'marie', garanties: [{ valeur_usd: 500 }] };

/** Rule, an environment in which it stays silent, and one just beyond in which it speaks. */
test.each<[string, Environnement, Environnement]>([
  [
    'r_demande_superieure_besoin',
    { ...besoin, montant_sollicite_usd: 12000 },
    { ...besoin, montant_sollicite_usd: 12001 },
  ],
  [
    'r_financement_insuffisant',
    { ...besoin, montant_sollicite_usd: 7000 },
    { ...besoin, montant_sollicite_usd: 6900 },
  ],
  [
    'r_femmes_trop',
    { emplois_crees: 3, emplois_femmes: 3 },
    { emplois_crees: 3, emplois_femmes: 4 },
  ],
  [
    'r_jeunes_trop',
    { emplois_crees: 3, emplois_jeunes: 3 },
    { emplois_crees: 3, emplois_jeunes: 4 },
  ],
  [
    'r_benefice_passe_incoherent',
    { ...passe, benefice_annee_passee_usd: 12000 },
    { ...passe, benefice_annee_passee_usd: 12001 },
  ],
  ['r_ecart_passe_plan', { ...passe, ca_mensuel_usd: 2000 }, { ...passe, ca_mensuel_usd: 2001 }],
  [
    'r_credits_lourds',
    { ...credit(200), benefice_mensuel_usd: 400 },
    { ...credit(201), benefice_mensuel_usd: 400 },
  ],
  [
    'r_credits_lourds',
    { ...credit(0), benefice_mensuel_usd: -100 },
    { ...credit(10), benefice_mensuel_usd: -100 },
  ],
  ['r_croissance_double', { croissance_an2: 0.25 }, { croissance_an2: 1 }],
  ['r_differe_long', { differe_mois: 6 }, { differe_mois: 12 }],
  ['r_un_seul_client', { part_plus_gros_client: 0.25 }, { part_plus_gros_client: 0.5 }],
  ['r_conjoint_garantie', { ...marie, etat_civil: 'union_libre' }, marie],
  ['r_reste_negatif', { reste_mensuel_usd: 0 }, { reste_mensuel_usd: -1 }],
  [
    'r_echeance_trop_lourde',
    { ...pret, echeance_supportable_usd: 500 },
    { ...pret, echeance_supportable_usd: 499 },
  ],
  [
    'r_echeance_trop_lourde',
    { ...pret, duree_pret_mois: null, echeance_supportable_usd: 1 },
    { ...pret, echeance_supportable_usd: 1 },
  ],
  ['r_credit_impaye', { antecedents_credit: 'aucun' }, { antecedents_credit: 'impaye' }],
  [
    'r_aucune_garantie',
    { ...sansGarant, groupe_solidaire: null, garanties_simples: [] },
    { ...sansGarant, garanties_simples: [] },
  ],
  ['r_sam_depasse_tam', { tam_usd: 5, sam_usd: 5 }, { tam_usd: 5, sam_usd: 6 }],
  ['r_som_depasse_sam', { sam_usd: 5, som_usd: 5 }, { sam_usd: 5, som_usd: 6 }],
  // Added up as they come, these four make 1.0000000000000002.
  ['r_parts_depassent', parts(0.2, 0.4, 0.3, 0.1), parts(0.2, 0.4, 0.3, 0.15)],
  [
    'r_emplois_differents',
    { emplois_fonds: [{ montant_usd: 950 }], montant_operation_usd: 1000 },
    { emplois_fonds: [{ montant_usd: 949 }], montant_operation_usd: 1000 },
  ],
])('%s is silent for %j and speaks for %j', (id, silence, alerte) => {
  const formule = socle.regles_coherence.find((regle) => regle.id === id)?.alerte_si ?? '';
  // The environment gets neither the year nor the parameters here. Computed variables that need
  // them are skipped by `avecCalculees`, so a case must give such a value itself.
  const parle = (env: Environnement) => vrai(evaluer(formule, avecCalculees(env)));
  // Both halves are compared in one go, so a failure shows whether the rule spoke too early or not
  // at all.
  expect([parle(silence), parle(alerte)]).toEqual([false, true]);
});

test('no section of the base takes her for a man', () => {
  // The stem without its ending, in either case, also finds the word at the start of a sentence
  // and in its other forms.
  const fautives = socle.sections_zr.filter(({ gabarit }) => /l'entrepreneu/i.test(gabarit));
  expect(fautives.map(({ cle }) => cle)).toEqual([]);
});

/** A section as the plan prints it. */
function section(cle: string, env: Environnement): string {
  const gabarit = socle.sections_zr.find((une) => une.cle === cle)?.gabarit ?? '';
  // `env` is passed on as it is, without `avecCalculees`: a case must give computed facts too, as
  // the one on employees does with `effectif_actuel`.
  return remplirPhrases(gabarit, {
    env,
    modele: boulangerie,
    langue: 'fr',
    questions,
    absent: 'à raconter',
  });
}

// False, 0 and an empty list are answers, and must not bring out the words for an absent fact; a
// sentence whose facts are all null disappears. A quoted story loses its own full stop, so that
// the sentence ends only once, after the closing quotation mark.
test.each<[string, string, Environnement, string]>([
  [
    'a year is written as a year',
    'historique',
    { annee_creation: 2018, historique: 'Un four, puis deux.' },
    "L'activité a commencé en 2018. Étapes : « Un four, puis deux ».",
  ],
  [
    'a verdict without a loan label ends there',
    'capacite_remboursement',
    { conclusion_capacite: 'Le remboursement est à confirmer.', pret_etiquette: '' },
    'Le remboursement est à confirmer.',
  ],
  [
    'no goods at all is not a fact still to tell',
    'cinq_c',
    { caution_personne: false, groupe_solidaire: true, garanties_simples: [] },
    'Garanties – une personne garante : non ; un groupe solidaire : oui.',
  ],
  [
    'nor is having no employee',
    'equipe',
    { employes: [], effectif_actuel: 0 },
    "Nombre de personnes employées aujourd'hui : 0.",
  ],
  [
    'a new firm has no past year',
    'annee_passee',
    { ventes_annee_passee_usd: null, benefice_annee_passee_usd: null, credits_en_cours: [] },
    '',
  ],
  [
    'the risks are always announced',
    'risques',
    {},
    'Les principaux risques du métier sont connus, et une parade est prévue pour chacun.',
  ],
])('in the plan, %s', (_, cle, env, attendu) => {
  // An exact comparison: a stray space left behind by a dropped sentence would fail as well.
  expect(section(cle, env)).toBe(attendu);
});
