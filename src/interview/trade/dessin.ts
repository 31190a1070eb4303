import type { ComponentType } from 'react';
import type { CouleursIllustration } from '../../design/theme/palettes';

/** A drawing of a trade, as an ornament: its name stands beside it. */
export type DessinMetier = ComponentType<{
  readonly width: number;
  readonly height: number;
  readonly decoratif: boolean;
  /** By default the theme's. */
  readonly couleurs?: CouleursIllustration;
}>;
