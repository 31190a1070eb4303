/*
 * Shows delayed notifications with the browser's own API and passes clicks to the listeners held
 * in a set shared by the module. A waiting alert exists as nothing but a timer, so cancelling
 * changes a shared counter that the timer compares when it wakes.
 */
import type * as Telephone from './alertes';
import { informer } from './dialogue';

/** The page's own notifications. They last as long as it does, and some browsers have none. */

const PERMISSIONS = { default: 'inconnu', granted: 'accordees', denied: 'refusees' } as const;

export const lirePermission: typeof Telephone.lirePermission = async () =>
  'Notification' in window ? PERMISSIONS[Notification.permission] : 'refusees';

export const demanderPermission: typeof Telephone.demanderPermission = async () =>
  'Notification' in window && (await Notification.requestPermission()) === 'granted';

const ecouteurs = new Set<(touche: Telephone.Touche) => void>();
let annulations = 0;

export const alerter: typeof Telephone.alerter = async ({ id, titre, texte }) => {
  // Called at 0 and cancelled once during the second, it finds 1, differs and shows nothing. An
  // alert requested after that cancellation remembers 1 and goes ahead.
  const avant = annulations;
  await new Promise((resolve) => setTimeout(resolve, 1000));
  if (annulations !== avant || document.visibilityState === 'visible') return;
  const notification = new Notification(titre, { body: texte });
  notification.onclick = () => {
    window.focus();
    notification.close();
    for (const ecouter of ecouteurs) ecouter({ cle: id, id });
  };
};

export const annulerAlertes: typeof Telephone.annulerAlertes = async () => {
  annulations += 1;
};

/**
 * Unlike on the phone, no earlier tap is replayed here.
 */
export const suivreTouches: typeof Telephone.suivreTouches = (ecouter) => {
  ecouteurs.add(ecouter);
  return () => void ecouteurs.delete(ecouter);
};

/** A page cannot open the browser's settings. */
export const ouvrirReglagesAlertes: typeof Telephone.ouvrirReglagesAlertes = () =>
  informer(
    'Notifications bloquées',
    'Ouvre les réglages de ce site dans ton navigateur, puis autorise les notifications.',
  );
