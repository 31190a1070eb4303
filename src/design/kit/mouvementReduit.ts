import { useSyncExternalStore } from 'react';
import { AccessibilityInfo, type EmitterSubscription } from 'react-native';

let reduit = false;
let suiviDuTelephone: EmitterSubscription | undefined;
const auditeurs = new Set<() => void>();

/** True when the phone asks for no movement; false until it has answered. */
export function useMouvementReduit(): boolean {
  return useSyncExternalStore(ecouter, () => reduit);
}

/** All components share one subscription to the phone, held while there are any. */
function ecouter(auditeur: () => void): () => void {
  auditeurs.add(auditeur);
  if (auditeurs.size === 1) suivreLeTelephone();
  return () => {
    auditeurs.delete(auditeur);
    if (auditeurs.size > 0) return;
    suiviDuTelephone?.remove();
    suiviDuTelephone = undefined;
  };
}

function suivreLeTelephone(): void {
  const suivi = AccessibilityInfo.addEventListener('reduceMotionChanged', retenir);
  suiviDuTelephone = suivi;
  AccessibilityInfo.isReduceMotionEnabled().then(
    (reponse) => {
      if (suiviDuTelephone === suivi) retenir(reponse);
    },
    () => {},
  );
}

function retenir(valeur: boolean): void {
  if (valeur === reduit) return;
  reduit = valeur;
  auditeurs.forEach((auditeur) => auditeur());
}
