import { createRemoteJWKSet, jwtVerify } from 'jose';
import { aLeRole } from '../src/core/session/jetons';

const PORT = process.env.PORT_IDENTITE || '8788';

/** The identity provider that runs beside this server. */
export const EMETTEUR = `http://127.0.0.1:${PORT}/realms/tessaly`;

const cles = createRemoteJWKSet(new URL(`${EMETTEUR}/jwks`));

/** Whether an access token is an administrator's: signed by the identity provider, and still valid. */
export async function estAdministrateur(jeton: string | null): Promise<boolean> {
  if (!jeton) return false;
  try {
    // An ID token is signed with the same key, and opens nothing.
    const { payload } = await jwtVerify<{ realm_access?: { roles?: readonly string[] } }>(
      jeton,
      cles,
      { issuer: EMETTEUR, typ: 'at+jwt' },
    );
    return aLeRole(payload.realm_access?.roles);
  } catch {
    return false;
  }
}
