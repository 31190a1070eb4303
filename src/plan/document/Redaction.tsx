import { View } from 'react-native';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import type { MessagePlan } from './usePartagePlan';
import type { Progres } from '../partage/useRedaction';

export interface RedactionProps {
  readonly progres: Progres | null;
  readonly message: MessagePlan | null;
  readonly onAmeliorer: () => void;
}

export function Redaction({ progres, message, onAmeliorer }: RedactionProps) {
  const styles = useStyles(fabrique);
  return (
    <View style={styles.bloc}>
      <Bouton
        titre={progres ? `L'IA écrit… ${progres.fait}/${progres.total}` : 'Bien rédiger avec l’IA'}
        icone={Icones.Crayon}
        variante="secondaire"
        chargement={progres !== null}
        onPress={onAmeliorer}
      />
      {message && !message.partage && (
        <Texte role="status" aria-live="polite" style={styles.message}>
          {message.texte}
        </Texte>
      )}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  bloc: { gap: espace.s },
  message: { ...texte.corpsS, color: c.warn },
}));
