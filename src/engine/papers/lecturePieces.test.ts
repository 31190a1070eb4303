/*
 * Follows a photo reading from the fields the server is asked for, through the checked reply, to
 * the sums and sentences the user sees. The replies are handwritten objects, several malformed on
 * purpose, because the parsers must answer bad input with null or an empty list and not throw.
 * Dates are tested alone, then inside the summary, where the days covered divide the takings into
 * a daily average. That average is what the last table converts into dollars per day.
 */
import { CHAMPS_LECTURE, estNatureLecture, estNatureOperations } from './champsLecture';
import { dateEcrite } from '../formulas/dateEcrite';
import {
  type OperationEcrite,
  phrasesResume,
  resumerOperations,
  ventesParJourUsd,
} from './resumeOperations';
import { operationsDeReponse, texteDeLaPage, valeursDocument } from './lecturePieces';

test('what the server is asked to read', () => {
  expect(estNatureLecture('devis') && !estNatureOperations('devis')).toBe(true);
  // "lieu" is a real kind that is not read, while "toString" guards against a lookup that would
  // reach inherited object members.
  expect(estNatureLecture('lieu') || estNatureLecture('toString')).toBe(false);
  const [operations] = CHAMPS_LECTURE.releve_mobile_money;
  expect(operations?.elements?.map(({ variable, type }) => `${variable} ${type}`)).toEqual([
    'date texte',
    'libelle texte',
    'montant montant',
    'sens choix_unique',
    'devise choix_unique',
  ]);
  expect(CHAMPS_LECTURE.recu.map(({ variable, type }) => `${variable} ${type}`)).toEqual([
    'fournisseur texte',
    'date texte',
    'montant_total montant',
    'devise choix',
    'articles liste',
  ]);
  // The server is sent no empty translations.
  expect(CHAMPS_LECTURE.recu[3]?.options).toStrictEqual([
    { valeur: 'CDF', libelle: { fr: 'francs congolais' } },
    { valeur: 'USD', libelle: { fr: 'dollars' } },
  ]);
});

describe('operationsDeReponse', () => {
  // Deliberately out of order, so that the expected result proves the sort by `n`.
  const lignes = [
    { n: 3, texte: 'pain 500' },
    { n: 1, texte: '5 mars' },
    { n: 2, texte: 'farine' },
  ];

  test('each operation keeps the proof of its own place', () => {
    const reponse = {
      lecture: { lignes },
      valeurs: {
        operations: [
          'illisible',
          { date: ' 5 mars ', libelle: ' ', montant: 500, sens: 'entree', devise: 'CDF' },
          [],
          { date: 5, montant: '500', sens: 'recu', devise: 'FC' },
        ],
      },
      preuves: {
        operations: [
          { montant: { lignes: [2] } },
          {
            montant: { lignes: [3, 1, 9] },
            date: { lignes: [3] },
            sens: { lignes: 'x' },
            devise: null,
          },
        ],
      },
    };
    expect(operationsDeReponse(reponse)).toEqual([
      {
        operation: { date: '5 mars', libelle: null, montant: 500, sens: 'entree', devise: 'CDF' },
        lignes: [lignes[1], lignes[0]],
      },
      {
        operation: { date: null, libelle: null, montant: null, sens: null, devise: null },
        lignes: [],
      },
    ]);
  });

  // Covers a null reply, missing sections, null sections, and sections whose lists are a string or
  // an object.
  test.each([
    null,
    {},
    { lecture: null, valeurs: null, preuves: null },
    { valeurs: { operations: 'aucune', articles: {} } },
  ])('%j holds nothing', (reponse) => {
    expect(operationsDeReponse(reponse)).toEqual([]);
    expect(valeursDocument(reponse)).toEqual([]);
  });

  test('an operation without any proof', () => {
    const reponse = { lecture: { lignes: [null, 'x'] }, valeurs: { operations: [{}] } };
    expect(operationsDeReponse(reponse)).toHaveLength(1);
  });

  test('a line whose text is none is left out', () => {
    // All three lines are cited, so only the check on the text can exclude the first two: one
    // holds an object, the other has no text at all.
    const reponse = {
      lecture: { lignes: [{ n: 1, texte: { fr: 'pain' } }, { n: 2 }, { n: 3, texte: 'pain' }] },
      valeurs: { operations: [{}] },
      preuves: { operations: [{ montant: { lignes: [1, 2, 3] } }] },
    };
    expect(operationsDeReponse(reponse)[0]?.lignes).toEqual([{ n: 3, texte: 'pain' }]);
    expect(texteDeLaPage(reponse)).toEqual(['pain']);
  });
});

