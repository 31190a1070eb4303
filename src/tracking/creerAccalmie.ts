/** Acts once what it watches has stayed the same for a while: a burst of changes leads to one action. */
export function creerAccalmie(duree: number, agir: () => void) {
  let vu: readonly unknown[] | null = null;
  let minuterie: ReturnType<typeof setTimeout> | undefined;

  function armer(ms: number): void {
    clearTimeout(minuterie);
    minuterie = setTimeout(agir, ms);
  }

  return {
    /** Null while there is nothing to wait for. */
    regarder(valeurs: readonly unknown[] | null): void {
      if (vu === valeurs || valeurs?.every((valeur, i) => vu && Object.is(valeur, vu[i]))) return;
      vu = valeurs;
      if (valeurs) armer(duree);
      else clearTimeout(minuterie);
    },
    /** Acts after this time instead, unless something changes before. */
    armer,
    arreter: () => clearTimeout(minuterie),
  };
}
