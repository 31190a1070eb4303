/*
 * Pins down which addresses have an origin, and so where the access token may go. Most token cases
 * rest on `origineDe`: an address it refuses gives null, and `jetonPourBase` then withholds the
 * token. The remaining cases cover the choice of server, the tap counter and the administrator
 * check.
 */
import {
  adresseServeur,
  jetonPourBase,
  origineDe,
  peutAdministrer,
  toucherVersion,
} from './adresse';

const API = 'https://api.zembrio.test';

// Only the scheme's own default port is dropped, so :80 stays on https. The host pattern admits
// neither '@' nor a backslash, and a port has at most five digits.
test.each([
  [' HTTPS://Api.Zembrio.Test:443/v1?x#y ', API],
  ['http://10.0.2.2:8080', 'http://10.0.2.2:8080'],
  ['http://[::1]:80/', 'http://[::1]'],
  ['https://api.zembrio.test:80', `${API}:80`],
  ['https://moi@api.zembrio.test', null],
  ['https://autre.test\\@api.zembrio.test', null],
  ['ftp://api.zembrio.test', null],
  ['https:///api.zembrio.test', null],
  ['https://api.zembrio.test:123456', null],
  ['api.zembrio.test', null],
  [undefined, null],
])('the origin of %j is %j', (adresse, origine) => expect(origineDe(adresse)).toBe(origine));

test.each([' ', '\u00a0', '\u200b', '\ufeff', '\u2028'])(
  'after the host, %j and another one lead nowhere',
  (blanc) => {
    for (const suite of ['@autre.test', '.autre.test', 'autre.test/v1']) {
      expect(jetonPourBase(`${API}${blanc}${suite}`, 'jeton', API)).toBeNull();
    }
  },
);

test.each(['\t', '\n', '\r'])(
  'an address with %j inside, which a request drops, has no origin',
  (coupure) => {
    expect(jetonPourBase(`${API}${coupure}.autre.test/v1`, 'jeton', API)).toBeNull();
    expect(origineDe(`${API}/v1${coupure}/x`)).toBeNull();
    // At the very end the character is trimmed away before matching, so the origin stands.
    expect(origineDe(`${API}/v1${coupure}`)).toBe(API);
  },
);

// Scheme, host and port must all agree; sharing the beginning of the address is not enough.
test.each([
  [API, 'jeton', 'jeton'],
  [`${API}/v1`, 'jeton', 'jeton'],
  [`${API}.autre.test`, 'jeton', null],
  ['http://api.zembrio.test', 'jeton', null],
  [`${API}:8443`, 'jeton', null],
  [API, '', null],
  [API, null, null],
])('to %s goes the token %j as %j', (base, jeton, envoye) =>
  expect(jetonPourBase(base, jeton, API)).toBe(envoye),
);

// Two addresses without an origin do not count as equal, because `memeOrigine` requires a non-null
// one first.
test('nothing goes anywhere when the build names no server', () =>
  expect(jetonPourBase('', 'jeton', '')).toBeNull());

test.each([
  ['dev', ' http://10.0.2.2 ', 'http://10.0.2.2'],
  ['dev', '  ', API],
  ['prod', 'http://10.0.2.2', API],
  [undefined, 'http://10.0.2.2', API],
])('a %s build with the address %j talks to %s', (variante, manuelle, adresse) =>
  expect(adresseServeur(variante, manuelle, API)).toBe(adresse),
);

test('seven taps open the server settings of a development build', () => {
  const toucher = (variante?: string) => {
    // Each tap starts from the count the last one returned: six taps reach 6, and the seventh
    // opens and resets to 0.
    let etat = { compte: 0, ouvre: false };
    return [1, 2, 3, 4, 5, 6, 7].map(() => (etat = toucherVersion(etat.compte, variante)));
  };
  expect(
    toucher('dev')
      .map(({ ouvre }) => ouvre)
      .indexOf(true),
  ).toBe(6);
  expect(toucher('dev').at(-1)).toEqual({ compte: 0, ouvre: true });
  expect(toucher()).toEqual(Array(7).fill({ compte: 0, ouvre: false }));
});

// Roles alone do not suffice, nor does a live session without them.
test('an expired session administers nothing', () => {
  expect(peutAdministrer('connecte', ['zembrio-admin'])).toBe(true);
  expect(peutAdministrer('expiree', ['zembrio-admin'])).toBe(false);
  expect(peutAdministrer('connecte', null)).toBe(false);
});
