/*
 * Checks how lines are grouped into periods, filtered and sealed, on three small lines.
 */
import type { LigneChiffres } from '../../engine/finances/rubriquesImport';
import { periodeLisible, resumerPeriodes, sansPeriodes, scellerChiffres } from './tableauReels';

const ligne = (
  rubrique: LigneChiffres['rubrique'],
  periode: string,
  montantUsd: number,
): LigneChiffres => ({ rubrique, periode, montantUsd, devise: 'USD', ligneSource: 1 });

/**
 * The year comes last on purpose: "2025" is a prefix of "2025-02" and sorts before it, so the
 * first test fails if the periods keep the order of the file.
 */
const LIGNES = [
  ligne('achats', '2025-02', 300),
  ligne('ventes', '2025-02', 900),
  ligne('tresorerie', '2025', 50),
];

test('periods are read in their order, each with its sales', () => {
  expect(
    resumerPeriodes(LIGNES).map(({ periode, rubriques, ventesUsd }) => [
      periodeLisible(periode),
      rubriques.join(),
      ventesUsd,
    ]),
  ).toEqual([
    ['2025', 'tresorerie', null],
    ['février 2025', 'achats,ventes', 900],
  ]);
});

test('what is kept is sealed by its figures alone, and nothing is kept of nothing', async () => {
  // Setting "2025" aside drops the cash line and leaves the first two, which are the ones the
  // digest covers.
  const garde = await scellerChiffres(sansPeriodes(LIGNES, new Set(['2025'])));
  expect(garde).toMatchObject({ lignes: LIGNES.slice(0, 2) });
  expect(garde?.confirmeLe).toMatch(/^\d{4}-\d\d-\d\dT[\d:]{8}\.\d{3}Z$/);
  // Of "achats;2025-02;300.0000\nventes;2025-02;900.0000".
  expect(garde?.empreinte).toBe('122ccd89945f4ff7b472a6edfd604b503f0276b018d0c54f7535cbeb750235b7');
  expect(await scellerChiffres(sansPeriodes(LIGNES, new Set(['2025', '2025-02'])))).toBeNull();
});
