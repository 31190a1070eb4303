/** What the phone keeps of a sign-in: the refresh token, in the secure store, and nothing else. */
import { coffreSecret, type CoffreSecret } from '../../platform/coffreSecret';
import { enOrdre } from '../../platform/ordre';
import { signalerFaute } from '../signaler';

export type EtatSession = 'invite' | 'connecte' | 'expiree';

/** Held in memory only. */
export interface Session {
  readonly access_token: string;
  readonly refresh_token: string | null;
  readonly id_token: string | null;
  /** When the access token ends: ISO 8601, UTC. */
  readonly expire_le: string;
}

const CLE_COFFRE = 'session.tessaly';
/** "1" while a sign-out has not reached the identity provider. Erasing the vault leaves it. */
export const CLE_DECONNEXION_ATTENTE = 'session.deconnexion_attente';

export function serialiserCoffre(session: Session | null | undefined): string | null {
  return session?.refresh_token
    ? JSON.stringify({ v: 2, refresh_token: session.refresh_token })
    : null;
}

/** Reads today's form and the older ones: both hold the token under the same name. */
export function relireCoffre(texte: string | null | undefined): Session | null {
  try {
    const jeton: unknown = JSON.parse(texte ?? '')?.refresh_token;
    return typeof jeton === 'string' && jeton !== '' ? etatARafraichir(jeton) : null;
  } catch (erreur) {
    signalerFaute(erreur);
    return null;
  }
}

export function coffreAncienFormat(texte: string): boolean {
  return texte !== '' && !texte.includes('"v":2');
}

/** A session that ended long ago, so that it is refreshed before any use. */
export function etatARafraichir(jeton: string): Session {
  return {
    access_token: '',
    refresh_token: jeton,
    id_token: null,
    expire_le: new Date(0).toISOString(),
  };
}

export function expireeSansRenouvellement(
  session: Session | null | undefined,
  maintenant = Date.now(),
): boolean {
  return Boolean(session && !session.refresh_token && Date.parse(session.expire_le) <= maintenant);
}

/** A key of its own for each expiry, so that each one is told. */
export function cleSessionExpiree(date = new Date()): string {
  return `session_expiree:${date.toISOString()}`;
}

export async function viderCleVerifie(
  store: Pick<CoffreSecret, 'getItem' | 'removeItem'>,
  cles: readonly string[],
): Promise<void> {
  const restantes: string[] = [];
  for (const cle of cles) {
    try {
      await store.removeItem(cle);
      if ((await store.getItem(cle)) !== null) restantes.push(cle);
    } catch (erreur) {
      signalerFaute(erreur);
      restantes.push(cle);
    }
  }
  if (restantes.length > 0) throw new Error(`coffre: non effacé (${restantes.join(', ')})`);
}

/**
 * The vault, one whole step after the other: a write that a sign-out overtakes is checked before the
 * erase begins, and the erase has the last word.
 */
export const { lireCoffre, ecrireCoffre, viderCoffre } = enOrdre({
  /** Null when nobody is signed in, and when the vault cannot be read. */
  async lireCoffre(): Promise<Session | null> {
    try {
      const texte = await coffreSecret.getItem(CLE_COFFRE);
      const session = relireCoffre(texte);
      if (session && texte && coffreAncienFormat(texte)) await ecrire(session).catch(signalerFaute);
      return session;
    } catch (erreur) {
      signalerFaute(erreur);
      return null;
    }
  },
  ecrireCoffre: ecrire,
  viderCoffre: vider,
});

export async function viderCoffreAuMieux(): Promise<void> {
  await viderCoffre().catch(signalerFaute);
}

async function ecrire(session: Session): Promise<void> {
  const texte = serialiserCoffre(session);
  if (texte === null) return vider();
  await coffreSecret.setItem(CLE_COFFRE, texte);
  const relu = await coffreSecret.getItem(CLE_COFFRE);
  if (relu !== texte) throw new Error('coffre: relecture différente');
}

function vider(): Promise<void> {
  return viderCleVerifie(coffreSecret, [CLE_COFFRE]);
}
