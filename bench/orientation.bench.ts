/*
 * Times the ranking of 50 made-up offers for a bakery's project, once with the answers of a whole
 * interview and once with the amount alone. The catalogue is built once, on load, and serves both
 * measures. Only the amount asked for changes from call to call.
 */
import { boulangerie } from '../src/data/boulangerie';
import type { NatureOffre, Offre } from '../src/data/schema-offre';
import { SOCLE_EMBARQUE } from '../src/data/socle';
import { offreEssai, regleEssai } from '../testing/offreEssai';
import { orienter } from '../src/engine/offers/orientation';
import type { Reponses } from '../src/engine/formulas/reponses';
import { moduleEssai, questionSocle } from '../testing/socleEssai';
import { mesure, UNE_IMAGE_MS } from './mesure';
import { PARAMS, toutRaconte } from './projet';

const NATURES: readonly NatureOffre[] = ['pret', 'subvention', 'pret_garanti', 'participation'];
const MODULES = SOCLE_EMBARQUE.modules.map(({ id }) => id);

/** Eight sets of modules among them; every fifth offer also asks a question of its own. */
const CATALOGUE: readonly Offre[] = Array.from({ length: 50 }, (_, n) => {
  // Ten offers of the fifty, 0, 5, 10 and so on, have their own question, and their second rule
  // then tests its variable.
  const sienne = n % 5 === 0 ? questionSocle(`propre_${n}`, 'nombre') : null;
  // Offer 7 has the fourth nature, an amount from 700 to 40,000, and modules 7 to 14 counted from
  // 0, as far as the list goes.
  return offreEssai(`offre_${n}`, {
    nature: NATURES[n % NATURES.length] ?? 'pret',
    montant_usd: { min: 100 * n, max: 5000 * (n + 1) },
    criteres: { provinces: ['kinshasa', 'ituri'], cibles_prioritaires: ['femmes'] },
    regles_eligibilite: [
      regleEssai('age_promoteur >= 18'),
      regleEssai(`${sienne?.variable ?? 'credits_en_cours_mensuels_usd'} < 500`),
    ],
    modules_requis: MODULES.slice(n % 8, (n % 8) + 8),
    questions_supplementaires: sienne ? [moduleEssai('propre', [sienne])] : [],
  });
});

function classement(nom: string, preparer: () => Reponses) {
  return mesure({
    nom,
    preparer,
    faire: (reponses, tour) => {
      // Written last, the amount replaces any told one.
      const nouvelles = { ...reponses, q_montant_sollicite: 6000 + (tour % 1000) };
      return orienter(boulangerie, SOCLE_EMBARQUE, CATALOGUE, nouvelles, PARAMS);
    },
    butMs: UNE_IMAGE_MS,
  });
}

export const MESURES = [
  classement('50 offers in order, all told', () => toutRaconte(3)),
  classement('50 offers in order, only the amount told', () => ({})),
];
