/*
 * Runs `calculer` on small made-up trades and checks the environment, the size and the error lines
 * that come out. The first tests settle which source fills a variable: answer, typical figure,
 * parameter, default or neutral value. The next ones follow the computed variables through any
 * order, failures and loops, then the second run that a larger size brings. The last ones check
 * that a kept result is not given back for other inputs, and how `num` reads an entry.
 */
import { plage } from '../../data/schema';
import { calculer, num } from './calculer';
import { modeleEssai, question } from '../../../testing/modeleEssai';

const params = { taux_usd_cdf: 2800, ville: 'Goma' };

const four = {
  id: 'four',
  poste: 'Four',
  prix_unitaire_usd: plage(600, 1200, 3500),
  quantite_typique: 1,
  duree_amortissement_ans: 5,
  obligatoire: true,
};

test('an answer beats a typical value, which beats a parameter, which beats a default', () => {
  // An investment's id becomes a variable, so the second line, named `taux_usd_cdf`, replaces the
  // rate of 2800 with its typical price of 1200.
  const modele = modeleEssai({
    hypotheses: { investissements: [four, { ...four, id: 'taux_usd_cdf' }] },
    entretien: [
      question('four', 'montant', { valeur_defaut: 5 }),
      question('ville', 'texte', { valeur_defaut: 'Kinshasa' }),
      question('local', 'choix_unique', { valeur_defaut: 'loue' }),
    ],
  });
  expect(calculer(modele, {}, params).env).toMatchObject({
    four: 1200,
    taux_usd_cdf: 1200,
    ville: 'Goma',
    local: 'loue',
  });
  expect(calculer(modele, { q_four: 900, q_ville: 'Bukavu' }, params).env).toMatchObject({
    four: 900,
    ville: 'Bukavu',
  });
});

test('false, 0 and an empty list are answers; null and the empty text are none', () => {
  const entretien = [
    question('a', 'oui_non', { valeur_defaut: true }),
    question('b', 'nombre', { valeur_defaut: 3 }),
    question('c', 'choix_multiple', { valeur_defaut: ['x'] }),
    question('d', 'texte', { valeur_defaut: 'x' }),
    question('e', 'nombre', { valeur_defaut: 3 }),
  ];
  // The defaults differ from the answers, so each result shows its source: `d` and `e` fall back
  // on theirs, while `a`, `b` and `c` keep what was answered.
  const reponses = { q_a: false, q_b: 0, q_c: [], q_d: '', q_e: null };
  expect(calculer(modeleEssai({ entretien }), reponses, params).env).toMatchObject({
    a: false,
    b: 0,
    c: [],
    d: 'x',
    e: 3,
  });
});

test('a question without answer or default takes the neutral value of its type, at every level', () => {
  // The level and the condition of `montant` do not keep it out: every variable of the interview
  // needs an entry that the formulas can read.
  const entretien = [
    question('nombre', 'nombre'),
    question('montant', 'montant', { niveau: 3, condition: 'faux' }),
    question('choix', 'choix_unique'),
    question('liste', 'choix_multiple'),
    question('oui', 'oui_non'),
  ];
  expect(calculer(modeleEssai({ entretien }), {}, params).env).toMatchObject({
    nombre: 0,
    montant: 0,
    choix: '',
    liste: [],
    oui: null,
  });
});

test('of two questions on one variable an answer always wins, and the first default stays', () => {
  const entretien = [
    question('x', 'nombre', { id: 'q_1', valeur_defaut: 1 }),
    question('x', 'nombre', { id: 'q_2', valeur_defaut: 2 }),
  ];
  const modele = modeleEssai({ entretien });
  // The second default does not replace an entry that is already there, whether it came from the
  // first default or from an answer. An answer to the second question does replace it.
  expect(calculer(modele, {}, params).env.x).toBe(1);
  expect(calculer(modele, { q_1: 10 }, params).env.x).toBe(10);
  expect(calculer(modele, { q_2: 20 }, params).env.x).toBe(20);
});

test.each([
  [undefined, 2],
  ['a_creer', 2],
  ['existe', 0],
  ['agrandir', 0],
])('at the stage %p the first sales are %i months away', (q_stade_projet = '', mois) => {
  const modele = modeleEssai({
    hypotheses: { delai_demarrage_mois: plage(1, 2, 3) },
    entretien: [question('stade_projet', 'choix_unique', { valeur_defaut: 'a_creer' })],
  });
  expect(calculer(modele, { q_stade_projet }, params).env.delai_demarrage_mois).toBe(mois);
});

