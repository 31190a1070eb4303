/** The need, which every offer starts from. */
import type { Langue, Modele } from '../../data/schema';
import type { Socle } from '../../data/schema-socle';
import type { Params, Reponses } from '../formulas/reponses';
import { nomProjet } from '../interview/nomProjet';
import { parcoursComplet, parcoursFinancement } from '../interview/parcours';
import { etatProgramme, questionsRestantesDe } from '../interview/programme';

export interface Besoin {
  /**
   * The project's name as nomProjet writes it from the answers, in the language asked for.
   */
  readonly nomProjet: string;
  /** The interview has nothing left to ask about it. */
  readonly raconte: boolean;
}

export function besoinDe(
  modele: Modele,
  socle: Socle,
  reponses: Reponses,
  params: Params,
  langue: Langue,
): Besoin {
  // The state is built from parcoursComplet, while what is left is counted on the shorter
  // parcoursFinancement with no offer, so questions outside the need do not hold raconte back.
  const etat = etatProgramme(modele, parcoursComplet(socle), reponses, params);
  return {
    nomProjet: nomProjet(modele, etat.env, langue),
    raconte: questionsRestantesDe(parcoursFinancement(socle, []), etat, reponses) === 0,
  };
}
