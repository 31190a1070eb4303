import { createRemoteJWKSet, jwtVerify } from 'jose';
import { aLeRole } from '../src/core/session/jetons';

const PORT = process.env.PORT_IDENTITE || '8788';

/** The identity provider that runs beside this server. */
export const EMETTEUR = `http://127.0.0.1:${PORT}/realms/tessaly`;

const cles = createRemoteJWKSet(new URL(`${EMETTEUR}/jwks`));

/** Whether an access token is an administrator's. */
export async function estAdministrateur(jeton: string | null): Promise<boolean> {
  return aLeRole((await verifier(jeton))?.realm_access?.roles);
}

/** Whose access token it is, or null for one that opens nothing. */
export async function compteDe(jeton: string | null): Promise<string | null> {
  return (await verifier(jeton))?.sub ?? null;
}

/** What the token says, if the identity provider signed it and it is still valid. */
async function verifier(jeton: string | null) {
  if (!jeton) return null;
  try {
    // An ID token is signed with the same key, and opens nothing.
    const { payload } = await jwtVerify<{ realm_access?: { roles?: readonly string[] } }>(
      jeton,
      cles,
      { issuer: EMETTEUR, typ: 'at+jwt' },
    );
    return payload;
  } catch {
    return null;
  }
}
