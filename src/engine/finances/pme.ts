import {
  type AnneePme,
  besoinTotal as besoinTotalDe,
  calculerComptes,
  type ChocsPme,
  type ComptesPme,
  type EntreesPme,
  partApport,
  ressources,
} from './comptesPme';
import { ecartAuCent } from '../formulas/ecartAuCent';
import { type EcheancePret, echeancier } from './pret';

export interface IndicateursPme {
  readonly dscrMin: number | null;
  readonly dscrMoyen: number | null;
  readonly apportPart: number;
  readonly couvertureGaranties: number | null;
  readonly pointMortVentesMois: number | null;
  readonly delaiRecuperationAns: number | null;
  readonly tresorerieMin: number | null;
}

export type CleScenario =
  'base' | 'ventes_moins_20' | 'couts_plus_15' | 'franc_moins_20' | 'retard_3_mois';

export interface ScenarioStress {
  readonly cle: CleScenario;
  readonly libelle: string;
  readonly dscrMin: number | null;
  readonly tresorerieMin: number | null;
}

/** What the model says when all goes as planned. */
export interface AnalyseCommePrevu extends ComptesPme {
  readonly echeancier: readonly EcheancePret[];
  readonly besoinTotal: number;
  /** Negative when money is missing. */
  readonly ecartFinancement: number;
  readonly indicateurs: IndicateursPme;
  readonly pretIncomplet: boolean;
}

export interface AnalysePme extends AnalyseCommePrevu {
  readonly scenarios: readonly ScenarioStress[];
}

const COUPS_DURS: readonly {
  readonly cle: CleScenario;
  readonly libelle: string;
  /** For a business at work, when it is not the same: it has no start to put off. */
  readonly libelleEnActivite?: string;
  readonly chocs: ChocsPme;
}[] = [
  { cle: 'ventes_moins_20', libelle: 'Ventes 20 % plus basses', chocs: { ventes: -0.2 } },
  { cle: 'couts_plus_15', libelle: 'Achats et dépenses 15 % plus chers', chocs: { couts: 0.15 } },
  { cle: 'franc_moins_20', libelle: 'Le franc perd 20 % face au dollar', chocs: { franc: 0.2 } },
  {
    cle: 'retard_3_mois',
    libelle: 'Démarrage 3 mois plus tard',
    libelleEnActivite: 'Aucune vente pendant 3 mois',
    chocs: { retard: 3 },
  },
];

export function analyserPme(entrees: EntreesPme): AnalysePme {
  const commePrevu = analyserCommePrevu(entrees);
  const { dscrMin, tresorerieMin } = commePrevu.indicateurs;
  const enActivite = entrees.delaiDemarrageMois === 0;
  return {
    ...commePrevu,
    scenarios: [
      { cle: 'base', libelle: 'Comme prévu', dscrMin, tresorerieMin },
      ...COUPS_DURS.map(({ cle, libelle, libelleEnActivite = libelle, chocs }) => {
        const comptes = calculerComptes(entrees, chocs, commePrevu.echeancier, commePrevu);
        return {
          cle,
          libelle: enActivite ? libelleEnActivite : libelle,
          dscrMin: minimum(dscrConnus(comptes)),
          tresorerieMin: tresorerieMinimum(comptes),
        };
      }),
    ],
  };
}

/**
 * The analysis without its stress cases, which cost four times as much as the rest. `prevus` are the
 * accounts of the plan itself, when `entrees` are its variant.
 */
export function analyserCommePrevu(
  entrees: EntreesPme,
  prevus?: Pick<ComptesPme, 'annees' | 'besoinFondsRoulement'>,
): AnalyseCommePrevu {
  const pretIncomplet = entrees.pretIncomplet === true;
  const echeances = pretIncomplet ? [] : echeancier(entrees.pret);
  const comptes = calculerComptes(entrees, {}, echeances, prevus);
  const { apport, pret } = entrees;
  // What is there already earns together with what she buys, and is paid back with it.
  const besoinActivite = besoinTotalDe(entrees, comptes.besoinFondsRoulement);
  const besoinTotal = entrees.aPayer ?? besoinActivite;
  const dscr = dscrConnus(comptes);
  const garanties = somme(entrees.garanties.map((g) => g.valeur * g.tauxRetenu));
  return {
    ...comptes,
    echeancier: echeances,
    besoinTotal,
    ecartFinancement: ecartAuCent(ressources(entrees), besoinTotal),
    indicateurs: {
      dscrMin: minimum(dscr),
      dscrMoyen: dscr.length > 0 ? somme(dscr) / dscr.length : null,
      apportPart: partApport(apport, besoinTotal),
      couvertureGaranties: pret.montant > 0 ? garanties / pret.montant : null,
      pointMortVentesMois: ventesAuPointMort(entrees),
      delaiRecuperationAns: pretIncomplet
        ? null
        : delaiRecuperation(comptes.annees, besoinActivite),
      tresorerieMin: tresorerieMinimum(comptes),
    },
    pretIncomplet,
  };
}

/** The monthly sales whose margin pays the fixed spending; null when a sale leaves no margin. */
export function ventesAuPointMort({
  ventesMois,
  achatsMois,
  depensesFixesMois,
}: Pick<EntreesPme, 'ventesMois' | 'achatsMois' | 'depensesFixesMois'>): number | null {
  const marge = ventesMois > 0 ? 1 - achatsMois / ventesMois : 0;
  return marge > 0 ? depensesFixesMois / marge : null;
}

/** Years until the cash earned covers the need; the last one is counted in part. */
function delaiRecuperation(annees: readonly AnneePme[], besoin: number): number | null {
  let cumul = 0;
  for (const { annee, resultatNet, amortissements } of annees) {
    const gagne = resultatNet + amortissements;
    if (gagne > 0 && cumul + gagne >= besoin) {
      return annee - 1 + (besoin - cumul) / gagne;
    }
    cumul += gagne;
  }
  return null;
}

function dscrConnus({ annees }: ComptesPme): readonly number[] {
  return annees.flatMap(({ dscr }) => (dscr === null ? [] : [dscr]));
}

function tresorerieMinimum({ tresorerie }: ComptesPme): number | null {
  return minimum(tresorerie.map(({ solde }) => solde));
}

function minimum(valeurs: readonly number[]): number | null {
  return valeurs.length > 0 ? Math.min(...valeurs) : null;
}

function somme(valeurs: readonly number[]): number {
  return valeurs.reduce((total, valeur) => total + valeur, 0);
}
