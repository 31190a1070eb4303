import { Children, startTransition, useEffect, useState, type ReactNode } from 'react';

/**
 * Draws the blocks of a long column one after the other, so that the screen shows at once and can be
 * touched meanwhile.
 */
export function DeHautEnBas({ children }: { readonly children: ReactNode }) {
  const blocs = Children.toArray(children);
  const [dessines, setDessines] = useState(1);
  const reste = dessines < blocs.length;
  useEffect(() => {
    if (reste) startTransition(() => setDessines((avant) => avant + 1));
  }, [reste, dessines]);
  return blocs.slice(0, dessines);
}
