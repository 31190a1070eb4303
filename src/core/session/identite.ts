/** The steps of OpenID Connect, as the session takes them. */
import { randomUUID } from 'expo-crypto';
import {
  AuthRequest,
  exchangeCodeAsync,
  fetchDiscoveryAsync,
  Prompt,
  refreshAsync,
  revokeAsync,
  TokenError,
  TokenTypeHint,
  type DiscoveryDocument,
  type TokenResponse,
} from 'expo-auth-session';
import {
  dismissAuthSession,
  maybeCompleteAuthSession,
  openAuthSessionAsync,
} from 'expo-web-browser';
import type { Session } from './coffre';
import { corpsEndSession, decoderJeton, emetteurConforme } from './jetons';
import { CONFIG_OIDC } from './configOidc';
import { signalerFaute } from '../signaler';

const { emetteur, clientId, redirection } = CONFIG_OIDC;

// In a browser the sign-in page comes back to a window of its own, which runs the app too: there, this
// hands its address over to the window that waits for it.
maybeCompleteAuthSession();

export type Fournisseur = DiscoveryDocument;

/** Fails when the provider says that it is another one. */
export async function decouvrir(): Promise<Fournisseur> {
  const fournisseur = await fetchDiscoveryAsync(emetteur);
  if (!emetteurConforme(fournisseur.discoveryDocument?.issuer, emetteur)) {
    throw new Error('identité: autre émetteur');
  }
  return fournisseur;
}

interface Demande {
  readonly nonce: string;
  /** Asks who is there, even where the browser still knows somebody. */
  readonly redemander: boolean;
}

/** Opens the provider's own page, and waits for what the user does there. */
export async function ouvrirConnexion(
  fournisseur: Fournisseur,
  { nonce, redemander }: Demande,
): Promise<'annule' | 'erreur' | { readonly code: string; readonly verificateur: string }> {
  const demande = new AuthRequest({
    clientId,
    redirectUri: redirection,
    scopes: [...CONFIG_OIDC.portees],
    state: randomUUID(),
    extraParams: { nonce },
    ...(redemander ? { prompt: Prompt.Login } : {}),
  });
  const page = await demande.makeAuthUrlAsync(fournisseur);
  // Not its own `promptAsync`: in a browser, a page closed by `fermerConnexion` would lock it for good.
  const retour = await openAuthSessionAsync(page, redirection);
  if (retour.type === 'cancel' || retour.type === 'dismiss') return 'annule';
  if (retour.type !== 'success') return 'erreur';

  const resultat = demande.parseReturnUrl(retour.url);
  const code = resultat.type === 'success' && resultat.params.code;
  const { codeVerifier: verificateur } = demande;
  return code && verificateur ? { code, verificateur } : 'erreur';
}

/** Closes the provider's page, where the app can. */
export function fermerConnexion(): void {
  try {
    dismissAuthSession();
  } catch {
    // Android leaves it to the user.
  }
}

export async function echanger(
  fournisseur: Fournisseur,
  { code, verificateur }: { readonly code: string; readonly verificateur: string },
): Promise<TokenResponse> {
  const extraParams = { code_verifier: verificateur };
  const demande = { clientId, code, redirectUri: redirection, extraParams };
  return complete(await exchangeCodeAsync(demande, fournisseur));
}

export async function renouveler(refreshToken: string): Promise<TokenResponse> {
  return complete(await refreshAsync({ clientId, refreshToken }, await decouvrir()));
}

/** What stands between the phone and the provider may answer in its place. */
function complete(reponse: TokenResponse): TokenResponse {
  if (!reponse.accessToken) throw new Error('identité: réponse sans jeton');
  return reponse;
}

const REFUS = [
  'invalid_request',
  'invalid_client',
  'invalid_grant',
  'unauthorized_client',
  'unsupported_grant_type',
  'invalid_scope',
];

/** True when the provider said no. One that is out of order says so in the same form. */
export function estRefus(erreur: unknown): boolean {
  return erreur instanceof TokenError && REFUS.includes(erreur.code);
}

export function sessionDepuis(reponse: TokenResponse, actuelle?: Session): Session {
  const { accessToken, refreshToken, idToken, issuedAt, expiresIn } = reponse;
  const exp = decoderJeton(accessToken)?.exp;
  const finDite = typeof exp === 'number' ? exp : issuedAt;
  const fin = typeof expiresIn === 'number' ? issuedAt + expiresIn : finDite;
  return {
    access_token: accessToken,
    refresh_token: refreshToken || actuelle?.refresh_token || null,
    id_token: idToken || actuelle?.id_token || null,
    expire_le: new Date(fin * 1000).toISOString(),
  };
}

/** Takes back the tokens of a session, as far as the provider can be reached. */
export async function revoquer(
  fournisseur: Fournisseur,
  { refresh_token, access_token }: Session,
): Promise<void> {
  const demande = refresh_token
    ? { token: refresh_token, tokenTypeHint: TokenTypeHint.RefreshToken }
    : { token: access_token, tokenTypeHint: TokenTypeHint.AccessToken };
  await revokeAsync({ clientId, ...demande }, fournisseur).catch(signalerFaute);
}

/** Signs the user out of the provider itself. Gives true once it has agreed. */
export async function quitterFournisseur(
  { endSessionEndpoint }: Fournisseur,
  jetonId: string,
  signal: AbortSignal,
): Promise<boolean> {
  if (!endSessionEndpoint) return false;
  const { ok } = await fetch(endSessionEndpoint, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: corpsEndSession(jetonId, clientId),
    signal,
  });
  return ok;
}
