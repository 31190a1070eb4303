/*
 * Checks which documents piecesDuPlan returns, and in which order, for a trade list and a base
 * list that share the ids identite and rccm. The noms helper fixes forme at 2, so the condition of
 * statuts is false throughout, and each label carries its source.
 */
import { modeleEssai } from '../../../testing/modeleEssai';
import { piecesDuPlan } from './piecesDuPlan';

const document = (id: string, source: string) =>
  ({ id, document: `${id} (${source})`, type: 'photo', obligatoire: true }) as const;

const modele = {
  ...modeleEssai({}),
  pieces_justificatives: [
    { ...document('identite', 'métier'), niveau_requis: 2, note: 'lisible' },
    { ...document('rccm', 'métier'), niveau_requis: 2 },
    { ...document('bail', 'métier'), niveau_requis: 4 },
  ],
};

const pieces_justificatives = [
  { ...document('statuts', 'socle'), condition: 'forme == 1' },
  { ...document('rccm', 'socle'), condition: 'formalisee', question: 'q_rccm' },
  { ...document('identite', 'socle'), question: 'q_identite' },
  { ...document('releves', 'socle'), condition: 'nulle_part' },
];

const noms = (niveau: 1 | 2 | 3, formalisee: boolean | null) =>
  piecesDuPlan(modele, { pieces_justificatives }, niveau, { forme: 2, formalisee }).map(
    (piece) => piece.document,
  );

test('the trade’s documents up to the level, and the base’s in their place from level 3', () => {
  expect(noms(1, true)).toEqual([]);
  expect(noms(2, true)).toEqual(['identite (métier)', 'rccm (métier)']);
  // A condition that names nothing known keeps its document, one on an empty value does not.
  expect(noms(3, null)).toEqual(['identite (socle)', 'rccm (métier)', 'releves (socle)']);
  // Here the base's rccm is asked for and replaces the trade's, in the same slot, since setting an
  // existing Map key keeps its position.
  expect(noms(3, true)).toEqual(['identite (socle)', 'rccm (socle)', 'releves (socle)']);
  // Level 4 also reaches bail, and a programme without a list adds nothing.
  expect(piecesDuPlan(modele, {}, 4, {})).toHaveLength(3);
});
