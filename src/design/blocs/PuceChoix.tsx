/*
 * Wraps a `Puce` in the radio role. The outer `View` keeps the chip at its own width where a
 * column would stretch it, and a missing `actif` falls back to the chip's false.
 */
import { View, type PressableProps } from 'react-native';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { Puce } from './Puce';

export interface PuceChoixProps {
  readonly libelle: string;
  readonly actif?: boolean;
  readonly onPress?: PressableProps['onPress'];
}

/** One choice of a group, in a sheet's form. */
export function PuceChoix({ libelle, actif, onPress }: PuceChoixProps) {
  return (
    <View style={useStyles(fabrique).place}>
      <Puce accessibilityRole="radio" titre={libelle} actif={actif} onPress={onPress} />
    </View>
  );
}

const fabrique = fabriqueStyles(() => ({ place: { alignSelf: 'flex-start', maxWidth: '100%' } }));
