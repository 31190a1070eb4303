/** What the phone, or the browser, tells of itself while the app runs. */
import { useNetworkState } from 'expo-network';
import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** True only when the phone knows that it cannot reach the internet. */
export function useHorsLigne(): boolean {
  const { isInternetReachable, isConnected } = useNetworkState();
  return (isInternetReachable ?? isConnected) === false;
}

export function useAuPremierPlan(): boolean {
  return useSyncExternalStore(suivrePremierPlan, () => AppState.currentState === 'active');
}

function suivrePremierPlan(prevenir: () => void): () => void {
  const abonnement = AppState.addEventListener('change', prevenir);
  return () => abonnement.remove();
}

/** Runs each time the app comes back to the foreground, not at its start. */
export function useRetourAuPremierPlan(action: () => void): void {
  const agir = useEffectEvent(action);
  useEffect(() => {
    const abonnement = AppState.addEventListener('change', (etat) => {
      if (etat === 'active') agir();
    });
    return () => abonnement.remove();
  }, []);
}
