/** What an answer may be, and how a question's widget gives it. */

/** One item of a list question, by the variables of its fields. */
export type ElementListe = Readonly<Record<string, string | number | boolean>>;

/**
 * By the question's type: an option's value, or several in the order in which they were chosen; a number,
 * in dollars for an amount; a yes or no; a text; a date as year-month-day; the reference of a document;
 * the items of a list. `PASSEE` and `VOCAL_EN_ATTENTE` stand in for an answer.
 */
export type ValeurReponse =
  string | number | boolean | readonly (string | number | boolean)[] | readonly ElementListe[];
