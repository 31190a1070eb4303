/*
 * Checks how an enterprise is valued, by discounted flows and by multiples, how the results merge
 * into one range, and how a funding operation is described. The constants below are the common
 * case: each test spreads them and changes what it needs. Most depends on whether the net debt is
 * known, as it is what links the value of the enterprise to that of the shares. The DCF is also
 * checked against a slow year-by-year sum that uses no closed formula.
 */
import { assemblerValorisation, valoriserMultiples } from './valorisation';
import { sensibiliteDcf, valoriserDcf } from './dcf';
import { structureOperation } from './operation';

const FLUX = [100, 110, 120, 130, 140];
const HYPOTHESES = { flux: FLUX, taux: 0.15, croissanceTerminale: 0.03 };
/**
 * Built without a net debt, so it has an enterprise value but none for the shares.
 */
const DCF = valoriserDcf(HYPOTHESES)!;
/**
 * No net debt here either: tests that need one add detteNette.
 */
const MULTIPLES = {
  ca: 1000,
  ebe: 300,
  resultatNet: 100,
  multiples: [
    { cle: 've_ca', bas: 0.5, median: 1, haut: 1.5 },
    { cle: 've_ebe', bas: 2, median: 3, haut: 4 },
    { cle: 'per', bas: 20, median: 40, haut: 60 },
  ],
} as const;

/** Discounts flow after flow, for as long as a year still weighs something. */
function valeurAnneeParAnnee(flux: readonly number[], taux: number, croissance: number): number {
  let valeur = 0;
  let montant = 0;
  // 3000 years are enough for the rates and growths used here: the slowest of them shrinks a
  // year's weight by at least 7 % each time. A rate very close to the growth would need more.
  for (let an = 1; an <= 3000; an++) {
    // Past the given flows, the amount of the year before grows by croissance, which is why
    // montant lives outside the loop.
    montant = flux[an - 1] ?? montant * (1 + croissance);
    valeur += montant / (1 + taux) ** an;
  }
  return valeur;
}

describe('valoriserDcf', () => {
  test('five growing flows', () => {
    // The terminal value is 140 × 1.03 / (0.15 - 0.03) = 1201.67. Divided by 1.15^5 it weighs
    // 597.44 today, about 60 % of the total.
    expect(DCF).toEqual({
      ...HYPOTHESES,
      valeurEntreprise: expect.closeTo(990.41, 2),
      valeurFondsPropres: null,
      valeurTerminale: expect.closeTo(1201.67, 2),
      partTerminale: expect.closeTo(597.44 / 990.41, 4),
      detteNette: null,
      avertissements: [],
    });
  });

  // The second row ends on a negative flow, which goes on for ever as a loss, and the third
  // shrinks by 10 % a year: neither is a reason to refuse a value.
  test.each([
    { flux: FLUX, taux: 0.15, croissanceTerminale: 0.03 },
    { flux: [-50, 20, -10], taux: 0.08, croissanceTerminale: 0 },
    { flux: [1000], taux: 0.3, croissanceTerminale: -0.1 },
  ])('is worth all its years to come, at $taux and $croissanceTerminale', (hypotheses) => {
    const { flux, taux, croissanceTerminale } = hypotheses;
    const attendue = valeurAnneeParAnnee(flux, taux, croissanceTerminale);
    expect(valoriserDcf(hypotheses)?.valeurEntreprise).toBeCloseTo(attendue, 6);
  });

  // In binary, 0.07 - 0.01 is slightly more than 0.06, so a bare `taux > croissance` would let
  // that row through with a huge value. A rate of -1 is above its growth of -2, but makes the
  // discount factor zero.
  test.each([
    { cas: 'no flow', ...HYPOTHESES, flux: [] },
    { cas: 'a flow that is no number', ...HYPOTHESES, flux: [100, NaN] },
    { cas: 'a rate equal to the growth', ...HYPOTHESES, taux: 0.03 },
    {
      cas: 'a rate a hair above the growth',
      ...HYPOTHESES,
      taux: 0.07 - 0.01,
      croissanceTerminale: 0.06,
    },
    { cas: 'a rate of -100 %', ...HYPOTHESES, taux: -1, croissanceTerminale: -2 },
    { cas: 'an endless debt', ...HYPOTHESES, detteNette: Infinity },
  ])('none for $cas', (hypotheses) => {
    expect(valoriserDcf(hypotheses)).toBeNull();
  });

  test('a last flow below zero is told', () => {
    const dcf = valoriserDcf({ ...HYPOTHESES, flux: [100, -10] });
    // -10 × 1.03 / 0.12 is about -86.
    expect(dcf?.valeurTerminale).toBeLessThan(0);
    // The order of the warnings is checked as well. The second is there because no net debt was
    // given.
    expect(assemblerValorisation(dcf, [], true).avertissements.map(({ code }) => code)).toEqual([
      'flux_final_negatif',
      'dette_nette_a_raconter',
    ]);
  });
});

