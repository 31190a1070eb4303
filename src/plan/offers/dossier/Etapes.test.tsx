/*
 * Checks that a step she closed by hand keeps that choice while the current step moves on and
 * comes back.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { etapesOffre } from '../../etapesOffre';
import { Etapes } from './Etapes';

const etapes = (questionsRestantes: number) => (
  <Etapes
    etapes={etapesOffre({ blocages: 0, alertes: 0, questionsRestantes, criteres: [], pieces: [] })}
    contenus={{
      verifier: <Text>verifier</Text>,
      completer: <Text>completer</Text>,
      regarder: null,
      documents: null,
      preparer: <Text>preparer</Text>,
    }}
  />
);

/**
 * The contents are single lowercase words, so this finds the open steps; titles and status words
 * begin with a capital and do not match.
 */
const ouvertes = () => screen.queryAllByText(/^[a-z]+$/).map(({ props }) => props.children);

test('the step that she closed stays closed; the others follow the current one', () => {
  render(etapes(1));
  expect(ouvertes()).toEqual(['completer']);
  fireEvent.press(screen.getByRole('button', { name: /^Étape 2/ }));
  expect(ouvertes()).toEqual([]);
  screen.rerender(etapes(0));
  expect(ouvertes()).toEqual(['preparer']);
  // The second step is current again, but its stored false wins; the last one, never pressed,
  // closes with the move.
  screen.rerender(etapes(1));
  expect(ouvertes()).toEqual([]);
});
