/** How many sheets are open in the whole app: what opens by itself waits until there is none. */
import { useSyncExternalStore } from 'react';

let nombre = 0;
const auditeurs = new Set<() => void>();

export function nombreFeuillesOuvertes(): number {
  return nombre;
}

/** Counts one more open sheet, until the answer is called. */
export function feuilleOuverte(): () => void {
  compter(1);
  let comptee = true;
  return () => {
    if (comptee) compter(-1);
    comptee = false;
  };
}

export function useUneFeuilleOuverte(): boolean {
  return useSyncExternalStore(ecouter, () => nombre > 0);
}

function compter(ecart: 1 | -1): void {
  nombre += ecart;
  auditeurs.forEach((auditeur) => auditeur());
}

function ecouter(auditeur: () => void): () => void {
  auditeurs.add(auditeur);
  return () => auditeurs.delete(auditeur);
}
