/*
 * Turns the saved appearance, the text size and the phone's colour scheme into one theme and hands
 * it down by context. A change in any of them draws again, and themePour returns the theme already
 * built for that pair of name and size.
 */
import { useEffect, type ReactNode } from 'react';
import { useColorScheme } from 'react-native';
import { useDossier } from '../../core/projects/useDossier';
import { chargerPolices } from '../../platform/polices';
import { SOMBRE_ACTIF } from './jetons';
import { resoudreTheme } from './theme';
import { ContexteTheme, themePour } from './useTheme';

/** Stands inside the store's provider, whose settings it follows. */
export function FournisseurTheme({ children }: { readonly children: ReactNode }) {
  // The empty list runs this once per mount, after the first drawing.
  useEffect(chargerPolices, []);
  const { apparence, tailleTexte } = useDossier((d) => d.reglages);
  const schema = useColorScheme();
  const nom = SOMBRE_ACTIF ? resoudreTheme(apparence, schema) : 'clair';
  return <ContexteTheme value={themePour(nom, tailleTexte)}>{children}</ContexteTheme>;
}
