import { NoteDoc } from '../../design/blocs/NoteDoc';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import type { EvaluationCinqC } from '../../engine/finances/cinqC';
import type { EcrireMontant } from '../../print/tableau';
import { Lignes } from './Lignes';
import { lignesCapacite, lignesCriteres } from './lignesCinqC';

export interface LesCinqCProps {
  readonly cinqC: EvaluationCinqC;
  readonly ecrire: EcrireMontant;
}

export function LesCinqC({ cinqC, ecrire }: LesCinqCProps) {
  const { capacite, recevable, fondeSurEstimation } = cinqC;
  return (
    <SectionDoc titre="Les 5 C du crédit">
      <Lignes lignes={lignesCriteres(cinqC)} />
      <Lignes lignes={lignesCapacite(capacite, ecrire)} />
      {recevable && fondeSurEstimation && capacite.verdict !== 'non_supportable' && (
        <NoteDoc>Dossier recevable, mais fondé sur une estimation de ton bénéfice.</NoteDoc>
      )}
    </SectionDoc>
  );
}
