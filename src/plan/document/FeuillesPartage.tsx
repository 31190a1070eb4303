/*
 * Mounts the two sheets a share can pass through: the choice between having the parts written
 * first and leaving them as they are, then the sending of the document. Both stay in the tree, and
 * `partage.feuille` decides which one is visible. They close through the same `fermerFeuille`.
 */
import { piecesAEnvoyer, resumeEnvoi } from '../../core/documents/nommage';
import { usePieces } from '../../documents/usePieces';
import { FeuilleEnvoi } from '../partage/FeuilleEnvoi';
import { FeuilleRediger } from './FeuilleRediger';
import type { usePartagePlan } from './usePartagePlan';

/** What is asked before the plan leaves. */
export function FeuillesPartage({
  partage,
}: {
  /**
   * Received from the screen rather than made here, so that the sheets and the footer's share
   * button work on one instance.
   */
  readonly partage: ReturnType<typeof usePartagePlan>;
}) {
  const { pieces, emplacement } = usePieces(({ pieces, emplacement }) => ({ pieces, emplacement }));
  return (
    <>
      <FeuilleRediger
        visible={partage.feuille === 'rediger'}
        onFermer={partage.fermerFeuille}
        parties={partage.parties}
        onRediger={partage.redigerPuisPartager}
        onTelQuel={partage.partagerTelQuel}
      />
      <FeuilleEnvoi
        visible={partage.feuille === 'envoyer'}
        onFermer={partage.fermerFeuille}
        resume={resumeEnvoi(piecesAEnvoyer(pieces, false))}
        avecIdentite={false}
        emplacement={emplacement}
        onChoix={partage.envoyerDocument}
      />
    </>
  );
}
