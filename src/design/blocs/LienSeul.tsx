/*
 * Centres a single `LienPied` on a line of its own. The spread comes after `vert`, so a `vert`
 * given by the caller wins.
 */
import { View } from 'react-native';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { LienPied, type LienPiedProps } from './LienPied';

/** The other way on, under the main button. */
export function LienSeul(lien: LienPiedProps) {
  return (
    <View style={useStyles(fabrique).centre}>
      <LienPied vert {...lien} />
    </View>
  );
}

const fabrique = fabriqueStyles(() => ({ centre: { alignItems: 'center' } }));
