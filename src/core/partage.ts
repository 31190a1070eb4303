/** How the app's stores reach its components. */
import { createContext, use, useMemo, useSyncExternalStore } from 'react';

/** Gives the same value until something changes. */
export interface Partage<Valeur> {
  readonly lire: () => Valeur;
  /** Gives back the way to stop. */
  readonly abonner: (abonne: () => void) => () => void;
}

/**
 * Makes a store once for the whole run. Android builds the app's screens anew while it runs, after a change
 * of the phone's letters or language: a second store would not know what the first has yet to write.
 */
export function uneFois<Args extends readonly unknown[], Magasin>(
  creer: (...args: Args) => Magasin,
): (...args: Args) => Magasin {
  let magasin: Magasin | undefined;
  return (...args) => (magasin ??= creer(...args));
}

/** For what no screen can cover. */
export const DEVANT: Partage<boolean> = { lire: () => true, abonner: () => () => {} };

/**
 * Whether the screen around a component is in front. One that is covered stays mounted, and rests: what
 * it takes of the stores stays as it was until it shows again.
 */
export const ContexteVue = createContext(DEVANT);

/** For what a covered screen must not go on doing. */
export function useEnVue(): boolean {
  const { abonner, lire } = use(ContexteVue);
  return useSyncExternalStore(abonner, lire);
}

/**
 * A context that holds a store, never its values, and the hooks that read it. A component takes what it
 * shows, `useDossier((d) => d.reglages)`, and is drawn again for nothing else. It may take several
 * things at once, as a record: `({ dossier, modele }) => ({ dossier, modele })`.
 */
export function creerPartage<Valeur>(nomDuHook: string, fournisseur: string) {
  const Contexte = createContext<Partage<Valeur> | null>(null);

  /** The store itself, for another one that follows it. */
  function useMagasin(): Partage<Valeur> {
    const magasin = use(Contexte);
    if (!magasin) throw new Error(`${nomDuHook} hors de ${fournisseur}`);
    return magasin;
  }

  function usePartage<Choix>(choisir: (valeur: Valeur) => Choix): Choix {
    const magasin = useMagasin();
    const vue = use(ContexteVue);
    const abonner = useMemo(() => abonnement(magasin, vue), [magasin, vue]);
    const lire = useMemo(() => lecture(magasin, vue, choisir), [magasin, vue, choisir]);
    return useSyncExternalStore(abonner, lire);
  }

  /** For what goes on after the drawing, or under another screen: reads the store as it is then. */
  const useLecture = (): (() => Valeur) => useMagasin().lire;

  return { Contexte, useMagasin, usePartage, useLecture };
}

function abonnement(magasin: Partage<unknown>, vue: Partage<boolean>): Partage<unknown>['abonner'] {
  return (abonne) => {
    const arrets = [magasin.abonner(abonne), vue.abonner(abonne)];
    return () => arrets.forEach((arreter) => arreter());
  };
}

/** A record with the same entries is the same record. */
function lecture<Valeur, Choix>(
  magasin: Partage<Valeur>,
  vue: Partage<boolean>,
  choisir: (valeur: Valeur) => Choix,
): () => Choix {
  let dernier: { readonly choix: Choix } | undefined;
  return () => {
    if (dernier && !vue.lire()) return dernier.choix;
    const choix = choisir(magasin.lire());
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
