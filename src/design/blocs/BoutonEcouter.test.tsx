/*
 * Renders the listen button with a trial project store and a visibility source driven by hand,
 * then checks what reaches the speech module and what the button shows. The store, `enVue` and the
 * speech mock are shared, so they are put back before each test. A test touches the button first,
 * then plays the phone's part by calling the callbacks recorded on `Speech.speak`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import * as Speech from 'expo-speech';
import { avec, creerMagasinEssai } from '../../../testing/magasinEssai';
import { creerAbonnes } from '../../core/abonnes';
import { ContexteVue } from '../../core/partage';
import type { ValeurDossier } from '../../core/projects/creerDossier';
import { REGLAGES_PAR_DEFAUT, type ReglagesAppli } from '../../core/settings/reglages';
import { Contexte } from '../../core/projects/useDossier';
import { BoutonEcouter } from './BoutonEcouter';

const dossier = creerMagasinEssai<ValeurDossier>({});
const regler = (voix: ReglagesAppli['voix']) =>
  dossier.changer({ reglages: { ...REGLAGES_PAR_DEFAUT, voix } });

let enVue = true;
const { abonner, prevenir } = creerAbonnes();
/**
 * `lire` reads the variable when it is called, so a test changes `enVue` first and then calls
 * `prevenir`; in the other order a subscriber could still read the old value.
 */
const vue = { lire: () => enVue, abonner };

beforeEach(() => {
  // The tests count calls and read `calls[0]`, which must belong to the reading of the current
  // test.
  jest.clearAllMocks();
  enVue = true;
  regler(REGLAGES_PAR_DEFAUT.voix);
});

const bouton = (texte = 'Combien de pains ?', langue = 'fr') => (
  <ContexteVue value={vue}>
    <BoutonEcouter texte={texte} langue={langue} libelle="Écouter la question" />
  </ContexteVue>
);
const toucher = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
const enRepos = () =>
  screen.queryByRole('button', { name: 'Écouter la question', selected: false });

// The `ln` row expects the French voice, `fr-FR`, at the same 0.95 as French itself, while the
// slow pace of the `sw` row gives 0.75.
test.each<[string, ReglagesAppli['voix']['vitesse'], string, number]>([
  ['fr', 'normale', 'fr-FR', 0.95],
  ['sw', 'lente', 'sw', 0.75],
  ['ln', 'normale', 'fr-FR', 0.95],
])('in "%s" at the pace "%s" it speaks %s at %d', async (langue, vitesse, language, rate) => {
  regler({ lectureAuto: true, vitesse });
  render(bouton('Combien de pains ?', langue), avec(Contexte, dossier));
  await toucher('Écouter la question');
  const [[texte, options]] = jest.mocked(Speech.speak).mock.calls as [[string, object]];
  expect([texte, options]).toEqual([
    'Combien de pains ?',
    expect.objectContaining({ language, rate }),
  ]);
});

test.each<[string, () => unknown]>([
  ['she touches it again', () => toucher('Arrêter la lecture')],
  ['the text changes', () => act(async () => screen.rerender(bouton('À quel prix ?')))],
  ['another screen covers it', () => act(async () => ((enVue = false), prevenir()))],
  [
    'the phone fails to read',
    () =>
      act(async () => {
        // The options of the first `speak` carry the callback, and it runs inside `act` because it
        // ends in a change of state.
        jest.mocked(Speech.speak).mock.calls[0]?.[1]?.onError?.(new Error());
      }),
  ],
])('it is lit while it reads, until %s', async (_, arreter) => {
  render(bouton(), avec(Contexte, dossier));
  await toucher('Écouter la question');
  expect(screen.getByRole('button', { name: 'Arrêter la lecture', selected: true })).toBeTruthy();
  expect(screen.getByText('Arrêter')).toBeTruthy();
  await arreter();
  expect(enRepos()).toBeTruthy();
});

test('a screen that closes falls silent, and so does a reading that had not begun yet', async () => {
  render(bouton(), avec(Contexte, dossier));
  await toucher('Écouter la question');
  screen.unmount();
  expect(Speech.stop).toHaveBeenCalledTimes(1);
  // The phone reports the start after the screen is gone, so the reading must be stopped once
  // more: the count goes from 1 to 2.
  jest.mocked(Speech.speak).mock.calls[0]?.[1]?.onStart?.();
  expect(Speech.stop).toHaveBeenCalledTimes(2);
});

test('without reading aloud there is no button', () => {
  regler({ lectureAuto: false, vitesse: 'normale' });
  render(bouton(), avec(Contexte, dossier));
  expect(screen.queryByRole('button')).toBeNull();
});
