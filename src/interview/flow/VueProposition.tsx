/*
 * Hands the texts and wanted document kinds of a proposition to MontreNous, lends it the
 * interview's frame, and reports to the seance how it ended: false once a document is kept, true
 * when she puts it off.
 */
import { MontreNous } from '../../documents/MontreNous';
import { placeDe } from './avancee';
import { CadreEntretien } from './CadreEntretien';
import type { PropositionFil } from './remarques';
import type { Seance } from './useSeance';

export interface VuePropositionProps extends PropositionFil {
  readonly seance: Seance;
}

/** Invites her to show a document that backs what she has just told. */
export function VueProposition({ seance, prop, questionId }: VuePropositionProps) {
  // The variables go into the target with the question's id; sub-question and element stay null,
  // so the document is tied to the question as a whole.
  const { titre, texte, natures, variables } = prop;
  return (
    <MontreNous
      titre={titre}
      texte={texte}
      natures={natures}
      cible={{ questionId, sousQuestionId: null, element: null, variables }}
      onGardee={() => seance.finirProposition(false)}
      onPlusTard={() => seance.finirProposition(true)}
      cadre={(parties) => (
        <CadreEntretien
          seance={seance}
          position={placeDe(seance.ou, questionId)}
          sousTitre="Montre-nous"
          {...parties}
        />
      )}
    />
  );
}
