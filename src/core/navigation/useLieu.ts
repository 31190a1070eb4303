import { useNavigationContainerRef } from 'expo-router';

interface Pile {
  readonly index?: number;
  readonly routes: readonly { readonly name: string; readonly state?: Pile }[];
}

/**
 * Reads, when asked, where she is: the names of the routes around the screen in front, from the outside in.
 * A component that followed them would be drawn again at each move, also under another screen.
 */
export function useLieu(): () => readonly string[] {
  const conteneur = useNavigationContainerRef();
  return () => {
    const noms: string[] = [];
    let pile: Pile | undefined = conteneur.getRootState();
    while (pile) {
      const devant: Pile['routes'][number] | undefined = pile.routes[pile.index ?? 0];
      if (devant) noms.push(devant.name);
      pile = devant?.state;
    }
    // The router holds the whole app in a route of its own.
    return noms.slice(1);
  };
}
