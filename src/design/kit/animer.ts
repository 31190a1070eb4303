import type { Animated } from 'react-native';
import { animer as animerSelon } from '../../platform/animer';
import { mouvement } from '../theme/jetons';

/** On the one curve of the kit: quick at first, then settling. */
export function animer(
  valeur: Animated.Value,
  vers: number,
  duree: number,
): Animated.CompositeAnimation {
  return animerSelon(valeur, vers, duree, mouvement.courbeSortie);
}
