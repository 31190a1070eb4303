/*
 * Checks how the terms of a loan are resolved, turned into plain numbers, laid out month by month
 * and reduced to one instalment. Demands go through resoudreConditionsPret, and its result feeds
 * pretDepuisConditions; schedules and instalments start from loans written out in the rows. The
 * schedules are tested by relations between their lines, not by copied tables, so a new row there
 * needs just its four inputs.
 */
import {
  echeancier,
  echeanceMensuelle,
  pretDepuisConditions,
  resoudreConditionsPret,
} from './pret';

/**
 * The two bounds differ so that the rows can tell them apart: with nothing said, 12 months are
 * expected, not 3.
 */
const OFFRE = { taux_annuel: 0.125, duree_mois: { min: 3, max: 12 } };

describe('resoudreConditionsPret', () => {
  // A half rounds up, so 11.5 and 2.5 months become 12 and 3, and 0.5 becomes 1, while 0.4 falls
  // to 0 and counts as not said. In the misread amount, both 1 500 000 and the offer's 601 are
  // over the longest duration accepted, so the duration ends up missing instead of being cut to
  // the limit.
  test.each([
    {
      cas: 'all said',
      demande: { montant: 1000, tauxDit: 0.18, dureeDite: 11.5, differeDit: 2.5, offre: OFFRE },
      attendu: {
        montant: 1000,
        tauxAnnuel: 0.18,
        dureeMois: 12,
        differeMois: 3,
        tauxSource: 'dit',
        dureeSource: 'dit',
        manquants: [],
        statut: 'confirme',
        etiquette: null,
      },
    },
    {
      cas: "nothing said: the offer's terms, its longest duration",
      demande: { montant: 1000, offre: OFFRE },
      attendu: {
        tauxAnnuel: 0.125,
        dureeMois: 12,
        differeMois: 0,
        tauxSource: 'offre',
        dureeSource: 'offre',
        statut: 'hypothese_offre',
        etiquette:
          "Hypothèse de l'offre, à confirmer : taux de 12,5 % par an et durée de 12 mois (1 an). Ces chiffres ne sont pas ceux de l'entrepreneur.",
      },
    },
    {
      cas: "a rate said as 0 beats the offer's",
      demande: { montant: 1000, tauxDit: 0, offre: OFFRE },
      attendu: {
        tauxAnnuel: 0,
        tauxSource: 'dit',
        statut: 'hypothese_offre',
        etiquette:
          "Hypothèse de l'offre, à confirmer : durée de 12 mois (1 an). Ces chiffres ne sont pas ceux de l'entrepreneur.",
      },
    },
    {
      cas: 'an offer at 0 %',
      demande: { montant: 1000, dureeDite: 6, offre: { taux_annuel: 0 } },
      attendu: {
        tauxAnnuel: 0,
        tauxSource: 'offre',
        dureeSource: 'dit',
        statut: 'hypothese_offre',
      },
    },
    {
      cas: 'values that are no rate and no duration',
      demande: {
        montant: 1000,
        tauxDit: -0.1,
        dureeDite: 0.4,
        differeDit: -3,
        offre: { taux_annuel: Infinity, duree_mois: { max: NaN } },
      },
      attendu: {
        tauxAnnuel: null,
        dureeMois: null,
        differeMois: 0,
        tauxSource: null,
        dureeSource: null,
        manquants: ['taux', 'duree'],
        statut: 'a_raconter',
        etiquette:
          "À raconter : le taux, la durée. L'échéancier, le DSCR et la trésorerie ne sont pas calculés.",
      },
    },
    {
      cas: 'an amount misread as a number of months',
      demande: {
        montant: 1000,
        tauxDit: 0.1,
        dureeDite: 1_500_000,
        offre: { duree_mois: { max: 601 } },
      },
      attendu: { dureeMois: null, manquants: ['duree'], statut: 'a_raconter' },
    },
    {
      cas: 'no amount',
      demande: { montant: 0, tauxDit: 0.1, dureeDite: 0.5 },
      attendu: { montant: 0, dureeMois: 1, manquants: ['montant'], statut: 'a_raconter' },
    },
    {
      cas: 'nothing known',
      demande: { montant: -5 },
      attendu: { montant: 0, manquants: ['montant', 'taux', 'duree'] },
    },
  ])('$cas', ({ demande, attendu }) => {
    // Fields absent from a row are not compared, but manquants is an array and must match in
    // length and order: amount, rate, duration.
    expect(resoudreConditionsPret(demande)).toMatchObject(attendu);
  });
});

// A missing rate or duration becomes 0 in the loan, and pretIncomplet is what tells that 0 from a
// real one. With no amount the flag stays false, although the conditions themselves are still
// marked as incomplete.
test.each([
  {
    cas: "an offer's terms are computed in full",
    demande: { montant: 1000, differeDit: 2, offre: OFFRE },
    pret: { montant: 1000, tauxAnnuel: 0.125, dureeMois: 12, differeMois: 2 },
    pretIncomplet: false,
  },
  {
    cas: 'without a duration the amount stays',
    demande: { montant: 1000, tauxDit: 0.1 },
    pret: { montant: 1000, tauxAnnuel: 0.1, dureeMois: 0, differeMois: 0 },
    pretIncomplet: true,
  },
  {
    cas: 'without an amount there is no loan to complete',
    demande: { montant: 0, tauxDit: 0.1, dureeDite: 12 },
    pret: { montant: 0, tauxAnnuel: 0.1, dureeMois: 12, differeMois: 0 },
    pretIncomplet: false,
  },
])('pretDepuisConditions: $cas', ({ demande, pret, pretIncomplet }) => {
  const conditions = resoudreConditionsPret(demande);
  // The comparison covers the whole loan: sources, status or label carried over from the
  // conditions would fail it.
  expect(pretDepuisConditions(conditions)).toEqual({ pret, pretIncomplet });
});

