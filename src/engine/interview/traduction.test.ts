/*
 * Checks how partTraduite counts translated texts, and the share from which questionsEnFrancais
 * turns false.
 */
import { partTraduite, questionsEnFrancais } from './traduction';

const texte = (fr: string, ln = '', sw = '') => ({ fr, ln, sw });

// The share is taken among records with a non-blank French text. In the row of blanks the first is
// skipped, leaving one translated of two: 0.5. With no such record the share is 1.
test.each<[string, readonly unknown[], number]>([
  ['nothing to translate', [{ id: 'q_pains', niveau: 1 }, null, 'pain'], 1],
  [
    'one text of two, wherever they stand',
    [{ options: [{ nom: texte('Pain', 'Limpa') }] }, texte('Riz')],
    0.5,
  ],
  [
    'only blanks count as no text',
    [texte(' ', 'Limpa'), texte('Riz', ' '), texte('Pain', 'Limpa')],
    0.5,
  ],
  ['a record that lacks a language is no text', [{ fr: 'Pain', ln: 'Limpa' }], 1],
  ['another language does not help', [texte('Pain', '', 'Mkate')], 0],
])('%s', (_, contenus, part) => {
  expect(partTraduite(contenus, 'ln')).toBe(part);
});

test('the questions count as translated from 95 % on', () => {
  // True means still in French; 0.95 itself is not below the threshold.
  expect([0.9499, 0.95].map(questionsEnFrancais)).toEqual([true, false]);
});
