/*
 * Follows operations as read through the user's check: ticked or not, corrected, retained, then
 * turned into an answer on daily sales. Lines are made with `lire`, which runs the real
 * `lignesDeRevue`, so they start in the state she would see. The last table joins the whole path,
 * from the retained lines through `resumerOperations` to `appliquerConfirmation`.
 */
import { motoTaxi } from '../../data/moto_taxi';
import { MODELES } from '../../engine/interview/modeles';
import { resumerOperations, type OperationEcrite } from '../../engine/papers/resumeOperations';
import {
  appliquerConfirmation,
  basculerLigne,
  correctionMontant,
  corrigerLigne,
  lignesDeRevue,
  operationsRetenues,
  questionVentesParJour,
  type LigneRevue,
} from './revue';

const VENTE: OperationEcrite = {
  date: '5/3/2026',
  libelle: 'pain',
  montant: 12,
  sens: 'entree',
  devise: 'USD',
};
const QUESTION = { id: 'q_ventes', variable: 'ventes_jour' };

/**
 * Each argument changes some fields of `VENTE`, and its position becomes the `rang` of the line.
 */
const lire = (...operations: readonly Partial<OperationEcrite>[]) =>
  lignesDeRevue(operations.map((lue) => ({ operation: { ...VENTE, ...lue }, lignes: [] })));

test('a line counts when it is ticked and complete', () => {
  const lues = lire({}, { montant: null }, { montant: -3 }, { sens: null }, { devise: null });
  expect(lues.map(({ coche }) => coche)).toEqual([true, false, false, false, false]);
  // Ticking the four incomplete lines by hand retains none of them. The first counts once it has
  // an amount, and its tick is kept through the correction.
  const cochees = lues.slice(1).map(basculerLigne);
  expect(operationsRetenues(cochees)).toEqual([]);
  expect(operationsRetenues([corrigerLigne(cochees[0]!, { montant: 5 })])).toHaveLength(1);
});

test('a payment written with a minus counts as it was read', () => {
  // The minus is dropped unless the line is money coming in, and `lue` keeps the result too.
  // Typing 3 for a payment read as -3 is therefore no correction.
  const [payee, inconnue] = lire({ montant: -3, sens: 'sortie' }, { montant: -4, sens: null });
  expect(payee).toMatchObject({ coche: true, corrigee: false, operation: { montant: 3 } });
  expect(corrigerLigne(payee!, { montant: 3 }).corrigee).toBe(false);
  // With no direction read, the line started unticked. Giving the direction completes it but does
  // not tick it, hence the toggle.
  const dite = basculerLigne(corrigerLigne(inconnue!, { sens: 'sortie' }));
  expect(operationsRetenues([dite])).toMatchObject([{ montant: 4 }]);
});

test('what was read, typed again, is no correction', () => {
  const [ligne] = lire({}) as [LigneRevue];
  const corrigee = corrigerLigne(ligne, { montant: 13 });
  expect([corrigee.corrigee, corrigerLigne(corrigee, { montant: 12 }).corrigee]).toEqual([
    true,
    false,
  ]);
});

// Spaces and the point group thousands, and the comma marks decimals: "1 500,5" is 1500.5. Zero
// and negative amounts give null like words do, which leaves the line incomplete.
test.each([
  ['1 500', 1500],
  ['1\u202f500,5', 1500.5],
  ['15.000', 15_000],
  ['1,5,0', null],
  ['', null],
  ['0', null],
  ['-3', null],
  ['douze', null],
])('"%s" typed is %s', (texte, montant) => {
  expect(correctionMontant(texte)).toEqual({ montant });
});

test('three trades ask their sales per day in dollars', () => {
  const questions = MODELES.map((modele) => [modele.id, questionVentesParJour(modele)?.variable]);
  // Trades without such a question have an undefined variable and are filtered out; sorting frees
  // the test from the order of `MODELES`.
  expect(questions.filter(([, variable]) => variable).sort()).toEqual([
    ['boutique_alimentation', 'ventes_par_jour_usd'],
    ['moto_taxi', 'recette_jour'],
    ['vente_cosmetiques', 'ventes_jour'],
  ]);
  expect(questionVentesParJour(null)).toBeNull();
});

