import { useEffect, useState, type ReactNode } from 'react';
import { useRetourAuPremierPlan } from '../etatTelephone';
import { creerPartage, uneFois } from '../partage';
import { creerNotifications, type ValeurNotifications } from './creerNotifications';

const { Contexte, usePartage } = creerPartage<ValeurNotifications>(
  'useNotifications',
  'FournisseurNotifications',
);

/** The list of notifications and what can be done with it. */
export const useNotifications = usePartage;

const lesNotifications = uneFois(creerNotifications);

/** The outermost provider: the session and the project store raise notifications. */
export function FournisseurNotifications({ children }: { readonly children: ReactNode }) {
  const [notifications] = useState(lesNotifications);
  useEffect(() => void notifications.demarrer(), [notifications]);
  useRetourAuPremierPlan(() => void notifications.relirePermission());
  return <Contexte value={notifications}>{children}</Contexte>;
}
