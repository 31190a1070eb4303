/*
 * Checks what the green block does to its content: the colours of buttons, what a screen reader
 * can reach, and the grid drawn behind.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Pattern, Rect } from 'react-native-svg';
import { Bouton, couleursBouton } from '../kit/Bouton';
import { themePour } from '../theme/useTheme';
import { Heros } from './Heros';

/**
 * The style may be a nested list, so it is flattened first, and the last colour in it wins.
 */
const encre = (titre: string) => StyleSheet.flatten(screen.getByText(titre).props.style).color;

test('a button takes its colours for a green ground in the block, and not beside it', () => {
  const theme = themePour('clair', 'normal');
  render(
    <>
      <Heros>
        <Bouton titre="Dedans" />
      </Heros>
      <Bouton titre="Dehors" />
    </>,
  );
  expect(encre('Dedans')).toBe(couleursBouton(theme, 'principal', true).encre);
  expect(encre('Dehors')).toBe(couleursBouton(theme, 'principal').encre);
});

test('a block that only has a label leaves its buttons to the screen reader', () => {
  const onPress = jest.fn();
  render(
    <Heros accessibilityLabel="Boulangerie">
      <Bouton titre="Continuer" onPress={onPress} />
    </Heros>,
  );
  // If the block were one accessible element, the button in it could not be reached by itself.
  expect(screen.getByLabelText('Boulangerie').props.accessible).toBeFalsy();
  fireEvent.press(screen.getByRole('button', { name: 'Continuer' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a block that can be pressed is one button', () => {
  const onPress = jest.fn();
  render(<Heros accessibilityLabel="Boulangerie" onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Boulangerie' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('each block draws its grid with a pattern of its own', () => {
  render(
    <>
      <Heros />
      <Heros trame={false} />
      <Heros />
    </>,
  );
  const ids = screen.UNSAFE_getAllByType(Pattern).map(({ props }) => props.id);
  // Three blocks, one of them without a grid, leave two patterns, whose ids must differ.
  expect(new Set(ids).size).toBe(2);
  // The id is used again inside `url(#...)`, so after the prefix only letters and digits are
  // accepted.
  ids.forEach((id) => expect(id).toMatch(/^trame-[a-z0-9]+$/i));
  const fonds = screen.UNSAFE_getAllByType(Rect).map(({ props }) => props.fill);
  // Compared in order: each rectangle must be filled with the pattern of its own block.
  expect(fonds).toEqual(ids.map((id) => `url(#${id})`));
});
