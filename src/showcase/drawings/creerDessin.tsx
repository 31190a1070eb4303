import type { ReactNode } from 'react';
import { View } from 'react-native';
import Svg, { G } from 'react-native-svg';
import { accesImage } from '../../design/icones/accesImage';
import type { CouleursIllustration } from '../../design/theme/palettes';
import { useTheme } from '../../design/theme/useTheme';

export interface DessinProps {
  readonly width?: number;
  readonly height?: number;
  readonly accessibilityLabel?: string;
  /** The screen reader passes over it, whatever its label. */
  readonly decoratif?: boolean;
  /** In place of the theme's, whole. */
  readonly couleurs?: CouleursIllustration;
}

export type Dessin = (props: DessinProps) => ReactNode;

/** The parts of a drawing, from back to front, apart from their frame: another one may repeat them. */
export type Parties = (couleurs: CouleursIllustration) => ReactNode;

interface Toile {
  readonly largeur: number;
  readonly hauteur: number;
  readonly libelle?: string;
  readonly trait?: number;
}

/** What a part says of itself wins over its group: open lines stay open, outlines stay thin. */
const CONTOUR = {
  fill: 'none',
  strokeWidth: 2,
  strokeLinejoin: 'round',
  strokeLinecap: 'round',
} as const;

export function creerDessin({ largeur, hauteur, libelle, trait }: Toile, parties: Parties): Dessin {
  return function Dessin({
    width = largeur,
    height = hauteur,
    accessibilityLabel = libelle,
    decoratif = false,
    couleurs,
  }) {
    const c = useCouleursIllustration(couleurs);
    return (
      <View {...accesImage(decoratif ? undefined : accessibilityLabel)} style={{ width, height }}>
        <Svg width={width} height={height} viewBox={`0 0 ${largeur} ${hauteur}`}>
          <G {...CONTOUR} stroke={c.trait} strokeWidth={trait ?? CONTOUR.strokeWidth}>
            {parties(c)}
          </G>
        </Svg>
      </View>
    );
  };
}

/** Those of the theme, unless the caller has its own. */
export function useCouleursIllustration(couleurs?: CouleursIllustration): CouleursIllustration {
  const { illustration } = useTheme();
  return couleurs ?? illustration;
}
