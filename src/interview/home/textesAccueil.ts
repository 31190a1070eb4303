/*
 * Holds the texts of the home screen by key, and the list of languages to choose from. Components
 * look a key up and pass the entry to t with the current language.
 */
import { fr, type Langue } from '../../data/schema';
import { LANGUES } from '../../core/texts/textes';

export const TEXTES_ACCUEIL = {
  mbote: { fr: 'Bonjour', ln: 'Mbote', sw: 'Habari' },
  langue: fr('Langue'),
  changerLangue: fr('Changer de langue, actuellement'),
  fermer: fr('Fermer'),
  monPlan: fr('Mon plan'),
  brouillon: fr('Brouillon'),
  planPret: fr('Prêt'),
  ouvrirDocument: fr('ouvrir le document'),
  continuerRaconter: fr('continuer à raconter'),
  niveau: fr('niveau'),
  mesPieces: fr('Mes pièces'),
  financements: fr('Financements'),
  offres: fr('Les aides pour ton projet'),
  autresProjets: fr('Mes autres projets'),
  unAutre: fr('Raconter un nouveau projet'),
  supprimerTitre: fr('Supprimer ce projet ?'),
  supprimerTexte: fr('Ses réponses et ses documents seront effacés de ce téléphone.'),
  garder: fr('Garder mon projet'),
  supprimer: fr('Supprimer'),
  supprimerEchec: fr('Pas tout effacé'),
  supprimerEchecTexte: fr('Ferme l’appli et rouvre-la. Si ton projet est encore là, réessaie.'),
} as const;

/**
 * Object.keys is typed as plain strings, hence the cast. The choices come in the order in which
 * LANGUES declares them, and a language added there appears here too.
 */
export const CHOIX_LANGUE = (Object.keys(LANGUES) as Langue[]).map((id) => ({
  id,
  libelle: LANGUES[id],
}));
