import { renderHook } from '@testing-library/react-native';
import type { Niveau } from '../../engine/interview/niveaux';
import { usePlanPretAnnonce } from './usePlanPretAnnonce';

let mockListe: readonly { readonly cle: string; readonly lueLe: string | null }[];
jest.mock('../../core/notifications/FournisseurNotifications', () => ({
  useNotifications: (choisir: (n: object) => unknown) => choisir({ liste: mockListe }),
}));

const PRET = { cle: 'plan_pret:a:3', lueLe: null };
const ouvrir = (montre: Niveau, id = 'a') =>
  renderHook(() => usePlanPretAnnonce({ id, niveau: 3 }, montre));

test('a plan says once that it is ready, until the message is read', () => {
  mockListe = [PRET];
  expect(ouvrir(2).result.current).toBe(false);
  expect(ouvrir(3, 'b').result.current).toBe(false);
  const premier = ouvrir(3);
  premier.rerender({});
  expect(premier.result.current).toBe(true);
  expect(ouvrir(3).result.current).toBe(false);
  mockListe = [{ ...PRET, lueLe: '2026-03-05T09:00:00.000Z' }];
  premier.rerender({});
  expect(premier.result.current).toBe(false);
});
