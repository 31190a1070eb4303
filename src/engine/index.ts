/**
 * The engine's one entry. The catalogue, the level tracking and the plan's wording are imported from
 * their own modules.
 */
export * from './formule';
export * from './niveaux';
export * from './normaliser';
export * from './format';
export * from './calculer';
export * from './remplir';
export * from './entretien';
export * from './alertes';
export * from './chiffres';
export * from './recherche';
export * from './pret';
export * from './pme';
export * from './programme';
export * from './entreesPme';
export * from './grilleCredit';
export * from './extraction';
export * from './offres';
export * from './orientation';
export * from './dossierOffre';
export * from './cinqC';
export * from './rentabilite';
export * from './valorisation';
export * from './importChiffres';
export * from './plan';
export * from './manquants';
export * from './sections';
export * from './planFinancement';
export * from './piecesDuPlan';
export * from './reglesPieces';
export * from './lecturePieces';
