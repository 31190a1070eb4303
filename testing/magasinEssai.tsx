/** A store for the tests of components: it holds what a test gives, and nothing else. */
import type { Context, ReactNode } from 'react';
import { creerAbonnes } from '../src/core/abonnes';
import type { Partage } from '../src/core/partage';

export interface MagasinEssai<Valeur> extends Partage<Valeur> {
  readonly changer: (partie: Partial<Valeur>) => void;
}

export function creerMagasinEssai<Valeur extends object>(
  depart: Partial<Valeur>,
): MagasinEssai<Valeur> {
  const { abonner, prevenir } = creerAbonnes();
  let valeur = depart as Valeur;
  return {
    abonner,
    lire: () => valeur,
    changer(partie) {
      valeur = { ...valeur, ...partie };
      prevenir();
    },
  };
}

/** The provider of a store, for `render` and `renderHook`. */
export function avec<Valeur>(Contexte: Context<Partage<Valeur> | null>, magasin: Partage<Valeur>) {
  return {
    wrapper: ({ children }: { readonly children: ReactNode }) => (
      <Contexte value={magasin}>{children}</Contexte>
    ),
  };
}
