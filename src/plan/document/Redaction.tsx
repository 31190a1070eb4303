/*
 * Offers to have the plan written by AI and reports how that goes. The button shows a count while
 * writing runs, and a message appears under it afterwards.
 */
import { View } from 'react-native';
import { Avis } from '../../design/blocs/Avis';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import type { MessagePlan } from './usePartagePlan';
import type { Progres } from '../partage/useRedaction';

export interface RedactionProps {
  /**
   * Null when nothing is being written. A count such as 0/5 is still an object, so the button
   * shows as loading from the very start.
   */
  readonly progres: Progres | null;
  /**
   * Messages flagged `partage` are held back here because the footer shows them.
   */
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
      <Avis texte={message?.partage ? undefined : message?.texte} />
    </View>
  );
}

const fabrique = fabriqueStyles(({ espace }) => ({ bloc: { gap: espace.s } }));
