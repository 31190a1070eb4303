/*
 * Offers two ways out below the dossier: a discreet button to go over the answers again, and a
 * link-like one to give up the offer. It keeps no state and asks for no confirmation; each press
 * goes straight to the callback of the parent.
 */
import { View } from 'react-native';
import { Bouton } from '../../../design/kit/Bouton';
import { Presse } from '../../../design/kit/Presse';
import { Texte } from '../../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';

export interface AutresCheminsProps {
  /**
   * Takes no question, unlike the onRevoir of the steps: DossierAffiche passes revoirTout here,
   * and revoir there.
   */
  readonly onRevoir: () => void;
  readonly onRenoncer: () => void;
}

/** What else she may do than send the dossier. */
export function AutresChemins({ onRevoir, onRenoncer }: AutresCheminsProps) {
  const styles = useStyles(fabrique);
  return (
    <View>
      <Bouton titre="Revoir mes réponses" variante="discret" onPress={onRevoir} />
      <Presse role="button" onPress={onRenoncer} styleInterne={styles.renoncer}>
        <Texte style={styles.texte}>Ne plus viser cette offre</Texte>
      </Presse>
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, taille, texte }) => ({
  renoncer: { alignItems: 'center', justifyContent: 'center', minHeight: taille.cible },
  texte: { ...texte.lien, color: c.neg },
}));
