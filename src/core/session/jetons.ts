/**
 * What the identity provider's tokens say. Their signatures are not checked: they only ever come from
 * the provider's own token endpoint.
 */
import { estFiche, type Fiche } from '../storage/fiche';

export const ROLE_ADMIN = 'zembrio-admin';
/** Any other role of a token is left unread. */
export const ROLES_CONNUS: readonly string[] = [ROLE_ADMIN];
export const TOLERANCE_HORLOGE_S = 60;

export interface DetailsCompte {
  readonly prenom: string | null;
  readonly nomFamille: string | null;
  readonly identifiant: string | null;
  readonly emailVerifie: boolean | null;
  readonly telephone: string | null;
}

/**
 * The name is `name`, else given and family names joined, else `preferred_username`. An unreadable
 * token reads as no claims at all, so both fields come out null.
 */
export function profilDepuisJeton(jeton: string | null | undefined): {
  readonly nom: string | null;
  readonly email: string | null;
} {
  const reclamations = decoderJeton(jeton) ?? {};
  const lire = (nom: string) => texteDe(reclamations[nom]);
  // Two missing names join to an empty string, which is why the fallback below uses `||`: `??`
  // would keep it and never reach the username.
  const prenomEtNom = [lire('given_name'), lire('family_name')].filter(Boolean).join(' ');
  return {
    nom: lire('name') ?? (prenomEtNom || lire('preferred_username')),
    email: lire('email'),
  };
}

export function detailsCompteDepuisJeton(jeton: string | null | undefined): DetailsCompte {
  const reclamations = decoderJeton(jeton) ?? {};
  const lire = (nom: string) => texteDe(reclamations[nom]);
  const identifiant = lire('preferred_username');
  // Only a real boolean counts. The text "true" gives null, meaning unknown, not false.
  const { email_verified } = reclamations;
  return {
    prenom: lire('given_name'),
    nomFamille: lire('family_name'),
    identifiant: identifiant?.toLowerCase() === lire('email')?.toLowerCase() ? null : identifiant,
    emailVerifie: typeof email_verified === 'boolean' ? email_verified : null,
    telephone: lire('phone_number'),
  };
}

/**
 * Gives the trimmed text: " Awa " becomes "Awa", while a blank text or another type becomes null.
 */
function texteDe(valeur: unknown): string | null {
  return (typeof valeur === 'string' && valeur.trim()) || null;
}

/** The known roles of an access token, also of one that has ended. */
export function rolesDe(jeton: string | null | undefined): readonly string[] {
  const realm = decoderJeton(jeton)?.realm_access;
  const roles = estFiche(realm) ? realm.roles : null;
  // Filtering the known list, not the token's, keeps its order and drops unknown or repeated
  // roles. Without a readable role array the result is empty.
  return ROLES_CONNUS.filter((role) => Array.isArray(roles) && roles.includes(role));
}

export function aLeRole(roles: readonly string[] | null | undefined, role = ROLE_ADMIN): boolean {
  return roles?.includes(role) ?? false;
}

export function subDepuisJeton(jeton: string | null | undefined): string | null {
  const sub = decoderJeton(jeton)?.sub;
  return (typeof sub === 'string' && sub) || null;
}

/**
 * Outer spaces and trailing slashes do not count, but letter case does.
 */
export function emetteurConforme(emetteur: unknown, attendu: string): boolean {
  const sansFin = (adresse: string) => adresse.trim().replace(/\/+$/, '');
  return typeof emetteur === 'string' && emetteur !== '' && sansFin(emetteur) === sansFin(attendu);
}

export interface VerificationsId {
  readonly emetteur: string;
  readonly clientId: string;
  readonly maintenantMs?: number;
  /** The one sent with the sign-in. A refresh has none. */
  readonly nonce?: string;
}

