/** For stories told at random: chance, and what the user erases. */
import type { Dossier } from '../src/core/projects/creerDossier';

/** What a story remembers of its projects, by their ids. */
type Memoires = Map<string, { effacee: boolean }>;

/** The same story for the same number. */
export function creerHasard(graine: number) {
  let etat = graine;
  /** From 0 to 1. */
  function hasard(): number {
    etat = (etat + 0x6d2b79f5) | 0;
    let t = Math.imul(etat ^ (etat >>> 15), 1 | etat);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  }
  /** Undefined when there is nothing to choose from, whatever its type says. */
  const parmi = <T>(choix: readonly T[]): T => choix[Math.floor(hasard() * choix.length)]!;
  return { hasard, parmi };
}

/** An erasure that fails leaves the project, unless the battery dies before it is stored again. */
export function supprimer({ operations }: Dossier, memoires: Memoires, id = ''): void {
  Object.assign(memoires.get(id) ?? {}, { effacee: true });
  operations.supprimerProjet(id).then(
    () => memoires.delete(id),
    () => {},
  );
}

/** What she begins while it is under way goes too, unless all was gone by then. */
export function toutEffacer({ lire, operations }: Dossier, memoires: Memoires): void {
  for (const memoire of memoires.values()) memoire.effacee = true;
  operations.effacerTout().then(
    () => {
      const restent = lire().projets.map(({ id }) => id);
      for (const [id, { effacee }] of memoires) {
        if (effacee || !restent.includes(id)) memoires.delete(id);
      }
    },
    () => {},
  );
}
