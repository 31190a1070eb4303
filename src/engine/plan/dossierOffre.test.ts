/*
 * Checks the dossier built for one offer: its loan, accounts, scoring grid, sections, alerts,
 * blocking rules and documents. The first tests go through `dossier`, which joins a small trade
 * with round figures to a small question base, so that the expected amounts can be worked out by
 * hand. The last group goes through `dossierDe`, which uses the fuller trade and base of the plan
 * tests and compares the dossier with the plan made from the same answers. Each test changes only
 * the offer, the answers, the papers or the real figures that it is about.
 */
import { fr, type RegleCoherence } from '../../data/schema';
import type { NatureOffre, Offre } from '../../data/schema-offre';
import type { PieceExigeeSocle, SectionSocle } from '../../data/schema-socle';
import { genererDossierOffre } from './dossierOffre';
import { geler } from '../formulas/geler';
import { modeleEssai } from '../../../testing/modeleEssai';
import * as boulangerie from '../../../testing/planEssai';
import { offreEssai, regleEssai } from '../../../testing/offreEssai';
import type { Piece } from '../papers/reglesPieces';
import type { Params, Reponses } from '../formulas/reponses';
import type { DemandePlan } from './sujetPlan';
import { moduleEssai, questionSocle, socleEssai } from '../../../testing/socleEssai';

/**
 * A fixed day, city and exchange rate keep the results the same on any machine and date.
 */
const params: Params = { taux_usd_cdf: 2800, ville: 'Goma', date_jour: '2026-03-05' };

/** Each month 1 000 sold, 400 of purchases and 300 of fixed spending; 3 600 to invest, 1 200 of them there. */
const modele = geler(
  modeleEssai({
    formules: {
      ca_mensuel_usd: '1000',
      couts_variables_mensuels_usd: '400',
      charges_fixes_mensuelles_usd: '300',
      investissement_total_usd: '3600',
      apport_usd: '1200',
    },
  }),
);

/**
 * The instructions quote the amount, so a test can see that figures are filled in there as well as
 * in the text.
 */
const section = (cle: string, gabarit: string): SectionSocle => ({
  cle,
  titre: cle.toUpperCase(),
  gabarit,
  consignes_ia: 'Dis {{montant_sollicite_usd|usd}}.',
});

/**
 * Without a condition the document is wanted in all cases here.
 */
const piece = (id: string, condition?: string): PieceExigeeSocle => ({
  id,
  document: id,
  type: 'document',
  obligatoire: true,
  condition,
});

const alerte = (id: string, alerte_si: string, questions_concernees: string[]): RegleCoherence => ({
  id,
  description: '',
  alerte_si,
  niveau: 'a_verifier',
  message: fr('{{montant_sollicite_usd|usd}} ?'),
  questions_concernees,
});

/**
 * `trop` fires above 2 000. The condition of `attend` holds whatever the figures, so only its
 * unanswered question `q_local` can keep it silent. Among the documents, `registre` is a name that
 * no question here defines, while `local` is one that may go unanswered.
 */
const socle = geler({
  ...socleEssai({
    modules: [
      moduleEssai('besoin', [
        questionSocle('montant', 'montant', { variable: 'montant_sollicite_usd' }),
        questionSocle('taux_pret_annuel', 'nombre'),
        questionSocle('duree_pret_mois', 'nombre'),
        questionSocle('differe_mois', 'nombre'),
        questionSocle('local', 'choix_unique', {
          options: [{ valeur: 'a_moi', libelle: fr('Chez moi'), pictogramme: '' }],
        }),
      ]),
    ],
    regles: [
      alerte('trop', 'montant_sollicite_usd > 2000', ['q_montant']),
      alerte('attend', 'vrai', ['q_montant', 'q_local']),
    ],
  }),
  sections_zr: [section('projet', 'Local : {{local|libelle}}.'), section('pret', '')],
  pieces_justificatives: [piece('rccm', 'registre'), piece('bail', 'local'), piece('identite')],
});

/** The whole loan is due in month 24: until then, 24 of interest a month. */
const TERMES: Reponses = { q_taux_pret_annuel: 0.12, q_duree_pret_mois: 24, q_differe_mois: 23 };

/**
 * The default answers apply when the argument is undefined, which a test below relies on to reach
 * the papers. An empty object is different: nothing was told.
 */
function dossier(
  reste: Partial<Offre> = {},
  reponses: Reponses = { q_montant: 2400, ...TERMES },
  pieces: readonly Piece[] = [],
) {
  const parametres = { taux_impot: 0.25, duree_amortissement_ans: 3 };
  // `reste` is spread last, so a test can replace the tax and depreciation settings too.
  const offre = geler(offreEssai('o', { parametres, ...reste }));
  return genererDossierOffre(modele, socle, offre, geler(reponses), params, 'fr', geler(pieces));
}

