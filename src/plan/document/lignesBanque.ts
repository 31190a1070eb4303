/** What a bank looks at, and what an investor does, in rows. */
import { nombreLisible } from '../../engine/formulas/format';
import type { Valorisation } from '../../engine/finances/valorisation';
import { libelleBase, texteTauxVan, texteTri } from '../../engine/plan/motsPlan';
import type { PlanNiveau3, PlanNiveau4 } from '../../engine/plan/plan';
import type { EcrireMontant } from '../../print/tableau';
import type { LigneTexte } from './Lignes';

/**
 * Both levels carry the loan, the indicators and the profitability that the rows read, so the same
 * builder serves either one.
 */
export type PlanBancaire = PlanNiveau3 | PlanNiveau4;

export function lignesBanque(
  { pret, finance: { indicateurs }, rentabilite }: PlanBancaire,
  ecrire: EcrireMontant,
): readonly LigneTexte[] {
  const { dscrMin, tresorerieMin } = indicateurs;
  const { van, tauxVan, tauxVanStatut, tri, triStatut } = rentabilite;
  const taux = texteTauxVan(tauxVan, tauxVanStatut);
  // The project's value is marked as a hypothesis only when there is a value to qualify: a null
  // van keeps its row, without the mark, even if the rate is assumed.
  return [
    { texte: `Remboursement : ${couverture(dscrMin, pret.statut)}` },
    {
      texte: `Argent en caisse le plus bas la première année : ${ecrire(tresorerieMin)}`,
    },
    {
      texte: `Valeur du projet (${taux.texte}) : ${ecrire(van)}`,
      marque: van !== null && taux.marque === 'hypothese' ? 'hypothese' : undefined,
    },
    { texte: `Rendement du projet : ${texteTri(triStatut, tri).texte}` },
  ];
}

function couverture(dscrMin: number | null, statut: PlanBancaire['pret']['statut']): string {
  // Tested before the general case, or a negative ratio would be printed as a number of times. A
  // ratio of 0.8 goes on to the next line and is shown as it is.
  if (dscrMin !== null && dscrMin < 0) return 'ne couvre pas l’échéance';
  if (dscrMin !== null) return `${nombreLisible(dscrMin, 2)} fois l’échéance au plus bas`;
  // A null ratio has two meanings, and the loan's status tells them apart.
  return statut === 'sans_pret' ? 'rien à rembourser' : 'à raconter';
}

export function ligneFourchette({ fourchette }: Valorisation, ecrire: EcrireMontant): LigneTexte {
  if (!fourchette) {
    return { texte: 'À raconter : il manque des informations pour donner une fourchette.' };
  }
  // The range is always given as an estimate, with the basis it was worked out from.
  const { bas, haut, base } = fourchette;
  return {
    texte: `De ${ecrire(bas)} à ${ecrire(haut)} (${libelleBase(base)})`,
    marque: 'estime',
  };
}
