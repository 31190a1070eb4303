/**
 * Writes that nobody waits for. Each key goes to storage at its turn, with the newest value asked for
 * it. What is refused is kept here and tried again: on a full phone it is the only copy.
 */
import type { Magasin } from '../../platform/magasin';
import { ecrireVerifie, lireDeuxFois, lireDistinct, type Lecture } from './stockage';

const NOUVEL_ESSAI_MS = 5000;
/** A save that lasts longer than this is one that fails. */
const PATIENCE_MS = 4000;

/** A hold on some keys. */
export interface Retenue {
  /** Reads what is stored there, and holds it back like a write: it can be erased, and is stored again. */
  readonly garder: (cle: string) => Promise<Lecture>;
  /** Forgets what was held back. */
  readonly oublier: () => void;
  /** Lets the keys go, with what is still held back. */
  readonly lever: () => void;
}

type Concerne = (cle: string) => boolean;

export type Ecritures = ReturnType<typeof creerEcritures>;

/** `prevenir` is told when something has been waiting for storage too long, and when all is stored again. */
export function creerEcritures(magasin: Magasin, prevenir: (enRetard: boolean) => void = () => {}) {
  /** The newest value of each key that storage is not yet known to hold. */
  const attendues = new Map<string, unknown>();
  const enCours = new Map<string, Promise<boolean>>();
  const retenues = new Set<Concerne>();
  let minuterie: ReturnType<typeof setTimeout> | undefined;
  let patience: ReturnType<typeof setTimeout> | undefined;

  function ecrire(cle: string, valeur: unknown): void {
    attendues.set(cle, valeur);
    patience ??= setTimeout(() => prevenir(true), PATIENCE_MS);
    void stocker(cle);
  }

  /** Gives true once storage holds the newest value, false when it has refused it or is held back. */
  function stocker(cle: string): Promise<boolean> {
    const tour = enCours.get(cle) ?? vider(cle);
    enCours.set(cle, tour);
    return tour;
  }

  async function vider(cle: string): Promise<boolean> {
    // Changes made in one turn make one write.
    await null;
    try {
      while (attendues.has(cle)) {
        if (estRetenue(cle)) return false;
        const valeur = attendues.get(cle);
        const ecrite = await ecrireVerifie(magasin, cle, valeur);
        if (attendues.get(cle) !== valeur) continue;
        if (!ecrite) {
          minuterie ??= setTimeout(reprendre, NOUVEL_ESSAI_MS);
          return false;
        }
        attendues.delete(cle);
      }
      return true;
    } finally {
      enCours.delete(cle);
      // Last: whoever hears of it may write again at once.
      calmer();
    }
  }

  function reprendre(): void {
    clearTimeout(minuterie);
    minuterie = undefined;
    for (const cle of attendues.keys()) void stocker(cle);
  }

  function calmer(): void {
    if (attendues.size > 0) return;
    clearTimeout(patience);
    patience = undefined;
    prevenir(false);
  }

  function estRetenue(cle: string): boolean {
    return [...retenues].some((concerne) => concerne(cle));
  }

  /** What storage holds, or will hold. */
  async function lire(cle: string): Promise<Lecture> {
    if (!attendues.has(cle)) return lireDistinct(magasin, cle);
    const valeur = attendues.get(cle);
    return valeur === null ? { etat: 'absent' } : { etat: 'ok', valeur };
  }

  /** Holds these keys back, and waits for their writes under way. */
  async function retenir(concerne: Concerne): Promise<Retenue> {
    retenues.add(concerne);
    await Promise.all([...enCours].filter(([cle]) => concerne(cle)).map(([, tour]) => tour));
    return {
      async garder(cle) {
        const lecture = await lireDeuxFois(lire, cle);
        if (lecture.etat === 'ok' && !attendues.has(cle)) attendues.set(cle, lecture.valeur);
        return lecture;
      },
      oublier() {
        for (const cle of [...attendues.keys()]) if (concerne(cle)) attendues.delete(cle);
        calmer();
      },
      lever() {
        retenues.delete(concerne);
        reprendre();
      },
    };
  }

  return { ecrire, stocker, estRetenue, lire, retenir, reprendre };
}
