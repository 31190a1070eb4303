/*
 * Shows a short warning in a pill, with a crossed-out network icon before the text. It does not
 * look at the network: the caller decides when to show it and what it says.
 */
import { View } from 'react-native';
import * as Icones from '../icones/icones';
import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

/** Says that there is no network, and what that changes. */
export function PastilleReseau({ texte }: { readonly texte: string }) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  // `accessible` makes icon and text one element, read as the text alone.
  return (
    <View accessible accessibilityRole="text" aria-label={texte} style={styles.pastille}>
      <Icones.WifiOff taille={taille.icone.pastille} couleur={c.warn} />
      <Texte style={styles.texte}>{texte}</Texte>
    </View>
  );
}

/**
 * The height is a minimum and the text can shrink, so a long message wraps and the pill grows with
 * it.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  pastille: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x6,
    minHeight: taille.pastilleReseau,
    paddingVertical: espace.xs,
    paddingHorizontal: espace.m,
    borderRadius: rayon.pilule,
    backgroundColor: c.warnBg,
  },
  texte: { ...texte.miniGras, flexShrink: 1, color: c.warn },
}));
