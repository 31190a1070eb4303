import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { fabriqueStyles, useStyles } from '../theme/useStyles';

export interface CarteProps {
  readonly children?: ReactNode;
  /** Without it the content touches the edges, and the rounded corners cut it. */
  readonly pad?: boolean;
  readonly ton?: 'blanc' | 'doux';
  /** Makes the card one thing for the screen reader, which then reads nothing inside it. */
  readonly accessibilityLabel?: string;
  readonly style?: StyleProp<ViewStyle>;
}

export function Carte({
  children,
  pad = false,
  ton = 'blanc',
  accessibilityLabel,
  style,
}: CarteProps) {
  const styles = useStyles(fabrique);
  return (
    <View
      {...(accessibilityLabel !== undefined && {
        accessible: true,
        role: 'group',
        'aria-label': accessibilityLabel,
      })}
      style={[styles.carte, ton === 'doux' ? styles.doux : styles.blanc, style]}
    >
      <View style={pad ? styles.marge : styles.coupe}>{children}</View>
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, ombre, rayon, taille }) => ({
  carte: { borderRadius: rayon.carte },
  blanc: {
    backgroundColor: c.surface,
    borderWidth: taille.fin,
    borderColor: c.bord,
    ...ombre.carte,
  },
  doux: { backgroundColor: c.greenSoft },
  marge: { padding: espace.gouttiere, gap: espace.x14 },
  // The card itself cannot cut its content: that would cut its shadow too.
  coupe: { borderRadius: rayon.carte, overflow: 'hidden' },
}));
