import {
  createContext,
  use,
  useEffect,
  useState,
  useSyncExternalStore,
  type ReactNode,
} from 'react';
import { useRetourAuPremierPlan } from '../etatTelephone';
import { useNotifications } from '../notifications/FournisseurNotifications';
import { creerSession, type ValeurSession } from './creerSession';

const PERIODE_MS = 60_000;

const Contexte = createContext<ValeurSession | null>(null);

/** Who is signed in, and what can be done about it. */
export function useSession(): ValeurSession {
  const valeur = use(Contexte);
  if (!valeur) throw new Error('useSession hors de FournisseurSession');
  return valeur;
}

/** Stands inside the notifications' provider: it tells the user when her session has ended. */
export function FournisseurSession({ children }: { readonly children: ReactNode }) {
  const { notifier } = useNotifications();
  const [session] = useState(() => creerSession(notifier));
  const valeur = useSyncExternalStore(session.abonner, session.lire);
  useEffect(() => {
    void session.demarrer();
    const horloge = setInterval(session.verifier, PERIODE_MS);
    return () => clearInterval(horloge);
  }, [session]);
  useRetourAuPremierPlan(session.revenir);
  return <Contexte value={valeur}>{children}</Contexte>;
}
