/**
 * Gives a function that runs actions one after the other, in the order in which they were asked for.
 * An action that fails tells its own caller and does not hold up those after it.
 */
export function creerChaine() {
  let derniere: Promise<unknown> = Promise.resolve();
  return function aSonTour<T>(action: () => T | Promise<T>): Promise<T> {
    const tour = derniere.then(action);
    derniere = tour.catch(() => undefined);
    return tour;
  };
}

type Operations = Readonly<Record<string, (...args: never[]) => Promise<unknown>>>;

/** The same operations on one chain, since many saves are not awaited. */
export function enOrdre<T extends Operations>(operations: T): T {
  const aSonTour = creerChaine();
  const enchainees = Object.entries(operations).map(([nom, operation]) => [
    nom,
    (...args: never[]) => aSonTour(() => operation(...args)),
  ]);
  return Object.fromEntries(enchainees) as T;
}
