import { envoyer, type Envoi } from '../../documents/envoi';
import { signalerFaute } from '../../core/signaler';
import { fichiers } from '../../platform/fichiers';
import { imprimerPdf } from '../../platform/pdf';

/**
 * Prints a page and hands it over, with the documents that go along. Gives false on a phone that has no
 * way to share, and rejects when it cannot print.
 */
export async function partagerPage(html: string, envoi: Omit<Envoi, 'pdf'>): Promise<boolean> {
  const pdf = await imprimerPdf(html);
  try {
    return await envoyer({ ...envoi, pdf });
  } finally {
    await fichiers.supprimer(pdf).catch(signalerFaute);
  }
}
