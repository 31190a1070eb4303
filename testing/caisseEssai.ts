import type { AnalyseCommePrevu } from '../src/engine/finances/pme';

/** The lowest cash of a business that set its tax and its working capital aside for another plan. */
export function caisseLaPlusBasse(vecue: AnalyseCommePrevu, prevue: AnalyseCommePrevu): number {
  const impot = (vecue.annees[0]?.impot ?? 0) - (prevue.annees[0]?.impot ?? 0);
  const fonds = vecue.besoinFondsRoulement - prevue.besoinFondsRoulement;
  return Math.min(
    ...vecue.tresorerie.map(({ rang, solde }) => solde + fonds + (impot * rang) / 12),
  );
}
