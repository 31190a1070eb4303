/*
 * Checks the five-year model of a small business against figures worked out by other means. One
 * test compares it with a plan done on paper; two others run the same variants through a
 * month-by-month till and through plans rebuilt with each shock written into the inputs. The rest
 * change one or two inputs of `EXEMPLE_PME` and look at a single rule. Many expected numbers
 * therefore rest on that example, and changing it means working them out again.
 */
import { caisseLaPlusBasse } from '../../../testing/caisseEssai';
import { EXEMPLE_PME } from './exemplePme';
import { analyserPme } from './pme';
import { type AnneePme, besoinFondsRoulement, type EntreesPme } from './comptesPme';

const SANS_PRET = { montant: 0, tauxAnnuel: 0, dureeMois: 0, differeMois: 0 };
const PLAT = Array.from({ length: 12 }, () => 1);

/** Twelve even months that leave `gain` a year, nothing held up, nothing lent, no tax. */
function activite(gain: number, autres: Partial<EntreesPme> = {}): EntreesPme {
  // Spread in this order, `autres` has the last word. A gain of 1 200 becomes sales of 100 a month
  // with no costs; with no tax, depreciation lowers the result and is added back for payback, so
  // the cash earned stays 1 200.
  return {
    ...EXEMPLE_PME,
    ventesMois: gain / 12,
    achatsMois: 0,
    depensesFixesMois: 0,
    croissance: [],
    saisonnalite: PLAT,
    delaiDemarrageMois: 0,
    delaiClientsJours: 0,
    stockJours: 0,
    pret: SANS_PRET,
    tauxImpot: 0,
    ...autres,
  };
}

/**
 * Worked out on paper. It starts in November, sells from January: 1 500 + 500 + 8 × 1 000 = 10 000
 * in year 1, then 13 200 (+10 %), 6 600 (-50 %), 6 600 and 6 600. Purchases are 40 % of that, fixed
 * spending 3 600. The loan asks 12 of interest a month, and 1 200 of capital in month 24.
 */
test('a small business, worked out by hand', () => {
  // Payback, traced: the first year earns 792 + 1 200 = 1 992 in cash and the second 2 232 + 1 200
  // = 3 432, so the need of 5 000 is met 3 008 / 3 432 of the way through year 2. Break-even is
  // 300 / (1 - 0.4) = 500 a month.
  const analyse = analyserPme(EXEMPLE_PME);

  const colonne = (champ: keyof AnneePme) => analyse.annees.map((annee) => annee[champ]);
  const attendues: Partial<Record<keyof AnneePme, readonly (number | null)[]>> = {
    annee: [1, 2, 3, 4, 5],
    ventes: [10000, 13200, 6600, 6600, 6600],
    achats: [4000, 5280, 2640, 2640, 2640],
    depensesFixes: [3600, 3600, 3600, 3600, 3600],
    excedentBrut: [2400, 4320, 360, 360, 360],
    amortissements: [1200, 1200, 1200, 0, 0],
    interets: [144, 144, 0, 0, 0],
    resultatAvantImpot: [1056, 2976, -840, 360, 360],
    impot: [264, 744, 0, 90, 90],
    resultatNet: [792, 2232, -840, 270, 270],
    principal: [0, 1200, 0, 0, 0],
    serviceDette: [144, 1344, 0, 0, 0],
    dscr: [2136 / 144, 3576 / 1344, null, null, null],
  };
  // Wrapping each column in an object named after its field makes a failure say which field is
  // wrong. A null must match exactly; numbers may differ by rounding.
  for (const [champ, valeurs] of Object.entries(attendues)) {
    expect({ [champ]: colonne(champ as keyof AnneePme) }).toEqual({
      [champ]: valeurs.map((valeur) => (valeur === null ? null : proche(valeur))),
    });
  }

  // 1 000 of customers' credit + 800 of stock - 400 of suppliers' credit.
  expect(analyse).toMatchObject({
    besoinFondsRoulement: proche(1400),
    besoinTotal: proche(5000),
    ecartFinancement: proche(700),
    pretIncomplet: false,
    indicateurs: {
      dscrMin: proche(3576 / 1344),
      dscrMoyen: proche((2136 / 144 + 3576 / 1344) / 2),
      apportPart: proche(0.9),
      couvertureGaranties: proche(1),
      pointMortVentesMois: proche(500),
      delaiRecuperationAns: proche(1 + (5000 - 1992) / 3432),
      tresorerieMin: proche(32),
    },
  });

  // 334 go out each month (300 fixed, 12 of interest, 22 of tax), besides the purchases.
  expect(analyse.tresorerie).toHaveLength(12);
  // The opening cash is 4 500 + 1 200 - 5 000 = 700, so the balances run 700 - 334 = 366, then 32,
  // then 32 + 1 500 - 934 = 598. The 934 is the usual 334 plus purchases of 600. Calendar months
  // count from 0, so 10 is November.
  expect(analyse.tresorerie.slice(0, 4)).toEqual([
    ligne(1, 10, 0, 334, 366),
    ligne(2, 11, 0, 334, 32),
    ligne(3, 0, 1500, 934, 598),
    ligne(4, 1, 500, 534, 564),
  ]);
  // The year closes at 700 + 2 400 - 264 - 144 = 2 692: opening cash, operating surplus, tax and
  // loan service.
  expect(analyse.tresorerie[11]).toEqual(ligne(12, 9, 1000, 734, 2692));
});

