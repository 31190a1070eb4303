/*
 * Tests the spoken answer from the first press to the confirmed text, with the server call mocked
 * and the audio module's mock standing in for the microphone. A small parent plays the part of the
 * project: it keeps the address of each recording and hands it back as a prop. Helpers imitate the
 * app going to the background and another screen covering the question. The tests check above all
 * that the microphone goes off and that a recording already made is not lost.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import * as telephone from 'expo-audio';
import { useState } from 'react';
import { AppState } from 'react-native';
import { creerAbonnes } from '../../core/abonnes';
import { ContexteVue } from '../../core/partage';
import { lireVocal } from '../../core/projects/fichiersVocaux';
import { transcrire } from '../../core/server/serveur';
import { SaisieVocale } from './SaisieVocale';

jest.mock('../../core/server/serveur', () => ({ transcrire: jest.fn() }));
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0 }),
}));

const { AudioModule, requestRecordingPermissionsAsync } = jest.mocked(telephone);

/**
 * `lire` reads the flag at the time of the call, so a test sets `vue.enVue` first and then calls
 * `prevenir` to let the subscribers know.
 */
const vue = { ...creerAbonnes(), enVue: true, lire: () => vue.enVue };
const gardes: string[] = [];
const valider = jest.fn();
const ecrit = jest.fn();

beforeEach(() => {
  vue.enVue = true;
  gardes.length = 0;
  // Clears the recorded calls but leaves implementations in place, which is why the server's reply
  // is set again on the next line.
  jest.clearAllMocks();
  jest.mocked(transcrire).mockResolvedValue({ texte_fr: 'Je vends du pain.' });
});

/**
 * The earlier answer can be kept only once there is both a `valeur` and a new recording, so
 * `onGarderAncienne` stays undefined until then.
 */
function Question({ valeur }: { readonly valeur?: string }) {
  const [vocal, setVocal] = useState<string>();
  return (
    <ContexteVue value={vue}>
      <SaisieVocale
        valeur={valeur}
        onGarderAncienne={valeur && vocal ? () => {} : undefined}
        langue="fr"
        apiUrl="https://serveur"
        commencee={undefined}
        onSaisir={() => {}}
        vocal={vocal}
        adresseEnCours={() => 'file:///document/vocaux/a.m4a'}
        onParler={() => {}}
        onVocal={(uri) => {
          gardes.push(uri);
          setVocal(uri);
        }}
        onEcrit={ecrit}
        onValider={valider}
        cadre={({ fil, barre }) => (
          <>
            {fil}
            {barre}
          </>
        )}
      />
    </ContexteVue>
  );
}

const toucher = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
/** Lets the files and the server answer. */
const calmer = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));
/**
 * Calls each listener registered since the mocks were last cleared, whatever event it was
 * registered for.
 */
const changerEtatAppli = (etat: 'active' | 'background') =>
  jest.mocked(AppState.addEventListener).mock.calls.forEach(([, suivre]) => suivre(etat));
/**
 * Counts the recorders that are running now, not those created. A constructor that threw leaves
 * its error in the results, which has no `isRecording` and so is not counted.
 */
const microsAllumes = () =>
  AudioModule.AudioRecorder.mock.results.filter(({ value }) => value.isRecording).length;

test('the recording is in the project before it is sent', async () => {
  const envoyes: unknown[] = [];
  jest.mocked(transcrire).mockImplementation(async (_base, audio) => {
    // Notes how many recordings were already kept when the call was made: a 1 proves that
    // `onVocal` ran before the sending.
    envoyes.push([gardes.length, audio]);
    return { texte_fr: ' Je vends du pain. ' };
  });
  render(<Question />);
  await toucher('Parler');
  expect(microsAllumes()).toBe(1);
  await toucher('Envoyer');
  await calmer();
  expect(envoyes).toEqual([[1, btoa('une voix')]]);
  // The project receives the text just as the server wrote it, blanks included; the trimming shows
  // only in the confirmed answer.
  expect(ecrit.mock.calls).toEqual([[gardes[0], ' Je vends du pain. ']]);
  await toucher("C'est juste");
  expect(valider.mock.calls).toEqual([['Je vends du pain.']]);
});

test('she reads her earlier answer beside the one that would replace it', async () => {
  render(<Question valeur="Du pain." />);
  await toucher('Parler');
  await toucher('Envoyer');
  await calmer();
  expect(screen.getByLabelText('Ta réponse').props.value).toBe('Je vends du pain.');
  expect(screen.getByText('Du pain.')).toBeTruthy();
});

// The number is how many calls to the server are expected: none once the question is gone, one
// while it is still mounted, even covered or in the background.
test.each<[string, () => unknown, number]>([
  ['she leaves the question', () => screen.unmount(), 0],
  ['another screen covers it', () => act(async () => ((vue.enVue = false), vue.prevenir())), 1],
  ['a call comes', () => act(async () => changerEtatAppli('background')), 1],
])(
  'when %s while she speaks, the microphone goes off and her words stay',
  async (_, partir, envois) => {
    render(<Question />);
    await toucher('Parler');
    await partir();
    await calmer();
    expect(microsAllumes()).toBe(0);
    // Reads the files back, so it fails if the recording was lost, kept twice or deleted.
    expect(await Promise.all(gardes.map(lireVocal))).toEqual([btoa('une voix')]);
    // On a poor network nothing is sent for nobody: the project sends it later.
    expect(transcrire).toHaveBeenCalledTimes(envois);
  },
);

// The phone's own permission dialog can send the app to the background. That must not cancel the
// recording she asked for, whereas leaving the question must.
test.each<[string, () => void, number]>([
  ['after she has left is let go of', () => screen.unmount(), 0],
  ['once the phone has asked her, over the app, records', () => changerEtatAppli('background'), 1],
])('a microphone that opens %s', async (_, entretemps, allumes) => {
  // Takes the promise's `resolve`, so that the test decides when permission comes: after
  // `entretemps` has run.
  let accorder = (_: { granted: boolean }) => {};
  requestRecordingPermissionsAsync.mockReturnValueOnce(
    new Promise((resolve) => (accorder = resolve as never)) as never,
  );
  render(<Question />);
  await toucher('Parler');
  entretemps();
  await act(async () => accorder({ granted: true }));
  await calmer();
  // Nothing is kept in either case: one recording never started, the other is still running.
  expect([microsAllumes(), gardes]).toEqual([allumes, []]);
});

test('a microphone that is refused, or fails, leaves the keyboard', async () => {
  requestRecordingPermissionsAsync.mockResolvedValueOnce({ granted: false } as never);
  render(<Question />);
  await toucher('Parler');
  expect(screen.getByRole('alert')).toHaveTextContent(/^Sans le micro/);
  fireEvent.changeText(screen.getByLabelText('Ta réponse'), ' Du pain ');
  await toucher("C'est juste");
  expect(valider.mock.calls).toEqual([['Du pain']]);

  // No recording was kept, so this leads back to the bar, where "Parler" can be pressed again.
  await toucher('Parler à nouveau');
  // Fails a single time, so the next press shows that the microphone can still be opened after an
  // error.
  AudioModule.AudioRecorder.mockImplementationOnce(() => {
    throw new Error('in use');
  });
  await toucher('Parler');
  expect(screen.getByRole('alert')).toHaveTextContent(/^Le micro n'a rien enregistré/);
  await toucher('Parler');
  expect(microsAllumes()).toBe(1);
});
