/*
 * Drives the list and its sheet together on a real question about guarantees, from opening to the
 * validated answer. It covers items told incompletely, amounts counted in francs, drafts left
 * behind, and the life of the photos. The store of pieces is a test one that keeps a journal, so
 * the tests can check which photos are stored and erased, and in what order.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { SOCLE_EMBARQUE } from '../../data/socle';
import type { Valeur } from '../../data/schema';
import { enColonne } from '../../design/kit/cadre';
import { pieceEssai } from '../../../testing/pieceEssai';
import { creerPiecesOuvertes } from '../../../testing/piecesOuvertes';
import type { DeviseAffichage } from '../../engine/interview/entretien';
import { SaisieListe, type SaisieListeProps } from './SaisieListe';

/**
 * Taken from the embedded questions, so the labels touched below are the real ones. Were this id
 * to disappear, the tests would fail on an undefined question.
 */
const question = SOCLE_EMBARQUE.modules
  .flatMap(({ questions }) => questions)
  .find(({ id }) => id === 'q_garanties')!;

/**
 * A complete item: the list can be validated with it as it stands.
 */
const moto = { type_garantie: 'vehicule', description: 'TVS', valeur_usd: 900 };

// A sheet that closes is still sliding away at the next touch.
beforeEach(() => void jest.useFakeTimers());

/** The interview remembers the currency. */
function Liste(props: Omit<SaisieListeProps, 'devisePreferee' | 'onDevise'>) {
  // Holds the currency outside the list, so that it outlives each sheet and the next one opens in
  // it.
  const [devisePreferee, onDevise] = useState<DeviseAffichage>('USD');
  return <SaisieListe {...props} {...{ devisePreferee, onDevise }} />;
}

/**
 * Draws the list over a store that already holds `piece-0`. `changerCommencee` draws it again with
 * another draft but the same callbacks and the same state, as when a draft arrives while a sheet
 * is open.
 */
function ouvrir(valeur: Valeur | undefined, commencee?: Valeur) {
  const pieces = creerPiecesOuvertes(pieceEssai(0, 'titre_garantie'));
  const onValider = jest.fn();
  const onSaisir = jest.fn();
  const dessiner = (autre = commencee) => (
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <Liste
        {...{ question, valeur, commencee: autre, onSaisir, onValider }}
        onChanger={() => {}}
        langue="fr"
        change={{ taux: 2800, arrondiCdf: 100 }}
        cadre={enColonne}
      />
    </SafeAreaInsetsContext>
  );
  render(dessiner(), { wrapper: pieces.Fournisseur });
  const changerCommencee = (autre: Valeur) => screen.rerender(dessiner(autre));
  return { pieces, onSaisir, onValider, changerCommencee };
}

/**
 * After each touch, lets pending promises and timers due now run, without moving the clock on.
 * Time-based animations are therefore still under way at the next touch.
 */
async function toucher(...libelles: readonly string[]) {
  for (const libelle of libelles) {
    fireEvent.press(screen.getByLabelText(libelle));
    await act(() => jest.advanceTimersByTimeAsync(0));
  }
}

// The sheet opens with no touch, because an item lacks its price. 350 dollars at 2800 francs make
// the 980 000 that is shown.
test('an item told without its price opens, and the list waits for it', async () => {
  const congelateur = { type_garantie: 'materiel', description: 'Congélateur' };
  const { onValider } = ouvrir([moto, congelateur]);
  expect(screen.getByLabelText("C'est tout")).toBeDisabled();
  expect(screen.getByLabelText('Garder')).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Combien vaut-il, à peu près ?'), '350');
  // She would see at once that she has typed francs.
  expect(screen.getByText('≈ 980 000 FC')).toBeTruthy();
  await toucher('Garder', "C'est tout");
  expect(onValider).toHaveBeenLastCalledWith([moto, { ...congelateur, valeur_usd: 350 }]);
});

// An untouched sheet names nothing. With only the price filled in, the kind of item is named
// first, then the description: the order is that of the question, not of the typing.
test('the first thing that an item lacks is named once she has begun it', async () => {
  ouvrir([]);
  await toucher('Ajouter une garantie');
  expect(screen.queryByText(/^Il manque/)).toBeNull();
  fireEvent.changeText(screen.getByLabelText('Combien vaut-il, à peu près ?'), '900');
  expect(screen.getByText("Il manque : « C'est quel genre de bien ? »")).toBeTruthy();
  await toucher('Véhicule');
  expect(screen.getByText(/^Il manque : « Décris-le/)).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText(/^Décris-le/), 'TVS');
  expect(screen.queryByText(/^Il manque/)).toBeNull();
});

