/**
 * What she was saying or writing in a project that she has left for another: a recording takes a while to
 * end. It waits here until the phone holds it, or until she is back there.
 */
import { signaler } from '../signaler';
import type { Ecritures } from '../storage/ecritures';
import { ficheLue } from '../storage/stockage';
import { ouvrirFiche } from './fiches';
import { cleProjet, type Projet } from './projets';

/** Null changes nothing. The same change may be made twice. */
export type Changement = (projet: Projet) => Partial<Projet> | null;

const NOUVEL_ESSAI_MS = 5000;

export function creerRetards(ecritures: Ecritures, sauver: (projet: Projet) => void) {
  const retards = new Map<string, readonly Changement[]>();

  function ajouter(id: string, changement: Changement): void {
    retards.set(id, [...(retards.get(id) ?? []), changement]);
    ecrire(id).catch(signaler);
  }

  async function ecrire(id: string): Promise<void> {
    const attendus = retards.get(id);
    if (!attendus) return;
    const lecture = await ecritures.lire(cleProjet(id));
    // More has come since, or she is back.
    if (retards.get(id) !== attendus) return;
    if (lecture.etat === 'illisible') {
      setTimeout(() => ecrire(id).catch(signaler), NOUVEL_ESSAI_MS);
      return;
    }
    const fiche = ficheLue(lecture);
    const ouverture = fiche && ouvrirFiche(id, fiche);
    if (ouverture) sauver(attendus.reduce(avecChangement, ouverture.projet));
    const finis = !ouverture || (await ecritures.stocker(cleProjet(id)));
    if (finis && retards.get(id) === attendus) retards.delete(id);
  }

  /** The project as it opens. */
  function rattraper(projet: Projet): Projet {
    const attendus = retards.get(projet.id) ?? [];
    retards.delete(projet.id);
    return attendus.reduce(avecChangement, projet);
  }

  return { ajouter, rattraper };
}

/** With its new date. */
export function avecChangement(projet: Projet, changement: Changement): Projet {
  const suite = changement(projet);
  return suite ? { ...projet, ...suite, modifieLe: new Date().toISOString() } : projet;
}
