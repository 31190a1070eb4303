/*
 * Checks the document rows through what a screen reader finds and which icons are drawn.
 * `LigneDoc` is tried as a button and as a plain row, then `LigneChiffre` and `MarqueDoc` are
 * checked for the one label each gives.
 */
import { render, screen } from '@testing-library/react-native';
import * as Icones from '../icones/icones';
import { LigneChiffre } from './LigneChiffre';
import { LigneDoc, type LigneDocProps } from './LigneDoc';
import { MarqueDoc } from './MarqueDoc';

const ouvrir = () => {};

// Each case gives the props, whether a chevron is drawn, and the expanded state. Undefined means
// the row announces no such state, which differs from false, a row that is closed.
test.each<[LigneDocProps, boolean, boolean | undefined]>([
  [{ onPress: ouvrir }, true, undefined],
  [{ onPress: ouvrir, deplie: false }, true, false],
  [{ onPress: ouvrir, deplie: true, droite: <Icones.Coche /> }, false, true],
])('a button row %j (with a chevron: %s) is expanded: %s', (props, chevron, deplie) => {
  render(<LigneDoc accessibilityLabel="Le projet" texte="Une boulangerie" {...props} />);
  const ligne = screen.getByRole('button', { name: 'Le projet' });
  expect(ligne.props.accessibilityState.expanded).toBe(deplie);
  expect(screen.UNSAFE_queryAllByType(Icones.ChevronDroite)).toHaveLength(chevron ? 1 : 0);
  // Text inside a button is not selectable; the next test checks the opposite for a plain row.
  expect(screen.getByText('Une boulangerie').props.selectable).toBe(false);
});

test('the text of a plain row can be copied, and its number takes the place of its icon', () => {
  // Zero is the telling number: a test for truthiness would drop it and draw the icon instead.
  render(<LigneDoc texte="Une boulangerie" numero={0} icone={Icones.Document} />);
  expect(screen.queryByRole('button')).toBeNull();
  expect(screen.getByText('Une boulangerie').props.selectable).toBe(true);
  // The number is hidden from screen readers, so the query has to ask for hidden elements.
  expect(screen.getByText('0', { includeHiddenElements: true })).toBeTruthy();
  expect(screen.UNSAFE_queryByType(Icones.Document)).toBeNull();
});

test('a figure and its mark are each read as one thing', () => {
  render(
    <>
      <LigneChiffre libelle="Ventes" valeur="1 200 $" equivalent="≈ 3 360 000 FC" />
      <LigneChiffre libelle="Loyer" valeur="à raconter" />
      <MarqueDoc marque="araconter" />
    </>,
  );
  expect(screen.getByLabelText('Ventes : 1 200 $, ≈ 3 360 000 FC')).toBeTruthy();
  expect(screen.getByLabelText('Loyer : à raconter')).toBeTruthy();
  // The label keeps the word as it is, while the text shown starts with a capital.
  expect(screen.getByLabelText('à raconter')).toHaveTextContent('À raconter');
});
