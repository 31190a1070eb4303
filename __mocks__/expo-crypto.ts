/** The preset's own stand-in answers every digest with an empty text; Node has the real ones. */
import { createHash, webcrypto } from 'node:crypto';

export const CryptoDigestAlgorithm = { SHA256: 'SHA-256' } as const;
export const CryptoEncoding = { HEX: 'hex', BASE64: 'base64' } as const;

export const randomUUID = () => webcrypto.randomUUID();
export const getRandomValues = (octets: Uint8Array<ArrayBuffer>) =>
  webcrypto.getRandomValues(octets);
export const digest = async (algorithme: string, octets: ArrayBuffer | Uint8Array) =>
  new Uint8Array(createHash(algorithme).update(new Uint8Array(octets)).digest()).buffer;

export async function digestStringAsync(
  algorithme: string,
  texte: string,
  { encoding = 'hex' }: { readonly encoding?: 'hex' | 'base64' } = {},
): Promise<string> {
  return createHash(algorithme).update(texte).digest(encoding);
}
