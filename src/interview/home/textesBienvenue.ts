/*
 * Holds the texts of the welcome screen by key; the scene's dire accepts these keys alone.
 */
import { fr } from '../../data/schema';

export const TEXTES_BIENVENUE = {
  marque: fr('Mon Zembrio'),
  titre: fr('Ton zembrio commence ici'),
  sousTitre: fr('Raconte ton projet à la voix. On écrit le plan, tu le partages.'),
  preuveTemps: fr('En 15 minutes'),
  preuveVoix: fr('À la voix'),
  langue: fr('Langue'),
  commencer: fr('Commencer'),
  exemple: fr('Exemple'),
  planPret: fr('Plan prêt'),
  chiffrePlan: fr('38 400 000 FC prévus'),
  financement: fr('Financement trouvé'),
  chiffreFinancement: fr('12 000 000 FC'),
} as const;

/**
 * A plain string and not an entry of the table, so dire cannot look it up.
 */
export const TROISIEME_PREUVE = 'Un plan à montrer, en PDF';
