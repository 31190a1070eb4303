/*
 * Checks what `lireDossier` makes of a generated dossier: key figures, loan notice, scenarios,
 * blockers and steps. Nothing is mocked: `lire` runs the real `genererDossierOffre` on a small
 * model with round figures, then reads the result. The tables vary the offer and the answers
 * around one base case, a loan of 2 400 on a project of 3 600.
 */
import { modeleEssai } from '../../../../testing/modeleEssai';
import { offreEssai, regleEssai } from '../../../../testing/offreEssai';
import { moduleEssai, questionSocle, socleEssai } from '../../../../testing/socleEssai';
import type { Offre } from '../../../data/schema-offre';
import type { Environnement, Reponses } from '../../../engine/formulas/reponses';
import { genererDossierOffre } from '../../../engine/plan/dossierOffre';
import { lireDossier } from './lireDossier';

const PARAMS = { taux_usd_cdf: 2800, ville: 'Goma', date_jour: '2026-03-05' };

/** Each month 1 000 sold, 400 of purchases and 300 of fixed spending; 3 600 to invest, 1 200 of them there. */
const modele = modeleEssai({
  formules: {
    ca_mensuel_usd: '1000',
    couts_variables_mensuels_usd: '400',
    charges_fixes_mensuelles_usd: '300',
    investissement_total_usd: '3600',
    apport_usd: '1200',
  },
});

/**
 * The answers reach the engine through these questions: `q_montant` fills `montant_sollicite_usd`
 * and `q_apport` fills `apport_usd`. The three loan questions name no variable.
 */
const socle = {
  ...socleEssai({
    modules: [
      moduleEssai('besoin', [
        questionSocle('montant', 'montant', { variable: 'montant_sollicite_usd' }),
        questionSocle('apport', 'montant', { variable: 'apport_usd' }),
      ]),
      moduleEssai('pret', [
        questionSocle('taux_pret_annuel', 'nombre'),
        questionSocle('duree_pret_mois', 'nombre'),
        questionSocle('differe_mois', 'nombre'),
      ]),
    ],
  }),
  pieces_justificatives: [],
};

/**
 * Asks for 2 400 unless a case says otherwise; `q_montant: null` therefore removes the amount
 * instead of falling back to it. Her plan is at level 1. `env` is laid over the environment after
 * the dossier is generated, so it changes what `lireDossier` looks up there but none of the
 * figures already computed.
 */
function lire(offre: Partial<Offre>, reponses: Reponses = {}, env: Environnement = {}) {
  const complete = offreEssai('o', offre);
  const toutes = { q_montant: 2400, ...reponses };
  const dossier = genererDossierOffre(modele, socle, complete, toutes, PARAMS);
  return lireDossier({ ...dossier, env: { ...dossier.env, ...env } }, complete, 1, 'fr');
}

/** The whole loan is due in month 24: until then, 24 of interest a month. */
const TERMES = { q_taux_pret_annuel: 0.12, q_duree_pret_mois: 24, q_differe_mois: 23 };
/**
 * Same rate and longest term as `TERMES`, but told by the offer instead of by her.
 */
const conditions_indicatives = { taux_annuel: 0.12, duree_mois: { min: 6, max: 24 } };

/**
 * 1 200 of her own out of 3 600 to invest is 33 %. Most cases leave that share alone.
 */
const apport = { libelle: 'Tu apportes toi-même', valeur: '33 %' };

