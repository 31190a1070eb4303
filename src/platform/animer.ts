import { Animated, Easing } from 'react-native';
import { PILOTE_NATIF } from './animation';

/** The four numbers of a movement's curve, as a style sheet writes them. */
export type Courbe = readonly [number, number, number, number];

/** A movement to start; one that takes 0 ms still tells its end. */
export function animer(
  valeur: Animated.Value,
  vers: number,
  duree: number,
  [x1, y1, x2, y2]: Courbe,
): Animated.CompositeAnimation {
  return Animated.timing(valeur, {
    toValue: vers,
    duration: duree,
    easing: Easing.bezier(x1, y1, x2, y2),
    useNativeDriver: PILOTE_NATIF,
  });
}
