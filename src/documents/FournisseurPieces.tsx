/*
 * Gives the components below it the documents object, built from the project store and the
 * classeur, and starts it on mount.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { classeur } from '../core/documents/classeur';
import { uneFois } from '../core/partage';
import { useMagasinDossier } from '../core/projects/useDossier';
import { creerPieces } from './creerPieces';
import { Contexte } from './usePieces';

const lesPieces = uneFois(creerPieces);

/** Stands inside the project store's provider: the documents follow the open project. */
export function FournisseurPieces({ children }: { readonly children: ReactNode }) {
  const dossier = useMagasinDossier();
  // The initialiser runs at the first drawing only, so the same object lasts as long as this
  // mount.
  const [pieces] = useState(() => lesPieces(dossier, classeur));
  useEffect(() => pieces.demarrer(), [pieces]);
  return <Contexte value={pieces}>{children}</Contexte>;
}
