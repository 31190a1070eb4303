import { useState, type ComponentType } from 'react';
import { Animated, type ViewProps } from 'react-native';
import { animer, type Courbe } from './animer';

export interface Echelle {
  /** A view that grows and shrinks by itself: nothing is drawn again while it does. */
  readonly Corps: ComponentType<ViewProps>;
  /** Belong on it; their style comes last. */
  readonly attributs: ViewProps;
  readonly mettreAEchelle: (vers: number, duree: number) => void;
}

export function useEchelle(courbe: Courbe): Echelle {
  const [echelle] = useState(() => new Animated.Value(1));
  return {
    Corps: Animated.View as Echelle['Corps'],
    attributs: { style: { transform: [{ scale: echelle }] } } as object,
    mettreAEchelle: (vers, duree) => animer(echelle, vers, duree, courbe).start(),
  };
}
