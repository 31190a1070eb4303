import { useEffect, useState, type ReactNode } from 'react';
import { useHorsLigne, useRetourAuPremierPlan } from '../etatTelephone';
import { useNotifications } from '../notifications/useNotifications';
import { uneFois } from '../partage';
import { creerSession } from './creerSession';
import { Contexte } from './useSession';

const PERIODE_MS = 60_000;

const laSession = uneFois(creerSession);

/** Stands inside the notifications' provider: it tells the user when her session has ended. */
export function FournisseurSession({ children }: { readonly children: ReactNode }) {
  const notifications = useNotifications((n) => ({
    notifier: n.notifier,
    marquerTypeLu: n.marquerTypeLu,
  }));
  const horsLigne = useHorsLigne();
  const [session] = useState(() => laSession(notifications));
  useEffect(() => {
    void session.demarrer();
    const horloge = setInterval(session.verifier, PERIODE_MS);
    return () => clearInterval(horloge);
  }, [session]);
  useRetourAuPremierPlan(session.revenir);
  // After a start without network nobody knows yet who she is.
  useEffect(() => {
    if (!horsLigne) session.revenir();
  }, [session, horsLigne]);
  return <Contexte value={session}>{children}</Contexte>;
}
