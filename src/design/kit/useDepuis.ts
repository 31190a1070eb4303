import { useEffect, useState } from 'react';

/** True once something has been so for this long without a break. */
export function useDepuis(vrai: boolean, dureeMs: number): boolean {
  const [atteint, setAtteint] = useState(false);
  useEffect(() => {
    if (!vrai) return;
    const minuterie = setTimeout(() => setAtteint(true), dureeMs);
    return () => {
      clearTimeout(minuterie);
      setAtteint(false);
    };
  }, [vrai, dureeMs]);
  return atteint;
}
