/** Funding offers: what they ask for and cover, and the programmes built for them. */
import type { Langue } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import { niveauMinimumOffre, type Niveau } from '../interview/niveaux';
import { nomMinuscule } from '../interview/phrasesNiveau';
import type { Blocage } from '../interview/programme';

export function blocageNiveau(offre: Offre, niveau: Niveau, langue: Langue = 'fr'): Blocage | null {
  const minimum = niveauMinimumOffre(offre);
  if (niveau >= minimum) return null;
  const nom = nomMinuscule(minimum, langue);
  return {
    id: 'niveau_insuffisant',
    message: `Cette offre demande un plan ${nom}. Continue, tes réponses sont gardées.`,
  };
}
