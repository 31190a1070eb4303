/*
 * Compares the access before and after a change, and checks which settings
 * `reglagesApresChangementAcces` removes.
 */
import { REGLAGES_PAR_DEFAUT } from './reglages';
import { reglagesApresChangementAcces } from './reglagesSelonAcces';

test('a lost access takes back what it allowed, and no more', () => {
  const reglages = { ...REGLAGES_PAR_DEFAUT, apiUrlManuelle: 'http://a', voirBrouillons: true };
  const admin = { connecte: true, admin: true };
  const invite = { connecte: false, admin: false };
  const apres = (avant: typeof admin, suite: typeof admin) =>
    reglagesApresChangementAcces(avant, suite, reglages);

  expect(apres(admin, invite)).toEqual(REGLAGES_PAR_DEFAUT);
  // Still signed in, she loses the drafts but keeps the typed address.
  expect(apres(admin, { connecte: true, admin: false })).toEqual({
    ...REGLAGES_PAR_DEFAUT,
    apiUrlManuelle: 'http://a',
  });
  // `toBe` requires the same object, not just an equal copy.
  expect(apres(invite, admin)).toBe(reglages);
  expect(apres(invite, invite)).toBe(reglages);
});
