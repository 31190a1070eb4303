/** What preparing a photo leaves in the cache. It goes whatever the outcome, and nothing here rejects for it. */
import { signalerFaute } from '../core/signaler';
import { estTemporaire, fichiers } from '../platform/fichiers';
import { oublierImagesOuvertes, rendreJpeg } from './rendu';

/** A file that the user picked outside the cache is hers, and stays. */
export async function jeterTemporaires(uris: readonly string[]): Promise<void> {
  for (const uri of uris.filter(estTemporaire)) {
    await fichiers.supprimer(uri).catch(signalerFaute);
  }
}

/** Lends a way to render, and deletes every render once the work has ended. */
export async function avecRendus<T>(
  travailler: (rendre: typeof rendreJpeg) => Promise<T>,
): Promise<T> {
  const uris: string[] = [];
  try {
    return await travailler(async (...demande) => {
      const rendu = await rendreJpeg(...demande);
      uris.push(rendu.resultat.uri);
      return rendu;
    });
  } finally {
    await jeterTemporaires(uris);
    await oublierImagesOuvertes().catch(signalerFaute);
  }
}
