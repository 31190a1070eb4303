/**
 * The engine's one entry, in this order: formulas, levels, formats, figures, filled texts, interview,
 * search, loan and firm, programmes, offers, credit, profitability, value, imported figures, plan,
 * documents. Should two modules ever offer one name, the first keeps it. The catalogue, the level
 * tracking and the plan's wording are imported from their own modules.
 */
export { ErreurFormule, evaluer, FONCTIONS, variablesDe, VariableInconnue, vrai } from './formule';
export { texte } from './format';
export {
  estNiveau,
  montantPourNiveau,
  niveauMinimumOffre,
  NIVEAUX,
  NOMS_NIVEAU,
  proposerNiveau,
  SEUILS_NIVEAU_USD,
  type Niveau,
  type PropositionNiveau,
} from './niveaux';
export { normaliserModele } from './normaliser';
export { cdf, dateLisible, mois, nombreLisible, pourcent, usd, usdCdf, versCdf } from './format';
export { calculer, num, type Calcul } from './calculer';
export {
  formaterValeur,
  libelleOption,
  nomSeul,
  remplir,
  remplirPhrases,
  type ContexteRemplissage,
} from './remplir';
export {
  conditionVraie,
  estRepondue,
  etatEntretien,
  texteQuestion,
  valeurProposee,
  type EtatEntretien,
} from './entretien';
export { alertes, type AlerteCoherence } from './alertes';
export {
  chiffresCles,
  projection3Ans,
  tableauMensuel,
  type AnneeProjection,
  type ChiffresCles,
  type LigneMensuelle,
} from './chiffres';
export { rechercherMetier } from './recherche';
export { orienter, type OffreOrientee, type OptionsOrientation } from './orientation';
export { genererDossierOffre, type DossierPme } from './dossierOffre';
export {
  CINQ_C,
  evaluerCinqC,
  type CapaciteRemboursement,
  type CritereCinqC,
  type EvaluationCinqC,
} from './cinqC';
export {
  assemblerValorisation,
  sensibiliteDcf,
  structureOperation,
  valoriserDcf,
  valoriserMultiples,
  type StructureOperation,
  type Valorisation,
  type ValorisationDcf,
  type ValorisationMultiple,
} from './valorisation';
export {
  contenuNormalise,
  decouperCsv,
  estMontantAmbigu,
  exercicesReels,
  lireCsvChiffres,
  lireMontant,
  lireTableauChiffres,
  RUBRIQUES_IMPORT,
  type ErreurImport,
  type ExerciceReel,
  type LectureChiffres,
  type LigneChiffres,
  type RubriqueImport,
} from './importChiffres';
export { genererPlan, type DemandePlan, type Plan, type SectionPlan } from './plan';
export { confirmeePar, manquantsDuPlan, type ManquantPlan } from './manquants';
export { sectionsDuPlan } from './sections';
export { planFinancementDe, type PlanFinancement } from './planFinancement';
export { piecesDuPlan } from './piecesDuPlan';
export {
  CHAMPS_LECTURE,
  dateEcrite,
  estNatureLecture,
  estNatureOperations,
  ETIQUETTE_LECTURE,
  montantEnDevise,
  NATURES_LECTURE,
  NATURES_OPERATIONS,
  operationsDeReponse,
  phrasesResume,
  resumerOperations,
  valeursDocument,
  ventesParJourUsd,
  type DateEcrite,
  type NatureLecture,
  type OperationEcrite,
  type OperationLue,
  type ReponseLecture,
  type ResumeOperations,
  type ValeurDocument,
  type VentesParJour,
} from './lecturePieces';
