/*
 * Times the analysis of a company's accounts, once alone and once through the sensitivity table.
 * Both measures start from the same example with its five-year loan, and each call changes the
 * monthly sales.
 */
import { EXEMPLE_PME } from '../src/engine/finances/exemplePme';
import { analyserPme } from '../src/engine/finances/pme';
import type { EntreesPme } from '../src/engine/finances/comptesPme';
import { sensibilite } from '../src/engine/finances/sensibilite';
import { mesure } from './mesure';

/** A loan as long as the model, so that every month has an instalment. */
const entrees = (): EntreesPme => ({
  ...EXEMPLE_PME,
  pret: { montant: 20_000, tauxAnnuel: 0.18, dureeMois: 60, differeMois: 3 },
});

/**
 * Sales run from 1000 to 1999, then start over: round 999 gives 1999, round 1000 gives 1000.
 */
const vendre = (sujet: EntreesPme, tour: number): EntreesPme => ({
  ...sujet,
  ventesMois: 1000 + (tour % 1000),
});

export const MESURES = [
  mesure({
    nom: 'five years of accounts and their stress tests',
    preparer: entrees,
    faire: (sujet, tour) => analyserPme(vendre(sujet, tour)),
  }),
  mesure({
    nom: 'the sensitivity table, 24 analyses',
    preparer: entrees,
    faire: (sujet, tour) => sensibilite(vendre(sujet, tour), 0.15),
  }),
];
