/*
 * Plays the phone with two mocks, one for the question and one for the subscription, and follows
 * several components through mounting, changes and leaving. It is one long test because the module
 * keeps its state between mounts, so each step builds on the last.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { useMouvementReduit } from './mouvementReduit';

test('all components follow the phone through one subscription, held while there are any', async () => {
  // Each new question replaces this with its own `resolve`, so the test decides when the phone
  // answers.
  let repondre = (_: boolean) => {};
  const question = jest
    .spyOn(AccessibilityInfo, 'isReduceMotionEnabled')
    .mockImplementation(() => new Promise((resolve) => (repondre = resolve)));
  const remove = jest.fn();
  const suivi = jest
    .spyOn(AccessibilityInfo, 'addEventListener')
    .mockReturnValue({ remove } as never);
  // Calls the listener that was registered last, as the phone would on a change.
  const regler = (reduit: boolean) => act(() => suivi.mock.lastCall![1](reduit as never));

  const un = renderHook(useMouvementReduit);
  const deux = renderHook(useMouvementReduit);
  expect([un.result.current, deux.result.current]).toEqual([false, false]);
  await act(async () => repondre(true));
  expect([un.result.current, deux.result.current]).toEqual([true, true]);
  regler(false);
  expect([un.result.current, deux.result.current]).toEqual([false, false]);
  regler(true);
  un.unmount();
  expect(remove).not.toHaveBeenCalled();
  deux.unmount();
  expect([question, suivi, remove].map((appel) => appel.mock.calls.length)).toEqual([1, 1, 1]);

  // What was last known holds, and an answer that comes after the last component has left is dropped.
  const trois = renderHook(useMouvementReduit);
  expect(trois.result.current).toBe(true);
  trois.unmount();
  // No subscription is held by now, so the one this question was asked under no longer matches and
  // `false` is not kept.
  await act(async () => repondre(false));
  expect(renderHook(useMouvementReduit).result.current).toBe(true);
});
