/*
 * Checks the administrator test against real signed tokens. A local HTTP server publishes one
 * public key, and each token after the first differs from the accepted one in a single point, so
 * that a refusal has only one possible cause.
 */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { exportJWK, generateKeyPair, SignJWT } from 'jose';

test('only a token that the identity provider signed for an administrator opens the drafts', async () => {
  const { publicKey, privateKey } = await generateKeyPair('RS256');
  const { privateKey: autreCle } = await generateKeyPair('RS256');
  // The second key pair is not published, yet its tokens name the same kid, so they fail on the
  // signature and not on the key lookup.
  const cles = JSON.stringify({ keys: [{ ...(await exportJWK(publicKey)), kid: 'k' }] });
  const identite = createServer((_, reponse) => void reponse.end(cles)).listen(0, '127.0.0.1');
  await once(identite, 'listening');
  process.env.PORT_IDENTITE = String((identite.address() as AddressInfo).port);
  // Loaded only now, because the module reads PORT_IDENTITE once, while it loads.
  const { EMETTEUR, estAdministrateur } = jest.requireActual('./acces');

  const essayer = async ({
    roles = ['zembrio-admin'],
    typ = 'at+jwt',
    iss = EMETTEUR,
    fin = '5m',
    cle = privateKey,
  }) => {
    const jeton = new SignJWT({ realm_access: { roles }, iss }).setExpirationTime(fin);
    return estAdministrateur(
      await jeton.setProtectedHeader({ alg: 'RS256', kid: 'k', typ }).sign(cle),
    );
  };
  expect(await essayer({})).toBe(true);
  expect(await essayer({ roles: ['autre'] })).toBe(false);
  expect(await essayer({ typ: 'JWT' })).toBe(false);
  expect(await essayer({ iss: 'http://ailleurs.example' })).toBe(false);
  expect(await essayer({ fin: '1m ago' })).toBe(false);
  expect(await essayer({ cle: autreCle })).toBe(false);
  expect(await estAdministrateur(null)).toBe(false);
  identite.close();
});
