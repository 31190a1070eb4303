/*
 * Checks which months of sales and costs are reported missing from a year of accounts, and how
 * that is put into words. A small builder turns month ranges into rows of 2025, which go through
 * `manquesDeLAnnee` and then `direManques`. The table compares the final sentence, so a change of
 * wording or of grouping fails there as well as a wrong month. The last test looks at the gaps
 * themselves, for amounts of zero.
 */
import { direManques, manquesDeLAnnee } from './manquesReels';
import type { RubriqueImport } from './rubriquesImport';

type Mois = readonly [premier: number, dernier: number];

/** Rows of 2025 by month, or one for the year. */
function lignes(rubriques: Partial<Record<RubriqueImport, Mois | 'annee'>>, montantUsd = 100) {
  return Object.entries(rubriques).flatMap(([rubrique, quand]) => {
    const ligne = { rubrique: rubrique as RubriqueImport, montantUsd };
    if (quand === 'annee') return [{ ...ligne, periode: '2025' }];
    const [premier, dernier] = quand;
    // Both ends count: [6, 12] gives seven rows, "2025-06" to "2025-12". The zero is padded in
    // because periods are matched as text.
    return Array.from({ length: dernier - premier + 1 }, (_, i) => ({
      ...ligne,
      periode: `2025-${String(premier + i).padStart(2, '0')}`,
    }));
  });
}

const ENTIERE: Mois = [1, 12];

test.each([
  ['every month', { ventes: ENTIERE, achats: ENTIERE, depenses_fixes: ENTIERE }, ''],
  ['by year', { ventes: ENTIERE, achats: 'annee', salaires: 'annee' }, ''],
  [
    'someone hired in June',
    { ventes: 'annee', achats: 'annee', depenses_fixes: 'annee', salaires: [6, 12] },
    '',
  ],
  ['sales alone', { ventes: ENTIERE }, 'tes achats et tes dépenses fixes de 2025'],
  [
    'purchases cut short',
    { ventes: ENTIERE, achats: [1, 3], depenses_fixes: ENTIERE },
    "tes achats d'avril à décembre 2025",
  ],
  [
    // Her rent was written "Loyer" from April on: the wages do not stand for it.
    'spending cut short beside wages',
    { ventes: 'annee', achats: 'annee', depenses_fixes: [1, 3], salaires: ENTIERE },
    "tes dépenses fixes d'avril à décembre 2025",
  ],
  [
    'eleven months',
    { ventes: [2, 12], achats: [2, 9], salaires: [2, 12] },
    "tes ventes et tes salaires de janvier 2025 et tes achats de janvier et d'octobre à décembre 2025",
  ],
] as const)('%s', (_, rubriques, manque) => {
  expect(direManques(manquesDeLAnnee(lignes(rubriques), 2025), 'tes')).toBe(manque);
});

test('a cost of 0 is told, a year without a sale is not one to judge by', () => {
  const couts = lignes({ achats: ENTIERE, depenses_fixes: 'annee' }, 0);
  const ventes = (montant: number) => lignes({ ventes: 'annee' }, montant);
  expect(manquesDeLAnnee([...couts, ...ventes(100)], 2025)).toEqual([]);
  // A yearly sales row of 0 is present but does not count as a sale, so sales are still reported.
  expect(manquesDeLAnnee([...couts, ...ventes(0)], 2025)).toMatchObject([{ rubrique: 'ventes' }]);
});