// Each row gives the offer, the answers, the part of the result that must match and the number of
// scenarios. In the first, 2 400 at 12 % a year costs 24 a month, so month 24 brings 2 400 + 24 =
// 2 424.
test.each<[string, Partial<Offre>, Reponses, object, number]>([
  [
    'the instalment is one that repays the loan, not the interest of the first months',
    {},
    TERMES,
    {
      chiffres: [{ valeur: '2 424 $', marque: undefined }, apport, { valeur: '0 %' }],
      avisPret: null,
    },
    4,
  ],
  [
    'terms that only the offer tells are a hypothesis',
    { conditions_indicatives },
    { q_differe_mois: 23 },
    { chiffres: [{ marque: 'hypothese' }, apport, {}], avisPret: { marque: 'hypothese' } },
    4,
  ],
  [
    'terms that nobody has told are to be told, and nothing is said of worse days',
    {},
    {},
    {
      chiffres: [{ valeur: 'à raconter', marque: undefined }, apport, {}],
      avisPret: { marque: 'araconter', lignes: ['le taux du prêt', 'la durée du prêt'] },
    },
    0,
  ],
  [
    'a grant is not repaid',
    { nature: 'subvention' },
    {},
    {
      chiffres: [
        { libelle: 'À rembourser', valeur: 'Rien' },
        apport,
        { libelle: 'Argent du projet', valeur: '3 600 $' },
      ],
      avisPret: null,
    },
    0,
  ],
  [
    'without an amount the guarantees cover nothing that can be said',
    {},
    { ...TERMES, q_montant: null, q_apport: 3600 },
    { chiffres: [{ valeur: 'à raconter' }, { valeur: '100 %' }, { valeur: '—' }] },
    0,
  ],
  [
    'who asks for nothing repays nothing',
    {},
    { ...TERMES, q_montant: 0 },
    { chiffres: [{ valeur: 'Rien' }, apport, { valeur: '3 600 $' }], avisPret: null },
    0,
  ],
])('%s', (_cas, offre, reponses, attendu, scenarios) => {
  // `toMatchObject` ignores fields that a row leaves out, so `{}` accepts any figure, but the
  // arrays must have the same length.
  const lu = lire(offre, reponses);
  expect(lu).toMatchObject(attendu);
  expect(lu.scenarios).toHaveLength(scenarios);
});

// The last column holds one word per scenario, in the order of the list. A null budget leaves the
// verdict to the repayment ratio and the cash alone.
test.each<[string, Reponses, number | null, string]>([
  [
    'three months without sales empty the cash, whatever the year repays',
    {},
    null,
    'oui oui oui non',
  ],
  [
    'a year may not repay what the cash still pays',
    { q_montant: 4400, q_duree_pret_mois: 36 },
    null,
    'oui oui oui non',
  ],
  ['her budget bears the instalment of 112,98 $', {}, 113, 'oui oui oui non'],
  ['her budget does not bear it', {}, 112, 'non non non non'],
])('when things go worse: %s', (_cas, reponses, supportable, tient) => {
  // No grace period here, so the instalment is level: 2 400 over 24 months at 1 % a month comes to
  // 112,98. A budget of 113 bears it and one of 112 does not, which fails all four scenarios at
  // once.
  const terme = { q_taux_pret_annuel: 0.12, q_duree_pret_mois: 24, q_differe_mois: 0 };
  const env = { echeance_supportable_usd: supportable };
  const { scenarios } = lire({}, { ...terme, ...reponses }, env);
  expect(scenarios.map((coup) => (coup.tient ? 'oui' : 'non')).join(' ')).toBe(tient);
});

// Her 2 400 is above the maximum of 2 000, the rule wants more than 5 000, and her level 1 is
// under the 2 required. The expected order matters: the level comes last.
test('what the offer is for, its rules and the level of the plan block together', () => {
  const { blocages, niveauDemande, etapes } = lire({
    niveau_minimum: 2,
    montant_usd: { min: 100, max: 2000 },
    regles_eligibilite: [regleEssai('montant_sollicite_usd > 5000', 'Trop peu.')],
  });
  expect(blocages.map(({ message }) => message)).toEqual([
    'Cette offre va de 100 $ à 2 000 $.',
    'Trop peu.',
    'Cette offre demande un plan moyen. Continue, tes réponses sont gardées.',
  ]);
  expect(niveauDemande).toBe(2);
  expect(etapes[0]).toMatchObject({ resume: '3 points te bloquent', courante: true });
});

// 2 400 would fall under this minimum of 10 000; with a null amount there is nothing to compare,
// so no blocker appears.
test('an amount that she has not asked for is not held against her', () => {
  const hors = { montant_usd: { min: 10000, max: 20000 } };
  const { blocages } = lire(hors, { q_montant: null });
  expect(blocages).toEqual([]);
});