export function reclamationsIdValides(
  jeton: string | null | undefined,
  { emetteur, clientId, maintenantMs = Date.now(), nonce }: VerificationsId,
): boolean {
  const reclamations = decoderJeton(jeton);
  if (!reclamations || !emetteurConforme(reclamations.iss, emetteur)) return false;

  const { aud, azp, exp } = reclamations;
  // A missing `aud` becomes a list holding undefined, which the string test refuses; an empty
  // array fails on `includes`.
  const audiences: readonly unknown[] = Array.isArray(aud) ? aud : [aud];
  if (!audiences.every((une) => typeof une === 'string') || !audiences.includes(clientId)) {
    return false;
  }
  // Present at all, even null, it must name this client.
  if ((audiences.length > 1 || 'azp' in reclamations) && azp !== clientId) return false;

  // `exp` is in seconds. With `exp` 1000 the token is refused from 1,060,000 ms on; without a
  // numeric `exp` it is always refused.
  const finMs = typeof exp === 'number' ? exp * 1000 : -Infinity;
  if (finMs <= maintenantMs - TOLERANCE_HORLOGE_S * 1000) return false;
  // No expected nonce means no check, but an empty one fails even if the token carries an empty
  // one too.
  return nonce === undefined || (nonce !== '' && reclamations.nonce === nonce);
}

export function corpsEndSession(jetonId: string, clientId: string): string {
  return `id_token_hint=${encodeURIComponent(jetonId)}&client_id=${encodeURIComponent(clientId)}`;
}

/** "élodie mbuyi" gives "ÉM". */
export function initiales(nom: string | null | undefined): string {
  const mots = motsDe(nom);
  // First and last words only: "Awa Marie Ilunga" gives "AI", one word gives one letter. Spreading
  // the word splits it by code point, so a surrogate pair is not cut in half.
  return [mots[0], mots.length > 1 ? mots.at(-1) : undefined]
    .map((mot = '') => ([...mot][0] ?? '').toLocaleUpperCase())
    .join('');
}

export function prenomDe(nom: string | null | undefined): string | null {
  return motsDe(nom)[0] ?? null;
}

function motsDe(nom: string | null | undefined): readonly string[] {
  return nom?.match(/\S+/g) ?? [];
}

/** A token's payload, or null for whatever is not one. */
export function decoderJeton(jeton: string | null | undefined): Fiche | null {
  try {
    const parties = jeton?.split('.') ?? [];
    if (parties.length !== 3) return null;
    // Bad base64, bad UTF-8 and bad JSON all throw, and the `catch` turns each into null. Valid
    // JSON that is an array or a bare value is refused just after.
    const contenu: unknown = JSON.parse(texteDesOctets(octetsDeBase64url(parties[1]!)));
    return estFiche(contenu) ? contenu : null;
  } catch {
    return null;
  }
}

/**
 * A character's position here is its six-bit value.
 */
const CHIFFRES = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

/** By hand: a phone's engine may have no `atob`. */
function octetsDeBase64url(texte: string): readonly number[] {
  const base64 = texte.replace(/-/g, '+').replace(/_/g, '/').replace(/=+$/, '');
  const chiffres = [...base64].map((lettre) => CHIFFRES.indexOf(lettre));
  // One character left over after groups of four carries six bits, too few for a byte.
  if (chiffres.includes(-1) || chiffres.length % 4 === 1) throw new Error('jeton: base64');
  const octets: number[] = [];
  let bits = 0;
  let enMain = 0;
  for (const chiffre of chiffres) {
    // Old bits are never cleared: at most 12 are still needed, and the mask below drops the rest.
    // "TWE" is 19, 22, 4: after 22, 1238 >> 4 gives 77; after 4, the next byte is 97, and two
    // spare bits are ignored.
    bits = (bits << 6) | chiffre;
    enMain += 6;
    if (enMain >= 8) {
      enMain -= 8;
      octets.push((bits >> enMain) & 0xff);
    }
  }
  return octets;
}

/** `decodeURIComponent` is everywhere, and it refuses bytes that are not UTF-8. */
function texteDesOctets(octets: readonly number[]): string {
  // Each byte needs two hex digits, so 10 becomes "%0a". The bytes c3 and 89 decode together into
  // one "É".
  return decodeURIComponent(
    octets.map((octet) => `%${octet.toString(16).padStart(2, '0')}`).join(''),
  );
}
