/*
 * Gathers what a project is worth from an analysis already made. indicateursRentabilite derives
 * the flows once and uses that one list for both the net present value and the return, then adds
 * the break-even point and two figures carried over from the analysis. The analysis and the inputs
 * must describe the same business, since the flows are drawn from both.
 */
import { ecartAuCent } from '../formulas/ecartAuCent';
import { analyserTri, fluxProjet, type StatutTri, vanOuRien } from './flux';
import { type AnalysePme, ventesAuPointMort } from './pme';
import type { EntreesPme } from './comptesPme';

export interface PointMort {
  readonly ventesMois: number | null;
  /** Break-even sales over today's sales: under 1, the activity pays its way. */
  readonly partVentesActuelles: number | null;
  /**
   * Null when today's margin does not cover the fixed costs; 0 when it does and there is no
   * start-up delay.
   */
  readonly moisPourAtteindre: number | null;
}

export interface Rentabilite {
  readonly van: number | null;
  readonly tauxVan: number | null;
  readonly tauxVanStatut: 'confirme' | 'hypothese' | null;
  readonly tri: number | null;
  readonly triStatut: StatutTri;
  readonly pointMort: PointMort;
  readonly bfr: number;
  readonly delaiRecuperationAns: number | null;
}

export function indicateursRentabilite(
  analyse: AnalysePme,
  entrees: EntreesPme,
  tauxVan: number | null,
  tauxConfirme = false,
): Rentabilite {
  const flux = fluxProjet(analyse, entrees);
  const tri = analyserTri(flux);
  return {
    van: vanOuRien(flux, tauxVan),
    tauxVan,
    tauxVanStatut: tauxVan === null ? null : tauxConfirme ? 'confirme' : 'hypothese',
    tri: tri.valeur,
    triStatut: tri.statut,
    pointMort: pointMort(entrees),
    bfr: analyse.besoinFondsRoulement,
    delaiRecuperationAns: analyse.indicateurs.delaiRecuperationAns,
  };
}

export function pointMort(
  activite: Pick<EntreesPme, 'ventesMois' | 'achatsMois' | 'depensesFixesMois'> & {
    readonly delaiDemarrageMois?: number;
  },
): PointMort {
  const { ventesMois, achatsMois, depensesFixesMois, delaiDemarrageMois = 0 } = activite;
  const seuil = ventesAuPointMort(activite);
  // No threshold, as with no sales or no margin, leaves all three unknown; returning here also
  // avoids dividing by sales of zero.
  if (seuil === null) {
    return { ventesMois: null, partVentesActuelles: null, moisPourAtteindre: null };
  }
  // Compared on what purchases leave: the quotient is a hair off when sales just reach break-even.
  const atteint = ecartAuCent(ventesMois - achatsMois, depensesFixesMois) >= 0;
  return {
    ventesMois: seuil,
    partVentesActuelles: seuil / ventesMois,
    moisPourAtteindre: atteint ? Math.max(0, Math.round(delaiDemarrageMois)) : null,
  };
}
