import { useAller } from '../../../core/navigation/useAller';
import { ROUTE_REPONSES, routeMonter, routeQuestion, ROUTES } from '../../../core/routes';
import type { Niveau } from '../../../engine/interview/niveaux';
import { useViser } from '../useViser';

/** Where the dossier of an offer leads. */
export function useCheminsDossier(offre: string) {
  const aller = useAller();
  const viser = useViser();
  return {
    revoir: (question: string) => aller(routeQuestion(question)),
    monter: (niveau: Niveau) => aller(routeMonter(niveau)),
    /** The interview asks only for the offers that she wants, and this one may be open by its address. */
    completer() {
      viser(offre, true);
      aller(ROUTES.entretien);
    },
    voirPieces: () => aller(ROUTES.pieces),
    revoirTout: () => aller(ROUTE_REPONSES),
    renoncer() {
      viser(offre, false);
      aller(ROUTES.financements);
    },
  };
}