/**
 * Sums of floating-point numbers rarely land exactly on the paper figure, so amounts are compared
 * to six decimals.
 */
function proche(valeur: number) {
  return expect.closeTo(valeur, 6);
}

function ligne(rang: number, mois: number, recu: number, paye: number, solde: number) {
  return {
    rang,
    moisCalendrier: mois,
    encaissements: proche(recu),
    decaissements: proche(paye),
    solde: proche(solde),
  };
}

const VARIANTES: readonly (readonly [string, EntreesPme])[] = [
  ['the example', EXEMPLE_PME],
  [
    'a loan longer than the model',
    {
      ...EXEMPLE_PME,
      pret: { montant: 9000, tauxAnnuel: 0.24, dureeMois: 84, differeMois: 6 },
      croissance: [0.05, 0.1, 0.15, 0.2],
    },
  ],
  ['a start after 14.5 months', { ...EXEMPLE_PME, delaiDemarrageMois: 14.5 }],
  ['no loan', { ...EXEMPLE_PME, pret: SANS_PRET }],
];

test.each(VARIANTES)('%s: the accounts agree with the money of sixty months', (_, entrees) => {
  const { annees, tresorerie, echeancier, besoinTotal } = analyserPme(entrees);

  // Month by month, as a till would count it.
  const depart = Math.floor(entrees.delaiDemarrageMois + 0.5);
  let caisse = 0;
  for (let m = 0; m < 60; m++) {
    // The till opens in November, hence the 10. Seasons follow the calendar, while growth follows
    // the plan's own years and compounds: month index 24 carries the first two rates. A rate that
    // is not given counts as 0.
    let vendu = m < depart ? 0 : 1000 * entrees.saisonnalite[(10 + m) % 12]!;
    for (let an = 1; an <= Math.floor(m / 12); an++) vendu *= 1 + (entrees.croissance[an - 1] ?? 0);
    // Fixed spending of 300 leaves the till from the first month, even before sales start;
    // purchases follow sales at 40 %.
    caisse += vendu - 0.4 * vendu - 300;
    // Instalments are numbered from 1 and the loop from 0. A loan of 84 months is counted only for
    // the 60 that the model covers.
    const echeance = echeancier.find((e) => e.mois === m + 1);
    if (echeance) caisse -= echeance.echeance;
  }
  const impots = annees.reduce((total, an) => total + an.impot, 0);
  // Turns profit back into cash: depreciation is added because no money leaves for it, and
  // principal is taken off because it is paid without being an expense.
  const gagne = annees.reduce(
    (total, an) => total + an.resultatNet + an.amortissements - an.principal,
    0,
  );
  expect(gagne).toBeCloseTo(caisse - impots, 6);

  const [an1] = annees;
  // Money raised beyond the need is the cash in hand before month 1.
  const ouverture = entrees.apport + entrees.pret.montant - besoinTotal;
  expect(tresorerie[11]!.solde).toBeCloseTo(
    ouverture + an1!.excedentBrut - an1!.impot - an1!.serviceDette,
    6,
  );
});

