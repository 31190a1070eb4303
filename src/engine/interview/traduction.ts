/** How much of what the app asks and tells is translated: she learns it before she starts. */
import type { Langue } from '../../data/schema';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { MODELES } from './modeles';

const SEUIL = 0.95;

/** By language. The carried content never changes, and walking through it takes a while. */
const dejaDit = new Map<string, boolean>();

export function questionsPasEncoreTraduites(langue: string): boolean {
  if (langue !== 'ln' && langue !== 'sw') return false;
  const dit =
    dejaDit.get(langue) ?? questionsEnFrancais(partTraduite([...MODELES, SOCLE_EMBARQUE], langue));
  dejaDit.set(langue, dit);
  return dit;
}

export function questionsEnFrancais(part: number): boolean {
  return part < SEUIL;
}

/** From 0 to 1, among the texts that there are in French. */
export function partTraduite(contenus: readonly unknown[], langue: Langue): number {
  let francais = 0;
  let traduits = 0;

  function compter(valeur: unknown): void {
    if (typeof valeur !== 'object' || valeur === null) return;
    if (!estTexteLocalise(valeur)) return Object.values(valeur).forEach(compter);
    if (!valeur.fr.trim()) return;
    francais += 1;
    if (valeur[langue].trim()) traduits += 1;
  }

  contenus.forEach(compter);
  return francais === 0 ? 1 : traduits / francais;
}

function estTexteLocalise(fiche: object): fiche is Record<Langue, string> {
  const { fr, ln, sw } = fiche as Partial<Record<Langue, unknown>>;
  return [fr, ln, sw].every((texte) => typeof texte === 'string');
}
