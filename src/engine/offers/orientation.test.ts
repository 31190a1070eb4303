/*
 * Runs orienter on small offers and checks the status, the reasons, the facts to tell, the
 * questions left and the order it returns. One told project, RACONTE, is the common ground: juger
 * sends a single offer with a few answers changed, and classer sends a catalogue. The first tables
 * go through the three statuses; then come the ranking, the hiding of drafts, formulas with
 * faults, and a fact asked for by several questions. The expected numbers mostly rest on 3000
 * dollars asked, at 2800 francs for one.
 */
import { fr } from '../../data/schema';
import type { NatureOffre, Offre } from '../../data/schema-offre';
import { geler } from '../formulas/geler';
import { modeleEssai } from '../../../testing/modeleEssai';
import { offreEssai, regleEssai } from '../../../testing/offreEssai';
import { orienter, type OffreOrientee } from './orientation';
import { PASSEE, type Params, type Reponses } from '../formulas/reponses';
import {
  moduleEssai,
  questionSocle,
  rattrapage,
  recit,
  socleEssai,
} from '../../../testing/socleEssai';

const params: Params = { taux_usd_cdf: 2800, ville: 'Goma', date_jour: '2026-03-05' };
/**
 * Its sector is 'agroalimentaire', on which the sector cases below rely.
 */
const modele = geler(modeleEssai({}));

/** Only the need belongs to every offer's own questions; the rest of the base is told elsewhere. */
const socle = geler(
  socleEssai({
    modules: [
      moduleEssai('besoin', [
        recit('besoin', ['montant_sollicite_usd', 'province', 'nature_souhaitee']),
      ]),
      moduleEssai('entreprise', [
        questionSocle('formalisee', 'oui_non', { variable: 'entreprise_formalisee' }),
        questionSocle('anciennete_ans', 'nombre'),
        questionSocle('promoteur_femme', 'oui_non'),
        questionSocle('promoteur_jeune', 'oui_non'),
        recit('atelier', ['fours']),
        questionSocle('tables', 'nombre', { texte: fr('Combien de tables as-tu ?') }),
      ]),
    ],
  }),
);

/** Three thousand dollars, asked in Ituri by an enterprise that is five years old. */
const RACONTE: Reponses = {
  q_recit_besoin: 'Il me faut 3 000 $.',
  'x:montant_sollicite_usd': 3000,
  'x:province': 'ituri',
  q_formalisee: true,
  q_anciennete_ans: 5,
  'x:fours': 2,
  q_tables: 4,
};

type Options = Parameters<typeof orienter>[6];

const classer = (offres: readonly Offre[], reponses: Reponses = RACONTE, options?: Options) =>
  orienter(modele, socle, geler(offres), geler(reponses), params, 'fr', options);

/**
 * The answers given are laid over RACONTE, so a null takes a told fact back, as q_tables: null
 * does.
 */
function juger(reste: Partial<Offre>, reponses: Reponses = {}): OffreOrientee {
  const [orientee] = classer([offreEssai('o', reste)], { ...RACONTE, ...reponses });
  // The "!" holds because a test offer is published unless told otherwise; a draft would give an
  // empty list and undefined here.
  return orientee!;
}

const enFrancs = (min: number, max: number) => ({ montant: { min, max, devise: 'CDF' } }) as const;

// The amounts sit on the limits: 5 600 000 to 8 400 000 FC is 2000 to 3000 dollars, and 6 000 000
// FC is 2142.86, rounded to 2143. Five years meet a minimum of 5, and a minimum of 0 passes even
// with the age unknown.
test.each<[string, Partial<Offre>, Reponses]>([
  ['an amount at the top of the range', { montant_usd: { min: 100, max: 3000 } }, {}],
  ['an amount at its bottom', { montant_usd: { min: 3000, max: 9000 } }, {}],
  ['francs, at the rate of the day', enFrancs(5_600_000, 8_400_000), {}],
  [
    'francs up to the top, told as whole dollars',
    enFrancs(100_000, 6_000_000),
    { 'x:montant_sollicite_usd': 2143 },
  ],
  ['a sector among those wanted', { criteres: { secteurs_inclus: ['agroalimentaire'] } }, {}],
  ['the right province', { criteres: { provinces: ['kwilu', 'ituri'] } }, {}],
  ['a registered enterprise', { criteres: { formalisation_requise: true } }, {}],
  ['one just old enough', { criteres: { anciennete_min_ans: 5 } }, {}],
  ['no age asked', { criteres: { anciennete_min_ans: 0 } }, { q_anciennete_ans: null }],
  ['a rule that holds', { regles_eligibilite: [regleEssai('fours >= 2 et tables > 3')] }, {}],
])('possible: %s', (_cas, reste, reponses) => {
  expect(juger(reste, reponses)).toMatchObject({ statut: 'possible', raisons: [], aSavoir: [] });
});

