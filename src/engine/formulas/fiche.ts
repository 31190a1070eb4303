import type { Valeur } from '../../data/schema';

/** One item of a list answer, or a part of what a server sent: any field may be missing. */
export type Fiche = Readonly<Record<string, Valeur>>;

export function estFiche(valeur: unknown): valeur is Fiche {
  return typeof valeur === 'object' && valeur !== null && !Array.isArray(valeur);
}

/** TypeScript takes `Array.isArray` for a check of arrays that may be written to. */
export function estListe(valeur: Valeur | undefined): valeur is readonly Valeur[] {
  return Array.isArray(valeur);
}
