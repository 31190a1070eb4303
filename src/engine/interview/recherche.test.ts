/*
 * Checks that rechercherMetier finds the right trades in the right order, whatever the accents,
 * capitals and punctuation. The small list has overlapping keywords and names, so that the order
 * depends on the points and not on mere presence.
 */
import { fr } from '../../data/schema';
import { modeleEssai } from '../../../testing/modeleEssai';
import { rechercherMetier } from './recherche';

const metier = (id: string, nom: string, mots_cles: readonly string[]) => ({
  ...modeleEssai({}),
  id,
  nom: fr(nom),
  mots_cles,
});

const metiers = [
  metier('cosmetiques', 'Vente de cosmétiques', ['savon', 'mèches']),
  metier('poisson', 'Élevage de poissons', ['poisson', 'étang']),
  metier('poulets', 'Élevage de poulets', ['poulet', 'élevage']),
  metier('savonnerie', 'Fabrication de savon', ['savon', 'savonnerie', 'savon de ménage']),
];

// An exact keyword gives 3 points, a partial one 2, the name 2. For "vente meches savon sucre",
// savonnerie gets 3 + 2 + 2 + 2 = 9 from "savon" alone, and cosmetiques 2 + 3 + 3 = 8. "de la"
// finds nothing because words under three letters are dropped.
test.each([
  ['SAVON', ['savonnerie', 'cosmetiques']],
  ['elevage', ['poulets', 'poisson']],
  ["l'Élevage !", ['poulets', 'poisson']],
  ['je vends du poisson', ['poisson']],
  ['de ménage', ['savonnerie']],
  ['vente meches savon sucre', ['savonnerie', 'cosmetiques']],
  ['de la', []],
  ['avion', []],
])('%p finds %j', (recherche, ids) => {
  expect(rechercherMetier(metiers, recherche).map(({ id }) => id)).toEqual(ids);
});

test('equal matches keep the order of the list', () => {
  // Both score 2 by name alone. With "b" placed before "a", sorting ties by id would fail.
  const jumeaux = [metier('b', 'Pain', []), metier('a', 'Pain', [])];
  expect(rechercherMetier(jumeaux, 'pain')).toEqual(jumeaux);
});
