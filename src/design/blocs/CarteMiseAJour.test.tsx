/*
 * Renders the update card with a mocked update hook and Swahili settings, then checks its words
 * and its two buttons.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { avec, creerMagasinEssai } from '../../../testing/magasinEssai';
import type { ValeurDossier } from '../../core/projects/creerDossier';
import { REGLAGES_PAR_DEFAUT } from '../../core/settings/reglages';
import { Contexte } from '../../core/projects/useDossier';
import { CarteMiseAJour } from './CarteMiseAJour';

/**
 * Read at each call of the hook, so a test assigns it before it renders.
 */
let mockMiseAJour: object;
jest.mock('../../core/update/miseAJour', () => ({ useMiseAJour: () => mockMiseAJour }));
const dossier = creerMagasinEssai<ValeurDossier>({
  reglages: { ...REGLAGES_PAR_DEFAUT, langue: 'sw' },
});

const toucher = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));

test('a newer version is offered in her language; a download that does not open is told', async () => {
  const telecharger = jest.fn();
  const fermer = jest.fn();
  mockMiseAJour = { rappel: true, numero: 42, telecharger, fermer };
  render(<CarteMiseAJour />, avec(Contexte, dossier));
  expect(screen.getByText('Toleo jipya linapatikana (namba 42)')).toBeTruthy();
  // The failure comes first on purpose: the second pass then shows that a download that opens also
  // removes the earlier message.
  for (const ouvert of [false, true]) {
    telecharger.mockResolvedValueOnce(ouvert);
    await toucher('Pakua toleo jipya');
    expect(screen.queryByText('Haiwezekani kufungua upakuaji.') === null).toBe(ouvert);
  }
  await toucher('Baadaye');
  expect(fermer).toHaveBeenCalledTimes(1);
});

test('a version that was put off is not offered', () => {
  // The number is kept, so `rappel` alone hides the card; the two actions can be left out because
  // it returns before using them.
  mockMiseAJour = { rappel: false, numero: 42 };
  render(<CarteMiseAJour />, avec(Contexte, dossier));
  expect(screen.toJSON()).toBeNull();
});
