import { useEffect, useState } from 'react';

const DELAI_MS = 10_000;

/** True once she has waited so long that she should be able to go on without the answer. */
export function useAttenteLongue(attend: boolean): boolean {
  const [longue, setLongue] = useState(false);
  useEffect(() => {
    if (!attend) return;
    const minuterie = setTimeout(() => setLongue(true), DELAI_MS);
    return () => {
      clearTimeout(minuterie);
      setLongue(false);
    };
  }, [attend]);
  return longue;
}
