/** The paths of the app's screens. Notifications carry one as their link. */
export const ROUTES = {
  accueil: '/(onglets)/(accueil)',
  financements: '/(onglets)/financements',
  alertes: '/(onglets)/alertes',
  moi: '/(onglets)/moi',
  profil: '/(onglets)/moi/profil',
  compte: '/(onglets)/moi/compte',
  reglages: '/(onglets)/moi/reglages',
  reglagesLangue: '/(onglets)/moi/reglages/langue',
  reglagesVoix: '/(onglets)/moi/reglages/voix',
  reglagesTexte: '/(onglets)/moi/reglages/texte',
  reglagesRegion: '/(onglets)/moi/reglages/region',
  reglagesDonnees: '/(onglets)/moi/reglages/donnees',
  reglagesServeur: '/(onglets)/moi/reglages/serveur',
  reglagesAPropos: '/(onglets)/moi/reglages/a-propos',
  connexion: '/connexion',
  metier: '/metier',
  entretien: '/entretien',
  document: '/document',
  pieces: '/pieces',
  dossierOffre: '/dossier-offre',
  niveau: '/niveau',
  importChiffres: '/import-chiffres',
  admin: '/admin',
  adminOffres: '/admin/offres',
  adminModeles: '/admin/modeles',
  adminMesures: '/admin/mesures',
  adminPrompts: '/admin/prompts',
  adminPartenaires: '/admin/partenaires',
} as const;

/** The interview, at one of its questions. */
export function routeQuestion(id: string): string {
  return `${ROUTES.entretien}?question=${encodeURIComponent(id)}`;
}

/** The interview, at all her answers. */
export const ROUTE_REPONSES = `${ROUTES.entretien}?revoir=tout`;

/** The climb to a plan level, or to the next one. */
export function routeMonter(vers?: number): string {
  return `${ROUTES.niveau}?etape=monter${vers ? `&vers=${vers}` : ''}`;
}
