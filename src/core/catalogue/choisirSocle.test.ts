/*
 * Checks how the app picks between the carried base and the server's, from reading a version to
 * comparing two and choosing. The second half covers the server's base once chosen: old question
 * ids are renamed throughout it, but only those that one of its own questions bears.
 */
import { fr } from '../../data/schema';
import type { Socle } from '../../data/schema-socle';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { choisirSocle, comparerVersionsSocle, lireVersion } from './choisirSocle';

// Outer spaces are trimmed and leading zeros vanish in the conversion to numbers, but there must
// be exactly three groups of digits.
test.each([
  [' 1.10.0 ', [1, 10, 0]],
  ['01.2.3', [1, 2, 3]],
  ['0.2', null],
  ['v0.2.0', null],
  ['0.2.0.1', null],
  ['0.2.0-b', null],
  [2, null],
])('version %p reads as %p', (ecrite, lue) => expect(lireVersion(ecrite)).toEqual(lue));

// The first difference that is not zero decides: 1.10.0 against 1.9.9 gives 0, 1, -9, hence 1.
// Compared as text, "1.10.0" would come first.
test.each([
  ['1.10.0', '1.9.9', 1],
  ['0.9.9', '1.0.0', -1],
  ['0.2.0', '0.2.0', 0],
  ['0.2', '0.0.1', -1],
  ['0.0.1', undefined, 1],
  ['x', 'y', 0],
])('%p against %p: %i', (a, b, attendu) => expect(comparerVersionsSocle(a, b)).toBe(attendu));

/**
 * A new object each time, so `toBe` can tell the two bases apart even when their versions are
 * equal.
 */
const version = (version_socle: string): Socle => ({ ...SOCLE_EMBARQUE, version_socle });

// The carried base wins only when strictly newer. "x" against "x" compares as 0, so the server's
// is taken.
test.each([
  ['none', undefined, '0.2.0', 'embarque'],
  ['older', '0.1.9', '0.2.0', 'embarque'],
  ['unreadable', '0.2', '0.2.0', 'embarque'],
  ['equal', '0.2.0', '0.2.0', 'serveur'],
  ['newer', '0.10.0', '0.9.0', 'serveur'],
  ['any, the carried one being unreadable', 'x', 'x', 'serveur'],
])('server base %s', (_cas, duServeur, embarquee, choisie) => {
  const embarque = version(embarquee);
  const serveur = duServeur === undefined ? undefined : version(duServeur);
  expect(choisirSocle(serveur, embarque)).toBe(choisie === 'serveur' ? serveur : embarque);
});

describe('ids that trades use for other questions', () => {
  const [module, ...modules] = SOCLE_EMBARQUE.modules;
  const [regle] = SOCLE_EMBARQUE.regles_coherence;
  const [piece] = SOCLE_EMBARQUE.pieces_justificatives;
  const [recit] = module?.questions ?? [];
  // Stops early if the carried base lacks one of these, and lets the compiler treat all four as
  // defined below.
  if (!module || !regle || !piece || !recit) throw new Error('empty base');

  // Puts old ids in each kind of place that names a question: the questions themselves, a catch-up
  // map, a rule and a document.
  const ancien = (...ids: readonly string[]): Socle => ({
    ...SOCLE_EMBARQUE,
    modules: [
      {
        ...module,
        questions: [
          { ...recit, rattrapage: { produits: 'q_produits', province: 'q_province' } },
          ...ids.map((id) => ({ ...recit, id, texte: fr('q_produits ?') })),
        ],
      },
      ...modules,
    ],
    regles_coherence: [{ ...regle, questions_concernees: ['q_stock', 'q_produits', 'q_taux'] }],
    pieces_justificatives: [{ ...piece, question: 'q_produits' }],
  });

  test('are renamed wherever the base names its own question', () => {
    const recu = ancien('q_employes', 'q_concurrents', 'q_produits', 'q_stock');
    const socle = choisirSocle(recu, SOCLE_EMBARQUE);
    const questions = socle.modules[0]?.questions ?? [];
    expect(questions.slice(1).map(({ id }) => id)).toEqual([
      'q_liste_postes',
      'q_noms_concurrents',
      'q_liste_produits',
      'q_jours_stock',
    ]);
    // Only values are renamed, so the key `produits` stays.
    expect(questions[0]?.rattrapage).toEqual({
      produits: 'q_liste_produits',
      province: 'q_province',
    });
    // An id is replaced only when it is the whole string, not inside a sentence.
    expect(questions[1]?.texte.fr).toBe('q_produits ?');
    expect(socle.regles_coherence[0]?.questions_concernees).toEqual([
      'q_jours_stock',
      'q_liste_produits',
      'q_taux',
    ]);
    expect(socle.pieces_justificatives[0]?.question).toBe('q_liste_produits');
    // The received base must not be altered, so it is compared with a fresh build.
    expect(recu).toEqual(ancien('q_employes', 'q_concurrents', 'q_produits', 'q_stock'));
    // A second call gives the same object, which screens that compare by identity rely on.
    expect(choisirSocle(recu, SOCLE_EMBARQUE)).toBe(socle);
  });

  test('stay where they mean the trade’s question', () => {
    // No question here bears `q_stock`, so the rule's mention of it is the trade's and stays,
    // while `q_produits` is renamed.
    const recu = ancien('q_produits');
    const [premiere] = choisirSocle(recu, SOCLE_EMBARQUE).regles_coherence;
    expect(premiere?.questions_concernees).toEqual(['q_stock', 'q_liste_produits', 'q_taux']);
  });
});
