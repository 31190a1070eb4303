/** Tells the server, once and outside the queue, that she no longer follows: her phone is about to be emptied. */
import type * as client from './client';
import { corpsAccords } from './protocole';

export interface ContexteArret {
  readonly vivant: () => boolean;
  readonly configuration: () => Promise<client.ConfigSuivi | null>;
  readonly uuid: () => string;
  readonly envoyer: typeof client.envoyerAccords;
}

/** "rien" when there was nothing to stop. */
export async function arreterSuivi({
  vivant,
  configuration,
  uuid,
  envoyer,
}: ContexteArret): Promise<'arrete' | 'echec' | 'rien'> {
  if (!vivant()) return 'rien';
  const config = await configuration();
  // By now the token may be somebody else's.
  if (!config || !vivant()) return 'echec';
  const { ok } = await envoyer(config, corpsAccords(uuid(), false, false));
  return ok ? 'arrete' : 'echec';
}
