/*
 * Drives a simulated phone whose storage refuses or stalls, and watches `memoirePleine` rise and
 * fall. Fake time steps past the patience and retry delays of `creerEcritures`, while `calmer` is
 * awaited between steps.
 */
import { creerTelephone } from '../../../testing/telephoneEssai';

beforeEach(() => {
  // These stay real so that promise work can go on while the clock stands still.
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
  // Still under the 4000 ms of patience, so nothing is told yet.
  jest.advanceTimersByTime(3000);
  expect(dossier.lire().memoirePleine).toBe(false);
  // New answers must not lower the flag while earlier ones are still unsaved.
  for (let minute = 0; minute < 3; minute += 1) {
    jest.advanceTimersByTime(60_000);
    dossier.operations.repondre('q_nom_projet', `Le bon pain ${minute}`);
    expect(dossier.lire().memoirePleine).toBe(true);
  }

  telephone.refuse = () => false;
  telephone.lent = false;
  await telephone.calmer();
  // Long enough for the 5000 ms retry to come due.
  jest.advanceTimersByTime(5000);
  await telephone.calmer();
  expect(dossier.lire().memoirePleine).toBe(false);
});

test('what is told as soon as there is room again is stored too', async () => {
  const telephone = creerTelephone();
  const dossier = telephone.demarrer();
  dossier.operations.commencer('boulangerie');
  await telephone.calmer();
  // Only the project's own key is refused; other writes go through.
  telephone.refuse = (operation, cle) => operation === 'setItem' && cle.startsWith('projet:');
  dossier.operations.repondre('q_nom_projet', 'Le bon pain');
  await telephone.calmer();
  jest.advanceTimersByTime(4000);
  expect(dossier.lire().memoirePleine).toBe(true);

  // Answers from inside the notice that all is stored. That notice comes after the finished write
  // is removed from those under way, so this answer starts a write of its own instead of joining
  // one that is ending.
  const arreter = dossier.abonner(() => {
    if (dossier.lire().memoirePleine) return;
    arreter();
    dossier.operations.repondre('q_nom_projet', 'Le pain doré');
  });
  telephone.refuse = () => false;
  jest.advanceTimersByTime(5000);
  await telephone.calmer();
  const { id = '' } = dossier.lire().dossier ?? {};
  expect(telephone.lireJson(`projet:${id}`)).toMatchObject({
    reponses: { q_nom_projet: 'Le pain doré' },
  });
});
