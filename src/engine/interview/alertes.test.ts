/*
 * Checks which coherence rules `alertes` lets through, in what order, and with what message. Six
 * small rules run against one set of figures, and the tests then vary the question asked about,
 * the answers, the real figures or a condition, so that each expected list shows one filter at
 * work.
 */
import { fr, type RegleCoherence } from '../../data/schema';
import { alertes } from './alertes';
import { modeleEssai, question } from '../../../testing/modeleEssai';

function regle(id: string, alerte_si: string, questions_concernees: readonly string[]) {
  const message = fr(`${id} : {{prix|usd}}, {{absent}}`);
  return {
    id,
    alerte_si,
    questions_concernees,
    message,
    niveau: 'conseil',
    description: '',
  } as const;
}

/**
 * The first three hold at a `prix` of 4 and differ only in the questions they are about. The last
 * three are false, unfinished or read an unknown variable, and have to drop out without throwing.
 * `q_disparue` is no question of the trade, so no rule waits for it.
 */
const regles: readonly RegleCoherence[] = [
  regle('prix', 'prix < 5', ['q_prix']),
  regle('loyer', 'prix < 5', ['q_prix', 'q_loyer']),
  regle('duree', 'prix < 5', ['q_prix', 'q_duree', 'q_disparue']),
  regle('fausse', 'prix > 5', ['q_prix']),
  regle('en_panne', 'prix < ', ['q_prix']),
  regle('inconnue', 'jamais_definie < 5', ['q_prix']),
];
const modele = modeleEssai({
  regles,
  entretien: [
    question('prix', 'montant'),
    question('loyer', 'montant', { condition: 'loue' }),
    question('duree', 'nombre', { niveau: 3 }),
  ],
});
const env = { prix: 4, loue: true };

const ids = (...[question, options, etat]: readonly [string?, object?, object?]) =>
  alertes(modele, { ...env, ...etat }, 'fr', question, options).map((alerte) => alerte.regle.id);

test('the rules that are true fire, in their order, with a filled message', () => {
  expect(ids()).toEqual(['prix', 'loyer', 'duree']);
  expect(alertes(modele, env, 'ln')[0]).toEqual({ regle: regles[0], message: 'prix : 4 $, …' });
});

test('a question brings only the rules about it', () => {
  expect(ids('q_loyer')).toEqual(['loyer']);
  expect(ids('q_autre')).toEqual([]);
});

test('with the answers, a rule waits for every question about it that applies, at any level', () => {
  const reponses = { q_prix: 4 };
  expect(ids('q_prix', { reponses })).toEqual(['prix']);
  // With `loue` false, `q_loyer` no longer applies and its rule stops waiting, while the
  // unanswered `q_duree` still holds back its own. In the next case, the answer 0 counts as an
  // answer.
  expect(ids('q_prix', { reponses }, { loue: false })).toEqual(['prix', 'loyer']);
  expect(ids('q_prix', { reponses: { ...reponses, q_duree: 0 } })).toEqual(['prix', 'duree']);
});

test('what real accounts alone say sends her to no answer, and follows none', () => {
  const reels = { prix: 4 };
  // The rule reads `prix` alone and `reels` holds it, so its list of questions is emptied: it
  // waits for nothing, and no question id can match it.
  const [alerte] = alertes(modele, env, 'fr', null, { reponses: { q_prix: 9 }, reels });
  expect(alerte).toMatchObject({ regle: { id: 'prix', questions_concernees: [] } });
  expect(ids('q_prix', { reels })).toEqual([]);
  expect(ids('q_prix', { reels: { loyer: 4 } })).toEqual(['prix', 'loyer', 'duree']);
});

test('a faulty condition of a question that a rule waits for reaches the caller', () => {
  // `q_prix` has to stay unanswered here, because the condition of an answered question is not
  // evaluated.
  const casse = { ...modele, entretien: [question('prix', 'montant', { condition: '(' })] };
  expect(() => alertes(casse, env, 'fr', null, { reponses: {} })).toThrow('formule incomplète');
});
