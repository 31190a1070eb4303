/*
 * Checks the theme that reaches a component through FournisseurTheme, given a test store for the
 * settings and a mocked colour scheme for the phone. Results are compared by identity, since
 * equal-looking but separate theme objects would defeat the style cache.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useColorScheme } from 'react-native';
import { creerMagasinEssai } from '../../../testing/magasinEssai';
import type { ValeurDossier } from '../../core/projects/creerDossier';
import { REGLAGES_PAR_DEFAUT, type ReglagesAppli } from '../../core/settings/reglages';
import { Contexte } from '../../core/projects/useDossier';
import { FournisseurTheme } from './FournisseurTheme';
import { useTheme } from './useTheme';

test('the theme follows the settings and the phone, and each is built once', () => {
  const dossier = creerMagasinEssai<ValeurDossier>({ reglages: REGLAGES_PAR_DEFAUT });
  const { result, rerender } = renderHook(useTheme, {
    wrapper: ({ children }) => (
      <Contexte value={dossier}>
        <FournisseurTheme>{children}</FournisseurTheme>
      </Contexte>
    ),
  });
  // Starts from the defaults at each call, so no setting carries over from the one before. The
  // scheme is set first because the store change may already redraw; rerender covers a change of
  // scheme alone.
  const regler = (reglages: Partial<ReglagesAppli>, schema: 'light' | 'dark' = 'light') => {
    jest.mocked(useColorScheme).mockReturnValue(schema);
    act(() => dossier.changer({ reglages: { ...REGLAGES_PAR_DEFAUT, ...reglages } }));
    rerender({});
    return result.current;
  };

  const clair = regler({});
  // With no provider, useTheme gives the context's default, which the default settings on a light
  // phone must match.
  expect(clair).toBe(renderHook(useTheme).result.current);
  const sombre = regler({}, 'dark');
  expect(sombre.nom).toBe('sombre');
  expect(regler({ apparence: 'clair' }, 'dark')).toBe(clair);
  const grand = regler({ tailleTexte: 'grand' });
  expect(grand.texte.corps.fontSize).toBeGreaterThan(clair.texte.corps.fontSize);
  expect(regler({})).toBe(clair);
  // Chosen by hand on a light phone, dark is the very object that a dark phone gave.
  expect(regler({ apparence: 'sombre' })).toBe(sombre);
});