/**
 * Worked out on paper. 3 600 are left each year before 1 200 of depreciation and 288 of interest: 528
 * of tax. In the second year 3 072 pay 2 688 of instalments, 1.142857 times.
 */
test('the cover of the repayments is shown rounded, and the grid judges it as it is', () => {
  const critere = { libelle: '', sens: 'plus_haut_mieux', seuil_alerte: 0.3 };
  // The first threshold, 1.142, lies between the rounded cover of 1.14 and the real 1.142857:
  // judging the rounded figure would lose the `ok`.
  const { env, finance, grille } = dossier({
    grille: [
      { ...critere, id: 'dscr', indicateur: 'dscr_min', seuil_ok: 1.142, poids: 2 },
      { ...critere, id: 'apport', indicateur: 'apport_part', seuil_ok: 0.5, poids: 1 },
      { ...critere, id: 'inconnu', indicateur: 'nulle_part', seuil_ok: 1, poids: 9 },
    ],
  });
  expect(finance.indicateurs.dscrMin).toBeCloseTo(3072 / 2688, 9);
  expect(env).toMatchObject({ dscr_min: 1.14, apport_part: 0.33, besoin_total_pme_usd: 3600 });
  // A share of 0.333 falls between the alert threshold of 0.3 and the good one of 0.5, hence
  // `alerte`. An unknown indicator drops out of the score with its weight: counting its 9 would
  // give 2.5 / 12, about 21, in place of 83.
  expect(grille.criteres.map(({ statut }) => statut)).toEqual(['ok', 'alerte', 'inconnu']);
  // (2 × 1 + 1 × 0.5) of 3.
  expect(grille.score).toBe(83);
});

/**
 * The longest duration, 36 months, is the one assumed when she told none.
 */
const conditions_indicatives = { taux_annuel: 0.18, duree_mois: { min: 6, max: 36 } };

// Told terms win over the offer's, and the offer's fill in when she told none. A guarantee without
// either leaves the rate and the duration to be told. A grant or a stake has no loan, even with
// loan terms told.
test.each<[NatureOffre, Partial<Offre>, Reponses, object]>([
  [
    'pret',
    { conditions_indicatives },
    TERMES,
    { statut: 'confirme', montant: 2400, tauxAnnuel: 0.12, dureeMois: 24, differeMois: 23 },
  ],
  [
    'pret_garanti',
    { conditions_indicatives },
    {},
    { statut: 'hypothese_offre', montant: 2400, tauxAnnuel: 0.18, dureeMois: 36 },
  ],
  ['garantie', {}, {}, { statut: 'a_raconter', montant: 2400, manquants: ['taux', 'duree'] }],
  ['subvention', { conditions_indicatives }, TERMES, { statut: 'sans_pret', montant: 0 }],
  ['participation', {}, TERMES, { statut: 'sans_pret', montant: 0 }],
])('the money of an offer of nature %s', (nature, reste, termes, attendu) => {
  // The amount stays the same in all rows, so only the nature and the terms explain the
  // differences.
  const { env, finance, pret } = dossier({ nature, ...reste }, { q_montant: 2400, ...termes });
  expect(pret).toMatchObject(attendu);
  expect(env).toMatchObject({
    montant_sollicite_usd: 2400,
    taux_pret_retenu: pret.tauxAnnuel,
    duree_pret_retenue_mois: pret.dureeMois,
    pret_statut: pret.statut,
    pret_etiquette: pret.etiquette ?? '',
  });
  expect(finance.pretIncomplet).toBe(pret.statut === 'a_raconter');
  // One line for each month of the loan: 24 or 36 here. The schedule is empty when the terms are
  // incomplete, and also when there is no loan and so no duration.
  expect(finance.echeancier).toHaveLength(pret.statut === 'a_raconter' ? 0 : (pret.dureeMois ?? 0));
  // The money covers the need whatever its nature, and is never the owner's.
  expect(finance.ecartFinancement).toBe(0);
  // 1 200 of her own out of 3 600. Counting the offer's 2 400 as hers would make it 1.
  expect(finance.indicateurs.apportPart).toBeCloseTo(1 / 3, 9);
});

