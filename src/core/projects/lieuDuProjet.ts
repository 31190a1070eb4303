import { PROVINCES } from '../../data/socle/provinces';
import type { Reponses } from '../../engine/formulas/reponses';
import { cleExtraction } from '../../engine/interview/questionsProgramme';

/** Where a project is, as near as she has told: the chief town of its province. */
export function villeDuProjet(reponses: Reponses): string | undefined {
  const dites = [reponses.q_province, reponses[cleExtraction('province')]];
  const provinces = dites.flatMap((dite) => PROVINCES.find(({ code }) => code === dite) ?? []);
  return provinces[0]?.chefLieu;
}
