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

export function poster(adresse: string, corps: object, signal: AbortSignal): Promise<Response> {
  return fetch(adresse, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(corps),
    signal,
  });
}
