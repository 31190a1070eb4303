/*
 * Runs small made-up programmes, and levels 1 and 3 of the embedded base, along the path of an
 * interview: answers become an environment, the environment decides which questions are put, and
 * blocking rules and alerts are then read on it. Answers come under two kinds of key: q_ for what
 * she answered to a question herself, x: for a fact taken from her story. Much of the suite
 * settles which of the two wins, and when a fact counts as told or must still be asked. Cases
 * share fixtures but no answers, so none depends on the order of the others.
 */
import { fr, type RegleCoherence, type Valeur } from '../../data/schema';
import type { QuestionSocle, TypeChamp } from '../../data/schema-socle';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { confirmeePar } from './confirmation';
import { modeleEssai, question } from '../../../testing/modeleEssai';
import { parcoursNiveau } from './parcours';
import { alertesProgramme, etatProgramme, questionsAPoser } from './programme';
import { environnementProgramme, valeursEcartees } from './environnementProgramme';
import { PASSEE, VOCAL_EN_ATTENTE, type Environnement, type Reponses } from '../formulas/reponses';
import {
  moduleEssai,
  programmeEssai,
  questionSocle,
  rattrapage,
  recit,
} from '../../../testing/socleEssai';

/**
 * The fixed date makes the computed year predictable, and the rate of 2800 is the input of the
 * formulas tested further down.
 */
const params = { taux_usd_cdf: 2800, ville: 'Goma', date_jour: '2026-03-05' };
/**
 * The trade model has a single question of its own, on apport_usd. It lets the tests check facts
 * and rules that depend on the trade and not on the programme.
 */
const modele = modeleEssai({ entretien: [question('apport_usd', 'montant')] });

const ids = (paires: readonly { readonly question: { readonly id: string } }[]) =>
  paires.map((paire) => paire.question.id);

