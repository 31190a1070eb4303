/** Questions about what has happened already, such as a birth: nothing after today answers them. */
import type { QuestionEntretien } from '../../data/schema';
import type { Environnement } from '../../engine/formulas/reponses';

/** Year-month-day; undefined when any date may answer. */
export function derniereDate(
  { deja_arrive }: Pick<QuestionEntretien, 'deja_arrive'>,
  { date_jour }: Environnement,
): string | undefined {
  return deja_arrive && typeof date_jour === 'string' ? date_jour : undefined;
}

/** A year is a number, which has its bounds. */
export function avecDerniereAnnee<Q extends QuestionEntretien>(question: Q, env: Environnement): Q {
  const date = derniereDate(question, env);
  if (!date) return question;
  return { ...question, max: Math.min(question.max ?? Infinity, Number(date.slice(0, 4))) };
}
