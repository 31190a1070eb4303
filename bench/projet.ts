/** A bakery's project, for the measures. */
import { boulangerie } from '../src/data/boulangerie';
import { SOCLE_EMBARQUE } from '../src/data/socle';
import { entretienComplet } from '../testing/entretienEssai';
import type { Niveau } from '../src/engine/interview/niveaux';
import type { Params, Reponses } from '../src/engine/formulas/reponses';

export const PARAMS: Params = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-10-15' };

/** A bakery of this size takes a second run of the formulas. */
export const GRANDE: Reponses = { q_pains_jour: 1500 };

/** The answers of a project told to the end of a level; `dites` are hers in their place. */
export function toutRaconte(niveau: Niveau, dites: Reponses = {}): Reponses {
  const maniere = { choix: 'premier', raconteTout: false, passeCeQuiPeutLEtre: false } as const;
  const etapes = [...entretienComplet(boulangerie, SOCLE_EMBARQUE, PARAMS, niveau, maniere)];
  return { ...etapes.at(-1)?.reponses, ...dites };
}
