/** What the phone, or the browser, tells of itself while the app runs. */
import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { creerAbonnes } from './abonnes';
import { signalerFaute } from './signaler';

/** By then Android lets an app that is back reach the internet again: while it slept it may not. */
const REVEIL_MS = 2000;

const { abonner, prevenir } = creerAbonnes();
let reseau: NetworkState = {};
let suivi = false;

/**
 * What the phone last said of its network. One memory for all: a screen that asked anew would say "En ligne"
 * for a blink each time it opens without a network.
 */
export function useReseau(): NetworkState {
  return useSyncExternalStore(suivreReseau, () => reseau);
}

/** True only when the phone knows that it cannot reach the internet. */
export function useHorsLigne(): boolean {
  const { isInternetReachable, isConnected } = useReseau();
  return (isInternetReachable ?? isConnected) === false;
}

function suivreReseau(abonne: () => void): () => void {
  if (!suivi) {
    suivi = true;
    addNetworkStateListener(noterReseau);
    demanderReseau();
    // What changed while the app slept may not have been told.
    AppState.addEventListener('change', (etat) => {
      if (etat !== 'active') return;
      demanderReseau();
      setTimeout(demanderReseau, REVEIL_MS);
    });
  }
  return abonner(abonne);
}

function demanderReseau(): void {
  getNetworkStateAsync().then(noterReseau, signalerFaute);
}

function noterReseau(etat: NetworkState): void {
  reseau = etat;
  prevenir();
}

export function useAuPremierPlan(): boolean {
  return useSyncExternalStore(suivrePremierPlan, estAuPremierPlan);
}

export function estAuPremierPlan(): boolean {
  return AppState.currentState === 'active';
}

function suivrePremierPlan(prevenir: () => void): () => void {
  const abonnement = AppState.addEventListener('change', prevenir);
  return () => abonnement.remove();
}

/** Runs each time the app comes back to the foreground, not at its start. */
export function useRetourAuPremierPlan(action: () => void): void {
  useQuandAppli('active', action);
}

/** Runs each time she leaves the app: the phone may close it any moment after. */
export function useDepartAuFond(action: () => void): void {
  useQuandAppli('background', action);
}

function useQuandAppli(attendu: AppStateStatus, action: () => void): void {
  const agir = useEffectEvent(action);
  useEffect(() => {
    const abonnement = AppState.addEventListener('change', (etat) => {
      if (etat === attendu) agir();
    });
    return () => abonnement.remove();
  }, [attendu]);
}
