import { createContext, use } from 'react';
import type { NomPalette } from './palettes';
import { creerTheme, type Theme } from './theme';

/** Style sheets are kept by theme object, so each theme is built once. */
const themes = new Map<string, Theme>();

export function themePour(nom: NomPalette, tailleTexte: string): Theme {
  const cle = `${nom}/${tailleTexte}`;
  const theme = themes.get(cle) ?? creerTheme(nom, tailleTexte);
  themes.set(cle, theme);
  return theme;
}

export const ContexteTheme = createContext(themePour('clair', 'normal'));

/** The theme around this component; outside any provider, the light one at normal text size. */
export function useTheme(): Theme {
  return use(ContexteTheme);
}
