/*
 * Turns the theme into the options shared by the stacks, with header and content on the same
 * background so that no edge shows.
 */
import type { Theme } from '../design/theme/theme';

/** The look of every stack of screens. */
export function optionsPile({ c, polices }: Theme) {
  // `as const` keeps the literal types of the values.
  return {
    headerStyle: { backgroundColor: c.bg },
    headerTintColor: c.green,
    headerTitleStyle: { color: c.ink, fontFamily: polices.titreGras },
    headerShadowVisible: false,
    headerTransparent: false,
    contentStyle: { backgroundColor: c.bg },
  } as const;
}
