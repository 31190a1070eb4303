/*
 * Shows progress as a row of segments and gives it to the screen reader as numbers. Both come from
 * `faits` and `total`, through one helper for the ARIA values and another for the list of done and
 * open segments.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';
import { useSurHeros } from './ContexteHeros';
import { couleursSurHeros } from './couleurs';
import { segmentsProgression, valeurProgression } from './progression';

export interface BarreProgressionProps {
  readonly faits: number;
  readonly total: number;
  /**
   * Spoken only; it is not drawn.
   */
  readonly libelle: string;
  /** Laid on the colour of a hero block, outside any. */
  readonly surVert?: boolean;
  readonly serree?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** One segment a step. */
export function BarreProgression({
  faits,
  total,
  libelle,
  surVert = false,
  serree = false,
  style,
}: BarreProgressionProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  // The hook stands on the left so that it runs on each render; the other way round, a true
  // `surVert` would skip it.
  const surHeros = useSurHeros() || surVert;
  const { segmentFait, segmentAFaire } = surHeros
    ? couleursSurHeros(theme)
    : { segmentFait: theme.c.green, segmentAFaire: theme.c.surface2 };
  const { min, max, now } = valeurProgression(faits, total);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={libelle}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={now}
      style={[styles.barre, serree && styles.serree, style]}
    >
      {segmentsProgression(faits, total).map((fait, i) => (
        <View
          key={i}
          style={[styles.segment, { backgroundColor: fait ? segmentFait : segmentAFaire }]}
        />
      ))}
    </View>
  );
}

/**
 * `flex: 1` shares the width equally after the gaps: a bar 216 wide with 5 segments and gaps of 4
 * gives each (216 − 16) / 5 = 40. `serree` follows `barre` in the style list, so its gap wins.
 */
const fabrique = fabriqueStyles(({ espace, rayon, taille }) => ({
  barre: { flexDirection: 'row', gap: espace.xs },
  serree: { gap: espace.xxs },
  segment: { flex: 1, height: taille.barre, borderRadius: rayon.pilule },
}));
