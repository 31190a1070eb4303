import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import type { Theme } from './theme';
import { useTheme } from './useTheme';

export type FabriqueStyles<Styles> = (theme: Theme) => Styles;

type Noms<Styles> = StyleSheet.NamedStyles<Styles>;

/** TypeScript looks for no misspelt name in what a function returns: this makes it do so. */
type SansFaute<Styles> = {
  [Nom in keyof Styles]: {
    [Champ in keyof Styles[Nom]]: Champ extends ChampStyle ? unknown : never;
  };
};
type ChampStyle = keyof (ViewStyle & TextStyle & ImageStyle);

/**
 * Makes a component's styles from the theme. Called once, beside the component and never inside it:
 * the factory's identity is the key under which its style sheets are kept.
 */
export function fabriqueStyles<Styles extends Noms<Styles> | Noms<any>>(
  fabrique: (theme: Theme) => Styles & SansFaute<Styles>,
): FabriqueStyles<Styles> {
  return fabrique;
}

/** The component's style sheet for the theme around it: the same object at every drawing. */
export function useStyles<Styles extends Noms<Styles>>(fabrique: FabriqueStyles<Styles>): Styles {
  return stylesEnCache(fabrique, useTheme(), StyleSheet.create<Styles>);
}

/** By factory, then by theme. */
const feuilles = new WeakMap<FabriqueStyles<unknown>, WeakMap<Theme, unknown>>();

export function stylesEnCache<Styles, Feuille>(
  fabrique: FabriqueStyles<Styles>,
  theme: Theme,
  finir: (styles: Styles) => Feuille,
): Feuille {
  let parTheme = feuilles.get(fabrique);
  if (!parTheme) feuilles.set(fabrique, (parTheme = new WeakMap()));
  if (!parTheme.has(theme)) parTheme.set(theme, finir(fabrique(theme)));
  return parTheme.get(theme) as Feuille;
}
