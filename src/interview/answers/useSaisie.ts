import { useRef, useState, type SetStateAction } from 'react';

/**
 * What a widget holds until she validates. Each change is told, also one that comes once the widget is gone:
 * what she has dictated takes a while to be written.
 */
export function useSaisie<T>(depart: () => T, onChanger: (valeur: T) => void) {
  const [valeur, montrer] = useState(depart);
  const derniere = useRef(valeur);

  function changer(suite: SetStateAction<T>): void {
    const nouvelle = suite instanceof Function ? suite(derniere.current) : suite;
    if (nouvelle === derniere.current) return;
    derniere.current = nouvelle;
    montrer(() => nouvelle);
    onChanger(nouvelle);
  }

  return [valeur, changer] as const;
}
