import * as moteur from './index';

test.each([
  ['formulas', 'evaluer vrai variablesDe'],
  ['formats', 'texte nombreLisible usd versCdf cdf usdCdf pourcent dateLisible mois'],
  ['filled texts', 'remplir remplirPhrases formaterValeur libelleOption nomSeul'],
  ['levels', 'estNiveau niveauMinimumOffre proposerNiveau montantPourNiveau normaliserModele'],
  ['figures', 'calculer hypothesesTypiques num chiffresCles tableauMensuel projection3Ans'],
  ['interview', 'estRepondue conditionVraie etatEntretien valeurProposee texteQuestion alertes'],
  ['search', 'rechercherMetier'],
  ['loan', 'resoudreConditionsPret pretDepuisConditions echeancier echeanceMensuelle'],
  ['five-year model', 'analyserPme besoinFondsRoulement'],
  [
    'programmes',
    'questionsProgramme cleExtraction environnementProgramme valeursEcartees etatProgramme alertesProgramme',
  ],
  ['credit grid', 'entreesPme indicateursCredit evaluerGrille champsExtractionIA'],
  [
    'offers',
    'montantOffreUsd texteMontantOffre avecRemboursement parcoursFinancement parcoursNiveau programmeOffre blocageNiveau questionsPourMonter orienter genererDossierOffre',
  ],
  ['five Cs', 'evaluerCinqC'],
  [
    'profitability',
    'van changementsDeSigne analyserTri fluxProjet pointMort indicateursRentabilite appliquer sensibilite',
  ],
  [
    'value',
    'valoriserDcf sensibiliteDcf valoriserMultiples assemblerValorisation structureOperation',
  ],
  [
    'real figures',
    'lireCsvChiffres decouperCsv lireTableauChiffres lireMontant estMontantAmbigu contenuNormalise exercicesReels',
  ],
  [
    'plan',
    'genererPlan confirmeePar sectionsDuPlan planFinancementDe manquantsDuPlan piecesDuPlan',
  ],
  [
    'documents',
    'refPiece idDeRef piecesCochees justifications phraseJustifiePar empreinteCourte estVenteParJourUsd proposerPieces',
  ],
  [
    'readings',
    'estNatureLecture estNatureOperations operationsDeReponse valeursDocument dateEcrite resumerOperations phrasesResume ventesParJourUsd montantEnDevise',
  ],
])('the engine’s entry offers its %s', (_, operations) => {
  expect(operations.split(' ').filter((nom) => !(nom in moteur))).toEqual([]);
});
