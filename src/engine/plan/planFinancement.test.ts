/*
 * Checks by hand-computed sums how planFinancementDe splits the needs, names the source of the
 * money and measures the gap between the two. The plan helper lays a few changed variables over
 * one fixed environment, so each case shows only what matters to it.
 */
import type { Offre } from '../../data/schema-offre';
import type { Niveau } from '../interview/niveaux';
import { planFinancementDe } from './planFinancement';
import type { Environnement } from '../formulas/reponses';

/**
 * The amounts belong together: 2150 needed less 600 of her own leaves the 1550 of
 * montant_demande_usd, while she asks for only 1200.
 */
const ENV: Environnement = {
  investissement_total_usd: 1500,
  tresorerie_demarrage_usd: 400,
  besoin_total_usd: 2150,
  apport_usd: 600,
  montant_sollicite_usd: 1200,
  montant_demande_usd: 1550,
};

function plan(niveau: Niveau, env: Environnement = {}, nature?: Offre['nature']) {
  // The loan is 1000, unlike the 1200 asked for and the 1550 required, so a result shows which of
  // the three was read.
  const pret = { montant: 1000, tauxAnnuel: 0.1, dureeMois: 12, differeMois: 0 };
  return planFinancementDe(
    { ...ENV, ...env },
    niveau,
    { besoinFondsRoulement: 300 },
    { pret },
    nature && ({ nature } as Offre),
  );
}

test('a shop’s first stock is a need too, computed by hand', () => {
  // 1 500 + 400 leave 250 of the 2 150 needed; 600 + 1 200 are 350 short.
  expect(plan(2)).toEqual({
    besoins: [
      { poste: 'Investissement', montant: 1500 },
      { poste: 'Réserve de départ', montant: 400 },
      { poste: 'Autres besoins de départ', montant: 250 },
    ],
    ressources: [
      { source: 'apport', montant: 600 },
      { source: 'pret', montant: 1200 },
    ],
    ecart: -350,
  });
});

test.each<[string, Environnement]>([
  ['the same total, a hair apart', { besoin_total_usd: 1900.0000000000002 }],
  ['an unknown total', { besoin_total_usd: null }],
])('no other need: %s', (_cas, env) => {
  expect(plan(2, env).besoins).toHaveLength(2);
});

test('amounts that agree to the cent leave no gap', () => {
  // 0.1 + 0.2 is a hair above 0.3.
  const env = { besoin_total_usd: 0, investissement_total_usd: 0.1 + 0.2, apport_usd: 0.3 };
  expect(plan(2, { ...env, tresorerie_demarrage_usd: 0, montant_sollicite_usd: 0 }).ecart).toBe(0);
});

test('from level 3 on, working capital pays for a part of what it takes to start', () => {
  // 1500 and 300 leave 350 of the 2150; 600 and 1000 fall 550 short.
  expect(plan(3)).toEqual({
    besoins: [
      { poste: 'Investissement', montant: 1500 },
      { poste: 'Fonds de roulement', montant: 300 },
      { poste: 'Autres besoins de départ', montant: 350 },
    ],
    ressources: [
      { source: 'apport', montant: 600 },
      { source: 'pret', montant: 1000 },
    ],
    ecart: -550,
  });
  // 1500 and 300 already exceed 1700, and no negative line may make up the difference.
  expect(plan(3, { besoin_total_usd: 1700 }).besoins).toHaveLength(2);
});

const OPERATION = { montant_operation_usd: 9000 };

// Level 2 reads the amount asked for and falls back to 1550 only on null, not on 0. Level 3 takes
// the loan's 1000, or the 1200 when the money is no loan. A deal counts at level 4 alone, where
// its own type prevails over the offer's nature and is mixte when untold.
test.each<[Niveau, Environnement, Offre['nature'] | undefined, string, number]>([
  [2, { montant_sollicite_usd: null }, undefined, 'pret', 1550],
  [2, { montant_sollicite_usd: 0 }, undefined, 'aucune', 0],
  [2, { nature_souhaitee: 'subvention' }, undefined, 'subvention', 1200],
  [2, {}, 'garantie', 'pret', 1200],
  [2, {}, 'subvention', 'subvention', 1200],
  [3, {}, 'participation', 'fonds_propres', 1200],
  [3, OPERATION, undefined, 'pret', 1000],
  [4, {}, undefined, 'pret', 1000],
  [4, OPERATION, undefined, 'mixte', 9000],
  [4, { ...OPERATION, type_operation: 'dette' }, 'subvention', 'pret', 9000],
  [4, { ...OPERATION, type_operation: 'fonds_propres' }, undefined, 'fonds_propres', 9000],
])('level %i with %j, offer %s: %s of %i', (niveau, env, nature, source, montant) => {
  expect(plan(niveau, env, nature).ressources).toEqual([
    { source: 'apport', montant: 600 },
    { source, montant },
  ]);
});
