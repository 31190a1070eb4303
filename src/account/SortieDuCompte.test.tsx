/*
 * Checks that the button to stay connected goes dead once signing out has begun. The real
 * component is rendered inside the contexts it reads, each filled with a trial store holding
 * little more than this path needs. Two presses drive it: one opens the sheet, the next confirms.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { creerMagasinEssai } from '../../testing/magasinEssai';
import type { ValeurNotifications } from '../core/notifications/creerNotifications';
import { Contexte as ContexteNotifications } from '../core/notifications/useNotifications';
import type { ValeurDossier } from '../core/projects/creerDossier';
import { REGLAGES_PAR_DEFAUT } from '../core/settings/reglages';
import { Contexte as ContexteDossier } from '../core/projects/useDossier';
import type { ValeurSession } from '../core/session/creerSession';
import { Contexte as ContexteSession } from '../core/session/useSession';
import type { ValeurSuivi } from '../tracking/creerSuivi';
import { Contexte as ContexteSuivi } from '../tracking/useSuiviQv';
import { SortieDuCompte } from './SortieDuCompte';

const dossier = creerMagasinEssai<ValeurDossier>({ projets: [], reglages: REGLAGES_PAR_DEFAUT });
const notifications = creerMagasinEssai<ValeurNotifications>({});
/**
 * This promise does not settle, so a sign-out that waits for it stays in progress and the last
 * check cannot race with its end.
 */
const session = creerMagasinEssai<ValeurSession>({ deconnecter: () => new Promise(() => {}) });
const suivi = creerMagasinEssai<ValeurSuivi>({});
// `void` keeps the hook from returning the jest object, which the runner would not expect from a
// hook.
beforeEach(() => void jest.useFakeTimers());

test('once she is leaving, the sheet no longer offers to stay', async () => {
  render(
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <ContexteNotifications value={notifications}>
        <ContexteSession value={session}>
          <ContexteDossier value={dossier}>
            <ContexteSuivi value={suivi}>
              <SortieDuCompte />
            </ContexteSuivi>
          </ContexteDossier>
        </ContexteSession>
      </ContexteNotifications>
    </SafeAreaInsetsContext>,
  );
  // A function, so that the button is looked up afresh for each check rather than kept from an
  // earlier render.
  const rester = () => screen.getByRole('button', { name: 'Rester connecté' });
  const toucher = async (name: string) => {
    fireEvent.press(screen.getByRole('button', { name }));
    // Moves the fake clock by 400 ms inside `act`, so timers and pending promises run and their
    // state updates are applied before the next check.
    await act(() => jest.advanceTimersByTimeAsync(400));
  };
  await toucher('Se déconnecter');
  // Checked before confirming too; otherwise a button that was disabled from the start would pass.
  expect(rester()).toBeEnabled();
  await toucher('Me déconnecter');
  expect(rester()).toBeDisabled();
});
