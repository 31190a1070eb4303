/*
 * Pins down how three typed boxes become a date string, when a box counts as full, which notice
 * goes with boxes that make no date, and how a stored value is split back. The latest allowed day
 * is passed in, so no case depends on today's date.
 */
import { avisDate, casePleine, casesDe, chiffres, dateSaisie } from './dateSaisie';

// 2000 is a leap year and 2100 is not, so 29 February passes in one and fails in the other. '00'
// has the right shape but falls below day 1.
test.each([
  ['29', '2', '2000', '2000-02-29'],
  ['1', '1', '1950', '1950-01-01'],
  ['1', '1', '1970', '1970-01-01'],
  ['31', '12', '2100', '2100-12-31'],
  ['31', '4', '2026', null],
  ['29', '2', '2100', null],
  ['29', '2', '2026', null],
  ['00', '5', '2026', null],
  ['5', '13', '2026', null],
  ['5', '5', '1949', null],
  ['5', '5', '2101', null],
  ['5', '', '2026', null],
  ['5', '5', '26', null],
])('%s / %s / %s is %s', (jour, mois, annee, date) => {
  expect(dateSaisie(jour, mois, annee)).toBe(date);
});

// 3 may still become 30 or 31, so the box waits; '03' is full by its length.
test.each([
  ['jour', '3', false],
  ['jour', '4', true],
  ['jour', '03', true],
  ['mois', '1', false],
  ['mois', '2', true],
  ['mois', '', false],
  ['annee', '202', false],
  ['annee', '2026', true],
] as const)('the box "%s" with %s is full: %s', (champ, texte, pleine) => {
  expect(casePleine(champ, texte)).toBe(pleine);
});

test.each([
  ['5', '3', '27', 'Écris l’année en entier, de 1950 à 2100.'],
  ['', '', '1949', 'Écris l’année en entier, de 1950 à 2100.'],
  ['3', '13', '2026', 'On ne trouve pas cette date. Regarde le jour, le mois et l’année.'],
  ['', '3', '2026', undefined],
  ['5', '3', '', undefined],
  ['5', '3', '2026', undefined],
])('of %s / %s / %s is said: %s', (jour, mois, annee, avis) => {
  expect(avisDate({ jour, mois, annee })).toBe(avis);
});

// The limit itself is accepted. The 32nd fails even without a limit, so it gets the calendar
// notice.
test.each([
  ['5', '2026-03-05', undefined],
  ['6', null, 'Cette date n’est pas encore arrivée.'],
  ['32', null, 'On ne trouve pas cette date. Regarde le jour, le mois et l’année.'],
])('on 5 March, the %s of March as a date of the past is %s', (jour, date, avis) => {
  expect(dateSaisie(jour, '3', '2026', '2026-03-05')).toBe(date);
  expect(avisDate({ jour, mois: '3', annee: '2026' }, '2026-03-05')).toBe(avis);
});

test('a stored date opens in its boxes, and nothing else does', () => {
  expect(casesDe('2000-02-29')).toEqual({ jour: '29', mois: '02', annee: '2000' });
  for (const autre of ['(passée)', undefined, 12]) {
    expect(casesDe(autre)).toEqual({ jour: '', mois: '', annee: '' });
  }
  expect(chiffres('2a 0-26 31', 4)).toBe('2026');
});
