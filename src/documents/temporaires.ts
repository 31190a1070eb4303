/** What preparing a photo leaves in the cache. It goes whatever the outcome, and nothing here rejects for it. */
import { signalerFaute, siPanne } from '../core/signaler';
import { adresse, estTemporaire, fichiers } from '../platform/fichiers';
import { oublierImagesOuvertes, rendreJpeg } from './rendu';

/** A file that the user picked outside the cache is hers, and stays. */
export async function jeterTemporaires(uris: readonly string[]): Promise<void> {
  for (const uri of uris.filter(estTemporaire)) {
    await fichiers.supprimer(uri).catch(signalerFaute);
  }
}

/** Android's picker leaves copies here, of what was cropped or when it is cut short. */
const DOSSIER_SELECTEUR = 'ImagePicker';

/** Where pickers and renders put their files. */
const DOSSIERS = [DOSSIER_SELECTEUR, 'DocumentPicker', 'ImageManipulator'];

/** Those since `avant`. What was there before may be an old photo answer, and its only copy. */
export async function nouvellesCopies(avant: readonly string[]): Promise<readonly string[]> {
  return (await contenu(DOSSIER_SELECTEUR)).filter((uri) => !avant.includes(uri));
}

export async function temporaires(): Promise<readonly string[]> {
  return (await Promise.all(DOSSIERS.map(contenu))).flat();
}

async function contenu(dossier: string): Promise<readonly string[]> {
  const fichiersLa = await fichiers.lister(adresse('cache', dossier)).catch(siPanne([]));
  return fichiersLa.map(({ uri }) => uri);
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
    await jeterRendus(uris);
  }
}

/** And the copies that opening them has left elsewhere. */
export async function jeterRendus(uris: readonly string[]): Promise<void> {
  await jeterTemporaires(uris);
  await oublierImagesOuvertes().catch(signalerFaute);
}
