import * as Notifications from 'expo-notifications';
import { Linking } from 'react-native';

/** "inconnu" may still be asked; "refusees" is for the user to change, in the phone's settings. */
export type Permission = 'inconnu' | 'accordees' | 'refusees';

/** `id` names the entry of the app's list that it tells of. */
export type Alerte = Readonly<{ id: string; titre: string; texte: string }>;

/** A notification that the user tapped; `cle` tells one tap from another. */
export type Touche = Readonly<{ cle: string; id: unknown }>;

const CANAL = 'messages';

export async function lirePermission(): Promise<Permission> {
  // Not its `status`: from Android 13 on, that is "denied" before anybody was asked.
  const { granted, canAskAgain } = await Notifications.getPermissionsAsync();
  if (granted) return 'accordees';
  return canAskAgain ? 'inconnu' : 'refusees';
}

/** Android puts no question, and shows nothing, for an app without a channel. */
async function creerCanal(): Promise<void> {
  await Notifications.setNotificationChannelAsync(CANAL, {
    name: 'Messages',
    importance: Notifications.AndroidImportance.DEFAULT,
  });
}

/** Asks the user where that is still possible; gives true when the phone may show notifications. */
export async function demanderPermission(): Promise<boolean> {
  await creerCanal();
  const { granted, canAskAgain } = await Notifications.getPermissionsAsync();
  if (granted || !canAskAgain) return granted;
  return (await Notifications.requestPermissionsAsync()).granted;
}

/** Shows a notification one second later. While the user is in the app, Expo shows none by itself. */
export async function alerter({ id, titre, texte }: Alerte): Promise<void> {
  // Where notifications are allowed from the start, nobody was asked.
  await creerCanal();
  await Notifications.scheduleNotificationAsync({
    content: { title: titre, body: texte, data: { id } },
    trigger: {
      type: Notifications.SchedulableTriggerInputTypes.TIME_INTERVAL,
      seconds: 1,
      channelId: CANAL,
    },
  });
}

/** Takes back those that are not shown yet. */
export async function annulerAlertes(): Promise<void> {
  await Notifications.cancelAllScheduledNotificationsAsync();
}

/** Tells of each tap, and of the one that started the app. Gives back the way to stop. */
export function suivreTouches(ecouter: (touche: Touche) => void): () => void {
  const recevoir = ({ notification }: Notifications.NotificationResponse) => {
    const { identifier, content } = notification.request;
    ecouter({ cle: identifier, id: content.data?.id });
  };
  const abonnement = Notifications.addNotificationResponseReceivedListener(recevoir);
  const premiere = Notifications.getLastNotificationResponse();
  if (premiere) recevoir(premiere);
  return () => abonnement.remove();
}

/** The page of the phone's settings where the user allows notifications. */
export async function ouvrirReglagesAlertes(): Promise<void> {
  await Linking.openSettings();
}
