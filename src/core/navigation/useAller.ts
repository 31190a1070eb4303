import { useRouter, type Href } from 'expo-router';
import { ensuite } from '../../platform/ensuite';
import { ROUTES } from '../routes';
import { useLieu } from './useLieu';

const DANS_LES_ONGLETS = /^\/($|\(onglets\)|(financements|alertes|moi)(\/|$))/;
const ACCUEIL: readonly string[] = ['/', ROUTES.accueil];

/**
 * Goes to a screen of the app, above all to one inside the tabs. From a full screen every other way
 * there lays a second set of tabs over the first, and "back" seems dead.
 */
export function useAller(): (chemin: Href & string) => void {
  const router = useRouter();
  const lireLieu = useLieu();
  return (chemin) => {
    const dansLesOnglets = DANS_LES_ONGLETS.test(chemin);
    // The first screen of a tab stands under the others, also when they are opened first.
    const naviguer = () => router.navigate(chemin, { withAnchor: dansLesOnglets });
    if (!dansLesOnglets || lireLieu()[0] === '(onglets)') return naviguer();
    router.dismissTo(ROUTES.accueil);
    if (!ACCUEIL.includes(chemin)) ensuite(naviguer);
  };
}
