import Constants from 'expo-constants';
import { randomUUID } from 'expo-crypto';
import { adresse, fichiers } from './fichiers';
import type * as Telephone from './pdf';

/** A page cannot print to a file: the local server does. Without it, this fails like a phone that cannot print. */
export const imprimerPdf: typeof Telephone.imprimerPdf = async (html) => {
  const reponse = await fetch(`${Constants.expoConfig?.extra?.serveur}/pdf`, {
    method: 'POST',
    headers: { 'Content-Type': 'text/html; charset=utf-8' },
    body: html,
  });
  if (!reponse.ok) throw new Error(`Impression refusée (${reponse.status})`);
  const uri = adresse('cache', `impressions/${randomUUID()}.pdf`);
  await fichiers.ecrireOctets(uri, new Uint8Array(await reponse.arrayBuffer()));
  return uri;
};
