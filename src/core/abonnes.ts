/** Those who want to know when something changes, in the form that `useSyncExternalStore` takes. */
export function creerAbonnes() {
  const abonnes = new Set<() => void>();
  return {
    /** Gives back the way to stop. */
    abonner(abonne: () => void): () => void {
      abonnes.add(abonne);
      return () => void abonnes.delete(abonne);
    },
    prevenir(): void {
      for (const abonne of [...abonnes]) abonne();
    },
  };
}
