/** The files of a phone, in memory: `tenter` decides when, and whether, each operation happens. */
import type { Entree, Fichiers } from '../src/platform/fichiers';
import { enOrdre } from '../src/platform/ordre';

/**
 * Plays a file system over one flat map from uri to bytes, in which a folder exists only as the
 * beginning of some uris. Reads, writes, moves and listings hand their work to `tenter` as
 * `faire`, and touch the map only when it runs. The map is the caller's, so its contents outlive
 * the object returned here.
 */
export type Tenter = <T>(operation: keyof Fichiers, uri: string, faire: () => T) => Promise<T>;

export function creerFichiers(contenus: Map<string, Uint8Array>, tenter: Tenter): Fichiers {
  function lire(uri: string): Uint8Array {
    const octets = contenus.get(uri);
    if (!octets) throw new Error(`Fichier absent : ${uri}`);
    return octets;
  }

  // The slash keeps "a/bc" out of what lies under "a/b". The keys are copied first, so `supprimer`
  // can delete while it goes through them.
  const sous = (uri: string) =>
    [...contenus.keys()].filter((autre) => autre === uri || autre.startsWith(`${uri}/`));

  function entrees(debut: string): readonly Entree[] {
    const noms = new Map<string, Entree>();
    for (const uri of contenus.keys()) {
      if (!uri.startsWith(debut)) continue;
      // Under "d/", "d/a/1.jpg" gives the name "a" with a rest, hence a folder; "d/a/2.jpg" falls
      // on the same entry.
      const [nom = '', ...reste] = uri.slice(debut.length).split('/');
      noms.set(nom, { nom, uri: debut + nom, estDossier: reste.length > 0 });
    }
    return [...noms.values()];
  }

  /** A battery that dies on the way leaves half a file. */
  async function ecrireOctets(uri: string, octets: Uint8Array): Promise<void> {
    // `tenter` is called twice a write: if the second call rejects, the first half stays, 2 bytes
    // of 5.
    await tenter('ecrireOctets', uri, () => {
      contenus.set(uri, octets.subarray(0, octets.length / 2));
    });
    await tenter('ecrireOctets', uri, () => contenus.set(uri, octets));
  }

  return enOrdre({
    lireTexte: (uri) => tenter('lireTexte', uri, () => Buffer.from(lire(uri)).toString()),
    lireBase64: (uri) => tenter('lireBase64', uri, () => Buffer.from(lire(uri)).toString('base64')),
    lireOctets: (uri) => tenter('lireOctets', uri, () => lire(uri)),
    ecrireTexte: (uri, texte) => ecrireOctets(uri, Buffer.from(texte)),
    ecrireBase64: (uri, base64) => ecrireOctets(uri, Buffer.from(base64, 'base64')),
    ecrireOctets,
    copier: (de, vers) => tenter('copier', de, () => void contenus.set(vers, lire(de))),
    deplacer: (de, vers) =>
      tenter('deplacer', de, () => {
        // `lire` throws before anything is set, so a missing source leaves the target as it was.
        contenus.set(vers, lire(de));
        contenus.delete(de);
      }),
    /** A folder goes file by file: a phone may refuse one on the way. */
    async supprimer(uri) {
      // The first refusal stops the loop, and the files already deleted stay deleted.
      for (const un of sous(uri)) await tenter('supprimer', un, () => void contenus.delete(un));
    },
    existe: (uri) => tenter('existe', uri, () => sous(uri).length > 0),
    taille: (uri) => tenter('taille', uri, () => lire(uri).length),
    lister: (uri) => tenter('lister', uri, () => entrees(`${uri}/`)),
    listerCache: () => tenter('listerCache', '', () => entrees('file:///mock/cache/')),
    placeLibre: async () => Infinity,
    uriAffichable: async (uri) => uri,
  } satisfies Fichiers);
}
