import type { ReactNode } from 'react';
import { EnTete } from '../../design/blocs/EnTete';
import { Ecran } from '../../design/kit/Ecran';

export interface EcranReglageProps {
  readonly titre: string;
  readonly children?: ReactNode;
  readonly pied?: ReactNode;
}

/** What the screens behind the profile tab have in common. */
export function EcranReglage({ titre, children, pied }: EcranReglageProps) {
  return (
    <Ecran pied={pied}>
      <EnTete long titre={titre} retour={{ libelle: 'Retour' }} />
      {children}
    </Ecran>
  );
}
