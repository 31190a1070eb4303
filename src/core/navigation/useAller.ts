import { useRouter, useSegments, type Href } from 'expo-router';

const DANS_LES_ONGLETS = /^\/($|\(onglets\)|(financements|alertes|moi)(\/|$))/;

/**
 * Goes to a screen of the app, above all to one inside the tabs. From a full screen every other way
 * there lays a second set of tabs over the first, and "back" seems dead.
 */
export function useAller(): (chemin: Href & string) => void {
  const router = useRouter();
  const [groupe] = useSegments();
  return (chemin) => {
    const dansLesOnglets = DANS_LES_ONGLETS.test(chemin);
    if (dansLesOnglets && groupe !== '(onglets)') router.dismissTo(chemin);
    // The first screen of a tab stands under the others, also when they are opened first.
    else router.navigate(chemin, { withAnchor: dansLesOnglets });
  };
}
