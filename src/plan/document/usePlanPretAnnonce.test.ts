/*
 * Mounts the hook several times against one store of notifications. The announcements are
 * remembered at module level, so the order of the mounts matters: those that must not announce
 * come first.
 */
import { act, renderHook } from '@testing-library/react-native';
import { avec, creerMagasinEssai } from '../../../testing/magasinEssai';
import type { ValeurNotifications } from '../../core/notifications/creerNotifications';
import type { Notification } from '../../core/notifications/notifications';
import { Contexte } from '../../core/notifications/useNotifications';
import type { Niveau } from '../../engine/interview/niveaux';
import { usePlanPretAnnonce } from './usePlanPretAnnonce';

/**
 * The key joins project and level, and must equal the one the hook builds for project "a" at level
 * 3.
 */
const PRET: Notification = {
  id: 'n',
  cle: 'plan_pret:a:3',
  type: 'plan_pret',
  projetId: 'a',
  message: { cle: 'plan_pret' },
  lien: null,
  creeLe: '2026-03-05T08:00:00.000Z',
  lueLe: null,
  source: 'locale',
};
const notifications = creerMagasinEssai<ValeurNotifications>({ liste: [PRET] });
const ouvrir = (montre: Niveau, id = 'a') =>
  renderHook(() => usePlanPretAnnonce({ id, niveau: 3 }, montre), avec(Contexte, notifications));

test('a plan says once that it is ready, until the message is read', () => {
  expect(ouvrir(2).result.current).toBe(false);
  expect(ouvrir(3, 'b').result.current).toBe(false);
  const premier = ouvrir(3);
  // Rendering again does not end the announcement, as the past was looked up at mounting; the next
  // mount finds it already made.
  premier.rerender({});
  expect(premier.result.current).toBe(true);
  expect(ouvrir(3).result.current).toBe(false);
  act(() => notifications.changer({ liste: [{ ...PRET, lueLe: '2026-03-05T09:00:00.000Z' }] }));
  expect(premier.result.current).toBe(false);
});
