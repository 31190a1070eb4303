/*
 * Tests how a credit grid turns indicators and variables into statuses and a score. One analysis
 * of the sample business is computed once and shared. Cases about thresholds and weights put their
 * own variables in the environment, under names that no indicator bears, so that these values
 * reach the grid unhidden.
 */
import type { CritereGrille } from '../../data/schema-offre';
import { EXEMPLE_PME } from './exemplePme';
import { evaluerGrille, indicateursCredit } from './grilleCredit';
import { analyserPme } from './pme';

const analyse = analyserPme(EXEMPLE_PME);

/**
 * By default a higher value is better, 1.3 is enough and 1.1 is the alert limit; reste comes last
 * in the object, so it overrides any of these.
 */
function critere(indicateur: string, reste: Partial<CritereGrille> = {}): CritereGrille {
  return {
    id: indicateur,
    libelle: indicateur,
    indicateur,
    sens: 'plus_haut_mieux',
    seuil_ok: 1.3,
    seuil_alerte: 1.1,
    poids: 1,
    ...reste,
  };
}

const evaluer = (grille_credit: readonly CritereGrille[], env = {}) =>
  evaluerGrille({ grille_credit }, env, analyse);

// Both limits are inclusive. 1.3 - 1e-15 passes because values are rounded to twelve digits first,
// and the text '1.3' is unknown because nothing converts it.
test.each([
  [1.3, 'plus_haut_mieux', 'ok'],
  [1.2, 'plus_haut_mieux', 'alerte'],
  [1.1, 'plus_haut_mieux', 'alerte'],
  [1, 'plus_haut_mieux', 'insuffisant'],
  [1.3 - 1e-15, 'plus_haut_mieux', 'ok'],
  [1.3, 'plus_bas_mieux', 'ok'],
  [1.4, 'plus_bas_mieux', 'insuffisant'],
  [null, 'plus_haut_mieux', 'inconnu'],
  ['1.3', 'plus_haut_mieux', 'inconnu'],
  [NaN, 'plus_haut_mieux', 'inconnu'],
])('%p with %s is %s', (part, sens, statut) => {
  expect(evaluer([critere('part', { sens })], { part }).criteres[0]?.statut).toBe(statut);
});

test('an indicator hides the variable of its name, also when it is not known', () => {
  const env = { dscr_min: 5, apport_part: 5 };
  // Without a loan there is no dscr_min; the 5 in the environment must not show in its place.
  const sansPret = analyserPme({ ...EXEMPLE_PME, pret: { ...EXEMPLE_PME.pret, montant: 0 } });
  const grille = { grille_credit: [critere('dscr_min'), critere('apport_part')] };
  expect(evaluerGrille(grille, env, sansPret).criteres.map(({ valeur }) => valeur)).toEqual([
    null,
    sansPret.indicateurs.apportPart,
  ]);
});

test('the score weighs the known criteria only', () => {
  const grille = [critere('a', { poids: 2 }), critere('b'), critere('inconnue')];
  // (1 × 2 + 0.5 × 1) / 3 gives 83. Counting the unknown criterion's weight would give 63.
  expect(evaluer(grille, { a: 2, b: 1.2 }).score).toBe(83);
  // The only known criterion weighs nothing, so there is no average to take.
  expect(evaluer([critere('a', { poids: 0 })], { a: 2 }).score).toBeNull();
  expect(evaluer([])).toEqual({ criteres: [], score: null });
});

test('each stress case gives its own indicator; a missing one is not known', () => {
  const cas = (cle: string) => analyse.scenarios.find((scenario) => scenario.cle === cle);
  // Were a case absent from the analysis, cas would give undefined here, which does not match the
  // indicator's null.
  expect(indicateursCredit(analyse)).toMatchObject({
    dscr_min: analyse.indicateurs.dscrMin,
    dscr_min_ventes_moins_20: cas('ventes_moins_20')?.dscrMin,
    dscr_min_couts_plus_15: cas('couts_plus_15')?.dscrMin,
    dscr_min_franc_moins_20: cas('franc_moins_20')?.dscrMin,
    tresorerie_min_retard_3_mois: cas('retard_3_mois')?.tresorerieMin,
  });
  expect(indicateursCredit({ ...analyse, scenarios: [] }).dscr_min_couts_plus_15).toBeNull();
});