// Several cases miss by one step: 3000 against a top of 2999 or a bottom of 3001, five years
// against 6, two ovens where more than 2 are needed.
test.each<[Partial<Offre>, Reponses, string]>([
  [{ montant_usd: { min: 50, max: 2999 } }, {}, 'Cette offre va de 50 $ à 2 999 $.'],
  [{ montant_usd: { min: 3001, max: 9000 } }, {}, 'Cette offre va de 3 001 $ à 9 000 $.'],
  [enFrancs(10_000, 1_000_000), {}, 'Cette offre va de 10 000 FC à 1 000 000 FC (≈ 4 $ à 357 $).'],
  [
    { criteres: { secteurs_exclus: ['agroalimentaire'] } },
    {},
    "Ton secteur n'est pas financé par cette offre.",
  ],
  [
    { criteres: { secteurs_inclus: ['transport'] } },
    {},
    "Cette offre vise d'autres secteurs que le tien.",
  ],
  [{ criteres: { provinces: ['kwilu'] } }, {}, "Cette offre n'est pas proposée dans ta province."],
  [
    { criteres: { formalisation_requise: true } },
    { q_formalisee: false },
    'Cette offre demande une entreprise enregistrée (RCCM).',
  ],
  [
    { criteres: { anciennete_min_ans: 6 } },
    {},
    "Cette offre demande une entreprise d'au moins 6 an(s).",
  ],
  [
    { regles_eligibilite: [regleEssai('fours > 2', 'Il faut 3 fours, tu en as {{fours}}.')] },
    {},
    'Il faut 3 fours, tu en as 2.',
  ],
])('%#: not for the user, with the reason', (reste, reponses, raison) => {
  expect(juger(reste, reponses)).toMatchObject({
    statut: 'pas_pour_toi',
    raisons: [raison],
    aSavoir: [],
  });
});

// An empty, null or skipped answer is a fact to tell and not a refusal. The first case sets no
// range, yet the amount is still asked for. The age needed by both a criterion and a rule is named
// once. In the last two the comparison fails on its types, so province is named for the rule, or a
// general phrase when it has no variable.
test.each<[Partial<Offre>, Reponses, readonly string[]]>([
  [{}, { 'x:montant_sollicite_usd': null }, ['le montant que tu demandes']],
  [{ criteres: { provinces: ['kwilu'] } }, { 'x:province': '' }, ['la province de ton activité']],
  [
    { criteres: { formalisation_requise: true } },
    { q_formalisee: null },
    ['si ton entreprise a un RCCM'],
  ],
  // Skipped is not said: "(passée)" would pass for a yes.
  [
    { criteres: { formalisation_requise: true } },
    { q_formalisee: PASSEE },
    ['si ton entreprise a un RCCM'],
  ],
  [
    { criteres: { anciennete_min_ans: 1 }, regles_eligibilite: [regleEssai('anciennete_ans < 9')] },
    { q_anciennete_ans: null },
    ["l'âge de ton entreprise"],
  ],
  // What the story may tell, a question, and a name of nowhere; the rule waits for all of them.
  [
    { regles_eligibilite: [regleEssai('province == nul ou fours > tables ou part_du_sol > 0')] },
    { 'x:fours': null, q_tables: null },
    ['fours', '« Combien de tables as-tu ? »', 'part du sol'],
  ],
  // Everything is known, and the formula fails.
  [{ regles_eligibilite: [regleEssai('province > 2')] }, {}, ['la province de ton activité']],
  [{ regles_eligibilite: [regleEssai("'a' > 2")] }, {}, ['une condition de cette offre']],
])('%#: facts to tell before one can say', (reste, reponses, aSavoir) => {
  expect(juger(reste, reponses)).toMatchObject({ statut: 'a_completer', raisons: [], aSavoir });
});

