import type { ComponentType, ReactNode } from 'react';
import { View } from 'react-native';
import { Svg } from 'react-native-svg';
import { useTheme } from '../theme/useTheme';
import { accesImage } from './accesImage';

export interface IconeProps {
  /** The side of its square. */
  readonly taille?: number;
  /** By default the theme's ink. */
  readonly couleur?: string;
  /** Without it the icon is decoration, which the screen reader passes over. */
  readonly accessibilityLabel?: string;
}

export type Icone = ComponentType<IconeProps>;

/** Draws on a grid of 256 by 256. What sets no fill of its own is filled with the icon's colour. */
export type Dessin = (couleur: string) => ReactNode;

export function creerIcone(dessin: Dessin): Icone {
  return function IconeDessinee({ taille = 24, couleur, accessibilityLabel }) {
    const { c } = useTheme();
    const encre = couleur ?? c.ink;
    // The view speaks for the drawing: `Svg` takes other accessibility properties in a browser than on a phone.
    return (
      <View {...accesImage(accessibilityLabel)}>
        <Svg width={taille} height={taille} viewBox="0 0 256 256" fill={encre}>
          {dessin(encre)}
        </Svg>
      </View>
    );
  };
}
