import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { Defs, Path, Pattern, Rect, Svg } from 'react-native-svg';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

/** The fine diagonal grid behind a hero block's content. */
export function Trame() {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  // In a browser all drawings of the page share their ids, and an id with a colon cannot be referred to.
  const id = `trame-${useId().replace(/[^a-z0-9]/gi, '')}`;
  const pas = taille.pasTrame;
  return (
    <View aria-hidden style={styles.couche}>
      <Svg width="100%" height="100%">
        <Defs>
          <Pattern
            id={id}
            width={pas}
            height={pas}
            patternUnits="userSpaceOnUse"
            patternTransform="rotate(45)"
          >
            <Path
              d={`M${pas} 0H0V${pas}`}
              fill="none"
              stroke={c.surHeros}
              strokeOpacity={taille.opaciteTrame}
              strokeWidth={taille.fin}
            />
          </Pattern>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

const fabrique = fabriqueStyles(({ rayon }) => ({
  couche: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    overflow: 'hidden',
    borderRadius: rayon.heros,
  },
}));
