import type { Theme } from '../design/theme/theme';

/** The look of every stack of screens. Each screen draws its own header. */
export function optionsPile({ c }: Theme) {
  return { headerShown: false, contentStyle: { backgroundColor: c.bg } } as const;
}
