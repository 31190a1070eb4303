/*
 * Lays out the settings menu in two groups. The rows come from calling `ligne` as a plain
 * function, not as a component, so that `GroupeLignes` receives the `Ligne` elements themselves
 * and can read their icons.
 */
import { SectionDoc } from '../../design/blocs/SectionDoc';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { EcranReglage } from './EcranReglage';
import { useLigneReglage } from './useLigneReglage';

export function Reglages() {
  const ligne = useLigneReglage();
  return (
    <EcranReglage titre="Réglages">
      <SectionDoc titre="Affichage">
        <GroupeLignes>
          {ligne('langue')}
          {ligne('voix')}
          {ligne('texte')}
        </GroupeLignes>
      </SectionDoc>
      <SectionDoc titre="Compte">
        <GroupeLignes>
          {ligne('region')}
          {ligne('donnees')}
          {ligne('version')}
        </GroupeLignes>
      </SectionDoc>
    </EcranReglage>
  );
}
