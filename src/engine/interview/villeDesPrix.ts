import type { Modele } from '../../data/schema';
import type { Environnement } from '../formulas/reponses';

/** For a text that speaks of the trade's usual prices: they are those of one city, wherever she works. */
export function avecVilleDesPrix(
  { hypotheses_financieres }: Pick<Modele, 'hypotheses_financieres'>,
  env: Environnement,
): Environnement {
  return { ...env, ville: hypotheses_financieres.ville_reference };
}