describe('environment', () => {
  const programme = programmeEssai({
    modules: [
      moduleEssai('besoin', [
        recit('besoin', ['province', 'achats']),
        rattrapage('province', 'choix_unique', { valeur_defaut: 'kinshasa' }),
        rattrapage('achats', 'liste'),
        questionSocle('urgence', 'texte'),
      ]),
    ],
  });
  const env = (reponses: Reponses) => environnementProgramme(modele, programme, reponses, params);

  test('an answer beats a fact of the story, which beats a default', () => {
    expect(env({})).toMatchObject({ province: 'kinshasa', achats: [], urgence: null });
    expect(env({ 'x:province': 'ituri' }).province).toBe('ituri');
    expect(env({ 'x:province': 'ituri', q_province: 'kwilu' }).province).toBe('kwilu');
    // An empty text or list from the story tells nothing, so the default of province comes back.
    expect(env({ 'x:province': '', 'x:achats': [] })).toMatchObject({
      province: 'kinshasa',
      achats: [],
    });
    // An empty list that she gave herself is an answer: it removes the oven of her story instead
    // of letting it return.
    expect(env({ 'x:achats': ['un four'], q_achats: [] }).achats).toEqual([]);
  });

  const pret = (mensualite_usd: number) => ({ preteur: 'COOPEC', mensualite_usd });

  // The story gives one loan of 50 and a total of 60, and that total is kept as told, not
  // recomputed. Once she answers the list herself, the total of the story no longer holds: an
  // empty list gives 0, and loans of 30 and 5 give 35. A total of her own, 8, counts only beside
  // an empty list; with a loan of 30 listed, the sum of the list wins.
  test.each<[string, Reponses, Valeur, number]>([
    ['as in her story', {}, [pret(50)], 60],
    ['taken off', { q_credits: [] }, [], 0],
    ['corrected', { q_credits: [pret(30), pret(5)] }, [pret(30), pret(5)], 35],
    ['whose total she tells', { q_credits: [], q_credits_mensuels: 8 }, [], 8],
    ['listed beside a total', { q_credits: [pret(30)], q_credits_mensuels: 8 }, [pret(30)], 30],
  ])('her loans, %s', (_cas, siennes, credits_en_cours, credits_en_cours_mensuels_usd) => {
    const racontes = { 'x:credits_en_cours': [pret(50)], 'x:credits_en_cours_mensuels_usd': 60 };
    const programmeDeBase = parcoursNiveau(SOCLE_EMBARQUE, 1);
    expect(
      environnementProgramme(modele, programmeDeBase, { ...racontes, ...siennes }, params),
    ).toMatchObject({ credits_en_cours, credits_en_cours_mensuels_usd });
  });

  // The answer 'aucun' rules out the questions on loans, so what she typed there, the list of 30
  // and the total of 40, gives way to an empty list and 0. A loan of her story survives the same
  // answer, with its 50 a month.
  test.each<[string, Reponses, Valeur, number]>([
    ['that she listed', { q_credits: [pret(30)] }, [], 0],
    ['of which she told the total', { q_credits: [pret(30)], q_credits_mensuels: 40 }, [], 0],
    ['of her story', { 'x:credits_en_cours': [pret(50)] }, [pret(50)], 50],
  ])('once she says that she never borrowed, the loans %s', (_cas, dits, liste, mensualites) => {
    const reponses = { ...dits, q_antecedents_credit: 'aucun' };
    const niveau1 = parcoursNiveau(SOCLE_EMBARQUE, 1);
    const lu = environnementProgramme(modele, niveau1, reponses, params);
    expect([lu.credits_en_cours, lu.credits_en_cours_mensuels_usd]).toEqual([liste, mensualites]);
    // The monthly sum counts as confirmed even when it is the 0 that follows from having no loan.
    expect(confirmeePar(reponses, niveau1, modele, lu)('credits_en_cours_mensuels_usd')).toBe(true);
  });

  // An empty list settles the question as well as a filled one does. A loan told with its lender
  // alone does not, since no monthly sum can be drawn from it.
  test.each<[string, Reponses, boolean]>([
    ['has not spoken of her loans', {}, true],
    ['has none', { q_credits: [] }, false],
    ['has listed them', { q_credits: [pret(30)] }, false],
    ['has told them in her story', { 'x:credits_en_cours': [pret(30)] }, false],
    ['has told only who lends', { 'x:credits_en_cours': [{ preteur: 'COOPEC' }] }, true],
  ])('what she repays each month, when she %s', (_cas, reponses, demandee) => {
    const niveau1 = parcoursNiveau(SOCLE_EMBARQUE, 1);
    const { questions, env } = etatProgramme(modele, niveau1, reponses, params);
    const dit = confirmeePar(reponses, niveau1, modele, env);
    expect(questions.some(({ question }) => question.id === 'q_credits_mensuels')).toBe(demandee);
    // Asked and confirmed must stay opposites: a sum both unasked and unconfirmed could never be
    // settled by the interview.
    expect(dit('credits_en_cours_mensuels_usd')).toBe(!demandee);
  });

  // The rates of taux_retenu_garanties are an object and not a number, hence undefined here. A
  // fact that a story may tell is present as null before it is told, so a formula can test it
  // instead of meeting an unknown name.
  test('it holds the numbers among the parameters, the year, and a null for what no one told', () => {
    const { age_max_jeune, taux_retenu_garanties, annee_courante } = env({});
    expect([age_max_jeune, taux_retenu_garanties, annee_courante]).toEqual([35, undefined, 2026]);
    const seul = programmeEssai({ modules: [moduleEssai('besoin', [recit('besoin', ['fait'])])] });
    expect(environnementProgramme(modele, seul, {}, params)).toHaveProperty('fait', null);
  });

  // double stands before simple and still gives 2 * 2800 = 5600. The loop between a and b, and the
  // sum of a text and a number, end as null without stopping the rest: suite reads the null of
  // faute and is true.
  test('computed variables may stand in any order; what cannot be computed is null', () => {
    const calcule = programmeEssai({
      formules: {
        double: '2 * simple',
        simple: 'taux_usd_cdf',
        a: 'b + 1',
        b: 'a + 1',
        faute: "'x' + 1",
        suite: 'faute == nul',
      },
    });
    expect(environnementProgramme(modele, calcule, {}, params)).toMatchObject({
      double: 5600,
      a: null,
      b: null,
      faute: null,
      suite: true,
    });
  });

  // The motorbike is in both lists, once with a photo, and must count once: 900 + 300 = 1200,
  // where a plain concatenation would give 2100. The formula has to see the merged list, so the
  // merge comes before the computed variables.
  test('the goods of a small credit join the guarantees, each once, before the sums', () => {
    const moto = { type_garantie: 'vehicule', description: 'Moto', valeur_usd: 900 };
    const four = { type_garantie: 'materiel', description: 'Four', valeur_usd: 300 };
    const listes = programmeEssai({
      modules: [
        moduleEssai('besoin', [
          questionSocle('garanties_simples', 'liste'),
          questionSocle('garanties', 'liste'),
        ]),
      ],
      formules: { total: "somme(garanties, 'valeur_usd')" },
    });
    const reponses = {
      q_garanties_simples: [{ ...moto, photo: 'piece:1' }, four],
      q_garanties: [moto],
    };
    const resultat = environnementProgramme(modele, listes, reponses, params);
    expect(resultat).toMatchObject({ garanties: [moto, four], total: 1200 });
    // The merge must build a new list: her own answers are stored data and stay as she gave them.
    expect(reponses.q_garanties).toEqual([moto]);
    // Skipping the full list does not discard the goods named for the small credit, so the total
    // is still 1200.
    expect(
      environnementProgramme(modele, listes, { ...reponses, q_garanties: PASSEE }, params).total,
    ).toBe(1200);
  });
});