// 1 200 000 francs at 2800 are 428.5714… dollars, shown as 429 beside the field and 428.57 inside
// it. In francs again, rounding to the nearest 100 gives back 1 200 000. Switching currency in the
// reopened sheet types nothing, so the unrounded dollars are what the list keeps.
test('what she counts in francs is kept in dollars, and opens in francs again', async () => {
  const { onValider } = ouvrir([{ type_garantie: 'vehicule', description: 'TVS' }]);
  const montant = () => screen.getByLabelText('Combien vaut-il, à peu près ?');
  fireEvent.changeText(montant(), '1200000');
  await toucher('Francs (FC)');
  expect(screen.getByText('≈ 429 $')).toBeTruthy();
  await toucher('Garder', 'Modifier Véhicule · TVS');
  expect(montant().props.value).toBe('1200000');
  // What the field wrote itself follows the currency.
  await toucher('Dollars ($)');
  expect(montant().props.value).toBe('428.57');
  await toucher('Francs (FC)');
  expect(montant().props.value).toBe('1200000');
  await toucher('Garder', "C'est tout");
  expect(onValider).toHaveBeenLastCalledWith([{ ...moto, valeur_usd: 1_200_000 / 2800 }]);
});

// The draft holds the whole list, with the unfinished item at rank 1. Typing reports the list with
// that item in it; cancelling reports an empty draft, and only the stored item remains.
test('an item half filled when she left is there again, to keep or to drop', async () => {
  const commence = { type_garantie: 'materiel', description: 'Congélateur' };
  const { onSaisir, onValider } = ouvrir([moto], [moto, commence]);
  fireEvent.changeText(screen.getByLabelText('Combien vaut-il, à peu près ?'), '350');
  expect(onSaisir).toHaveBeenLastCalledWith([moto, { ...commence, valeur_usd: 350 }]);
  await toucher('Annuler');
  expect(onSaisir).toHaveBeenLastCalledWith([]);
  await toucher("C'est tout");
  expect(onValider).toHaveBeenLastCalledWith([moto]);
});

// The photo comes in a new draft after she has typed the description. The result must hold both:
// the photo joins the item without wiping what she wrote.
test('a photo that a start has prepared joins the sheet that she is filling', async () => {
  const { onValider, changerCommencee } = ouvrir([], [{ type_garantie: 'vehicule' }]);
  fireEvent.changeText(screen.getByLabelText(/^Décris-le/), 'TVS');
  changerCommencee([{ type_garantie: 'vehicule', photo_document: 'piece:piece-0' }]);
  fireEvent.changeText(screen.getByLabelText('Combien vaut-il, à peu près ?'), '900');
  await toucher('Garder', "C'est tout");
  expect(onValider).toHaveBeenLastCalledWith([{ ...moto, photo_document: 'piece:piece-0' }]);
});

// The second touch reaches a sheet that is closing but still there. A second pass would append the
// same item again.
test('a second touch on "Garder" adds nothing more', async () => {
  const { onValider } = ouvrir([]);
  await toucher('Ajouter une garantie', 'Véhicule');
  fireEvent.changeText(screen.getByLabelText(/^Décris-le/), 'TVS');
  fireEvent.changeText(screen.getByLabelText('Combien vaut-il, à peu près ?'), '900');
  await toucher('Garder', 'Garder', "C'est tout");
  expect(onValider).toHaveBeenLastCalledWith([moto]);
});

// The two rows differ only by their description, so the result shows which one went. The journal
// shows that the store was told the question and rank 0.
test('documents follow the rows when one is removed', async () => {
  const { pieces, onValider } = ouvrir([moto, { ...moto, description: 'Haojue' }]);
  await toucher('Retirer Véhicule · TVS', "C'est tout");
  expect(pieces.journal).toEqual(['q_garanties -0']);
  expect(onValider).toHaveBeenLastCalledWith([{ ...moto, description: 'Haojue' }]);
});

// `piece-0` belongs to the row, and the two new photos are `piece-1` and `piece-2`. The second one
// replaces `piece-1`, which goes at once since neither the row nor the sheet shows it any more.
// "Annuler" then erases `piece-2`, and "Garder" erases `piece-0`.
test.each([
  ['Annuler', 'piece-0'],
  ['Garder', 'piece-2'],
])('after two new photos, "%s" leaves the row with %s and no other', async (fin, restee) => {
  const { pieces, onValider } = ouvrir([{ ...moto, photo_document: 'piece:piece-0' }]);
  await toucher('Modifier Véhicule · TVS', 'Remplacer', 'Prendre la photo');
  // Both remain while she has not decided, because cancelling must still be able to give the first
  // one back.
  expect(pieces.ids()).toEqual(['piece-0', 'piece-1']);
  await toucher('Remplacer', 'Prendre la photo', fin, "C'est tout");
  expect(pieces.ids()).toEqual([restee]);
  expect(onValider).toHaveBeenLastCalledWith([{ ...moto, photo_document: `piece:${restee}` }]);
});

// The store is held back by a promise that the test settles itself. "Garder" touched meanwhile
// does nothing, and the sheet stays busy. When the photo arrives after the cancelling, it is
// stored, refused by the sheet and erased, as the journal shows.
test('a photo on its way holds "Garder", and is erased when it comes after "Annuler"', async () => {
  const { pieces } = ouvrir([moto]);
  let arriver = () => {};
  pieces.lenteur = new Promise((resolve) => (arriver = resolve));
  await toucher('Modifier Véhicule · TVS', 'Prendre la photo', 'Garder');
  expect(screen.getByLabelText('Garder')).toBeBusy();
  await toucher('Annuler');
  await act(() => {
    arriver();
    return jest.runAllTimersAsync();
  });
  expect(pieces.journal).toEqual(['+piece-1', '-piece-1']);
});
