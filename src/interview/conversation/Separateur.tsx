/*
 * Draws a short text in a rounded pill, centred across its parent.
 */
import { View } from 'react-native';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';

/** A label between two moments of the conversation. */
export function Separateur({ texte }: { readonly texte: string }) {
  const styles = useStyles(fabrique);
  return (
    <View style={styles.pilule}>
      <Texte style={styles.texte}>{texte}</Texte>
    </View>
  );
}

/**
 * `alignSelf` keeps the pill as wide as its text; a column parent would by default stretch it to
 * the full width.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, texte }) => ({
  pilule: {
    alignSelf: 'center',
    paddingVertical: espace.xs,
    paddingHorizontal: espace.m,
    borderRadius: rayon.pilule,
    backgroundColor: c.surface,
  },
  texte: { ...texte.mini, color: c.muted },
}));
