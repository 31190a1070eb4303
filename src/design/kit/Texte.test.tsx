/*
 * Checks where `Texte` puts no-break spaces, when a number stands among the words and when another
 * text is nested inside.
 */
import { render, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { Texte } from './Texte';

/**
 * Joins the strings of all levels in order, so a nested text is read as part of its sentence.
 */
const lire = (noeud: ReactTestInstance | string): string =>
  typeof noeud === 'string' ? noeud : noeud.children.map(lire).join('');

/** No-break spaces are written "_". */
test.each([
  ['Ton prix_: 1500_FC_?', <Texte key="">Ton prix : {1500} FC ?</Texte>],
  [
    'Il reste 20_$_!',
    <Texte key="">
      Il reste <Texte>20 $</Texte> !
    </Texte>,
  ],
])('%s', (attendu, texte) => {
  render(texte);
  expect(lire(screen.UNSAFE_root).replaceAll('\u00A0', '_')).toBe(attendu);
});
