import { Animated, Easing } from 'react-native';
import { PILOTE_NATIF } from '../../platform/animation';
import { mouvement } from '../theme/jetons';

const [x1, y1, x2, y2] = mouvement.courbeSortie;

/** The one curve of the kit: quick at first, then settling. */
const SORTIE = Easing.bezier(x1, y1, x2, y2);

/** A movement to start; one that takes 0 ms still tells its end. */
export function animer(
  valeur: Animated.Value,
  vers: number,
  duree: number,
): Animated.CompositeAnimation {
  return Animated.timing(valeur, {
    toValue: vers,
    duration: duree,
    easing: SORTIE,
    useNativeDriver: PILOTE_NATIF,
  });
}
