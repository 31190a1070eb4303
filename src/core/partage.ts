/** How the app's stores reach its components. */
import { createContext, use, useMemo, useSyncExternalStore, type Context } from 'react';

/** Gives the same value until something changes. */
export interface Partage<Valeur> {
  readonly lire: () => Valeur;
  /** Gives back the way to stop. */
  readonly abonner: (abonne: () => void) => () => void;
}

/**
 * A context that holds a store, never its values, and the hook that reads it. A component takes what it
 * shows, `useDossier((d) => d.reglages)`, and is drawn again for nothing else. It may take several
 * things at once, as a record: `({ dossier, modele }) => ({ dossier, modele })`.
 */
export function creerPartage<Valeur>(nomDuHook: string, fournisseur: string) {
  const Contexte = createContext<Partage<Valeur> | null>(null);

  function usePartage<Choix>(choisir: (valeur: Valeur) => Choix): Choix {
    const partage = use(Contexte);
    if (!partage) throw new Error(`${nomDuHook} hors de ${fournisseur}`);
    const lire = useMemo(() => lecture(partage, choisir), [partage, choisir]);
    return useSyncExternalStore(partage.abonner, lire);
  }

  return { Contexte: Contexte as Context<Partage<Valeur> | null>, usePartage };
}

/** A record with the same entries is the same record. */
function lecture<Valeur, Choix>(
  { lire }: Partage<Valeur>,
  choisir: (valeur: Valeur) => Choix,
): () => Choix {
  let dernier: { readonly choix: Choix } | undefined;
  return () => {
    const choix = choisir(lire());
    if (!dernier || !memesEntrees(dernier.choix, choix)) dernier = { choix };
    return dernier.choix;
  };
}

function memesEntrees(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (!estEnregistrement(a) || !estEnregistrement(b)) return false;
  const cles = Object.keys(a);
  return (
    cles.length === Object.keys(b).length &&
    cles.every((cle) => cle in b && Object.is(a[cle], b[cle]))
  );
}

function estEnregistrement(valeur: unknown): valeur is Readonly<Record<string, unknown>> {
  return valeur instanceof Object && Object.getPrototypeOf(valeur) === Object.prototype;
}
