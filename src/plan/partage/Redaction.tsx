/*
 * Shows the button that starts the rewriting and, under it, the outcome of the last run. It keeps
 * no state of its own: `progres` sets both the title and the loading look of the button, and
 * `message` goes to `Avis` as it comes, undefined included.
 */
import { View } from 'react-native';
import { Avis } from '../../design/blocs/Avis';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { direProgres, type Progres } from './useRedaction';

export interface RedactionProps {
  /** Null while nothing is being written. */
  readonly progres: Progres | null;
  /** What became of the last run. */
  readonly message: string | undefined;
  readonly onAmeliorer: () => void;
}

/** Has the texts written better. */
export function Redaction({ progres, message, onAmeliorer }: RedactionProps) {
  const styles = useStyles(fabrique);
  return (
    <View style={styles.bloc}>
      <Bouton
        titre={progres ? direProgres(progres) : 'Bien rédiger avec l’IA'}
        icone={Icones.Crayon}
        variante="secondaire"
        chargement={progres !== null}
        onPress={onAmeliorer}
      />
      <Avis texte={message} />
    </View>
  );
}

const fabrique = fabriqueStyles(({ espace }) => ({ bloc: { gap: espace.s } }));
