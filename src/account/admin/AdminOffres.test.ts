import { offreEssai } from '../../../testing/offreEssai';
import { publieesPourRien } from './AdminOffres';

test('a published offer that the app leaves out is told to the team, an unfinished draft is not', () => {
  const saine = offreEssai('a', { statut_publication: 'publiee' });
  const double = { ...saine };
  const sansNom = { ...offreEssai('b'), nom: undefined, statut_publication: 'publiee' };
  const brouillon = { ...sansNom, statut_publication: 'brouillon' };
  expect(publieesPourRien([saine, double, sansNom, brouillon])).toEqual([double, sansNom]);
});
