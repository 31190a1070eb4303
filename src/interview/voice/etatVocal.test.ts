/*
 * Tests the states of a spoken answer without any screen: each case replays a list of events
 * through `suite` and reads the step with `etapeVocale`. The order of events matters most, since a
 * text may come from the server or from the background while she speaks, types or waits. The rule
 * that runs through the cases is that what she typed herself is not overwritten by a text that
 * arrives on its own.
 */
import { etapeVocale, etatInitial, suite, type EvenementVocal } from './etatVocal';

const ecoute = { type: 'ecoute' } as const;
const envoi = { type: 'envoi', secondes: 3 } as const;
const echec = { type: 'echec' } as const;
const clavier = { type: 'clavier' } as const;
const reparler = { type: 'reparler' } as const;
const effacer = { type: 'effacer' } as const;
const saisie = { type: 'saisie', texte: 'À moi' } as const;
const ecrit = { type: 'ecrit', texte: 'Du serveur' } as const;
const proposition = { type: 'proposition', texte: 'Du fond' } as const;

// On a question whose earlier recording the project keeps.
test.each<[string, readonly EvenementVocal[], string, string]>([
  ['she records, and it is written', [ecoute, envoi, ecrit], 'texte', 'Du serveur'],
  ['without a network it is kept', [ecoute, envoi, echec], 'garde', ''],
  ['a text comes from the background', [proposition], 'texte', 'Du fond'],
  ['it comes after the failure', [ecoute, envoi, echec, proposition], 'texte', 'Du fond'],
  ['it comes before the failure', [ecoute, envoi, proposition, echec], 'texte', 'Du fond'],
  [
    'it comes before she has typed',
    [ecoute, envoi, echec, clavier, proposition],
    'texte',
    'Du fond',
  ],
  ['it comes while she types', [clavier, saisie, proposition], 'texte', 'À moi'],
  [
    'it comes after she corrected the same recording',
    [ecoute, envoi, ecrit, saisie, reparler, proposition, clavier],
    'texte',
    'À moi',
  ],
  ['it comes while she speaks again', [ecoute, proposition], 'ecoute', ''],
  ['she drops what she then said', [ecoute, proposition, effacer], 'texte', 'Du fond'],
  ['she keeps what she then said', [ecoute, proposition, envoi, echec], 'garde', ''],
  ['she waits no longer, and types', [ecoute, envoi, clavier, saisie, ecrit], 'texte', 'À moi'],
  [
    'she waits no longer, and speaks again',
    [ecoute, envoi, ecoute, ecrit, envoi, ecrit],
    'texte',
    'Du serveur',
  ],
  ['she would rather speak than check', [ecoute, envoi, ecrit, reparler], 'garde', 'Du serveur'],
])('%s', (_, evenements, etape, texte) => {
  // The `true` says that a recording is kept. In the case where she drops what she said, 'Du fond'
  // arrives while she speaks and the step stays 'ecoute' with no text; 'effacer' then brings that
  // waiting text forward. If she sends instead, it is not shown.
  const etat = evenements.reduce(suite, etatInitial('', undefined));
  expect([etapeVocale(etat, true), etat.texte]).toEqual([etape, texte]);
});

test('the missing network is told until her text has come, also under what she typed', () => {
  const garde = [ecoute, envoi, echec, clavier, saisie, reparler].reduce(
    suite,
    etatInitial('', undefined),
  );
  expect(garde).toMatchObject({ note: 'sansReseau', texte: 'À moi' });
  // The text's arrival removes the note although her own words stay in the field, and a failure
  // that comes after it does not bring the note back.
  expect([proposition, echec].reduce(suite, garde)).toMatchObject({ note: null, texte: 'À moi' });
});

test.each([
  ['Du serveur', 'transcrit'],
  [' ', null],
])('a recording written as "%s" is shown as %s', (texte, trouve) => {
  // A recording written as blanks counts as nothing found: the field opens empty, for her to write
  // in.
  const etat = [ecoute, envoi, { type: 'ecrit', texte } as const].reduce(
    suite,
    etatInitial('', undefined),
  );
  expect(etat).toMatchObject({ texte: texte.trim(), trouve, champOuvert: true });
});

test('what she had begun to write is in the open field, also when her recording is written since', () => {
  // The third argument is what she had begun to write; it wins over both the earlier answer and
  // the proposal.
  const retrouve = etatInitial('Avant', 'Du fond', 'À moi');
  for (const etat of [retrouve, suite(retrouve, ecrit)]) {
    expect([etapeVocale(etat, true), etat.texte]).toEqual(['texte', 'À moi']);
  }
  // Once she chooses to speak again, the new recording's text does replace what she had typed.
  expect([reparler, ecoute, envoi, ecrit].reduce(suite, retrouve).texte).toBe('Du serveur');
});

test('it opens on the microphone, on the kept recording, or on the text to check', () => {
  // `garde` tells `etapeVocale` whether a recording is kept; it is not part of the state itself.
  const ouvrir = (proposition: string | undefined, garde: boolean) => {
    const etat = etatInitial('Avant', proposition);
    return [etapeVocale(etat, garde), etat.texte];
  };
  expect(ouvrir(undefined, false)).toEqual(['repos', 'Avant']);
  expect(ouvrir(undefined, true)).toEqual(['garde', 'Avant']);
  // A proposal that is given, even an empty one, opens the field, whereas `undefined` leaves the
  // kept recording in front.
  expect(ouvrir('', true)).toEqual(['texte', '']);
});
