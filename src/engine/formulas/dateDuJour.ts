import type { Params } from './reponses';

/** Null when the date is missing or unreadable. */
export function dateDuJour({ date_jour }: Params): Date | null {
  const date = new Date(date_jour ?? '');
  return Number.isNaN(date.getTime()) ? null : date;
}
