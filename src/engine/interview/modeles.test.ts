/*
 * Checks the carried trades themselves: their order, their format and what the search finds among
 * them. The ids are written out by hand, so a changed order fails here before it reorders tied
 * results.
 */
import { MODELES } from './modeles';
import { normaliserModele } from './normaliser';
import { rechercherMetier } from './recherche';

/** The order in which equal matches of the trade search are shown. */
const CATALOGUE = [
  'atelier_couture',
  'boulangerie',
  'boutique_alimentation',
  'cyber_mobile_money',
  'maraichage',
  'menuiserie',
  'moto_taxi',
  'pisciculture',
  'poulets_chair',
  'quincaillerie',
  'restaurant_malewa',
  'salon_coiffure',
  'savonnerie',
  'transformation_manioc',
  'vente_cosmetiques',
];

test('every trade stands once, at its place', () => {
  expect(MODELES.map(({ id }) => id)).toEqual(CATALOGUE);
});

test('the data carried is already in the current format', () => {
  // Fails for a template that still has an older key, or a section that lists level 3 without 4.
  expect(MODELES.map(normaliserModele)).toEqual(MODELES);
});

test.each([
  ['je fais du pain', ['boulangerie']],
  ['savon', ['savonnerie', 'vente_cosmetiques']],
  ['élevage', ['poulets_chair', 'pisciculture']],
  ['moto-taxi', ['moto_taxi']],
  ['beauté', ['salon_coiffure', 'vente_cosmetiques']],
  ['tresse', ['salon_coiffure']],
  ['coupe', []],
  ['je du', []],
])('among all trades, « %s » finds %j', (recherche, ids) => {
  // Order counts too: "élevage" puts poulets_chair before pisciculture, against the catalogue's
  // order.
  expect(rechercherMetier(MODELES, recherche).map(({ id }) => id)).toEqual(ids);
});
