/** What an enterprise is worth by the cash that it will bring in. */
import { van } from './flux';

export interface AvertissementValorisation {
  readonly code: 'flux_final_negatif' | 'dette_nette_a_raconter';
  readonly message: string;
}

export interface Bornes {
  readonly bas: number;
  readonly haut: number;
}

export interface HypothesesDcf {
  /** One flow a year; the first one comes at the end of year 1. */
  readonly flux: readonly number[];
  readonly taux: number;
  /** What the last flow grows by each year, for ever. */
  readonly croissanceTerminale: number;
  readonly detteNette?: number | null;
}

export interface ValorisationDcf {
  readonly valeurEntreprise: number;
  /** What is left to the owners; null while the net debt is unknown. */
  readonly valeurFondsPropres: number | null;
  /** At the end of the last year, not discounted. */
  readonly valeurTerminale: number;
  /** The discounted terminal value over the whole value. */
  readonly partTerminale: number;
  readonly taux: number;
  readonly croissanceTerminale: number;
  readonly flux: readonly number[];
  readonly detteNette: number | null;
  readonly avertissements: readonly AvertissementValorisation[];
}

export type CasDcf = Pick<
  ValorisationDcf,
  'taux' | 'croissanceTerminale' | 'valeurEntreprise' | 'valeurFondsPropres'
>;

export interface SensibiliteDcf {
  readonly ecartTaux: number;
  readonly ecartCroissance: number;
  /** Rate by rate, then growth by growth; the cases that have no value are left out. */
  readonly cas: readonly CasDcf[];
  readonly valeurEntreprise: Bornes;
  readonly valeurFondsPropres: Bornes | null;
}

/** 0.07 - 0.01 is a hair above 0.06: taken as a real gap, it would make the value endless. */
const ECART_MINIMUM = 1e-9;
const ECART_TAUX = 0.01;
const ECART_CROISSANCE = 0.005;

const FLUX_FINAL_NEGATIF: AvertissementValorisation = {
  code: 'flux_final_negatif',
  message:
    "Le dernier flux est négatif : la valeur terminale est négative et tire la valeur vers le bas. À vérifier avant de s'y fier.",
};

/** Null when the figures allow no value: the rate must stand above the growth. */
export function valoriserDcf(hypotheses: HypothesesDcf): ValorisationDcf | null {
  const { flux, taux, croissanceTerminale, detteNette = null } = hypotheses;
  const dernier = flux.at(-1);
  const donnees = [...flux, taux, croissanceTerminale, detteNette ?? 0];
  if (dernier === undefined || !donnees.every(Number.isFinite)) return null;
  if (taux - croissanceTerminale <= ECART_MINIMUM || taux <= -1) return null;

  const valeurTerminale = (dernier * (1 + croissanceTerminale)) / (taux - croissanceTerminale);
  const terminaleActualisee = valeurTerminale / (1 + taux) ** flux.length;
  const valeurEntreprise = van([0, ...flux], taux) + terminaleActualisee;
  return {
    valeurEntreprise,
    valeurFondsPropres: detteNette === null ? null : valeurEntreprise - detteNette,
    valeurTerminale,
    partTerminale: valeurEntreprise === 0 ? 0 : terminaleActualisee / valeurEntreprise,
    taux,
    croissanceTerminale,
    flux: [...flux],
    detteNette,
    avertissements: dernier < 0 ? [FLUX_FINAL_NEGATIF] : [],
  };
}

/** The same flows, with the rate and the growth a little lower and a little higher. */
export function sensibiliteDcf(dcf: ValorisationDcf): SensibiliteDcf {
  const cas = autour(dcf.taux, ECART_TAUX).flatMap((taux) =>
    autour(dcf.croissanceTerminale, ECART_CROISSANCE).flatMap((croissanceTerminale) => {
      const variee = valoriserDcf({ ...dcf, taux, croissanceTerminale });
      if (variee === null) return [];
      const { valeurEntreprise, valeurFondsPropres } = variee;
      return [{ taux, croissanceTerminale, valeurEntreprise, valeurFondsPropres }];
    }),
  );
  const parts = cas.flatMap(({ valeurFondsPropres: valeur }) => (valeur === null ? [] : [valeur]));
  return {
    ecartTaux: ECART_TAUX,
    ecartCroissance: ECART_CROISSANCE,
    cas,
    valeurEntreprise: bornesDe(cas.map(({ valeurEntreprise }) => valeurEntreprise)),
    valeurFondsPropres: parts.length > 0 ? bornesDe(parts) : null,
  };
}

export function bornesDe(valeurs: readonly number[]): Bornes {
  return { bas: Math.min(...valeurs), haut: Math.max(...valeurs) };
}

/** A little lower, the same, a little higher. */
export function autour(centre: number, ecart: number): readonly number[] {
  return [centre - ecart, centre, centre + ecart];
}
