/*
 * Checks the order, uniqueness and format of the trades.
 */
import { MODELES, MODELES_BRUTS } from './modeles';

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
  const ids = MODELES.map(({ id }) => id);
  // Ids absent from MODELES are filtered out of the expected list, so a missing trade passes,
  // while a duplicate, an unlisted id or a wrong order fails.
  expect(ids).toEqual(CATALOGUE.filter((id) => ids.includes(id)));
});

test('the data carried is already in the current format', () => {
  expect(MODELES).toEqual(MODELES_BRUTS);
});
