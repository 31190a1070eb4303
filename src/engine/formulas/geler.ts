/** Frozen through and through, for the tests: whoever changes it fails there. */
export function geler<T>(valeur: T): T {
  if (typeof valeur !== 'object' || valeur === null || Object.isFrozen(valeur)) return valeur;
  Object.freeze(valeur);
  Object.values(valeur).forEach(geler);
  return valeur;
}
