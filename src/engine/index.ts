/**
 * The engine's one entry. The catalogue, the level tracking and the plan's wording are imported from
 * their own modules.
 */
export * from './formulas/formule';
export { ErreurFormule, FONCTIONS } from './formulas/analyseur';
export * from './interview/niveaux';
export * from './interview/normaliser';
export * from './formulas/format';
export * from './formulas/calculer';
export * from './formulas/remplir';
export { formaterValeur, libelleOption, type ContexteRemplissage } from './formulas/formaterValeur';
export { nomSeul } from './formulas/nomSeul';
export * from './interview/entretien';
export * from './interview/alertes';
export * from './finances/chiffres';
export * from './interview/recherche';
export * from './finances/pret';
export * from './finances/pme';
export {
  besoinFondsRoulement,
  type AnneePme,
  type ChocsPme,
  type DelaisPme,
  type EntreesPme,
  type GarantiePme,
  type MoisTresorerie,
} from './finances/comptesPme';
export * from './interview/programme';
export { environnementProgramme, valeursEcartees } from './interview/environnementProgramme';
export {
  cleExtraction,
  questionsProgramme,
  type PaireQuestion,
  type Programme,
  type RegleBlocage,
} from './interview/questionsProgramme';
export * from './finances/entreesPme';
export * from './finances/grilleCredit';
export * from './interview/extraction';
export * from './offers/offres';
export type * from '../data/schema-offre';
export { questionsPourMonter, type QuestionsRestantes } from './interview/etatNiveau';
export { montantOffreUsd, texteMontantOffre } from './interview/montantOffre';
export { parcoursFinancement, parcoursNiveau, programmeOffre } from './interview/parcours';
export * from './offers/orientation';
export * from './plan/dossierOffre';
export * from './finances/cinqC';
export {
  type CapaciteRemboursement,
  type VerdictCapacite,
  type VerdictOffre,
} from './finances/capaciteRemboursement';
export * from './finances/rentabilite';
export {
  analyserTri,
  changementsDeSigne,
  fluxProjet,
  van,
  type ResultatTri,
  type StatutTri,
} from './finances/flux';
export {
  appliquer,
  sensibilite,
  VARIABLES_SENSIBILITE,
  type LigneSensibilite,
  type VariableSensibilite,
} from './finances/sensibilite';
export * from './finances/valorisation';
export {
  sensibiliteDcf,
  valoriserDcf,
  type AvertissementValorisation,
  type Bornes,
  type CasDcf,
  type HypothesesDcf,
  type SensibiliteDcf,
  type ValorisationDcf,
} from './finances/dcf';
export {
  structureOperation,
  type DonneesOperation,
  type EmploiFonds,
  type StructureOperation,
  type TypeOperation,
} from './finances/operation';
export * from './finances/importChiffres';
export { decouperCsv } from './finances/csv';
export { exercicesReels, type ExerciceReel } from './finances/exercicesReels';
export { estMontantAmbigu, lireMontant } from './formulas/montantEcrit';
export {
  RUBRIQUES_IMPORT,
  type LigneChiffres,
  type RubriqueImport,
} from './finances/rubriquesImport';
export * from './plan/plan';
export { type SectionPlan } from './plan/corpsDuPlan';
export { type DocumentDataRoom } from './plan/planInvestisseur';
export { type DemandePlan } from './plan/sujetPlan';
export * from './interview/manquants';
export { confirmeePar } from './interview/confirmation';
export * from './plan/sections';
export * from './plan/planFinancement';
export * from './plan/piecesDuPlan';
export * from './papers/reglesPieces';
export {
  estVenteParJourUsd,
  proposerPieces,
  PROPOSITIONS_PIECES,
  THEMES_PROPOSES,
  VARIABLES_VENTES,
  type PropositionPiece,
  type ThemePropose,
} from './papers/propositionsPieces';
export * from './papers/lecturePieces';
export {
  CHAMPS_LECTURE,
  estNatureLecture,
  estNatureOperations,
  NATURES_LECTURE,
  NATURES_OPERATIONS,
  type ChampLecture,
  type NatureLecture,
} from './papers/champsLecture';
export { dateEcrite, type DateEcrite } from './formulas/dateEcrite';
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
} from './papers/resumeOperations';
