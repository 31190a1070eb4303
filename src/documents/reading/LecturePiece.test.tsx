/*
 * Mounts the card with a project, a piece store and a faked server call, then presses its buttons
 * by their French titles. The tests look at three places: the images that reached the server, the
 * answers written to the project, and the consent and reading stored on the piece. Each test
 * starts with `ouvrir`, and `toucher` lets pending work finish after each press, so the checks
 * that follow see a settled screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setImmediate as laisserFaire } from 'node:timers/promises';
import { StrictMode } from 'react';
import { pieceEssai } from '../../../testing/pieceEssai';
import { creerMagasinEssai } from '../../../testing/magasinEssai';
import { creerPiecesOuvertes } from '../../../testing/piecesOuvertes';
import type { Piece } from '../../core/documents/piece';
import type { ValeurDossier } from '../../core/projects/creerDossier';
import { ouvrirFiche } from '../../core/projects/fiches';
import { REGLAGES_PAR_DEFAUT } from '../../core/settings/reglages';
import { Contexte } from '../../core/projects/useDossier';
import { ErreurLecture } from '../../core/server/erreurLecture';
import { boutiqueAlimentation } from '../../data/boutique_alimentation';
import type { ReponseLecture } from '../../engine/papers/lecturePieces';
import { LecturePiece } from './LecturePiece';

const repondre = jest.fn();
/**
 * The rate of 2800 francs to the dollar is what turns the 28,000 francs of `operation` into the
 * answer 10 further down.
 */
const dossier = creerMagasinEssai<ValeurDossier>({
  reglages: { ...REGLAGES_PAR_DEFAUT, tauxUsdCdf: 2800 },
  modele: boutiqueAlimentation,
  dossier: ouvrirFiche('projet-1', { modeleId: 'boutique_alimentation' })!.projet,
  repondrePlusieurs: repondre,
});
const mockEnvoyees: string[] = [];
let mockReponse: ReponseLecture | Error;
// Jest lifts this call above the imports, and lets its factory use outer variables only if their
// names begin with `mock`. Both are read when the function is called, not when the module loads,
// so they are set by then.
jest.mock('../../core/server/serveur', () => ({
  async extraireImage(_base: string, { image }: { readonly image: { readonly base64: string } }) {
    mockEnvoyees.push(image.base64);
    if (mockReponse instanceof Error) throw mockReponse;
    return mockReponse;
  },
}));

const operation = {
  date: '2/3/2026',
  libelle: 'riz',
  montant: 28_000,
  sens: 'entree',
  devise: 'CDF',
};

// The list is emptied in place because the faked server function pushes to that same array. The
// response is rebuilt because some tests replace it.
beforeEach(() => {
  repondre.mockClear();
  mockEnvoyees.length = 0;
  mockReponse = { lecture: { lisible: true }, valeurs: { operations: [operation] } };
});

/** In development everything is mounted twice: the photo must still go once. */
async function ouvrir(champs: Partial<Piece> = {}) {
  const pieces = creerPiecesOuvertes(pieceEssai(1, 'cahier_caisse', champs));
  render(
    <StrictMode>
      <Contexte value={dossier}>
        <pieces.Fournisseur>
          <LecturePiece piece={pieces.pieces()[0]!} onTermine={() => {}} />
        </pieces.Fournisseur>
      </Contexte>
    </StrictMode>,
  );
  // Waits one turn of the event loop inside `act`, so that resolved promises and the state changes
  // they cause are done before the test goes on.
  await act(laisserFaire);
  return pieces;
}

async function toucher(...libelles: readonly string[]) {
  for (const libelle of libelles) {
    fireEvent.press(screen.getByRole('button', { name: libelle }));
    await act(laisserFaire);
  }
}

test('her photo is sent once she agrees, and once whatever she touches', async () => {
  const pieces = await ouvrir();
  let ecrire = () => {};
  // A promise runs its function at once, so `ecrire` is already the real resolver on the next
  // line. Until it is called, the store's write hangs.
  pieces.lenteur = new Promise((resolve) => (ecrire = resolve));
  await toucher('Envoyer pour lecture', 'Envoyer pour lecture');
  // Nothing may leave before her consent is stored: two presses while the write hangs have sent no
  // image. Once it is released, one image goes, not two.
  expect(mockEnvoyees).toEqual([]);
  ecrire();
  await act(laisserFaire);
  expect(mockEnvoyees).toEqual(['piece-1']);
  expect(pieces.pieces()[0]?.consentement.lecture).toBe(true);
});

test('a photo that she agreed to goes at once', async () => {
  await ouvrir({ consentement: { lieu: false, lecture: true, envoi: false } });
  expect(mockEnvoyees).toEqual(['piece-1']);
});

test('what she has cropped goes alone, and she will be asked again', async () => {
  const pieces = await ouvrir();
  await toucher('Recadrer');
  expect(screen.getByLabelText('Image recadrée qui sera envoyée')).toBeTruthy();
  await toucher('Envoyer plutôt ma photo gardée', 'Recadrer', 'Envoyer l’image recadrée');
  expect(mockEnvoyees).toEqual(['partie']);
  // Agreeing to send a crop isn't agreeing to send the whole photo, so the consent on the piece
  // stays false.
  expect(pieces.pieces()[0]?.consentement.lecture).toBe(false);
});

// With consent given before, the card skips the warning and goes straight to the error, which must
// therefore offer the crop itself.
test('a photo that is too heavy can be cropped, also when she has agreed to it before', async () => {
  mockReponse = new ErreurLecture('trop_lourd');
  await ouvrir({ consentement: { lieu: false, lecture: true, envoi: false } });
  await toucher('Recadrer');
  expect(screen.getByLabelText('Image recadrée qui sera envoyée')).toBeTruthy();
});

test('her sales change once the reading is stored, at the rate that she confirmed', async () => {
  const pieces = await ouvrir();
  await toucher('Envoyer pour lecture');
  // The amounts are in francs, so the button that accepts her sales must not exist before she
  // confirms the rate.
  expect(screen.queryByRole('button', { name: 'Oui, c’est juste' })).toBeNull();
  await toucher('Oui, c’est le bon taux');
  // With the store full, the press shows the alert and leaves her answers alone. The review keeps
  // its ticks and its rate, so pressing again is enough.
  pieces.plein = true;
  await toucher('Oui, c’est juste');
  expect(screen.getByRole('alert')).toHaveTextContent('Ça n’a pas pu être gardé. Réessaie.');
  expect(repondre).not.toHaveBeenCalled();

  pieces.plein = false;
  await toucher('Oui, c’est juste');
  // One day with 28,000 francs received, at 2800 francs to the dollar: 28,000 / 2800 = 10.
  expect(repondre.mock.calls).toEqual([[{ q_ventes_jour: 10 }]]);
  expect(pieces.pieces()[0]?.lecture?.confirmees).toEqual(['ligne:1', 'ventes_par_jour_usd']);
});

test('she may keep the reading without it changing her sales', async () => {
  // Amounts in dollars need no rate, so the choice between accepting and refusing the sales figure
  // is there at once. Refusing still stores the line, but without `ventes_par_jour_usd`.
  mockReponse = { ...mockReponse, valeurs: { operations: [{ ...operation, devise: 'USD' }] } };
  const pieces = await ouvrir();
  await toucher('Envoyer pour lecture', 'Garder la lecture sans changer mes ventes');
  expect(screen.getByRole('alert')).toHaveTextContent(/Rien n’a été changé/);
  expect(repondre).not.toHaveBeenCalled();
  expect(pieces.pieces()[0]?.lecture?.confirmees).toEqual(['ligne:1']);
});
