/*
 * Lists the labels of what the plan still lacks, one line each in the order received, above a
 * single button that hands over to `onRaconter`.
 */
import { LigneDoc } from '../../design/blocs/LigneDoc';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import { Bouton } from '../../design/kit/Bouton';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import type { ManquantPlan } from '../../engine/interview/manquants';

export interface ARaconterProps {
  readonly manquants: readonly ManquantPlan[];
  readonly onRaconter: () => void;
}

export function ARaconter({ manquants, onRaconter }: ARaconterProps) {
  // Null drops the title and the button too, so a plan that lacks nothing shows no empty section.
  if (manquants.length === 0) return null;
  return (
    <SectionDoc titre="À raconter pour compléter ton plan">
      <GroupeLignes>
        {manquants.map(({ variable, libelle }) => (
          <LigneDoc key={variable} texte={libelle} />
        ))}
      </GroupeLignes>
      <Bouton titre="Raconter la suite" variante="surface" onPress={onRaconter} />
    </SectionDoc>
  );
}
