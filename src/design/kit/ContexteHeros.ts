import { createContext, use } from 'react';

/**
 * True for what is drawn on a hero block, which then takes colours for a dark-green ground. It goes
 * through a sheet too: whatever lies on a light surface again sets it back to false around itself.
 */
export const ContexteHeros = createContext(false);

export function useSurHeros(): boolean {
  return use(ContexteHeros);
}
