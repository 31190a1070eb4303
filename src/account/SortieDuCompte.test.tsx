import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { SortieDuCompte } from './SortieDuCompte';

jest.mock('../core/projects/FournisseurDossier', () => ({
  useDossier: (choisir: (d: object) => unknown) => choisir({ projets: [], reglages: {} }),
}));
jest.mock('../core/notifications/FournisseurNotifications', () => ({ useNotifications: () => {} }));
jest.mock('../core/session/FournisseurSession', () => ({
  useSession: () => () => new Promise(() => {}),
}));
jest.mock('../tracking/useSuiviQv', () => ({ useSuiviDuMoment: () => {} }));
beforeEach(() => void jest.useFakeTimers());

test('once she is leaving, the sheet no longer offers to stay', async () => {
  render(
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <SortieDuCompte />
    </SafeAreaInsetsContext>,
  );
  const rester = () => screen.getByRole('button', { name: 'Rester connecté' });
  const toucher = async (name: string) => {
    fireEvent.press(screen.getByRole('button', { name }));
    await act(() => jest.advanceTimersByTimeAsync(400));
  };
  await toucher('Se déconnecter');
  expect(rester()).toBeEnabled();
  await toucher('Me déconnecter');
  expect(rester()).toBeDisabled();
});
