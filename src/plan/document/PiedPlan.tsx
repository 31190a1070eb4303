/*
 * Forms the foot of the plan screen: warnings first, then progress, then the share bar. A
 * recording still waiting blocks both buttons and offers a way to it, while work under way shows a
 * loading state and a line of help.
 */
import { Aide } from '../../design/blocs/Aide';
import { Avis } from '../../design/blocs/Avis';
import { BarreAction } from '../../design/blocs/BarreAction';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { direProgres, type Progres } from '../partage/useRedaction';

export interface PiedPlanProps {
  readonly occupe: boolean;
  /** Writing takes minutes on a poor network. */
  readonly progres: Progres | null;
  /** Why the last share failed. */
  readonly echec?: string;
  /**
   * Called by the main button and by the download icon alike: both start the same path.
   */
  readonly onPartager: () => void;
  /** Given while a recording waits for its text: the plan cannot leave without it. */
  readonly onVoirVocaux?: () => void;
}

export function PiedPlan({ occupe, progres, echec, onPartager, onVoirVocaux }: PiedPlanProps) {
  // The presence of the callback is itself the signal, so passing one when nothing is waiting
  // would block sharing. A caller must pass undefined, not an empty function.
  const bloque = onVoirVocaux !== undefined;
  return (
    <>
      {bloque && (
        <>
          <Avis texte="Un vocal n’est pas encore écrit : vérifie-le d’abord." />
          <Bouton titre="Voir mes vocaux" variante="secondaire" onPress={onVoirVocaux} />
        </>
      )}
      <Avis texte={echec} />
      {occupe && <Aide texte={progres ? direProgres(progres) : 'On prépare ton PDF…'} />}
      <BarreAction
        nue
        libelle="Partager en PDF"
        icone={Icones.Partager}
        chargement={occupe}
        desactive={bloque}
        onPress={onPartager}
        secondaire={{
          icone: Icones.Telecharger,
          accessibilityLabel: 'Télécharger le PDF',
          onPress: onPartager,
          desactive: bloque || occupe,
        }}
      />
    </>
  );
}
