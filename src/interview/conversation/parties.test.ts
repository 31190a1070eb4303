/*
 * Checks how a question is placed among the parts of the interview and how full each part is. The
 * lists are short and a part comes back in them after another one, and position -1 stands for
 * having no current question.
 */
import {
  debutDePartie,
  frisePartie,
  partieCourante,
  placeDansParties,
  reponsesDuFil,
} from './parties';

// A holds positions 0, 1 and 3, of which two are answered: 2/3. B is full, but it is the current
// part and so not done.
test('the parts of a list whose questions alternate', () => {
  const parties = ['A', 'A', 'B', 'A'].map((cle) => ({ cle, libelle: `Partie ${cle}` }));
  expect(frisePartie(parties, 2, (position) => position < 3)).toEqual([
    { libelle: 'Partie A', remplissage: 2 / 3, faite: false, courante: false },
    { libelle: 'Partie B', remplissage: 1, faite: false, courante: true },
  ]);
  // With no current part, B is done as soon as its only question is answered.
  expect(frisePartie(parties, -1, (position) => position === 2).map(({ faite }) => faite)).toEqual([
    false,
    true,
  ]);
  expect(partieCourante(parties, 2)).toEqual({ numero: 2, total: 2, libelle: 'Partie B' });
  expect(partieCourante(parties, -1)).toBeNull();
  expect(parties.map((_, index) => debutDePartie(parties, index))).toEqual([
    true,
    false,
    true,
    false,
  ]);
});

test.each([
  ['an asked question', 2, 'A', 2],
  ['one that a story has answered', -1, 'B', 1],
  ['one whose part asks nothing', -1, 'C', 0],
])('%s stands in its part', (_cas, position, cle, attendue) => {
  const parties = ['A', 'B', 'A'].map((cle) => ({ cle, libelle: cle }));
  expect(placeDansParties(parties, position, { cle, libelle: cle })).toBe(attendue);
});

// A count of 0 must give an empty list and leave all three matches above it.
test.each([
  [4, 2, { recentes: [2, 4], plusHaut: 0 }],
  [-1, 2, { recentes: [4, 6], plusHaut: 1 }],
  [-1, 0, { recentes: [], plusHaut: 3 }],
  [0, 9, { recentes: [], plusHaut: 0 }],
])('the even numbers before position %i, the last %i', (position, n, attendues) => {
  const estPair = (nombre: number) => nombre % 2 === 0;
  expect(reponsesDuFil([1, 2, 4, 5, 6], position, estPair, n)).toEqual(attendues);
});
