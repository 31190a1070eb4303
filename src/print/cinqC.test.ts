/*
 * Checks the text and classes that `blocCinqC` writes for a loan officer. Evaluations come either
 * from whole trial plans or from `avec`, which lays chosen figures over an evaluation where
 * nothing was told. `lire` then turns the HTML into the lines of one section, where a bar parts
 * the cells, so most checks compare what a reader sees. The class of the remainder is the
 * exception and is checked in the raw HTML.
 */
import type { CapaciteRemboursement } from '../engine/finances/capaciteRemboursement';
import type { EvaluationCinqC } from '../engine/finances/cinqC';
import { plan } from '../../testing/planEssai';
import { blocCinqC } from './cinqC';
import { lireRubriques } from '../../testing/lectureEssai';
import { ecrireMontant } from './tableau';

const RIEN_DIT = plan(1, {}).cinqC;

/**
 * The figures agree with each other: 150 + 100 - 40 - 10 leaves 200, and 40 % of that is 80. The
 * block computes none of this, so a changed figure needs the others changed by hand.
 */
const DIT: Partial<CapaciteRemboursement> = {
  beneficeActiviteMois: 150,
  autresRevenusMois: 100,
  depensesMenageMois: 40,
  creditsEnCoursMois: 10,
  resteMensuel: 200,
  quotite: 0.4,
  echeanceSupportable: 80,
};

/**
 * `capacite` is merged last, so one given inside `reste` is lost. What is not given comes from
 * `RIEN_DIT`, including the verdict, which must not be null for the repayment rows to appear.
 */
function avec(
  capacite: Partial<CapaciteRemboursement>,
  reste: Partial<EvaluationCinqC> = {},
): EvaluationCinqC {
  return { ...RIEN_DIT, ...reste, capacite: { ...RIEN_DIT.capacite, ...capacite } };
}

function lire(evaluation: EvaluationCinqC): string {
  // A missing section reads as an empty text. A check that something is absent would then pass, so
  // it needs a check of presence beside it.
  return lireRubriques(blocCinqC(evaluation, ecrireMontant))['Les 5 C du crédit'] ?? '';
}

test('each month, line by line, with what the figures rest on', () => {
  const estime = lire(avec({ ...DIT, echeanceHorsInterets: 90 }));
  expect(estime).toContain(
    [
      'Ce que rapporte l’activité | 150 $ estimé',
      'Autres revenus de la maison | 100 $',
      'Dépenses de la maison | - 40 $',
      'Crédits en cours | - 10 $',
      'Il reste | 200 $ estimé',
      'Ce que le budget peut rembourser (40 % du reste : part maximale proposée, à valider) | 80 $ hypothèse',
      'Échéance du crédit demandé | 90 $ (sans les intérêts)',
      'À confirmer',
    ].join('\n'),
  );
  // The calculation stands once, in the box.
  expect(estime).toContain(
    'Capacité : ce qui reste chaque mois | … À raconter | Il reste 200 $ par mois (estimation de la plateforme).\n',
  );

  // Each field turns one branch of the first case the other way: confirmed profit, no estimate, a
  // share set by the offer, an instalment with interest (95) in place of the one without (90), and
  // one more row for the offer (85).
  const offre = {
    ...DIT,
    beneficeSource: 'import',
    fondeSurEstimation: false,
    quotiteHypothese: false,
    echeanceDemandee: 95,
    echeanceHorsInterets: 90,
    echeanceHypotheseOffre: 85,
    verdictHypotheseOffre: 'non_supportable',
  } as const;
  const reel = lire(avec(offre));
  // The line break that ends an expected text matters: it proves that no mark follows the amount.
  expect(reel).toContain('Ce que rapporte l’activité | 150 $ confirmé\n');
  expect(reel).toContain('Il reste | 200 $\n');
  expect(reel).toContain('(40 % du reste, fixé par l’offre) | 80 $\n');
  expect(reel).toContain('Échéance du crédit demandé | 95 $\n');
  expect(reel).toContain(
    'Si les conditions de l’offre s’appliquent : échéance du crédit | 85 $ hypothèse\n',
  );
  expect(reel).toContain(
    'hypothèse Si les conditions de l’offre s’appliquent : l’échéance dépasse',
  );
});

test('shares are not paid back: no sentence speaks of an instalment', () => {
  const reponses = {
    q_type_operation: 'fonds_propres',
    q_duree: 24,
    q_taux: 0.24,
    q_autres_revenus_menage: 100,
    q_depenses_menage: 40,
    q_credits_mensuels: 0,
  };
  const parts = lire(plan(4, reponses).cinqC);
  // Shows that the section was found and has its conclusion, without which the next check would
  // prove nothing.
  expect(parts).toContain('pas à rembourser');
  // Holds only with a null verdict, which drops the repayment rows and changes the title of the
  // box.
  expect(parts).not.toMatch(/échéance|remboursement|budget/i);
});

test('nothing told leaves the remainder to tell, without a mark', () => {
  expect(lire(RIEN_DIT)).toContain('Il reste | à raconter\n');
});

// Zero sits on the side of `insuffisant`. The class `negatif` is not set by the block itself but
// comes with the writing of the table.
test.each([
  [0.01, 'gras ok'],
  [0, 'gras insuffisant'],
  [-5, 'gras insuffisant negatif'],
])('a remainder of %f is of class "%s"', (resteMensuel, classe) => {
  expect(blocCinqC(avec({ resteMensuel }), ecrireMontant)).toContain(
    `<td class="gras">Il reste</td><td class="${classe}">`,
  );
});

describe('what the lender reads under the table', () => {
  const dit = {
    q_experience: 'plus_3_ans',
    q_montant_sollicite: 1200,
    q_apport: 300,
    q_duree: 12,
    q_taux: 0.24,
    'x:autres_revenus_menage_usd': 100,
    'x:depenses_menage_mensuelles_usd': 80,
    'x:credits_en_cours_mensuels_usd': 20,
    'x:personnes_a_charge': 2,
    'x:caution_personne': true,
    'x:antecedents_credit': 'aucun',
    'x:objet_credit': 'Un four',
  };

  test('the estimate once, and no word of acceptance under an instalment too high', () => {
    const { cinqC } = plan(3, dit);
    // The case needs both at once: a file that is complete enough, and an instalment that the
    // budget cannot carry.
    expect(cinqC).toMatchObject({ recevable: true, capacite: { verdict: 'non_supportable' } });
    const lu = lire(cinqC);
    // Cuts off the table of criteria, which has its own word on the estimate and would spoil the
    // count. If the sentence is not found, the slice keeps one last character and the count fails.
    const fin = lu.slice(lu.indexOf('L’échéance demandée dépasse'));
    expect(fin.match(/estimation/g)).toHaveLength(1);
    expect(fin).not.toMatch(/recevable|\bton\b/);
  });

  test('a file that lacks facts says so', () => {
    // Without the `m` flag, `$` is the end of the whole text, so this sentence must be the last
    // line of the section.
    expect(lire(RIEN_DIT)).toMatch(/Le dossier n’est pas encore recevable : [^\n]*$/);
  });
});
