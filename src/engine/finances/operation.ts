/** The deal that a plan proposes to investors. */
import { ecartAuCent } from '../formulas/ecartAuCent';
import { estFiche, estListe } from '../formulas/fiche';
import { nombreConnu } from '../formulas/nombreConnu';
import type { Environnement } from '../formulas/reponses';

export type TypeOperation = 'dette' | 'fonds_propres' | 'mixte';

export interface EmploiFonds {
  readonly poste: string;
  readonly montant: number;
}

export interface DonneesOperation {
  readonly type: TypeOperation;
  readonly montant: number;
  readonly emplois: readonly EmploiFonds[];
  readonly partCapitalOfferte?: number | null;
  readonly sortie?: string | null;
  readonly horizonAns?: number | null;
}

export interface StructureOperation {
  readonly type: TypeOperation;
  readonly montant: number;
  readonly emplois: readonly EmploiFonds[];
  /** The money that no use is stated for; negative when the uses exceed it. */
  readonly ecartEmplois: number;
  /** A fraction of the capital. */
  readonly partCapitalOfferte: number | null;
  /** What the whole enterprise is worth once the money is in. */
  readonly valeurPostMoney: number | null;
  readonly sortie: string | null;
  readonly horizonAns: number | null;
}

export function structureOperation(donnees: DonneesOperation): StructureOperation {
  const { type, montant, partCapitalOfferte, sortie, horizonAns } = donnees;
  const emplois = donnees.emplois.filter((emploi) => Number.isFinite(emploi.montant));
  const employe = emplois.reduce((total, emploi) => total + emploi.montant, 0);
  const part = positif(partCapitalOfferte);
  const partOfferte = part !== null && part <= 1 ? part : null;
  const vendParts = type === 'fonds_propres' && partOfferte !== null && montant > 0;
  return {
    type,
    montant,
    emplois,
    ecartEmplois: ecartAuCent(montant, employe),
    partCapitalOfferte: partOfferte,
    valeurPostMoney: vendParts ? montant / partOfferte : null,
    sortie: sortie || null,
    horizonAns: positif(horizonAns),
  };
}

/** What she says that the money will pay. */
export function emploisDesFonds({ emplois_fonds }: Environnement): readonly EmploiFonds[] {
  const emplois = estListe(emplois_fonds) ? emplois_fonds.filter(estFiche) : [];
  return emplois.map((emploi) => ({
    poste: String(emploi.poste ?? ''),
    montant: nombreConnu(emploi, 'montant_usd') ?? 0,
  }));
}

function positif(valeur: number | null | undefined): number | null {
  return typeof valeur === 'number' && valeur > 0 ? valeur : null;
}
