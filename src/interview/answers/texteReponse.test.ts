/*
 * Pins the exact French wording of stored answers, and the amounts found in a text. Each row of
 * the main table gives a question type, a value, the expected words and, where they matter,
 * further fields of the question.
 */
import { fr, type QuestionEntretien, type Valeur } from '../../data/schema';
import { PASSEE, VOCAL_EN_ATTENTE } from '../../engine/formulas/reponses';
import { question } from '../../../testing/modeleEssai';
import { motVertDe } from './motVertDe';
import { texteReponse } from './texteReponse';

/**
 * The values are a number, a boolean and a text on purpose: `true` must read "Elle vend déjà" and
 * not "Oui", so the label has to win over the wording by type.
 */
const options = [
  { valeur: 12, libelle: fr('1 an') },
  { valeur: true, libelle: fr('Elle vend déjà') },
  { valeur: 'bouche', libelle: fr('De bouche à oreille') },
];

/**
 * The labels differ from the bare numbers, so a row shows which of the two was used.
 */
const nombres = (...valeurs: readonly number[]) =>
  valeurs.map((valeur) => ({ valeur, libelle: fr(`n° ${valeur}`) }));

// With options 0.12 and 0.24, all from 0 to 1, the value 0.27 is a share and reads "27 %". With 0
// and 12 it is not, so 10 takes its unit from the end of `duree_mois`.
test.each<[QuestionEntretien['type'], Valeur, string | null, Partial<QuestionEntretien>?]>([
  ['texte', '', null],
  ['texte', PASSEE, 'Passée'],
  ['vocal', VOCAL_EN_ATTENTE, 'Vocal gardé : il sera écrit dès que possible'],
  ['choix_unique', 12, '1 an', { options }],
  ['choix_unique', true, 'Elle vend déjà', { options }],
  ['choix_unique', 'partie', 'partie', { options }],
  // A story tells what no option offers, and months as texts.
  ['choix_unique', 0.27, '27 %', { options: nombres(0.12, 0.24) }],
  ['choix_unique', 10, '10 mois', { options: nombres(0, 12), variable: 'duree_mois' }],
  ['choix_multiple', ['0', 1], 'n° 0, n° 1', { options: nombres(0, 1) }],
  ['choix_multiple', ['bouche', 'radio'], 'De bouche à oreille, radio', { options }],
  ['choix_multiple', [], 'Aucun', { options, aucun: fr('Aucun') }],
  ['oui_non', false, 'Non'],
  ['nombre', 2.25, '2,25 kg par jour', { unite: 'kg par jour' }],
  ['nombre', 1500, '1 500'],
  ['nombre', 1, '1 personne', { unite: 'personnes' }],
  ['nombre', 1, '1 mois', { unite: 'mois' }],
  ['nombre', 1, '1 pain par jour', { unite: 'pains par jour' }],
  ['nombre', 1988, '1988', { unite: 'année' }],
  ['montant', 1200, '1 200 $'],
  ['montant', 7.5, '7,50 $'],
  ['montant', 12.5, '13 $'],
  ['liste', [], '0 élément'],
  ['liste', [{}], '1 élément'],
  ['liste', [{}, {}, {}], '3 éléments'],
  ['photo', 'piece:42', 'Photo gardée'],
  ['date', '2026-03-05', '5 mars 2026'],
  ['texte', '2026-03-05 ou plus tard', '2026-03-05 ou plus tard'],
])('a %s answered %j reads "%s"', (type, valeur, attendu, reste = {}) => {
  const contexte = { langue: 'fr', devise: 'USD', taux: 2800, arrondiCdf: 50 } as const;
  expect(texteReponse(question('x', type, reste), valeur, contexte)).toBe(attendu);
});

// 7.5 × 2810 makes 21 075 francs, and the nearest multiple of 500 is 21 000.
test('an amount in francs follows her rate and the trade’s rounding', () => {
  const contexte = { langue: 'fr', devise: 'CDF', taux: 2810, arrondiCdf: 500 } as const;
  expect(texteReponse(question('x', 'montant'), 7.5, contexte)).toBe('21 000 FC');
});

// Where a text holds two amounts, the first one counts, whatever its currency. In the second row
// 300 is passed over, because a word follows it and not a currency.
test.each([
  ['Il te faut 1 200 $. C’est bien ça ?', '1 200 $'],
  ['300 pains à 0,15 USD', '0,15 USD'],
  ['En tout 7 758 800 FC, soit 2 771 $', '7 758 800 FC'],
  ['Un pain à 5 FCFA', null],
  ['300 pains par jour', null],
])('the amount that "%s" names', (texte, montant) => {
  expect(motVertDe(texte)).toBe(montant);
});