test('a reason decides, and what is still to tell is kept', () => {
  const criteres = { secteurs_exclus: ['agroalimentaire'], provinces: ['kwilu'] };
  expect(juger({ criteres }, { 'x:province': null })).toMatchObject({
    statut: 'pas_pour_toi',
    raisons: ["Ton secteur n'est pas financé par cette offre."],
    aSavoir: ['la province de ton activité'],
  });
});

test('a rule reads the answer to the offer’s own question', () => {
  const offre: Partial<Offre> = {
    questions_supplementaires: [
      moduleEssai('ruches', [questionSocle('ruches', 'nombre', { texte: fr('Tes ruches ?') })]),
    ],
    regles_eligibilite: [regleEssai('ruches + fours >= 5', 'Tu as {{ruches}} ruche(s).')],
  };
  // Three hives and two ovens make 5 and the rule holds; one hive makes 3 and it does not. The
  // single question left is the offer's own, since the need is already told.
  expect(juger(offre)).toMatchObject({ aSavoir: ['« Tes ruches ? »'], questionsRestantes: 1 });
  expect(juger(offre, { q_ruches: 3 })).toMatchObject({
    statut: 'possible',
    questionsRestantes: 0,
  });
  expect(juger(offre, { q_ruches: 1 }).raisons).toEqual(['Tu as 1 ruche(s).']);
});

describe('order', () => {
  const ids = (offres: readonly OffreOrientee[]) => offres.map(({ offre }) => offre.id);
  const pour = (...cibles_prioritaires: ('femmes' | 'jeunes')[]) => ({
    criteres: { cibles_prioritaires },
  });
  const nature = (id: string, sienne: NatureOffre, montant = { min: 0, max: 6000 }) =>
    offreEssai(id, { nature: sienne, montant_usd: montant });

  test('the status, the nature wished, the priority, the amount, the questions left, the catalogue', () => {
    const autour = { montant_usd: { min: 0, max: 6000 } };
    // With a loan wished, the grant falls behind the repaid offers despite its priority for women.
    // Among those, priority beats a perfect range; then come gaps of 0, then 500 / 7000 = 0.07 for
    // a middle of 3500, then about 0.5 for the open range. At gap 0, m_entreprise still has
    // promoteur_jeune to ask, which puts that offer after the two tied ones, themselves kept in
    // catalogue order.
    const catalogue = [
      offreEssai('pas pour toi', { montant_usd: { min: 0, max: 10 } }),
      offreEssai('à compléter', { ...autour, regles_eligibilite: [regleEssai('inconnu')] }),
      offreEssai('autre nature', { ...autour, ...pour('femmes'), nature: 'subvention' }),
      offreEssai('sans montant'),
      offreEssai('milieu plus loin', { montant_usd: { min: 0, max: 7000 } }),
      offreEssai('plus de questions', { ...autour, modules_requis: ['m_entreprise'] }),
      offreEssai('première du catalogue', autour),
      offreEssai('seconde du catalogue', autour),
      offreEssai('pour les femmes', pour('jeunes', 'femmes')),
    ];
    const reponses = { ...RACONTE, 'x:nature_souhaitee': 'pret', q_promoteur_femme: true };
    expect(ids(classer(catalogue, reponses))).toEqual([
      'pour les femmes',
      'première du catalogue',
      'seconde du catalogue',
      'plus de questions',
      'milieu plus loin',
      'sans montant',
      'autre nature',
      'à compléter',
      'pas pour toi',
    ]);
  });

  // A wish for a loan brings forward the natures that are repaid, guarantees included; a wish for
  // a grant favours subvention alone. The others keep the catalogue's order, as do all five when
  // the user does not know.
  test.each([
    ['pret', ['pret', 'pret_garanti', 'garantie', 'participation', 'subvention']],
    ['subvention', ['subvention', 'participation', 'pret', 'pret_garanti', 'garantie']],
    ['ne_sait_pas', ['participation', 'pret', 'subvention', 'pret_garanti', 'garantie']],
  ])('who wishes %s', (souhait, attendus) => {
    const natures = ['participation', 'pret', 'subvention', 'pret_garanti', 'garantie'] as const;
    const catalogue = natures.map((sienne) => nature(sienne, sienne));
    const reponses = { ...RACONTE, 'x:nature_souhaitee': souhait };
    expect(ids(classer(catalogue, reponses))).toEqual(attendus);
  });

  test('without an amount or a rate, the range of an offer does not count', () => {
    const catalogue = [offreEssai('loin', { montant_usd: { min: 0, max: 90 } }), offreEssai('b')];
    const sansMontant = { ...RACONTE, 'x:montant_sollicite_usd': null };
    // With 3000 told, loin would be refused and come last; without it both offers wait for the
    // amount, the gap is 0 and the catalogue's order stays.
    expect(ids(classer(catalogue, sansMontant))).toEqual(['loin', 'b']);

    const sansTaux = { ...params, taux_usd_cdf: 0 };
    const francs = [nature('dollars', 'pret'), offreEssai('francs', enFrancs(1, 2))];
    // At a rate of 0 the range in francs is unknown, so 1 to 2 francs refuses no one and gives no
    // gap.
    expect(orienter(modele, socle, francs, RACONTE, sansTaux)).toMatchObject([
      { offre: { id: 'dollars' } },
      { offre: { id: 'francs' }, statut: 'possible' },
    ]);
  });
});

