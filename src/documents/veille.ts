/** Tells whether any of these values is new since the last time it was asked. */
export function creerVeille(): (...valeurs: readonly unknown[]) => boolean {
  let vues: readonly unknown[] = [];
  return (...valeurs) => {
    const nouvelles = valeurs.some((valeur, i) => !(i in vues) || !Object.is(valeur, vues[i]));
    vues = valeurs;
    return nouvelles;
  };
}
