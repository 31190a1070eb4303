/*
 * Tests the path of imported figures from raw text to yearly accounts: cutting into cells, reading
 * amounts, checking rows, the canonical text, then the grouping by year. Reading returns accepted
 * lines and named errors side by side, so many cases check both. Row tests mostly go through one
 * helper that puts a fixed heading row on top, which shifts the line numbers they expect.
 */
import { contenuNormalise, lireCsvChiffres } from './importChiffres';
import { decouperCsv } from './csv';
import { estMontantAmbigu, lireMontant } from '../formulas/montantEcrit';
import { exercicesReels } from './exercicesReels';

/**
 * Rows in dollars may stop after the currency: the rate matters for francs only.
 */
const ENTETE = 'rubrique;periode;montant;devise;taux_usd_cdf';

function lire(...rangees: readonly string[]) {
  return lireCsvChiffres([ENTETE, ...rangees].join('\n'));
}

describe('a table as spreadsheets write it', () => {
  // What all three texts below must give. The 2,800,000 francs at 2,800 to the dollar become 1000;
  // devise still names the currency that was written.
  const LIGNES = [
    { rubrique: 'ventes', periode: '2023', montantUsd: 12500.5, devise: 'USD', ligneSource: 2 },
    {
      rubrique: 'depenses_fixes',
      periode: '2023-03',
      montantUsd: 1000,
      devise: 'CDF',
      ligneSource: 3,
    },
  ];

  // In the third case the first Montant column holds text with a doubled quote and a semicolon. It
  // would fail as an amount, so the test passes only if the later column is the one read.
  test.each([
    {
      cas: 'French: semicolons, a byte-order mark, Windows line ends, accents',
      texte:
        '\uFEFFRubrique;Période;Montant;Devise;Taux USD-CDF\r\nVentes;2023;12 500,50;usd;\r\nDépenses fixes;2023-03;2 800 000;CDF;2800\r\n',
    },
    {
      cas: 'English: commas and quotes',
      texte:
        'rubrique,periode,montant,devise,taux_usd_cdf\n"ventes",2023,"12,500.50",USD,\n"depenses_fixes",2023-03,"2,800,000",CDF,"2,800.00"',
    },
    {
      cas: 'tabs, old Mac line ends, another order, and of two columns of one name the later',
      texte:
        'Taux-USD CDF\tMontant\tDEVISE\tmontant\tpériode\trubrique\r\t"5"" de long; vu"\tUSD\t12500,5\t2023\tVENTES\r2800,0\t\tcdf\t2.800.000,00\t2023-03\tdepenses-fixes\r',
    },
  ])('$cas', ({ texte }) => {
    expect(lireCsvChiffres(texte)).toEqual({
      lignes: LIGNES,
      erreurs: [],
      periodes: ['2023', '2023-03'],
    });
  });

  // Everyday labels lead to a heading whose key may share no word with them, whatever their case,
  // accents or brackets.
  test.each([
    ['Achats de matériel', 'investissements'],
    ['argent dû par les clients', 'creances_clients'],
    ['Dettes (prêts)', 'dettes_financieres'],
  ])('the heading "%s", as the review of her figures shows it', (ecrite, rubrique) => {
    expect(lire(`${ecrite};2023;10;USD`).lignes[0]?.rubrique).toBe(rubrique);
  });

  // A full date stands for a month only on its first day, and the day comes first: 1/12/25 is
  // December. 01/13/2025 is refused, not read the other way round. 'marge-25 %' and 'été-25' only
  // resemble a month and a year.
  test.each([
    ['mars-25', '2025-03'],
    ['févr.-25', '2025-02'],
    ['juil.-2025', '2025-07'],
    ['Aug-25', '2025-08'],
    ['01/03/2025', '2025-03'],
    ['1/12/25', '2025-12'],
    ['2025-03-01', '2025-03'],
    ['15/03/2025', undefined],
    ['01/13/2025', undefined],
    ['vers le 01/03/2025', undefined],
    ['marge-25 %', undefined],
    ['été-25', undefined],
    ['', undefined],
  ])('the month that a spreadsheet writes "%s"', (ecrite, periode) => {
    // A refused period leaves no line at all, hence the undefined.
    expect(lire(`ventes;${ecrite};10;USD`).lignes[0]?.periode).toBe(periode);
  });

  // With as many commas as semicolons in the first row, the semicolon separates. An empty line
  // stays as a row of one empty cell, but the last line end adds none. Quotes may close in
  // mid-cell: what follows joins the same cell, and line ends inside them are kept. Quotes never
  // closed take the rest of the text.
  test.each([
    [
      'a;b,c\n1,5;2',
      [
        ['a', 'b,c'],
        ['1,5', '2'],
      ],
    ],
    ['a,b,c;d;e', [['a,b,c', 'd', 'e']]],
    ['seul', [['seul']]],
    ['a;b\n\n;\n', [['a', 'b'], [''], ['', '']]],
    ['a;"b ""c"";\r\nd"e;"";""""', [['a', 'b "c";\r\nde', '', '"']]],
    ['a;"b;c', [['a', 'b;c']]],
    ['', []],
  ])('%j', (texte, rangees) => {
    expect(decouperCsv(texte)).toEqual(rangees);
  });
});

