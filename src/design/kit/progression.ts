/** What progress bars and friezes draw, and what they tell the screen reader. */

/** Beyond this many parts, their names would no longer fit under the frieze. */
export const FRISE_PARTIES_NOMMEES_MAX = 4;

export function friseAvecNoms(parties: number): boolean {
  return parties >= 1 && parties <= FRISE_PARTIES_NOMMEES_MAX;
}

export function remplissageFrise(part: number | undefined): number {
  return borner(part, 1);
}

/** One flag a segment: done or not. */
export function segmentsProgression(faits?: number, total?: number): readonly boolean[] {
  const { max, now } = valeurProgression(faits, total);
  return Array.from({ length: max }, (_, i) => i < now);
}

export interface ValeurProgression {
  readonly min: 0;
  readonly max: number;
  readonly now: number;
}

export function valeurProgression(faits?: number, total?: number): ValeurProgression {
  const max = Math.trunc(borner(total, Infinity));
  return { min: 0, max, now: Math.trunc(borner(faits, max)) };
}

function borner(valeur: number | undefined, max: number): number {
  return Number.isFinite(valeur) ? Math.min(Math.max(Number(valeur), 0), max) : 0;
}
