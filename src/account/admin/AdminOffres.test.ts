/*
 * Covers the two functions behind the offers page: which published offers the app drops, and what
 * is shown of an offer that is badly filled in.
 */
import { offreEssai } from '../../../testing/offreEssai';
import { lireOffre, publieesPourRien } from './AdminOffres';

test('a published offer that the app leaves out is told to the team, an unfinished draft is not', () => {
  const saine = offreEssai('a', { statut_publication: 'publiee' });
  const double = { ...saine };
  const sansNom = { ...offreEssai('b'), nom: undefined, statut_publication: 'publiee' };
  // As nameless as `sansNom`, so only its status keeps it out of the result.
  const brouillon = { ...sansNom, statut_publication: 'brouillon' };
  expect(publieesPourRien([saine, double, sansNom, brouillon])).toEqual([double, sansNom]);
});

test('a draft shows what can be read of it', () => {
  // The partner's name and the nature are readable; the id, name, amount and status each have a
  // wrong shape.
  const offre = {
    id: { de: 'a' },
    nom: { fr: ['Prêt'] },
    partenaire: { nom: 'Coopec Umoja' },
    nature: 'pret',
    montant_usd: { min: 200 },
    statut_publication: 3,
  };
  const vide = { id: '', nom: '', statut: '' };
  expect(lireOffre(offre, 'fr', 2800)).toEqual({ ...vide, conditions: 'Coopec Umoja · pret' });
  // An empty offer still gets the amount phrase: having no amount is accepted, a malformed one is
  // not.
  expect(lireOffre({}, 'fr', 2800)).toEqual({ ...vide, conditions: 'montant à convenir' });
});
