/*
 * Checks on a simulated phone that `useViser` sets the state asked for and does not merely flip
 * it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { avec } from '../../../testing/magasinEssai';
import { creerTelephone } from '../../../testing/telephoneEssai';
import { Contexte } from '../../core/projects/useDossier';
import { useViser } from './useViser';

test('a second touch undoes nothing', async () => {
  const telephone = creerTelephone();
  const dossier = telephone.demarrer();
  await telephone.calmer();
  dossier.operations.commencer('boulangerie');
  const { result } = renderHook(useViser, avec(Contexte, dossier));
  const visees = (offre: string, voulue: boolean) => {
    // Both calls fall in one `act`, so the second is right only if it reads the store anew.
    act(() => {
      result.current(offre, voulue);
      result.current(offre, voulue);
    });
    return dossier.lire().dossier?.offresVisees ?? [];
  };
  // Letting go of an offer that was not targeted must not target it.
  expect(visees('a', false)).toEqual([]);
  expect(visees('a', true)).toEqual(['a']);
  expect(visees('b', true)).toEqual(['a', 'b']);
  expect(visees('a', false)).toEqual(['b']);
});
