import { View } from 'react-native';
import { Bouton } from '../../design/kit/Bouton';
import { Couche } from '../../design/kit/Couche';
import { DeHautEnBas } from '../../design/kit/DeHautEnBas';
import { CadreEntretien } from './CadreEntretien';
import { ReponseCorrigeable } from './ReponseCorrigeable';
import { reponsesLues } from './reponsesLues';
import type { Seance } from './useSeance';
import { useSeanceConnue } from './useSeanceConnue';

export interface VueReponsesProps {
  readonly seance: Seance;
  /** False while she corrects one of them on the whole screen: she comes back to where she was. */
  readonly montree: boolean;
}

/** All her answers, open, each a touch away from its question. */
export function VueReponses({ seance, montree }: VueReponsesProps) {
  const { connue, aJour } = useSeanceConnue(seance, montree);
  return (
    <Couche montree={montree} active={aJour}>
      <CadreEntretien
        seance={connue}
        position={connue.ou.posees.length}
        sousTitre="Tes réponses"
        fil={<Reponses seance={connue} />}
        barre={
          <Bouton
            titre={connue.ou.prochaine ? 'Continuer à raconter' : "C'est bien ça"}
            onPress={connue.finirRelecture}
          />
        }
      />
    </Couche>
  );
}

function Reponses({ seance }: Pick<VueReponsesProps, 'seance'>) {
  return (
    <View>
      <DeHautEnBas pas={10}>
        {reponsesLues(seance).map((lue) => (
          <ReponseCorrigeable key={lue.posee.question.id} seance={seance} {...lue} />
        ))}
      </DeHautEnBas>
    </View>
  );
}