test('nothing told: the dossier asks what is left to find, and says no sentence without a fact', () => {
  const { env, pret, sections, alertes } = dossier({}, {});
  // What is left to find: 3 600 to invest less her 1 200.
  expect(env.montant_sollicite_usd).toBe(2400);
  expect(pret.manquants).toEqual(['taux', 'duree']);
  expect(sections[0]).toEqual({
    cle: 'projet',
    titre: 'PROJET',
    texte: 'À raconter.',
    consignes_ia: 'Dis 2 400 $.',
  });
  // The amount of 2 400 exceeds the limit of `trop`, but it was worked out and not told:
  // `q_montant` has no answer, so the rule stays silent.
  expect(alertes).toEqual([]);
});

test('the offer orders the sections, and its own quote the loan', () => {
  // The offer names `pret` before `projet`, the reverse of the base, and its own section comes
  // after both.
  const { sections } = dossier(
    {
      rubriques: ['pret', 'projet'],
      sections_supplementaires: [section('conditions', 'Taux : {{taux_pret_retenu|pourcent}}.')],
    },
    { q_montant: 2400, q_local: 'a_moi', ...TERMES },
  );
  // The template of `pret` is empty, so its heading stands over the words for what is still to
  // tell. The rate shown is the 12 % that she told.
  expect(sections.map(({ cle, texte }) => [cle, texte])).toEqual([
    ['pret', 'À raconter.'],
    ['projet', 'Local : Chez moi.'],
    ['conditions', 'Taux : 12 %.'],
  ]);
});

test('what blocks, what alerts, and the documents that are there', () => {
  // `pieceExigeeId` is what ties this paper to the required document of the same id.
  const carte: Piece = {
    id: 'p1',
    nature: 'identite',
    format: 'image/jpeg',
    cibles: [],
    pieceExigeeId: 'identite',
  };
  // An eligibility rule states what must hold: 2 400 is not under 1 000, so its message blocks.
  const regles_eligibilite = [regleEssai('montant_sollicite_usd < 1000', 'Au plus 1 000 $.')];
  // Undefined brings in the default answers, which leave `local` untold.
  const { blocages, alertes, pieces } = dossier({ regles_eligibilite }, undefined, [carte]);
  expect(blocages.map(({ message }) => message)).toEqual(['Au plus 1 000 $.']);
  // The other rule waits for a question.
  expect(alertes.map(({ regle, message }) => [regle.id, message])).toEqual([['trop', '2 400 $ ?']]);
  // A condition on a name of nowhere keeps its document, one on an empty fact drops it.
  expect(pieces.map(({ id, fournie, piecesIds }) => [id, fournie, piecesIds])).toEqual([
    ['rccm', false, []],
    ['identite', true, ['p1']],
  ]);
});

test.each<[string, Reponses, readonly string[]]>([
  ['within its bounds', { q_duree_pret_mois: 12 }, []],
  ['never told, its own stands', {}, []],
  [
    'too long',
    { q_duree_pret_mois: 24 },
    ['Cette offre se rembourse en 12 mois (1 an) au plus. Tu as dit 24 mois (2 ans).'],
  ],
  [
    'too short',
    { q_duree_pret_mois: 2 },
    ['Cette offre se rembourse en 3 mois au moins. Tu as dit 2 mois.'],
  ],
])('the duration that she told, %s', (_, duree, attendues) => {
  const conditions_indicatives = { taux_annuel: 0.2, duree_mois: { min: 3, max: 12 } };
  const { raisons } = dossier({ conditions_indicatives }, { q_montant: 2400, ...duree });
  // The reason points to `q_duree`, the question to go back to, though the answer was given here
  // under another id. A duration equal to the maximum gives no reason.
  expect(raisons).toEqual(attendues.map((message) => ({ message, question: 'q_duree' })));
});

