import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useRepere } from '../../design/kit/Defilement';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';

/**
 * Brings the first controls of an answer into view. Under a long question, on a small phone, nothing
 * would say that there is something to touch.
 */
export function DebutEnVue({ children }: { readonly children: ReactNode }) {
  const styles = useStyles(fabrique);
  return (
    <View>
      <View ref={useRepere('debut')} style={styles.debut} />
      {children}
    </View>
  );
}

const fabrique = fabriqueStyles(({ taille }) => ({
  debut: {
    position: 'absolute',
    top: 0,
    width: '100%',
    height: 2 * taille.champ,
    maxHeight: '100%',
    pointerEvents: 'none',
  },
}));
