/*
 * Tries the rules for updates as plain functions, with no network, storage or real clock. Each
 * table starts from a case that works and changes a field or two per row, so a failing row names
 * the condition that moved.
 */
import {
  comparerVersions,
  decisionAffichage,
  doitVerifier,
  ETAT_VIDE,
  INTERVALLE_VERIFICATION_MS,
  lireEtat,
  lireManifesteVersion,
  urlTelechargement,
  urlVersion,
  type ManifesteVersion,
} from './versions';

const MANIFESTE: ManifesteVersion = {
  variante: 'dev',
  versionCode: 42,
  versionName: '1.4.0+42',
  commit: 'abc1234',
  publie_le: '2026-03-01',
  fichier: 'zembrio-1.4.0.apk',
  taille: 0,
  sha256: 'x',
};

test.each([
  { versionCode: 0 },
  { versionCode: 1.5 },
  { versionCode: '42' },
  { fichier: 'Zembrio.apk' },
  { fichier: '../zembrio.apk' },
  { fichier: 'zembrio.apk.exe' },
  { taille: -1 },
  { commit: '' },
  { sha256: undefined },
])('a manifest with %p cannot be read', (faute) => {
  // The extra field is dropped, because the reader copies only the fields it knows.
  expect(lireManifesteVersion({ ...MANIFESTE, faute: 1 })).toEqual(MANIFESTE);
  expect(lireManifesteVersion({ ...MANIFESTE, ...faute })).toBeNull();
});

test('a damaged state is kept where it can be read', () => {
  const stocke = { verifieLe: '12', manifeste: MANIFESTE, fermeePour: 41 };
  // Only the damaged field falls back to null; the manifest and the version put off survive it.
  expect(lireEtat(stocke)).toEqual({ ...stocke, verifieLe: null });
  expect([null, [], 'x'].map(lireEtat)).toEqual([ETAT_VIDE, ETAT_VIDE, ETAT_VIDE]);
});

test('addresses join whatever ends the base', () => {
  expect(urlVersion('https://a.example//')).toBe('https://a.example/appli/version');
  expect(urlTelechargement('https://a.example/', 'a-1.apk')).toBe(
    'https://a.example/telechargements/a-1.apk',
  );
  // A slash in the name would lead to another folder, so there is no address at all.
  expect(urlTelechargement('https://a.example', 'a/b.apk')).toBeNull();
});

type Demande = Parameters<typeof doitVerifier>[0];

// `force` gets past the interval, but neither past the variant nor past an empty address.
test.each<[string, Partial<Demande> & { ecoule?: number }, boolean]>([
  ['never checked', { derniereVerification: null }, true],
  ['a minute too early', { ecoule: INTERVALLE_VERIFICATION_MS - 60_000 }, false],
  ['a day later', { ecoule: INTERVALLE_VERIFICATION_MS }, true],
  ['the clock set back', { ecoule: -1 }, true],
  ['asked for', { ecoule: 0, force: true }, true],
  ['a production build', { variante: 'prod', force: true }, false],
  ['no address', { adresse: '', force: true }, false],
])('a check is due: %s', (_, { ecoule = 0, ...reste }, attendu) => {
  const maintenant = 1_800_000_000_000;
  const demande = { variante: 'dev', adresse: 'https://a.example', force: false, maintenant };
  const derniereVerification = maintenant - ecoule;
  // `reste` comes last, so that the null of "never checked" replaces the computed time.
  expect(doitVerifier({ ...demande, derniereVerification, ...reste })).toBe(attendu);
});

// Putting off 42 silences the reminder but still offers the build; having put off 41 silences
// nothing about 42. An equal or older build is not offered.
test.each([
  [41, {}, [true, true, 42]],
  [41, { fermeePour: 42 }, [true, false, 42]],
  [41, { fermeePour: 41 }, [true, true, 42]],
  [42, {}, [false, false, null]],
  [43, {}, [false, false, null]],
  [41, { variante: 'prod' }, [false, false, null]],
  [41, { manifeste: null }, [false, false, null]],
  [41, { manifeste: { ...MANIFESTE, variante: 'prod' } }, [false, false, null]],
])('version %i with %p offers %p', (versionLocale, reste, [disponible, rappel, numero]) => {
  const build = { variante: 'dev', versionLocale, manifeste: MANIFESTE, fermeePour: null };
  expect(decisionAffichage({ ...build, ...reste })).toEqual({ disponible, rappel, numero });
});

// Build numbers decide, as numbers: 9 is older than 10, though "9" sorts after "10" as text. A
// name such as "1.4.0", without "+" and a build number, cannot be read and compares as equal.
test.each([
  [9, 10, -1],
  ['1.4.0+10', 9, 1],
  [' 7 ', '2.0+7', 0],
  ['1.4.0', 9, 0],
  [0, 9, 0],
  ['v9', 10, 0],
])('versions %p and %p compare as %i', (a, b, ordre) => {
  expect(comparerVersions(a, b)).toBe(ordre);
});
