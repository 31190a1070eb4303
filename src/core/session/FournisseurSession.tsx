import { useEffect, useState, type ReactNode } from 'react';
import { useHorsLigne, useRetourAuPremierPlan } from '../etatTelephone';
import { useNotifications } from '../notifications/FournisseurNotifications';
import { creerPartage, uneFois } from '../partage';
import { creerSession, type ValeurSession } from './creerSession';

const PERIODE_MS = 60_000;

const { Contexte, useMagasin, usePartage } = creerPartage<ValeurSession>(
  'useSession',
  'FournisseurSession',
);

/** Who is signed in, and what can be done about it. */
export const useSession = usePartage;

/** For the stores that follow who is signed in. */
export const useMagasinSession = useMagasin;

const laSession = uneFois(creerSession);

/** Stands inside the notifications' provider: it tells the user when her session has ended. */
export function FournisseurSession({ children }: { readonly children: ReactNode }) {
  const notifier = useNotifications((n) => n.notifier);
  const horsLigne = useHorsLigne();
  const [session] = useState(() => laSession(notifier));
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
