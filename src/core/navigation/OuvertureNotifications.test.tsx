/*
 * Checks where a tap on a phone notification leads, and which project is open by then. `preparer`
 * writes projects and entries to storage, `ouvrir` renders the component under a notification
 * store that loads them, and the mocked `useAller` records the way taken. The tap comes from the
 * mocked `getLastNotificationResponse`, set before the render.
 */
import { act, render } from '@testing-library/react-native';
import * as telephone from 'expo-notifications';
import { magasin } from '../../platform/magasin';
import type { Dossier } from '../projects/creerDossier';
import { Contexte } from '../projects/useDossier';
import { creerTelephone } from '../../../testing/telephoneEssai';
import { FournisseurNotifications } from '../notifications/FournisseurNotifications';
import { OuvertureNotifications } from './OuvertureNotifications';
import { ROUTES } from '../routes';
import { ecrire, lire } from '../storage/stockage';

let dossier: Dossier;
// The project's summary comes a little after a change: here nobody waits for it.
beforeEach(() => void jest.useFakeTimers());
// Each test is a run of its own.
jest.mock('../partage', () => ({
  ...jest.requireActual('../partage'),
  // Gives `creer` back as it is, so each render makes a new notification store that reads the
  // storage again, as a new start of the app would.
  uneFois: (creer: unknown) => creer,
}));
const mockAller = jest.fn();
jest.mock('./useAller', () => ({ useAller: () => mockAller }));

/** Two projects on the phone, "ouvert" being the open one; each has had its plan ready. */
async function preparer() {
  const essai = creerTelephone();
  for (const id of ['ouvert', 'autre']) {
    essai.ecrireJson(`projet:${id}`, {
      modeleId: 'boulangerie',
      niveau: 1,
      modifieLe: '2026-01-01T00:00:00.000Z',
    });
  }
  essai.ecrireJson('projet_actif', 'ouvert');
  // Two entries lead to no project: "effacé" names one that was not written above, and `null`
  // belongs to none, which makes its `lien` null too.
  await ecrire(
    'notifications',
    ['ouvert', 'autre', 'effacé', null].map((projetId) => ({
      id: `n-${projetId}`,
      cle: `plan_pret:${projetId}`,
      type: 'plan_pret',
      projetId,
      message: { cle: 'plan_pret' },
      lien: projetId && ROUTES.document,
      creeLe: new Date().toISOString(),
      lueLe: null,
      source: 'locale',
    })),
  );
  return essai;
}

const ouvrir = () =>
  render(
    <FournisseurNotifications>
      <Contexte value={dossier}>
        <OuvertureNotifications />
      </Contexte>
    </FournisseurNotifications>,
  );

const touche = (id: string) => ({
  notification: { request: { identifier: `touche ${id}`, content: { data: { id } } } },
});

beforeEach(async () => {
  jest.clearAllMocks();
  await magasin.clear();
});

// The last two rows end at the alerts with "ouvert" still open: "effacé" differs from the open
// project once `ouvrirProjet` is done, and a null `projetId` skips that call.
test.each([
  ['n-autre', 'autre', ROUTES.document],
  ['n-ouvert', 'ouvert', ROUTES.document],
  ['n-effacé', 'ouvert', ROUTES.alertes],
  ['n-null', 'ouvert', ROUTES.alertes],
])('the tap on %s that started the app opens project "%s" at %s', async (id, projet, chemin) => {
  const essai = await preparer();
  dossier = essai.demarrer();
  jest.mocked(telephone.getLastNotificationResponse).mockReturnValue(touche(id) as never);
  // The screen is left at once: the project must be open before.
  const ouvertAlors: unknown[] = [];
  // Notes the open project at the very moment of leaving; read after the test has calmed down, it
  // would not show a project opened too late.
  mockAller.mockImplementation(() => {
    ouvertAlors.push(dossier.lire().dossier?.id);
  });

  ouvrir();
  await act(essai.calmer);
  expect(mockAller.mock.calls).toEqual([[chemin]]);
  expect(ouvertAlors).toEqual([projet]);
  expect(await lire('notifications')).toContainEqual(
    expect.objectContaining({ id, lueLe: expect.any(String) }),
  );

  // The phone gives the last tap again to whoever asks.
  ouvrir();
  // The second render has a new store and gets the same tap; `derniereOuverte`, kept by the
  // module, is what stops it.
  await act(essai.calmer);
  expect(mockAller).toHaveBeenCalledTimes(1);
});

test('a tap whose entry is gone opens nothing', async () => {
  const essai = await preparer();
  dossier = essai.demarrer();
  jest.mocked(telephone.getLastNotificationResponse).mockReturnValue(touche('n-x') as never);
  ouvrir();
  await act(essai.calmer);
  expect(mockAller).not.toHaveBeenCalled();
});
