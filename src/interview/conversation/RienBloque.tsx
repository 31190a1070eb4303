/*
 * Draws a circled check beside one muted line of text, which the caller words.
 */
import { View } from 'react-native';
import * as Icones from '../../design/icones/icones';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';

/** Says that she may go on. */
export function RienBloque({ texte }: { readonly texte: string }) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <View style={styles.ligne}>
      <Icones.CocheCercle taille={taille.icone.normale} couleur={c.green} />
      <Texte style={styles.texte}>{texte}</Texte>
    </View>
  );
}

/**
 * `flex: 1` gives the text the width that the icon leaves, so a long sentence wraps inside the row
 * and does not run past its edge.
 */
const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  ligne: { flexDirection: 'row', alignItems: 'center', gap: espace.s },
  texte: { ...texte.corpsS, flex: 1, color: c.muted },
}));
