/** "documents" is private and kept; the system may empty "cache" when the phone runs out of room. */
export type Dossier = 'documents' | 'cache';

type Racines = Readonly<Record<Dossier, string>>;

/** Names files inside the app's two folders, and nothing outside them. */
export function creerAdresses(racines: Racines) {
  /** The address of a file or folder, from its path in one of the two folders. Creates nothing. */
  function adresse(dossier: Dossier, chemin: string): string {
    const noms = chemin.split('/');
    if (!noms.every(estNom)) throw new Error(`Chemin refusé : ${chemin}`);
    return racines[dossier] + noms.map(encodeURIComponent).join('/');
  }

  /** Where an address leads, as "cache/…" or "documents/…", or null when that is outside the two. */
  function situer(uri: string): string | null {
    for (const dossier of ['documents', 'cache'] as const) {
      if (!uri.startsWith(racines[dossier])) continue;
      const noms = decoder(uri.slice(racines[dossier].length));
      if (noms?.every(estNom)) return [dossier, ...noms].join('/');
    }
    return null;
  }

  return { adresse, situer };
}

function estNom(nom: string): boolean {
  return nom !== '' && nom !== '.' && nom !== '..' && !/[/\\\0]/.test(nom);
}

function decoder(chemin: string): readonly string[] | null {
  try {
    return chemin.split('/').map(decodeURIComponent);
  } catch {
    return null;
  }
}
