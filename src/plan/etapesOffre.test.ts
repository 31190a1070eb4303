/*
 * Compares whole threads of steps as short strings, so that one list shows the order, the
 * numbering, what is done, which step is current and the wording. The cases cover optional steps
 * that are absent, singular and plural, and steps completed out of order. A second table checks
 * the sentence that sums up what is left.
 */
import { etapesOffre, resteAFaire, type AvancementOffre } from './etapesOffre';

/**
 * Each case states just what differs from this empty progress, whose thread has no grid and no
 * documents step.
 */
const RIEN: AvancementOffre = {
  blocages: 0,
  alertes: 0,
  questionsRestantes: 0,
  criteres: [],
  pieces: [],
};
/**
 * An optional document that is missing does not hold the step back, whereas a required one does.
 */
const facultative = { obligatoire: false, fournie: false };
const exigee = { obligatoire: true, fournie: false };
const fournie = { obligatoire: true, fournie: true };

/** "1 verifier: rien ne te bloque", with "✓" for a step that is done and "→" for the current one. */
function fil(avancement: Partial<AvancementOffre>): readonly string[] {
  // A step can carry both signs only if something is wrong: the current one is by definition not
  // done.
  return etapesOffre({ ...RIEN, ...avancement }).map(
    ({ cle, statut, resume, numero, courante }) =>
      `${statut === 'fait' ? '✓' : ''}${courante ? '→' : ''}${numero} ${cle}: ${resume}`,
  );
}

// A grid of 'insuffisant' and 'alerte' still counts as looked at, since only 'inconnu' leaves the
// step open. Two documents of three are also enough when the missing one is optional.
test.each<[string, Partial<AvancementOffre>, readonly string[]]>([
  [
    'an offer without grid or documents',
    {},
    [
      '✓1 verifier: rien ne te bloque',
      '✓2 completer: rien ne manque',
      '→3 preparer: tu envoies le PDF toi-même',
    ],
  ],
  [
    'all is done, however poor the grid',
    { criteres: ['insuffisant', 'alerte'], pieces: [fournie, facultative, fournie] },
    [
      '✓1 verifier: rien ne te bloque',
      '✓2 completer: rien ne manque',
      '✓3 regarder: 2 critères évalués',
      '✓4 documents: 2 sur 3 jointes',
      '→5 preparer: tu envoies le PDF toi-même',
    ],
  ],
  [
    'one of each is left',
    {
      blocages: 1,
      alertes: 1,
      questionsRestantes: 1,
      criteres: ['ok', 'inconnu'],
      pieces: [exigee, { ...facultative, fournie: true }],
    },
    [
      '→1 verifier: 1 point te bloque',
      '2 completer: 1 question · 1 point à vérifier',
      '3 regarder: 1 critère à compléter',
      '4 documents: 1 sur 2 jointe',
      '5 preparer: tu envoies le PDF toi-même',
    ],
  ],
  [
    'several are left',
    { blocages: 2, questionsRestantes: 2, criteres: ['inconnu', 'inconnu'], pieces: [exigee] },
    [
      '→1 verifier: 2 points te bloquent',
      '2 completer: 2 questions',
      '3 regarder: 2 critères à compléter',
      '4 documents: 0 sur 1 jointe',
      '5 preparer: tu envoies le PDF toi-même',
    ],
  ],
  [
    'a later step may be done before the current one',
    { alertes: 3, criteres: ['ok'] },
    [
      '✓1 verifier: rien ne te bloque',
      '→2 completer: 3 points à vérifier',
      '✓3 regarder: 1 critère évalué',
      '4 preparer: tu envoies le PDF toi-même',
    ],
  ],
])('the steps when %s', (_, avancement, attendu) => {
  expect(fil(avancement)).toEqual(attendu);
});

// The last row has all three kinds, which checks the commas and the final "et".
test.each([
  [0, 0, 0, 'Rien ne manque.'],
  [2, 0, 0, 'Il te reste 2 questions.'],
  [1, 0, 1, 'Il te reste 1 question et 1 point à vérifier.'],
  [2, 1, 3, 'Il te reste 2 questions, 1 document et 3 points à vérifier.'],
])(
  '%i questions, %i documents, %i alerts: "%s"',
  (questionsRestantes, documentsManquants, alertes, phrase) => {
    expect(resteAFaire({ questionsRestantes, documentsManquants, alertes })).toBe(phrase);
  },
);
