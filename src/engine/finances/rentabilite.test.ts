/*
 * Checks the indicators drawn from a project's flows, its break-even point, and how they move when
 * one assumption changes. The flow functions are tried on short lists first; then the flows of
 * EXEMPLE_PME, worked out by hand in FLUX, serve as the reference for the indicators. The
 * sensitivity lines are compared with a full analysis of inputs changed by hand. A change in the
 * example's figures therefore means working out FLUX and the expected values again.
 */
import { caisseLaPlusBasse } from '../../../testing/caisseEssai';
import { EXEMPLE_PME } from './exemplePme';
import { analyserPme } from './pme';
import type { EntreesPme } from './comptesPme';
import { analyserTri, changementsDeSigne, fluxProjet, van } from './flux';
import { appliquer, sensibilite, VARIABLES_SENSIBILITE } from './sensibilite';
import { indicateursRentabilite, pointMort } from './rentabilite';

// One change of sign is not enough for a return: [-1, 5000] would need 4999 and [-1000, 1] would
// need -0.999, and both are expected as 'sans_sens', while 49 and -0.98 are accepted. [-100, 230,
// -132] is zero at both 10 % and 20 %, so no single value is given.
test.each([
  { flux: [-1000, 600, 600], tri: 0.130662, statut: 'unique' },
  { flux: [-100, 5000], tri: 49, statut: 'unique' },
  { flux: [-1, 11], tri: 10, statut: 'unique' },
  { flux: [-100, 2], tri: -0.98, statut: 'unique' },
  { flux: [-1000, 0, 0, 500], tri: 0.5 ** (1 / 3) - 1, statut: 'unique' },
  { flux: [1000, -600, -600], tri: 0.130662, statut: 'unique' },
  { flux: [-100, 230, -132], tri: null, statut: 'multiples' },
  { flux: [-100, 0, 230, 0, -132], tri: null, statut: 'multiples' },
  { flux: [0, 0, 0], tri: null, statut: 'sans_sens' },
  { flux: [-100, 0, 0], tri: null, statut: 'sans_sens' },
  { flux: [-1, 5000], tri: null, statut: 'sans_sens' },
  { flux: [-1000, 1], tri: null, statut: 'sans_sens' },
  { flux: [], tri: null, statut: 'sans_sens' },
])('the return of $flux is $tri, $statut', ({ flux, tri, statut }) => {
  const resultat = analyserTri(flux);
  expect(resultat.statut).toBe(statut);
  // Rows without a return stop here: there is no rate to put back into the flows.
  if (tri === null) return expect(resultat.valeur).toBeNull();
  expect(resultat.valeur).toBeCloseTo(tri, 6);
  // Whatever the search method, the rate found must bring the net present value back to zero.
  expect(van(flux, resultat.valeur!)).toBeCloseTo(0, 4);
});

test('the net present value leaves the first flow as it is', () => {
  // -1000 + 600 / 1.15 + 600 / 1.3225 = -24.57: the first flow is today's, the second is
  // discounted once.
  expect(van([-1000, 600, 600], 0.15)).toBeCloseTo(-24.57, 2);
  expect(van([-1000, 600, 600], 0)).toBe(200);
  // Zeros are skipped: what remains reads minus, minus, plus, plus, minus, which is two changes.
  expect(changementsDeSigne([0, -5, 0, -1, 3, 0, 2, -4])).toBe(2);
});

/**
 * From the accounts worked out in the model's own test. Working capital: 1 400, 1 848, then 924;
 * tax at 25 % of the surplus less depreciation, as if the loan cost nothing.
 */
const FLUX = [-5000, 2400 - 300, 4320 - 780 - 448, 360 + 924, 360 - 90, 360 - 90];

test('the project’s flows, worked out by hand', () => {
  const flux = fluxProjet(analyserPme(EXEMPLE_PME), EXEMPLE_PME);
  expect(flux).toEqual(FLUX.map((montant) => expect.closeTo(montant, 6)));
});

describe('indicateursRentabilite', () => {
  const analyse = analyserPme(EXEMPLE_PME);

  test('gathers what the project is worth', () => {
    // The last argument says that the rate is confirmed; the calls that leave it out expect
    // 'hypothese'.
    const resultat = indicateursRentabilite(analyse, EXEMPLE_PME, 0.15, true);
    expect(resultat).toEqual({
      van: expect.closeTo(van(FLUX, 0.15), 6),
      tauxVan: 0.15,
      tauxVanStatut: 'confirme',
      tri: expect.any(Number),
      triStatut: 'unique',
      pointMort: { ventesMois: 500, partVentesActuelles: 0.5, moisPourAtteindre: 2 },
      bfr: analyse.besoinFondsRoulement,
      delaiRecuperationAns: analyse.indicateurs.delaiRecuperationAns,
    });
    // The return was merely required to be a number above; here it must cancel the flows worked
    // out by hand.
    expect(van(FLUX, resultat.tri!)).toBeCloseTo(0, 4);
  });

  // At 0 the value is the plain sum of FLUX, 2016. At -1 the discount factor would be zero, so
  // there is no value, yet the rate is still handed back. With no rate, its status is null as
  // well.
  test.each([
    { taux: 0, attendu: { van: expect.closeTo(2016, 6), tauxVanStatut: 'hypothese' } },
    { taux: -1, attendu: { van: null, tauxVan: -1, tauxVanStatut: 'hypothese' } },
    { taux: null, attendu: { van: null, tauxVan: null, tauxVanStatut: null } },
  ])('at a rate of $taux', ({ taux, attendu }) => {
    expect(indicateursRentabilite(analyse, EXEMPLE_PME, taux)).toMatchObject(attendu);
  });
});

