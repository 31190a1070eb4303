/** What she is told when her voice did not get through. */
export const SANS_MICRO = 'Sans le micro, tu peux écrire ta réponse.';
export const SANS_SON = "Le micro n'a rien enregistré. Essaie encore, ou écris ta réponse.";
export const DICTEE_SANS_RESEAU = "Pas de réseau pour l'instant : écris ta réponse.";
export const VOCAL_SANS_RESEAU =
  "Pas de réseau pour l'instant. Ton vocal est gardé : on l'écrira dès que le réseau revient, et tu pourras vérifier le texte. Tu peux aussi écrire ta réponse.";