test('valeursDocument', () => {
  // The keys are shuffled on purpose: the output follows the order of the labels, not that of the
  // reply. The null supplier and the object given as a date are skipped, and the three empty
  // articles are still counted.
  const valeurs = {
    devise: 'USD',
    montant_total: 1250.5,
    fournisseur: null,
    date: { jour: 5 },
    articles: [{}, {}, {}],
  };
  expect(valeursDocument({ valeurs })).toEqual([
    { variable: 'montant_total', libelle: 'Montant total', texte: '1 250,50' },
    { variable: 'devise', libelle: 'Monnaie', texte: 'USD' },
    { variable: 'articles', libelle: 'Articles', texte: '3 lignes' },
  ]);
  expect(valeursDocument({ valeurs: { articles: ['farine'], montant_total: 2024 } })).toEqual([
    { variable: 'montant_total', libelle: 'Montant total', texte: '2 024' },
    { variable: 'articles', libelle: 'Articles', texte: '1 ligne' },
  ]);
});

// The rows fix how loose text is read. Two-digit years belong to the 2000s, and "5.3" is 5 March
// without a year. A number after the month is no year when it starts a time, as in "14:30" or "9
// h", but "24 : huile" and "2024 huile" still give 2024, since no time follows. An impossible
// month or day, or another number ahead of the date, gives null.
test.each([
  ['2024-03-05 14:00', [2024, 3, 5]],
  ['2024/03/05', [2024, 3, 5]],
  ['2024.3.5', [2024, 3, 5]],
  ['05/03/24', [2024, 3, 5]],
  ['le 05-03-2024 à 10h', [2024, 3, 5]],
  ['5.3', [null, 3, 5]],
  ['12 juillet 2023', [2023, 7, 12]],
  ['3 juin', [null, 6, 3]],
  ['15 AOÛT', [null, 8, 15]],
  ['Lundi 2 sept. 24', [2024, 9, 2]],
  ['1 fév.2024', [2024, 2, 1]],
  ['5 mars 14:30', [null, 3, 5]],
  ['5 mars 2024 14h30', [2024, 3, 5]],
  ['5 mars 9 h', [null, 3, 5]],
  ['5 mars 14 h 30', [null, 3, 5]],
  ['5 mars 2024 huile', [2024, 3, 5]],
  ['5 mars 24 : huile', [2024, 3, 5]],
  ['1er août 2023', null],
  ['32/01/2024', null],
  ['2024-13-01', null],
  ['3 sacs le 5 mars', null],
  ['5 mai', [null, 5, 5]],
  ['hier', null],
  ['', null],
  [null, null],
])('the date "%s"', (texte, date) => {
  const [annee, mois, jour] = date ?? [];
  // For a null row, `date && …` stays null, so the same line also checks that the text is refused.
  expect(dateEcrite(texte)).toEqual(date && { annee, mois, jour });
});

function entree(date: string | null, montant: number | null, devise: 'USD' | 'CDF' = 'USD') {
  return { date, libelle: null, montant, sens: 'entree', devise } as const;
}

