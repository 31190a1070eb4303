/**
 * Who may touch the phone's documents, and when. What reads, writes or erases them takes its turn here,
 * and nothing is kept for a project that is being erased.
 */
import { creerAbonnes } from '../abonnes';
import { creerChaine } from '../../platform/ordre';
import { creerCopies } from './copies';
import { effacerPiecesProjet, effacerToutesLesPieces } from './effacement';

export type Classeur = ReturnType<typeof creerClasseur>;

export function creerClasseur() {
  const aSonTour = creerChaine();
  /** By project, its erasures that have not failed. */
  const effacements = new Map<string, number>();
  const estFerme = (projetId: string): boolean => (effacements.get(projetId) ?? 0) > 0;
  const { abonner, prevenir } = creerAbonnes();

  function compter(projetIds: readonly string[], ecart: 1 | -1): void {
    for (const id of projetIds) effacements.set(id, (effacements.get(id) ?? 0) + ecart);
  }

  return {
    /** An action that waits here for another turn waits for ever. */
    aSonTour,
    estFerme,

    /**
     * From now on these projects take no document. They stay closed once they are erased; after an
     * erasure that fails they are open again, and whoever shows them must look at what is left.
     */
    async pendantEffacement<T>(
      projetIds: readonly string[],
      effacer: () => Promise<T>,
    ): Promise<T> {
      compter(projetIds, 1);
      try {
        // A document that is being put on record now would come back.
        await aSonTour(() => {});
        return await effacer();
      } catch (erreur) {
        compter(projetIds, -1);
        prevenir();
        throw erreur;
      }
    },
    /** Hears of projects that are open again. */
    abonner,

    /** Both reject with "effacement_non_verifie". */
    effacerPiecesProjet: (projetId: string) => aSonTour(() => effacerPiecesProjet(projetId)),
    effacerToutesLesPieces: () => aSonTour(effacerToutesLesPieces),

    ...creerCopies(estFerme),
  };
}

export const classeur = creerClasseur();
