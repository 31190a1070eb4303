/** All that is said of the enterprise platform: on its two sheets, and among the settings. */
import { fr } from '../data/schema';

/** The version of what she agrees to below, which goes with her consents: a change of the words is a new one. */
export const TEXTES_ACCORDS = 'qv-2026-11-17';

export const TEXTES_SUIVI_QV = {
  /** The question about following her projects. */
  annonce: {
    titre: fr('Ton projet dans Quorvel'),
    paragraphe1: fr(
      "Tu es connecté avec ton compte Quorvel. Pour que tu suives ton projet là-bas, Zembrio y envoie : le titre de ton projet, où tu en es (la part de ton plan déjà remplie), l'offre et le partenaire que tu choisis, et le jour où tu partages ton PDF.",
    ),
    paragraphe2: fr("Il n'envoie jamais tes vocaux, tes photos ni tes pièces."),
    paragraphe3: fr(
      "Si ton projet est rattaché à l'espace de ton entreprise, tous les membres de cet espace voient ce suivi.",
    ),
    case: fr('Suivre dans Quorvel'),
    note: fr("tu peux l'arrêter à tout moment dans Profil › Réglages."),
    bouton: fr('Continuer'),
  },
  /** The question about a copy of her plan. */
  copiePdf: {
    titre: fr('Mettre ton plan dans Quorvel ?'),
    paragraphe1: fr(
      'Zembrio peut mettre une copie du PDF de ton plan dans tes documents Quorvel, et la mettre à jour quand ton plan change. Tu pourras la télécharger et la partager avec une banque ou une plateforme de financement.',
    ),
    paragraphe2: fr(
      'Ce PDF contient tes chiffres : ventes, dépenses, prêt demandé, crédits en cours.',
    ),
    paragraphe3: fr(
      "Si ton projet est rattaché à l'espace de ton entreprise, tous les membres de cet espace pourront le voir et l'imprimer.",
    ),
    paragraphe4: fr(
      "Le PDF passe par notre serveur, qui l'efface dès que Quorvel l'a reçu. Pour retirer une copie déjà envoyée, efface-la dans Quorvel.",
    ),
    boutonOui: fr('Oui, mettre mon plan'),
    boutonNon: fr('Non merci'),
    note: fr("tu pourras changer d'avis dans Profil › Réglages."),
  },
  /** The same two choices among the settings. */
  reglages: {
    section: fr('Quorvel'),
    suivreTitre: fr('Suivre dans Quorvel'),
    suivreAide: fr(
      'Le titre de ton projet, où tu en es, l’offre choisie et le jour où tu partages ton PDF. Jamais tes vocaux, tes photos ni tes pièces.',
    ),
    copieTitre: fr('Mettre une copie de mon plan dans Quorvel'),
    copieAide: fr(
      'Le PDF de ton plan, mis à jour quand il change. Il contient tes chiffres. Pour retirer une copie déjà envoyée, efface-la dans Quorvel.',
    ),
    copieCoupee: fr('Active d’abord « Suivre dans Quorvel ».'),
  },
  /** What the settings add to what the phone keeps. */
  garde: {
    suivi: fr(
      'Si tu suis ton projet dans Quorvel, son titre, où tu en es, l’offre choisie et le jour où tu partages ton PDF y sont envoyés.',
    ),
    copie: fr('Une copie du PDF de ton plan y est aussi mise.'),
  },
  feuille: {
    fermer: fr('Fermer'),
    coche: fr('Coché'),
    pasCoche: fr('Pas coché'),
  },
} as const;
