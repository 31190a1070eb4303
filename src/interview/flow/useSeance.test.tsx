/*
 * Mounts useSeance on a real project store, with the screen's visibility held in a flag, then
 * hands two photos to one captured valider after the flag drops. The checks read the store and the
 * mocked step back, not the rendered result.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import type { ProjetOuvert } from '../../core/navigation/AvecProjet';
import { ContexteVue } from '../../core/partage';
import { Contexte as ContexteDossier } from '../../core/projects/useDossier';
import type { ValeurSession } from '../../core/session/creerSession';
import { Contexte as ContexteSession } from '../../core/session/useSession';
import { creerMagasinEssai } from '../../../testing/magasinEssai';
import { creerPiecesOuvertes } from '../../../testing/piecesOuvertes';
import { creerTelephone } from '../../../testing/telephoneEssai';
import { useSeance } from './useSeance';

/**
 * Jest hoists jest.mock above this line and lets its factory use outer variables only if they
 * start with "mock".
 */
const mockReculer = jest.fn();
jest.mock('../../design/blocs/BoutonRetour', () => ({ useReculer: () => mockReculer }));
jest.mock('../../core/navigation/useAller', () => ({ useAller: () => () => {} }));

test('a photo that a slow phone has ready once she has left still answers, and nothing else changes', async () => {
  const telephone = creerTelephone();
  const dossier = telephone.demarrer();
  await telephone.calmer();
  dossier.operations.commencer('boulangerie');
  const { Fournisseur } = creerPiecesOuvertes();
  // The hook reads this through lire at each call, so changing it needs no render; abonner never
  // notifies.
  let devant = true;
  const vue = { lire: () => devant, abonner: () => () => {} };
  const wrapper = ({ children }: { readonly children: ReactNode }) => (
    <ContexteVue value={vue}>
      <ContexteSession value={creerMagasinEssai<ValeurSession>({})}>
        <ContexteDossier value={dossier}>
          <Fournisseur>{children}</Fournisseur>
        </ContexteDossier>
      </ContexteSession>
    </ContexteVue>
  );
  const { dossier: projet, modele, programme } = dossier.lire();
  const ouvert = { dossier: projet, modele, programme } as ProjetOuvert;
  // Opening on a question sets ouverteSur; with null, ramene stays false and the step back could
  // not happen.
  const { result } = renderHook(() => useSeance(ouvert, 'q_photo_local', false), { wrapper });
  // Taken from the first render, so both calls share its etat.
  const { courante, valider } = result.current;

  devant = false;
  for (const photo of ['piece:1', 'piece:2']) act(() => valider(courante!, photo));
  expect(dossier.lire().dossier?.reponses).toEqual({ q_photo_local: 'piece:1' });
  expect(mockReculer).not.toHaveBeenCalled();
});
