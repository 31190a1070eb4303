import { useState } from 'react';
import { TitreFeuille } from '../../../design/blocs/TitreFeuille';
import * as Icones from '../../../design/icones/icones';
import { FeuilleBas } from '../../../design/kit/FeuilleBas';
import { GroupeLignes } from '../../../design/kit/GroupeLignes';
import { useGrandTexte } from '../../../design/kit/useGrandTexte';
import { natureExigee } from '../../../documents/natureDeQuestion';
import { SaisiePiece } from '../../../documents/SaisiePiece';
import type { DossierPme } from '../../../engine/plan/dossierOffre';
import { LigneBadge } from './LigneBadge';

type PieceDemandee = DossierPme['pieces'][number];

/** The papers that the lender asks for. A touch on one that is not there yet takes it. */
export function EtapeDocuments({ pieces }: Pick<DossierPme, 'pieces'>) {
  const [demandee, setDemandee] = useState<PieceDemandee | null>(null);
  const [ouverte, setOuverte] = useState(false);
  const fermer = () => setOuverte(false);
  return (
    <>
      <GroupeLignes>
        {pieces.map((piece) => (
          <LigneDocument
            key={piece.id}
            piece={piece}
            onJoindre={() => {
              setDemandee(piece);
              setOuverte(true);
            }}
          />
        ))}
      </GroupeLignes>
      {/* It keeps its content while it slides away. */}
      {demandee && (
        <FeuilleBas
          visible={ouverte}
          onFermer={fermer}
          libelleFermer="Fermer"
          accessibilityLabel={demandee.document}
        >
          <TitreFeuille texte={demandee.document} />
          <SaisiePiece
            nature={natureExigee(demandee.id)}
            pieceExigeeId={demandee.id}
            onGardee={fermer}
          />
        </FeuilleBas>
      )}
    </>
  );
}

interface LigneDocumentProps {
  readonly piece: PieceDemandee;
  readonly onJoindre: () => void;
}

function LigneDocument({ piece, onJoindre }: LigneDocumentProps) {
  const { document, obligatoire, fournie, piecesIds } = piece;
  // Large letters need its room.
  const icone = useGrandTexte() ? undefined : Icones.Document;
  if (fournie) {
    const nombre = piecesIds.length;
    return (
      <LigneBadge
        icone={icone}
        texte={document}
        aide={`${nombre} jointe${nombre > 1 ? 's' : ''}`}
        badge={{ texte: 'Jointe', icone: Icones.Coche }}
      />
    );
  }
  return (
    <LigneBadge
      icone={icone}
      texte={document}
      aide={obligatoire ? undefined : '(si tu l’as)'}
      badge={{ texte: 'Pas encore jointe', ton: 'neutre' }}
      onPress={onJoindre}
    />
  );
}
