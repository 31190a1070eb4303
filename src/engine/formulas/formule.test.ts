/*
 * Runs formulas against a small environment and fixes their values, their exact error messages and
 * the order in which variables are read. It keeps two failures apart: a formula that is refused,
 * and a variable that has no entry yet. Parsed trees are cached by source text across the tests,
 * while values are computed anew each time.
 */
import type { Valeur } from '../../data/schema';
import { ErreurFormule } from './analyseur';
import { evaluer, VariableInconnue, variablesDe, vrai } from './formule';
import type { Environnement } from './reponses';

/**
 * `x` has an entry that is null, so reading it does not throw as a missing name does. In `r` only
 * 2 and 3.5 count towards somme(r, 'v'): the text, the missing field and the items that are no
 * records add nothing.
 */
const env: Environnement = {
  x: null,
  l: ['a', 'b'],
  vide: [],
  r: [{ v: 2 }, { v: 'x' }, { w: 5 }, { v: 3.5 }, 'ab', [7]],
  ET: 'majuscules',
  somme: 9,
  date: '2024-03-15T10:00:00Z',
};

// Comparisons group from the left and a truth counts as 1: `3 > 2 > 1` becomes `1 > 1`, hence
// false. Null is tested before the divisor, so `x / 0` is null and not 0. Halves round upwards,
// which takes -2.5 to -2.
test.each<[string, Valeur]>([
  ['1 + 2 * 3 - 4 / 2', 5],
  ['(1 + 2) * -3', -9],
  ['10 - 3 - 2', 5],
  ['.5 + 1e3 + 007', 1007.5],
  ['2 *\u00a0+ + 3', 6],
  ['non 1 == 2', true],
  ['non non l', true],
  ['faux et faux ou vrai', true],
  ['vrai ou vrai et faux', true],
  ['1 < 2 < 3', true],
  ['3 > 2 > 1', false],
  // Null spreads through sums and comparisons, never through equality.
  ['x + 1', null],
  ['x < 3', null],
  ['-x', null],
  ['non x', null],
  ['min(x, 2)', null],
  ['arrondi(x)', null],
  ['x / 0', null],
  ['x == nul', true],
  ['x != faux', true],
  ['x == 0', false],
  ['si(x, 1, 2)', 2],
  ['annee(x)', null],
  ["contient(x, 'a')", false],
  ["nombre_elements(x) + somme(x, 'a')", 0],
  // Equality across kinds.
  ['vrai + vrai', 2],
  ['1 == vrai', true],
  ["'1' == 1", false],
  ['l == l', true],
  ["l == 'a,b'", false],
  // A zero divisor answers first.
  ['5 / faux', 0],
  ["'a' / 0", 0],
  // `et` and `ou` hand back an operand and leave the other side alone.
  ['0 et inconnue', 0],
  ["'' ou 'b'", 'b'],
  ['l ou inconnue', ['a', 'b']],
  ['vide et 1', []],
  ['si(vrai, 1, inconnue)', 1],
  ['si(vrai, 1, si(1))', 1],
  ["contient(l, 'a')", true],
  ["contient(l, 'c')", false],
  ['nombre_elements(l)', 2],
  ["somme(r, 'v')", 5.5],
  ["somme(r, 'length')", 0],
  ['max(1, vrai, 7) - min(3, 2)', 5],
  ['max()', -Infinity],
  ['abs(-2)', 2],
  ['arrondi(2.5)', 3],
  ['arrondi(-2.5)', -2],
  ['arrondi(1234.5678, 2)', 1234.57],
  ['arrondi(1250, -2)', 1300],
  ['annee(date)', 2024],
  ["annee('2024-3-15')", null],
  // Words keep their case, and a function's name is free without a bracket.
  ['ET', 'majuscules'],
  ['somme', 9],
])('%s', (formule, attendu) => {
  // Compares by content, since some formulas give back a list.
  expect(evaluer(formule, env)).toEqual(attendu);
});

