import { act, renderHook } from '@testing-library/react-native';
import { creerTelephone } from '../../../testing/telephoneEssai';
import type { Dossier } from '../../core/projects/creerDossier';
import { useViser } from './useViser';

let mockDossier: Dossier;
jest.mock('../../core/projects/FournisseurDossier', () => ({
  useDossierDuMoment: () => mockDossier.lire,
}));

test('a second touch undoes nothing', async () => {
  const telephone = creerTelephone();
  mockDossier = telephone.demarrer();
  await telephone.calmer();
  mockDossier.operations.commencer('boulangerie');
  const { result } = renderHook(useViser);
  const visees = (offre: string, voulue: boolean) => {
    act(() => {
      result.current(offre, voulue);
      result.current(offre, voulue);
    });
    return mockDossier.lire().dossier?.offresVisees ?? [];
  };
  expect(visees('a', false)).toEqual([]);
  expect(visees('a', true)).toEqual(['a']);
  expect(visees('b', true)).toEqual(['a', 'b']);
  expect(visees('a', false)).toEqual(['b']);
});
