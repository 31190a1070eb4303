/*
 * Draws a short text, with an icon before it if one is given, on a ground whose colours follow
 * from the tone. The icon and the text share one ink.
 */
import { View } from 'react-native';
import type { Icone } from '../icones/creerIcone';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';
import { couleursBadge, type TonBadge } from './couleurs';
import { Texte } from './Texte';

export interface BadgeProps {
  readonly texte: string;
  readonly ton?: TonBadge;
  readonly icone?: Icone;
}

/** A word or two in a pill. */
export function Badge({ texte, ton = 'vert', icone: Icone }: BadgeProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  // A tone that yields no colours is drawn in green, so there is always a pair to take apart.
  const { fond, encre } = couleursBadge(theme, ton) ?? couleursBadge(theme, 'vert');
  return (
    <View accessible aria-label={texte} style={[styles.badge, { backgroundColor: fond }]}>
      {Icone && <Icone taille={theme.taille.icone.pastille} couleur={encre} />}
      <Texte style={[styles.texte, { color: encre }]}>{texte}</Texte>
    </View>
  );
}

/**
 * The height is a minimum and the text may shrink, so a long one wraps and the pill grows with it.
 */
const fabrique = fabriqueStyles(({ espace, rayon, taille, texte }) => ({
  badge: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.xs,
    minHeight: taille.badgeMot,
    paddingVertical: espace.xxs,
    paddingHorizontal: espace.x10,
    borderRadius: rayon.puce,
  },
  texte: { ...texte.etiquette, flexShrink: 1 },
}));
