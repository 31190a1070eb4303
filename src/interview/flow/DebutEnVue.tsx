import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useRepere } from '../../design/kit/Defilement';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';

export interface DebutEnVueProps {
  readonly children: ReactNode;
  /** How much comes into view, in heights of a field. */
  readonly champs?: number;
}

/**
 * Brings the first controls of an answer into view. Under a long question, on a small phone, nothing
 * would say that there is something to touch.
 */
export function DebutEnVue({ children, champs = 2 }: DebutEnVueProps) {
  const { taille } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <View>
      <View ref={useRepere('debut')} style={[styles.debut, { height: champs * taille.champ }]} />
      {children}
    </View>
  );
}

const fabrique = fabriqueStyles(() => ({
  debut: {
    position: 'absolute',
    top: 0,
    width: '100%',
    maxHeight: '100%',
    pointerEvents: 'none',
  },
}));
