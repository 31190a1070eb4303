/*
 * Settles which level of the open project's plan to show, from the route's parameter and the
 * project's own level, and hands it to `PlanAffiche`.
 */
import { useLocalSearchParams } from 'expo-router';
import { AvecProjet } from '../../core/navigation/AvecProjet';
import { niveauDuPlan } from '../../core/projects/projets';
import { niveauMontre } from './niveauMontre';
import { PlanAffiche } from './PlanAffiche';

/** The plan of the open project. Another project, or another level, begins afresh. */
export function Document() {
  const { niveau: demande } = useLocalSearchParams<{ niveau?: string }>();
  return (
    <AvecProjet>
      {({ dossier, modele, programme }) => {
        const niveau = niveauMontre(demande, niveauDuPlan(dossier));
        // Going from key `a 2` to `a 3` makes React mount a new `PlanAffiche`, without the old
        // one's state.
        return (
          <PlanAffiche
            key={`${dossier.id} ${niveau}`}
            dossier={dossier}
            modele={modele}
            programme={programme}
            niveau={niveau}
          />
        );
      }}
    </AvecProjet>
  );
}
