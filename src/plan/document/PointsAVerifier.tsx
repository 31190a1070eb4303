import { LigneDoc } from '../../design/blocs/LigneDoc';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import * as Icones from '../../design/icones/icones';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { useGrandTexte } from '../../design/kit/useGrandTexte';
import type { AlerteCoherence } from '../../engine/interview/alertes';

export interface PointsAVerifierProps {
  readonly alertes: readonly AlerteCoherence[];
  readonly onRevoir: (question: string) => void;
  /** Where her real accounts are brought up to date, if the plan stands on them. */
  readonly versComptes?: () => void;
}

/** Answers that do not fit each other. Mere advice stays in the interview. */
export function PointsAVerifier({ alertes, onRevoir, versComptes }: PointsAVerifierProps) {
  const grandTexte = useGrandTexte();
  const listees = alertes.filter(({ regle }) => regle.niveau !== 'conseil');
  if (listees.length === 0) return null;
  return (
    <SectionDoc titre={`Points à vérifier (${listees.length})`}>
      <GroupeLignes>
        {listees.map(({ regle, message }) => {
          const [question] = regle.questions_concernees;
          const aide = question === undefined ? 'Mettre à jour mes chiffres' : 'Revoir ma réponse';
          const onPress = question === undefined ? versComptes : () => onRevoir(question);
          return (
            <LigneDoc
              key={regle.id}
              grandePuce
              // Beside it, large letters would cut an amount in two.
              icone={grandTexte ? undefined : Icones.TriangleAlerte}
              texte={message}
              {...(onPress && { aide, accessibilityLabel: `${message} ${aide}`, onPress })}
            />
          );
        })}
      </GroupeLignes>
    </SectionDoc>
  );
}
