/*
 * Feeds `lireCatalogue` sound and damaged catalogues and checks what survives. The common base is
 * judged as a whole, so one bad part turns `socle` into null, while offers are judged one by one
 * and a faulty one leaves its neighbours in place. Both tables start from good data and override
 * one part of it, except where the base itself is absent or a list. The last test covers input
 * that is damaged at the top level.
 */
import type { Offre } from '../../data/schema-offre';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { offreEssai, regleEssai } from '../../../testing/offreEssai';
import { moduleEssai, questionSocle } from '../../../testing/socleEssai';
import { lireCatalogue } from './catalogue';

/**
 * Meets the check on `grille`: a text indicator, three numbers and a filled label. It has no
 * `message_entrepreneur`, which may be absent; one case below takes its `poids` away.
 */
const CRITERE = {
  id: 'apport',
  libelle: 'Apport',
  indicateur: 'apport_part',
  sens: 'plus_haut_mieux',
  seuil_ok: 0.2,
  seuil_alerte: 0.1,
  poids: 1,
};

/**
 * Only the condition varies: "age > 18" can be read as a formula, "age >" lacks its right side.
 */
const question = (condition: string) => questionSocle('x', 'texte', { condition });

// Identity counts, not just equality: `choisirSocle` remembers renamed bases by object, so a copy
// made at each reading would be renamed again each time.
test('a sound base is handed over as it came', () =>
  expect(lireCatalogue({ socle: SOCLE_EMBARQUE }).socle).toBe(SOCLE_EMBARQUE));

// Null is what lets `choisirSocle` fall back on the carried base. Here settings must be complete:
// `taux_impot` alone fails, whereas an offer may give only those it changes, since they are laid
// over the carried ones.
test.each([
  ['no base', undefined],
  ['a list', [SOCLE_EMBARQUE]],
  ['no settings', { ...SOCLE_EMBARQUE, parametres: null }],
  ['a setting less', { ...SOCLE_EMBARQUE, parametres: { taux_impot: 0.3 } }],
  ['no plans', { ...SOCLE_EMBARQUE, plans_niveau: [] }],
  ['a plan that is no list', { ...SOCLE_EMBARQUE, plans_niveau: { 1: [], 2: [], 3: [], 4: {} } }],
  ['no modules', { ...SOCLE_EMBARQUE, modules: {} }],
  ['a module without questions', { ...SOCLE_EMBARQUE, modules: [{ id: 'identite' }] }],
  ['a missing list', { ...SOCLE_EMBARQUE, data_room: undefined }],
  ['a variable without formula', { ...SOCLE_EMBARQUE, variables_calculees: [{ id: 'x' }] }],
  ['a rule about nothing', { ...SOCLE_EMBARQUE, regles_coherence: [{ alerte_si: 'x > 1' }] }],
  ['a section without text', { ...SOCLE_EMBARQUE, sections_zr: [{ cle: 'x', titre: 'X' }] }],
  ['a paper without name', { ...SOCLE_EMBARQUE, pieces_justificatives: [{ id: 'x' }] }],
  ['an investor’s paper without name', { ...SOCLE_EMBARQUE, data_room: [{ id: 'x' }] }],
  [
    'a share that is no number',
    {
      ...SOCLE_EMBARQUE,
      parametres: { ...SOCLE_EMBARQUE.parametres, taux_retenu_garanties: { stock: '30 %' } },
    },
  ],
  [
    'choices that are no list',
    {
      ...SOCLE_EMBARQUE,
      modules: [moduleEssai('x', [questionSocle('x', 'choix_unique', { options: {} as never })])],
    },
  ],
  [
    'a condition that cannot be read',
    { ...SOCLE_EMBARQUE, modules: [moduleEssai('x', [question('age >')])] },
  ],
])('the carried base serves when the server sends %s', (_cas, socle) =>
  expect(lireCatalogue({ socle }).socle).toBeNull(),
);

// Two cases are well-formed offers that later filters drop: the withdrawn one by its status, and
// the second "nue" because an earlier offer has that id. The 100,000 opening brackets must end in
// a refusal, since an exception would lose the whole catalogue. A null `extraction` fails because
// only undefined counts as absent.
test.each<[string, object]>([
  ['a lender who took it back', { statut_publication: 'retiree' }],
  ['no partner', { partenaire: undefined }],
  ['no name', { nom: null }],
  ['a partner without name', { partenaire: { type: 'coopec' } }],
  ['a name that is no text', { nom: { fr: {} } }],
  ['a description that is no text', { description_simple: { fr: 'Un prêt', ln: [] } }],
  ['criteria that are a list', { criteres: [] }],
  ['no list of provinces', { criteres: { provinces: null } }],
  ['no list of priorities', { criteres: { cibles_prioritaires: null } }],
  ['a hole in a list', { grille: [null] }],
  ['a criterion without label', { grille: [{ id: 'apport' }] }],
  ['a criterion without weight', { grille: [{ ...CRITERE, poids: undefined }] }],
  ['half an amount', { montant: { min: 200, devise: 'USD' } }],
  ['half an amount in dollars', { montant_usd: { max: 2000 } }],
  ['its amounts the wrong way round', { montant_usd: { min: 2000, max: 200 } }],
  ['the id of another', { id: 'nue' }],
  ['a paper without name', { pieces_supplementaires: [{ id: 'lettre' }] }],
  ['a text in the place of a list', { rubriques: 'resume' }],
  ['a setting that is no number', { parametres: { taux_impot: '30 %' } }],
  [
    'a question whose condition cannot be read',
    { questions_supplementaires: [moduleEssai('x', [question('age >')])] },
  ],
  [
    'a module whose condition cannot be read',
    { questions_supplementaires: [moduleEssai('x', [], { condition: '(' })] },
  ],
  ['a rule that cannot be read', { regles_eligibilite: [regleEssai('age = 18')] }],
  ['a rule without end', { regles_eligibilite: [regleEssai('('.repeat(100_000))] }],
  [
    'a story that looks for nothing',
    {
      questions_supplementaires: [
        moduleEssai('x', [{ ...question('age > 18'), extraction: null as never }]),
      ],
    },
  ],
])('an offer with %s costs none of the others', (_cas, faute) => {
  // One bare offer and one with its optional parts filled, so a check that grew too strict would
  // show here as well.
  const saines: readonly Offre[] = [
    offreEssai('nue'),
    offreEssai('complète', {
      questions_supplementaires: [moduleEssai('x', [question('age > 18')])],
      regles_eligibilite: [regleEssai('age > 18')],
      grille: [CRITERE],
      montant: { min: 200, max: 2000, devise: 'CDF' },
    }),
  ];
  // The faulty offer stands last on purpose: of two offers with the same id the first is kept, so
  // placed ahead of "nue" it would push out the sound one.
  const offres = [...saines, null, { ...offreEssai('fautive'), ...faute }];
  expect(lireCatalogue({ offres }).offres).toEqual(saines);
});

test('a catalogue whose offers are no list has none', () => {
  // The date is read on its own, so it survives offers that cannot be used.
  expect(lireCatalogue({ offres: { id: 'x' }, lu_le: '2026-01-01' })).toEqual({
    offres: [],
    socle: null,
    luLe: '2026-01-01',
  });
  // A null catalogue is replaced by an empty object before its fields are taken out.
  expect(lireCatalogue(null).offres).toEqual([]);
});
