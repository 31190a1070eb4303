import { Alert } from 'react-native';
import { boutonDeSortie, type Bouton } from './boutons';

const STYLES = { annuler: 'cancel', danger: 'destructive' } as const;

/** Asks with up to three buttons, and gives the `cle` of the one pressed. */
export function demander<Cle extends string>(
  titre: string,
  texte: string,
  boutons: readonly Bouton<Cle>[],
): Promise<Cle> {
  const sortie = boutonDeSortie(boutons);
  return new Promise((resolve) => {
    Alert.alert(
      titre,
      texte,
      boutons.map((bouton) => ({
        text: bouton.texte,
        style: bouton.style && STYLES[bouton.style],
        onPress: () => resolve(bouton.cle),
      })),
      { cancelable: sortie !== undefined, onDismiss: () => sortie && resolve(sortie.cle) },
    );
  });
}

/** Tells something, and waits until it has been read. */
export async function informer(titre: string, texte: string): Promise<void> {
  await demander(titre, texte, [{ cle: 'ok', texte: 'OK' }]);
}
