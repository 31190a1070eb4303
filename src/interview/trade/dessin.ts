import type { ComponentType } from 'react';

/** A drawing of a trade, as an ornament: its name stands beside it. */
export type DessinMetier = ComponentType<{
  readonly width: number;
  readonly height: number;
  readonly decoratif: boolean;
}>;
