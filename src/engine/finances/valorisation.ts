/** What an enterprise is worth, by its future cash and by what its sector usually pays. */
import type { MultipleSecteur } from '../../data/schema-socle';
import {
  type AvertissementValorisation,
  type Bornes,
  bornesDe,
  sensibiliteDcf,
  type SensibiliteDcf,
  type ValorisationDcf,
} from './dcf';

/**
 * The median is not used for the overall range, which `assemblerValorisation` builds from `bas`
 * and `haut`.
 */
export interface BornesMultiple extends Bornes {
  readonly median: number;
}

export interface ValorisationMultiple {
  readonly cle: MultipleSecteur['cle'];
  /** The figure that was multiplied. */
  readonly base: number;
  /**
   * Null while the net debt is unknown, except for a multiple of the net profit, which needs no
   * debt.
   */
  readonly valeurFondsPropres: BornesMultiple | null;
  /**
   * Null for a multiple of the net profit, which is not turned back into an enterprise value.
   */
  readonly valeurEntreprise: BornesMultiple | null;
}

export type BaseValorisation = 'fonds_propres' | 'valeur_entreprise';

export type StatutHypothese = 'confirme' | 'hypothese' | 'a_raconter';

export interface HypothesesValorisation {
  readonly taux: StatutHypothese;
  readonly croissanceTerminale: StatutHypothese;
  readonly detteNette: StatutHypothese;
}

export interface Valorisation {
  readonly dcf: ValorisationDcf | null;
  readonly multiples: readonly ValorisationMultiple[];
  readonly sensibiliteDcf: SensibiliteDcf | null;
  readonly fourchette: (Bornes & { readonly base: BaseValorisation }) | null;
  readonly hypothesesConfirmees: boolean;
  readonly hypotheses: HypothesesValorisation | null;
  readonly avertissements: readonly AvertissementValorisation[];
}

const DETTE_NETTE_A_RACONTER: AvertissementValorisation = {
  code: 'dette_nette_a_raconter',
  message:
    "La dette nette est à raconter : la fourchette porte sur la valeur d'entreprise, pas sur les fonds propres.",
};

/** A multiple of a loss, or of nothing, says nothing and is left out. */
export function valoriserMultiples(donnees: {
  readonly ca: number;
  readonly ebe: number;
  readonly resultatNet: number;
  readonly detteNette?: number | null;
  readonly multiples: readonly Omit<MultipleSecteur, 'statut'>[];
}): readonly ValorisationMultiple[] {
  const { ca, ebe, resultatNet, detteNette = null, multiples } = donnees;
  return multiples.flatMap<ValorisationMultiple>(({ cle, bas, median, haut }) => {
    const base = cle === 've_ca' ? ca : cle === 've_ebe' ? ebe : resultatNet;
    // `!(base > 0)` also drops a NaN base, which `base <= 0` would let through. One bound that is
    // not finite drops the whole multiple.
    if (!(base > 0) || ![bas, median, haut].every(Number.isFinite)) return [];
    // With an `ebe` of 10,000 and multiples of 2, 3 and 4, the enterprise is worth 20,000, 30,000
    // and 40,000; a net debt of 5,000 then leaves 15,000, 25,000 and 35,000 for the shares.
    const fois = { bas: bas * base, median: median * base, haut: haut * base };
    // The net profit is the owners' own: its multiple gives the value of their shares.
    if (cle !== 've_ca' && cle !== 've_ebe') {
      return [{ cle, base, valeurFondsPropres: fois, valeurEntreprise: null }];
    }
    // Zero is a known debt and gives a share value; null, which an omitted debt also becomes, does
    // not. A negative net debt puts the shares above the enterprise.
    const valeurFondsPropres = detteNette === null ? null : moins(fois, detteNette);
    return [{ cle, base, valeurFondsPropres, valeurEntreprise: fois }];
  });
}

/** The range stands on the owners' shares if every method reaches them, else on the enterprise. */
export function assemblerValorisation(
  dcf: ValorisationDcf | null,
  multiples: readonly ValorisationMultiple[],
  hypothesesConfirmees: boolean,
  hypotheses: HypothesesValorisation | null = null,
): Valorisation {
  const grille = dcf && sensibiliteDcf(dcf);
  const methodes = grille ? [grille, ...multiples] : multiples;
  // One method without a share value moves the whole range to the enterprise value, so the two
  // bases never mix in it. With no method at all `every` is true: the range is null and no debt
  // warning is added.
  const surLesParts = methodes.every(({ valeurFondsPropres }) => valeurFondsPropres !== null);
  const valeurs = methodes.flatMap(({ valeurFondsPropres, valeurEntreprise }) => {
    // On the enterprise basis a multiple of the net profit is null here and drops out of the
    // range, though it stays in `multiples`.
    const bornes = surLesParts ? valeurFondsPropres : valeurEntreprise;
    return bornes ? [bornes.bas, bornes.haut] : [];
  });
  const base = surLesParts ? 'fonds_propres' : 'valeur_entreprise';
  return {
    dcf,
    multiples,
    sensibiliteDcf: grille,
    fourchette: valeurs.length > 0 ? { ...bornesDe(valeurs), base } : null,
    hypothesesConfirmees,
    hypotheses,
    avertissements: [
      ...(dcf?.avertissements ?? []),
      ...(surLesParts ? [] : [DETTE_NETTE_A_RACONTER]),
    ],
  };
}

function moins({ bas, median, haut }: BornesMultiple, dette: number): BornesMultiple {
  return { bas: bas - dette, median: median - dette, haut: haut - dette };
}