test.each(VARIANTES)('%s: a stress case is the plan of a business so hit', (_, entrees) => {
  const { ventesMois, achatsMois, depensesFixesMois, delaiDemarrageMois } = entrees;
  // Purchases move with sales, so the margin on each sale stays the same.
  const volume = (part: number) => ({
    ventesMois: ventesMois * part,
    achatsMois: achatsMois * part,
  });
  // The order is that of the scenarios in the analysis, since whole lists are compared. The last
  // label holds because every variant has a start delay; a business already at work gets another
  // one.
  const touchees = [
    ['base', 'Comme prévu', {}],
    ['ventes_moins_20', 'Ventes 20 % plus basses', volume(0.8)],
    [
      'couts_plus_15',
      'Achats et dépenses 15 % plus chers',
      { achatsMois: achatsMois * 1.15, depensesFixesMois: depensesFixesMois * 1.15 },
    ],
    // Half of the sales are in francs.
    ['franc_moins_20', 'Le franc perd 20 % face au dollar', volume(0.9)],
    ['retard_3_mois', 'Démarrage 3 mois plus tard', { delaiDemarrageMois: delaiDemarrageMois + 3 }],
  ] as const;
  const prevue = analyserPme(entrees);
  expect(prevue.scenarios).toEqual(
    touchees.map(([cle, libelle, changements]) => {
      const vecue = analyserPme({ ...entrees, ...changements });
      const { dscrMin } = vecue.indicateurs;
      return {
        cle,
        libelle,
        dscrMin: dscrMin === null ? null : proche(dscrMin),
        tresorerieMin: proche(caisseLaPlusBasse(vecue, prevue)),
      };
    }),
  );
});

test('a worse year never leaves more money in hand', () => {
  // Half the sales on credit: with a fifth less of them, less working capital would be set aside.
  const entrees = { ...EXEMPLE_PME, delaiClientsJours: 180, delaiDemarrageMois: 0, tauxImpot: 0.3 };
  // The planned case comes first in the list, and the shocks are measured against it.
  const [commePrevu, ...coupsDurs] = analyserPme(entrees).scenarios;
  for (const { cle, tresorerieMin } of coupsDurs) {
    expect({ cle, pire: tresorerieMin! <= commePrevu!.tresorerieMin! }).toEqual({
      cle,
      pire: true,
    });
  }
});

test('an incomplete loan is half there: its money counts, its repayment does not', () => {
  const analyse = analyserPme({
    ...EXEMPLE_PME,
    pret: { montant: 1200, tauxAnnuel: 0.12, dureeMois: 0, differeMois: 0 },
    pretIncomplet: true,
  });
  // The amount still counts in the funding, 4 500 + 1 200 - 5 000 = 700, and in the cover by
  // guarantees. With no duration there is no schedule, so whatever depends on repayments is null
  // or empty, not zero.
  expect(analyse).toMatchObject({
    echeancier: [],
    tresorerie: [],
    ecartFinancement: proche(700),
    pretIncomplet: true,
    indicateurs: {
      dscrMin: null,
      dscrMoyen: null,
      couvertureGaranties: proche(1),
      delaiRecuperationAns: null,
      tresorerieMin: null,
    },
  });
  for (const annee of analyse.annees) {
    expect(annee).toMatchObject({ interets: 0, serviceDette: 0, dscr: null });
  }
  for (const scenario of analyse.scenarios) {
    expect(scenario).toMatchObject({ dscrMin: null, tresorerieMin: null });
  }
});

test('a reserve is a need like another, and money in hand', () => {
  const sans = analyserPme(EXEMPLE_PME);
  // Working capital already pays for 1 400 of it.
  const { tresorerie, ...avec } = analyserPme({ ...EXEMPLE_PME, besoinsDepart: 2000 });
  // The reserve takes the place of the working capital instead of adding to it: 5 000 - 1 400 + 2
  // 000 = 5 600. Two years earn 5 424, and the 176 left take 176 / 360 of the third.
  expect(avec).toMatchObject({
    besoinTotal: proche(5600),
    ecartFinancement: proche(100),
    indicateurs: {
      apportPart: proche(4500 / 5600),
      delaiRecuperationAns: proche(2 + (5600 - 5424) / 360),
    },
  });
  expect(tresorerie).toEqual(sans.tresorerie);
  // A reserve equal to the working capital changes nothing at all.
  expect(analyserPme({ ...EXEMPLE_PME, besoinsDepart: 1400 })).toEqual(sans);
});

