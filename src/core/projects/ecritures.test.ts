/*
 * A storage that refuses or hangs must raise memoirePleine after a delay, and saves that succeed
 * again must lower it. Each case starts the store on a simulated phone, spoils its storage, then
 * moves the clock by hand.
 */
import { creerTelephone } from '../../../testing/telephoneEssai';

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
});
afterEach(() => jest.useRealTimers());

test.each<[string, (telephone: ReturnType<typeof creerTelephone>) => void]>([
  [
    'refuses every save',
    (telephone) => (telephone.refuse = (operation) => operation === 'setItem'),
  ],
  ['never answers', (telephone) => (telephone.lent = true)],
])('a storage that %s is told after some seconds, until all is stored', async (_cas, gater) => {
  const telephone = creerTelephone();
  const dossier = telephone.demarrer();
  await telephone.calmer();
  gater(telephone);
  dossier.operations.commencer('boulangerie');
  jest.advanceTimersByTime(3000);
  expect(dossier.lire().memoirePleine).toBe(false);
  // Three seconds are still too early for the flag, 63 are not. A new answer each minute must not
  // lower it while nothing gets stored.
  for (let minute = 0; minute < 3; minute += 1) {
    jest.advanceTimersByTime(60_000);
    dossier.operations.repondre('q_nom_projet', `Le bon pain ${minute}`);
    expect(dossier.lire().memoirePleine).toBe(true);
  }

  telephone.refuse = () => false;
  telephone.lent = false;
  await telephone.calmer();
  jest.advanceTimersByTime(5000);
  await telephone.calmer();
  expect(dossier.lire().memoirePleine).toBe(false);
});
