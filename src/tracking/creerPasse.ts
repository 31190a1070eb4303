import { signaler } from '../core/signaler';

/**
 * One run at a time. A call during a run leads to one more, since it may bring something new, and comes
 * back when that one has ended.
 */
export function creerPasse(tour: () => Promise<void>): () => Promise<void> {
  let encore = false;
  let enCours: Promise<void> | null = null;

  async function tourner(): Promise<void> {
    try {
      while (encore) {
        encore = false;
        await tour();
      }
    } catch (erreur) {
      signaler(erreur);
    } finally {
      enCours = null;
    }
  }

  return function passer() {
    encore = true;
    return (enCours ??= tourner());
  };
}
