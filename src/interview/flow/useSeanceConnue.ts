import { useDeferredValue, useState } from 'react';
import type { Seance } from './useSeance';

interface SeanceConnue {
  readonly connue: Seance;
  /** False while what shows does not know her last answer yet: it must take no touch. */
  readonly aJour: boolean;
}

/** For what stays drawn: what is hidden has no use for what changes, and a touch is answered first. */
export function useSeanceConnue(seance: Seance, montree: boolean): SeanceConnue {
  const [derniere, setDerniere] = useState(seance);
  if (montree && derniere !== seance) setDerniere(seance);
  const connue = useDeferredValue(derniere);
  return { connue, aJour: connue === derniere };
}
