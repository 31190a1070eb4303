/*
 * Draws the foot of the dossier screen: notices first, then one button that shares the PDF. The
 * sharing state alone decides the failure notice, the reminder about her documents and the
 * button's loading look. While the PDF is being made, its own line replaces the progress of the
 * writing, so the two never show together. It keeps no state and hands the press to its caller.
 */
import { Aide } from '../../../design/blocs/Aide';
import { Avis } from '../../../design/blocs/Avis';
import * as Icones from '../../../design/icones/icones';
import { Bouton } from '../../../design/kit/Bouton';
import { direProgres, type Progres } from '../../partage/useRedaction';
import type { EtatPartage } from './usePartageDossier';

export interface PiedDossierProps {
  /** A recording waits for its text: the dossier would leave with a hole. */
  readonly bloque: boolean;
  readonly partage: EtatPartage;
  /** Of the writing, which takes minutes on a poor network. */
  readonly progres: Progres | null;
  readonly onPartager: () => void;
}

export function PiedDossier({ bloque, partage, progres, onPartager }: PiedDossierProps) {
  // Sharing under way only makes the button load; what disables it is `bloque`.
  const occupe = partage === 'en_cours';
  return (
    <>
      {bloque && <Avis texte="Un vocal n’est pas encore écrit : vérifie-le d’abord." />}
      {partage === 'echec' && <Avis texte="Le PDF n'a pas pu être créé. Réessaie." />}
      {partage === 'remis_seul' && (
        <Avis texte="Tes documents ne partent pas avec le PDF : apporte-les au partenaire." />
      )}
      {occupe && <Aide texte="On prépare ton PDF…" />}
      {progres && !occupe && <Aide texte={direProgres(progres)} />}
      <Bouton
        titre="Partager le dossier en PDF"
        icone={Icones.Partager}
        desactive={bloque}
        chargement={occupe}
        onPress={onPartager}
      />
    </>
  );
}
