/*
 * Captures what reaches `console.error` to check which errors are told and how much of their text
 * is shown.
 */
import { signaler, signalerFaute, siPanne } from './signaler';

const dits: string[] = [];
beforeEach(() => {
  dits.length = 0;
  jest.spyOn(console, 'error').mockImplementation((dit) => void dits.push(dit));
});
afterEach(() => jest.restoreAllMocks());

test('a fault of the code is told, a failure of the phone or the network is not', async () => {
  signalerFaute(new TypeError('Network request failed'));
  signalerFaute(new DOMException('full', 'QuotaExceededError'));
  // `siPanne` swallows the rejection and gives its fallback, here null.
  expect(await Promise.reject(new Error('hors ligne')).catch(siPanne(null))).toBeNull();
  expect(dits).toEqual([]);

  signalerFaute(new TypeError('x is not a function'));
  expect(dits).toEqual([
    expect.stringMatching(/^Erreur inattendue : TypeError\nx is not a function\n/),
  ]);
});

test('what she told is never shown', () => {
  // The engine's message quotes the text it failed to parse. A SyntaxError is not among the names
  // whose message is printed, so only its name and stack places appear.
  const lu = () => JSON.parse('Maman Béa vend du pain');
  expect(lu).toThrow('Maman');
  try {
    lu();
  } catch (erreur) {
    signaler(erreur);
  }
  signaler('Maman Béa');
  expect(dits.join()).toMatch(/SyntaxError\n[^]*signaler\.test/);
  expect(dits.join()).not.toContain('Maman');
});
