/*
 * Keeps the app's files as Blobs in IndexedDB, behind the same functions as on the phone. An
 * address is first turned into its stored path, which refuses whatever lies outside the two
 * folders, while blob: and data: addresses are fetched directly. Display addresses are remembered
 * per path and must be dropped whenever that path is written or deleted.
 */
import { createStore, delMany, get, keys, set } from 'idb-keyval';
import { creerAdresses } from './adresses';
import type { Entree, Fichiers } from './fichiers';
import { enOrdre } from './ordre';

// One entry a file: its path under one of the two folders, and its content. Folders are implied.
const base = createStore('fichiers', 'contenus');

const CACHE = 'fichiers:///cache/';

const { adresse, situer } = creerAdresses({
  documents: 'fichiers:///documents/',
  cache: CACHE,
});

export { adresse };

export function estTemporaire(uri: string): boolean {
  return donneParLaPage(uri) || (situer(uri)?.startsWith('cache/') ?? false);
}

export const fichiers: Fichiers = enOrdre({
  lireTexte: async (uri: string) => (await lire(uri)).text(),
  lireBase64: async (uri: string) => enBase64(await lire(uri)),
  lireOctets: async (uri: string) => new Uint8Array(await (await lire(uri)).arrayBuffer()),

  ecrireTexte: (uri: string, texte: string) => ecrire(uri, new Blob([texte])),
  ecrireBase64: async (uri: string, base64: string) => ecrire(uri, await deBase64(base64)),
  ecrireOctets: (uri: string, octets: Uint8Array) =>
    ecrire(uri, new Blob([octets as Uint8Array<ArrayBuffer>])),

  // The source is read in full before anything is written, so a missing one rejects and leaves the
  // target as it was.
  copier: async (de: string, vers: string) => ecrire(vers, await lire(de)),
  async deplacer(de: string, vers: string) {
    await ecrire(vers, await lire(de));
    // A file moved onto itself must not be deleted after the write. The page's own addresses are
    // tested first because `cle` throws on them.
    if (donneParLaPage(de) || cle(de) !== cle(vers)) await supprimer(de);
  },
  supprimer,

  async existe(uri: string) {
    if (!donneParLaPage(uri)) return (await sous(uri)).length > 0;
    return lire(uri).then(
      () => true,
      () => false,
    );
  },
  taille: async (uri: string) => (await lire(uri)).size,

  lister: async (uri: string) => entrees(`${cle(uri)}/`, `${uri}/`),
  listerCache: () => entrees('cache/', CACHE),

  async placeLibre() {
    const { quota = Infinity, usage = 0 } = await navigator.storage.estimate();
    return quota - usage;
  },

  async uriAffichable(uri: string) {
    if (donneParLaPage(uri)) return uri;
    // Reuses one object URL per path, since each new one would hold its Blob until revoked.
    const affichee = affichees.get(cle(uri)) ?? URL.createObjectURL(await lire(uri));
    affichees.set(cle(uri), affichee);
    return affichee;
  },
});

const affichees = new Map<string, string>();

async function entrees(dossier: string, debut: string): Promise<readonly Entree[]> {
  // Keyed by name, so a folder met once per file inside it gives one entry. Under
  // "documents/pieces/", the path "documents/pieces/projet 1/notes.txt" gives the name "projet 1"
  // and a non-empty rest, hence a folder.
  const trouvees = new Map<string, Entree>();
  for (const chemin of await keys<string>(base)) {
    if (!chemin.startsWith(dossier)) continue;
    const [nom = '', ...reste] = chemin.slice(dossier.length).split('/');
    const uri = debut + encodeURIComponent(nom);
    trouvees.set(nom, { nom, uri, estDossier: reste.length > 0 });
  }
  return [...trouvees.values()];
}

/** Pickers and renderers of a page give the content itself, or an address that the page made. */
function donneParLaPage(uri: string): boolean {
  return /^(blob|data):/.test(uri);
}

function cle(uri: string): string {
  const lieu = situer(uri);
  if (!lieu) throw new Error(`Adresse hors des dossiers de l’appli : ${uri}`);
  return lieu;
}

/** The stored paths that an address covers: the file itself, or all that the folder holds. */
async function sous(uri: string): Promise<readonly string[]> {
  const chemin = cle(uri);
  const tous = await keys<string>(base);
  // The added slash keeps "pieces/projet 1" from also covering "pieces/projet 10".
  return tous.filter((autre) => autre === chemin || autre.startsWith(`${chemin}/`));
}

async function lire(uri: string): Promise<Blob> {
  if (donneParLaPage(uri)) return (await fetch(uri)).blob();
  const contenu = await get<Blob>(cle(uri), base);
  // An empty file is still a Blob and passes; this catches an entry that does not exist.
  if (!contenu) throw new Error(`Fichier absent : ${uri}`);
  return contenu;
}

async function ecrire(uri: string, contenu: Blob): Promise<void> {
  await set(cle(uri), contenu, base);
  // The old object URL still shows the former content, so the next display has to make a new one.
  oublierAffichage(cle(uri));
}

async function supprimer(uri: string): Promise<void> {
  // Nothing is stored for such an address; revoking lets the browser release what a blob: one
  // holds.
  if (donneParLaPage(uri)) return URL.revokeObjectURL(uri);
  const chemins = await sous(uri);
  await delMany([...chemins], base);
  chemins.forEach(oublierAffichage);
}

function oublierAffichage(chemin: string): void {
  const affichee = affichees.get(chemin);
  if (affichee) URL.revokeObjectURL(affichee);
  affichees.delete(chemin);
}

function enBase64(contenu: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const lecteur = new FileReader();
    // The result is a data: URL, and the part after its comma is the base64 text. An empty file
    // gives an empty string.
    lecteur.onload = () => resolve(String(lecteur.result).split(',')[1] ?? '');
    lecteur.onerror = () => reject(lecteur.error);
    lecteur.readAsDataURL(contenu);
  });
}

async function deBase64(base64: string): Promise<Blob> {
  return (await fetch(`data:application/octet-stream;base64,${base64}`)).blob();
}
