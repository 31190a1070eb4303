import { useEffect, useEffectEvent, useRef, useState } from 'react';

/** What a widget holds until she validates. Each change is told, and not what it opens on. */
export function useSaisie<T>(depart: () => T, onChanger: (valeur: T) => void) {
  const [valeur, changer] = useState(depart);
  const dire = useEffectEvent(onChanger);
  const dite = useRef(valeur);
  useEffect(() => {
    if (dite.current === valeur) return;
    dite.current = valeur;
    dire(valeur);
  }, [valeur]);
  return [valeur, changer] as const;
}
