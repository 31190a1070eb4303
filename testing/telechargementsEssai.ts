/** The shared Downloads folder of a phone whose build can reach it, in memory. */
import type { PiecesVisibles } from '../src/platform/piecesVisibles';

export interface Telechargements extends PiecesVisibles {
  /** By address, the path of each copy. */
  readonly copies: Map<string, string>;
  /** Whether the phone fails at this. */
  refuse: (operation: keyof PiecesVisibles, objet: string) => boolean;
}

export function creerTelechargements(): Telechargements {
  const copies = new Map<string, string>();
  let derniere = 0;

  // Being async, it turns a refusal into a rejected promise, before `faire` has touched the
  // copies. `refuse` is looked up at each call, so a test can replace it at any time.
  async function tenter<T>(operation: keyof PiecesVisibles, objet: string, faire: () => T) {
    if (telechargements.refuse(operation, objet)) throw new Error(`${operation} ${objet}`);
    return faire();
  }

  const telechargements: Telechargements = {
    copies,
    refuse: () => false,
    disponible: () => !telechargements.refuse('disponible', ''),
    existe: (adresse) => tenter('existe', adresse, () => copies.has(adresse)),
    // True when the copy is gone afterwards, so also for an address that was never there.
    supprimer: (adresse) =>
      tenter('supprimer', adresse, () => (copies.delete(adresse), !copies.has(adresse))),
    renommer: (adresse, nom) =>
      tenter('renommer', nom, () => {
        const chemin = copies.get(adresse);
        // Only what follows the last slash changes: "A/B/x.pdf" renamed "y.pdf" becomes
        // "A/B/y.pdf", under the same address.
        if (chemin) copies.set(adresse, chemin.replace(/[^/]*$/, nom));
        return chemin !== undefined;
      }),
    copier: (_source, racine, dossier, nom) =>
      tenter('copier', nom, () => {
        // The count never goes back, so the address of an erased copy is not given again.
        const adresse = `content://${(derniere += 1)}`;
        copies.set(adresse, `${racine}/${dossier}/${nom}`);
        return { nom, adresse };
      }),
    effacerTout: (racine) =>
      tenter('effacerTout', racine, () => {
        for (const [adresse, chemin] of copies) {
          // The slash keeps a root "A" from taking "AB/x.pdf" with it.
          if (chemin.startsWith(`${racine}/`)) copies.delete(adresse);
        }
        return 0;
      }),
    partager: async () => undefined,
  };
  return telechargements;
}
