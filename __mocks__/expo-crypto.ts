/** The preset's own stand-in answers every digest with an empty text; Node has the real ones. */
import { webcrypto } from 'node:crypto';

export const CryptoDigestAlgorithm = { SHA256: 'SHA-256' } as const;
export const CryptoEncoding = { HEX: 'hex', BASE64: 'base64' } as const;

export const randomUUID = () => webcrypto.randomUUID();
export const getRandomValues = (octets: Uint8Array<ArrayBuffer>) =>
  webcrypto.getRandomValues(octets);
export const digest = (algorithme: string, octets: BufferSource) =>
  webcrypto.subtle.digest(algorithme, octets as Uint8Array<ArrayBuffer>);

export async function digestStringAsync(
  algorithme: string,
  texte: string,
  { encoding = 'hex' }: { readonly encoding?: 'hex' | 'base64' } = {},
): Promise<string> {
  return Buffer.from(await digest(algorithme, Buffer.from(texte))).toString(encoding);
}