// Sales of 1000 with purchases of 600 leave 0.4 per unit sold, so fixed costs of 200 need 500 of
// sales, half of today's, and a delay of 2.4 months rounds to 2. With fixed costs of 800 the
// threshold is 2000: it is known, but not reached, so no number of months is given.
test.each([
  { cas: 'above', ventes: 1000, achats: 600, fixes: 200, delai: 2.4, attendu: [500, 0.5, 2] },
  { cas: 'no delay told', ventes: 1000, achats: 600, fixes: 200, attendu: [500, 0.5, 0] },
  { cas: 'just there', ventes: 100, achats: 90, fixes: 10, delai: 2.5, attendu: [100, 1, 3] },
  { cas: 'below', ventes: 1000, achats: 600, fixes: 800, delai: 1, attendu: [2000, 2, null] },
  { cas: 'no margin', ventes: 1000, achats: 1000, fixes: 1, attendu: [null, null, null] },
  { cas: 'no sales', ventes: 0, achats: 0, fixes: 200, attendu: [null, null, null] },
])('break-even: $cas', ({ ventes, achats, fixes, delai, attendu }) => {
  const resultat = pointMort({
    ventesMois: ventes,
    achatsMois: achats,
    depensesFixesMois: fixes,
    delaiDemarrageMois: delai,
  });
  // Nulls must stay null, and the quotients are compared with a tolerance.
  const [ventesMois, partVentesActuelles, moisPourAtteindre] = attendu.map((valeur) =>
    typeof valeur === 'number' ? expect.closeTo(valeur, 9) : null,
  );
  expect(resultat).toEqual({ ventesMois, partVentesActuelles, moisPourAtteindre });
});

describe('sensibilite', () => {
  // Unchanged by the tests below, which all compare against these lines at 15 %.
  const lignes = sensibilite(EXEMPLE_PME, 0.15);

  test('moves six assumptions, four times each', () => {
    // The order counts too: the variables in turn, and for each the variations from lowest to
    // highest.
    expect(lignes.map(({ variable, variation }) => [variable, variation])).toEqual(
      ['ventes', 'prix', 'achats', 'depensesFixes', 'investissement', 'tauxPret'].flatMap(
        (variable) => [-0.2, -0.1, 0.1, 0.2].map((variation) => [variable, variation]),
      ),
    );
  });

  // The changes are written by hand, not computed with appliquer: purchases of 400 fall to 320
  // along with sales, but stay put when the price drops. The loan's rate goes from 0.12 to 0.096,
  // a fifth of the rate and not 20 points.
  test.each<[string, Partial<EntreesPme>]>([
    ['ventes', { ventesMois: 800, achatsMois: 320 }],
    ['prix', { ventesMois: 800 }],
    ['achats', { achatsMois: 320 }],
    ['depensesFixes', { depensesFixesMois: 240 }],
    ['investissement', { investissement: 2880 }],
    ['tauxPret', { pret: { ...EXEMPLE_PME.pret, tauxAnnuel: 0.096 } }],
  ])('a fifth less of "%s" is the analysis of such a business', (variable, changements) => {
    const entrees = { ...EXEMPLE_PME, ...changements };
    const analyse = analyserPme(entrees);
    const attendue = indicateursRentabilite(analyse, entrees, 0.15);
    const proche = (valeur: number | null) => (valeur === null ? null : expect.closeTo(valeur, 6));
    // The lowest cash is derived from the changed analysis and the unchanged one together, whereas
    // the debt cover is read straight from the changed analysis.
    expect(lignes.find((l) => l.variable === variable && l.variation === -0.2)).toEqual({
      variable,
      variation: -0.2,
      van: proche(attendue.van),
      tri: proche(attendue.tri),
      triStatut: attendue.triStatut,
      dscrMin: proche(analyse.indicateurs.dscrMin),
      tresorerieMin: proche(caisseLaPlusBasse(analyse, analyserPme(EXEMPLE_PME))),
    });
  });

  test('the loan’s rate moves the repayment, not the project', () => {
    const { van: valeur, tri } = indicateursRentabilite(
      analyserPme(EXEMPLE_PME),
      EXEMPLE_PME,
      0.15,
    );
    const duPret = lignes.filter((ligne) => ligne.variable === 'tauxPret');
    // Equality is exact: the loan's rate must not enter the project's flows at all.
    expect(duPret.map((ligne) => [ligne.van, ligne.tri])).toEqual(Array(4).fill([valeur, tri]));
    // Four distinct values prove that the rate does reach the debt cover.
    expect(new Set(duPret.map((ligne) => ligne.dscrMin)).size).toBe(4);
  });

  test('no change is no change', () => {
    for (const variable of VARIABLES_SENSIBILITE) {
      // toEqual overlooks keys that hold undefined, so an aPayer added without a value does not
      // count as a change.
      expect(appliquer(EXEMPLE_PME, variable, 0)).toEqual(EXEMPLE_PME);
    }
  });

  test('without a rate, or with an incomplete loan, the rest is still given', () => {
    const sansConditions = { ...EXEMPLE_PME, pretIncomplet: true };
    // The two gaps act separately: no rate removes the net present value, an incomplete loan
    // removes the debt cover and the lowest cash. The return needs neither and must stay the same.
    expect(sensibilite(sansConditions, null)).toEqual(
      lignes.map((ligne) => ({ ...ligne, van: null, dscrMin: null, tresorerieMin: null })),
    );
  });
});
