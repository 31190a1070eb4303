import { espace } from '../theme/jetons';

/** How far the column has scrolled, and how much of it shows. */
export interface Vue {
  readonly position: number;
  readonly hauteur: number;
}

/** Where a part of the column begins, and its height. */
export interface Place {
  readonly haut: number;
  readonly taille: number;
}

/**
 * Where the column scrolls to show a part of it: its top first, when there is no room for the whole. One
 * that is larger than the column is left as she reads it.
 */
export function ouDefiler({ position, hauteur }: Vue, { haut, taille }: Place): number {
  const plusBas = Math.min(haut, haut + taille + espace.s - hauteur);
  if (plusBas > position) return plusBas;
  return haut < position && taille <= hauteur ? Math.max(0, haut - espace.s) : position;
}
