import type { Langue, Modele } from '../../data/schema';
import { texte } from '../formulas/format';
import { valeurDe } from '../formulas/formaterValeur';
import { nomSeul } from '../formulas/nomSeul';
import type { Environnement } from '../formulas/reponses';

/** How screens and documents call a project: by its name, or by its trade. */
export function nomProjet(modele: Modele, env: Environnement, langue: Langue = 'fr'): string {
  const nom = valeurDe(env, 'nom_projet');
  return (typeof nom === 'string' && nomSeul(nom)) || texte(modele.nom, langue);
}
