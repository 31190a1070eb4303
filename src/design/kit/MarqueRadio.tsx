/*
 * Draws a ring, with a dot inside when `choisie` is true; the control around it carries the role,
 * the state and the choice of colour.
 */
import { View } from 'react-native';
import { fabriqueStyles, useStyles } from '../theme/useStyles';

export interface MarqueRadioProps {
  readonly choisie: boolean;
  /**
   * One colour for both ring and dot, so the two cannot drift apart.
   */
  readonly couleur: string;
}

/** The drawing of a radio button. What stands around it speaks. */
export function MarqueRadio({ choisie, couleur }: MarqueRadioProps) {
  const styles = useStyles(fabrique);
  return (
    <View aria-hidden style={[styles.anneau, { borderColor: couleur }]}>
      {choisie && <View style={[styles.point, { backgroundColor: couleur }]} />}
    </View>
  );
}

/**
 * Each part has equal width and height, which the large radius turns into a circle; `flexShrink:
 * 0` keeps the ring round beside a long title.
 */
const fabrique = fabriqueStyles(({ rayon, taille: { radio } }) => ({
  anneau: {
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: radio.externe,
    height: radio.externe,
    borderRadius: rayon.pilule,
    borderWidth: radio.trait,
  },
  point: { width: radio.interne, height: radio.interne, borderRadius: rayon.pilule },
}));
