import type { ReactNode, Ref } from 'react';
import type { ScrollView } from 'react-native';
import { EnTete } from '../../design/blocs/EnTete';
import { Ecran } from '../../design/kit/Ecran';

export interface EcranReglageProps {
  /** The scrolling column. */
  readonly ref?: Ref<ScrollView>;
  readonly titre: string;
  readonly children?: ReactNode;
  readonly pied?: ReactNode;
}

/** What the screens behind the profile tab have in common. */
export function EcranReglage({ ref, titre, children, pied }: EcranReglageProps) {
  return (
    <Ecran ref={ref} pied={pied}>
      <EnTete long titre={titre} retour={{ libelle: 'Retour' }} />
      {children}
    </Ecran>
  );
}
