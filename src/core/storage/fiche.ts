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
