import { Children, startTransition, useEffect, useState, type ReactNode } from 'react';

export interface DeHautEnBasProps {
  readonly children: ReactNode;
  /** How many blocks come at a time: small ones come sooner together. */
  readonly pas?: number;
}

/**
 * Draws the blocks of a long column one after the other, so that the screen shows at once and can be
 * touched meanwhile.
 */
export function DeHautEnBas({ children, pas = 1 }: DeHautEnBasProps) {
  const blocs = Children.toArray(children);
  const [dessines, setDessines] = useState(pas);
  const reste = dessines < blocs.length;
  useEffect(() => {
    if (reste) startTransition(() => setDessines((avant) => avant + pas));
  }, [reste, dessines, pas]);
  return blocs.slice(0, dessines);
}
