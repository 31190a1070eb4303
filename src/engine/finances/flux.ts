/** The project's yearly cash flows, and the worth and the return of such flows. */
import type { AnalyseCommePrevu } from './pme';
import {
  argentImmobilise,
  besoinFondsRoulement,
  depensesDeDepart,
  type EntreesPme,
} from './comptesPme';

export type StatutTri = 'unique' | 'multiples' | 'sans_sens';

export interface ResultatTri {
  readonly valeur: number | null;
  readonly statut: StatutTri;
}

const TAUX_BAS = -0.99;
const TAUX_HAUT = 10;
const TAUX_HAUT_MAX = 1000;
const PRECISION = 1e-9;

/**
 * The start, then years 1 to 5. They are the project's, not the owner's: the tax ignores the
 * loan's interest, and nothing is sold or released at the end.
 */
export function fluxProjet(
  analyse: Pick<AnalyseCommePrevu, 'annees' | 'besoinFondsRoulement'>,
  entrees: EntreesPme,
): readonly number[] {
  let immobilise = argentImmobilise(entrees, analyse.besoinFondsRoulement);
  const depart = -depensesDeDepart(entrees, immobilise);
  const annees = analyse.annees.map(({ ventes, achats, excedentBrut, amortissements }) => {
    const impot = Math.max(0, excedentBrut - amortissements) * entrees.tauxImpot;
    const avant = immobilise;
    const roulement = besoinFondsRoulement({ ...entrees, ventesAn: ventes, achatsAn: achats });
    immobilise = argentImmobilise(entrees, roulement);
    return excedentBrut - impot - (immobilise - avant);
  });
  return [depart, ...annees];
}

/** Net present value; the first flow is not discounted. */
export function van(flux: readonly number[], taux: number): number {
  let total = 0;
  let facteur = 1;
  for (const montant of flux) {
    total += montant / facteur;
    facteur *= 1 + taux;
  }
  return total;
}

/** Null without a rate, or at a rate that gives no number (-1). */
export function vanOuRien(flux: readonly number[], taux: number | null): number | null {
  const valeur = taux === null ? null : van(flux, taux);
  return Number.isFinite(valeur) ? valeur : null;
}

export function changementsDeSigne(flux: readonly number[]): number {
  let changements = 0;
  let dernier = 0;
  for (const montant of flux) {
    const signe = Math.sign(montant);
    if (signe * dernier === -1) changements++;
    if (signe !== 0) dernier = signe;
  }
  return changements;
}

/** The rate at which the flows are worth nothing, provided that one rate alone can do that. */
export function analyserTri(flux: readonly number[]): ResultatTri {
  const changements = changementsDeSigne(flux);
  if (changements > 1) return { valeur: null, statut: 'multiples' };
  const valeur = changements === 1 ? tauxQuiAnnule(flux) : null;
  return { valeur, statut: valeur === null ? 'sans_sens' : 'unique' };
}

function tauxQuiAnnule(flux: readonly number[]): number | null {
  let bas = TAUX_BAS;
  let haut = TAUX_HAUT;
  const signeBas = Math.sign(van(flux, bas));
  let signeHaut = Math.sign(van(flux, haut));
  while (signeHaut === signeBas && haut < TAUX_HAUT_MAX) {
    haut = Math.min(2 * haut, TAUX_HAUT_MAX);
    signeHaut = Math.sign(van(flux, haut));
  }
  if (signeBas === 0) return bas;
  if (signeHaut === 0) return haut;
  if (signeBas * signeHaut !== -1) return null;

  while (haut - bas > PRECISION) {
    const milieu = (bas + haut) / 2;
    const signe = Math.sign(van(flux, milieu));
    if (signe === 0) return milieu;
    if (signe === signeBas) bas = milieu;
    else haut = milieu;
  }
  return (bas + haut) / 2;
}
