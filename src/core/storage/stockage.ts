/** The one door to the key-value store: values as JSON texts, writes read back. Nothing here rejects. */
import { magasin, type Magasin } from '../../platform/magasin';
import { estFiche, type Fiche } from './fiche';
import { signalerFaute } from '../signaler';

/** "illisible" is there but cannot be read, perhaps just now: it must not be written over. */
export type Lecture =
  | { readonly etat: 'ok'; readonly valeur: unknown }
  | { readonly etat: 'absent' }
  | { readonly etat: 'illisible' };

/** For callers to whom a damaged value and none are the same. */
export async function lire(cle: string): Promise<unknown> {
  return valeurLue(await lireEtat(cle));
}

export function lireEtat(cle: string): Promise<Lecture> {
  return lireDistinct(magasin, cle);
}

/** What a busy storage fails to give once would be missed for the whole run. */
export async function lireDeuxFois(
  lire: (cle: string) => Promise<Lecture>,
  cle: string,
): Promise<Lecture> {
  const lecture = await lire(cle);
  return lecture.etat === 'illisible' ? lire(cle) : lecture;
}

/** Gives true once the value is known to be stored; `null` removes the key. */
export function ecrire(cle: string, valeur: unknown): Promise<boolean> {
  return ecrireVerifie(magasin, cle, valeur);
}

/** Erases every key; gives true only when none is left. */
export function effacerStockage(): Promise<boolean> {
  return effacerVerifie(magasin);
}

export function valeurLue(lecture: Lecture): unknown {
  return lecture.etat === 'ok' ? lecture.valeur : null;
}

/** Null also for a value that is no record. */
export function ficheLue(lecture: Lecture): Fiche | null {
  const valeur = valeurLue(lecture);
  return estFiche(valeur) ? valeur : null;
}

export async function lireDistinct(store: Magasin, cle: string): Promise<Lecture> {
  try {
    const texte = await store.getItem(cle);
    return texte === null ? { etat: 'absent' } : { etat: 'ok', valeur: JSON.parse(texte) };
  } catch (erreur) {
    signalerFaute(erreur);
    return { etat: 'illisible' };
  }
}

export async function ecrireVerifie(
  store: Magasin,
  cle: string,
  valeur: unknown,
): Promise<boolean> {
  try {
    if (valeur === null || valeur === undefined) {
      await store.removeItem(cle);
      return (await store.getItem(cle)) === null;
    }
    // Nothing comes out for a function, whatever the type says.
    const texte: string | undefined = JSON.stringify(valeur);
    if (texte === undefined) return false;
    await store.setItem(cle, texte);
    return (await store.getItem(cle)) === texte;
  } catch (erreur) {
    signalerFaute(erreur);
    return false;
  }
}

export async function effacerVerifie(store: Magasin): Promise<boolean> {
  try {
    // Asked for together, so that nothing that another part of the app saves comes between.
    const [, cles] = await Promise.all([store.clear(), store.getAllKeys()]);
    return cles.length === 0;
  } catch (erreur) {
    signalerFaute(erreur);
    return false;
  }
}
