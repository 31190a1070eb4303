/** How long the tracking waits, in milliseconds, and how it writes and reads times. */

/** After the first to the fifth failure of a request; the last one serves for all that follow. */
export const REPRISES_FILE_MS = [30_000, 120_000, 600_000, 3_600_000, 3_600_000] as const;
export const PEREMPTION_DEMANDE_MS = 30 * 24 * 3_600_000;
/** Facts that do not change are declared again this long after the last time. */
export const RATTRAPAGE_MS = 24 * 3_600_000;
export const RECONCILIATION_MS = 15 * 60_000;
/** What the server does not have, or does not take now, is not asked for again before this. */
export const FERMETURE_MS = 24 * 3_600_000;
export const CALME_AVANT_DECLARATION_MS = 800;
export const CALME_AVANT_PDF_MS = 30_000;
export const DELAI_ENTRE_PDF_MS = 5 * 60_000;
/** A PDF that was handed over and that the server does not list is forgotten after this. */
export const TRACE_PDF_MS = 10 * 60_000;
export const ATTENTE_MAX_MS = 6 * 3_600_000;
export const PASSAGE_SANS_RESEAU_MS = 5 * 60_000;

/** For a timer: never at once, never for long. */
export function delaiBorne(ms: number): number {
  return Number.isFinite(ms) ? Math.min(Math.max(ms, 1000), ATTENTE_MAX_MS) : ATTENTE_MAX_MS;
}

/** `pret`: whether anything could be sent at the last pass. */
export function delaiPassage(echeance: number, maintenant: number, pret: boolean): number {
  const reste = echeance - maintenant;
  return delaiBorne(pret ? reste : Math.max(reste, PASSAGE_SANS_RESEAU_MS));
}

/** The wait that a server asks for, in seconds, held between `min` and the longest wait. */
export function attenteDemandee(retryApresS: number | null, min: number): number {
  const demandee = Number.isFinite(retryApresS) ? Number(retryApresS) * 1000 : 0;
  return Math.min(Math.max(demandee, min), ATTENTE_MAX_MS);
}

/** It doubles with each failure in a row. */
export function attentePdfMs(retryApresS: number | null, echecs = 1): number {
  return attenteDemandee(retryApresS, DELAI_ENTRE_PDF_MS * 2 ** (echecs - 1));
}

/** False for a time to come: the phone's clock was set back since. */
export function depuisMoinsDe(duree: number, le: number, maintenant: number): boolean {
  return le <= maintenant && maintenant - le < duree;
}

export function rattrapageDu(declareLe: string | null, maintenant: number): boolean {
  return !depuisMoinsDe(RATTRAPAGE_MS, Date.parse(declareLe ?? ''), maintenant);
}

/** 0 when there is none to reckon with. */
export function derniereGenerationMs(
  local: { readonly derniereGenerationLe: string | null } | null,
  maintenant: number,
): number {
  const le = Date.parse(local?.derniereGenerationLe ?? '');
  return le <= maintenant ? le : 0;
}

/** "2026-11-17T10:15:30+01:00". `decalage` is in minutes, positive east of Greenwich. */
export function horodatageLocal(
  instant: number,
  decalage = -new Date(instant).getTimezoneOffset(),
): string {
  const local = new Date(instant + decalage * 60_000).toISOString().slice(0, 19);
  const ecart = new Date(Math.abs(decalage) * 60_000).toISOString().slice(11, 16);
  return `${local}${decalage < 0 ? '-' : '+'}${ecart}`;
}
