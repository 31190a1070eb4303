/** Cells that several blocks of a bank plan write alike. */
import type { ChiffresCles } from '../engine/finances/chiffres';
import { nombreLisible, pourcent } from '../engine/formulas/format';
import { marquePret, MOT_MARQUE, type Marque } from '../engine/plan/motsPlan';
import type { ConditionsPret } from '../engine/finances/pret';
import type { PointMort } from '../engine/finances/rentabilite';
import { ecrireMontant, type ValeurCellule } from './tableau';

export const MANQUANT: ValeurCellule = { t: MOT_MARQUE.araconter, classe: 'manque' };

/** How a project stands on a criterion of a credit grid. */
export const MOT_STATUT = {
  ok: 'Conforme',
  alerte: 'À surveiller',
  insuffisant: 'Insuffisant',
  inconnu: 'Non renseigné',
} as const;

export const CSS_STATUTS = `
.ok { color: #0A5C47; }
.alerte { color: #8A4A0B; }
.insuffisant, td.negatif { color: #B42318; }
`;

/** The mark of every figure that rests on the loan, when the loan itself rests on an offer's terms. */
export function marqueHypothese(pret: ConditionsPret): Marque | null {
  return marquePret(pret) === 'hypothese' ? 'hypothese' : null;
}

export function celluleMontant(montant: number | null, m: Marque | null = null): ValeurCellule {
  return montant !== null && Number.isFinite(montant) ? { t: ecrireMontant(montant), m } : MANQUANT;
}

export function celluleDscr(
  dscr: number | null,
  pret: ConditionsPret,
  m = marqueHypothese(pret),
): ValeurCellule {
  return dscr === null ? sansValeur(pret) : { t: nombreLisible(dscr, 2), m };
}

/** The share of the loan that the guarantees cover. */
export function celluleCouverture(part: number | null, pret: ConditionsPret): ValeurCellule {
  return part === null ? sansValeur(pret) : cellulePart(part);
}

/** Without a loan, or in a year after its end, nothing is left to tell. */
function sansValeur({ statut }: ConditionsPret): ValeurCellule {
  if (statut === 'sans_pret') return 'sans objet (pas de prêt)';
  return statut === 'a_raconter' ? MANQUANT : 'sans objet';
}

export function cellulePart(part: number | null): ValeurCellule {
  return part !== null && Number.isFinite(part) ? pourcent(part) : MANQUANT;
}

/** The monthly sales that pay the fixed spending; no amount of them does when a sale brings a loss. */
export function cellulePointMort(
  { ventesMois }: Pick<PointMort, 'ventesMois'>,
  chiffres: Pick<ChiffresCles, 'ventesMois' | 'achatsMois'>,
): ValeurCellule {
  if (ventesMois !== null) return ecrireMontant(ventesMois);
  return chiffres.ventesMois > 0 && chiffres.achatsMois >= chiffres.ventesMois
    ? { t: 'non atteint : les achats dépassent les ventes', classe: 'insuffisant' }
    : MANQUANT;
}
