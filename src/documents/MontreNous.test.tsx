/*
 * Drives the request for a document from the first touch to the moment its owner is told, against
 * an in-memory project and piece store. The main point is when onGardee fires: late for a photo
 * that can be read, at once for one that cannot. Each case runs in both forms, as a card and
 * inside a frame, so both must keep the same order of events. Timers are fake, so each touch has
 * to be followed by a step of the clock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { creerMagasinEssai } from '../../testing/magasinEssai';
import { creerPiecesOuvertes } from '../../testing/piecesOuvertes';
import type { ValeurDossier } from '../core/projects/creerDossier';
import { REGLAGES_PAR_DEFAUT } from '../core/settings/reglages';
import { Contexte } from '../core/projects/useDossier';
import { enColonne } from '../design/kit/cadre';
import { MontreNous, type MontreNousProps } from './MontreNous';

const dossier = creerMagasinEssai<ValeurDossier>({ reglages: REGLAGES_PAR_DEFAUT, modele: null });

// A sheet that closes is still sliding away at the next touch.
beforeEach(() => void jest.useFakeTimers());

/**
 * Every call makes a new piece store and new mocks, so ids start again at piece-1, while the
 * project above is shared. Props given by a test come last and override the defaults, as natures
 * does for a place.
 */
function ouvrir(props: Partial<MontreNousProps> = {}) {
  const pieces = creerPiecesOuvertes();
  const onGardee = jest.fn();
  const onPlusTard = jest.fn();
  render(
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <MontreNous
        titre="Tu peux montrer ?"
        texte="Ton cahier de caisse."
        natures={['cahier_caisse', 'releve_mobile_money']}
        cible={{ questionId: 'q_ventes', sousQuestionId: null, element: null, variables: [] }}
        {...{ onGardee, onPlusTard }}
        {...props}
      />
    </SafeAreaInsetsContext>,
    {
      wrapper: ({ children }) => (
        <Contexte value={dossier}>
          <pieces.Fournisseur>{children}</pieces.Fournisseur>
        </Contexte>
      ),
    },
  );
  return { pieces, onGardee };
}

async function toucher(...libelles: readonly string[]) {
  for (const libelle of libelles) {
    // A sheet hides its own scrim, which closes it.
    const commandes = screen.getAllByLabelText(libelle, { includeHiddenElements: true });
    // getAllByLabelText throws when nothing matches, so the last item exists. With several matches
    // the one rendered last is pressed.
    fireEvent.press(commandes.at(-1)!);
    await act(() => jest.advanceTimersByTimeAsync(400));
  }
}

describe.each([
  ['alone', undefined],
  ['in the conversation', enColonne],
])('%s', (_forme, cadre) => {
  test('its owner hears of a photo once she has declined or left its reading', async () => {
    const { onGardee } = ouvrir({ cadre });
    await toucher('Montrer', 'Prendre la photo', 'Garder');
    expect(onGardee).not.toHaveBeenCalled();
    await toucher('Lire ma photo', 'Non merci');
    // Exactly one call is expected: declining inside the reading sheet ends the wait that "Garder"
    // began.
    expect(onGardee.mock.calls).toMatchObject([[{ id: 'piece-1' }]]);
  });

  test('closing the sheet of the reading brings the offer back, and tells nobody', async () => {
    const { onGardee } = ouvrir({ cadre });
    await toucher('Montrer', 'Prendre la photo', 'Garder', 'Lire ma photo', 'Fermer');
    expect(screen.queryByText('Envoyer pour lecture')).toBeNull();
    await toucher('Pas maintenant');
    // A total of one, counted after "Pas maintenant", also shows that "Fermer" had not called the
    // owner earlier.
    expect(onGardee).toHaveBeenCalledTimes(1);
  });

  test('a photo that nobody can read goes to its owner at once', async () => {
    const { onGardee } = ouvrir({ cadre, natures: ['lieu'] });
    await toucher('Montrer', 'Prendre la photo', 'Garder');
    expect(onGardee).toHaveBeenCalledTimes(1);
  });

  test('a photo taken for another kind of document does not stay', async () => {
    const { pieces } = ouvrir({ cadre });
    // The photo is taken as the first nature, cahier_caisse. Picking the other one leaves the
    // store empty, so nothing is filed under the wrong kind.
    await toucher('Montrer', 'Prendre la photo', 'Relevé Mobile Money');
    expect(pieces.ids()).toEqual([]);
  });
});
