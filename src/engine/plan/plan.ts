/** The plan of a level: everything that its screen shows and its document prints. */
import type { RisqueType } from '../../data/schema';
import { chiffresDuPlan, type ChiffresDuPlan } from './chiffresDuPlan';
import type { EvaluationCinqC } from '../finances/cinqC';
import { corpsDuPlan, type CorpsPlan } from './corpsDuPlan';
import { evaluerGrille, type EvaluationGrille } from '../finances/grilleCredit';
import type { ExerciceReel } from '../finances/exercicesReels';
import type { ManqueReel } from '../finances/manquesReels';
import { planFinancementDe, type PlanFinancement } from './planFinancement';
import {
  blocsInvestisseur,
  variablesInvestisseur,
  type BlocsInvestisseur,
} from './planInvestisseur';
import type { AnalysePme } from '../finances/pme';
import type { ConditionsPret } from '../finances/pret';
import { reelsDuPlan } from './reelsDuPlan';
import { sensibilite, type LigneSensibilite } from '../finances/sensibilite';
import type { Rentabilite } from '../finances/rentabilite';
import type { Environnement } from '../formulas/reponses';
import { sujetDuPlan, type DemandePlan, type SujetPlan } from './sujetPlan';
import { tableauxNiveau2, type TableauxNiveau2 } from './tableauxNiveau2';

/**
 * The env is the one that the texts were filled with. At level 4 it holds more than the env of the
 * figures, so a reader who wants to explain a sentence must look here.
 */
interface PlanCommun extends CorpsPlan {
  readonly pret: ConditionsPret;
  readonly env: Environnement;
  readonly cinqC: EvaluationCinqC;
}

export interface PlanNiveau1 extends PlanCommun {
  readonly niveau: 1;
}

/** From level 2 on. */
interface BlocsFinancement {
  readonly planFinancement: PlanFinancement;
  readonly risques: readonly RisqueType[];
}

export interface PlanNiveau2 extends PlanCommun, TableauxNiveau2, BlocsFinancement {
  readonly niveau: 2;
}

interface BlocsBancaires extends BlocsFinancement {
  readonly finance: AnalysePme;
  /** Null without an offer. */
  readonly grille: EvaluationGrille | null;
  readonly rentabilite: Rentabilite;
  readonly sensibilite: readonly LigneSensibilite[];
}

export interface PlanNiveau3 extends PlanCommun, BlocsBancaires {
  readonly niveau: 3;
}

export interface PlanNiveau4 extends PlanCommun, BlocsBancaires, BlocsInvestisseur {
  readonly niveau: 4;
  /**
   * This is import only when the real figures yielded a monthly profit. Imported lines that could
   * not serve leave it at modele, and manquesReels then gives the reasons.
   */
  readonly sourceChiffres: 'import' | 'modele';
  /** The years of real figures, those that could not serve included. */
  readonly historique: readonly ExerciceReel[];
  /** Why none of them could serve. */
  readonly manquesReels: readonly ManqueReel[];
}

/**
 * The literal niveau tells the four shapes apart, so a check on it gives access to the fields of
 * that level.
 */
export type Plan = PlanNiveau1 | PlanNiveau2 | PlanNiveau3 | PlanNiveau4;

/** Each level adds to the one below, but for the monthly tables, which the five-year model replaces. */
export function genererPlan(demande: DemandePlan): Plan {
  const { modele, niveau, chiffresReels } = demande;
  // Real figures are passed on for level 4 alone. At a lower level an import that is present in
  // the request changes nothing.
  const reels = reelsDuPlan(niveau === 4 ? chiffresReels?.lignes : undefined);
  // The order matters: the subject takes in the real figures, and the computed figures start from
  // the subject.
  const sujet = sujetDuPlan(demande, reels);
  const chiffres = chiffresDuPlan(sujet);
  // The env is a parameter because level 4 enriches it before the texts are written. The five Cs
  // are taken as already computed and do not see those additions.
  const commun = (env: Environnement): PlanCommun => ({
    ...corpsDuPlan(sujet, env),
    pret: sujet.argent.pret,
    env,
    cinqC: chiffres.cinqC,
  });
  // Each case returns and nothing follows the switch, so a new level needs a case of its own here.
  switch (niveau) {
    case 1:
      return { niveau, ...commun(chiffres.env) };
    case 2:
      return {
        niveau,
        ...commun(chiffres.env),
        ...tableauxNiveau2(modele, chiffres),
        ...blocsFinancement(sujet, chiffres),
      };
    case 3:
      return { niveau, ...commun(chiffres.env), ...blocsBancaires(sujet, chiffres) };
    case 4: {
      const investisseur = blocsInvestisseur(sujet, chiffres);
      // The investor variables are spread last and win over a figure of the same name. Both the
      // texts and the bank blocks receive this merged env; passing chiffres unchanged to either
      // would let them miss these values.
      const env = { ...chiffres.env, ...variablesInvestisseur(investisseur) };
      return {
        niveau,
        ...commun(env),
        ...blocsBancaires(sujet, { ...chiffres, env }),
        ...investisseur,
        sourceChiffres: reels.beneficeMois === null ? 'modele' : 'import',
        historique: reels.historique,
        manquesReels: reels.manques,
      };
    }
  }
}

function blocsFinancement(
  { modele, niveau, offre }: SujetPlan,
  { env, finance, entrees }: ChiffresDuPlan,
): BlocsFinancement {
  // The level goes along because the needs are split differently from level 3 on, where working
  // capital takes the place of the starting reserve.
  return {
    planFinancement: planFinancementDe(env, niveau, finance, entrees, offre),
    risques: modele.risques_types,
  };
}

function blocsBancaires(sujet: SujetPlan, chiffres: ChiffresDuPlan): BlocsBancaires {
  // The grid receives the finance analysis next to the env, since the env may hold a rounded copy
  // of a ratio that a threshold must judge exactly.
  const { env, finance, entrees, rentabilite, tauxActualisation } = chiffres;
  return {
    finance,
    grille: sujet.offre ? evaluerGrille(sujet.programme, env, finance) : null,
    rentabilite,
    sensibilite: sensibilite(entrees, tauxActualisation.valeur),
    ...blocsFinancement(sujet, chiffres),
  };
}
