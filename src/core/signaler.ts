/** Errors that nobody expected are heard here: in development, and by the tests, which they fail. */
import { configuration } from './configuration';

/** What `fetch` says without a network. Some engines make that a TypeError too. */
const SANS_RESEAU =
  /^(Failed to fetch|fetch failed|Network request failed|NetworkError|Load failed)/;

/** Never shows a text that may hold what she told: only the messages of JavaScript's own errors. */
export function signaler(erreur: unknown): void {
  if (configuration.variante === 'prod') return;
  const {
    name = 'Error',
    message = '',
    stack = '',
  } = erreur instanceof Object ? (erreur as Error) : {};
  const lieux = stack
    .split('\n')
    .filter((ligne) => /^\s*at |@/.test(ligne) && !ligne.includes(message));
  console.error(
    [`Erreur inattendue : ${name}`, estFaute(erreur) && message, ...lieux]
      .filter(Boolean)
      .join('\n'),
  );
}

/**
 * For a `catch` around storage, files or the network, which may well fail: only a fault of the code
 * itself is told.
 */
export function signalerFaute(erreur: unknown): void {
  if (estFaute(erreur)) signaler(erreur);
}

/** The same, as the end of a promise that then gives `repli`. */
export function siPanne<Repli>(repli: Repli): (erreur: unknown) => Repli {
  return (erreur) => {
    signalerFaute(erreur);
    return repli;
  };
}

/** By name: a test has errors of two realms. */
function estFaute(erreur: unknown): erreur is Error {
  const { name, message } = erreur instanceof Object ? (erreur as Error) : {};
  return /^(Type|Reference|Range)Error$/.test(name ?? '') && !SANS_RESEAU.test(message ?? '');
}
