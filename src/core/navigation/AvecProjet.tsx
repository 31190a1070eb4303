import { useIsFocused } from 'expo-router';
import { useEffect, type ReactNode } from 'react';
import type { Modele } from '../../data/schema';
import type { Programme } from '../../engine/interview/questionsProgramme';
import { useDossier } from '../projects/FournisseurDossier';
import type { Projet } from '../projects/projets';
import { useAller } from './useAller';

export interface ProjetOuvert {
  readonly dossier: Projet;
  readonly modele: Modele;
  readonly programme: Programme;
}

/**
 * The guard of every full screen that works on the open project. After a reload nothing is loaded yet:
 * it waits, and leads home only when there really is no project.
 */
export function AvecProjet({
  children,
}: {
  readonly children: (ouvert: ProjetOuvert) => ReactNode;
}) {
  const aller = useAller();
  const devant = useIsFocused();
  const { pret, dossier, modele, programme } = useDossier((d) => ({
    pret: d.pret,
    dossier: d.dossier,
    modele: d.modele,
    programme: d.programme,
  }));
  const ouvert = dossier && modele && programme && { dossier, modele, programme };
  const sansProjet = pret && !ouvert;
  useEffect(() => {
    if (sansProjet && devant) aller('/');
  }, [sansProjet, devant, aller]);
  return ouvert && children(ouvert);
}
