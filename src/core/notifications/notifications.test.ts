/*
 * Checks the rules of the notification list, plain functions that take a list and a moment and
 * give back a list, a count or words. Time is passed in, so ages are counted from the fixed
 * `MAINTENANT`. The store applies these rules to what it loads and to each change, so the order,
 * the limits and the repairs checked here decide what the user finds.
 */
import {
  ajouter,
  contenuSysteme,
  ELEMENTS_MAX,
  groupeDate,
  ilYA,
  marquerLue,
  nonLues,
  purger,
  relire,
  rendre,
  toutMarquerLu,
  type Notification,
} from './notifications';

const JOUR = 86_400_000;
const MAINTENANT = Date.parse('2026-06-01T12:00:00.000Z');
const iso = (ms: number) => new Date(ms).toISOString();

/**
 * `age` is in milliseconds before `MAINTENANT`; a negative one lies in the future.
 */
const entree = (cle: string, age = 0, lueLe: string | null = null): Notification => ({
  id: `id-${cle}`,
  cle,
  type: 'plan_pret',
  projetId: 'p',
  message: { cle: 'plan_pret' },
  lien: '/document',
  creeLe: iso(MAINTENANT - age),
  lueLe,
  source: 'locale',
});
const ajouterIci = (liste: readonly Notification[], cle: string) =>
  ajouter(liste, entree(cle), iso(MAINTENANT), `id-${cle}`);
const cles = (liste: readonly Notification[]) => liste.map(({ cle }) => cle);

test('what was told once is not told again, read or not', () => {
  const liste = ajouterIci([], 'a');
  expect(liste).toEqual([entree('a')]);
  // `toBe` asks for the very same list, not an equal copy.
  expect(ajouterIci(liste, 'a')).toBe(liste);
  const lue = marquerLue(liste, 'id-a', 'hier');
  expect(ajouterIci(lue, 'a')).toBe(lue);
  expect([nonLues(liste), nonLues(lue)]).toEqual([1, 0]);
  expect(toutMarquerLu([...lue, entree('b')], 'ce soir').map(({ lueLe }) => lueLe)).toEqual([
    'hier',
    'ce soir',
  ]);
});

test('a full list gives up what was read first, then the oldest', () => {
  // n0 is the newest and the last one the oldest, each a millisecond apart. With none read, the
  // last leaves; with n40 read, n40 leaves and older unread ones stay.
  const pleine = Array.from({ length: ELEMENTS_MAX }, (_, i) => entree(`n${i}`, i + 1));
  expect(cles(ajouterIci(pleine, 'x'))).toEqual(['x', ...cles(pleine.slice(0, -1))]);

  const avecLue = marquerLue(pleine, 'id-n40', 'hier');
  expect(cles(ajouterIci(avecLue, 'x'))).toEqual(['x', ...cles(pleine).filter((c) => c !== 'n40')]);
});

test('ninety days are kept, newest first', () => {
  // The limit itself is kept: exactly ninety days stays, one millisecond more goes.
  const liste = [entree('vieille', 90 * JOUR + 1), entree('limite', 90 * JOUR), entree('neuve')];
  expect(cles(purger(liste, iso(MAINTENANT)))).toEqual(['neuve', 'limite']);
});

describe('a stored list', () => {
  // Each row spoils one field of a second entry, b. Taking the `id` or `cle` of a is a fault too,
  // and the first entry wins. "constructor" is a name every plain object inherits, so a careless
  // lookup would find it.
  test.each([
    { id: '' },
    { id: 'id-a' },
    { cle: 'a' },
    { type: 'pub' },
    { message: null },
    { message: { cle: 'constructor' } },
    { creeLe: 'hier' },
  ])('loses the entry with %j', (defaut) =>
    expect(relire([entree('a'), { ...entree('b'), ...defaut }])).toEqual([entree('a')]),
  );

  test('is repaired', () => {
    const params = { n: 1 };
    // Faulty fields that can be replaced do not cost the entry: the project, link and reading date
    // become null, the source "locale", and the unknown field goes.
    const abimee = { ...entree('a'), projetId: 1, lien: 'moi', lueLe: 0, source: 'x', autre: 1 };
    const recue = { ...entree('b', -1), message: { cle: 'plan_pret', params }, source: 'serveur' };
    expect(relire([abimee, recue])).toEqual([
      recue,
      { ...entree('a'), projetId: null, lien: null },
    ]);
    expect(relire({})).toEqual([]);
  });
});

test('the phone shows less than the app', () => {
  const offre = { ...entree('a'), type: 'info', message: { cle: 'offre_statut_change' } } as const;
  expect(rendre(offre, 'fr').titre).toBe('Il y a du nouveau sur une offre');
  expect(contenuSysteme(offre, 'sw')).toEqual({
    title: 'Ujumbe mpya',
    body: 'Fungua programu kuusoma.',
  });
});

// Values are rounded, not cut: 59.5 minutes make 60, hence one hour, and 36 hours make a day and a
// half, hence two days. A date ahead of the clock reads as now.
test.each([
  [-60, "à l'instant"],
  [59, "à l'instant"],
  [60, 'il y a 1 min'],
  [59.5 * 60, 'il y a 1 h'],
  [35 * 3600, 'hier'],
  [36 * 3600, 'il y a 2 jours'],
])('%d seconds ago reads %s', (secondes, texte) =>
  expect(ilYA(iso(MAINTENANT - secondes * 1000), MAINTENANT)).toBe(texte),
);

test.each([
  [0, "Aujourd'hui"],
  [1, 'Cette semaine'],
  [6 * JOUR, 'Cette semaine'],
  [7 * JOUR, 'Avant'],
])('%d ms before this morning’s midnight is under "%s"', (avant, groupe) => {
  // Built in local time, as the groups follow the calendar day and not a span of 24 hours:
  // midnight itself is today, one millisecond earlier is not.
  const minuit = new Date(2026, 5, 10);
  const midi = new Date(2026, 5, 10, 12);
  expect(groupeDate(iso(minuit.getTime() - avant), midi)).toBe(groupe);
});

test('an entry whose message this version does not know has no words', () => {
  const inconnue = { message: { cle: 'constructor' } } as unknown as Notification;
  expect(rendre(inconnue, 'fr')).toEqual({ titre: '', texte: '' });
});
