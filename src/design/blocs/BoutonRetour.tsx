import { usePathname, useRouter } from 'expo-router';
import * as Icones from '../icones/icones';
import { BoutonRond } from '../kit/BoutonRond';
import { routeRepliRetour } from '../kit/routeRepliRetour';

export interface BoutonRetourProps {
  readonly accessibilityLabel: string;
  /** In place of going back. */
  readonly onPress?: () => void;
}

export function BoutonRetour({ accessibilityLabel, onPress }: BoutonRetourProps) {
  const navigation = useRouter();
  const chemin = usePathname();

  // A link or a browser may have opened the app on this very screen.
  const reculer = () => {
    if (navigation.canGoBack()) navigation.back();
    else navigation.replace(routeRepliRetour(chemin));
  };

  return (
    <BoutonRond
      icone={Icones.Retour}
      accessibilityLabel={accessibilityLabel}
      onPress={onPress ?? reculer}
    />
  );
}
