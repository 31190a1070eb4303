/*
 * Runs the notification store against the mocked phone modules and the app's storage. A second
 * store made over the same storage stands for the next run of the app, which shows what was really
 * saved. Saving, showing on the phone and asking the user go on after the call returns, so the
 * tests wait with `calmer` before they look. By default the app is in the background and the phone
 * has never been asked; a test changes what it needs.
 */
import * as telephone from 'expo-notifications';
import { Alert, AppState } from 'react-native';
import { magasin } from '../../platform/magasin';
import { creerNotifications, type ValeurNotifications } from './creerNotifications';
import type { NouvelleNotification } from './notifications';
import { ROUTES } from '../routes';
import { lire } from '../storage/stockage';

const planPret = (projetId: string): NouvelleNotification => ({
  cle: `plan_pret:${projetId}:1`,
  type: 'plan_pret',
  projetId,
  message: { cle: 'plan_pret' },
  lien: ROUTES.document,
  source: 'locale',
});

const ACCORDEE = { granted: true, canAskAgain: true, status: 'granted' };
/** What Android 13 says of an app that has never asked. */
const JAMAIS_DEMANDEE = { granted: false, canAskAgain: true, status: 'denied' };
/**
 * Differs from the answer above by `canAskAgain` alone: that is what tells a final refusal from a
 * question not yet put.
 */
const REFUSEE = { granted: false, canAskAgain: false, status: 'denied' };
const permission = (reponse: object) =>
  jest.mocked(telephone.getPermissionsAsync).mockResolvedValue(reponse as never);

const montrees = jest.mocked(telephone.scheduleNotificationAsync);
const alerte = jest.spyOn(Alert, 'alert');

// The tests change the app's state, the permission and the storage, so all three are set again
// before each one.
beforeEach(async () => {
  jest.clearAllMocks();
  permission(JAMAIS_DEMANDEE);
  AppState.currentState = 'background';
  await magasin.clear();
});

async function demarrer() {
  const notifications = creerNotifications();
  await notifications.demarrer();
  return notifications;
}

type Notifications = ReturnType<typeof creerNotifications>;
const cles = ({ lire: valeur }: Notifications) => valeur().liste.map(({ cle }) => cle);
/** Lets what nobody awaits end. */
const calmer = () => new Promise((resolve) => setTimeout(resolve));

test('what comes before the stored list is loaded joins it', async () => {
  const avant = await demarrer();
  avant.lire().notifier(planPret('a'));
  avant.lire().notifier(planPret('b'));
  await calmer();

  // The storage now holds b, then a. Before the load, a is told again, c is new and b is
  // withdrawn: a is known by its `cle`, c goes on top, b leaves, and c, a remain.
  const notifications = creerNotifications();
  const { notifier, retirer, proposerAlertes } = notifications.lire();
  notifier(planPret('a'));
  notifier(planPret('c'));
  retirer(avant.lire().liste[0]!.id);
  proposerAlertes();
  // The four calls wait in the queue and have changed nothing so far.
  expect(notifications.lire()).toMatchObject({ pret: false, liste: [] });
  await notifications.demarrer();
  expect(cles(notifications)).toEqual([planPret('c').cle, planPret('a').cle]);
  await calmer();
  expect(alerte).toHaveBeenCalledTimes(1);
  expect(cles(await demarrer())).toEqual(cles(notifications));
});

test('what was told of a project that is gone goes too, with its share of the count', async () => {
  const { notifier, oublierProjet } = (await demarrer()).lire();
  notifier(planPret('a'));
  notifier(planPret('b'));
  oublierProjet('a');
  await calmer();
  expect((await demarrer()).lire()).toMatchObject({ nonLues: 1, liste: [{ projetId: 'b' }] });
});

// Each change starts from the list the one before it left: a and b are read, c comes after, so one
// of three is unread. A change that started from an older list would lose entries.
test('changes made in one turn all count', async () => {
  const { notifier, toutMarquerLu } = (await demarrer()).lire();
  notifier(planPret('a'));
  notifier(planPret('b'));
  toutMarquerLu();
  notifier(planPret('c'));
  await calmer();
  expect((await demarrer()).lire()).toMatchObject({ nonLues: 1, liste: { length: 3 } });
});