test('a question ruled out takes its value over any other, unless a story told it', () => {
  const programme = programmeEssai({
    modules: [
      moduleEssai('credits', [
        recit('credits', ['credits']),
        questionSocle('antecedents', 'texte'),
        questionSocle('credits', 'liste', {
          condition: "antecedents != 'aucun'",
          valeur_defaut: ['un'],
          valeur_si_ecartee: [],
        }),
      ]),
      moduleEssai('passe', [questionSocle('ventes', 'montant', { valeur_si_ecartee: 0 })], {
        condition: 'existe',
      }),
    ],
  });
  // existe is left out of the environment when undefined, so that a missing variable can be told
  // apart from a false one.
  const valeurs = (reponses: Reponses, existe: boolean | undefined) => {
    const antecedents = reponses.q_antecedents ?? null;
    const env: Environnement = { antecedents, ...(existe !== undefined && { existe }) };
    return valeursEcartees(programme, env, reponses);
  };
  // A condition that cannot be decided yet rules nothing out; otherwise ventes would become 0
  // before she said whether the business exists.
  expect(valeurs({}, undefined)).toEqual({});
  expect(valeurs({}, true)).toEqual({});
  expect(valeurs({ q_antecedents: 'aucun' }, false)).toEqual({ credits: [], ventes: 0 });
  // A told fact shields its variable, even an empty list, so credits is absent from the result. A
  // typed answer does not: the 5 of q_ventes gives way to 0.
  expect(valeurs({ q_antecedents: 'aucun', 'x:credits': [], q_ventes: 5 }, false)).toEqual({
    ventes: 0,
  });
  // Read through the whole environment, the value of a ruled-out question also beats its default,
  // which would be the list with 'un'.
  expect(
    environnementProgramme(modele, programme, { q_antecedents: 'aucun' }, params).credits,
  ).toEqual([]);
});