describe('resumerOperations', () => {
  test('counts what is complete, dollars first', () => {
    const sortie: OperationEcrite = { ...entree('12/03/2024', -2500, 'CDF'), sens: 'sortie' };
    // Three operations count: the payment, the 80 and the 100 whose date cannot be read. The other
    // four lack a usable amount, direction or currency, and a zero amount is one of them. The
    // dates run from 10 to 12 March, so three days are covered although only two are distinct. The
    // undated 100 still enters the average: 180 / 3 = 60. The payment of -2500 is summed as 2500.
    const resume = resumerOperations([
      sortie,
      entree('10/03/2024', 80),
      entree('?', 100),
      entree('1/3/2024', 0),
      entree('1/3/2024', null),
      { ...entree('1/3/2024', 5), sens: null },
      { ...entree('1/3/2024', 5), devise: null },
    ]);
    expect(resume).toMatchObject({
      nbOperations: 3,
      nbIgnorees: 4,
      nbSansDate: 1,
      parDevise: [
        { devise: 'USD', entrees: 180, sorties: 0, nbEntrees: 2, nbSorties: 0, entreesParJour: 60 },
        { devise: 'CDF', entrees: 0, sorties: 2500, nbEntrees: 0, nbSorties: 1 },
      ],
      periode: { debut: { jour: 10 }, fin: { jour: 12 }, joursDistincts: 2, joursCouverts: 3 },
    });
    expect(phrasesResume(resume)).toEqual([
      'Entrées sur 3 jours : 180 $',
      'Entrées en moyenne : 60 $ par jour',
      'Sorties sur 3 jours : 2 500 FC',
    ]);
  });

  // With known years both ends count, so 1 to 10 March is 10 days and 28 February to 1 March 2024
  // is 3, the year being a leap one. The results for impossible days fit a rollover: 31 April
  // falls on 1 May, giving one day, and 31 February 2024 on 2 March, giving two. Once a date lacks
  // its year, only distinct days are counted.
  test.each([
    { dates: ['1/3/2024', '10/3/2024'], jours: 10, anneeConnue: true },
    { dates: ['28/2/2024', '1/3/2024'], jours: 3, anneeConnue: true },
    { dates: ['31/12/2023', '1/1/2024', '1/1/2024'], jours: 2, anneeConnue: true },
    { dates: ['31/4/2024', '1/5/2024'], jours: 1, anneeConnue: true },
    { dates: ['31/2/2024', '1/3/2024'], jours: 2, anneeConnue: true },
    { dates: ['1/3', '10/3'], jours: 2, anneeConnue: false },
    { dates: ['1/3/2024', '10/3', '10/3'], jours: 2, anneeConnue: false },
    { dates: [null], jours: 0, anneeConnue: false },
  ])('$dates cover $jours days', ({ dates, jours, anneeConnue }) => {
    const { periode } = resumerOperations(dates.map((date) => entree(date, 1)));
    expect(periode).toMatchObject({ joursCouverts: jours, anneeConnue });
  });

  // From 1 to 28 January is 28 days, so 280 / 28 = 10 $ a day, told as 300 $ a month. One day
  // fewer and the sentence is absent; it would be third, after the total and the average.
  test.each([
    { fin: '28/01/2024', phrase: 'Soit environ 300 $ par mois' },
    { fin: '27/01/2024', phrase: undefined },
  ])('a month is told from four weeks on ($fin)', ({ fin, phrase }) => {
    const resume = resumerOperations([entree('1/1/2024', 140), entree(fin, 140)]);
    expect(phrasesResume(resume)[2]).toBe(phrase);
  });

  test('without a date there is no average', () => {
    const resume = resumerOperations([entree(null, 9.5)]);
    expect(phrasesResume(resume)).toEqual(['Entrées : 9,50 $']);
    // A rate is supplied, so the missing figure can only come from the missing date.
    expect(ventesParJourUsd(resume, 2800)).toEqual({ etat: 'aucune' });
  });
});

// Small figures keep cents (5.556 gives 5.56) while 12.5 becomes 13. Francs are converted before
// rounding: 50 000 / 2800 is about 17.86, hence 18, and 2 + 5600 / 2800 = 4. A rate is required
// only when there are francs to convert, and a rate of 0 counts as none.
test.each([
  { usd: 5.556, cdf: 0, taux: null, attendu: { etat: 'ok', valeurUsd: 5.56, converti: false } },
  { usd: 12.5, cdf: 0, taux: null, attendu: { etat: 'ok', valeurUsd: 13, converti: false } },
  { usd: 0, cdf: 50_000, taux: 2800, attendu: { etat: 'ok', valeurUsd: 18, converti: true } },
  { usd: 2, cdf: 5600, taux: 2800, attendu: { etat: 'ok', valeurUsd: 4, converti: true } },
  { usd: 2, cdf: 5600, taux: null, attendu: { etat: 'taux_requis', cdfParJour: 5600 } },
  { usd: 2, cdf: 5600, taux: 0, attendu: { etat: 'taux_requis', cdfParJour: 5600 } },
])('$usd $ and $cdf FC a day at $taux', ({ usd, cdf, taux, attendu }) => {
  // Both entries fall on the same day, so the totals are already the daily figures. A zero amount
  // is ignored as incomplete, which leaves that currency out.
  const resume = resumerOperations([entree('1/3/2024', usd), entree('1/3/2024', cdf, 'CDF')]);
  expect(ventesParJourUsd(resume, taux)).toEqual(attendu);
});
