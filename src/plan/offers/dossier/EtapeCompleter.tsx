import { View } from 'react-native';
import { Encart } from '../../../design/blocs/Encart';
import { NoteDoc } from '../../../design/blocs/NoteDoc';
import { Bouton } from '../../../design/kit/Bouton';
import type { AlerteCoherence } from '../../../engine/interview/alertes';

export interface EtapeCompleterProps {
  readonly alertes: readonly AlerteCoherence[];
  readonly questionsRestantes: number;
  readonly onRevoir: (question: string) => void;
  readonly onCompleter: () => void;
}

export function EtapeCompleter({
  alertes,
  questionsRestantes,
  onRevoir,
  onCompleter,
}: EtapeCompleterProps) {
  if (alertes.length === 0 && questionsRestantes === 0) return <NoteDoc>Rien ne manque.</NoteDoc>;
  return (
    <>
      {alertes.map(({ regle, message }) => {
        const [question] = regle.questions_concernees;
        return (
          <View key={regle.id}>
            <Encart texte={message} />
            {question !== undefined && (
              <Bouton
                titre="Revoir ma réponse"
                variante="discret"
                onPress={() => onRevoir(question)}
              />
            )}
          </View>
        );
      })}
      {questionsRestantes > 0 && (
        <Bouton
          titre={`Compléter mon dossier (${questionsRestantes} questions)`}
          variante="secondaire"
          onPress={onCompleter}
        />
      )}
    </>
  );
}
