/** One frame: the user sees no wait. */
export const UNE_IMAGE_MS = 16;

/** One thing whose time counts. A theme's file ends in ".bench.ts" and exports its `MESURES`. */
export interface Mesure<Sujet = unknown> {
  readonly nom: string;
  readonly preparer: () => Sujet;
  /** `tour` makes each call different, as each answer is. */
  readonly faire: (sujet: Sujet, tour: number) => unknown;
  /** How many of them one call does, when it is more than one. */
  readonly compte?: number;
  /** What the user must not wait longer than. */
  readonly butMs?: number;
}

/** Forgets the subject's type, so that a theme can list subjects of all kinds. */
export function mesure<Sujet>(mesure: Mesure<Sujet>): Mesure {
  return mesure as Mesure;
}
