/** The copy of the plan for the platform: the very page that she shares. */
import { CryptoDigestAlgorithm, digest } from 'expo-crypto';
import { signalerFaute } from '../core/signaler';
import { hex } from '../documents/jpeg';
import { fichiers } from '../platform/fichiers';
import { imprimerPdf } from '../platform/pdf';
import { htmlPlan, type ProjetAImprimer } from '../print/htmlPlan';

export const PDF_OCTETS_MAX = 2 * 1024 * 1024;

export type ResultatPdfPlan =
  | {
      readonly etat: 'ok';
      readonly base64: string;
      readonly sha256: string;
      readonly taille: number;
    }
  | { readonly etat: 'trop_lourd' };

/** Fails when the phone cannot print, or read what it printed. */
export async function fabriquerPdfPlan(
  projet: Omit<ProjetAImprimer, 'envoyees'>,
): Promise<ResultatPdfPlan> {
  // The platform gets the plan alone, whatever she chose to send along elsewhere.
  const uri = await imprimerPdf(htmlPlan({ ...projet, envoyees: false }));
  try {
    const taille = await fichiers.taille(uri);
    if (taille > PDF_OCTETS_MAX) return { etat: 'trop_lourd' };
    const octets = (await fichiers.lireOctets(uri)) as Uint8Array<ArrayBuffer>;
    const sha256 = hex(await digest(CryptoDigestAlgorithm.SHA256, octets));
    // Encoded by the phone itself: a loop over the bytes would hold the screen while she types.
    return { etat: 'ok', base64: await fichiers.lireBase64(uri), sha256, taille };
  } finally {
    await fichiers.supprimer(uri).catch(signalerFaute);
  }
}