test('the phone tells of the type alone, in the user’s language', async () => {
  permission(ACCORDEE);
  const { notifier, regler } = (await demarrer()).lire();
  regler({ systeme: true, langue: 'sw' });
  // The type and the message differ on purpose: the title expected below belongs to `plan_pret`,
  // not to `info_generale`.
  notifier({ ...planPret('a'), message: { cle: 'info_generale' } }, { systeme: true });
  await calmer();
  expect(montrees.mock.lastCall?.[0]).toMatchObject({
    content: { title: 'Mpango wako uko tayari', data: { id: expect.any(String) } },
    trigger: { seconds: 1, channelId: 'messages' },
  });
});

// Each row takes away one condition for showing on the phone, the others being met. In the last
// one the `cle` is already listed, so no entry is added and there is nothing to show.
test.each<[string, (valeur: ValeurNotifications) => void]>([
  ['the app is open', () => void (AppState.currentState = 'active')],
  ['the settings refuse', ({ regler }) => regler({ systeme: false, langue: 'fr' })],
  ['the phone refuses', () => permission(REFUSEE)],
  ['it was listed before, without the phone', ({ notifier }) => notifier(planPret('a'))],
])('nothing is raised on the phone when %s', async (_, preparer) => {
  permission(ACCORDEE);
  const notifications = await demarrer();
  // Comes after the start, because the store looks at the app's state, the settings and the
  // permission anew for each notification.
  preparer(notifications.lire());
  notifications.lire().notifier(planPret('a'), { systeme: true });
  await calmer();
  expect(montrees).not.toHaveBeenCalled();
  expect(cles(notifications)).toEqual([planPret('a').cle]);
});

test('the user is asked once, until all is erased, and never when the phone has its answer', async () => {
  const notifications = await demarrer();
  notifications.lire().proposerAlertes();
  // Follows at once, while the first call still waits for the permission: `proposees` is set
  // before that wait, so one dialogue opens. The next store finds the same flag in storage.
  notifications.lire().proposerAlertes();
  await calmer();
  expect(alerte).toHaveBeenCalledTimes(1);
  (await demarrer()).lire().proposerAlertes();
  await calmer();
  expect(alerte).toHaveBeenCalledTimes(1);

  notifications.lire().notifier(planPret('a'));
  await notifications.lire().toutEffacer();
  expect(cles(notifications)).toEqual([]);
  expect(await magasin.getAllKeys()).toEqual([]);
  expect(telephone.cancelAllScheduledNotificationsAsync).toHaveBeenCalled();
  // Erasing took back `proposees` as well, so she may be asked a second time.
  notifications.lire().proposerAlertes();
  await calmer();
  expect(alerte).toHaveBeenCalledTimes(2);

  await notifications.lire().toutEffacer();
  permission(REFUSEE);
  notifications.lire().proposerAlertes();
  await calmer();
  expect(alerte).toHaveBeenCalledTimes(2);
  // The proposal is saved before the permission is read, so it counts as made even when the
  // phone's refusal kept the dialogue from opening.
  expect(await lire('notifications_alertes')).toEqual({ proposees: true });
});

test('a yes asks the phone, and what it answers holds', async () => {
  // Presses the second button, "Oui, me prévenir", as soon as the dialogue opens.
  alerte.mockImplementationOnce((_titre, _texte, boutons) => boutons?.[1]?.onPress?.());
  const notifications = await demarrer();
  notifications.lire().proposerAlertes();
  await calmer();
  expect(notifications.lire().etatAlertes).toBe('accordees');

  permission(REFUSEE);
  await notifications.relirePermission();
  expect(notifications.lire().etatAlertes).toBe('refusees');
  // The yes above has already called it; without this the last check would count that call.
  jest.mocked(telephone.requestPermissionsAsync).mockClear();
  expect(await notifications.lire().demanderAlertes()).toBe(false);
  expect(telephone.requestPermissionsAsync).not.toHaveBeenCalled();
});

test('her "no" to the phone holds, which could ask her once more', async () => {
  const notifications = await demarrer();
  // The phone answers her no just as if it had never asked, and says the same when read again.
  // What keeps `refusees` is the store's own memory of the answer.
  jest.mocked(telephone.requestPermissionsAsync).mockResolvedValueOnce(JAMAIS_DEMANDEE as never);
  expect(await notifications.lire().demanderAlertes()).toBe(false);
  await notifications.relirePermission();
  expect(notifications.lire().etatAlertes).toBe('refusees');
});
