import { useAller } from '../../../core/navigation/useAller';
import { useDossierDuMoment } from '../../../core/projects/FournisseurDossier';
import { routeMonter, routeQuestion, ROUTES } from '../../../core/routes';
import { etatNiveau } from '../../../engine/interview/etatNiveau';
import type { Niveau } from '../../../engine/interview/niveaux';
import { useViser } from '../useViser';

/** Where the dossier of an offer leads. */
export function useCheminsDossier(offre: string) {
  const aller = useAller();
  const lire = useDossierDuMoment();
  const viser = useViser();
  const revoir = (question: string) => aller(routeQuestion(question));
  return {
    revoir,
    monter: (niveau: Niveau) => aller(routeMonter(niveau)),
    /** The interview asks only for the offers that she wants, and this one may be open by its address. */
    completer() {
      viser(offre, true);
      aller(ROUTES.entretien);
    },
    /** With nothing left to ask the interview would come straight back: it opens on its last question. */
    revoirTout() {
      const { dossier, modele, socle, params, visees } = lire();
      if (!dossier || !modele) return;
      const { reponses, niveau } = dossier;
      const { metier, socle: base } = etatNiveau(modele, socle, reponses, params, niveau, visees);
      const derniere = base?.questions.at(-1)?.question ?? metier.questions.at(-1);
      if (metier.prochaine || base?.prochaine || !derniere) aller(ROUTES.entretien);
      else revoir(derniere.id);
    },
    renoncer() {
      viser(offre, false);
      aller(ROUTES.financements);
    },
  };
}
