/** How many sheets are open in the whole app: what opens by itself waits until there is none. */
import { useSyncExternalStore } from 'react';
import { creerAbonnes } from '../../core/abonnes';

let nombre = 0;
const { abonner, prevenir } = creerAbonnes();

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
  return useSyncExternalStore(abonner, () => nombre > 0);
}

function compter(ecart: 1 | -1): void {
  nombre += ecart;
  prevenir();
}
