import { useDeferredValue } from 'react';
import { View } from 'react-native';
import { Bouton } from '../../design/kit/Bouton';
import { Couche } from '../../design/kit/Couche';
import { DeHautEnBas } from '../../design/kit/DeHautEnBas';
import { CadreEntretien } from './CadreEntretien';
import { ReponseCorrigeable } from './ReponseCorrigeable';
import { reponsesLues } from './reponsesLues';
import type { Seance } from './useSeance';

export interface VueReponsesProps {
  readonly seance: Seance;
  /** False while she corrects one of them on the whole screen: she comes back to where she was. */
  readonly montree: boolean;
}

/** All her answers, open, each a touch away from its question. */
export function VueReponses({ seance, montree }: VueReponsesProps) {
  // There may be a hundred: the sheet in which she corrects one closes first.
  const relue = useDeferredValue(seance);
  return (
    <Couche montree={montree}>
      <CadreEntretien
        seance={seance}
        position={seance.ou.posees.length}
        sousTitre="Tes réponses"
        fil={<Reponses seance={relue} />}
        barre={
          <Bouton
            titre={seance.ou.aCompleter ? 'Continuer à raconter' : "C'est bien ça"}
            onPress={seance.finirRelecture}
          />
        }
      />
    </Couche>
  );
}

function Reponses({ seance }: Pick<VueReponsesProps, 'seance'>) {
  const lues = [...reponsesLues(seance), ...reponsesLues({ ...seance, ou: seance.ailleurs() })];
  return (
    <View>
      <DeHautEnBas pas={10}>
        {lues.map((lue) => (
          <ReponseCorrigeable key={lue.posee.question.id} seance={seance} {...lue} />
        ))}
      </DeHautEnBas>
    </View>
  );
}
