import type { AnalysePme } from './pme';

/**
 * A grant joins the owner's money in the model, since neither is paid back. It is no part of what she
 * brings: a lender would read that she pays for all of it herself.
 */
export function avecApportPropre(analyse: AnalysePme, apport: number): AnalysePme {
  const { besoinTotal, indicateurs } = analyse;
  const apportPart = besoinTotal > 0 ? apport / besoinTotal : 0;
  return { ...analyse, indicateurs: { ...indicateurs, apportPart } };
}
