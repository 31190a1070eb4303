import { PliReponses } from '../conversation/PliReponses';
import { ReponseCorrigeable } from './ReponseCorrigeable';
import { reponsesLues } from './reponsesLues';
import type { Seance } from './useSeance';

export interface ReponsesPrecedentesProps {
  readonly seance: Seance;
  /** The answers of the questions before this one; of all of them for -1. */
  readonly avant: number;
}

/** Her earlier answers, folded, each with the way to correct it. */
export function ReponsesPrecedentes({ seance, avant }: ReponsesPrecedentesProps) {
  const lues = reponsesLues(seance, avant);
  return (
    <PliReponses key={avant} nombre={lues.length}>
      {() =>
        lues.map((lue) => (
          <ReponseCorrigeable key={lue.posee.question.id} seance={seance} {...lue} />
        ))
      }
    </PliReponses>
  );
}
