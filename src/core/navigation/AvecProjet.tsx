import { useIsFocused } from 'expo-router';
import { useEffect, type ReactNode } from 'react';
import type { Modele } from '../../data/schema';
import type { Programme } from '../../engine/interview/questionsProgramme';
import { useDossier } from '../projects/useDossier';
import type { Projet } from '../projects/projets';
import { useAller } from './useAller';

export interface ProjetOuvert {
  readonly dossier: Projet;
  readonly modele: Modele;
  readonly programme: Programme;
}

export interface AvecProjetProps {
  readonly children: (ouvert: ProjetOuvert) => ReactNode;
  /** Where she goes without a project: home, unless the screen says otherwise. */
  readonly renvoi?: string;
}

/** The guard of every full screen that works on the open project. */
export function AvecProjet({ children, renvoi = '/' }: AvecProjetProps) {
  const { dossier, modele, programme } = useDossier((d) => ({
    dossier: d.dossier,
    modele: d.modele,
    programme: d.programme,
  }));
  const ouvert = dossier && modele && programme && { dossier, modele, programme };
  useRenvoi(!ouvert, renvoi);
  return ouvert && children(ouvert);
}

/** Leaves a screen that has nothing to show, once it is in front. */
export function useRenvoi(si: boolean, vers: string): void {
  const aller = useAller();
  const devant = useIsFocused();
  useEffect(() => {
    if (si && devant) aller(vers);
  }, [si, devant, vers, aller]);
}
