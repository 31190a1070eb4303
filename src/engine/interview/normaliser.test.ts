/*
 * Checks the move of an older template to today's keys and words, and the refusal of data that is
 * no template.
 */
import { normaliserModele } from './normaliser';

test('a template written with the older word comes out in the current format', () => {
  // Whole words alone are replaced, so "palier_x" stays, and the capitalised plural has no rule.
  // In "nouvelle" the newer key wins over [1], then [2, 3] gains 4.
  const ancien = {
    version_schema: '1.0',
    nom: { fr: 'Le palier 2, les paliers ; un Palier, des Paliers, palier_x' },
    entretien: [
      { id: 'a', palier: 2 },
      { id: 'b', palier: 2, niveau: 3 },
      { id: 'c', niveau: 1, condition: 'palier > 1' },
    ],
    sections_zr: {
      ancienne: { paliers: [1, 2, 3] },
      nouvelle: { niveaux: [2, 3], paliers: [1] },
      entiere: { niveaux: [1, 2, 3, 4] },
      basse: { niveaux: [1, 2] },
      vide: {},
    },
    pieces_justificatives: [{ palier_requis: 3 }, { palier_requis: 3, niveau_requis: 1 }],
  };
  const copie = structuredClone(ancien);

  expect(normaliserModele(ancien)).toEqual({
    version_schema: '1.1',
    nom: { fr: 'Le niveau 2, les niveaux ; un Niveau, des Paliers, palier_x' },
    entretien: [
      { id: 'a', niveau: 2 },
      { id: 'b', niveau: 3 },
      { id: 'c', niveau: 1, condition: 'niveau > 1' },
    ],
    sections_zr: {
      ancienne: { niveaux: [1, 2, 3, 4] },
      nouvelle: { niveaux: [2, 3, 4] },
      entiere: { niveaux: [1, 2, 3, 4] },
      basse: { niveaux: [1, 2] },
      vide: { niveaux: [] },
    },
    pieces_justificatives: [{ niveau_requis: 3 }, { niveau_requis: 1 }],
  });
  // The input must come out untouched, since callers pass shared data.
  expect(ancien).toEqual(copie);
});

// undefined has no JSON form and is read as null; an array is refused although it is an object.
test.each([null, undefined, 'boulangerie', 3, []])('%p is no template', (donnees) => {
  expect(() => normaliserModele(donnees)).toThrow('modèle métier illisible');
});
