/*
 * Tests the short written answer through what she sees and touches: the field, the microphone
 * button and "Valider". The server call and the network state are replaced by mocks, so each test
 * chooses what comes back from a dictation. Two spies record what the field reports while it
 * changes and what it hands over when she confirms. Several tests unmount the field halfway,
 * because dictated words must still reach the question after that.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { requestRecordingPermissionsAsync } from 'expo-audio';
import { Paths } from 'expo-file-system';
import type { Valeur } from '../../data/schema';
import { useHorsLigne } from '../../core/etatTelephone';
import { PASSEE } from '../../engine/formulas/reponses';
import { transcrire, type Transcription } from '../../core/server/serveur';
import { SaisieTexte } from './SaisieTexte';

jest.mock('../../core/server/serveur', () => ({ transcrire: jest.fn() }));
// The rest of the module stays real; only the network state is under the tests' control, and it
// starts as online.
jest.mock('../../core/etatTelephone', () => ({
  ...jest.requireActual('../../core/etatTelephone'),
  useHorsLigne: jest.fn(() => false),
}));

const valider = jest.fn();
const saisir = jest.fn();
/**
 * Builds the element apart from rendering it, so that a test can pass it to `rerender` with
 * another value.
 */
const champDe = (valeur: Valeur, commencee?: Valeur) => (
  <SaisieTexte
    valeur={valeur}
    commencee={commencee}
    onSaisir={saisir}
    onValider={valider}
    dictee={{ langue: 'fr', apiUrl: 'https://serveur', champ: 'q_animaux' }}
  />
);
const ouvrir = (valeur: Valeur, commencee?: Valeur) => render(champDe(valeur, commencee));
const champ = () => screen.getByLabelText('Ta réponse');
const toucher = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
/** Lets the files and the server answer. */
const calmer = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));

/**
 * Runs one whole dictation. The reply is installed before anything is pressed, and an `Error` is
 * thrown as a failed call would be.
 */
async function dicter(reponse: Transcription | Error): Promise<void> {
  jest.mocked(transcrire).mockImplementation(async () => {
    if (reponse instanceof Error) throw reponse;
    return reponse;
  });
  await toucher('Dicter');
  // An answer cannot be confirmed while the microphone is still open.
  expect(screen.getByRole('button', { name: 'Valider', disabled: true })).toBeTruthy();
  await toucher('Arrêter la dictée');
  await calmer();
}

// The tests compare the full list of reports, so calls left by an earlier test would make them
// fail.
beforeEach(() => saisir.mockClear());

// The columns are the name, the text before, the server's reply, the text after, and whether the
// network message shows. An empty `texte_fr` gives way to `texte_original`, but a blank one does
// not: ' ' beside 'deux' leaves 'trois' as it was.
test.each<[string, string, Transcription | Error, string, boolean]>([
  [
    'is added to the text',
    ' trois poules ',
    { texte_fr: 'deux chèvres ' },
    'trois poules deux chèvres',
    false,
  ],
  ['stands alone in an empty field', '  ', { texte_fr: '', texte_original: 'deux' }, 'deux', false],
  [
    'that is blank adds nothing',
    'trois',
    { texte_fr: ' ', texte_original: 'deux' },
    'trois',
    false,
  ],
  ['that is empty adds nothing', 'trois', { texte_fr: '', texte_original: '' }, 'trois', false],
  ['that the server did not write is told', 'trois', {}, 'trois', true],
  ['without a network is told', 'trois', new Error('hors ligne'), 'trois', true],
])('what she dictates %s', async (_, avant, reponse, apres, panne) => {
  ouvrir(avant);
  await dicter(reponse);
  expect(champ().props.value).toBe(apres);
  // A dictation that adds nothing must not report a change either.
  expect(saisir.mock.calls).toEqual(apres === avant ? [] : [[apres]]);
  expect(screen.queryByText(/^Pas de réseau/) !== null).toBe(panne);
  // Nobody would find her voice there to erase it.
  expect(Paths.cache.list()).toEqual([]);
});

test('without a network she is told before she speaks', async () => {
  jest.mocked(useHorsLigne).mockReturnValue(true);
  ouvrir('');
  await toucher('Dicter');
  expect(screen.getByText(/^Pas de réseau/)).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Dicter' })).toBeTruthy();
  // `mockReturnValue` outlasts the test, so the later ones need the network put back.
  jest.mocked(useHorsLigne).mockReturnValue(false);
});

test('what she was dictating when she left reaches her question all the same', async () => {
  jest.mocked(transcrire).mockResolvedValue({ texte_fr: 'deux chèvres' });
  ouvrir('trois poules');
  await toucher('Dicter');
  // She leaves with the microphone still open and never presses stop: the words have to be
  // transcribed and reported without the field.
  screen.unmount();
  await calmer();
  expect(saisir.mock.calls).toEqual([['trois poules deux chèvres']]);
});

test('what she typed since, in a field that she has left too, stays beside the words that come', async () => {
  jest.mocked(transcrire).mockResolvedValue({ texte_fr: 'deux chèvres' });
  ouvrir('');
  await toucher('Dicter');
  screen.unmount();
  ouvrir('');
  // The dictation began in the first field, when the text was empty. Its words must join what the
  // second field holds by then, not the text that the first one remembered.
  fireEvent.changeText(champ(), 'trois poules');
  screen.unmount();
  await calmer();
  expect(saisir.mock.lastCall).toEqual(['trois poules deux chèvres']);
});

test('a microphone that is refused leaves the keyboard; the answer has no blanks around it', async () => {
  // The refusal holds for one request only.
  jest.mocked(requestRecordingPermissionsAsync).mockResolvedValueOnce({ granted: false } as never);
  ouvrir(PASSEE);
  // A skipped question opens as an empty field, not with the marker `PASSEE` in it.
  expect(champ().props.value).toBe('');
  await toucher('Dicter');
  expect(screen.getByText('Sans le micro, tu peux écrire ta réponse.')).toBeTruthy();
  fireEvent.changeText(champ(), ' Awa ');
  await toucher('Valider');
  expect(valider.mock.calls).toEqual([['Awa']]);
});

test('what her story told as a list opens in the field, to be corrected and not told anew', () => {
  ouvrir(['le four', 'les moules']);
  expect(champ().props.value).toBe('le four, les moules');
});

test('what she had begun to write comes before her answer', () => {
  ouvrir('Avenue Kasaï', 'Avenue Kasaï 12');
  expect(champ().props.value).toBe('Avenue Kasaï 12');
});

test('what her account tells after the field has opened stands there, until she types', () => {
  ouvrir(null);
  // She has typed nothing yet, so a value that arrives late still shows.
  screen.rerender(champDe('Awa Ilunga'));
  expect(champ().props.value).toBe('Awa Ilunga');
  // Emptying the field counts as typing: the next value must not fill it again.
  fireEvent.changeText(champ(), '');
  screen.rerender(champDe('Awa Ilunga Mbuyi'));
  expect(champ().props.value).toBe('');
});
