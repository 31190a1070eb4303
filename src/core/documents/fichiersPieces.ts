/** The documents' files: one folder a project in the private documents folder. Nothing here rejects. */
import { adresse, fichiers } from '../../platform/fichiers';
import { signalerFaute, siPanne } from '../signaler';
import { cheminPiece, DOSSIER_PIECES, fichiersDe, type Piece } from './piece';

/** What a verified deletion works through; the paths are whatever it takes. */
export interface AccesFichiers {
  readonly existe: (chemin: string) => Promise<boolean>;
  /** A file, or a folder with all that it holds. */
  readonly supprimer: (chemin: string) => Promise<void>;
}

/** By their path within the pieces folder. */
const PIECES: AccesFichiers = {
  existe: async (chemin) => fichiers.existe(adressePiece(chemin)),
  supprimer: async (chemin) => fichiers.supprimer(adressePiece(chemin)),
};

function adressePiece(chemin: string): string {
  return adresse('documents', `${DOSSIER_PIECES}/${chemin}`);
}

export function uriFichier(projetId: string, nom: string): string {
  return adressePiece(cheminPiece(projetId, nom));
}

/** Null when nobody can tell. */
export async function fichierExiste(uri: string): Promise<boolean | null> {
  const existe = await fichiers.existe(uri).catch(siPanne(null));
  // Android also says "not there" of what belongs to another app and may not be opened now.
  return existe || !uri.startsWith('content:') ? existe : null;
}

/** Every file's path within the pieces folder, or null when it could not be read. */
export async function listerFichiers(): Promise<readonly string[] | null> {
  try {
    const entrees = await fichiers.lister(adresse('documents', DOSSIER_PIECES));
    const chemins = entrees.map(async ({ nom, uri, estDossier }) => {
      if (!estDossier) return [nom];
      const dedans = await fichiers.lister(uri);
      return dedans
        .filter((entree) => !entree.estDossier)
        .map((fichier) => `${nom}/${fichier.nom}`);
    });
    return (await Promise.all(chemins)).flat();
  } catch (erreur) {
    signalerFaute(erreur);
    return null;
  }
}

/** Tries every path, whatever becomes of the others. Gives true once all are known to be gone. */
export async function supprimerVerifie(
  acces: AccesFichiers,
  chemins: readonly string[],
): Promise<boolean> {
  let tousPartis = true;
  for (const chemin of chemins) {
    let parti = false;
    // A photo that is being prepared may be written there meanwhile, and then its thumbnail.
    for (let essai = 0; !parti && essai < 3; essai += 1) {
      await acces.supprimer(chemin).catch(signalerFaute);
      parti = !(await acces.existe(chemin).catch(siPanne(true)));
    }
    tousPartis &&= parti;
  }
  return tousPartis;
}

/** Gives true once these paths within the pieces folder are known to be gone. */
export function supprimerFichiers(chemins: readonly string[]): Promise<boolean> {
  return supprimerVerifie(PIECES, chemins);
}

export function supprimerFichiersPiece(
  projetId: string,
  piece: Pick<Piece, 'fichier' | 'vignette'>,
): Promise<boolean> {
  return supprimerFichiers(fichiersDe(projetId, piece));
}
