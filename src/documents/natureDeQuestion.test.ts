/*
 * Checks that natureExigee finds a kind of its own for each required paper in piecesSocle; one
 * without an entry would fall back to "autre" and be listed in the failure.
 */
import { piecesSocle } from '../data/socle/pieces';
import { natureExigee } from './natureDeQuestion';

test('each paper of the common base is taken as what it is, an offer’s own one as any other', () => {
  const autres = piecesSocle.filter(({ id }) => natureExigee(id) === 'autre');
  expect(autres).toEqual([]);
  // Else it would go along with her plan.
  expect(natureExigee('piece_identite')).toBe('identite');
  expect(natureExigee('lettre_chef_quartier')).toBe('autre');
});
