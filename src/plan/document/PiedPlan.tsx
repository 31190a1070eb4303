import { BarreAction } from '../../design/blocs/BarreAction';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';

export interface PiedPlanProps {
  readonly occupe: boolean;
  /** Why the last share failed. */
  readonly echec?: string;
  readonly onPartager: () => void;
  /** Given while a recording waits for its text: the plan cannot leave without it. */
  readonly onVoirVocaux?: () => void;
}

export function PiedPlan({ occupe, echec, onPartager, onVoirVocaux }: PiedPlanProps) {
  const styles = useStyles(fabrique);
  const bloque = onVoirVocaux !== undefined;
  const partager = bloque ? () => {} : onPartager;
  return (
    <>
      {bloque && (
        <>
          <Texte style={styles.attention}>
            Un vocal n’est pas encore écrit : vérifie-le d’abord.
          </Texte>
          <Bouton titre="Voir mes vocaux" variante="secondaire" onPress={onVoirVocaux} />
        </>
      )}
      {!!echec && (
        <Texte role="alert" style={styles.attention}>
          {echec}
        </Texte>
      )}
      <BarreAction
        nue
        libelle="Partager en PDF"
        icone={Icones.Partager}
        chargement={occupe}
        desactive={bloque}
        onPress={partager}
        secondaire={{
          icone: Icones.Telecharger,
          accessibilityLabel: 'Télécharger le PDF',
          onPress: partager,
        }}
      />
    </>
  );
}

const fabrique = fabriqueStyles(({ c, texte }) => ({
  attention: { ...texte.corpsS, color: c.warn },
}));
