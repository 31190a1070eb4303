/*
 * Opens a sheet on an earlier answer and saves the new one through the session. A copy of the
 * question outlives the session's own, and the return to that question waits until the sheet has
 * fully closed.
 */
import { Fragment, useState } from 'react';
import { TitreFeuille } from '../../design/blocs/TitreFeuille';
import { enColonne } from '../../design/kit/cadre';
import { FeuilleBas } from '../../design/kit/FeuilleBas';
import { intitule } from './affichage';
import { saisieDe } from './saisieDe';
import type { Seance } from './useSeance';

/** An earlier answer, changed without leaving the question that shows. */
export function FeuilleCorrection({ seance }: { readonly seance: Seance }) {
  const { correction, fermerCorrection, valider, revenirACelleCi } = seance;
  const [corrigee, setCorrigee] = useState(false);
  // It keeps its content while it slides away.
  const [posee, setPosee] = useState(correction);
  // Set while drawing, so React draws again with the new question at once; the comparison stops
  // this from looping.
  if (correction && correction !== posee) setPosee(correction);
  return (
    <FeuilleBas
      visible={correction !== null}
      onFermer={fermerCorrection}
      onFerme={() => {
        // Closing without a new answer leads nowhere, and the reset readies the next correction.
        if (corrigee) revenirACelleCi();
        setCorrigee(false);
      }}
      libelleFermer="Fermer"
      accessibilityLabel="Corriger ma réponse"
    >
      {posee && (
        <Fragment key={posee.question.id}>
          <TitreFeuille texte={intitule(seance, posee)} />
          {saisieDe(
            seance,
            posee,
            enColonne,
            (valeur) => {
              // The controls still show while the sheet slides away; a late touch must not save
              // again.
              if (!correction) return;
              valider(posee, valeur);
              setCorrigee(true);
            },
            true,
          )}
        </Fragment>
      )}
    </FeuilleBas>
  );
}
