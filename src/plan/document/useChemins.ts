/*
 * Gives the plan's screen its ways out as ready-made functions. Most of them go through the shared
 * aller, while a change of level replaces the current route.
 */
import { useRouter } from 'expo-router';
import { useAller } from '../../core/navigation/useAller';
import { useDossierDuMoment } from '../../core/projects/useDossier';
import { ROUTE_REPONSES, routeMonter, routeQuestion, ROUTES } from '../../core/routes';
import type { Niveau } from '../../engine/interview/niveaux';

/** Where the plan leads. */
export function useChemins() {
  const aller = useAller();
  const router = useRouter();
  const lire = useDossierDuMoment();
  return {
    /** In its place: "back" must not lead to the level left. */
    voirNiveau: (niveau: Niveau) =>
      router.replace({ pathname: ROUTES.document, params: { niveau: String(niveau) } }),
    monter: (niveau: Niveau) => aller(routeMonter(niveau)),
    revoir: (question: string) => aller(routeQuestion(question)),
    revoirTout: () => aller(ROUTE_REPONSES),
    raconter: () => aller(ROUTES.entretien),
    importer: () => aller(ROUTES.importChiffres),
    // The store is read at the moment of the press, not at render, and the search for funding is
    // set on it before the screen changes.
    financer() {
      lire().chercherFinancement(true);
      aller(ROUTES.financements);
    },
  };
}
