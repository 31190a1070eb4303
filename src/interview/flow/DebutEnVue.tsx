import { useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { useGarderEnVue } from '../../design/kit/Defilement';
import { mouvement } from '../../design/theme/jetons';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';

/**
 * Brings the first controls of an answer into view. Under a long question, on a small phone, nothing
 * would say that there is something to touch.
 */
export function DebutEnVue({ children }: { readonly children: ReactNode }) {
  const styles = useStyles(fabrique);
  const debut = useRef<View>(null);
  const garderEnVue = useGarderEnVue();
  const viser = useEffectEvent((partie: typeof debut | null) => garderEnVue(partie));
  useEffect(() => {
    viser(debut);
    // Then the thread is hers to scroll.
    const fin = setTimeout(() => viser(null), mouvement.base);
    return () => clearTimeout(fin);
  }, []);
  return (
    <View>
      <View ref={debut} style={styles.debut} />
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
