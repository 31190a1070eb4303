/*
 * Turns a choice on the home screen into a navigation. The paths that concern a given project
 * share one helper, which opens the project first and moves on only if that worked. Starting a new
 * project and checking a voice answer navigate directly.
 */
import { useAller } from '../../core/navigation/useAller';
import { useDossier } from '../../core/projects/useDossier';
import type { ResumeProjet } from '../../core/projects/projets';
import { routeMonter, routeQuestion, ROUTES } from '../../core/routes';
import { informer } from '../../platform/dialogue';

/** Where the home screen leads. */
export function useChemins() {
  const aller = useAller();
  const { ouvrirProjet, nouveauProjet } = useDossier((d) => ({
    ouvrirProjet: d.ouvrirProjet,
    nouveauProjet: d.nouveauProjet,
  }));

  /** The next screen works on the open project: it would take her answers for another one. */
  const avec = async ({ id }: ResumeProjet, chemin: string) => {
    // The wait must come before aller, or the next screen would start on the project that was open
    // before. An outcome other than these two leaves her where she is, without a message.
    const issue = await ouvrirProjet(id);
    if (issue === 'ouvert') aller(chemin);
    if (issue === 'illisible') {
      await informer(
        'Ce projet ne s’ouvre pas',
        'Il reste gardé sur ton téléphone. Ferme l’appli, rouvre-la, puis touche-le encore.',
      );
    }
  };

  return {
    // A ready plan resumes at its document, any other state at the interview.
    reprendre: (projet: ResumeProjet) =>
      avec(projet, projet.etat === 'plan_pret' ? ROUTES.document : ROUTES.entretien),
    voirPlan: (projet: ResumeProjet) => avec(projet, ROUTES.document),
    monter: (projet: ResumeProjet) => avec(projet, routeMonter()),
    voirPieces: (projet: ResumeProjet) => avec(projet, ROUTES.pieces),
    voirFinancements: (projet: ResumeProjet) => avec(projet, ROUTES.financements),
    raconterUnAutre() {
      nouveauProjet();
      aller(ROUTES.metier);
    },
    verifierVocal: (question: string) => aller(routeQuestion(question)),
  };
}
