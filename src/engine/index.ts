/**
 * The engine's one entry. The catalogue, the level tracking and the plan's wording are imported from
 * their own modules.
 */
export * from './formule';
export { ErreurFormule, FONCTIONS } from './analyseur';
export * from './niveaux';
export * from './normaliser';
export * from './format';
export * from './calculer';
export * from './remplir';
export { formaterValeur, libelleOption, type ContexteRemplissage } from './formaterValeur';
export { nomSeul } from './nomSeul';
export * from './entretien';
export * from './alertes';
export * from './chiffres';
export * from './recherche';
export * from './pret';
export * from './pme';
export {
  besoinFondsRoulement,
  type AnneePme,
  type ChocsPme,
  type DelaisPme,
  type EntreesPme,
  type GarantiePme,
  type MoisTresorerie,
} from './comptesPme';
export * from './programme';
export { environnementProgramme, valeursEcartees } from './environnementProgramme';
export {
  cleExtraction,
  questionsProgramme,
  type PaireQuestion,
  type Programme,
  type RegleBlocage,
} from './questionsProgramme';
export * from './entreesPme';
export * from './grilleCredit';
export * from './extraction';
export * from './offres';
export type * from '../data/schema-offre';
export { questionsPourMonter, type QuestionsRestantes } from './etatNiveau';
export { montantOffreUsd, texteMontantOffre } from './montantOffre';
export { parcoursFinancement, parcoursNiveau, programmeOffre } from './parcours';
export * from './orientation';
export * from './dossierOffre';
export * from './cinqC';
export {
  type CapaciteRemboursement,
  type VerdictCapacite,
  type VerdictOffre,
} from './capaciteRemboursement';
export * from './rentabilite';
export {
  analyserTri,
  changementsDeSigne,
  fluxProjet,
  van,
  type ResultatTri,
  type StatutTri,
} from './flux';
export {
  appliquer,
  sensibilite,
  VARIABLES_SENSIBILITE,
  type LigneSensibilite,
  type VariableSensibilite,
} from './sensibilite';
export * from './valorisation';
export {
  sensibiliteDcf,
  valoriserDcf,
  type AvertissementValorisation,
  type Bornes,
  type CasDcf,
  type HypothesesDcf,
  type SensibiliteDcf,
  type ValorisationDcf,
} from './dcf';
export {
  structureOperation,
  type DonneesOperation,
  type EmploiFonds,
  type StructureOperation,
  type TypeOperation,
} from './operation';
export * from './importChiffres';
export { decouperCsv } from './csv';
export { exercicesReels, type ExerciceReel } from './exercicesReels';
export { estMontantAmbigu, lireMontant } from './montantEcrit';
export { RUBRIQUES_IMPORT, type LigneChiffres, type RubriqueImport } from './rubriquesImport';
export * from './plan';
export { type SectionPlan } from './corpsDuPlan';
export { type DocumentDataRoom } from './planInvestisseur';
export { type DemandePlan } from './sujetPlan';
export * from './manquants';
export { confirmeePar } from './confirmation';
export * from './sections';
export * from './planFinancement';
export * from './piecesDuPlan';
export * from './reglesPieces';
export {
  estVenteParJourUsd,
  proposerPieces,
  PROPOSITIONS_PIECES,
  THEMES_PROPOSES,
  VARIABLES_VENTES,
  type PropositionPiece,
  type ThemePropose,
} from './propositionsPieces';
export * from './lecturePieces';
export {
  CHAMPS_LECTURE,
  estNatureLecture,
  estNatureOperations,
  NATURES_LECTURE,
  NATURES_OPERATIONS,
  type ChampLecture,
  type NatureLecture,
} from './champsLecture';
export { dateEcrite, type DateEcrite } from './dateEcrite';
export {
  ETIQUETTE_LECTURE,
  montantEnDevise,
  phrasesResume,
  resumerOperations,
  ventesParJourUsd,
  type OperationEcrite,
  type ResumeDevise,
  type ResumeOperations,
  type VentesParJour,
} from './resumeOperations';
