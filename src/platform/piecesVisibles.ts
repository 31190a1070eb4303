import { requireOptionalNativeModule } from 'expo';

/**
 * What a phone's build may carry: copies of documents in the shared Downloads folder, and several files
 * in one share. Copies are known by their "content://" address.
 */
export interface PiecesVisibles {
  /** Whether copies can be made now. */
  readonly disponible: () => boolean;
  readonly existe: (adresse: string) => Promise<boolean>;
  /** These two give true once it is done. */
  readonly supprimer: (adresse: string) => Promise<boolean>;
  readonly renommer: (adresse: string, nom: string) => Promise<boolean>;
  /** Makes the missing folders, and gives the copy as it came to be. */
  readonly copier: (
    source: string,
    racine: string,
    dossier: string,
    nom: string,
    format: string,
  ) => Promise<{ readonly nom: string; readonly adresse: string }>;
  /** Gives how many items remain under this folder. */
  readonly effacerTout: (racine: string) => Promise<number>;
  readonly partager: (adresses: readonly string[], titre: string) => Promise<unknown>;
}

/** Null in a build without it, and in a browser: a page cannot see or delete what it has downloaded. */
export const piecesVisibles = requireOptionalNativeModule<PiecesVisibles>('PiecesVisibles');
