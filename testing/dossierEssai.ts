/** A project store without storage, for the tests of what follows the open project. */
import { creerAbonnes } from '../src/core/abonnes';
import type { Partage } from '../src/core/partage';
import type { ValeurDossier } from '../src/core/projects/creerDossier';
import type { Projet } from '../src/core/projects/projets';
import { lireEtat } from '../src/core/storage/stockage';
import type { Modele } from '../src/data/schema';
import { SOCLE_EMBARQUE } from '../src/data/socle';
import type { Reponses } from '../src/engine/formulas/reponses';

/**
 * Holds one value in a closure and swaps it for a new object at each change, before telling the
 * subscribers. Opening, closing and changing answers all go through `changer`, so `lire` and
 * `reponses` already give the new state when a subscriber is told.
 */
export interface DossierEssai extends Partage<ValeurDossier> {
  reponses: () => Reponses | undefined;
  /** Null closes the open one. */
  ouvrir: (id: string | null, reponses?: Reponses) => void;
}

export function creerDossierEssai(modele: Modele): DossierEssai {
  const { abonner, prevenir } = creerAbonnes();
  const base = { socle: SOCLE_EMBARQUE, visees: [], programme: null };
  let valeur = { pret: true, modele, ...base, projets: [] } as Partial<ValeurDossier>;
  // `stocker` resolves to true and keeps nothing, so a write counts as done.
  const ecritures = { lire: lireEtat, stocker: async () => true } as Partial<
    ValeurDossier['ecritures']
  >;
  valeur = { ...valeur, dossier: null, modifierReponses, ecritures: ecritures as never };

  function modifierReponses(
    projetId: string,
    transformer: (reponses: Reponses) => Reponses | null,
  ): boolean {
    const { dossier } = valeur;
    // Another id than the open project's, no open project, or a `transformer` that returns null:
    // nothing changes, nobody is told, and the result is false.
    const reponses = dossier?.id === projetId ? transformer(dossier.reponses) : null;
    if (dossier && reponses) changer({ dossier: { ...dossier, reponses } });
    return reponses !== null;
  }

  function changer(partie: Partial<ValeurDossier>): void {
    valeur = { ...valeur, ...partie };
    prevenir();
  }

  return {
    abonner,
    lire: () => valeur as ValeurDossier,
    reponses: () => valeur.dossier?.reponses,
    // Answers left out start empty, even when the same id is opened again.
    ouvrir: (id, reponses = {}) => changer({ dossier: id ? ({ id, reponses } as Projet) : null }),
  };
}
