/** The financing dossier for one offer: what its screen shows and its document prints. */
import type { Langue, Modele, RegleCoherence } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { PieceExigeeSocle, Socle } from '../../data/schema-socle';
import type { AlerteCoherence } from '../interview/alertes';
import { chiffresDuPlan } from './chiffresDuPlan';
import { evaluerGrille, type EvaluationGrille } from '../finances/grilleCredit';
import { restantesPourOffre } from '../interview/entretien';
import { parcoursComplet, parcoursNiveau, programmeOffre } from '../interview/parcours';
import { mois } from '../formulas/format';
import { nombreConnu } from '../formulas/nombreConnu';
import { raisonsDesCriteres, type Raison } from '../offers/jugementOffre';
import { estDemandee } from './piecesDuPlan';
import { blocsInvestisseur, variablesInvestisseur } from './planInvestisseur';
import { contexteDesSections, remplirSection, type SectionPlan } from './corpsDuPlan';
import type { AnalysePme } from '../finances/pme';
import { avecRemboursement, type ConditionsPret } from '../finances/pret';
import { alertesProgramme, questionsRestantesDe, type Blocage } from '../interview/programme';
import { questionQuiCompte } from '../interview/questionsARevoir';
import { questionsProgramme, type Programme } from '../interview/questionsProgramme';
import { piecesCochees, type Piece, type PieceCochee } from '../papers/reglesPieces';
import { reelsDuPlan } from './reelsDuPlan';
import { estSansObjet } from './sansObjet';
import type { Environnement, Params, Reponses } from '../formulas/reponses';
import { sujetDuPlan, type DemandePlan } from './sujetPlan';

export interface DossierPme {
  readonly programme: Programme;
  readonly env: Environnement;
  readonly finance: AnalysePme;
  readonly pret: ConditionsPret;
  readonly grille: EvaluationGrille;
  readonly sections: readonly Omit<SectionPlan, 'source'>[];
  /** Why the offer is no longer for her: her answers may have changed since she chose it. */
  readonly raisons: readonly Raison[];
  /** The offer's rules that the project fails. */
  readonly blocages: readonly Blocage[];
  readonly alertes: readonly AlerteCoherence[];
  /** As the ranking of the offers counts them. */
  readonly questionsRestantes: number;
  readonly pieces: readonly PieceCochee<PieceExigeeSocle>[];
}

/** Where nothing is repaid, nothing is pledged: her house is not the lender's to ask for. */
const SANS_GARANTIE: Environnement = {
  garanties: [],
  garanties_simples: [],
  valeur_garanties_declaree_usd: 0,
};

/**
 * Figures and facts are the plan's, from all that she told; what is asked, written, checked and joined
 * is the offer's. Real figures are given when the plan stands on them too.
 */
export function genererDossierOffre(
  modele: Modele,
  socle: Socle,
  offre: Offre,
  reponses: Reponses,
  params: Params,
  langue: Langue = 'fr',
  pieces: readonly Piece[] = [],
  chiffresReels?: DemandePlan['chiffresReels'],
): DossierPme {
  const programme = programmeOffre(socle, offre);
  const complet = { ...programme, modules: parcoursComplet(socle, [offre]).modules };
  const { niveau } = programme;
  const sujet = sujetDuPlan(
    { modele, socle, reponses, params, niveau, langue, offre },
    reelsDuPlan(chiffresReels?.lignes),
    complet,
  );
  const { montant, pret } = sujet.argent;
  const chiffres = chiffresDuPlan(sujet);
  const { finance } = chiffres;

  const env: Environnement = {
    ...chiffres.env,
    ...(niveau === 4 && variablesInvestisseur(blocsInvestisseur(sujet, chiffres))),
    montant_sollicite_usd: montant,
    taux_pret_retenu: pret.tauxAnnuel,
    duree_pret_retenue_mois: pret.dureeMois,
  };
  const contexte = contexteDesSections(sujet, env);
  const imprime = avecRemboursement(offre.nature) ? env : { ...env, ...SANS_GARANTIE };
  // What everybody is asked first counts for every offer.
  const { modules } = parcoursNiveau(socle, 1, [offre]);
  const regles = { ...programme, modules, regles_coherence: reglesDeLOffre(modules, complet) };
  return {
    programme,
    env: imprime,
    finance,
    pret,
    grille: evaluerGrille(programme, env, finance),
    sections: programme.sections_zr.map((section) => {
      const { texte, ...reste } = remplirSection(modele, section, contexte);
      // The lender looks for each of its headings: none stands over nothing.
      const vide = () => (estSansObjet(section.gabarit, sujet) ? 'Sans objet.' : 'À raconter.');
      return { cle: section.cle, ...reste, texte: texte || vide() };
    }),
    // Not with the amount of `env`, which may be what is left to find: she has not asked for that.
    raisons: [
      ...raisonsDesCriteres(offre, {
        modele,
        env: sujet.etat.env,
        montant: nombreConnu(sujet.etat.env, 'montant_sollicite_usd'),
        tauxUsdCdf: params.taux_usd_cdf,
        langue,
      }),
      ...raisonDeLaDuree(offre, pret),
    ].map(({ message, question }) => ({
      message,
      question: question && questionQuiCompte(question, { modele, programme, env, reponses }),
    })),
    blocages: sujet.etat.blocages,
    alertes: alertesProgramme(modele, regles, chiffres.env, langue, null, { reponses }),
    questionsRestantes:
      restantesPourOffre(modele, reponses, params) +
      questionsRestantesDe(programme, sujet.etat, reponses),
    pieces: piecesCochees(
      programme.pieces_justificatives.filter((piece) => estDemandee(piece, imprime)),
      pieces,
    ),
  };
}

/** No reason to pass the offer by: she need only say another duration. */
function raisonDeLaDuree(
  offre: Offre,
  { dureeMois, dureeSource }: ConditionsPret,
): readonly Raison[] {
  const { min, max } = offre.conditions_indicatives?.duree_mois ?? {};
  if (dureeMois === null || dureeSource !== 'dit') return [];
  const raison = (duree: string) => ({
    message: `Cette offre se rembourse en ${duree}. Tu as dit ${mois(dureeMois)}.`,
    question: 'q_duree',
  });
  if (max && dureeMois > max) return [raison(`${mois(max)} au plus`)];
  if (min && dureeMois < min) return [raison(`${mois(min)} au moins`)];
  return [];
}

/** A rule about questions that the offer does not ask has nothing to say in its dossier. */
function reglesDeLOffre(
  modules: Programme['modules'],
  complet: Programme,
): readonly RegleCoherence[] {
  const [siennes, toutes] = [{ modules }, complet].map(
    (parcours) => new Set(questionsProgramme(parcours).map(({ question }) => question.id)),
  );
  return complet.regles_coherence.filter(({ questions_concernees }) =>
    questions_concernees.some((id) => siennes?.has(id) || !toutes?.has(id)),
  );
}
