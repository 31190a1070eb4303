import { useAller } from '../../core/navigation/useAller';
import { useDossier } from '../../core/projects/FournisseurDossier';
import type { ResumeProjet } from '../../core/projects/projets';
import { ROUTES } from '../../core/routes';

/** Where the home screen leads. */
export function useChemins() {
  const aller = useAller();
  const { ouvrirProjet, nouveauProjet } = useDossier((d) => ({
    ouvrirProjet: d.ouvrirProjet,
    nouveauProjet: d.nouveauProjet,
  }));

  /** The next screen works on the open project, and says itself when this one could not be opened. */
  const avec = async ({ id }: ResumeProjet, chemin: string) => {
    await ouvrirProjet(id);
    aller(chemin);
  };

  return {
    reprendre: (projet: ResumeProjet) =>
      avec(projet, projet.etat === 'plan_pret' ? ROUTES.document : ROUTES.entretien),
    monter: (projet: ResumeProjet) => avec(projet, `${ROUTES.niveau}?etape=monter`),
    voirPieces: (projet: ResumeProjet) => avec(projet, ROUTES.pieces),
    voirFinancements: (projet: ResumeProjet) => avec(projet, ROUTES.financements),
    raconterUnAutre() {
      nouveauProjet();
      aller(ROUTES.metier);
    },
    verifierVocal: (question: string) =>
      aller(`${ROUTES.entretien}?question=${encodeURIComponent(question)}`),
  };
}
