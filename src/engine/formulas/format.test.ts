/*
 * Checks how numbers, amounts, durations and dates are written in French, and which language a
 * text falls back to. The formatters run while the table is built, so one that throws stops the
 * file from loading instead of failing its own row.
 */
import { fr } from '../../data/schema';
import * as f from './format';

// Rounding can change the form: 9.999 is under 10 and gets two decimals, toFixed makes it 10.00,
// and a fraction of zeros is dropped.
test.each([
  // By hundredths, 1.005 lies just below the half.
  [f.nombreLisible(1.005, 2), '1'],
  [f.nombreLisible(1234567.891, 2), '1 234 567,89'],
  [f.nombreLisible(999.999, 2), '1 000'],
  [f.nombreLisible(1.5, 2), '1,50'],
  [f.nombreLisible(-1234), '-1 234'],
  [f.nombreLisible(-12.5), '-13'],
  [f.nombreLisible(-0.4), '0'],
  [f.usd(1234567), '1 234 567 $'],
  [f.usd(0), '0 $'],
  [f.usd(9.5), '9,50 $'],
  [f.usd(-5.5), '-5,50 $'],
  [f.usd(9.999), '10 $'],
  [f.usd(12.6), '13 $'],
  [f.usd(null), 'à raconter'],
  [f.cdf(12, 2850), '34 200 FC'],
  [f.cdf(12, 2850, 500), '34 000 FC'],
  [f.usdCdf(12, 2850), '12 $ (≈ 34 200 FC)'],
  [f.pourcent(0.126), '13 %'],
  [f.mois(6), '6 mois'],
  [f.mois(11.6), '12 mois (1 an)'],
  [f.mois(24), '24 mois (2 ans)'],
  [f.mois(18), '18 mois'],
  [f.ans('1'), '1 an'],
  [f.ans('1,9'), '1,9 an'],
  [f.ans('2'), '2 ans'],
  [f.ans('10'), '10 ans'],
  [f.dateLisible('2026-03-05T10:00:00Z'), '5 mars 2026'],
  [f.dateLisible('2026-04-01'), '1er avril 2026'],
  [f.dateLisible('2026-04-11'), '11 avril 2026'],
  [f.dateLisible('2026-13-01'), '2026-13-01'],
  [f.dateLisible('2026-00-01'), '2026-00-01'],
  [f.dateLisible('05/03/2026'), '05/03/2026'],
  [f.texte({ ...fr('Pain'), sw: 'Mkate' }, 'sw'), 'Mkate'],
  [f.texte(fr('Pain'), 'ln'), 'Pain'],
  [f.texte(undefined, 'fr'), ''],
])('%s', (ecrit, attendu) => {
  expect(ecrit).toBe(attendu);
});

test('francs in steps', () => {
  // 1.234 × 2850 is 3516.9 francs, about 70.3 steps of 50; 70 steps make 3500.
  expect(f.versCdf(1.234, 2850)).toBe(3500);
});
