import { useState } from 'react';

/** Does one thing at a time: what is asked meanwhile is not done. */
export function useTache(onTravail?: (enCours: boolean) => void) {
  const [occupe, setOccupe] = useState(false);
  const [message, setMessage] = useState('');

  /** `tache` gives what she has to be told, if anything. */
  async function faire(tache: () => Promise<string>): Promise<void> {
    if (occupe) return;
    setOccupe(true);
    onTravail?.(true);
    setMessage('');
    setMessage(await tache());
    setOccupe(false);
    onTravail?.(false);
  }

  return { occupe, message, faire };
}
