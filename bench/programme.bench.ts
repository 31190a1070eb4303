import { boulangerie } from '../src/data/boulangerie';
import { SOCLE_EMBARQUE } from '../src/data/socle';
import { etatEntretien } from '../src/engine/entretien';
import { entretienComplet } from '../src/engine/entretienEssai';
import { parcoursNiveau } from '../src/engine/parcours';
import { alertesProgramme, etatProgramme } from '../src/engine/programme';
import type { Params, Reponses } from '../src/engine/reponses';
import { suiviNiveaux } from '../src/engine/suivi';
import { mesure } from './mesure';

const UNE_IMAGE_MS = 16;

const PARAMS: Params = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-10-15' };

/** A level-3 project told to the end: 90 answers, of a bakery whose size takes a second run. */
function toutRaconte(): Reponses {
  const maniere = { choix: 'premier', raconteTout: false, passeCeQuiPeutLEtre: false } as const;
  const etapes = [...entretienComplet(boulangerie, SOCLE_EMBARQUE, PARAMS, 3, maniere)];
  return { ...etapes.at(-1)?.reponses, q_pains_jour: 1500 };
}

const repondre = (reponses: Reponses, montant: number): Reponses => ({
  ...reponses,
  q_montant_sollicite: 60_000 + (montant % 1000),
});

const programme = parcoursNiveau(SOCLE_EMBARQUE, 3);

export const MESURES = [
  mesure({
    nom: 'the base’s interview state of level 3',
    preparer: toutRaconte,
    faire: (reponses, tour) =>
      etatProgramme(boulangerie, programme, repondre(reponses, tour), PARAMS),
  }),
  mesure({
    nom: 'the progress of all levels',
    preparer: toutRaconte,
    faire: (reponses, tour) =>
      suiviNiveaux(boulangerie, SOCLE_EMBARQUE, repondre(reponses, tour), PARAMS, 3),
  }),
  mesure({
    nom: 'all that follows one answer at level 3',
    preparer: toutRaconte,
    faire: (reponses, tour) => {
      const nouvelles = repondre(reponses, tour);
      etatEntretien(boulangerie, nouvelles, PARAMS, 3);
      const { env } = etatProgramme(boulangerie, programme, nouvelles, PARAMS);
      alertesProgramme(boulangerie, programme, env, 'fr', 'q_montant_sollicite', {
        reponses: nouvelles,
      });
      return suiviNiveaux(boulangerie, SOCLE_EMBARQUE, nouvelles, PARAMS, 3);
    },
    butMs: UNE_IMAGE_MS,
  }),
];
