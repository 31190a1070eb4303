import { useEffect, useState, type ReactNode } from 'react';
import { classeur } from '../core/documents/classeur';
import { useMagasinDossier } from '../core/projects/FournisseurDossier';
import { creerPieces } from './creerPieces';
import { Contexte } from './usePieces';

/** Stands inside the project store's provider: the documents follow the open project. */
export function FournisseurPieces({ children }: { readonly children: ReactNode }) {
  const dossier = useMagasinDossier();
  const [pieces] = useState(() => creerPieces(dossier, classeur));
  useEffect(() => pieces.demarrer(), [pieces]);
  return <Contexte value={pieces}>{children}</Contexte>;
}
