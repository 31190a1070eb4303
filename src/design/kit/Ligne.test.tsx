import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text, View } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { REGLAGES_PAR_DEFAUT } from '../../core/projects/reglages';
import * as Icones from '../icones/icones';
import { GroupeLignes, usePositionLigne } from './GroupeLignes';
import { Ligne } from './Ligne';

let mockReglages = REGLAGES_PAR_DEFAUT;
jest.mock('../../core/projects/FournisseurDossier', () => ({
  useDossier: (choisir: (d: object) => unknown) => choisir({ reglages: mockReglages }),
}));
let mockEchelle = 1;
jest.mock('react-native/Libraries/Utilities/useWindowDimensions', () => ({
  default: () => ({ fontScale: mockEchelle }),
}));
beforeEach(() => {
  mockReglages = REGLAGES_PAR_DEFAUT;
  mockEchelle = 1;
});

test('a switch row asks for the opposite of its state, and speaks the language of the user', () => {
  mockReglages = { ...REGLAGES_PAR_DEFAUT, langue: 'ln' };
  const onChange = jest.fn();
  render(
    <GroupeLignes>
      <Ligne type="interrupteur" titre="Alertes" actif onChange={onChange} />
      <Ligne type="interrupteur" titre="Voix" actif={false} inactif onChange={onChange} />
    </GroupeLignes>,
  );
  fireEvent.press(screen.getByRole('switch', { checked: true, disabled: false }));
  expect(onChange.mock.calls).toEqual([[false]]);
  expect(screen.getByText('Ee', { includeHiddenElements: true })).toBeTruthy();

  const eteinte = screen.getByRole('switch', { checked: false, disabled: true });
  expect(eteinte).toHaveAccessibleName('Voix, indisponible');
  fireEvent.press(eteinte);
  expect(onChange).toHaveBeenCalledTimes(1);
});

test('a radio row shows its mark alone, and says whether it is the chosen one', () => {
  const onPress = jest.fn();
  render(<Ligne type="radio" titre="Clair" icone={Icones.Globe} selectionne onPress={onPress} />);
  expect(screen.UNSAFE_queryByType(Icones.Globe)).toBeNull();
  fireEvent.press(screen.getByRole('radio', { name: 'Clair', checked: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a large text size, of the app or of the phone, puts the value of a row under its title', () => {
  const sousLeTitre = () => {
    const [titre, valeur] = ['Langue', 'Lingála'].map((texte) => {
      let bloc: ReactTestInstance | null = screen.getByText(texte);
      while (bloc && String(bloc.type) !== 'View') bloc = bloc.parent;
      return bloc;
    });
    return titre === valeur;
  };
  const ligne = <Ligne type="navigation" titre="Langue" valeur="Lingála" />;
  render(ligne);
  expect(sousLeTitre()).toBe(false);
  mockReglages = { ...REGLAGES_PAR_DEFAUT, tailleTexte: 'grand' };
  render(ligne);
  expect(sousLeTitre()).toBe(true);
  mockReglages = REGLAGES_PAR_DEFAUT;
  mockEchelle = 1.3;
  render(ligne);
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
  const boutons = () => screen.getAllByRole('button');
  render(ligne(false));
  boutons().forEach((bouton) => fireEvent.press(bouton));
  expect([onCorriger, onBasculerConfirme].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  screen.rerender(ligne(true));
  expect(boutons()).toEqual([screen.getByRole('button', { name: 'Confirmé' })]);
  boutons().forEach((bouton) => fireEvent.press(bouton));
  expect(onBasculerConfirme).toHaveBeenCalledTimes(2);
});

test('a group counts only the rows that are there, and draws a line above each but the first', () => {
  const Position = (_: { icone?: typeof Icones.Globe }) => (
    <Text>{Object.values(usePositionLigne()).join(' ')}</Text>
  );
  render(
    <GroupeLignes rayonExtreme="bulle">
      {false}
      <Position />
      {null}
      <Position icone={Icones.Globe} />
      <Position />
    </GroupeLignes>,
  );
  expect(screen.getAllByText(/bulle$/).map(({ props }) => props.children)).toEqual([
    'extreme coin bulle',
    'coin coin bulle',
    'coin extreme bulle',
  ]);
  const filets = screen
    .UNSAFE_getAllByProps({ 'aria-hidden': true })
    .filter(({ type }) => type === View)
    .map(({ props }) => StyleSheet.flatten(props.style).marginLeft);
  expect(filets).toEqual([72, 18]);
});
