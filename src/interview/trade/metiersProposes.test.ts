/*
 * Checks the trade search against the real list of trades: which outcome a typed text gives, which
 * trade comes first and how many are listed, then the order of the full list and the labels.
 */
import type { Modele } from '../../data/schema';
import { MODELES } from '../../engine/interview/modeles';
import { libelleMetier, metiersProposes } from './metiersProposes';

// "  ri " counts as two letters once trimmed, so no search is made. "avec les" is long enough, but
// both words are ignored ones, so nothing is left to find and all 15 trades come back without a
// suggestion.
test.each([
  ['', 'aucune', 'boulangerie', 15],
  ['  ri ', 'aucune', 'boulangerie', 15],
  ['beignets', 'trouvee', 'boulangerie', 1],
  ['ciment', 'trouvee', 'quincaillerie', 1],
  ['je fais des tresses', 'trouvee', 'salon_coiffure', 1],
  ['les tomates', 'trouvee', 'maraichage', 1],
  ['je répare les téléphones', 'trouvee', 'cyber_mobile_money', 1],
  ['je couds des habits', 'trouvee', 'atelier_couture', 1],
  ["J'élève et je vends", 'trouvee', 'pisciculture', 1],
  ['avec les', 'vaine', undefined, 15],
  // Words of one or two letters say nothing.
  ['du ri', 'vaine', undefined, 15],
  ['avocat', 'vaine', undefined, 15],
])('"%s": %s, %s first, %i trades', (saisie, recherche, premier, nombre) => {
  const vu = metiersProposes(saisie);
  expect([vu.recherche, vu.proposition?.id, vu.liste.length]).toEqual([recherche, premier, nombre]);
});

test('every trade is in the list, the most common first', () => {
  const ids = metiersProposes('').liste.map(({ id }) => id);
  expect(ids.slice(0, 3)).toEqual(['boulangerie', 'poulets_chair', 'boutique_alimentation']);
  // Sets leave order and repeats aside: this line checks that no trade is missing or unknown.
  expect(new Set(ids)).toEqual(new Set(MODELES.map(({ id }) => id)));
});

test('a trade goes by its short label, or by its name in a language that has no short one', () => {
  const coiffure = MODELES.find(({ id }) => id === 'salon_coiffure')!;
  // A copy with a Swahili name, so the shared trade is left unchanged for the other tests.
  const traduit: Modele = { ...coiffure, nom: { ...coiffure.nom, sw: 'Saluni' } };
  expect([libelleMetier(traduit, 'fr'), libelleMetier(traduit, 'sw')]).toEqual([
    'Salon de coiffure',
    'Saluni',
  ]);
});
