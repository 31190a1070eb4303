/*
 * Checks that the 'dev' variant shows the gallery, and that 'prod' or no variant at all leads to
 * the root path.
 */
import { render, screen } from '@testing-library/react-native';
import { Vitrine } from './Vitrine';

/**
 * Jest lifts `jest.mock` above the imports, and lets its factory name an outside variable only
 * when the name starts with `mock`.
 */
let mockVariante: string | undefined;
jest.mock('../core/configuration', () => ({
  configuration: {
    // A getter, because the factory's object is made once while each case sets another variant: it
    // is read anew at each render.
    get variante() {
      return mockVariante;
    },
  },
}));
jest.mock('expo-router', () => ({ Redirect: ({ href }: { href: string }) => `to ${href}` }));
jest.mock('./VitrineDev', () => ({ VitrineDev: () => 'gallery' }));

test.each([
  ['dev', 'gallery'],
  ['prod', 'to /'],
  [undefined, 'to /'],
])('a build of variant %s shows: %s', (variante, attendu) => {
  mockVariante = variante;
  render(<Vitrine />);
  expect(screen.toJSON()).toBe(attendu);
});
