/** The recordings on the phone, one file each, until their text is written. Nothing here rejects. */
import { adresse, estTemporaire, fichiers } from '../../platform/fichiers';
import { signalerFaute, siPanne } from '../signaler';
import { vocalInterrompu } from './vocalInterrompu';
import { DOSSIER_VOCAUX } from './vocaux';

/** Moves a new recording to its lasting place and gives its address: the old one where that fails. */
export async function garderVocal(uri: string): Promise<string> {
  try {
    const gardee = await adresseLibre();
    await fichiers.deplacer(uri, gardee);
    return gardee;
  } catch (erreur) {
    signalerFaute(erreur);
    return uri;
  }
}

/**
 * A copy in the lasting place of a recording that could not be moved there, or that was cut short: by its name
 * a later start would take it for new. Null when none is needed or possible. The caller deletes the old one,
 * once nothing names it any more.
 */
export async function copierVocal(uri: string): Promise<string | null> {
  if (!estTemporaire(uri) && !vocalInterrompu(uri)) return null;
  try {
    const gardee = await adresseLibre();
    await fichiers.copier(uri, gardee);
    return gardee;
  } catch (erreur) {
    signalerFaute(erreur);
    return null;
  }
}

/** A clock reset by a flat battery may give one moment twice, and a move replaces what was there. */
async function adresseLibre(): Promise<string> {
  for (let ms = Date.now(); ; ms++) {
    const libre = adresse('documents', `${DOSSIER_VOCAUX}/vocal-${ms}.m4a`);
    if (!(await fichiers.existe(libre))) return libre;
  }
}

export async function supprimerVocal(uri: string): Promise<void> {
  await fichiers.supprimer(uri).catch(signalerFaute);
}

export async function listerVocaux(): Promise<readonly string[]> {
  try {
    const entrees = await fichiers.lister(adresse('documents', DOSSIER_VOCAUX));
    return entrees.filter(({ estDossier }) => !estDossier).map(({ uri }) => uri);
  } catch (erreur) {
    signalerFaute(erreur);
    return [];
  }
}

/** The recording in base64, or null when it cannot be read; `vocalPerdu` tells whether for good. */
export async function lireVocal(uri: string): Promise<string | null> {
  return fichiers.lireBase64(uri).catch(siPanne(null));
}

/** True only of a recording that is known not to exist: one that cannot be read just now is kept. */
export async function vocalPerdu(uri: string): Promise<boolean> {
  return fichiers.existe(uri).then(
    (existe) => !existe,
    () => false,
  );
}
