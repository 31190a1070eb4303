import { PROVINCES } from '../../data/socle/provinces';
import type { Reponses } from '../../engine/formulas/reponses';
import { cleExtraction } from '../../engine/interview/questionsProgramme';

/**
 * Where a project is, as near as is known. She tells its province; the city of her settings says more only
 * where it is the chief town of that province.
 */
export function lieuDuProjet(reponses: Reponses, villeReglee: string): string {
  const dites = [reponses.q_province, reponses[cleExtraction('province')]];
  const [province] = dites.flatMap((dite) => PROVINCES.find(({ code }) => code === dite) ?? []);
  return !province || province.chefLieu === villeReglee ? villeReglee : province.nom;
}
