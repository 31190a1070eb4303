import { useState, type ComponentType } from 'react';
import { Animated, type ViewProps } from 'react-native';

export interface Echelle {
  /** A view that grows and shrinks by itself: nothing is drawn again while it does. */
  readonly Corps: ComponentType<ViewProps>;
  /** Belong on it; their style comes last. */
  readonly attributs: ViewProps;
  readonly mettreAEchelle: (vers: number, duree: number) => void;
}

/** The curve of its movement: as a browser writes it, and as the app's own animations follow it. */
export interface Mouvement {
  readonly courbe: readonly number[];
  readonly animer: (
    valeur: Animated.Value,
    vers: number,
    duree: number,
  ) => Animated.CompositeAnimation;
}

export function useEchelle({ animer }: Mouvement): Echelle {
  const [echelle] = useState(() => new Animated.Value(1));
  return {
    Corps: Animated.View as Echelle['Corps'],
    attributs: { style: { transform: [{ scale: echelle }] } } as object,
    mettreAEchelle: (vers, duree) => animer(echelle, vers, duree).start(),
  };
}
