import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { OriginePiece, Piece } from '../core/documents/piece';
import { siPanne } from '../core/signaler';
import { MESSAGE_REFUS, orphelineApresAjout } from './erreurPiece';
import { usePieces } from './usePieces';
import { useTache } from './useTache';
import type { DemandeAjout } from './valeurPieces';

export interface DemandeCapture extends Pick<DemandeAjout, 'nature' | 'cible' | 'pieceExigeeId'> {
  /** She keeps it. `false`, or a failure: it could not be taken, and waits here again. */
  readonly onGardee: (piece: Piece) => unknown;
  /** Kept as soon as it is there: what stands around the card asks whether it is. */
  readonly directe?: boolean;
  /** It is at work, or has done. */
  readonly onTravail?: (enCours: boolean) => void;
}

/**
 * One document, stored at once and hers to keep: another one takes its place, and one that she has not
 * kept is gone when the card closes. It does one thing at a time.
 */
export function useCapture({ onGardee, directe = false, onTravail, ...demande }: DemandeCapture) {
  const { ajouter, gardee, retirer } = usePieces((p) => ({
    ajouter: p.ajouter,
    gardee: p.gardee,
    retirer: p.retirer,
  }));
  const [pendante, setPendante] = useState<Piece | null>(null);
  const { occupe, message, faire } = useTache(onTravail);
  const ouverte = useRef(false);
  /** The one that is not hers yet: it goes when the card closes. */
  const aEffacer = useRef<Piece | null>(null);

  const effacer = ({ id, projetId }: Pick<Piece, 'id' | 'projetId'>) => retirer(id, projetId);

  const fermer = useEffectEvent(() => {
    if (aEffacer.current) void effacer(aEffacer.current);
  });
  useEffect(() => {
    ouverte.current = true;
    return () => {
      ouverte.current = false;
      fermer();
    };
  }, []);

  async function prendre(origine: OriginePiece): Promise<string> {
    const ajout = await ajouter({
      ...demande,
      origine,
      remplace: pendante?.id,
      estVoulu: () => ouverte.current,
    });
    if (!ajout.ok) return MESSAGE_REFUS[ajout.raison];
    const placeLibre = !pendante || (await effacer(pendante));
    const orpheline = orphelineApresAjout(ajout, ouverte.current && placeLibre);
    if (orpheline) {
      await effacer(orpheline);
    } else {
      aEffacer.current = ajout.piece;
      setPendante(ajout.piece);
      if (directe) return garder(ajout.piece);
    }
    return placeLibre ? '' : "L'ancienne pièce n'a pas pu être effacée. Réessaie.";
  }

  async function garder(piece: Piece): Promise<string> {
    aEffacer.current = null;
    const reponse = await Promise.resolve(piece).then(onGardee).catch(siPanne(false));
    if (reponse !== false) {
      gardee(piece.id);
      return '';
    }
    if (ouverte.current) aEffacer.current = piece;
    else await effacer(piece);
    return "Cette photo n'a pas pu être gardée. Réessaie.";
  }

  async function annuler(piece: Piece): Promise<string> {
    if (!(await effacer(piece))) return "La photo n'a pas pu être effacée. Réessaie.";
    aEffacer.current = null;
    setPendante(null);
    return '';
  }

  return {
    pendante,
    occupe,
    message,
    prendre: (origine: OriginePiece) => faire(() => prendre(origine)),
    garder: () => pendante && faire(() => garder(pendante)),
    annuler: () => pendante && faire(() => annuler(pendante)),
  };
}