describe('sensibiliteDcf', () => {
  test('nine cases, rates outside and growths inside', () => {
    // The rate moves by one point and the growth by half a point, either side of the values held
    // in the DCF.
    const { cas, valeurEntreprise, valeurFondsPropres } = sensibiliteDcf(DCF);
    const paires = [0.14, 0.15, 0.16].flatMap((taux) =>
      [0.025, 0.03, 0.035].map((croissance) => [
        expect.closeTo(taux, 9),
        expect.closeTo(croissance, 9),
      ]),
    );
    expect(cas.map((c) => [c.taux, c.croissanceTerminale])).toEqual(paires);
    // The lowest value pairs the highest rate with the lowest growth, 0.16 and 0.025; the highest
    // pairs 0.14 with 0.035.
    expect(valeurEntreprise).toEqual({
      bas: expect.closeTo(889.38, 2),
      haut: expect.closeTo(1119.77, 2),
    });
    expect(valeurFondsPropres).toBeNull();
  });

  // In binary, 0.07 - 0.01 is above 0.055 + 0.005: the value would run to 10^19 dollars.
  test('a rate that falls to the growth is left out', () => {
    // A net debt of 0 is a known debt, so the shares do have a range here.
    const dcf = valoriserDcf({ flux: FLUX, taux: 0.07, croissanceTerminale: 0.055, detteNette: 0 });
    const { cas, valeurFondsPropres } = sensibiliteDcf(dcf!);
    // Rates of 0.06, 0.07 and 0.08 meet growths of 0.05, 0.055 and 0.06: just the pair 0.06 and
    // 0.06 goes. The tightest gap left is 0.005, which keeps the value below 30 000.
    expect(cas).toHaveLength(8);
    expect(valeurFondsPropres?.haut).toBeLessThan(30_000);
  });
});

test('a multiple of the profit values the shares, the others the enterprise', () => {
  // Sales of 1000 at 0.5 make an enterprise of 500, hence shares of 300 once the debt of 200 is
  // taken off. The profit of 100 at 20 gives shares of 2000 directly: taking the debt off there
  // would count it twice.
  expect(valoriserMultiples({ ...MULTIPLES, detteNette: 200 })).toEqual([
    {
      cle: 've_ca',
      base: 1000,
      valeurEntreprise: { bas: 500, median: 1000, haut: 1500 },
      valeurFondsPropres: { bas: 300, median: 800, haut: 1300 },
    },
    {
      cle: 've_ebe',
      base: 300,
      valeurEntreprise: { bas: 600, median: 900, haut: 1200 },
      valeurFondsPropres: { bas: 400, median: 700, haut: 1000 },
    },
    {
      cle: 'per',
      base: 100,
      valeurEntreprise: null,
      valeurFondsPropres: { bas: 2000, median: 4000, haut: 6000 },
    },
  ]);
  // A base that is zero or negative drops its multiple, while the others are still given.
  const malade = { ...MULTIPLES, ebe: 0, resultatNet: -5 };
  expect(valoriserMultiples(malade).map(({ cle }) => cle)).toEqual(['ve_ca']);
  // One unreadable bound discards the whole multiple, even though the low and the high are usable.
  const illisible = [{ cle: 've_ca', bas: 1, median: NaN, haut: 2 }] as const;
  expect(valoriserMultiples({ ...MULTIPLES, multiples: illisible })).toEqual([]);
});

