/**
 * Runs a request that is cancelled after `ms`, or when `annulation` says so. The time also covers the
 * reading of the answer.
 */
export async function avecDelai<T>(
  ms: number,
  demander: (signal: AbortSignal) => Promise<T>,
  annulation?: AbortSignal,
): Promise<T> {
  const arret = new AbortController();
  const arreter = () => arret.abort();
  const minuterie = setTimeout(arreter, ms);
  annulation?.addEventListener('abort', arreter);
  if (annulation?.aborted) arreter();
  try {
    return await demander(arret.signal);
  } finally {
    clearTimeout(minuterie);
    annulation?.removeEventListener('abort', arreter);
  }
}

/** What she told goes to no other host: a redirect is an error. */
export function poster(adresse: string, corps: object, signal: AbortSignal): Promise<Response> {
  return fetch(adresse, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(corps),
    redirect: 'error',
    signal,
  });
}

/** Waits no longer than this. What was begun goes on, and still counts. */
export function auPlus<T>(
  ms: number,
  faire: (signal: AbortSignal) => Promise<T>,
  sinon: T,
): Promise<T> {
  return avecDelai(ms, (signal) => Promise.race([faire(signal), siAbandon(signal, sinon)]));
}

export function siAbandon<T>(signal: AbortSignal, valeur: T): Promise<T> {
  return new Promise((resolve) => signal.addEventListener('abort', () => resolve(valeur)));
}
