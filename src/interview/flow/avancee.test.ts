/*
 * Checks which questions avancee asks, in what order, and which comes next, against a trial trade
 * and base. Answers go in as a plain record, and the tests look at the resulting posees,
 * prochaine, aCompleter and figures. One test compares those figures with the plan built from the
 * same answers, and another feeds a question to remarquesSur.
 */
import { PARAMS, modele, plan, socle } from '../../../testing/planEssai';
import { PASSEE, type Reponses } from '../../engine/formulas/reponses';
import { NIVEAUX } from '../../engine/interview/niveaux';
import type { LigneChiffres, RubriqueImport } from '../../engine/finances/rubriquesImport';
import { parcoursNiveau } from '../../engine/interview/parcours';
import { avancee, questionDe } from './avancee';
import { remarquesSur } from './remarques';

/** Her clients pay after three months: what they owe depends on what she sells. */
const reponses: Reponses = { q_apport: 500, q_delai_clients: 90, q_jours_stock: 30 };

const ligne = (rubrique: RubriqueImport, montantUsd: number): LigneChiffres => ({
  rubrique,
  periode: '2025',
  montantUsd,
  devise: 'USD',
  ligneSource: 1,
});
const chiffresReels = {
  lignes: [ligne('ventes', 90_000), ligne('achats', 60_000), ligne('depenses_fixes', 9000)],
  confirmeLe: '2026-03-01T08:00:00.000Z',
  empreinte: '',
};

test.each(NIVEAUX)('level %i: a question names the need of her plan', (niveau) => {
  // The real accounts are passed at each level, though avancee reads their lines at level 4 only:
  // the plan must make the same choice for the needs to agree.
  const projet = { niveau, reponses, chiffresReels };
  const { envSocle } = avancee(modele, socle, projet, PARAMS, []);
  const { chiffres } = plan(niveau, reponses, { chiffresReels });
  expect(envSocle.besoin_total_usd).toBe(chiffres.besoinTotal);
  expect(envSocle.montant_demande_usd).toBe(chiffres.montantDemande);
});

test.each(NIVEAUX)(
  'level %i: a rate that her plan led her to tell can be found again',
  (niveau) => {
    const demandeLeTaux = (reponses: Reponses) =>
      avancee(modele, socle, { niveau, reponses }, PARAMS, []).posees.some(
        ({ question }) => question.id === 'q_taux',
      );
    expect(demandeLeTaux({})).toBe(false);
    expect(demandeLeTaux({ q_taux: 0.18 })).toBe(true);
    // A text where a rate is expected still counts as something told: the question stays in the
    // list, where she can correct it.
    expect(demandeLeTaux({ q_taux: 'abîmé' })).toBe(true);
  },
);

test.each([null, 6])(
  'nobody offers her a loan: %s months without repaying are asked about only if they count',
  (q_differe) => {
    // Null stands for no answer. With no offer made, the question is left out; once 6 is told, it
    // must stay reachable.
    const reponses = { q_conditions_proposees: false, q_differe };
    const { posees } = avancee(modele, socle, { niveau: 3, reponses }, PARAMS, []);
    expect(posees.some(({ question }) => question.id === 'q_differe')).toBe(q_differe !== null);
  },
);

// Both cases share the same figures and differ only in the kind of money wished for, so the remark
// about heavy repayments must depend on it: a grant raises none.
test.each([
  ['pret', ['r_echeance_trop_lourde']],
  ['subvention', []],
])('a duration too short for her budget, when she wishes a "%s"', (nature, attendues) => {
  const programme = parcoursNiveau(socle, 1);
  const { messages } = remarquesSur(
    questionDe(modele, programme, 'q_duree')!,
    { q_duree: 3 },
    {
      modele,
      programme,
      params: PARAMS,
      langue: 'fr',
      reponses: {
        q_montant_sollicite: 2800,
        q_nature_souhaitee: nature,
        q_autres_revenus_menage: 0,
        q_depenses_menage: 50,
        q_credits_mensuels: 0,
      },
      posees: [],
      pieces: null,
      themesEcartes: [],
    },
  );
  expect(messages.map(({ id }) => id)).toEqual(attendues);
});

/**
 * In the order in which they must be asked: the test below compares the end of the list item by
 * item, so a paper added or moved in the base must be added or moved here.
 */
const PAPIERS = [
  'q_piece_identite',
  'q_rccm_numero',
  'q_rccm_date',
  'q_rccm_photo',
  'q_idnat_photo',
  'q_nif',
  'q_logo',
  'q_lettres_intention',
  'q_photo_comptes',
  'q_photo_releves',
];

test('once a plan is finished, what it lacks comes before what a fuller one asks', () => {
  const projet = { niveau: 2, reponses: { q_stade: 'existe' } } as const;
  const { posees } = avancee(modele, socle, projet, PARAMS, []);
  // Gives 1 as the answer to each question asked, which is enough to count it as answered.
  const toutes = Object.fromEntries(posees.map(({ question }) => [question.id, 1]));
  const sans = (...ids: readonly string[]) => {
    // Spread last, the nulls take away the answers of the named questions.
    const reponses = { ...toutes, ...Object.fromEntries(ids.map((id) => [id, null])) };
    // Level 1 is the finished one while level 2 is under way, so aCompleter looks no further than
    // level 1.
    const ou = avancee(modele, socle, { ...projet, niveauxMesures: [1], reponses }, PARAMS, []);
    return [ou.aCompleter, ou.prochaine].map((posee) => posee?.question.id);
  };
  // Both are open, but q_recit_besoin belongs to the finished level and goes first. With q_farine
  // alone, nothing is lacking there, and prochaine falls back on the first open question.
  expect(sans('q_farine', 'q_recit_besoin')).toEqual(['q_recit_besoin', 'q_recit_besoin']);
  expect(sans('q_farine')).toEqual([undefined, 'q_farine']);
  expect(sans()).toEqual([undefined, undefined]);
});

test('her papers come last, and the level ends without them', () => {
  // Answers of an established business, with which the whole list of papers is asked.
  const etablie: Reponses = { q_stade: 'existe', q_a_rccm: true, q_compte_bancaire: true };
  const dossier = (reponses: Reponses) => ({ niveau: 3, reponses }) as const;
  const { posees } = avancee(modele, socle, dossier(etablie), PARAMS, []);
  const ids = posees.map(({ question }) => question.id);
  expect(ids.slice(-PAPIERS.length)).toEqual(PAPIERS);

  // Optional papers are passed, the rest answered. The answers in etablie are kept rather than
  // replaced by 1, so the second run starts from the same facts.
  const dites = posees.map(({ question: { id, obligatoire } }) => [
    id,
    PAPIERS.includes(id) && !obligatoire ? PASSEE : (etablie[id] ?? 1),
  ]);
  const ou = avancee(modele, socle, dossier(Object.fromEntries(dites)), PARAMS, []);
  // A passed paper counts as dealt with, both for the next question and for the number left.
  expect([ou.prochaine, ou.restantes]).toEqual([null, 0]);
});
