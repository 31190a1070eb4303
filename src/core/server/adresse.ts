/** Which server the app talks to, and who may go where. */
import type { EtatSession } from '../session/coffre';
import { configuration } from '../configuration';
import { aLeRole } from '../session/jetons';

/** Without a trailing slash. The user's access token goes to this origin and to no other. */
export const API_PAR_DEFAUT = (configuration.serveur ?? '').replace(/\/+$/, '');

/** Taps on the version line that open the server settings. */
export const TOUCHERS_REGLAGE_SERVEUR = 7;

/**
 * Scheme, host and port of an http address, or null. A request drops the tabs and line ends that an
 * address holds, and what stood around them joins up: such an address leads elsewhere than it reads.
 */
export function origineDe(adresse: string | null | undefined): string | null {
  const texte = (adresse ?? '').trim().toLowerCase();
  const [, schema = '', autorite = ''] =
    /^(https?):\/\/([^/?#\s]+)(?:[/?#][^\t\r\n]*)?$/.exec(texte) ?? [];
  const hote = autorite.replace(schema === 'https' ? /:443$/ : /:80$/, '');
  return /^(?:\[[\da-f:.]+\]|[a-z\d._-]+)(?::\d{1,5})?$/.test(hote) ? `${schema}://${hote}` : null;
}

export function memeOrigine(a: string | null | undefined, b: string | null | undefined): boolean {
  const origine = origineDe(a);
  return origine !== null && origine === origineDe(b);
}

/** The one rule by which the user's access token leaves the app. */
export function jetonPourBase(
  base: string,
  jeton: string | null | undefined,
  parDefaut: string,
): string | null {
  return jeton && memeOrigine(base, parDefaut) ? jeton : null;
}

/** Only a development build may talk to a server typed by hand. */
export function adresseServeur(
  variante: string | undefined,
  manuelle: string | null | undefined,
  parDefaut: string,
): string {
  return (variante === 'dev' && manuelle?.trim()) || parDefaut;
}

export function modeEssai(adresse: string, parDefaut: string): boolean {
  return adresse.trim() !== parDefaut.trim();
}

export function serveurVisible(variante: string | undefined): boolean {
  return variante === 'dev';
}

/** Counts a tap on the version line; `ouvre` when it is the one that opens the server settings. */
export function toucherVersion(
  compte: number,
  variante: string | undefined,
): { readonly compte: number; readonly ouvre: boolean } {
  if (!serveurVisible(variante)) return { compte: 0, ouvre: false };
  const ouvre = compte + 1 >= TOUCHERS_REGLAGE_SERVEUR;
  return { compte: ouvre ? 0 : compte + 1, ouvre };
}

export function peutAdministrer(
  etat: EtatSession,
  roles: readonly string[] | null | undefined,
): boolean {
  return etat === 'connecte' && aLeRole(roles);
}
