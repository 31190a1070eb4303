/** On a slow network a request takes a minute to leave: a "no" stops it on its way. */
export function creerFrein(permis: () => boolean) {
  let envoi = new AbortController();
  return {
    /** For the next request. */
    signal(): AbortSignal {
      if (envoi.signal.aborted) envoi = new AbortController();
      return envoi.signal;
    },
    /** Something has changed: perhaps what she allows. */
    regarder(): void {
      if (!permis()) envoi.abort();
    },
  };
}
