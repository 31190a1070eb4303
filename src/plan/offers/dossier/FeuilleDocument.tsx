import { TitreFeuille } from '../../../design/blocs/TitreFeuille';
import { FeuilleBas } from '../../../design/kit/FeuilleBas';
import { natureExigee } from '../../../documents/natureDeQuestion';
import { cibleExigee, type QuestionPhoto } from '../../../documents/questionsPhoto';
import { SaisiePiece } from '../../../documents/SaisiePiece';
import type { DocumentDemande } from './EtapeDocuments';

export interface FeuilleDocumentProps {
  readonly visible: boolean;
  /** Stays while the sheet slides away. */
  readonly document: DocumentDemande;
  /** That it may answer, now or at a higher level. */
  readonly questions: readonly QuestionPhoto[];
  readonly onFermer: () => void;
}

/**
 * Takes one of the papers asked for. It stands apart from their step, which folds as soon as the last of
 * them is there: a photo that she has not kept yet would go with it.
 */
export function FeuilleDocument({ visible, document, questions, onFermer }: FeuilleDocumentProps) {
  return (
    <FeuilleBas
      visible={visible}
      onFermer={onFermer}
      libelleFermer="Fermer"
      accessibilityLabel={document.document}
    >
      <TitreFeuille texte={document.document} />
      <SaisiePiece
        nature={natureExigee(document.id)}
        pieceExigeeId={document.id}
        cible={cibleExigee(document.id, questions)}
        onGardee={onFermer}
      />
    </FeuilleBas>
  );
}
