/*
 * Checks rows as she meets them: by role, state, accessible name and the text they show, with the
 * callbacks they run. Settings come from a test store shared by all the tests, and the phone's
 * text scale from a mocked hook; both are reset before each test. The last test looks at the group
 * instead, through a small row that prints the position it is given.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { avec, creerMagasinEssai } from '../../../testing/magasinEssai';
import type { ValeurDossier } from '../../core/projects/creerDossier';
import { REGLAGES_PAR_DEFAUT, type ReglagesAppli } from '../../core/settings/reglages';
import { Contexte } from '../../core/projects/useDossier';
import * as Icones from '../icones/icones';
import { GroupeLignes, usePositionLigne } from './GroupeLignes';
import { Ligne } from './Ligne';

const dossier = creerMagasinEssai<ValeurDossier>({});
/**
 * Starts from the defaults each time, so settings do not add up: `regler({})` undoes whatever came
 * before.
 */
const regler = (reglages: Partial<ReglagesAppli>) =>
  act(() => dossier.changer({ reglages: { ...REGLAGES_PAR_DEFAUT, ...reglages } }));
const montrer = (lignes: ReactElement) => render(lignes, avec(Contexte, dossier));
let mockEchelle = 1;
// Stands in for the whole hook: only `fontScale` exists here, and a row that read the width would
// get undefined.
jest.mock('react-native/Libraries/Utilities/useWindowDimensions', () => ({
  default: () => ({ fontScale: mockEchelle }),
}));
beforeEach(() => {
  regler({});
  mockEchelle = 1;
});

test('a switch row asks for the opposite of its state, and speaks the language of the user', () => {
  regler({ langue: 'ln' });
  const onChange = jest.fn();
  montrer(
    <GroupeLignes>
      <Ligne type="interrupteur" titre="Alertes" actif onChange={onChange} />
      <Ligne type="interrupteur" titre="Voix" actif={false} inactif onChange={onChange} />
    </GroupeLignes>,
  );
  fireEvent.press(screen.getByRole('switch', { checked: true, disabled: false }));
  expect(onChange.mock.calls).toEqual([[false]]);
  // Searched among hidden elements too, so the word is found even if screen readers are not given
  // it.
  expect(screen.getByText('Ee', { includeHiddenElements: true })).toBeTruthy();

  const eteinte = screen.getByRole('switch', { checked: false, disabled: true });
  expect(eteinte).toHaveAccessibleName('Voix, indisponible');
  // A disabled row must swallow the press: the count stays at the one call from the first row.
  fireEvent.press(eteinte);
  expect(onChange).toHaveBeenCalledTimes(1);
});

test('a radio row shows its mark alone, and says whether it is the chosen one', () => {
  const onPress = jest.fn();
  montrer(<Ligne type="radio" titre="Clair" icone={Icones.Globe} selectionne onPress={onPress} />);
  expect(screen.UNSAFE_queryByType(Icones.Globe)).toBeNull();
  fireEvent.press(screen.getByRole('radio', { name: 'Clair', checked: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a large text size, of the app or of the phone, puts the value of a row under its title', () => {
  // Climbs from each text to its nearest host View. If both reach the same one, the value is
  // stacked under the title; if not, each has its own block.
  const sousLeTitre = () => {
    const [titre, valeur] = ['Langue', 'Lingála'].map((texte) => {
      let bloc: ReactTestInstance | null = screen.getByText(texte);
      while (bloc && String(bloc.type) !== 'View') bloc = bloc.parent;
      return bloc;
    });
    return titre === valeur;
  };
  const ligne = <Ligne type="navigation" titre="Langue" valeur="Lingála" />;
  montrer(ligne);
  expect(sousLeTitre()).toBe(false);
  regler({ tailleTexte: 'grand' });
  expect(sousLeTitre()).toBe(true);
  // Back to the default size, so that the phone's scale of 1.3 is tested alone.
  regler({});
  mockEchelle = 1.3;
  // Changing the mocked scale redraws nothing by itself, hence a new render.
  montrer(ligne);
  expect(sousLeTitre()).toBe(true);
});

test('a figure is corrected or confirmed, and its confirmation taken back', () => {
  const onBasculerConfirme = jest.fn();
  const onCorriger = jest.fn();
  const ligne = (confirme: boolean) => (
    <Ligne
      type="valeur"
      titre="Prix d'un pain"
      valeur="1 500 FC"
      motConfirme="Confirmé"
      libelleCorriger="Corriger : Prix d'un pain"
      libelleConfirmer="Oui, c'est ça : Prix d'un pain"
      {...{ confirme, onBasculerConfirme, onCorriger }}
    />
  );
  // A function, because the buttons differ after the rerender: two while the figure is
  // unconfirmed, one once it is confirmed.
  const boutons = () => screen.getAllByRole('button');
  montrer(ligne(false));
  boutons().forEach((bouton) => fireEvent.press(bouton));
  expect([onCorriger, onBasculerConfirme].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  screen.rerender(ligne(true));
  expect(boutons()).toEqual([screen.getByRole('button', { name: 'Confirmé' })]);
  boutons().forEach((bouton) => fireEvent.press(bouton));
  // One call from confirming and one from taking it back: the same handler serves both ways.
  expect(onBasculerConfirme).toHaveBeenCalledTimes(2);
});

test('a group counts only the rows that are there, and draws a line above each but the first', () => {
  // It ignores `icone` itself. The group reads that prop from the element to place the line above
  // the row.
  const Position = (_: { icone?: typeof Icones.Globe }) => (
    <Text>{Object.values(usePositionLigne()).join(' ')}</Text>
  );
  montrer(
    <GroupeLignes rayonExtreme="bulle">
      {false}
      <Position />
      {null}
      <Position icone={Icones.Globe} />
      <Position />
    </GroupeLignes>,
  );
  // `false` and `null` are dropped before counting, so three rows remain. The first has its outer
  // corners on top, the last at the bottom, and the middle one has none.
  expect(screen.getAllByText(/bulle$/).map(({ props }) => props.children)).toEqual([
    'extreme coin bulle',
    'coin coin bulle',
    'coin extreme bulle',
  ]);
  const filets = screen
    .UNSAFE_getAllByProps({ 'aria-hidden': true })
    .filter(({ type }) => type === View)
    .map(({ props }) => StyleSheet.flatten(props.style).marginLeft);
  // Two lines for three rows. Each margin follows the row below it: 72 above the one with an icon,
  // 18 above the last, which has none.
  expect(filets).toEqual([72, 18]);
});