// Her own riding gives the question. Enlarging a business rules it out, and so does any stated way
// of riding other than "moi_meme".
test.each([
  [{ q_stade: 'existe', q_mode: 'moi_meme' }, 'recette_jour'],
  [{ q_stade: 'agrandir' }, undefined],
  [{ q_mode: 'chauffeur' }, undefined],
  [{ q_mode: 'les_deux' }, undefined],
])('the book of who answers %j tells %s', (reponses, variable) => {
  expect(questionVentesParJour(motoTaxi, reponses)?.variable).toBe(variable);
});

const RIEN = { reponses: {}, cible: null };
const CIBLE = {
  questionId: 'q_ventes',
  sousQuestionId: null,
  element: null,
  variables: ['ventes_jour'],
};
/**
 * All on one date, so the day's sales are 12 + 24 + 30 = 66.
 */
const LUES = lire({}, { montant: 24 }, { montant: 30 });
/**
 * `rang` counts from 0 and the marks from 1: this line is "ligne:2". With 18 in place of 24, the
 * day makes 60.
 */
const CORRIGEES = LUES.map((ligne) =>
  ligne.rang === 1 ? corrigerLigne(ligne, { montant: 18 }) : ligne,
);
/**
 * At 2800 francs per dollar, these 28,000 francs make 10 dollars. Without a confirmed rate no
 * answer is filled in, yet the line still counts as confirmed.
 */
const FRANCS = lire({ montant: 28_000, devise: 'CDF' });

// The marks of the lines do not depend on the sales being accepted or computed; the variable is
// marked only when an answer is given. One corrected line is enough to put it under `corrigees`.
test.each<[string, readonly LigneRevue[], object, object]>([
  [
    'as read',
    LUES,
    {},
    {
      reponses: { q_ventes: 66 },
      cible: CIBLE,
      confirmees: ['ligne:1', 'ligne:2', 'ligne:3', 'ventes_jour'],
      corrigees: [],
    },
  ],
  [
    'with a corrected line',
    CORRIGEES,
    {},
    {
      reponses: { q_ventes: 60 },
      cible: CIBLE,
      confirmees: ['ligne:1', 'ligne:3'],
      corrigees: ['ligne:2', 'ventes_jour'],
    },
  ],
  [
    'without the sales',
    CORRIGEES,
    { accepteVentes: false },
    { ...RIEN, confirmees: ['ligne:1', 'ligne:3'], corrigees: ['ligne:2'] },
  ],
  [
    'in a trade that asks no sales',
    FRANCS,
    { question: null },
    { ...RIEN, confirmees: ['ligne:1'], corrigees: [] },
  ],
  ['in francs, at no rate', FRANCS, {}, { ...RIEN, confirmees: ['ligne:1'], corrigees: [] }],
  [
    'in francs, at her rate',
    FRANCS,
    { tauxConfirme: 2800 },
    {
      reponses: { q_ventes: 10 },
      cible: CIBLE,
      confirmees: ['ligne:1', 'ventes_jour'],
      corrigees: [],
    },
  ],
  ['with nothing ticked', LUES.map(basculerLigne), {}, { ...RIEN, confirmees: [], corrigees: [] }],
])('a reading confirmed %s', (_, lignes, choix, attendu) => {
  // The summary must come from the same lines as those passed on, since `appliquerConfirmation`
  // does not compare them. `choix` is spread last, so that it overrides the defaults.
  const resume = resumerOperations(operationsRetenues(lignes));
  const defaut = { question: QUESTION, accepteVentes: true, tauxConfirme: null };
  expect(appliquerConfirmation({ lignes, resume, ...defaut, ...choix })).toEqual(attendu);
});