// One kind of separator, used once before exactly three digits, may mark thousands or decimals:
// 12,500 is ambiguous, while 12,50 and 0,1234 are not. Repeated, it marks thousands; with two
// kinds, the last marks the decimals. Four hundred nines exceed what a number can hold, so they
// give null and not Infinity.
test.each([
  ['12500', 12500],
  ['12 500', 12500],
  ['12\u00a0500,5', 12500.5],
  ['12\u202f500', 12500],
  ['12,5', 12.5],
  ['12,50', 12.5],
  ['0,1234', 0.1234],
  ['-3.5', -3.5],
  ['1,250,000', 1250000],
  ['1.234.567', 1234567],
  ['1.250.000,50', 1250000.5],
  ['-1,234.56', -1234.56],
  ['1,234.567', 1234.567],
  ['12,500', 'ambigu'],
  ['-1.250', 'ambigu'],
  ['1 250,000', 'ambigu'],
  ['', null],
  ['+5', null],
  ['.5', null],
  ['5.', null],
  ['12,5 $', null],
  ["1'250", null],
  ['1,25,000', null],
  ['1234,567,890', null],
  ['1.234,567.8', null],
  ['9'.repeat(400), null],
])('the amount "%s" is %s', (ecrit, attendu) => {
  // lireMontant gives null for ambiguous and unreadable text alike; only estMontantAmbigu tells
  // them apart, so the table has a word of its own for the first.
  expect(estMontantAmbigu(ecrit)).toBe(attendu === 'ambigu');
  expect(lireMontant(ecrit)).toBe(attendu === 'ambigu' ? null : attendu);
});

