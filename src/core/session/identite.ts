/** The steps of OpenID Connect, as the session takes them. */
import { randomUUID } from 'expo-crypto';
import {
  AuthRequest,
  fetchDiscoveryAsync,
  Prompt,
  TokenError,
  type DiscoveryDocument,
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

/** What the token endpoint gives. */
export interface Jetons {
  readonly accessToken: string;
  readonly refreshToken?: string;
  readonly idToken?: string;
  /** In seconds, from now. */
  readonly expiresIn?: number;
  /** By the provider's clock where it is told, since a phone's may be minutes away. */
  readonly recusMs: number;
}

export function echanger(
  fournisseur: Fournisseur,
  { code, verificateur }: { readonly code: string; readonly verificateur: string },
): Promise<Jetons> {
  return demanderJetons(fournisseur, {
    grant_type: 'authorization_code',
    redirect_uri: redirection,
    code_verifier: verificateur,
    code,
  });
}

export async function renouveler(refreshToken: string): Promise<Jetons> {
  return demanderJetons(await decouvrir(), {
    grant_type: 'refresh_token',
    refresh_token: refreshToken,
  });
}

async function demanderJetons(
  { tokenEndpoint = '' }: Fournisseur,
  demande: Readonly<Record<string, string>>,
): Promise<Jetons> {
  const corps = new URLSearchParams({ client_id: clientId, ...demande }).toString();
  const reponse = await envoyer(tokenEndpoint, corps);
  const recu = await reponse.json();
  if (recu?.error) throw new TokenError(recu);
  // What stands between the phone and the provider may answer in its place.
  if (!recu?.access_token) throw new Error('identité: réponse sans jeton');
  return {
    accessToken: recu.access_token,
    refreshToken: recu.refresh_token,
    idToken: recu.id_token,
    expiresIn: recu.expires_in,
    recusMs: Date.parse(reponse.headers.get('Date') ?? '') || Date.now(),
  };
}

/** What this sends opens her account: no redirect takes it to another host. */
function envoyer(adresse: string, corps: string, signal?: AbortSignal): Promise<Response> {
  return fetch(adresse, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: corps,
    redirect: 'error',
    signal,
  });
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

export function sessionDepuis(reponse: Jetons, actuelle?: Session): Session {
  const { accessToken, refreshToken, idToken, expiresIn } = reponse;
  const maintenant = Math.floor(Date.now() / 1000);
  const exp = decoderJeton(accessToken)?.exp;
  const finDite = typeof exp === 'number' ? exp : maintenant;
  const fin = typeof expiresIn === 'number' ? maintenant + expiresIn : finDite;
  return {
    access_token: accessToken,
    refresh_token: refreshToken || actuelle?.refresh_token || null,
    id_token: idToken || actuelle?.id_token || null,
    expire_le: new Date(fin * 1000).toISOString(),
  };
}

/** Takes back the tokens of a session, as far as the provider can be reached. */
export async function revoquer(
  { revocationEndpoint }: Fournisseur,
  { refresh_token, access_token }: Session,
): Promise<void> {
  if (!revocationEndpoint) return;
  const demande = refresh_token
    ? { token: refresh_token, token_type_hint: 'refresh_token' }
    : { token: access_token, token_type_hint: 'access_token' };
  const corps = new URLSearchParams({ client_id: clientId, ...demande }).toString();
  await envoyer(revocationEndpoint, corps).catch(signalerFaute);
}

/** Signs the user out of the provider itself. Gives true once it has agreed. */
export async function quitterFournisseur(
  { endSessionEndpoint }: Fournisseur,
  jetonId: string,
  signal: AbortSignal,
): Promise<boolean> {
  if (!endSessionEndpoint) return false;
  const corps = corpsEndSession(jetonId, clientId);
  const { ok } = await envoyer(endSessionEndpoint, corps, signal);
  return ok;
}
