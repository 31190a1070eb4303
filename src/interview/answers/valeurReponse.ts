/** What an answer may be, and how a question's widget gives it. */
import type { Valeur } from '../../data/schema';
import { estListe } from '../../engine/formulas/fiche';
import { estTexteDit } from '../../engine/formulas/reponses';

/** One item of a list question, by the variables of its fields. */
export type ElementListe = Readonly<Record<string, string | number | boolean>>;

/**
 * By the question's type: an option's value, or several in the order in which they were chosen; a number,
 * in dollars for an amount; a yes or no; a text; a date as year-month-day; the reference of a document;
 * the items of a list. `PASSEE` and `VOCAL_EN_ATTENTE` stand in for an answer.
 */
export type ValeurReponse =
  string | number | boolean | readonly (string | number | boolean)[] | readonly ElementListe[];

/**
 * The text that a field opens on: the marks that stand in for an answer are not her words. A story may have
 * told several things where the field takes one text.
 */
export function texteDuChamp(valeur: Valeur | undefined): string {
  if (estListe(valeur)) return valeur.filter(estTexteDit).join(', ');
  return estTexteDit(valeur) ? valeur : '';
}
