import { useEffect, useEffectEvent, useState } from 'react';
import { suivreTouches, type Touche } from '../../platform/alertes';
import { useDossier } from '../projects/useDossier';
import { useNotifications } from '../notifications/useNotifications';
import type { Notification } from '../notifications/notifications';
import { ROUTES } from '../routes';
import { useAller } from './useAller';

type Cible = Pick<Notification, 'projetId' | 'lien'>;

/** Opens what a notification tells of, in its own project: another one may be open. */
export function useOuvrirNotification(): (entree: Notification) => Promise<void> {
  const marquerLue = useNotifications((n) => n.marquerLue);
  const ouvrirProjet = useDossier((d) => d.ouvrirProjet);
  const projetOuvert = useDossier((d) => d.dossier?.id);
  const aller = useAller();
  const [cible, setCible] = useState<Cible>();

  const suivre = useEffectEvent(({ projetId, lien }: Cible) => {
    // The project may have been erased since: the link would lead to the one that is open.
    const perdu = projetId !== null && projetId !== projetOuvert;
    aller(lien === null || perdu ? ROUTES.alertes : lien);
  });
  useEffect(() => {
    if (cible) suivre(cible);
  }, [cible]);

  return async ({ id, projetId, lien }) => {
    marquerLue(id);
    if (projetId !== null) await ouvrirProjet(projetId);
    setCible({ projetId, lien });
  };
}

/** Outlives the app's screens: the phone gives the last tap again to those that come after them. */
let derniereOuverte: string | undefined;

/** Shows nothing. Follows the phone notifications that the user taps, also the one that started the app. */
export function OuvertureNotifications(): null {
  const liste = useNotifications((n) => n.liste);
  const ouvrir = useEffectEvent(useOuvrirNotification());
  const [touche, setTouche] = useState<Touche>();
  useEffect(() => suivreTouches(setTouche), []);
  useEffect(() => {
    const entree = touche && liste.find(({ id }) => id === touche.id);
    // Without its entry, the tap waits: the list may not be loaded yet.
    if (!entree || touche.cle === derniereOuverte) return;
    derniereOuverte = touche.cle;
    void ouvrir(entree);
  }, [touche, liste]);
  return null;
}
