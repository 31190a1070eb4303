/*
 * Shows the credit assessment of a plan: the rows for the criteria, the rows for repayment
 * capacity, then a caution and the block about the loan. The wording of the rows comes from
 * `lignesCinqC`, so this component decides order and the caution alone.
 */
import { NoteDoc } from '../../design/blocs/NoteDoc';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import type { EvaluationCinqC } from '../../engine/finances/cinqC';
import type { ConditionsPret } from '../../engine/finances/pret';
import type { Programme } from '../../engine/interview/questionsProgramme';
import type { EcrireMontant } from '../../print/tableau';
import { DireLePret } from '../DireLePret';
import { Lignes } from './Lignes';
import { lignesCapacite, lignesCriteres } from './lignesCinqC';

export interface LesCinqCProps {
  readonly cinqC: EvaluationCinqC;
  readonly pret: ConditionsPret;
  readonly programme: Programme;
  readonly ecrire: EcrireMontant;
  readonly onRevoir: (question: string) => void;
}

export function LesCinqC({ cinqC, pret, programme, ecrire, onRevoir }: LesCinqCProps) {
  // The caution needs three things at once: an admissible file, figures resting on an estimate,
  // and a capacity not judged `non_supportable`. Without the last test, a reassuring sentence
  // would stand right under a failed capacity.
  const { capacite, recevable, fondeSurEstimation } = cinqC;
  return (
    <SectionDoc titre="Les 5 C du crédit">
      <Lignes lignes={lignesCriteres(cinqC)} />
      <Lignes lignes={lignesCapacite(capacite, ecrire)} />
      {recevable && fondeSurEstimation && capacite.verdict !== 'non_supportable' && (
        <NoteDoc>Dossier recevable, mais fondé sur une estimation de ton bénéfice.</NoteDoc>
      )}
      <DireLePret pret={pret} programme={programme} onDire={onRevoir} />
    </SectionDoc>
  );
}
