/*
 * Builds the plan to show from the project, the model and the stores, and keeps it between
 * renders. The project is taken apart so that its other fields cannot trigger a new calculation.
 */
import { useMemo } from 'react';
import { useDossier } from '../../core/projects/useDossier';
import type { Projet } from '../../core/projects/projets';
import { sansRepereVocal } from '../../core/projects/vocaux';
import type { Modele } from '../../data/schema';
import { usePieces } from '../../documents/usePieces';
import type { Niveau } from '../../engine/interview/niveaux';
import { genererPlan, type Plan } from '../../engine/plan/plan';

/** Made again only for what it is made of: a rewritten text changes the project, and not its plan. */
export function usePlan({ reponses, chiffresReels }: Projet, modele: Modele, niveau: Niveau): Plan {
  // Taken out of their wrapper, since the memo compares each of them by identity.
  const { socle, params } = useDossier(({ socle, params }) => ({ socle, params }));
  const pieces = usePieces((p) => p.pieces);
  // Answers must be replaced, not changed in place, or the old plan would stay.
  return useMemo(
    () =>
      genererPlan({
        modele,
        socle,
        reponses: sansRepereVocal(reponses),
        params,
        niveau,
        chiffresReels,
        pieces,
      }),
    [modele, socle, reponses, params, niveau, chiffresReels, pieces],
  );
}
