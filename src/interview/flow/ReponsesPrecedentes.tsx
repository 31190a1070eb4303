import { estRepondue } from '../../engine/interview/entretien';
import { PliReponses } from '../conversation/PliReponses';
import { reponsesDuFil } from '../conversation/parties';
import { ReponseDonnee } from '../conversation/ReponseDonnee';
import { intitule, reponseDite } from './affichage';
import type { QuestionPosee } from './avancee';
import type { Seance } from './useSeance';

export interface ReponsesPrecedentesProps {
  readonly seance: Seance;
  /** The answers of the questions before this one; of all of them for -1. */
  readonly avant?: number;
}

/** Her earlier answers, folded, each with the way to correct it. */
export function ReponsesPrecedentes({ seance, avant }: ReponsesPrecedentesProps) {
  const { dossier, ou, position } = seance;
  const repondue = ({ question }: QuestionPosee) => estRepondue(dossier.reponses, question);
  const { recentes } = reponsesDuFil(ou.posees, avant ?? position, repondue, ou.posees.length);
  const lignes = recentes.flatMap((posee) => {
    const reponse = reponseDite(seance, posee);
    return reponse === null ? [] : [{ posee, reponse }];
  });
  return (
    <PliReponses key={avant ?? position} nombre={lignes.length}>
      {() =>
        lignes.map(({ posee, reponse }) => {
          const question = intitule(seance, posee);
          return (
            <ReponseDonnee
              key={posee.question.id}
              question={question}
              reponse={reponse}
              libelleCorriger={`Corriger : ${question}`}
              onCorriger={() => seance.corriger(posee.question.id)}
            />
          );
        })
      }
    </PliReponses>
  );
}