// The catch-up on apport_usd appears in no expected list, since the trade already gives that fact.
// The module 'ailleurs' depends on a variable that nothing defines: such a condition leaves it
// open, whereas existe, known but still null, keeps 'passe' closed.
describe('questions to put', () => {
  const programme = programmeEssai({
    modules: [
      moduleEssai('besoin', [
        recit('besoin', ['province', 'achats']),
        rattrapage('province'),
        rattrapage('achats', 'liste'),
        rattrapage('apport_usd', 'montant'),
        questionSocle('existe', 'oui_non'),
      ]),
      moduleEssai('passe', [questionSocle('ventes', 'montant')], { condition: 'existe' }),
      moduleEssai('ailleurs', [questionSocle('autre', 'texte')], { condition: 'inconnue > 1' }),
    ],
  });

  // A fact told in the story takes its question off the list, but an answer of her own keeps it
  // there, so that the list does not shrink as she replies and she can return to it. This holds
  // for an empty list too.
  test.each<[string, Reponses, readonly string[]]>([
    ['nothing told', {}, ['q_province', 'q_achats', 'q_existe']],
    ['a fact told in the story', { 'x:province': 'ituri' }, ['q_achats', 'q_existe']],
    [
      'a fact told, then corrected',
      { 'x:province': 'ituri', q_province: 'kwilu' },
      ['q_province', 'q_achats', 'q_existe'],
    ],
    ['an empty list as answer', { q_achats: [] }, ['q_province', 'q_achats', 'q_existe']],
    [
      'a list told, then emptied',
      { 'x:achats': ['un four'], q_achats: [] },
      ['q_province', 'q_achats', 'q_existe'],
    ],
    [
      'a condition that opens',
      { q_existe: true },
      ['q_province', 'q_achats', 'q_existe', 'q_ventes'],
    ],
  ])('%s', (_cas, reponses, attendues) => {
    const { questions } = etatProgramme(modele, programme, reponses, params);
    expect(ids(questions)).toEqual(['q_recit_besoin', ...attendues, 'q_autre']);
  });

  // Five questions are put: the story, province, achats, existe and autre. The first three have an
  // answer, counting the skipped one and the empty list, which leaves existe as the next.
  test('a skipped question and an empty list count as answered', () => {
    const reponses = { q_recit_besoin: 'Je veux…', q_province: PASSEE, q_achats: [] };
    const { repondues, total, prochaine } = etatProgramme(modele, programme, reponses, params);
    expect([repondues, total, prochaine?.question.id]).toEqual([3, 5, 'q_existe']);
    expect(prochaine?.module.id).toBe('m_besoin');
  });

  // The skipped marker stays in the environment as the value of fait, so conditions meet it where
  // they expect a number, a boolean or a list. They must close without throwing: suite is left out
  // and the interview moves on to fin.
  test.each<[QuestionSocle['type'], string]>([
    ['nombre', 'fait > 3'],
    ['montant', 'fait * 2 < 100'],
    ['oui_non', 'fait'],
    ['liste', 'fait > 0'],
  ])('a skipped %s leaves "%s" unanswered, and the interview goes on', (type, condition) => {
    const offre = programmeEssai({
      modules: [
        moduleEssai('x', [
          questionSocle('fait', type),
          questionSocle('suite', 'texte', { condition }),
          questionSocle('fin', 'texte'),
        ]),
      ],
    });
    const { env, prochaine } = etatProgramme(modele, offre, { q_fait: PASSEE }, params);
    expect([env.fait, prochaine?.question.id]).toEqual([PASSEE, 'q_fin']);
  });

  // Unlike a condition on an unknown variable, one with broken syntax throws, so that the mistake
  // shows up in the data instead of quietly opening or closing a question.
  test('a condition that cannot be read is a fault of the data, and is not hidden', () => {
    const fautif = programmeEssai({
      modules: [moduleEssai('x', [questionSocle('x', 'texte', { condition: '1 +' })])],
    });
    expect(() => questionsAPoser(fautif, {}, {})).toThrow('formule incomplète');
  });
});

// A value of the wrong type is treated as untold: null in the environment, its catch-up asked, and
// suite closed because its condition reads that null. The text 'non' is not a boolean, and 'Chez
// moi' is the label of the option where its value 'a_moi' is needed. The readable twin of each row
// gives the reverse: no catch-up, and suite opens.
test.each<[TypeChamp, string, Valeur, string]>([
  ['nombre', 'une dizaine', 10, 'fait > 5'],
  ['montant', 'beaucoup', 500, 'fait > 5'],
  ['oui_non', 'non', true, 'fait'],
  ['choix', 'Chez moi', 'a_moi', "fait == 'a_moi'"],
  ['liste', 'une moto', ['une moto'], 'nombre_elements(fait) == 1'],
])('a story’s %s given as "%s" is not told, and asked', (type, illisible, lisible, condition) => {
  const options = [{ valeur: 'a_moi', libelle: fr('Chez moi') }];
  const champ = { variable: 'fait', type, libelle: fr('Fait'), description: '', options };
  const programme = programmeEssai({
    modules: [
      moduleEssai('m', [
        questionSocle('recit', 'vocal', { extraction: [champ] }),
        rattrapage('fait'),
        questionSocle('suite', 'texte', { condition }),
      ]),
    ],
  });
  const lire = (fait: Valeur) => {
    const reponses = { q_recit: 'Je…', 'x:fait': fait };
    const { env, questions } = etatProgramme(modele, programme, reponses, params);
    return [ids(questions), env.fait, confirmeePar(reponses, programme, modele, env)('fait')];
  };
  expect(lire(illisible)).toEqual([['q_recit', 'q_fait'], null, false]);
  expect(lire(lisible)).toEqual([['q_recit', 'q_suite'], lisible, true]);
});

