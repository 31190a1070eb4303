/*
 * Formats a date as two padded numbers. The caller's group alone picks the time or the day; the
 * date is not compared with today.
 */
import type { GroupeDate } from '../core/notifications/notifications';

/** "09:05" today, "03/12" before, by the phone's own clock. */
export function quand(date: string, groupe: GroupeDate): string {
  const moment = new Date(date);
  const deuxChiffres = (nombre: number) => String(nombre).padStart(2, '0');
  return groupe === "Aujourd'hui"
    ? [moment.getHours(), moment.getMinutes()].map(deuxChiffres).join(':')
    : [moment.getDate(), moment.getMonth() + 1].map(deuxChiffres).join('/');
}
