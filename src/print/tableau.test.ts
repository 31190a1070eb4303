/*
 * Pins the exact HTML of single cells and of whole tables. The cases of the first test go through
 * `cellule`, many of them built with `ecrireMontantFc`, so that number format, typesetting, francs
 * and the red class are checked together. The second test looks at the row and table classes that
 * `tableauHtml` adds.
 */
import { cellule, ecrireMontantFc, tableauHtml, type ValeurCellule } from './tableau';

/** No-break spaces are written "_". */
test.each<[string, ValeurCellule, string]>([
  [
    'its francs below',
    ecrireMontantFc(1234, 2800),
    '<td>1_234_$<span class="fc">≈_3_455_200_FC</span></td>',
  ],
  ['no rate, no francs', ecrireMontantFc(5, 0), '<td>5_$</td>'],
  ['nothing known', ecrireMontantFc(NaN, 2800), '<td>à raconter</td>'],
  [
    'an amount to subtract',
    `- ${ecrireMontantFc(1.5, 2800)}`,
    '<td class="negatif">-_1,50_$<span class="fc">≈_4_200_FC</span></td>',
  ],
  ['nothing to subtract', `- ${ecrireMontantFc(0)}`, '<td>-_0_$</td>'],
  ['a few cents to subtract', '- 0,05 $', '<td class="negatif">-_0,05_$</td>'],
  [
    'a remark stays with the dollars',
    `${ecrireMontantFc(50, 2800)} (sans les intérêts)`,
    '<td>50_$ (sans les intérêts)<span class="fc">≈_140_000_FC</span></td>',
  ],
  [
    'a loss stays in one piece',
    { t: ecrireMontantFc(-50, 2800), classe: 'gras insuffisant', m: 'estime' },
    '<td class="gras insuffisant negatif">-50_$_(≈_-140_000_FC) <span class="est">estimé</span></td>',
  ],
  ['a negative share is no loss', '-20 %', '<td>-20_%</td>'],
  ['nor is one beside an amount', '-20 % de 50 $', '<td>-20_% de 50_$</td>'],
  [
    'a class that would end its attribute',
    { t: '', classe: '"><b' },
    '<td class="&quot;&gt;&lt;b"></td>',
  ],
])('%s', (_, valeur, attendu) => {
  // Makes no-break spaces visible, so that an ordinary space, where a line may still break, cannot
  // pass for one.
  expect(cellule(valeur).replaceAll('\u00A0', '_')).toBe(attendu);
});

test('a table says whether it may run over pages, and which row is its total', () => {
  // The class `gras` on the first cell is what makes the row a total. The same "-5 $" is red in
  // the body and plain in the heading.
  const total = [{ t: 'Total', classe: 'gras' }, '-5 $'];
  expect(tableauHtml(['Poste', '-5 $'], [['Four', '5'], total], { classe: 'texte' })).toBe(
    '<table class="court texte"><thead><tr><th>Poste</th><th>-5\u00A0$</th></tr></thead>' +
      '<tbody><tr><td>Four</td><td>5</td></tr>' +
      '<tr class="total"><td class="gras">Total</td><td class="negatif">-5\u00A0$</td></tr></tbody></table>',
  );
  expect(tableauHtml([], [], { long: true })).toMatch(/^<table class="long">/);
});