describe('a bad row is named', () => {
  // Stocks cannot be negative, though cash can, as the good row in the test body shows. A rate of
  // 0 or an ambiguous 2,800 gets the same message as no rate.
  test.each([
    ['loyer;2023;10;USD', 'rubrique', "La rubrique « loyer » n'est pas connue."],
    ['ventes;2023-13;10;USD', 'periode', "La période « 2023-13 » doit s'écrire AAAA ou AAAA-MM."],
    [
      'ventes;2023;12,500;USD',
      'montant',
      'Le montant « 12,500 » est ambigu (milliers ou décimales ?). Écris-le sans séparateur de milliers, par exemple 12500 ou 12,5.',
    ],
    ['ventes;2023;dix;USD', 'montant', "Le montant « dix » n'est pas un nombre."],
    ['Stocks;2023;-100;USD', 'montant', 'La rubrique « stocks » ne peut pas être négative.'],
    ['ventes;2023;10;eur', 'devise', 'La devise « eur » doit être USD ou CDF.'],
    ['ventes;2023;10;CDF', 'taux_usd_cdf', 'Un montant en francs demande le taux de la période.'],
    ['ventes;2023;10;CDF;0', 'taux_usd_cdf', 'Un montant en francs demande le taux de la période.'],
    [
      'ventes;2023;10;CDF;2,800',
      'taux_usd_cdf',
      'Un montant en francs demande le taux de la période.',
    ],
  ])('%s', (rangee, colonne, message) => {
    const { lignes, erreurs } = lire('tresorerie;2023;-100;USD', rangee);
    expect(lignes.map(({ montantUsd }) => montantUsd)).toEqual([-100]);
    expect(erreurs).toEqual([{ ligne: 3, colonne, code: expect.any(String), message }]);
  });

  test('with all that is wrong with it, in order', () => {
    expect(lire('', ';;', 'x;y;z;t').erreurs.map(({ ligne, code }) => [ligne, code])).toEqual([
      [4, 'rubrique_inconnue'],
      [4, 'periode_invalide'],
      [4, 'montant_invalide'],
      [4, 'devise_invalide'],
    ]);
  });

  test('a heading comes by year or by month, as its first row says, refused or not', () => {
    const { lignes, erreurs } = lire(
      'ventes;2023;10;EUR',
      'ventes;2023-03;10;USD',
      'ventes;2024-03;10;USD',
      'achats;2023-03;10;USD',
      'ventes;2023;10;USD',
    );
    expect(lignes.map(({ ligneSource }) => ligneSource)).toEqual([4, 5, 6]);
    expect(erreurs[1]).toEqual({
      ligne: 3,
      colonne: 'periode',
      code: 'periodes_melangees',
      message:
        "La rubrique « ventes » est donnée en ligne annuelle et en lignes mensuelles pour 2023 : garde l'une ou l'autre.",
    });
  });

  test('only an accepted line makes the next one a duplicate', () => {
    const { lignes, erreurs } = lire(
      'ventes;2023-03;dix;USD',
      'ventes;2023-03;10;USD',
      'ventes;2023-03;20;USD',
    );
    expect(lignes.map(({ montantUsd }) => montantUsd)).toEqual([10]);
    // Strict equality also refuses a colonne key set to undefined: a duplicate concerns the whole
    // row.
    expect(erreurs[1]).toStrictEqual({
      ligne: 4,
      code: 'doublon',
      message: 'La rubrique « ventes » est déjà donnée pour 2023-03.',
    });
  });
});

describe('a file that gives no figure', () => {
  const vide = { ligne: 1, code: 'vide', message: 'Le fichier est vide.' };

  test.each([
    ['', [vide]],
    ['\n ; \r\n\n', [vide]],
    [
      `\n${ENTETE}\n;;\n`,
      [{ ligne: 2, code: 'vide', message: 'Le fichier ne contient aucun chiffre.' }],
    ],
    [
      'Rubrique;Période;Montant\nventes;2023;10',
      [
        {
          ligne: 1,
          colonne: 'devise',
          code: 'entete_manquante',
          message: 'La colonne « devise » manque.',
        },
      ],
    ],
  ])('%j', (texte, erreurs) => {
    expect(lireCsvChiffres(texte)).toStrictEqual({ lignes: [], erreurs, periodes: [] });
  });
});

// Open quotes swallow all that follows, so in the first case the stocks row is lost with the
// purchases. The error names the line where the quotes open, not the end of the text.
test.each([
  {
    cas: 'in a figure',
    rangees: ['ventes;2023;10;USD', 'achats;2023;"5;USD', 'stocks;2023;1;USD'],
    ligne: 3,
    lignes: 1,
  },
  { cas: 'after the last row', rangees: ['ventes;2023;10;USD', '"'], ligne: 3, lignes: 1 },
  { cas: 'in the first row', rangees: ['"ventes;2023;10;USD'], ligne: 2, lignes: 0 },
])('quotes never closed, $cas, are named once', ({ rangees, ligne, lignes }) => {
  const lecture = lire(...rangees);
  expect(lecture.lignes).toHaveLength(lignes);
  expect(lecture.erreurs).toEqual([
    { ligne, code: 'guillemet_ouvert', message: expect.stringContaining('guillemet') },
  ]);
});