describe('what she told elsewhere', () => {
  /** None of it is asked by the offer. */
  const reponses: Reponses = {
    q_apport: 500,
    q_montant_sollicite: 2800,
    q_montant_operation: 2800,
    q_duree: 24,
    q_taux: 0.24,
    q_differe: 3,
    q_croissance_an2: 1,
    q_lettres_intention: 'piece:1',
    q_stock_jours: 20,
    q_garanties: [{ type_garantie: 'maison', description: 'À Lemba', valeur_usd: 9000 }],
    q_autres_revenus_menage: 0,
    q_depenses_menage: 100,
    q_credits_mensuels: 0,
    q_forme_juridique: 'ets',
  };
  // The names taken from `boulangerie` hide the small trade and base declared at the top of the
  // file. `chiffresReels` is left undefined unless a test gives real figures.
  const dossierDe = (offre: Partial<Offre>, chiffresReels?: DemandePlan['chiffresReels']) => {
    const { modele, socle, PARAMS } = boulangerie;
    // These terms differ from the told 24 % over 24 months, so a dossier that took the offer's
    // would not match the plan's loan.
    const sienne = offreEssai('o', {
      conditions_indicatives: { taux_annuel: 0.18, duree_mois: { min: 6, max: 36 } },
      ...offre,
    });
    return genererDossierOffre(modele, socle, sienne, reponses, PARAMS, 'fr', [], chiffresReels);
  };

  test('the loan, the accounts and the ratios are the plan’s, on real figures too', () => {
    const { pret, finance } = dossierDe({});
    // Level 3 is the plan that matches a loan offer on estimated figures; the real figures further
    // down are compared with level 4.
    const leur = boulangerie.plan(3, reponses);
    expect(pret).toEqual(leur.pret);
    expect(finance).toEqual(leur.finance);
    expect(finance.indicateurs.couvertureGaranties).toBeGreaterThan(1);

    // What the three lines of the accounts share. The literal types keep the currency from
    // widening to a plain string.
    const ligne = { periode: '2025', devise: 'USD', ligneSource: 1 } as const;
    const chiffresReels = {
      lignes: [
        { ...ligne, rubrique: 'ventes', montantUsd: 24_000 } as const,
        { ...ligne, rubrique: 'achats', montantUsd: 9000 } as const,
        { ...ligne, rubrique: 'salaires', montantUsd: 3000 } as const,
      ],
    };
    const surReels = dossierDe({}, chiffresReels);
    expect(surReels.finance).toEqual(boulangerie.plan(4, reponses, { chiffresReels }).finance);
    // The 24 000 of sales cover the year 2025, hence 2 000 a month in place of the trade's
    // estimate.
    expect(surReels.env.ca_mensuel_usd).toBe(2000);
  });

  test.each([
    ['a_creer', 'Sans objet.'],
    ['agrandir', 'À raconter.'],
  ])('a heading that the offer asks for stands over a word: %s', (q_stade, attendu) => {
    const { modele, socle, PARAMS } = boulangerie;
    const offre = offreEssai('o', { rubriques: ['annee_passee'] });
    const dits = { q_stade, q_antecedents_credit: 'aucun' };
    // A plan leaves out an empty section that has no object. Here the offer asked for the heading,
    // so it stays: a business yet to be created has no past year to tell, while one that grows
    // still has to tell it.
    const { sections } = genererDossierOffre(modele, socle, offre, dits, PARAMS);
    expect(sections.map(({ texte }) => texte)).toEqual([attendu]);
  });

  // Only a loan engages her property. For a grant or a stake the list of guarantees is emptied and
  // the title deed is not asked for.
  test.each<[NatureOffre, boolean]>([
    ['pret', true],
    ['subvention', false],
    ['participation', false],
  ])('her house, and its title among the papers, in the dossier of a %s', (nature, engagee) => {
    const { env, pieces, sections } = dossierDe({ nature, rubriques: ['garanties'] });
    expect(env.garanties).toHaveLength(engagee ? 1 : 0);
    expect(pieces.some(({ id }) => id === 'titres_garanties')).toBe(engagee);
    // What its sections say stays.
    expect(sections[0]?.texte).toContain('À Lemba');
  });

  test('the offer’s sections quote it, but rules on what only a fuller plan asks keep silent', () => {
    const rubriques = ['cinq_c', 'historique'];
    const { sections, alertes } = dossierDe({ rubriques });
    const textes = sections.map(({ texte }) => texte).join();
    // The instalment comes from her own terms: 2 800 at 2 % a month, with 3 months of interest
    // only, is repaid over the 21 left, about 164.60 each. At the offer's 18 % it would be lower.
    expect(textes).toContain("L'échéance de 165 $ dépasse les ");
    expect(textes).toContain('Établissement (Ets)');
    // The five Cs name the house, though it was told for the full list of guarantees.
    expect(textes).toContain('Biens donnés en garantie : Maison (À Lemba, valeur 9 000 $).');
    const ids = alertes.map(({ regle }) => regle.id);
    expect(ids).toEqual(['r_echeance_trop_lourde']);
    // The growth of 100 % was told from the start, but its rule speaks only once the offer
    // requires the module that asks for it.
    const exigeante = dossierDe({ modules_requis: ['m_croissance'] });
    expect(exigeante.alertes.map(({ regle }) => regle.id)).toEqual(['r_croissance_double', ...ids]);
    // With a grant there is no instalment, so the one alert left above goes too.
    expect(dossierDe({ nature: 'subvention' }).alertes).toEqual([]);
  });
});
