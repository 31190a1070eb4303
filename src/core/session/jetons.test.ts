/*
 * Pins down how claims are read from an ID or access token and when an ID token is accepted. Each
 * case builds a token from plain claims, hands it to one of the readers and compares the result.
 * Unreadable or mistyped input is expected to give null or an empty value, not an exception.
 */
import {
  corpsEndSession,
  decoderJeton,
  detailsCompteDepuisJeton,
  initiales,
  prenomDe,
  profilDepuisJeton,
  reclamationsIdValides,
  ROLE_ADMIN,
  rolesDe,
} from './jetons';

const jetonDe = (contenu: string | Buffer) =>
  `e30.${Buffer.from(contenu).toString('base64url')}.signature`;
const jeton = (reclamations: unknown) => jetonDe(JSON.stringify(reclamations));

// The payloads of a, ab and abc take 12, 13 and 14 bytes, so base64 would end in no, two and one
// padding signs.
test.each(['Élodie', 'Ngɔ́mbe 🥖', 'a', 'ab', 'abc'])('%s survives its token', (name) => {
  expect(decoderJeton(jeton({ name }))).toEqual({ name });
  const [entete, contenu] = jeton({ name }).split('.');
  expect(decoderJeton(`${entete}.${contenu}==.x`)).toEqual({ name });
});

// The cut letter keeps 7 bytes: six up to the opening quote, then only the first of the two bytes
// of é.
test.each([
  ['nothing', null],
  ['no text', 7 as unknown as string],
  ['two parts', 'e30.e30'],
  ['an empty payload', 'e30..x'],
  ['a null', jetonDe('null')],
  ['a list', jetonDe('[]')],
  ['a number', jetonDe('1')],
  ['broken UTF-8', jetonDe(Buffer.from([0x22, 0xc0, 0x80, 0x22]))],
  ['a cut letter', jetonDe(Buffer.from('{"a":"é"}').subarray(0, 7))],
  ['a foreign character', 'e30.e3 0.x'],
  ['a lone last character', 'e30.e30fA.x'],
])('%s is no token', (_cas, texte) => expect(decoderJeton(texte)).toBeNull());

test('the user is named by what the provider knows', () => {
  const nomDe = (reclamations: object) => profilDepuisJeton(jeton(reclamations)).nom;
  expect(nomDe({ name: ' Élodie Mbuyi ', given_name: 'x' })).toBe('Élodie Mbuyi');
  expect(nomDe({ name: ' ', given_name: ' Élodie ' })).toBe('Élodie');
  expect(nomDe({ family_name: 7, preferred_username: 'elodie' })).toBe('elodie');
  expect(profilDepuisJeton('x')).toEqual({ nom: null, email: null });

  // The username equals the address but for case, so it is not shown as an identifier;
  // email_verified must be a boolean, and text gives null.
  const compte = { preferred_username: 'E@x.cd', email: 'e@X.cd', email_verified: 'true' };
  expect(detailsCompteDepuisJeton(jeton(compte))).toEqual({
    prenom: null,
    nomFamille: null,
    identifiant: null,
    emailVerifie: null,
    telephone: null,
  });
});

test('of all the roles of a token only the known ones are read, also once it has ended', () => {
  const roles = (realm_access: unknown) => rolesDe(jeton({ exp: 0, realm_access }));
  expect(roles({ roles: ['autre', ROLE_ADMIN] })).toEqual([ROLE_ADMIN]);
  expect([roles({ roles: ROLE_ADMIN }), roles(null), rolesDe(null)]).toEqual([[], [], []]);
});

describe('an ID token', () => {
  const verifications = { emetteur: 'https://id.test/realms/x', clientId: 'appli' };
  const sain = { iss: 'https://id.test/realms/x/', aud: 'appli', exp: 1000, nonce: 'n' };

  // Each row holds the verdict, the changed claims and the changed checks. An exp of 1000 s is
  // 1,000,000 ms, and the token passes until just under 60,000 ms later. Several audiences need an
  // azp that names the client.
  test.each<[boolean, object, object]>([
    [true, {}, {}],
    [true, {}, { nonce: 'n' }],
    [false, {}, { nonce: 'autre' }],
    [false, { nonce: '' }, { nonce: '' }],
    [false, { iss: 'https://id.test/realms/y' }, {}],
    [false, { aud: 'autre' }, {}],
    [false, { aud: ['appli', 7], azp: 'appli' }, {}],
    [false, { aud: ['appli', 'autre'] }, {}],
    [true, { aud: ['appli', 'autre'], azp: 'appli' }, {}],
    [false, { azp: null }, {}],
    [false, { exp: '1000' }, {}],
    [true, {}, { maintenantMs: 1_059_999 }],
    [false, {}, { maintenantMs: 1_060_000 }],
  ])('is accepted: %p, with %j checked against %j', (accepte, reclamations, autres) =>
    expect(
      reclamationsIdValides(jeton({ ...sain, ...reclamations }), {
        ...verifications,
        maintenantMs: 1_000_000,
        ...autres,
      }),
    ).toBe(accepte),
  );
});

test('names are shortened for the screens', () => {
  // Initials come from the first and last word, and an emoji counts as one letter although it
  // fills two UTF-16 units.
  const noms = ['  élodie  wa mbuyi ', 'élodie', '🥖pain', ' ', null];
  expect(noms.map(initiales)).toEqual(['ÉM', 'É', '🥖', '', '']);
  expect(noms.map(prenomDe)).toEqual(['élodie', 'élodie', '🥖pain', null, null]);
});

// Unescaped, the & in the token would end its field early.
test('a sign-out request keeps its two fields apart', () =>
  expect(corpsEndSession('a&b=c', 'é')).toBe('id_token_hint=a%26b%3Dc&client_id=%C3%A9'));
