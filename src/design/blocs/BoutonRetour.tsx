import { useRouter } from 'expo-router';
import { useLieu } from '../../core/navigation/useLieu';
import * as Icones from '../icones/icones';
import { BoutonRond } from '../kit/BoutonRond';
import { routeRepliRetour } from '../kit/routeRepliRetour';

export interface BoutonRetourProps {
  readonly accessibilityLabel: string;
  /** In place of going back. */
  readonly onPress?: () => void;
}

export function BoutonRetour({ accessibilityLabel, onPress }: BoutonRetourProps) {
  const reculer = useReculer();
  return (
    <BoutonRond
      icone={Icones.Retour}
      accessibilityLabel={accessibilityLabel}
      onPress={onPress ?? reculer}
    />
  );
}

/** Goes back, or to the screen's tab: a link or a browser may have opened the app on this very screen. */
export function useReculer(): () => void {
  const navigation = useRouter();
  const lireLieu = useLieu();
  return () => {
    if (navigation.canGoBack()) navigation.back();
    else navigation.replace(routeRepliRetour(lireLieu().join('/')));
  };
}