// An incomplete list goes against the usual rule that a told fact is not asked again. The
// environment keeps the items as told, so nothing is lost while the question is put.
test('a list of which an item lacks an obligatory field is asked, and keeps what was told', () => {
  const champ = { type: 'liste', libelle: fr(''), description: '' } as const;
  const element = [
    { ...questionSocle('bien', 'texte'), variable: 'bien', obligatoire: true },
    { ...questionSocle('valeur', 'montant'), variable: 'valeur_usd', obligatoire: true },
    { ...questionSocle('photo', 'photo'), variable: 'photo', obligatoire: false },
  ];
  const programme = programmeEssai({
    modules: [
      moduleEssai('m', [
        questionSocle('recit', 'vocal', { extraction: [{ ...champ, variable: 'biens' }] }),
        rattrapage('biens', 'liste', { element }),
      ]),
    ],
  });
  const lire = (...biens: Valeur[]) => {
    const reponses = { q_recit: 'Je…', 'x:biens': biens };
    const { env, prochaine } = etatProgramme(modele, programme, reponses, params);
    expect(env.biens).toEqual(biens);
    return prochaine?.question.id;
  };
  // No photo here, and the list still passes, because that field is not obligatory.
  const moto = { bien: 'Moto', valeur_usd: 900 };
  expect(lire(moto)).toBeUndefined();
  expect(lire(moto, { bien: 'Congélateur' })).toBe('q_biens');
  // An amount that cannot be read counts as a missing one, and an item that is bare text has none
  // of the fields.
  expect(lire({ ...moto, valeur_usd: 'cher' })).toBe('q_biens');
  expect(lire('une moto')).toBe('q_biens');
});

const PARCELLE = { type_garantie: 'parcelle_titre', description: 'À Ngaba', valeur_usd: 12_000 };
const MOTO = { type_garantie: 'vehicule', description: 'Ma moto', valeur_usd: 900 };

// The plot of land from the small credit already fills garanties, so emptiness alone would never
// bring the full list up. It is asked only when her story about other goods exists as text and
// yielded no fact; a recording that still waits to be written may yet answer it.
test.each<[string, Reponses, boolean]>([
  ['before she tells what else she can give', {}, false],
  ['while that waits to be written', { q_recit_garanties: VOCAL_EN_ATTENTE }, false],
  ['once told, and not read', { q_recit_garanties: 'Ma moto' }, true],
  ['once read', { q_recit_garanties: 'Ma moto', 'x:garanties': [MOTO] }, false],
])('the list of goods, beside one of a small credit: %s', (_cas, dites, demandee) => {
  const reponses = { q_garanties_simples: [PARCELLE], ...dites };
  const { questions } = etatProgramme(modele, parcoursNiveau(SOCLE_EMBARQUE, 3), reponses, params);
  expect(ids(questions).includes('q_garanties')).toBe(demandee);
});

// 600 months is kept and 1,500,000 becomes null, which brings the catch-up back. The two values
// frame the limit without fixing it.
test('a number of months that no loan lasts is not told, and asked', () => {
  const champ = { type: 'nombre', libelle: fr(''), description: '' } as const;
  const programme = programmeEssai({
    modules: [
      moduleEssai('m', [
        questionSocle('recit', 'vocal', { extraction: [{ ...champ, variable: 'duree_mois' }] }),
        rattrapage('duree_mois'),
      ]),
    ],
  });
  const lire = (mois: number) => {
    const reponses = { q_recit: 'Je…', 'x:duree_mois': mois };
    const { env, prochaine } = etatProgramme(modele, programme, reponses, params);
    return [env.duree_mois, prochaine?.question.id];
  };
  expect(lire(600)).toEqual([600, undefined]);
  expect(lire(1_500_000)).toEqual([null, 'q_duree_mois']);
});

