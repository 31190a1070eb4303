/*
 * Checks which options the project menu offers and when a chosen one takes effect. Real animations
 * run on fake timers, so a test can stop halfway through the closing of the sheet and touch
 * something else. The store is made once and shared by the tests, while each one renders its own
 * component.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { avec, creerMagasinEssai } from '../../../testing/magasinEssai';
import type { ValeurDossier } from '../../core/projects/creerDossier';
import { REGLAGES_PAR_DEFAUT } from '../../core/settings/reglages';
import { Contexte } from '../../core/projects/useDossier';
import * as Icones from '../../design/icones/icones';
import type { InfosProjet } from './infosProjet';
import { OptionsProjet } from './OptionsProjet';

// Under test react-native ends every animation at once. Here they take their time.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
// The mock that react-native puts in place would finish animations at once, and the moment between
// a choice and the end of the closing could not be tested.
jest.mock('react-native/Libraries/Animated/AnimatedMock', () =>
  jest.requireActual('react-native/Libraries/Animated/AnimatedImplementation'),
);
// Without the native driver the animation is stepped from JavaScript, where the fake timers can
// move it on.
jest.mock('../../platform/animation', () => ({ PILOTE_NATIF: false }));
beforeEach(() => jest.useFakeTimers());

const infos: InfosProjet = {
  nom: 'Chez Béa',
  metier: 'Boulangerie',
  pret: true,
  niveau: 2,
  nomNiveau: 'moyen',
  faits: 6,
  photo: undefined,
  Icone: Icones.Pain,
};
const attendre = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/**
 * Hidden elements are included because a label may be out of the accessibility tree while the
 * sheet is open or moving.
 */
const toucher = (name: string) =>
  fireEvent.press(screen.getByLabelText(name, { includeHiddenElements: true }));
const MENU = 'Options du projet : Chez Béa';
const dossier = creerMagasinEssai<ValeurDossier>({ reglages: REGLAGES_PAR_DEFAUT });
const montrer = (options: ReactElement) => render(options, avec(Contexte, dossier));

test.each<[string, Partial<InfosProjet>, string[]]>([
  ['a ready plan', {}, ['Monter de niveau', 'Supprimer']],
  ['a ready plan of the highest level', { niveau: 4 }, ['Supprimer']],
  ['a plan in the making', { pret: false }, ['Supprimer']],
])('%s offers %j', (_, change, titres) => {
  const rien = () => {};
  montrer(
    <OptionsProjet
      infos={{ ...infos, ...change }}
      variante="surface"
      onMonter={rien}
      onSupprimer={rien}
    />,
  );
  toucher(MENU);
  attendre(300);
  // The filter keeps the order of this fixed list, so the comparison proves which options are
  // present and which are absent, not their order on screen.
  const proposes = ['Monter de niveau', 'Supprimer'].filter((titre) => screen.queryByText(titre));
  expect(proposes).toEqual(titres);
});

test('what is chosen happens once, when the sheet has gone, whatever is touched meanwhile', () => {
  const onMonter = jest.fn();
  montrer(<OptionsProjet infos={infos} variante="surface" onMonter={onMonter} />);
  toucher(MENU);
  attendre(300);
  fireEvent.press(screen.getByText('Monter de niveau'));
  // 50 ms is too short for the sheet to be gone: the touch on Fermer lands during the closing, and
  // must neither run the choice early nor run it twice.
  attendre(50);
  toucher('Fermer');
  expect(onMonter).not.toHaveBeenCalled();
  attendre(300);
  expect(onMonter).toHaveBeenCalledTimes(1);

  // Opened again and closed without a choice, the menu must not replay the earlier one: the count
  // stays at 1.
  toucher(MENU);
  attendre(300);
  toucher('Fermer');
  attendre(300);
  expect(onMonter).toHaveBeenCalledTimes(1);
});

test('without an option there is no button', () => {
  montrer(
    <OptionsProjet infos={{ ...infos, pret: false }} variante="surface" onMonter={() => {}} />,
  );
  expect(screen.queryByRole('button')).toBeNull();
});
