/*
 * Checks `Photo` through what it renders: its role for the screen reader, its image source, and
 * the veil of the dark theme.
 */
import { render, screen } from '@testing-library/react-native';
import { Image, StyleSheet } from 'react-native';
import { ContexteTheme, themePour } from '../theme/useTheme';
import { Photo } from './Photo';

// Stands in for the real pictures, so that the expected source is a known number, the form in
// which React Native refers to a bundled image.
jest.mock('../photos/photos', () => ({ PHOTOS: { boulangerie: 7 } }));

test('a photo speaks only when it is described, and an unknown one leaves its frame empty', () => {
  render(<Photo id="boulangerie" hauteur={76} description="Des pains" />);
  expect(screen.getByRole('img', { name: 'Des pains' })).toBeTruthy();
  expect(screen.UNSAFE_getByType(Image).props.source).toBe(7);
  render(<Photo id="boulangerie" hauteur={76} />);
  expect(screen.queryByRole('img')).toBeNull();
  // Neither an id nor a description: the frame is still rendered, but holds no image.
  render(<Photo id={undefined} hauteur={76} description="" />);
  expect(screen.UNSAFE_queryByType(Image)).toBeNull();
});

test('in the dark theme a veil that no touch meets covers it', () => {
  // Gives one entry for each child of the frame, so the list checks their number and order as well
  // as their `pointerEvents`.
  const enfants = () => {
    const cadre = screen.getByRole('img');
    return cadre.children.map((enfant) =>
      typeof enfant === 'string' ? enfant : StyleSheet.flatten(enfant.props.style).pointerEvents,
    );
  };
  const photo = <Photo id="boulangerie" hauteur={76} description="Des pains" />;
  render(photo);
  expect(enfants()).toEqual([undefined]);
  render(<ContexteTheme value={themePour('sombre', 'normal')}>{photo}</ContexteTheme>);
  // The veil comes second: it must be drawn after the image to lie over it.
  expect(enfants()).toEqual([undefined, 'none']);
});
