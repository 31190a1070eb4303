import { Directory, File, Paths } from 'expo-file-system';
import { creerAdresses } from './adresses';
import { enOrdre } from './ordre';

export type Entree = Readonly<{ nom: string; uri: string; estDossier: boolean }>;

const { adresse, situer } = creerAdresses({
  documents: Paths.document.uri,
  cache: Paths.cache.uri,
});

export { adresse };

/** True of what lies in the cache folder: a print, a render, a picker's copy. */
export function estTemporaire(uri: string): boolean {
  return situer(uri)?.startsWith('cache/') ?? false;
}

/**
 * The app's files, by address (`adresse`). What fails rejects, and a missing file is a failure,
 * except where a function says otherwise. The source of a read or a copy may also be an address
 * that a picker gave.
 */
export const fichiers = enOrdre({
  lireTexte: async (uri: string) => source(uri).text(),
  lireBase64: async (uri: string) => source(uri).base64(),
  lireOctets: async (uri: string): Promise<Uint8Array> => source(uri).bytes(),

  /** Writing makes the missing folders and replaces the file that was there. */
  async ecrireTexte(uri: string, texte: string): Promise<void> {
    cible(uri).write(texte);
  },
  async ecrireBase64(uri: string, base64: string): Promise<void> {
    cible(uri).write(base64, { encoding: 'base64' });
  },
  async ecrireOctets(uri: string, octets: Uint8Array): Promise<void> {
    const fichier = cible(uri);
    fichier.write(octets);
    // On a full phone the system writes the bytes that fit and reports no error.
    if (fichier.size !== octets.length) throw new Error(`Fichier écrit en partie : ${uri}`);
  },

  copier: (de: string, vers: string) => transferer('copy', de, vers),
  deplacer: (de: string, vers: string) => transferer('move', de, vers),

  /** Deletes a file, or a folder with all that it holds. What is not there is already deleted. */
  async supprimer(uri: string): Promise<void> {
    const trouve = [new File(dedans(uri)), new Directory(uri)].find((chose) => chose.exists);
    trouve?.delete();
  },

  /** Tells whether a file or a folder is there. */
  existe: async (uri: string) => source(uri).exists || new Directory(uri).exists,
  taille: async (uri: string) => present(uri).size,

  /** What lies directly in a folder; nothing when the folder is not there. */
  lister: async (uri: string) => entrees(new Directory(dedans(uri)), `${uri}/`),
  /** The same of the whole cache folder. */
  listerCache: async () => entrees(Paths.cache, Paths.cache.uri),

  /** In bytes. */
  placeLibre: async () => Paths.availableDiskSpace,

  /** An address that an image or a player can show. It holds until the file changes. */
  uriAffichable: async (uri: string) => uri,
});

export type Fichiers = typeof fichiers;

function entrees(dossier: Directory, debut: string): readonly Entree[] {
  if (!dossier.exists) return [];
  return dossier.list().map((chose) => ({
    nom: chose.name,
    uri: debut + encodeURIComponent(chose.name),
    estDossier: chose instanceof Directory,
  }));
}

function dedans(uri: string): string {
  if (!situer(uri)) throw new Error(`Adresse hors des dossiers de l’appli : ${uri}`);
  return uri;
}

function source(uri: string): File {
  return new File(uri.startsWith('content://') ? uri : dedans(uri));
}

function present(uri: string): File {
  const fichier = source(uri);
  if (!fichier.exists) throw new Error(`Fichier absent : ${uri}`);
  return fichier;
}

function cible(uri: string): File {
  const fichier = new File(dedans(uri));
  fichier.parentDirectory.create({ intermediates: true, idempotent: true });
  return fichier;
}

async function transferer(geste: 'copy' | 'move', de: string, vers: string): Promise<void> {
  // The system deletes the target before it looks at the source: a file sent onto itself, or a
  // missing source, would lose what was there.
  const fichier = present(de);
  if (situer(de) === situer(dedans(vers))) return;
  await fichier[geste](cible(vers), { overwrite: true });
}
