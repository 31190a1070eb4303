/*
 * Builds the tracking from the session, project and document stores and offers it to the tree
 * through a context. Two effects feed it: one hands over the phone's state whenever part of it
 * changes, the other has the three stores call `suivre` and undoes this on unmount.
 */
import { randomUUID } from 'expo-crypto';
import { usePathname } from 'expo-router';
import { useEffect, useState, type ReactNode } from 'react';
import { useAuPremierPlan, useHorsLigne } from '../core/etatTelephone';
import { uneFois } from '../core/partage';
import { useMagasinDossier } from '../core/projects/useDossier';
import { useMagasinSession } from '../core/session/useSession';
import { useUneFeuilleOuverte } from '../design/kit/feuillesOuvertes';
import { useMagasinPieces } from '../documents/usePieces';
import * as client from './client';
import { creerSuivi } from './creerSuivi';
import { fabriquerPdfPlan } from './pdfPlan';
import { Contexte } from './useSuiviQv';

const leSuivi = uneFois(creerSuivi);

/** Stands inside the session's, the projects' and the documents' providers. */
export function FournisseurSuiviQv({ children }: { readonly children: ReactNode }) {
  const session = useMagasinSession();
  const dossier = useMagasinDossier();
  const documents = useMagasinPieces();
  const enLigne = !useHorsLigne();
  const actif = useAuPremierPlan();
  const chemin = usePathname();
  const feuilleOuverte = useUneFeuilleOuverte();
  // The function form keeps later renders from building the services again. `ecritures` is read
  // once here, while session and dossier are passed as functions and read when asked.
  const [suivi] = useState(() =>
    leSuivi({
      maintenant: Date.now,
      uuid: randomUUID,
      ecritures: dossier.lire().ecritures,
      client,
      fabriquerPdfPlan,
      session: session.lire,
      dossier: dossier.lire,
      // Null keeps "not loaded yet" apart from an empty list, which means no documents.
      pieces() {
        const { pret, pieces } = documents.lire();
        return pret ? pieces : null;
      },
    }),
  );

  useEffect(
    () => suivi.suivreTelephone({ enLigne, actif, chemin, feuilleOuverte }),
    [suivi, enLigne, actif, chemin, feuilleOuverte],
  );
  useEffect(() => {
    const arrets = [session, dossier, documents].map(({ abonner }) => abonner(suivi.suivre));
    // Takes in what the stores already hold, without waiting for their next change.
    suivi.suivre();
    return () => {
      for (const arreter of arrets) arreter();
      suivi.arreter();
    };
  }, [suivi, session, dossier, documents]);

  return <Contexte value={suivi}>{children}</Contexte>;
}
