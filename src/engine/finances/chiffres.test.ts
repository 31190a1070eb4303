/*
 * Checks the monthly table, the three-year projection and the key figures on one small model. The
 * table's rows feed the projection's first year, while the later years depend on the seasonal
 * coefficients alone.
 */
import { chiffresCles, projection3Ans, tableauMensuel } from './chiffres';
import { modeleEssai } from '../../../testing/modeleEssai';

/**
 * The coefficients add up to 12.05, not 12, so a year that ignored the season would show.
 */
const modele = modeleEssai({
  hypotheses: {
    saisonnalite: {
      coefficients_mensuels: [0.5, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1.55],
      commentaire: '',
    },
  },
});
const env = {
  ca_mensuel_usd: 1000,
  couts_variables_mensuels_usd: 400,
  charges_fixes_mensuelles_usd: 100,
};

test('fixed costs run before the first sales, which follow the calendar', () => {
  // The delay of 1.5 rounds to 2: November and December sell nothing, and January sells 1000 ×
  // 0.5.
  const lignes = tableauMensuel(modele, { ...env, delai_demarrage_mois: 1.5 }, 10);
  expect(lignes).toHaveLength(12);
  expect(lignes.slice(0, 3)).toEqual([
    {
      rang: 1,
      moisCalendrier: 10,
      ventes: 0,
      achats: 0,
      depensesFixes: 100,
      resultat: -100,
      cumul: -100,
    },
    {
      rang: 2,
      moisCalendrier: 11,
      ventes: 0,
      achats: 0,
      depensesFixes: 100,
      resultat: -100,
      cumul: -200,
    },
    {
      rang: 3,
      moisCalendrier: 0,
      ventes: 500,
      achats: 200,
      depensesFixes: 100,
      resultat: 200,
      cumul: 0,
    },
  ]);
  expect(lignes[11]?.moisCalendrier).toBe(9);
});

// Delays are rounded to whole months: 0.25 costs none, 0.5 costs one. From 12 on, no sales are
// left.
test.each([
  [null, 12],
  [0.25, 12],
  [0.5, 11],
  [7, 5],
  [12, 0],
  [14, 0],
])('a delay of %p months leaves %i months with sales', (delai, mois) => {
  const lignes = tableauMensuel(modele, { ...env, delai_demarrage_mois: delai }, 0);
  expect(lignes.filter(({ ventes }) => ventes > 0)).toHaveLength(mois);
});

test('the second and third years run at the regular pace, whatever the delay', () => {
  // Only December sells: 1550 - 620 - 1200 = -270.
  const lignes = tableauMensuel(modele, { ...env, delai_demarrage_mois: 11 }, 0);
  const [an1, an2, an3] = projection3Ans(modele, env, lignes);
  expect(an1).toEqual({ annee: 1, ventes: 1550, achats: 620, depensesFixes: 1200, resultat: -270 });
  expect(an2?.ventes).toBeCloseTo(12050);
  expect(an2?.resultat).toBeCloseTo(12050 - 4820 - 1200);
  expect(an3).toEqual({ ...an2, annee: 3 });
});

test('what is missing or no number counts 0', () => {
  const chiffres = chiffresCles({ ca_mensuel_usd: 'beaucoup', apport_usd: 50 });
  expect(chiffres).toMatchObject({ ventesMois: 0, besoinTotal: 0, apport: 50 });
});
