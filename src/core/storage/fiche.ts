/** For what was stored or received, of which nothing is certain yet. */

export type Fiche = Readonly<Record<string, unknown>>;

export function estFiche(valeur: unknown): valeur is Fiche {
  return typeof valeur === 'object' && valeur !== null && !Array.isArray(valeur);
}

export function texteOu<Sinon extends string | null>(
  valeur: unknown,
  sinon: Sinon,
): string | Sinon {
  return typeof valeur === 'string' ? valeur : sinon;
}

export function estTexteRempli(valeur: unknown): valeur is string {
  return typeof valeur === 'string' && valeur !== '';
}

/** Holds a value of the same type under each name. */
export function aLaForme(valeur: unknown, exemple: object): valeur is Fiche {
  return (
    estFiche(valeur) &&
    Object.entries(exemple).every(
      ([nom, attendue]) =>
        typeof valeur[nom] === typeof attendue && estFiche(valeur[nom]) === estFiche(attendue),
    )
  );
}

export function estListeDe(valeur: unknown, convient: (element: unknown) => boolean): boolean {
  return Array.isArray(valeur) && valeur.every(convient);
}