describe('the range never mixes the shares with the enterprise', () => {
  // Relies on the results keeping the order of MULTIPLES.multiples.
  const [ca, ebe, per] = valoriserMultiples(MULTIPLES);
  const [caNet, , perNet] = valoriserMultiples({ ...MULTIPLES, detteNette: 200 });
  const dcfNet = valoriserDcf({ ...HYPOTHESES, detteNette: 200 });
  // The bounds come from the grid without debt; the row with the DCF alone takes 200 off them to
  // get those of the shares.
  const grille = sensibiliteDcf(DCF).valeurEntreprise;

  // The range runs from the lowest low to the highest high among values on the same base. With no
  // debt told, the profit multiple's 2000 to 6000 stays out, and the sales multiple's 500 to 1500
  // contains the DCF's 889 to 1120. With a debt of 200, all are on the shares: from 1000 × 0.5 -
  // 200 = 300 up to 6000.
  test.each([
    {
      cas: 'no debt told: the profit multiple drops out',
      dcf: DCF,
      multiples: [ca!, per!],
      fourchette: { bas: 500, haut: 1500, base: 'valeur_entreprise' },
    },
    {
      cas: 'no debt told, without a DCF',
      dcf: null,
      multiples: [per!, ebe!],
      fourchette: { bas: 600, haut: 1200, base: 'valeur_entreprise' },
    },
    {
      cas: 'a known debt: all on the shares',
      dcf: dcfNet,
      multiples: [caNet!, perNet!],
      fourchette: { bas: 300, haut: 6000, base: 'fonds_propres' },
    },
    {
      cas: 'a DCF alone',
      dcf: dcfNet,
      multiples: [],
      fourchette: { bas: grille.bas - 200, haut: grille.haut - 200, base: 'fonds_propres' },
    },
    {
      cas: 'profit multiples alone need no debt',
      dcf: null,
      multiples: [per!],
      fourchette: { bas: 2000, haut: 6000, base: 'fonds_propres' },
    },
    { cas: 'nothing to value', dcf: null, multiples: [], fourchette: null },
  ])('$cas', ({ dcf, multiples, fourchette }) => {
    const valorisation = assemblerValorisation(dcf, multiples, false);
    // The null of the last row passes through `&&` unchanged and must be returned as null, not as
    // an empty range.
    expect(valorisation.fourchette).toEqual(
      fourchette && {
        ...fourchette,
        bas: expect.closeTo(fourchette.bas, 6),
        haut: expect.closeTo(fourchette.haut, 6),
      },
    );
    const codes = valorisation.avertissements.map(({ code }) => code);
    // The debt is asked for just when the range had to stay on the enterprise; profit multiples
    // alone, or nothing to value, raise no warning.
    expect(codes).toEqual(
      fourchette?.base === 'valeur_entreprise' ? ['dette_nette_a_raconter'] : [],
    );
  });
});

describe('structureOperation', () => {
  const parts = { type: 'fonds_propres', montant: 50_000, emplois: [] } as const;

  // 50 000 for a fifth of the capital makes 50 000 / 0.2 = 250 000 after the money comes in. A
  // share of 1 is still accepted, 0 and 1.5 are not. An amount of 0 or a debt keeps the share but
  // gives no such value.
  test.each([
    { donnees: { ...parts, partCapitalOfferte: 0.2 }, part: 0.2, postMoney: 250_000 },
    { donnees: { ...parts, partCapitalOfferte: 1 }, part: 1, postMoney: 50_000 },
    { donnees: { ...parts, partCapitalOfferte: 1.5 }, part: null, postMoney: null },
    { donnees: { ...parts, partCapitalOfferte: 0 }, part: null, postMoney: null },
    { donnees: { ...parts, partCapitalOfferte: 0.2, montant: 0 }, part: 0.2, postMoney: null },
    {
      donnees: { ...parts, partCapitalOfferte: 0.2, type: 'dette' as const },
      part: 0.2,
      postMoney: null,
    },
  ])('$donnees.type, $donnees.montant for $donnees.partCapitalOfferte', (cas) => {
    expect(structureOperation(cas.donnees)).toMatchObject({
      partCapitalOfferte: cas.part,
      valeurPostMoney: cas.postMoney,
    });
  });

  // The gap is the amount less its uses: positive when money has no use yet, negative when the
  // uses exceed it.
  test.each([
    {
      cas: 'part of the money has no use',
      montant: 50_000,
      emplois: [30_000, 15_000],
      ecart: 5000,
    },
    { cas: 'too many uses', montant: 100, emplois: [60, 50.5], ecart: -10.5 },
    { cas: 'a use without an amount', montant: 100, emplois: [100, NaN], ecart: 0 },
    // 280 000 FC in three uses, at 2 800 FC a dollar.
    {
      cas: 'francs that add up',
      montant: 100,
      emplois: [90_000, 130_000, 60_000].map((fc) => fc / 2800),
      ecart: 0,
    },
    { cas: 'a cent', montant: 100, emplois: [99.99], ecart: 0.01 },
  ])('$cas', ({ montant, emplois, ecart }) => {
    const postes = emplois.map((valeur) => ({ poste: 'Four', montant: valeur }));
    const structure = structureOperation({ type: 'dette', montant, emplois: postes });
    // Zero is expected exactly, so the rounding left by the francs converted to dollars has to be
    // absorbed. The 0.01 row sets the limit: a whole cent is still reported.
    if (ecart === 0) expect(structure.ecartEmplois).toBe(0);
    else expect(structure.ecartEmplois).toBeCloseTo(ecart, 9);
    // Uses without a readable amount are left out of the list as well as the sum; the rest keep
    // their order.
    expect(structure.emplois).toEqual(postes.filter((emploi) => !Number.isNaN(emploi.montant)));
  });
});
