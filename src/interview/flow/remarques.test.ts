/*
 * Checks both halves of remarquesSur against one shared context: the messages that rules and
 * blockages give, and the themes on which documents are invited. Each test passes the question,
 * what the answer tells, and the context as it stood before, since the function merges the two
 * itself. Whether the question has a module decides which rules are tried.
 */
import { fr, type RegleCoherence } from '../../data/schema';
import { modeleEssai, question } from '../../../testing/modeleEssai';
import { pieceEssai } from '../../../testing/pieceEssai';
import { moduleEssai, programmeEssai, questionSocle, recit } from '../../../testing/socleEssai';
import { PASSEE, VOCAL_EN_ATTENTE, type Reponses } from '../../engine/formulas/reponses';
import type { QuestionPosee } from './avancee';
import { remarquesSur, type ContexteRemarques } from './remarques';

/**
 * The first of the questions given becomes the message's revoir. The placeholder in the message
 * lets a test see the figure that was filled in.
 */
const regle = (id: string, alerte_si: string, ...questions: readonly string[]): RegleCoherence => ({
  id,
  description: '',
  niveau: 'a_verifier',
  alerte_si,
  message: fr(`${id} : {{recette_jour}}`),
  questions_concernees: questions,
});

const ventes = question('recette_jour', 'montant');
const montant = questionSocle('montant_sollicite_usd', 'montant');
const photoComptes = questionSocle('photo_comptes', 'photo');
const besoin = recit('besoin', ['montant_sollicite_usd', 'garanties']);
const module = moduleEssai('besoin', [besoin, montant]);
/**
 * A null module sends messagesSur to the trade's own rules; a question of the module goes through
 * the programme's blockages and alerts.
 */
const duMetier: QuestionPosee = { question: ventes, module: null };
const duSocle = (posee: QuestionPosee['question']): QuestionPosee => ({ question: posee, module });

/**
 * The limits are set apart so that one amount can cross one or both: above 1000 it is remarked on,
 * above 5000 it also blocks. An empty pieces means loaded with nothing shown, unlike null.
 */
const CONTEXTE: ContexteRemarques = {
  modele: modeleEssai({
    entretien: [ventes],
    regles: [{ ...regle('peu', 'recette_jour < 10', ventes.id), niveau: 'conseil' }],
  }),
  programme: {
    ...programmeEssai({
      modules: [module],
      regles: [regle('trop', 'montant_sollicite_usd > 1000', montant.id)],
    }),
    eligibilite: [
      { id: 'plafond', bloque_si: 'montant_sollicite_usd > 5000', message: fr('Au plus 5 000 $.') },
    ],
  },
  params: { taux_usd_cdf: 2800, ville: 'Goma' },
  langue: 'fr',
  reponses: {},
  posees: [],
  pieces: [],
  themesEcartes: [],
};

test('a trade’s rule is told with what it counted', () => {
  expect(remarquesSur(duMetier, { [ventes.id]: 5 }, CONTEXTE).messages).toEqual([
    { id: 'peu', message: 'peu : 5', conseil: true, revoir: ventes.id },
  ]);
  expect(remarquesSur(duMetier, { [ventes.id]: 50 }, CONTEXTE).messages).toEqual([]);
});

// From 500 to 9000 both limits are newly crossed, and the blockage comes first. From 8000 the
// blockage was already there and is filtered out, while the alert is told again, since alerts are
// not compared with the state before.
test.each([
  [500, 9000, ['plafond', 'trop']],
  // It has been said.
  [8000, 9000, ['trop']],
  [8000, 700, []],
])('an amount of %d that becomes %d', (avant, apres, ids) => {
  const reponses = { [montant.id]: avant, [ventes.id]: 50 };
  const { messages } = remarquesSur(
    duSocle(montant),
    { [montant.id]: apres },
    { ...CONTEXTE, reponses },
  );
  expect(messages.map(({ id }) => id)).toEqual(ids);
});

// The last column lists the themes expected. Sales are left out when no business is at work, when
// an unanswered photo question will ask for the same nature of document, or when the theme was put
// off. In the story row only the amount counts, as the empty garanties tells nothing.
test.each<[string, QuestionPosee, Reponses, Partial<ContexteRemarques>, string[]]>([
  ['sales', duMetier, { [ventes.id]: 50 }, {}, ['ventes']],
  ['sales skipped', duMetier, { [ventes.id]: PASSEE }, {}, []],
  ['sales to come', duMetier, { [ventes.id]: 50 }, { reponses: { q_stade: 'a_creer' } }, []],
  [
    'sales of who is new to the trade',
    duMetier,
    { [ventes.id]: 50 },
    { reponses: { q_experience: 'jamais' } },
    [],
  ],
  [
    'sales of a business at work',
    duMetier,
    { [ventes.id]: 50 },
    { reponses: { q_experience: 'jamais', q_stade: 'existe' } },
    ['ventes'],
  ],
  ['a story that waits for its text', duSocle(besoin), { [besoin.id]: VOCAL_EN_ATTENTE }, {}, []],
  [
    'the facts of a story',
    duSocle(besoin),
    { 'x:montant_sollicite_usd': 900, 'x:garanties': [] },
    {},
    ['besoin'],
  ],
  [
    'sales whose accounts a question will ask to see',
    duMetier,
    { [ventes.id]: 50 },
    { posees: [duSocle(photoComptes)] },
    [],
  ],
  ['sales put off', duMetier, { [ventes.id]: 50 }, { themesEcartes: ['ventes'] }, []],
  [
    'sales already shown',
    duMetier,
    { [ventes.id]: 50 },
    { pieces: [pieceEssai(1, 'cahier_caisse')] },
    [],
  ],
  [
    'sales while her documents are being loaded',
    duMetier,
    { [ventes.id]: 50 },
    { pieces: null },
    [],
  ],
])('%s call for documents on: …', (_cas, posee, dites, contexte, themes) => {
  // A row's partial context replaces whole keys of CONTEXTE, so its reponses are all that stood
  // before.
  const { propositions } = remarquesSur(posee, dites, { ...CONTEXTE, ...contexte });
  expect(propositions.map(({ prop }) => prop.theme)).toEqual(themes);
});
