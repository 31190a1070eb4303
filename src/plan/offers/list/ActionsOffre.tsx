/*
 * Gives the buttons of one offer according to how far she has come. An offer she does not want
 * shows a single button to choose it. Once chosen, the main button leads to the interview while
 * questions remain, then to the dossier, and a second one lets her give the offer up.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { ROUTES } from '../../../core/routes';
import { Bouton } from '../../../design/kit/Bouton';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';
import { useViser } from '../useViser';
import type { OffreAffichee } from './ContenuOffre';
import { NePlusViser } from './NePlusViser';

/**
 * Adds only the weight of the main button, which the caller picks to suit its ground.
 */
export interface ActionsOffreProps extends OffreAffichee {
  readonly variante: 'principal' | 'secondaire';
}

/** From wanting an offer to its dossier. */
export function ActionsOffre({ orientee, visee, variante }: ActionsOffreProps) {
  const styles = useStyles(fabrique);
  // Not `useAller`, which every change of screen draws again: these stand on fifty cards.
  const router = useRouter();
  const viser = useViser();
  const { offre, questionsRestantes } = orientee;
  const { id } = offre;

  // Choosing does not leave the list: the buttons change once `visee` comes back true from the
  // parent.
  if (!visee) {
    return (
      <Bouton titre="Je vise cette offre" variante={variante} onPress={() => viser(id, true)} />
    );
  }
  return (
    <View style={styles.actions}>
      {questionsRestantes > 0 ? (
        <Bouton
          titre={`Compléter mon dossier (${questionsRestantes} questions)`}
          variante={variante}
          onPress={() => router.navigate(ROUTES.entretien)}
        />
      ) : (
        <Bouton
          titre="Voir mon dossier pour cette offre"
          variante={variante}
          onPress={() => router.navigate({ pathname: ROUTES.dossierOffre, params: { offre: id } })}
        />
      )}
      <NePlusViser offre={id} />
    </View>
  );
}

const fabrique = fabriqueStyles(({ espace }) => ({ actions: { gap: espace.xs } }));