test.each([
  ['', 'formule incomplète : '],
  ['1 + ', 'formule incomplète : 1 + '],
  ['a b', 'fin de formule inattendue : a b'],
  ['1.', 'nombre mal écrit à la position 1 : 1.'],
  ['a = 1', 'caractère inattendu « = » dans : a = 1'],
  ['prix_é', 'caractère inattendu « é » dans : prix_é'],
  ["'abc", "texte non fermé : 'abc"],
  ['foo(1)', 'fonction inconnue « foo »'],
  ['Si(1, 2, 3)', 'fonction inconnue « Si »'],
  ['constructor(1)', 'fonction inconnue « constructor »'],
  [' a == non b', 'mot « non » mal placé dans :  a == non b'],
  ['(a + b', '« ) » attendu dans : (a + b'],
  ['* 2', '« * » inattendu dans : * 2'],
  ['()', '« ) » inattendu dans : ()'],
  // The whole text is cut up before its grammar is looked at.
  ['* 2 %', 'caractère inattendu « % » dans : * 2 %'],
  ['si(1, 2)', 'si() attend 3 arguments : si(1, 2)'],
  ["'a' / 2", "nombre attendu, reçu « a » dans : 'a' / 2"],
  ['l + 1', 'nombre attendu, reçu « a,b » dans : l + 1'],
])('refuses %j, each time', (formule, message) => {
  // A tree is cached only once its parsing succeeds, so bad grammar must be refused again on the
  // second pass. `l + 1` parses, is cached, and must still fail when computed.
  for (let fois = 0; fois < 2; fois += 1) {
    let erreur: unknown;
    try {
      evaluer(formule, env);
    } catch (e) {
      erreur = e;
    }
    expect(erreur).toBeInstanceOf(ErreurFormule);
    // VariableInconnue extends ErreurFormule, so the check above would let it through.
    expect(erreur).not.toBeInstanceOf(VariableInconnue);
    expect((erreur as Error).message).toBe(message);
  }
});

test.each([
  ['brackets', `${'('.repeat(2000)}1${')'.repeat(2000)}`],
  ['calls', `${'abs('.repeat(2000)}1${')'.repeat(2000)}`],
  ['signs', `${'-'.repeat(20_000)}1`],
  ['terms', `1${' + 1'.repeat(20_000)}`],
])('refuses %s without end, which would exhaust the stack', (_quoi, formule) => {
  // A stack overflow would be a RangeError, which `verite` and `estFormule` throw on instead of
  // turning into null or false.
  expect(() => evaluer(formule, env)).toThrow(ErreurFormule);
});

test('a long rule of many provinces is read', () => {
  // ET holds 'majuscules', so no comparison matches and `ou` goes through all hundred. The limit
  // on depth must leave room for such a rule.
  const regle = Array.from({ length: 100 }, (_, i) => `ET == 'province_${i}'`).join(' ou ');
  expect(evaluer(`(${regle})`, env)).toBe(false);
});

// The environment is empty here. Neither a null nor a text in `min` hides the unknown name after
// it, because arguments are all evaluated before any is checked. The last two names are inherited
// by every plain object and must still count as unknown.
test.each([
  ['si(faux, 1, inconnue)', 'inconnue'],
  ['min(nul, inconnue)', 'inconnue'],
  ["min('a', inconnue)", 'inconnue'],
  ['constructor', 'constructor'],
  ['__proto__ == nul', '__proto__'],
])('%s: not known yet', (formule, nom) => {
  expect(() => evaluer(formule, {})).toThrow(VariableInconnue);
  expect(() => evaluer(formule, {})).toThrow(
    expect.objectContaining({ nom, message: `variable inconnue « ${nom} »` }),
  );
});

test('truth of a value', () => {
  // Text is true unless empty, even '0' and 'faux'. Lists go by their length, whereas JavaScript
  // takes an empty one for true.
  const vrais = [1, -1, '0', 'faux', true, [0], {}];
  const faux = [0, NaN, '', false, null, []];
  expect(vrais.map(vrai)).toEqual(vrais.map(() => true));
  expect(faux.map(vrai)).toEqual(faux.map(() => false));
});

test('variables in the order in which they are read', () => {
  // `a` is read twice but listed once, at its first place. `si` is a call and gives no name;
  // `somme` without a bracket is a variable.
  expect([...variablesDe('si(a > 0, b, a + -c) et non somme')]).toEqual(['a', 'b', 'c', 'somme']);
  expect(variablesDe('vrai').size).toBe(0);
  expect(() => variablesDe('a +')).toThrow(ErreurFormule);
});
