/*
 * Runs `lirePhoto` against a fake server and checks two things together: which images went out, in
 * order, and which step the user ends on. `lire` sets up the shared `mockRepondre` and
 * `mockEnvoyees`, makes the call and returns both results, so a test gives just what differs from
 * an ordinary stored photo. The tables go through refusals, an aborted preparation and answers
 * without usable content; the last test covers an invoice that was read.
 */
import { ErreurLecture, type CodeLecture } from '../../core/server/erreurLecture';
import type { NatureLecture } from '../../engine/papers/champsLecture';
import type { ResultatImage } from '../valeurPieces';
import { lirePhoto } from './etapes';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory refer to outer variables if their
 * names start with `mock`. Both are read when `extraireImage` is called, by which time they are
 * initialised.
 */
let mockRepondre: (base64: string) => unknown;
const mockEnvoyees: string[] = [];
jest.mock('../../core/server/serveur', () => ({
  async extraireImage(_base: string, { image }: { readonly image: { readonly base64: string } }) {
    // Noted before the answer is made, so a sending that the server refuses is counted too.
    mockEnvoyees.push(image.base64);
    return mockRepondre(image.base64);
  },
}));

const image = (base64: string) => ({ base64, octets: 1 });

/** What was sent, and what she sees then. */
async function lire({
  repondre = (_base64: string): unknown => null,
  recadree = false,
  nature = 'cahier_caisse' as NatureLecture,
  preparer = async (reduite: boolean): Promise<ResultatImage> => ({
    ok: true,
    image: image(reduite ? 'petite' : 'photo'),
  }),
  arret = new AbortController(),
}) {
  // Emptied in place, since the fake server pushes into this same array; the result holds a copy,
  // which the next call cannot empty.
  mockEnvoyees.length = 0;
  mockRepondre = repondre;
  const photo = { apiUrl: '', nature, recadree: recadree ? image('partie') : null, preparer };
  const etape = await lirePhoto(photo, arret.signal);
  return { envoyees: [...mockEnvoyees], etape };
}

/**
 * Gives a function that throws when the server is asked, not while the table is being built.
 */
const refuser = (code: CodeLecture) => () => {
  throw new ErreurLecture(code);
};

// A stored photo refused as too heavy goes a second time with `reduite` true, hence "photo" then
// "petite". The second failure decides the message and the remedy: too heavy again leads to
// cropping, no network to trying later. A cropped image is not sent again, because `preparer`
// would bring back the stored photo with what she had cut away.
test.each<[string, Parameters<typeof lire>[0], string[], string, string | null]>([
  [
    'too heavy twice',
    { repondre: refuser('trop_lourd') },
    ['photo', 'petite'],
    'recadrer',
    'recadrer',
  ],
  [
    'too heavy, then without a network',
    { repondre: (base64) => refuser(base64 === 'photo' ? 'trop_lourd' : 'hors_reseau')() },
    ['photo', 'petite'],
    'Pas de réseau',
    'reessayer',
  ],
  [
    'cropped, and too heavy',
    { repondre: refuser('trop_lourd'), recadree: true },
    ['partie'],
    'recadrer',
    'recadrer',
  ],
  ['refused', { repondre: refuser('format') }, ['photo'], 'Essaie une autre photo', null],
  [
    'gone from the phone',
    { preparer: async () => ({ ok: false, raison: 'erreur' }) },
    [],
    'a échoué',
    null,
  ],
])('a photo %s', async (_cas, envoi, envoyees, message, remede) => {
  const lue = await lire(envoi);
  expect(lue).toEqual({
    envoyees,
    etape: { nom: 'erreur', message: expect.stringContaining(message), remede },
  });
});

test('cancelled while it is prepared, a photo is not sent', async () => {
  const arret = new AbortController();
  // The abort comes during a preparation that still succeeds, so what stops the sending is the
  // check of the signal between `preparer` and `extraireImage`.
  const preparer = async () => {
    arret.abort();
    return { ok: true, image: image('photo') } as const;
  };
  expect(await lire({ preparer, arret })).toMatchObject({
    envoyees: [],
    etape: { message: 'Lecture annulée.' },
  });
});

const ILLISIBLE = 'On n’arrive pas à lire';

// `lisible` must be exactly true, so "oui" counts as unreadable. The reason "toString" finds
// nothing because the messages are in a Map, where a plain object would give its inherited method.
// Readable answers with empty lists get the message for an empty page instead.
test.each<[NatureLecture, unknown, string]>([
  ['cahier_caisse', null, ILLISIBLE],
  ['cahier_caisse', { lecture: { lisible: 'oui' } }, ILLISIBLE],
  ['cahier_caisse', { lecture: { lisible: false, motif: 'toString' } }, ILLISIBLE],
  [
    'cahier_caisse',
    { lecture: { lisible: false, motif: 'pas_un_document' } },
    'Cette photo ne ressemble pas',
  ],
  [
    'cahier_caisse',
    { lecture: { lisible: true }, valeurs: { operations: [] } },
    'On n’a rien trouvé d’écrit',
  ],
  [
    'devis',
    { lecture: { lisible: true }, valeurs: { articles: [] } },
    'On n’a rien trouvé d’écrit',
  ],
])('an answer on a %s that holds nothing to check: %j', async (nature, reponse, message) => {
  const { etape } = await lire({ repondre: () => reponse, nature });
  expect(etape).toEqual({
    nom: 'erreur',
    message: expect.stringContaining(message),
    remede: null,
  });
});

test('of a long invoice she sees the first twelve lines', async () => {
  const lignes = Array.from({ length: 14 }, (_, n) => ({ n, texte: `ligne ${n}` }));
  const { etape } = await lire({
    nature: 'facture',
    repondre: () => ({ lecture: { lisible: true, lignes }, valeurs: { devise: 'USD' } }),
  });
  expect(etape).toMatchObject({ nom: 'document', valeurs: [{ libelle: 'Monnaie', texte: 'USD' }] });
  // The test on `nom` narrows the union so that `ecrit` can be read; on another step the
  // expression is false and the comparison fails.
  expect(etape.nom === 'document' && etape.ecrit.at(-1)).toBe('ligne 11');
});
