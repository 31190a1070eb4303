import { useEffect, useState } from 'react';
import { useNotifications } from '../../core/notifications/useNotifications';
import { clePlanPret, type Projet } from '../../core/projects/projets';
import type { Niveau } from '../../engine/interview/niveaux';

/** The levels reached that a plan has announced since the app started. */
const annonces = new Set<string>();

/** Whether this plan tells that it is ready: once, and only while she has not read the message. */
export function usePlanPretAnnonce(projet: Pick<Projet, 'id' | 'niveau'>, montre: Niveau): boolean {
  const cle = clePlanPret(projet);
  const [dejaAnnonce] = useState(() => annonces.has(cle));
  const nonLu = useNotifications((n) =>
    n.liste.some((notification) => notification.cle === cle && !notification.lueLe),
  );
  const annonce = !dejaAnnonce && nonLu && montre === projet.niveau;
  useEffect(() => {
    if (annonce) annonces.add(cle);
  }, [annonce, cle]);
  return annonce;
}
