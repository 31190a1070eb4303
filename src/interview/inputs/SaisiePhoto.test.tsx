/*
 * Plays the photo answer against a test store of documents, whose journal notes additions with "+"
 * and erasures with "-". What matters is the order: a replacement is handed to onValider only once
 * the earlier photo is gone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setImmediate as laisserFaire } from 'node:timers/promises';
import { PASSEE } from '../../engine/formulas/reponses';
import { pieceEssai } from '../../../testing/pieceEssai';
import { creerPiecesOuvertes } from '../../../testing/piecesOuvertes';
import { SaisiePhoto } from './SaisiePhoto';

const ancienne = pieceEssai(0, 'devis');

function ouvrir(valeur: string | undefined, pieces = creerPiecesOuvertes(ancienne)) {
  const onValider = jest.fn();
  const cible = { questionId: 'q_devis', sousQuestionId: null, element: null, variables: [] };
  render(<SaisiePhoto {...{ valeur, onValider, cible }} nature="devis" pieceExigeeId={null} />, {
    wrapper: pieces.Fournisseur,
  });
  return { pieces, onValider };
}

/**
 * Touches the buttons one after the other. Waiting a turn of the event loop inside act lets
 * pending promises settle, so that the next button is on screen before it is looked for.
 */
async function toucher(...libelles: readonly string[]) {
  for (const libelle of libelles) {
    fireEvent.press(screen.getByRole('button', { name: libelle }));
    await act(laisserFaire);
  }
}

test('the photo that is there is handed back as it is', async () => {
  const { pieces, onValider } = ouvrir('piece:piece-0');
  await toucher('Remplacer', 'Garder l’ancienne photo', 'Garder cette photo');
  expect(onValider.mock.calls).toEqual([['piece:piece-0']]);
  expect(pieces.journal).toEqual([]);
});

test('a new photo answers once the earlier one is erased, and not before', async () => {
  const { pieces, onValider } = ouvrir('piece:piece-0');
  // Makes the erasure of this document fail until the set is cleared.
  pieces.coincees.add('piece-0');
  await toucher('Remplacer', 'Prendre la photo', 'Garder cette photo');
  expect(screen.getByText(/^L'ancienne photo n'a pas pu être effacée/)).toBeTruthy();
  expect(onValider).not.toHaveBeenCalled();

  pieces.coincees.clear();
  // The retry reuses the photo already taken: the journal holds a single "+piece-1".
  await toucher('Garder cette photo');
  expect(onValider.mock.calls).toEqual([['piece:piece-1']]);
  expect(pieces.journal).toEqual(['+piece-1', '-piece-0']);
});

// No answer, a skipped question and a reference to an unknown document all start from the camera.
test.each([undefined, PASSEE, 'piece:perdue'])('%s opens the card that takes a photo', (valeur) => {
  ouvrir(valeur);
  expect(screen.getByRole('button', { name: 'Prendre la photo' })).toBeTruthy();
});

test('until the documents are there, nobody says that hers is not', () => {
  const pieces = creerPiecesOuvertes();
  pieces.charger(false);
  ouvrir('piece:piece-0', pieces);
  expect(screen.queryByRole('button')).toBeNull();
});