test('a first stock is spent before the first month, and no longer in hand', () => {
  // NaN is close to no number, so an empty cash plan fails the test instead of passing unnoticed.
  const solde = (besoins: Partial<EntreesPme>) =>
    analyserPme({ ...EXEMPLE_PME, besoinsDepart: 2000, ...besoins }).tresorerie[0]?.solde ?? NaN;
  // Working capital is 1 400: a smaller stock is a part of it.
  expect(solde({ immobiliseDepart: 1400 })).toBeCloseTo(solde({}), 6);
  // Only the part above the working capital leaves the opening cash: 1 900 - 1 400 = 500.
  expect(solde({ immobiliseDepart: 1900 })).toBeCloseTo(solde({}) - 500, 6);
});

test('who owns more than the project needs pays all of it', () => {
  const { indicateurs } = analyserPme({ ...EXEMPLE_PME, apport: 50_000 });
  expect(indicateurs.apportPart).toBe(1);
});

test('without a loan there is no cover to speak of, but there is a cash plan', () => {
  const { echeancier, indicateurs, tresorerie } = analyserPme({ ...EXEMPLE_PME, pret: SANS_PRET });
  expect(echeancier).toEqual([]);
  expect(indicateurs).toMatchObject({ dscrMin: null, dscrMoyen: null, couvertureGaranties: null });
  expect(tresorerie).toHaveLength(12);
});

test('without sales there are no purchases and no break-even; eleven seasons are none', () => {
  const sansVentes = analyserPme({ ...EXEMPLE_PME, ventesMois: 0 });
  expect(sansVentes.annees.map((annee) => annee.achats)).toEqual([0, 0, 0, 0, 0]);
  expect(sansVentes.indicateurs.pointMortVentesMois).toBeNull();

  // Eleven coefficients of 3 would triple the sales if they were used; the year stays at 1 200, so
  // an incomplete list counts as even months.
  const onzeSaisons = analyserPme(activite(1200, { saisonnalite: PLAT.slice(1).fill(3) }));
  expect(onzeSaisons.annees[0]?.ventes).toBeCloseTo(1200, 6);
});

// First case: two years earn 800 of the 1 000, and the missing 200 are half of the next 400, hence
// 2.5. At 199 a year, five years reach only 995, so there is no answer. In the last case 600 are
// in hand after three years, and 200 / 500 of the fourth gives 3.4.
test.each([
  ['the last year counts in part', activite(400, { investissement: 1000 }), 2.5],
  ['reached exactly', activite(500, { investissement: 1000 }), 2],
  ['only after five years', activite(199, { investissement: 1000 }), null],
  [
    // 500 a year, but 400 lost in the second: 500, 100, 600, 1 100.
    'a year of loss is caught up first',
    activite(1000, {
      investissement: 800,
      dureeAmortissementAns: 0,
      depensesFixesMois: 500 / 12,
      croissance: [-0.9, 9, 0, 0],
    }),
    3.4,
  ],
])('payback: %s', (_, entrees, attendu) => {
  const { delaiRecuperationAns } = analyserPme(entrees).indicateurs;
  if (attendu === null) expect(delaiRecuperationAns).toBeNull();
  else expect(delaiRecuperationAns).toBeCloseTo(attendu, 9);
});

test('money that adds up to the cent leaves no gap', () => {
  // 0.1 + 0.2 is a hair above 0.3: the plan must not tell a lender that 0 $ is missing.
  const pret = { montant: 0.3, tauxAnnuel: 0, dureeMois: 1, differeMois: 0 };
  const entrees = activite(1200, { investissement: 0.1 + 0.2, apport: 0, pret });
  // Exact on purpose: a rounding remainder, however small, must fail.
  expect(analyserPme(entrees).ecartFinancement).toBe(0);
});

test("suppliers' credit never makes the working capital negative", () => {
  const delais = { delaiClientsJours: 0, delaiFournisseursJours: 60, stockJours: 30 };
  // Sixty days of suppliers' credit outweigh thirty days of stock and customers who pay at once;
  // the result stops at 0 instead of becoming a source of money.
  expect(besoinFondsRoulement({ ventesAn: 1000, achatsAn: 500, ...delais })).toBe(0);
});
