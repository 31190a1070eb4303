import { View } from 'react-native';
import { BarreProgression } from '../design/kit/BarreProgression';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';
import { Section } from './Section';

export function SectionsConversation() {
  const styles = useStyles(fabrique);
  return (
    <Section titre="En-tête de conversation et progression">
      <View style={styles.bloc}>
        <BarreProgression faits={3} total={6} libelle="Partie 3 sur 6" surVert serree />
      </View>
    </Section>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon }) => ({
  // The dark theme's own green is bright: the colours of a hero block are lost on it.
  bloc: { padding: espace.l, borderRadius: rayon.carte, backgroundColor: c.heros },
}));
