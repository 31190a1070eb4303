/*
 * Checks both halves of the exchange with the reader. champsExtractionIA turns a question's
 * extraction entries into field descriptions, and lireFaits keeps from an answer only what such
 * descriptions allow. The first test builds a tiny programme, the second runs over the embedded
 * one so that its real wording is tested, and the closing table needs nothing but a hand-written
 * list of fields.
 */
import { fr, type Valeur } from '../../data/schema';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { champsExtractionIA, lireFaits, type ChampIA } from './extraction';
import {
  moduleEssai,
  programmeEssai,
  questionSocle,
  rattrapage,
} from '../../../testing/socleEssai';

test('a list is described by the fields of the question that catches it up, without photos', () => {
  const options = [{ valeur: 'maison', libelle: fr('Maison') }];
  const champ = (variable: string, type: 'texte' | 'photo' | 'choix_unique', reste = {}) => ({
    id: `qg_${variable}`,
    texte: fr(`${variable} ?`),
    type,
    valeur_defaut: null,
    variable,
    condition: null,
    obligatoire: true,
    ...reste,
  });
  // "clients" has no entry in rattrapage, so no question describes its items and it must come out
  // with an empty list of elements.
  const recit = questionSocle('recit', 'vocal', {
    extraction: [
      {
        variable: 'sexe',
        type: 'choix',
        libelle: fr('Sexe'),
        description: 'Seulement si dit.',
        options,
      },
      { variable: 'garanties', type: 'liste', libelle: fr('Garanties'), description: 'Les biens.' },
      { variable: 'clients', type: 'liste', libelle: fr('Clients'), description: 'Les clients.' },
    ],
    rattrapage: { garanties: 'q_garanties' },
  });
  const garanties = rattrapage('garanties', 'liste', {
    element: [
      champ('type', 'choix_unique', { options }),
      champ('photo', 'photo'),
      champ('nom', 'texte'),
    ],
  });
  const programme = programmeEssai({ modules: [moduleEssai('m', [recit, garanties])] });

  // The strict comparison also fails on a key that is present but undefined, so a field without
  // options must lack the key altogether.
  expect(champsExtractionIA(programme, recit)).toStrictEqual([
    { variable: 'sexe', type: 'choix', description: 'Seulement si dit.', options },
    {
      variable: 'garanties',
      type: 'liste',
      description: 'Les biens.',
      elements: [
        { variable: 'type', type: 'choix_unique', description: 'type ?', options },
        { variable: 'nom', type: 'texte', description: 'nom ?' },
      ],
    },
    { variable: 'clients', type: 'liste', description: 'Les clients.', elements: [] },
  ]);
  expect(champsExtractionIA(programme, garanties)).toEqual([]);
});

test('the reader is told her rate wherever it must write dollars, and the year wherever years count', () => {
  const env = { taux_usd_cdf: 2850, annee_courante: 2027 };
  const champs = SOCLE_EMBARQUE.modules
    .flatMap((module) => module.questions)
    .flatMap((question) => champsExtractionIA(SOCLE_EMBARQUE, question, env));
  const avec = (repere: string) =>
    champs.filter(({ description }) => description.includes(repere)).map((champ) => champ.variable);

  const montants = champs.filter(({ type }) => type === 'montant').map((champ) => champ.variable);
  // Without this line an empty list of amounts would let the next check pass, since
  // arrayContaining([]) accepts every array.
  expect(montants).toContain('depenses_menage_mensuelles_usd');
  // The rate is added only where a description contains the word USD. An amount field described
  // without it fails here.
  expect(avec('1 dollar vaut 2850 francs congolais.')).toEqual(expect.arrayContaining(montants));
  expect(avec(' annee_courante : 2027.')).toEqual(
    expect.arrayContaining(['experience_annees', 'annee_naissance', 'annee_creation']),
  );
});

const champIA = (variable: string, type: ChampIA['type'], reste: Partial<ChampIA> = {}) => ({
  variable,
  type,
  description: '',
  ...reste,
});
const CHAMPS = [
  champIA('nom', 'texte'),
  champIA('apport', 'montant'),
  champIA('compte', 'oui_non'),
  champIA('forces', 'liste_texte'),
  champIA('biens', 'liste', {
    elements: [champIA('nom', 'texte'), champIA('valeur_usd', 'montant')],
  }),
];

// Zero counts as a fact, so "apport: 0" stays. In the list with gaps, the null amount is dropped
// from the first item, the number 4 is refused as a text, and items left without a fact disappear:
// five items become one. When no item survives, the variable still comes out with an empty list,
// because only null facts are removed.
test.each<[string, unknown, Record<string, Valeur>]>([
  ['nothing', undefined, {}],
  ['a sentence', 'Je vends du pain', {}],
  ['what was not asked for', { autre: 1, apport: 0 }, { apport: 0 }],
  [
    'other kinds of values',
    { nom: { fr: 'Le pain' }, apport: 'beaucoup', compte: 'oui', forces: [{ nom: 'le prix' }] },
    {},
  ],
  [
    'a list with gaps',
    { biens: [{ nom: 'Moto', valeur_usd: null }, { nom: 4 }, {}, null, 'un four'] },
    { biens: [{ nom: 'Moto' }] },
  ],
  ['no good at all', { biens: [{ nom: null }] }, { biens: [] }],
])('of an answer that holds %s, what was asked for is kept', (_, recus, faits) =>
  expect(lireFaits(recus, CHAMPS)).toEqual(faits),
);
