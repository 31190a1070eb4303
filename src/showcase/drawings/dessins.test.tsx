/*
 * Checks what the drawings tell the screen reader, which colours and sizes they take, and how one
 * is found from a model id. Real drawings are rendered and the props of their svg elements are
 * read, so the frame made by `creerDessin` is tested through them.
 */
import { isHiddenFromAccessibility, render, screen } from '@testing-library/react-native';
import { G, Svg } from 'react-native-svg';
import { illustration } from '../../design/theme/palettes';
import { ContexteTheme, themePour } from '../../design/theme/useTheme';
import type { DessinProps } from './creerDessin';
import { AccueilMetierPlan, illustrationDuModele, MetierPoulets } from './dessins';

// The last column is the label expected, or null when the drawing must be hidden. A trade has no
// label of its own, so it is hidden until given one. A scene has a default that a given label
// replaces, and that `decoratif` silences.
test.each<[string, typeof MetierPoulets, DessinProps, string | null]>([
  ['a trade', MetierPoulets, {}, null],
  ['a trade with a label', MetierPoulets, { accessibilityLabel: 'Une poule' }, 'Une poule'],
  ['a scene', AccueilMetierPlan, {}, 'Ton métier devient un zembrio'],
  ['a scene with a label', AccueilMetierPlan, { accessibilityLabel: 'Ici' }, 'Ici'],
  ['a scene as an ornament', AccueilMetierPlan, { decoratif: true }, null],
])('the screen reader says of %s', (_, Dessin, props, dit) => {
  render(<Dessin {...props} />);
  // A hidden drawing can't be found by its role, so the `Svg` is fetched by type. The check also
  // counts it as hidden when one of its parents is, which is where `creerDessin` puts the
  // accessibility props.
  if (dit === null) expect(isHiddenFromAccessibility(screen.UNSAFE_getByType(Svg))).toBe(true);
  else expect(screen.getByRole('img', { name: dit })).toBeTruthy();
});

test('a drawing follows the theme, unless it was given colours', () => {
  render(
    <ContexteTheme value={themePour('sombre', 'normal')}>
      <MetierPoulets />
      <MetierPoulets width={128} couleurs={illustration.clair} />
    </ContexteTheme>,
  );
  // `G` elements without a stroke are dropped by the filter below. One stroke for each drawing is
  // left, in render order: the dark theme's, then the light one passed by hand.
  const traits = screen.UNSAFE_getAllByType(G).map(({ props }) => props.stroke);
  expect(traits.filter(Boolean)).toEqual([illustration.sombre.trait, illustration.clair.trait]);
  // The second drawing is given a width of 128 and no height, so its height falls back to the
  // canvas's 64: the box doesn't keep the ratio.
  const boites = screen.UNSAFE_getAllByType(Svg).map(({ props }) => [props.width, props.height]);
  expect(boites).toEqual([
    [64, 64],
    [128, 64],
  ]);
});

// 'constructor' is found on a plain object through its prototype. The lookup accepts own keys
// only, so it must give undefined here and not an inherited function.
test.each([
  ['poulets_chair', MetierPoulets],
  ['autre', undefined],
  ['constructor', undefined],
])('the drawing of %s', (modele, dessin) => expect(illustrationDuModele(modele)).toBe(dessin));
