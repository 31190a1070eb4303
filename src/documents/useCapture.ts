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

interface Ajoutee {
  readonly piece: Piece;
  readonly projetId: string;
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
  const [pendante, setPendante] = useState<Ajoutee | null>(null);
  const { occupe, message, faire } = useTache(onTravail);
  const ouverte = useRef(false);
  /** The one that is not hers yet: it goes when the card closes. */
  const aEffacer = useRef<Ajoutee | null>(null);

  const effacer = ({ piece, projetId }: Ajoutee) => retirer(piece.id, projetId);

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
      remplace: pendante?.piece.id,
      estVoulu: () => ouverte.current,
    });
    if (!ajout.ok) return MESSAGE_REFUS[ajout.raison];
    const placeLibre = !pendante || (await effacer(pendante));
    const orpheline = orphelineApresAjout(ajout, ouverte.current && placeLibre);
    if (orpheline) {
      await retirer(orpheline.id, orpheline.projetId);
    } else {
      aEffacer.current = ajout;
      setPendante(ajout);
      if (directe) return garder(ajout);
    }
    return placeLibre ? '' : "L'ancienne pièce n'a pas pu être effacée. Réessaie.";
  }

  async function garder(ajoutee: Ajoutee): Promise<string> {
    aEffacer.current = null;
    const reponse = await Promise.resolve(ajoutee.piece).then(onGardee).catch(siPanne(false));
    if (reponse !== false) {
      gardee(ajoutee.piece.id);
      return '';
    }
    if (ouverte.current) aEffacer.current = ajoutee;
    else await effacer(ajoutee);
    return "Cette photo n'a pas pu être gardée. Réessaie.";
  }

  async function annuler(ajoutee: Ajoutee): Promise<string> {
    if (!(await effacer(ajoutee))) return "La photo n'a pas pu être effacée. Réessaie.";
    aEffacer.current = null;
    setPendante(null);
    return '';
  }

  return {
    pendante: pendante?.piece ?? null,
    occupe,
    message,
    prendre: (origine: OriginePiece) => faire(() => prendre(origine)),
    garder: () => pendante && faire(() => garder(pendante)),
    annuler: () => pendante && faire(() => annuler(pendante)),
  };
}
