/** What the dossier of an offer comes to, for the screen that shows it. */
import type { Langue } from '../../../data/schema';
import type { Offre } from '../../../data/schema-offre';
import type { ScenarioStress } from '../../../engine/finances/pme';
import { ecartAuCent } from '../../../engine/formulas/ecartAuCent';
import { nombreConnu } from '../../../engine/formulas/nombreConnu';
import { pourcent, usd } from '../../../engine/formulas/format';
import type { AlerteCoherence } from '../../../engine/interview/alertes';
import { niveauMinimumOffre, type Niveau } from '../../../engine/interview/niveaux';
import type { Raison } from '../../../engine/offers/jugementOffre';
import { blocageNiveau } from '../../../engine/offers/offres';
import type { DossierPme } from '../../../engine/plan/dossierOffre';
import { bandeauPretHypothese, pretARaconter, type Marque } from '../../../engine/plan/motsPlan';
import { etapesOffre, resteAFaire, type EtapeOffre } from '../../etapesOffre';

/**
 * One figure with its label, its value already formatted for display. `marque` is set only when
 * the figure must be shown as less than certain.
 */
export interface ChiffreCle {
  readonly libelle: string;
  readonly valeur: string;
  readonly marque?: Marque;
}

/** How sure the loan's terms are, where that must be said. */
export interface AvisPret {
  readonly marque: Marque;
  readonly texte: string;
  readonly lignes?: readonly string[];
}

/**
 * A scenario reduced to a verdict: the engine's ratio and lowest cash stay behind, and only
 * `tient` is passed on.
 */
export interface CoupDur extends Pick<ScenarioStress, 'cle' | 'libelle'> {
  /** She can still repay, and pay all else. */
  readonly tient: boolean;
}

export interface DossierLu {
  readonly chiffres: readonly ChiffreCle[];
  readonly avisPret: AvisPret | null;
  /** What becomes of her money when things go worse; none as long as the repayment is not known. */
  readonly scenarios: readonly CoupDur[];
  /**
   * In a fixed order: the dossier's reasons, its other blockers, then the level of the plan.
   */
  readonly blocages: readonly Raison[];
  /** The plan that the offer asks for, when hers is not as full yet. */
  readonly niveauDemande: Niveau | null;
  /**
   * Mere advice (`conseil`) is left out, so it counts neither in the steps nor in the closing
   * sentence.
   */
  readonly alertes: readonly AlerteCoherence[];
  readonly etapes: readonly EtapeOffre[];
  /** The same in one sentence. */
  readonly reste: string;
}

/**
 * Everything turns on the loan's status. `sans_pret` gives the figures of money that is not
 * repaid, with no notice and no scenarios. `a_raconter` keeps the loan's figures and a notice of
 * what is missing, but no scenarios, since there is no instalment to test. Any other status gives
 * the scenarios too.
 */
export function lireDossier(
  dossier: DossierPme,
  offre: Offre,
  niveau: Niveau,
  langue: Langue,
): DossierLu {
  const { grille, pieces, pret, questionsRestantes } = dossier;
  // This one result adds the last blocker and also decides `niveauDemande`, so the two cannot
  // disagree.
  const blocageDuNiveau = blocageNiveau(offre, niveau, langue);
  const blocages = [
    ...dossier.raisons,
    ...dossier.blocages,
    ...(blocageDuNiveau ? [blocageDuNiveau] : []),
  ];
  const alertes = dossier.alertes.filter(({ regle }) => regle.niveau !== 'conseil');
  const rembourse = pret.statut !== 'sans_pret';
  return {
    chiffres: rembourse ? chiffresDuPret(dossier) : chiffresSansPret(dossier),
    avisPret: rembourse ? avisPret(dossier) : null,
    scenarios: rembourse && pret.statut !== 'a_raconter' ? coupsDurs(dossier) : [],
    blocages,
    niveauDemande: blocageDuNiveau && niveauMinimumOffre(offre),
    alertes,
    etapes: etapesOffre({
      blocages: blocages.length,
      alertes: alertes.length,
      questionsRestantes,
      criteres: grille.criteres.map(({ statut }) => statut),
      pieces,
    }),
    reste: resteAFaire({
      questionsRestantes,
      documentsManquants: pieces.filter(({ obligatoire, fournie }) => obligatoire && !fournie)
        .length,
      alertes: alertes.length,
    }),
  };
}

/**
 * A scenario holds only if her budget bears the instalment, the repayment ratio is at least 1 and
 * the lowest cash is not negative. The budget is checked once for all: when it is too small, every
 * scenario fails.
 */
function coupsDurs({ finance, env }: DossierPme): readonly CoupDur[] {
  // The heaviest month counts, not the first. With 2 400 at 12 % due in month 24, that is 2 424
  // and not the 24 of interest paid before.
  const echeance = Math.max(...finance.echeancier.map((mois) => mois.echeance));
  const supportable = nombreConnu(env, 'echeance_supportable_usd');
  // An unknown budget is not held against her.
  const tropLourd = supportable !== null && ecartAuCent(supportable, echeance) < 0;
  // The base case is no hard blow, so it is dropped. A missing ratio counts as 1 and missing cash
  // as 0, and both pass.
  return finance.scenarios
    .filter(({ cle }) => cle !== 'base')
    .map(({ cle, libelle, dscrMin, tresorerieMin }) => ({
      cle,
      libelle,
      tient: !tropLourd && (dscrMin ?? 1) >= 1 && ecartAuCent(tresorerieMin ?? 0, 0) >= 0,
    }));
}

/**
 * The first month that repays principal gives the instalment. If no month does, the figure reads
 * `à raconter` and carries no mark, even when the terms are a hypothesis.
 */
function chiffresDuPret({ finance, pret }: DossierPme): readonly ChiffreCle[] {
  // During a grace period she pays the interest alone.
  const echeance = finance.echeancier.find(({ principal }) => principal > 0)?.echeance;
  // Null means that no coverage can be computed, as when no amount is asked for; it shows as a
  // dash, not as 0 %.
  const { couvertureGaranties } = finance.indicateurs;
  return [
    {
      libelle: 'Tu rembourses par mois',
      valeur: echeance === undefined ? 'à raconter' : usd(echeance),
      marque: echeance !== undefined && pret.statut === 'hypothese_offre' ? 'hypothese' : undefined,
    },
    apport(finance),
    {
      libelle: 'Tes garanties couvrent',
      valeur: couvertureGaranties === null ? '—' : pourcent(couvertureGaranties),
    },
  ];
}

/**
 * Used for a grant, and also for a loan of 0. The whole need of the project takes the place of the
 * guarantees.
 */
function chiffresSansPret({ finance }: DossierPme): readonly ChiffreCle[] {
  return [
    { libelle: 'À rembourser', valeur: 'Rien' },
    apport(finance),
    { libelle: 'Argent du projet', valeur: usd(finance.besoinTotal) },
  ];
}

function apport({ indicateurs }: DossierPme['finance']): ChiffreCle {
  return { libelle: 'Tu apportes toi-même', valeur: pourcent(indicateurs.apportPart) };
}

/**
 * Only two statuses call for a notice: terms borrowed from the offer, and terms still to be told,
 * which are then listed line by line. Otherwise it returns null and nothing is drawn.
 */
function avisPret({ pret }: DossierPme): AvisPret | null {
  if (pret.statut === 'hypothese_offre') {
    return { marque: 'hypothese', texte: bandeauPretHypothese(pret) };
  }
  if (pret.statut !== 'a_raconter') return null;
  const { titre, manquants } = pretARaconter(pret);
  return { marque: 'araconter', texte: titre, lignes: manquants };
}
