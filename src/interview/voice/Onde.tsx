/*
 * Draws a row of bars, hidden from screen readers, whose heights come from the theme's list and
 * start over when there are more bars than heights. The share played decides how many bars, from
 * the left, take the second colour.
 */
import { View } from 'react-native';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';

export interface OndeProps {
  readonly nombre?: number;
  readonly couleur: string;
  /** The colour of what was played. */
  readonly fort?: string;
  /** The share played, from 0 to 1. */
  readonly fait?: number;
}

/** Stands for a voice; it does not follow the real one. */
export function Onde({ nombre = 24, couleur, fort = couleur, fait = 0 }: OndeProps) {
  const { hauteurs } = useTheme().taille.onde;
  const styles = useStyles(fabrique);
  // With 24 bars and `fait` at 0.3, 7.2 rounds to 7, so bars 0 to 6 take `fort`. At the default of
  // 0 none does.
  const jouees = Math.round(fait * nombre);
  return (
    <View aria-hidden style={styles.onde}>
      {Array.from({ length: nombre }, (_, i) => (
        <View
          key={i}
          style={[
            styles.barre,
            { height: hauteurs[i % hauteurs.length], backgroundColor: i < jouees ? fort : couleur },
          ]}
        />
      ))}
    </View>
  );
}

const fabrique = fabriqueStyles(({ rayon, taille }) => ({
  onde: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: taille.onde.hauteur,
  },
  barre: { width: taille.onde.barre, borderRadius: rayon.pilule },
}));