test('the canonical text does not depend on the order of the file', () => {
  const { lignes } = lire(
    'ventes;2023;1500;USD',
    'achats;2023-02;1;USD',
    'achats;2023-01;600,5;USD',
  );
  // Sorted by heading, then by period, with four decimals, so 600,5 becomes 600.5000.
  const texte = 'achats;2023-01;600.5000\nachats;2023-02;1.0000\nventes;2023;1500.0000';
  expect(contenuNormalise(lignes)).toBe(texte);
  // Reversing works in place, hence the copy.
  expect(contenuNormalise([...lignes].reverse())).toBe(texte);
});

describe('exercicesReels', () => {
  // Gives that many monthly sales rows of 10 each, from January on; the padding makes month 1
  // '01', as the period format asks.
  const mois = (nombre: number) =>
    Array.from(
      { length: nombre },
      (_, i) => `ventes;2023-${String(i + 1).padStart(2, '0')};10;USD`,
    );

  // Purchases alone still make a year, but one with 0 months of sales, and its ventes is
  // undefined, not 0.
  test.each([
    { cas: 'twelve months', rangees: mois(12), attendu: { mois: 12, complet: true, ventes: 120 } },
    { cas: 'eleven months', rangees: mois(11), attendu: { mois: 11, complet: false, ventes: 110 } },
    {
      cas: 'one yearly line',
      rangees: ['ventes;2023;99;USD'],
      attendu: { mois: 12, complet: true, ventes: 99 },
    },
    {
      cas: 'no sales',
      rangees: ['achats;2023;5;USD'],
      attendu: { mois: 0, complet: false, ventes: undefined },
    },
  ])('$cas', ({ rangees, attendu }) => {
    const [exercice] = exercicesReels(lire(...rangees).lignes);
    const { mois, complet, valeurs } = exercice!;
    expect({ mois, complet, ventes: valeurs.ventes }).toEqual(attendu);
  });

  test('flows add up, a balance is the latest one', () => {
    // June's cash stands above March's, so the test fails if the last row wins instead of the
    // latest period. Purchases add up to 5 + 6 = 11, and 2022 comes out first though it is given
    // last.
    const { lignes } = lire(
      'tresorerie;2024-06;70;USD',
      'achats;2024-06;5;USD',
      'tresorerie;2024-03;30;USD',
      'achats;2024-01;6;USD',
      'ventes;2022;1;USD',
    );
    const exercices = exercicesReels(lignes);
    expect(exercices.map(({ annee, valeurs }) => [annee, Object.entries(valeurs)])).toEqual([
      [2022, [['ventes', 1]]],
      [
        2024,
        [
          ['tresorerie', 70],
          ['achats', 11],
        ],
      ],
    ]);
  });

  test('a yearly line beats the months beside it', () => {
    // Built by hand, because the reader refuses a year and its months together for one heading.
    // Sales must be 100, not 300. For stocks, a balance, February's 8 beats the yearly 3, though
    // January comes last in the list.
    const lignes = ['2023-02', '2023', '2023-01'].flatMap((periode) => [
      { rubrique: 'ventes' as const, periode, montantUsd: 100 },
      { rubrique: 'stocks' as const, periode, montantUsd: periode === '2023-02' ? 8 : 3 },
    ]);
    expect(exercicesReels(lignes)).toEqual([
      { annee: 2023, mois: 12, complet: true, valeurs: { ventes: 100, stocks: 8 } },
    ]);
  });
});
