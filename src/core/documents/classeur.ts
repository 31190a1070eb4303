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
  const fermes = new Set<string>();
  const { abonner, prevenir } = creerAbonnes();

  return {
    /** An action that waits here for another turn waits for ever. */
    aSonTour,
    estFerme: (projetId: string): boolean => fermes.has(projetId),

    /**
     * From now on these projects take no document. They stay closed once they are erased; after an
     * erasure that fails they are open again, and whoever shows them must look at what is left.
     */
    async pendantEffacement<T>(
      projetIds: readonly string[],
      effacer: () => Promise<T>,
    ): Promise<T> {
      for (const id of projetIds) fermes.add(id);
      try {
        return await effacer();
      } catch (erreur) {
        for (const id of projetIds) fermes.delete(id);
        prevenir();
        throw erreur;
      }
    },
    /** Hears of projects that are open again. */
    abonner,

    /** Both reject with "effacement_non_verifie". */
    effacerPiecesProjet: (projetId: string) => aSonTour(() => effacerPiecesProjet(projetId)),
    effacerToutesLesPieces: (projetIds: readonly string[]) =>
      aSonTour(() => effacerToutesLesPieces(projetIds)),

    ...creerCopies((projetId) => fermes.has(projetId)),
  };
}

export const classeur = creerClasseur();
