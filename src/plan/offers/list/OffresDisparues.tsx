/*
 * Shows one card for each targeted offer id that the store's list of offers does not hold, with a
 * button that lets it go. Letting it go changes the targeted ids, so the card then leaves by
 * itself.
 */
import { View, type ViewProps } from 'react-native';
import { useDossier } from '../../../core/projects/useDossier';
import { Carte } from '../../../design/kit/Carte';
import { Texte } from '../../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';
import { NePlusViser } from './NePlusViser';

/** She may have told much for an offer that its lender then took back: it does not go without a word. */
export function OffresDisparues({ onLayout }: Pick<ViewProps, 'onLayout'>) {
  const styles = useStyles(fabrique);
  const visees = useDossier((d) => d.dossier?.offresVisees) ?? [];
  const offres = useDossier((d) => d.offres);
  const listeRecue = useDossier((d) => d.catalogueLuLe !== null);
  // Until a catalogue has been read, a missing offer proves nothing: an empty list would make each
  // target look withdrawn.
  if (!listeRecue) return null;
  // With targets a and b and a list that holds only b, one card appears, for a.
  return visees
    .filter((visee) => !offres.some(({ id }) => id === visee))
    .map((disparue) => (
      <View key={disparue} onLayout={onLayout}>
        <Carte pad ton="doux">
          <Texte style={styles.texte}>
            Une offre que tu visais n’est plus proposée. Tes réponses restent gardées.
          </Texte>
          <NePlusViser offre={disparue} />
        </Carte>
      </View>
    ));
}

const fabrique = fabriqueStyles(({ c, texte }) => ({ texte: { ...texte.corpsL, color: c.ink } }));