describe('echeancier', () => {
  // The rows include a deferral as long as the loan, one longer than the loan, a rate of 0, a
  // single month, and a high rate over 60 months.
  test.each([
    { montant: 1000, tauxAnnuel: 0.12, dureeMois: 12, differeMois: 0 },
    { montant: 1000, tauxAnnuel: 0.12, dureeMois: 12, differeMois: 12 },
    { montant: 1000, tauxAnnuel: 0.3, dureeMois: 18, differeMois: 6 },
    { montant: 999.99, tauxAnnuel: 0, dureeMois: 7, differeMois: 0 },
    { montant: 999.99, tauxAnnuel: 0, dureeMois: 7, differeMois: 3 },
    { montant: 250, tauxAnnuel: 0.6, dureeMois: 1, differeMois: 4 },
    { montant: 2_500_000, tauxAnnuel: 0.185, dureeMois: 240, differeMois: 24 },
    { montant: 50, tauxAnnuel: 1.2, dureeMois: 60, differeMois: 0 },
  ])('$montant at $tauxAnnuel over $dureeMois months, $differeMois deferred', (pret) => {
    const lignes = echeancier(pret);
    const taux = pret.tauxAnnuel / 12;
    // At least one month has to repay the capital: 12 deferred months out of 12 count as 11, and 4
    // out of 1 count as 0.
    const differe = Math.min(pret.differeMois, pret.dureeMois - 1);
    // The tolerance follows the amount, as rounding errors do: 0.0025 on 2 500 000, but 0.00000005
    // on 50.
    const ecart = 1e-9 * pret.montant;

    expect(lignes.map((ligne) => ligne.mois)).toEqual(
      Array.from({ length: pret.dureeMois }, (_, i) => i + 1),
    );
    // The balance is worked out again from the principals, so a wrong opening capital in a line
    // cannot vouch for itself.
    let reste = pret.montant;
    let valeurActuelle = 0;
    for (const { mois, capitalDebut, interets, principal, echeance } of lignes) {
      expect(Math.abs(capitalDebut - reste)).toBeLessThanOrEqual(ecart);
      expect(Math.abs(interets - reste * taux)).toBeLessThanOrEqual(ecart);
      // Exact equality holds because the schedule makes this very addition; the other amounts come
      // by another path and need the tolerance.
      expect(echeance).toBe(interets + principal);
      // Lines are indexed from 0 and months from 1, so lignes[differe] is the first month that
      // repays: with 3 deferred, lignes[3] is month 4.
      if (mois <= differe) expect(principal).toBe(0);
      else expect(Math.abs(echeance - lignes[differe]!.echeance)).toBeLessThanOrEqual(ecart);
      reste -= principal;
      valeurActuelle += echeance / (1 + taux) ** mois;
    }
    // After the last line nothing may be owed, within the tolerance.
    expect(Math.abs(reste)).toBeLessThanOrEqual(ecart);
    // At the loan's own rate, what is paid back is worth what was lent.
    expect(Math.abs(valeurActuelle - pret.montant)).toBeLessThanOrEqual(ecart);
  });

  // Callers get an empty list, not lines full of zeros.
  test.each([
    { montant: 0, tauxAnnuel: 0.1, dureeMois: 12, differeMois: 0 },
    { montant: 1000, tauxAnnuel: 0.1, dureeMois: 0, differeMois: 0 },
  ])('is empty without an amount or a duration', (pret) => {
    expect(echeancier(pret)).toEqual([]);
  });
});

// At 1 % a month, 1000 over 12 months gives 10 / (1 - 1.01^-12) = 88.8488. A null rate is computed
// as 0: 11.5 months round to 12 and give 83.33, and 2 deferred months out of 12 leave 10 to repay,
// hence 100.
test.each([
  { montant: 1000, duree: 12, taux: 0.12, attendu: 88.8488 },
  { montant: 1000, duree: 11.5, taux: null, attendu: 1000 / 12 },
  { montant: 600, duree: 12, taux: 0, attendu: 50 },
  { montant: 1000, duree: 1, taux: 0.12, attendu: 1010 },
  // 12 more months after 6 of interest only: 10, then 88.85.
  { montant: 1000, duree: 18, taux: 0.12, differe: 6, attendu: 88.8488 },
  { montant: 1000, duree: 12, taux: null, differe: 2, attendu: 100 },
  { montant: 1000, duree: 0.4, taux: 0.12, attendu: null },
  { montant: 0, duree: 12, taux: 0.12, attendu: null },
])('the instalment of $montant over $duree months at $taux is $attendu', (cas) => {
  // Rows without differe pass undefined, which makes the parameter's default of 0 apply.
  const echeance = echeanceMensuelle(cas.montant, cas.duree, cas.taux, cas.differe);
  if (cas.attendu === null) expect(echeance).toBeNull();
  else expect(echeance).toBeCloseTo(cas.attendu, 4);
});
