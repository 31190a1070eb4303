import * as Icones from '../../../design/icones/icones';
import { GroupeLignes } from '../../../design/kit/GroupeLignes';
import { useGrandTexte } from '../../../design/kit/useGrandTexte';
import { compte } from '../../../engine/formulas/format';
import type { DossierPme } from '../../../engine/plan/dossierOffre';
import { LigneBadge } from './LigneBadge';

export type DocumentDemande = DossierPme['pieces'][number];

export interface EtapeDocumentsProps {
  readonly pieces: readonly DocumentDemande[];
  /** She wants to show one that is not there yet. */
  readonly onJoindre: (document: DocumentDemande) => void;
  /** Where one that is there can be looked at, or taken away for a better one. */
  readonly versPieces: () => void;
}

/** The papers that the lender asks for. */
export function EtapeDocuments({ pieces, onJoindre, versPieces }: EtapeDocumentsProps) {
  // Large letters need its room.
  const icone = useGrandTexte() ? undefined : Icones.Document;
  return (
    <GroupeLignes>
      {pieces.map((piece) => {
        const { id, document, obligatoire, fournie, piecesIds } = piece;
        const nombre = piecesIds.length;
        return fournie ? (
          <LigneBadge
            key={id}
            icone={icone}
            texte={document}
            aide={compte(nombre, 'jointe')}
            badge={{ texte: 'Jointe', icone: Icones.Coche }}
            onPress={versPieces}
          />
        ) : (
          <LigneBadge
            key={id}
            icone={icone}
            texte={document}
            aide={obligatoire ? undefined : '(si tu l’as)'}
            badge={{ texte: 'Pas encore jointe', ton: 'neutre' }}
            onPress={() => onJoindre(piece)}
          />
        );
      })}
    </GroupeLignes>
  );
}
