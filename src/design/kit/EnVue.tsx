import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useRepere, useVenirEnVue } from './Defilement';

interface PartieProps {
  readonly children: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
}

/** What she is to judge there: in view when its column opens. */
export function EnVueDAbord({ children, style }: PartieProps) {
  return (
    <View ref={useRepere('debut')} style={style}>
      {children}
    </View>
  );
}

/** What she is to judge and comes later: into view at each new `moment`. */
export function EnVueAlors({ moment, children, style }: PartieProps & { readonly moment: string }) {
  return (
    <View ref={useVenirEnVue(moment)} style={style}>
      {children}
    </View>
  );
}
