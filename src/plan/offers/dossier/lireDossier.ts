/** What the dossier of an offer comes to, for the screen that shows it. */
import type { Langue } from '../../../data/schema';
import type { Offre } from '../../../data/schema-offre';
import type { ScenarioStress } from '../../../engine/finances/pme';
import { pourcent, usd } from '../../../engine/formulas/format';
import type { AlerteCoherence } from '../../../engine/interview/alertes';
import { niveauMinimumOffre, type Niveau } from '../../../engine/interview/niveaux';
import type { Raison } from '../../../engine/offers/jugementOffre';
import { blocageNiveau } from '../../../engine/offers/offres';
import type { DossierPme } from '../../../engine/plan/dossierOffre';
import { bandeauPretHypothese, pretARaconter, type Marque } from '../../../engine/plan/motsPlan';
import { etapesOffre, resteAFaire, type EtapeOffre } from '../../etapesOffre';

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

export interface DossierLu {
  readonly chiffres: readonly ChiffreCle[];
  readonly avisPret: AvisPret | null;
  /** What the repayment becomes when things go worse; none as long as it is not known. */
  readonly scenarios: readonly ScenarioStress[];
  readonly blocages: readonly Raison[];
  /** The plan that the offer asks for, when hers is not as full yet. */
  readonly niveauDemande: Niveau | null;
  readonly alertes: readonly AlerteCoherence[];
  readonly etapes: readonly EtapeOffre[];
  /** The same in one sentence. */
  readonly reste: string;
}

export function lireDossier(
  dossier: DossierPme,
  offre: Offre,
  niveau: Niveau,
  langue: Langue,
): DossierLu {
  const { finance, grille, pieces, pret, questionsRestantes } = dossier;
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
    scenarios:
      rembourse && pret.statut !== 'a_raconter'
        ? finance.scenarios.filter(({ cle }) => cle !== 'base')
        : [],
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

function chiffresDuPret({ finance, pret }: DossierPme): readonly ChiffreCle[] {
  // During a grace period she pays the interest alone.
  const echeance = finance.echeancier.find(({ principal }) => principal > 0)?.echeance;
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

function avisPret({ pret }: DossierPme): AvisPret | null {
  if (pret.statut === 'hypothese_offre') {
    return { marque: 'hypothese', texte: bandeauPretHypothese(pret) };
  }
  if (pret.statut !== 'a_raconter') return null;
  const { titre, manquants } = pretARaconter(pret);
  return { marque: 'araconter', texte: titre, lignes: manquants };
}
