import { renderHook } from '@testing-library/react-native';
import { useColorScheme } from 'react-native';
import { REGLAGES_PAR_DEFAUT, type ReglagesAppli } from '../../core/projects/reglages';
import { FournisseurTheme } from './FournisseurTheme';
import { useTheme } from './useTheme';

let mockReglages = REGLAGES_PAR_DEFAUT;
jest.mock('../../core/projects/FournisseurDossier', () => ({
  useDossier: (choisir: (d: object) => unknown) => choisir({ reglages: mockReglages }),
}));

test('the theme follows the settings and the phone, and each is built once', () => {
  const { result, rerender } = renderHook(useTheme, { wrapper: FournisseurTheme });
  const regler = (reglages: Partial<ReglagesAppli>, schema: 'light' | 'dark' = 'light') => {
    mockReglages = { ...REGLAGES_PAR_DEFAUT, ...reglages };
    jest.mocked(useColorScheme).mockReturnValue(schema);
    rerender({});
    return result.current;
  };

  const clair = regler({});
  expect(clair).toBe(renderHook(useTheme).result.current);
  const sombre = regler({}, 'dark');
  expect(sombre.nom).toBe('sombre');
  expect(regler({ apparence: 'clair' }, 'dark')).toBe(clair);
  const grand = regler({ tailleTexte: 'grand' });
  expect(grand.texte.corps.fontSize).toBeGreaterThan(clair.texte.corps.fontSize);
  expect(regler({})).toBe(clair);
  expect(regler({ apparence: 'sombre' })).toBe(sombre);
});
