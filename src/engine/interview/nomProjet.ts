import type { Langue, Modele } from '../../data/schema';
import { texte } from '../formulas/format';
import { nomSeul } from '../formulas/nomSeul';
import { estTexteDit, type Environnement } from '../formulas/reponses';

/** How screens and documents call a project: by its name, or by its trade until one is written. */
export function nomProjet(modele: Modele, env: Environnement, langue: Langue = 'fr'): string {
  const { nom_projet: nom } = env;
  return (estTexteDit(nom) && nomSeul(nom)) || texte(modele.nom, langue);
}