test('drafts only when asked for, withdrawn offers never', () => {
  // The undefined status gives the id 'undefined' and stays hidden in both calls, as only two
  // statuses can pass the filter.
  const catalogue = (['brouillon', 'publiee', 'retiree', undefined] as const).map((statut) =>
    offreEssai(String(statut), { statut_publication: statut }),
  );
  expect(classer(catalogue)).toMatchObject([{ offre: { id: 'publiee' } }]);
  expect(classer(catalogue, RACONTE, { inclureBrouillons: true })).toMatchObject([
    { offre: { id: 'brouillon' } },
    { offre: { id: 'publiee' } },
  ]);
});

// The first formula cannot be parsed. The second can, and in a rule it would only leave a fact to
// tell; as the condition of a question it throws.
test.each<[string, Partial<Offre>]>([
  ['rule', { regles_eligibilite: [regleEssai('fours >')] }],
  [
    'question',
    {
      questions_supplementaires: [
        moduleEssai('x', [questionSocle('x', 'texte', { condition: 'province > 2' })]),
      ],
    },
  ],
])('an offer with a faulty %s is told to its author, and hides no other', (_cas, reste) => {
  const catalogue = [offreEssai('fautive', reste), offreEssai('bonne')];
  expect(() => classer(catalogue)).toThrow(/province > 2|fours >/);
  expect(classer(catalogue, RACONTE, { ecarterIllisibles: true })).toMatchObject([
    { offre: { id: 'bonne' } },
  ]);
});

test('a fact told for something else is not waited for, even when the offer asks for it itself', () => {
  const socleDesBiens = socleEssai({
    modules: [
      moduleEssai('petit_credit', [questionSocle('biens', 'texte')]),
      moduleEssai('banque', [rattrapage('biens_banque', 'texte', { variable: 'biens' })]),
    ],
  });
  const catalogue = [
    offreEssai('du socle', { modules_requis: ['m_banque'] }),
    offreEssai('la sienne', {
      questions_supplementaires: [
        moduleEssai('sienne', [
          rattrapage('biens_offre', 'texte', { variable: 'biens' }),
          questionSocle('voisins', 'nombre'),
        ]),
      ],
    }),
  ];
  // The results come sorted, yet fewer questions left goes first and ties keep the catalogue's
  // order, so the counts read in that order here.
  const restantes = (reponses: Reponses) =>
    orienter(modele, socleDesBiens, catalogue, reponses, params).map(
      ({ questionsRestantes }) => questionsRestantes,
    );
  // With nothing told, the first offer has its catch-up on biens to ask, and the second has its
  // own plus voisins. q_biens fills the same variable under another id, so both catch-ups drop
  // out.
  expect(restantes({})).toEqual([1, 2]);
  expect(restantes({ q_biens: 'Une moto' })).toEqual([0, 1]);
  expect(restantes({ q_biens: 'Une moto', q_voisins: 3 })).toEqual([0, 0]);
});
