/** Which common financing base the app uses: the one it carries or the one the server sends. */
import type { Socle } from '../../data/schema-socle';

/** The three numbers of "0.2.0", or null for anything else. */
export function lireVersion(valeur: unknown): readonly number[] | null {
  if (typeof valeur !== 'string') return null;
  const version = valeur.trim();
  return /^\d+\.\d+\.\d+$/.test(version) ? version.split('.').map(Number) : null;
}

/** An unreadable version is lower than any readable one. */
export function comparerVersionsSocle(a: unknown, b: unknown): -1 | 0 | 1 {
  const versionA = lireVersion(a);
  const versionB = lireVersion(b);
  if (!versionA && !versionB) return 0;
  if (!versionA) return -1;
  if (!versionB) return 1;
  const difference = versionA.map((nombre, i) => nombre - Number(versionB[i])).find(Boolean) ?? 0;
  return difference === 0 ? 0 : difference < 0 ? -1 : 1;
}

/** On equal versions the server's base wins: it may have been corrected since. */
export function choisirSocle<Embarque extends Socle | null | undefined>(
  serveur: Socle | null | undefined,
  embarque: Embarque,
): Socle | Embarque {
  if (!serveur) return embarque;
  return embarque && comparerVersionsSocle(embarque.version_socle, serveur.version_socle) === 1
    ? embarque
    : avecIdsPropres(serveur);
}

/**
 * Base questions that once bore the id of a trade's question about something else. Answers are kept
 * by question id, so that "3 employees" would be read as a list of posts.
 */
export const IDS_PROPRES: ReadonlyMap<string, string> = new Map([
  ['q_employes', 'q_liste_postes'],
  ['q_concurrents', 'q_noms_concurrents'],
  ['q_produits', 'q_liste_produits'],
  ['q_stock', 'q_jours_stock'],
]);

/** Screens compare bases by identity, so each one is renamed once. */
const renommes = new WeakMap<Socle, Socle>();

function avecIdsPropres(socle: Socle): Socle {
  const dejaFait = renommes.get(socle);
  if (dejaFait) return dejaFait;
  const questions = socle.modules.flatMap((module) => module.questions);
  // An id that no question of the base bears is a trade's own, which a rule may name.
  const anciens = new Set(questions.map(({ id }) => id).filter((id) => IDS_PROPRES.has(id)));
  const propre = anciens.size > 0 ? (renommer(socle, anciens) as Socle) : socle;
  renommes.set(socle, propre);
  return propre;
}

/** Wherever the ids stand: questions, catch-up maps, rules and documents name them. */
function renommer(valeur: unknown, anciens: ReadonlySet<string>): unknown {
  if (typeof valeur === 'string') {
    return anciens.has(valeur) ? IDS_PROPRES.get(valeur) : valeur;
  }
  if (Array.isArray(valeur)) return valeur.map((element) => renommer(element, anciens));
  if (typeof valeur !== 'object' || valeur === null) return valeur;
  return Object.fromEntries(
    Object.entries(valeur).map(([cle, element]) => [cle, renommer(element, anciens)]),
  );
}
