/*
 * Lists the alerts on answers that do not agree, then a button to go on with the questions still
 * open. With neither, one reassuring note stands in for both.
 */
import { NoteDoc } from '../../../design/blocs/NoteDoc';
import { Bouton } from '../../../design/kit/Bouton';
import type { AlerteCoherence } from '../../../engine/interview/alertes';
import { PointARevoir } from './PointARevoir';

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
  // Both must be empty. With no alert and 3 questions left, the button alone shows, with 3 in its
  // title. An alert sends her to the first question that its rule concerns.
  if (alertes.length === 0 && questionsRestantes === 0) return <NoteDoc>Rien ne manque.</NoteDoc>;
  return (
    <>
      {alertes.map(({ regle, message }) => (
        <PointARevoir
          key={regle.id}
          message={message}
          question={regle.questions_concernees[0]}
          onRevoir={onRevoir}
        />
      ))}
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
