/*
 * Takes the user from the system picker to an analysed table, or to a message that can be shown as
 * it is. Name and size are checked first, then the bytes are read, decoded and analysed. Failures
 * become a "refuse" result instead of an exception, and the picked copy is thrown away on the way
 * out.
 */
import { getDocumentAsync } from 'expo-document-picker';
import { signalerFaute } from '../../core/signaler';
import { jeterTemporaires } from '../../documents/temporaires';
import { fichiers } from '../../platform/fichiers';
import { analyserCsv, decoderCsv, verifierFichier, type AnalyseChiffres } from './tableauReels';

export type ChoixTableau =
  | { readonly fin: 'lu'; readonly analyse: AnalyseChiffres }
  | { readonly fin: 'refuse'; readonly message: string }
  /** She closed the picker. */
  | { readonly fin: 'annule' };

const ILLISIBLE =
  'Je n’arrive pas à lire ce fichier. Il est peut-être protégé : choisis-en un autre.';

/** Lets her pick a table, and reads it. Nothing of the file stays in the app. */
export async function choisirTableau(): Promise<ChoixTableau> {
  // Declared outside the try so that finally can see it; it stays undefined when no file was
  // picked.
  let copie: string | undefined;
  try {
    const { assets } = await getDocumentAsync({ type: '*/*', base64: false });
    const fichier = assets?.[0];
    if (!fichier) return { fin: 'annule' };
    copie = fichier.uri;
    // Comes before the read, so that a file of the wrong type or known to be too big is never
    // loaded into memory.
    const verification = verifierFichier(fichier.name, fichier.size ?? null);
    if (!verification.ok) return { fin: 'refuse', message: verification.message };
    const analyse = analyserCsv(decoderCsv(await fichiers.lireOctets(copie)));
    return analyse.illisible
      ? { fin: 'refuse', message: messageIllisible(analyse) }
      : { fin: 'lu', analyse };
  } catch (erreur) {
    signalerFaute(erreur);
    return { fin: 'refuse', message: ILLISIBLE };
  } finally {
    // Runs after the returns above too, whether the file was read, refused or failed.
    if (copie !== undefined) await jeterTemporaires([copie]);
  }
}

function messageIllisible({ erreurs: [premiere] }: AnalyseChiffres): string {
  return premiere
    ? `Je n’arrive pas à lire ce fichier : ${premiere.message}`
    : 'Je ne reconnais pas ce fichier.';
}
