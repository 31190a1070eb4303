import { generateKeyPairSync, randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { createServer } from 'node:http';
import { Provider, type KoaContextWithOIDC } from 'oidc-provider';
import { ROLE_ADMIN } from '../src/core/session/jetons';
import { EMETTEUR } from './acces';
import { creerMemoire } from './memoireIdentite';

const { pathname: CHEMIN, port: PORT } = new URL(EMETTEUR);
const PORTEES = 'openid profile email';
const API = 'urn:zembrio:api';

/**
 * Invented people, without passwords: on this machine, one only says who one is. Whoever signs out does so
 * in every browser, so roads that are walked side by side each take their own.
 */
const COMPTES: Readonly<Record<string, Compte>> = {
  awa: { prenom: 'Awa', nom: 'Ilunga', roles: [] },
  grace: { prenom: 'Grâce', nom: 'Mukendi', roles: [] },
  jolie: { prenom: 'Jolie', nom: 'Bokwe', roles: [] },
  jonas: { prenom: 'Jonas', nom: 'Kalala', roles: [] },
  mado: { prenom: 'Mado', nom: 'Tshala', roles: [] },
  ruth: { prenom: 'Ruth', nom: 'Lukusa', roles: [] },
  elodie: { prenom: 'Élodie', nom: 'Mbuyi', roles: [ROLE_ADMIN] },
  clarisse: { prenom: 'Clarisse', nom: 'Wemba', roles: [ROLE_ADMIN] },
  patience: { prenom: 'Patience', nom: 'Ngoy', roles: [ROLE_ADMIN] },
};

type Compte = Readonly<{ prenom: string; nom: string; roles: readonly string[] }>;

/** Starts an identity provider to try the app with: the real protocol, with test users. */
export async function demarrerIdentite(origines: readonly string[]): Promise<void> {
  const repondre = creerFournisseur(origines).callback();
  const serveur = createServer((requete, reponse) => {
    const { url = '' } = requete;
    if (!url.startsWith(`${CHEMIN}/`)) return void reponse.writeHead(404).end();
    // Both are needed: the provider compares them to find the path that it stands under.
    Object.assign(requete, { originalUrl: url, url: url.slice(CHEMIN.length) });
    void repondre(requete, reponse);
  });
  await once(serveur.listen(Number(PORT), '127.0.0.1'), 'listening');
}

function creerFournisseur(origines: readonly string[]): Provider {
  const retours = origines.map((origine) => `${origine}/auth`);
  const memoire = creerMemoire();
  const fournisseur = new Provider(EMETTEUR, {
    adapter: memoire.ranger,
    clients: ['zembrio-app', 'zembrio-app-dev'].map((client_id) => ({
      client_id,
      token_endpoint_auth_method: 'none',
      grant_types: ['authorization_code', 'refresh_token'],
      redirect_uris: retours,
    })),
    jwks: { keys: [creerCle()] },
    cookies: { keys: [randomUUID()] },
    scopes: PORTEES.split(' '),
    claims: {
      profile: ['name', 'given_name', 'family_name', 'preferred_username'],
      email: ['email', 'email_verified'],
    },
    // The app reads the user in the ID token.
    conformIdTokenClaims: false,
    issueRefreshToken: () => true,
    ttl: {
      AccessToken: 300,
      IdToken: 300,
      Interaction: 3600,
      RefreshToken: 86_400,
      Session: 86_400,
      Grant: 86_400,
    },
    findAccount: (_, accountId) =>
      COMPTES[accountId] && {
        accountId,
        claims: () => ({ sub: accountId, ...reclamations(accountId, COMPTES[accountId]!) }),
      },
    extraTokenClaims: (_, jeton) => ({
      realm_access: { roles: 'accountId' in jeton ? COMPTES[jeton.accountId]?.roles : [] },
    }),
    interactions: { url: (_, { uid }) => `${CHEMIN}/interaction/${uid}` },
    loadExistingGrant: accorder,
    features: {
      devInteractions: { enabled: false },
      revocation: { enabled: true },
      // Only for a named API are access tokens signed texts that say the roles.
      resourceIndicators: {
        enabled: true,
        defaultResource: () => API,
        useGrantedResource: () => true,
        getResourceServerInfo: () => ({
          scope: PORTEES,
          audience: API,
          accessTokenFormat: 'jwt',
        }),
      },
    },
  });
  // A registered address would need a scheme that holds a domain name.
  fournisseur.Client.prototype.redirectUriAllowed = (adresse: string) =>
    [...retours, 'zembrio:/auth', 'zembrio-dev:/auth'].includes(adresse);

  fournisseur.use(async (ctx, next) => {
    const origine = ctx.get('Origin');
    if (origines.includes(origine)) ctx.set('Access-Control-Allow-Origin', origine);
    if (ctx.path === '/account') {
      ctx.type = 'html';
      ctx.body = page('Sécurité', '<p>Les comptes d’essai n’ont pas de mot de passe.</p>');
      return;
    }
    if (ctx.path.startsWith('/interaction/')) {
      ctx.type = 'html';
      ctx.body = pageConnexion();
      if (ctx.method !== 'POST') return;
      const login = { accountId: String(ctx.query.compte) };
      ctx.redirect(await fournisseur.interactionResult(ctx.req, ctx.res, { login }));
      return;
    }
    await next();
    // The app comes without the browser's cookie: its ID token, once accepted, says who leaves.
    if (ctx.oidc?.route === 'end_session' && ctx.status === 200) {
      memoire.fermerSessions(String(ctx.oidc.entities.IdTokenHint?.payload.sub));
    }
  });
  return fournisseur;
}

function creerCle() {
  const { privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  return { ...privateKey.export({ format: 'jwk' }), use: 'sig', alg: 'RS256', kid: randomUUID() };
}

function reclamations(identifiant: string, { prenom, nom }: Compte) {
  return {
    name: `${prenom} ${nom}`,
    given_name: prenom,
    family_name: nom,
    preferred_username: identifiant,
    email: `${identifiant}@zembrio.example`,
    email_verified: true,
  };
}

/** Nobody is asked what the app may know: it is our own. */
async function accorder({ oidc }: KoaContextWithOIDC) {
  const { client, session, provider } = oidc;
  const accord = new provider.Grant({
    clientId: client!.clientId,
    accountId: session!.accountId,
  });
  accord.addOIDCScope(PORTEES);
  accord.addResourceScope(API, PORTEES);
  await accord.save();
  return accord;
}

function pageConnexion(): string {
  const boutons = Object.entries(COMPTES).map(
    ([compte, { prenom, nom }]) =>
      `<button formaction="?compte=${compte}">${prenom} ${nom}</button>`,
  );
  return page('Qui es-tu ?', `<form method="post">${boutons.join('')}</form>`);
}

function page(titre: string, contenu: string): string {
  return `<!doctype html><html lang="fr"><meta charset="utf-8">
    <meta name="viewport" content="width=device-width"><title>Compte d’essai</title>
    <style>
      body { font: 18px system-ui; padding: 24px }
      button { display: block; width: 100%; margin: 12px 0; padding: 12px; font: inherit }
    </style>
    <h1>${titre}</h1>${contenu}`;
}
