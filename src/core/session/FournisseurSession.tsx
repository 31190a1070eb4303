import { useEffect, useState, type ReactNode } from 'react';
import { useRetourAuPremierPlan } from '../etatTelephone';
import { useNotifications } from '../notifications/FournisseurNotifications';
import { creerPartage } from '../partage';
import { creerSession, type ValeurSession } from './creerSession';

const PERIODE_MS = 60_000;

const { Contexte, usePartage } = creerPartage<ValeurSession>('useSession', 'FournisseurSession');

/** Who is signed in, and what can be done about it. */
export const useSession = usePartage;

/** Stands inside the notifications' provider: it tells the user when her session has ended. */
export function FournisseurSession({ children }: { readonly children: ReactNode }) {
  const notifier = useNotifications((n) => n.notifier);
  const [session] = useState(() => creerSession(notifier));
  useEffect(() => {
    void session.demarrer();
    const horloge = setInterval(session.verifier, PERIODE_MS);
    return () => clearInterval(horloge);
  }, [session]);
  useRetourAuPremierPlan(session.revenir);
  return <Contexte value={session}>{children}</Contexte>;
}
