/*
 * Puts its children in a padded `Carte`, and nothing more.
 */
import type { ReactNode } from 'react';
import { Carte } from '../kit/Carte';

export function CarteDoc({ children }: { readonly children: ReactNode }) {
  return <Carte pad>{children}</Carte>;
}
