/*
 * Draws a short text in a pill as wide as its content, on a background of the theme.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Texte } from '../../design/kit/Texte';
import type { CleCouleur } from '../../design/theme/palettes';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';

export interface MentionProps {
  readonly texte: string;
  /**
   * A key of the palette and not a colour, so it follows the theme.
   */
  readonly fond?: CleCouleur;
  /**
   * Comes last, so it can override the alignment, the padding and even `fond`.
   */
  readonly style?: StyleProp<ViewStyle>;
}

/** A word of encouragement. */
export function Mention({ texte, fond = 'surface2', style }: MentionProps) {
  const { c } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <View style={[styles.pilule, { backgroundColor: c[fond] }, style]}>
      <Texte style={styles.texte}>{texte}</Texte>
    </View>
  );
}

/**
 * The text keeps the ink colour whatever `fond` is, so the background must suit it.
 */
const fabrique = fabriqueStyles(({ c, espace, rayon, texte }) => ({
  pilule: {
    alignSelf: 'flex-start',
    paddingVertical: espace.s,
    paddingHorizontal: espace.x14,
    borderRadius: rayon.pilule,
  },
  texte: { ...texte.etiquette, color: c.ink },
}));