test('variables may stand in any order', () => {
  const formules = { c: 'b + 1', b: 'a + 1', a: '1' };
  const { env, erreurs } = calculer(modeleEssai({ formules }), {}, params);
  expect(env).toMatchObject({ a: 1, b: 2, c: 3 });
  expect(erreurs).toEqual([]);
});

test('a variable that cannot be computed is 0 with its line, and the others go on', () => {
  // Two kinds of failure: `somme` fails on a text and counts as 0, so `suite` still gives 0 + 2 =
  // 2 without a line of its own. `x` and `y` wait for each other, and `apres_x`, which waits for
  // `x`, fails with them.
  const formules = {
    somme: 'metier + 1',
    suite: 'somme + 2',
    x: 'y',
    y: 'x',
    apres_x: 'x + 5',
  };
  const modele = modeleEssai({ entretien: [question('metier', 'texte')], formules });
  const { env, erreurs } = calculer(modele, { q_metier: 'pain' }, params);
  expect(env).toMatchObject({ somme: 0, suite: 2, x: 0, y: 0, apres_x: 0 });
  expect(erreurs).toEqual([
    'somme : nombre attendu, reçu « pain » dans : metier + 1',
    'x : impossible à calculer',
    'y : impossible à calculer',
    'apres_x : impossible à calculer',
  ]);
});

describe('the size of the project', () => {
  const volume = (id: string, par_profil: object) => ({ id, libelle: id, unite: '', par_profil });
  const modele = modeleEssai({
    hypotheses: {
      volumes_typiques: [
        volume('ventes', { micro: plage(1, 10, 20), petite: plage(30, 40, 50) }),
        volume('saison', { micro: plage(3, 4, 5) }),
        volume('rien', {}),
      ],
    },
    entretien: [question('clients', 'nombre')],
    formules: {
      profil_taille: "si(clients <= 5, 'micro', si(ventes < 40, 'petite', 'pme'))",
      erreur: 'profil_taille + 1',
    },
  });

  test('a small one is computed once', () => {
    // 5 clients give `micro` whatever the sales. `rien` has no volume for any size, so it gets no
    // entry at all, not even 0.
    const { env, profil } = calculer(modele, { q_clients: 5 }, params);
    expect([profil, env.ventes, env.saison]).toEqual(['micro', 10, 4]);
    expect(env).not.toHaveProperty('rien');
  });

  test('a larger one takes its own volumes and no third run, whatever size comes out then', () => {
    // The first run reads 10 sales, below 40, and gives `petite`. The second reads 40, which is no
    // longer below 40, and gives `pme`, but `profil` keeps the size whose volumes were used.
    // `saison` has no volume for `petite` and falls back on the 4 of `micro`.
    const { env, profil, erreurs } = calculer(modele, { q_clients: 6 }, params);
    expect([profil, env.profil_taille]).toEqual(['petite', 'pme']);
    expect([env.ventes, env.saison]).toEqual([40, 4]);
    // `erreur` fails in both runs, but the lines of the first are dropped with its result.
    expect(erreurs).toHaveLength(1);
  });
});

test('what was computed for other answers, parameters or another trade is never given back', () => {
  const reponses = { q_x: 1 };
  const entretien = [question('x', 'nombre')];
  const double = modeleEssai({ entretien, formules: { y: 'x * 2 + taux_usd_cdf' } });
  const triple = modeleEssai({ entretien, formules: { y: 'x * 3 + taux_usd_cdf' } });
  const y = (...appel: Parameters<typeof calculer>) => calculer(...appel).env.y;
  // 1 * 2 + 2800 = 2802. The calls share one answers object, under which the last result is kept,
  // so the trade and the parameters must be compared as well.
  expect(y(double, reponses, params)).toBe(2802);
  expect(y(triple, reponses, params)).toBe(2803);
  expect(y(triple, reponses, { ...params, taux_usd_cdf: 0 })).toBe(3);
  expect(y(triple, { q_x: 2 }, params)).toBe(2806);
  expect(y(double, reponses, params)).toBe(2802);
  // Changed in place, the object is still the same key; comparing the answers that were read is
  // what brings the new 2 * 2 + 2800 = 2804.
  reponses.q_x = 2;
  expect(y(double, reponses, params)).toBe(2804);
});

test('num reads finite numbers only', () => {
  const env = { a: 2, b: '12', c: null, d: true, e: Number.NaN, f: Infinity };
  // The text `12` is not converted, and `g`, which is missing, reads as 0 like the others.
  expect(['a', 'b', 'c', 'd', 'e', 'f', 'g'].map((nom) => num(env, nom))).toEqual([
    2, 0, 0, 0, 0, 0, 0,
  ]);
});
