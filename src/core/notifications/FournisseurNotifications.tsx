import {
  createContext,
  use,
  useEffect,
  useState,
  useSyncExternalStore,
  type ReactNode,
} from 'react';
import { creerNotifications, type ValeurNotifications } from './creerNotifications';
import { useRetourAuPremierPlan } from '../etatTelephone';

const Contexte = createContext<ValeurNotifications | null>(null);

/** The list of notifications and what can be done with it. */
export function useNotifications(): ValeurNotifications {
  const valeur = use(Contexte);
  if (!valeur) throw new Error('useNotifications hors de FournisseurNotifications');
  return valeur;
}

/** The outermost provider: the session and the project store raise notifications. */
export function FournisseurNotifications({ children }: { readonly children: ReactNode }) {
  const [notifications] = useState(creerNotifications);
  const valeur = useSyncExternalStore(notifications.abonner, notifications.lire);
  useEffect(() => void notifications.demarrer(), [notifications]);
  useRetourAuPremierPlan(() => void notifications.relirePermission());
  return <Contexte value={valeur}>{children}</Contexte>;
}
