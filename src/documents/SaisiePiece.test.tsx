/*
 * Checks what stays in the piece store after each way of using the capture card: retaking,
 * refusing, keeping, cancelling or closing it too early. The rule behind most cases is that a
 * piece belongs to the card until its owner accepts it, and goes with the card otherwise. The test
 * store records each addition and removal in a journal, so order can be checked as well as the
 * final content. Tests steer it by setting a refusal, a delay or a piece that cannot be erased.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StrictMode } from 'react';
import { setImmediate as laisserFaire } from 'node:timers/promises';
import { creerPiecesOuvertes } from '../../testing/piecesOuvertes';
import { enColonne } from '../design/kit/cadre';
import { SaisiePiece, type SaisiePieceProps } from './SaisiePiece';

/** In development everything is mounted twice: the card must not take that for its end. */
function ouvrir(props: Partial<SaisiePieceProps> = {}) {
  const pieces = creerPiecesOuvertes();
  const onGardee = jest.fn();
  const { unmount } = render(
    <StrictMode>
      <pieces.Fournisseur>
        <SaisiePiece nature="devis" onGardee={onGardee} {...props} />
      </pieces.Fournisseur>
    </StrictMode>,
  );
  // getByRole fails on no match or on several, so each label must name one button at that moment.
  // Waiting for a setImmediate inside act lets promises that are ready settle, and their state
  // updates land, before the next touch.
  const toucher = async (...libelles: readonly string[]) => {
    for (const libelle of libelles) {
      fireEvent.press(screen.getByRole('button', { name: libelle }));
      await act(laisserFaire);
    }
  };
  // Cleaning up after unmounting is asynchronous, so the store may be read only after this extra
  // turn.
  const fermer = async () => {
    unmount();
    await act(laisserFaire);
  };
  return { pieces, onGardee, toucher, fermer };
}

test('another photo takes the place of the first, once it is stored', async () => {
  const { pieces, toucher, fermer } = ouvrir();
  await toucher('Prendre la photo', 'Reprendre la photo');
  // Order is the point: piece-2 is stored before piece-1 is erased, so a failed retake cannot
  // leave her with nothing.
  expect(pieces.journal).toEqual(['+piece-1', '+piece-2', '-piece-1']);
  await fermer();
  expect(pieces.ids()).toEqual([]);
});

test('when the first cannot be erased, it stays and the other one goes', async () => {
  const { pieces, onGardee, toucher } = ouvrir();
  await toucher('Prendre la photo');
  // Marks piece-1 as one the store fails to erase. It is set after the first photo, so only the
  // replacement meets the failure.
  pieces.coincees.add('piece-1');
  await toucher('Reprendre la photo');
  // The store never ends up with two: as piece-1 will not go, the new piece-2 is removed and
  // piece-1 is again the one that waits.
  expect(pieces.ids()).toEqual(['piece-1']);
  expect(screen.getByText("L'ancienne pièce n'a pas pu être effacée. Réessaie.")).toBeTruthy();
  await toucher('Garder');
  expect(onGardee.mock.lastCall[0].id).toBe('piece-1');
});

test.each([
  ['annule', ''],
  ['plein', 'Tu as déjà beaucoup de pièces dans ce projet. Retire-en une avant d’en ajouter.'],
] as const)('a capture refused as "%s" leaves what waits as it was', async (refus, message) => {
  const { pieces, toucher } = ouvrir();
  await toucher('Choisir une image');
  // Set only now, so that the image before it is stored normally and there is something to
  // preserve.
  pieces.refus = refus;
  await toucher('Choisir un PDF');
  // With no alert on screen the fallback makes the comparison work: giving up is silent, while a
  // full project is explained.
  expect(screen.queryByRole('alert')?.props.children ?? '').toBe(message);
  expect(pieces.ids()).toEqual(['piece-1']);
  expect(screen.getByLabelText('Devis ajouté')).toBeTruthy();
});

// An owner who returns nothing has accepted the piece. False and a rejected promise both count as
// refusal, and the last column is what survives the card.
test.each([
  ['kept', async () => {}, ['piece-1']],
  ['refused', async () => false, []],
  ['refused by a failure', () => Promise.reject(new Error('no room')), []],
])('a photo that is %s, once the card has closed', async (_, onGardee, restent) => {
  const { pieces, toucher, fermer } = ouvrir({ onGardee });
  await toucher('Prendre la photo', 'Garder');
  // Even a refused piece is still there while the card is open, so she can try again. Only closing
  // separates the cases.
  expect(pieces.ids()).toEqual(['piece-1']);
  // An alert shows exactly in the cases where nothing will remain.
  expect(screen.queryByRole('alert') !== null).toBe(restent.length === 0);
  await fermer();
  expect(pieces.ids()).toEqual(restent);
});

test('a photo that would go with the card is not said to be kept', async () => {
  const { pieces, toucher, fermer } = ouvrir({ cadre: enColonne });
  await toucher('Prendre la photo');
  expect(screen.queryByText(/gardée/)).toBeNull();
  await fermer();
  expect(pieces.ids()).toEqual([]);
});

test('a photo that comes, or is refused, after the card has closed is erased', async () => {
  const tardive = ouvrir();
  let arriver = () => {};
  // The promise runs its function at once, so arriver is already the real resolver when the photo
  // is asked for. Until it is called, the capture hangs.
  tardive.pieces.lenteur = new Promise((resolve) => (arriver = resolve));
  await tardive.toucher('Prendre la photo');
  await tardive.fermer();
  arriver();
  await act(laisserFaire);
  // The piece is stored although the card has gone, then erased straight away, so the journal
  // shows both steps.
  expect(tardive.pieces.journal).toEqual(['+piece-1', '-piece-1']);

  let refuser = (_: boolean) => {};
  const refusee = ouvrir({ onGardee: () => new Promise((resolve) => (refuser = resolve)) });
  await refusee.toucher('Prendre la photo', 'Garder');
  await refusee.fermer();
  // Closed but not yet answered: the piece must stay, because the owner may still accept it.
  expect(refusee.pieces.ids()).toEqual(['piece-1']);
  refuser(false);
  await act(laisserFaire);
  expect(refusee.pieces.ids()).toEqual([]);
});

test('while its owner takes a photo, no other touch counts', async () => {
  // Never settles, so the card stays busy for the rest of the test.
  const onGardee = jest.fn(() => new Promise(() => {}));
  const { pieces, toucher } = ouvrir({ onGardee, cadre: enColonne });
  await toucher('Prendre la photo', 'Garder', 'Garder', 'Annuler', 'Remplacer');
  expect(onGardee).toHaveBeenCalledTimes(1);
  // One addition and no removal: neither "Annuler" nor "Remplacer" touched the piece its owner was
  // still deciding on.
  expect(pieces.journal).toEqual(['+piece-1']);
});

// The two columns vary separately. An identity paper gets the advice but no PDF, while "autre" may
// be a PDF yet gets no advice about paper.
test.each([
  ['devis', true, true],
  ['identite', true, false],
  ['lieu', false, false],
  // Often a motorcycle.
  ['autre', false, true],
] as const)('a photo of nature "%s": advice for a paper %s, a PDF %s', (nature, conseil, pdf) => {
  ouvrir({ nature, cadre: enColonne });
  expect(screen.queryByText('Mets le papier à plat, bien visible.') !== null).toBe(conseil);
  expect(screen.queryByText('Choisir un PDF') !== null).toBe(pdf);
});
