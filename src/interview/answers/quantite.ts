import type { QuestionEntretien } from '../../data/schema';
import { nombreLisible } from '../../engine/formulas/format';

/** Under two of something, French takes the singular: "1 personne", "1 pain par jour", "1 mois". */
const PLURIEL = /^(?!mois\b)(\S+)[sx](?= |$)/;

/** A number with what it counts. A year is a name, not a quantity. */
export function quantite(nombre: number, unite?: string | null): string {
  if (unite === 'année') return String(nombre);
  const ecrit = nombreLisible(nombre, Number.isInteger(nombre) ? 0 : 2);
  if (!unite) return ecrit;
  return `${ecrit} ${accorder(unite, nombre)}`;
}

/** The unit alone, as it stands after this number. */
export function accorder(unite: string, nombre: number): string {
  return Math.abs(nombre) < 2 ? unite.replace(PLURIEL, '$1') : unite;
}

/**
 * What the figure counts that answers a question. A choice among durations has no unit, and a story may tell
 * one that it does not offer: its variable says whether it counts days or months.
 */
export function uniteDe(
  question: Pick<QuestionEntretien, 'variable' | 'unite' | 'options' | 'min' | 'max'>,
): string | null {
  if (demandeUnePart(question)) return '%';
  return question.unite ?? /_(jours|mois)$/.exec(question.variable ?? '')?.[1] ?? null;
}

/** Whether a question asks for a number from 0 to 1, as it offers it: nobody says "0,24" of a rate. */
export function demandeUnePart({
  options,
  min,
  max,
}: Pick<QuestionEntretien, 'options' | 'min' | 'max'>): boolean {
  const offertes = options?.map(({ valeur }) => valeur) ?? [min, max];
  return offertes.every((valeur) => typeof valeur === 'number' && valeur >= 0 && valeur <= 1);
}

/** In per cent, without the dust that 0.07 × 100 leaves. */
export function enPourCent(part: number): number {
  return Math.round(part * 10_000) / 100;
}
