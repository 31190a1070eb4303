import type { Telephone } from './parcours';

export interface Recu {
  readonly nom: string;
  readonly octets: Buffer;
}

/** The file that the app hands over when this is done. */
export async function recevoir({ page }: Telephone, faire: () => Promise<unknown>): Promise<Recu> {
  const telechargement = page.waitForEvent('download');
  await faire();
  const recu = await telechargement;
  const morceaux: Buffer[] = [];
  for await (const morceau of await recu.createReadStream()) morceaux.push(morceau as Buffer);
  return { nom: recu.suggestedFilename(), octets: Buffer.concat(morceaux) };
}
