/** Deletes the files that no document names, never while a document is being made. */
import type { Classeur } from '../core/documents/classeur';
import { listerFichiers, supprimerFichiers } from '../core/documents/fichiersPieces';
import { clePieces } from '../core/documents/magasinPieces';
import { CLE_PROJETS } from '../core/projects/projets';
import { signalerFaute, siPanne } from '../core/signaler';
import { lireEtat, type Lecture } from '../core/storage/stockage';
import { magasin } from '../platform/magasin';
import { fichiersANettoyer, idsProjetsConnus } from './orphelins';

export type Nettoyage = ReturnType<typeof creerNettoyage>;

export function creerNettoyage(classeur: Classeur, idOuvert: () => string | null) {
  /** Documents being made have files before any record names them. */
  let travaux = 0;
  // A cleanup asked for during work leaves this mark, and the end of the last work starts it.
  let du = false;

  async function nettoyer(): Promise<void> {
    await classeur.aSonTour(chercher).catch(signalerFaute);
  }

  async function chercher(): Promise<void> {
    if (remettre()) return;
    const [index, cles] = await Promise.all([
      lireEtat(CLE_PROJETS),
      magasin.getAllKeys().catch(siPanne(null)),
    ]);
    const ids = idsProjetsConnus({ index, cles, actifId: idOuvert() });
    // With the projects in doubt, nothing is deleted.
    if (!ids) return;
    const metadonnees: Record<string, Lecture> = {};
    for (const id of ids) metadonnees[id] = await lireEtat(clePieces(id));
    const presents = await listerFichiers();
    // Asked again after the reads: a document begun meanwhile may have a file in presents that
    // metadonnees does not name.
    if (remettre()) return;
    await supprimerFichiers(fichiersANettoyer({ presents, ids, metadonnees }));
  }

  /** Whether it must wait for the end of the work under way. */
  function remettre(): boolean {
    du ||= travaux > 0;
    return travaux > 0;
  }

  async function pendantTravail<T>(travailler: () => Promise<T>): Promise<T> {
    travaux += 1;
    try {
      // The await matters: without it, finally would lower the count while the work still runs.
      return await travailler();
    } finally {
      travaux -= 1;
      // With two works under way, the first to end leaves the count at 1 and nothing happens; the
      // second brings it to 0 and starts a single cleanup, however many were put off. A failed
      // work counts as ended too.
      if (travaux === 0 && du) {
        du = false;
        void nettoyer();
      }
    }
  }

  return { nettoyer, pendantTravail };
}
