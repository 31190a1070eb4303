import { fr, type Langue } from '../../data/schema';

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
} as const;

export const CHOIX_LANGUE: readonly { readonly id: Langue; readonly libelle: string }[] = [
  { id: 'fr', libelle: 'Français' },
  { id: 'ln', libelle: 'Lingála' },
  { id: 'sw', libelle: 'Kiswahili' },
];

/** In the middle of a sentence. */
export const NOM_LANGUE: Readonly<Record<Langue, string>> = {
  fr: 'français',
  ln: 'lingála',
  sw: 'kiswahili',
};
