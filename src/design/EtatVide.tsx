/*
 * Centres a heading and a paragraph in the space the parent gives it. Colours and sizes are
 * literals in the local style sheet, not read from a theme, so a theme change leaves them as they
 * are.
 */
import { StyleSheet, Text, View } from 'react-native';

export interface EtatVideProps {
  readonly titre: string;
  readonly texte: string;
}

/** What a screen shows while it has nothing of the user's to show. */
export function EtatVide({ titre, texte }: EtatVideProps) {
  return (
    <View style={styles.ecran}>
      <Text role="heading" style={styles.titre}>
        {titre}
      </Text>
      <Text style={styles.texte}>{texte}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  ecran: { flex: 1, justifyContent: 'center', gap: 12, padding: 24, backgroundColor: '#FAF8F3' },
  titre: { fontSize: 24, fontWeight: '700', color: '#17211D' },
  texte: { fontSize: 17, lineHeight: 25, color: '#5E6B65' },
});
