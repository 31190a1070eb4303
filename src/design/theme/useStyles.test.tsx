/*
 * Checks the cache behind useStyles: one style sheet per factory and theme, shared between
 * separate mounts.
 */
import { renderHook } from '@testing-library/react-native';
import { fabriqueStyles, useStyles } from './useStyles';
import { ContexteTheme, themePour } from './useTheme';

test('a component gets the same styles at every drawing, and others in another theme', () => {
  // One factory serves the whole test, because its identity is the cache key; the mock around it
  // counts the builds.
  const fabrique = jest.fn(fabriqueStyles(({ c }) => ({ page: { backgroundColor: c.bg } })));
  const dessiner = (...theme: Parameters<typeof themePour>) =>
    renderHook(() => useStyles(fabrique), {
      wrapper: (props) => <ContexteTheme value={themePour(...theme)} {...props} />,
    }).result.current;

  const clair = dessiner('clair', 'normal');
  const sombre = dessiner('sombre', 'normal');
  expect(clair.page.backgroundColor).not.toBe(sombre.page.backgroundColor);
  expect(dessiner('clair', 'normal')).toBe(clair);
  expect(dessiner('sombre', 'normal')).toBe(sombre);
  expect(renderHook(() => useStyles(fabrique)).result.current).toBe(clair);
  // Five drawings but two themes, hence two builds.
  expect(fabrique).toHaveBeenCalledTimes(2);
});
