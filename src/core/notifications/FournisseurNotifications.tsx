/*
 * Makes the notification store, starts its load once mounted, hands it down by context, and reads
 * the permission again at each return to the foreground.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { useRetourAuPremierPlan } from '../etatTelephone';
import { uneFois } from '../partage';
import { creerNotifications } from './creerNotifications';
import { Contexte } from './useNotifications';

const lesNotifications = uneFois(creerNotifications);

/** The outermost provider: the session and the project store raise notifications. */
export function FournisseurNotifications({ children }: { readonly children: ReactNode }) {
  // Passed without a call: `useState` runs it at the first render and keeps the store.
  const [notifications] = useState(lesNotifications);
  useEffect(() => void notifications.demarrer(), [notifications]);
  useRetourAuPremierPlan(() => void notifications.relirePermission());
  return <Contexte value={notifications}>{children}</Contexte>;
}
