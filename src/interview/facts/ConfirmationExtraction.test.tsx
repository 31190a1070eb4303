/*
 * Drives the confirmation screen against a mocked `extraire`, and checks what she sees, what
 * `onValider` receives and how often the server is asked. `ouvrir` draws the screen inside the
 * store's context, then `ecouter` lets the call leave and its reply land; reading the facts before
 * that would find only the loading state. Each test sets the server's reply before it draws.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { avec, creerMagasinEssai } from '../../../testing/magasinEssai';
import { fr } from '../../data/schema';
import type { ValeurDossier } from '../../core/projects/creerDossier';
import { Contexte } from '../../core/projects/useDossier';
import { extraire } from '../../core/server/serveur';
import { REGLAGES_PAR_DEFAUT } from '../../core/settings/reglages';
import { estDite, type Reponses } from '../../engine/formulas/reponses';
import { ConfirmationExtraction, type ConfirmationExtractionProps } from './ConfirmationExtraction';

jest.mock('../../core/server/serveur', () => ({ extraire: jest.fn() }));

const champ = (variable: string, type: 'texte' | 'montant' | 'oui_non') => ({
  variable,
  type,
  libelle: fr(variable),
  description: '',
});
const CHAMPS = [champ('nom', 'texte'), champ('apport', 'montant'), champ('compte', 'oui_non')];
const valider = jest.fn();
const saisir = jest.fn();

/**
 * Plays the caller's count of what is still to ask: three fields less the values that were said,
 * so a removed one counts as missing again.
 */
const manquent = (faits: Reponses) => CHAMPS.length - Object.values(faits).filter(estDite).length;

/** Every drawing brings lists of its own, as a careless screen would. */
const Question = ({ aDemander = manquent, commencee }: Partial<ConfirmationExtractionProps>) => (
  <ConfirmationExtraction
    commencee={commencee}
    onSaisir={saisir}
    recit="Je vends du pain."
    extractions={[...CHAMPS]}
    champsIA={CHAMPS.map(({ variable, type }) => ({ variable, type, description: '' }))}
    rattrapages={{}}
    aDemander={aDemander}
    apiUrl="https://serveur"
    langue="fr"
    change={{ taux: 2800, arrondiCdf: 50 }}
    devisePreferee="CDF"
    onDevise={() => {}}
    onValider={valider}
    cadre={({ fil, barre }) => (
      <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
        {fil}
        {barre}
      </SafeAreaInsetsContext>
    )}
  />
);
const dossier = creerMagasinEssai<ValeurDossier>({ reglages: REGLAGES_PAR_DEFAUT });
const ouvrir = (question: ReactElement) => render(question, avec(Contexte, dossier));
/**
 * The asynchronous `act` lets promises and state settle before the next line reads the screen.
 */
const toucher = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
/** The call leaves a moment after the first drawing. */
const ecouter = () => act(() => new Promise((fin) => setTimeout(fin)));

// Clearing the mocks wipes their recorded calls and not their implementations, so a test must not
// count on `extraire` being blank.
afterEach(() => {
  jest.useRealTimers();
  jest.clearAllMocks();
});

test('she confirms, corrects and removes; what she did not look at is kept too', async () => {
  jest
    .mocked(extraire)
    .mockResolvedValue({ valeurs: { nom: 'Le pain', apport: 500, compte: true } });
  ouvrir(<Question />);
  // Drawn again with new arrays of the same content: the single call expected below shows that a
  // new list does not ask the server twice.
  screen.rerender(<Question />);
  await ecouter();
  expect(extraire).toHaveBeenCalledTimes(1);
  expect(screen.getByText('0/3 · Continuer')).toBeTruthy();
  // 500 dollars at 2800 francs make 1 400 000 FC. `\s` also matches the no-break spaces of a
  // formatted number.
  expect(screen.getByText(/^500\s\$ \(≈\s1\s400\s000\sFC\)$/)).toBeTruthy();

  await toucher('Corriger : apport');
  // The field opens in the preferred currency, so the 500 dollars show as francs. The 1 820 000
  // typed next is 650 dollars at 2800.
  expect(screen.getByLabelText('apport').props.value).toBe('1400000');
  fireEvent.changeText(screen.getByLabelText('apport'), '1820000');
  expect(screen.getByText(/^≈\s650\s\$$/)).toBeTruthy();
  await toucher('Garder');
  expect(screen.getByText('1/3 · Continuer')).toBeTruthy();
  // The removed fact leaves the list, so the total falls from 3 to 2 while the tick on the amount
  // stays.
  await toucher("Ce n'est pas ça : compte");
  expect(screen.getByText(/^Il manque 1 information :/)).toBeTruthy();
  await toucher('1/2 · Continuer');
  // What she removed must not come back from an earlier telling.
  expect(valider.mock.calls).toEqual([[{ 'x:nom': 'Le pain', 'x:apport': 650, 'x:compte': null }]]);
});

test('she finds the facts as she has left them, and the server is not asked again', async () => {
  jest.mocked(extraire).mockResolvedValue({ valeurs: { nom: 'Le pain', apport: 500 } });
  ouvrir(<Question />);
  await ecouter();
  await toucher("Oui, c'est ça : nom");
  screen.unmount();
  // What the screen last gave to `onSaisir` comes back as `commencee`, as when she returns to it.
  ouvrir(<Question commencee={saisir.mock.lastCall[0]} />);
  await ecouter();
  expect(extraire).toHaveBeenCalledTimes(1);
  expect(screen.getByText('1/2 · Continuer')).toBeTruthy();
});

test('without an answer she goes on: after a failure, or after ten seconds', async () => {
  // Fake timers go in before the drawing, so that the wait the screen starts is one the test can
  // advance.
  jest.useFakeTimers();
  // Keeps hold of the promise's `reject`, so the failure can come after she has already gone on.
  let echouer = (_: Error) => {};
  jest.mocked(extraire).mockReturnValue(new Promise((_, reject) => (echouer = reject)));
  ouvrir(<Question />);
  expect(screen.queryByRole('button', { name: 'Continuer' })).toBeNull();
  await act(async () => jest.advanceTimersByTime(10_000));
  await toucher('Continuer');
  expect(valider.mock.calls).toEqual([[{}]]);

  await act(async () => echouer(new Error('hors ligne')));
  expect(screen.getByText(/^Pas de réseau/)).toBeTruthy();
  await toucher('Continuer');
  // The screen is still mounted because `valider` is a mock, so the second press after the late
  // failure adds another empty set.
  expect(valider.mock.calls).toEqual([[{}], [{}]]);
});

test.each([
  ['nothing found', () => Promise.resolve({ valeurs: {} })],
  ['no network', () => Promise.reject(new Error('hors ligne'))],
])('%s: questions are announced where some follow', async (_, reponse) => {
  // The reply is a function, so the rejected promise is made when the screen calls and not while
  // the table is read, when nothing would catch it.
  jest.mocked(extraire).mockImplementation(reponse);
  for (const [suivent, annonce] of [
    [2, /questions/],
    [0, /gardé\./],
  ] as const) {
    ouvrir(<Question aDemander={() => suivent} />);
    await ecouter();
    expect(screen.getByText(annonce)).toBeTruthy();
    // Unmounted at each turn, so the next search finds the texts of one screen only.
    screen.unmount();
  }
});
