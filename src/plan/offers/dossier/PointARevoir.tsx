import { View } from 'react-native';
import { Encart } from '../../../design/blocs/Encart';
import { Bouton } from '../../../design/kit/Bouton';

export interface PointARevoirProps {
  readonly message: string;
  /** The one whose answer changes it; some things she cannot change. */
  readonly question?: string;
  readonly onRevoir: (question: string) => void;
}

/** What stands in the way of her demand, and the answer behind it. */
export function PointARevoir({ message, question, onRevoir }: PointARevoirProps) {
  return (
    <View>
      <Encart texte={message} />
      {question !== undefined && (
        <Bouton titre="Revoir ma réponse" variante="discret" onPress={() => onRevoir(question)} />
      )}
    </View>
  );
}