// With 50 given, only the rule 'below 100' is true. The rule on an unknown variable and the one
// with broken syntax do not block, and here the broken formula does not throw, unlike in the
// condition of a question.
test('an eligibility rule blocks only when its formula can tell', () => {
  const regle = (id: string, bloque_si: string) => ({
    id,
    bloque_si,
    message: fr('Il faut {{apport_usd|usd}}.'),
  });
  const programme = {
    ...programmeEssai({}),
    eligibilite: [
      regle('oui', 'apport_usd < 100'),
      regle('non', 'apport_usd > 100'),
      regle('inconnue', 'non (rien)'),
      regle('illisible', 'non (1 +)'),
    ],
  };
  expect(etatProgramme(modele, programme, { q_apport_usd: 50 }, params).blocages).toEqual([
    { id: 'oui', message: 'Il faut 50 $.' },
  ]);
});

describe('alerts', () => {
  const regle = (id: string, alerte_si: string, ...concernees: string[]): RegleCoherence => ({
    id,
    description: '',
    alerte_si,
    niveau: 'conseil',
    message: fr('{{local|libelle}}'),
    questions_concernees: concernees,
  });
  // The rule 'nulle_part' names a question that neither the programme nor the trade has, and
  // 'faute' reads an unknown variable. The first has nothing to wait for and fires at once; the
  // second never becomes true.
  const programme = programmeEssai({
    modules: [
      moduleEssai('lieu', [
        recit('lieu', ['local']),
        rattrapage('local', 'choix_unique', {
          options: [{ valeur: 'a_moi', libelle: fr('Je suis chez moi') }],
        }),
        questionSocle('loyer', 'montant', { condition: "local != 'a_moi'" }),
      ]),
    ],
    regles: [
      regle('local', "local == 'a_moi'", 'q_local'),
      regle('loyer', 'loyer == nul', 'q_loyer'),
      regle('apport', 'apport_usd == 0', 'q_local', 'q_apport_usd'),
      regle('nulle_part', 'vrai', 'q_dun_autre_metier'),
      regle('faute', 'inconnue', 'q_local'),
    ],
  });
  const alertes = (reponses: Reponses, id: string | null) => {
    const env = environnementProgramme(modele, programme, reponses, params);
    const trouvees = alertesProgramme(modele, programme, env, 'fr', id, { reponses });
    return trouvees.map((alerte) => alerte.regle.id);
  };

  // Once local is 'a_moi', the rent question no longer applies, so its rule stops waiting and
  // fires on the null rent. The rule on apport_usd waits for the trade's question until 0 is
  // given. A fact from the story ends the wait as an answer does.
  test('a rule waits for all its questions, the trade’s included', () => {
    expect(alertes({}, null)).toEqual(['nulle_part']);
    expect(alertes({ q_local: 'a_moi' }, null)).toEqual(['local', 'loyer', 'nulle_part']);
    expect(alertes({ 'x:local': 'a_moi', q_apport_usd: 0 }, null)).toEqual([
      'local',
      'loyer',
      'apport',
      'nulle_part',
    ]);
  });

  // The story catches up q_local, so its id brings in the rules on that question, 'local' and
  // 'apport'. The rent rule would be true as well but concerns neither, so it stays out.
  test('after a question only its own rules; a story stands for what catches it up', () => {
    const reponses = { q_recit_lieu: 'Chez moi', 'x:local': 'a_moi', q_apport_usd: 0 };
    expect(alertes(reponses, 'q_recit_lieu')).toEqual(['local', 'apport']);
    expect(alertes(reponses, 'q_apport_usd')).toEqual(['apport']);
  });

  // No answers are passed, so no rule waits, and the bare environment is enough to find the label
  // of 'a_moi' among the options of q_local.
  test('messages show the labels of the base’s questions', () => {
    const [alerte] = alertesProgramme(modele, programme, { local: 'a_moi' }, 'fr', 'q_local');
    expect(alerte?.message).toBe('Je suis chez moi');
  });
});
