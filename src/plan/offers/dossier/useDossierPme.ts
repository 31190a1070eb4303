import { useMemo } from 'react';
import type { Piece } from '../../../core/documents/piece';
import { useDossier } from '../../../core/projects/useDossier';
import type { Projet } from '../../../core/projects/projets';
import { sansRepereVocal } from '../../../core/projects/vocaux';
import type { Modele } from '../../../data/schema';
import type { Offre } from '../../../data/schema-offre';
import { genererDossierOffre, type DossierPme } from '../../../engine/plan/dossierOffre';

/** Made again only for what it is made of: a rewritten text changes the project, and not its dossier. */
export function useDossierPme(
  { reponses, chiffresReels }: Projet,
  modele: Modele,
  offre: Offre,
  pieces: readonly Piece[],
): DossierPme {
  const { socle, params } = useDossier(({ socle, params }) => ({ socle, params }));
  return useMemo(
    () =>
      genererDossierOffre(
        modele,
        socle,
        offre,
        sansRepereVocal(reponses),
        params,
        // The lender reads it.
        'fr',
        pieces,
        chiffresReels,
      ),
    [modele, socle, offre, reponses, params, pieces, chiffresReels],
  );
}
