import { useEffect, useEffectEvent, useState } from 'react';
import type { CiblePiece, Piece, ResultatLecture } from '../../core/documents/piece';
import { useDossierDuMoment } from '../../core/projects/useDossier';
import { ErreurLecture } from '../../core/server/erreurLecture';
import type { NatureLecture } from '../../engine/papers/champsLecture';
import { MESSAGE_REFUS } from '../erreurPiece';
import { usePieces } from '../usePieces';
import type { ImageLecture } from '../valeurPieces';
import { useTache } from '../useTache';
import { etapeApresErreur, lirePhoto, type Etape } from './etapes';
import { decisionAvertissement } from './lecture';

export type Lecture = ReturnType<typeof useLecture>;

/** One reading of a photo: where it stands, and what she can do there. */
export function useLecture(piece: Piece, nature: NatureLecture) {
  const { consentirLecture, enregistrerLecture, imagePourLecture, imageRecadree } = usePieces(
    (p) => ({
      consentirLecture: p.consentirLecture,
      enregistrerLecture: p.enregistrerLecture,
      imagePourLecture: p.imagePourLecture,
      imageRecadree: p.imageRecadree,
    }),
  );
  const lireDossier = useDossierDuMoment();
  const { occupe, message, faire } = useTache();
  const [recadree, setRecadree] = useState<ImageLecture | null>(null);
  const [etape, setEtape] = useState<Etape>(() => ({
    nom: decisionAvertissement(piece) === 'deja_accepte' ? 'envoi' : 'avertissement',
  }));

  const envoi = useEffectEvent((signal: AbortSignal) =>
    lirePhoto(
      {
        apiUrl: lireDossier().reglages.apiUrl,
        nature,
        recadree,
        preparer: (reduite) => imagePourLecture(piece.id, reduite),
      },
      signal,
    ),
  );
  // Whatever ends this step ends the request: she cancels it, or closes the card.
  useEffect(() => {
    if (etape.nom !== 'envoi') return;
    const arret = new AbortController();
    void envoi(arret.signal).then((suite) => {
      if (!arret.signal.aborted) setEtape(suite);
    });
    return () => arret.abort();
  }, [etape]);

  const envoyer = () => setEtape({ nom: 'envoi' });

  return {
    etape,
    occupe,
    message,
    recadree,
    envoyer,
    annuler: () => setEtape(etapeApresErreur(new ErreurLecture('annule'))),
    /** She agrees that what is shown goes out. Only the stored photo keeps her word. */
    accepter: () =>
      faire(async () => {
        if (!recadree && !(await consentirLecture(piece.id))) {
          return 'Ton choix n’a pas pu être gardé. Réessaie.';
        }
        envoyer();
        return '';
      }),
    /** She sees the part before it goes, and decides there. */
    recadrer: (origine: 'appareil_photo' | 'galerie') =>
      faire(async () => {
        setEtape({ nom: 'avertissement' });
        const prise = await imageRecadree(origine);
        if (!prise.ok) return MESSAGE_REFUS[prise.raison];
        setRecadree(prise.image);
        return '';
      }),
    oublierRecadree: () => setRecadree(null),
    /** Keeps what she has confirmed with the photo; only then may answers follow. */
    confirmer: (
      lecture: ResultatLecture,
      info: string,
      cible: CiblePiece | null = null,
      repondre = () => {},
    ) =>
      faire(async () => {
        if (!(await enregistrerLecture(piece.id, lecture, cible))) {
          return 'Ça n’a pas pu être gardé. Réessaie.';
        }
        repondre();
        setEtape({ nom: 'termine', info });
        return '';
      }),
  };
}
