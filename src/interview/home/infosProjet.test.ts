/*
 * Checks how a stored project summary becomes what a card shows, including the rounding of
 * progress and the fallbacks for unknown values.
 */
import type { ResumeProjet } from '../../core/projects/projets';
import * as Icones from '../../design/icones/icones';
import { infosProjet } from './infosProjet';

const resume: ResumeProjet = {
  id: 'p',
  modeleId: 'boulangerie',
  nomProjet: 'Chez Béa',
  niveau: 2,
  modifieLe: '2026-03-05T09:00:00.000Z',
  etat: 'en_cours',
};

// Six segments, rounded to the nearest: 0.08 × 6 = 0.48 gives 0, and 0.25 × 6 = 1.5 gives 2.
test.each([
  [0, 0],
  [0.08, 0],
  [0.25, 2],
  [0.5, 3],
  [1, 6],
])('%d of the questions of its level fills %i segments', (part, faits) => {
  // The project is at level 2, so its part is the second entry.
  const suivi = { avancement: [1, part, 0, 0], restantes: 4, pourMonter: null };
  expect(infosProjet({ ...resume, suivi }, 'fr').faits).toBe(faits);
});

test('a project of an unknown trade, without a name, at no known level, can still be shown', () => {
  const inconnu = { ...resume, modeleId: 'taxi', nomProjet: null, niveau: 7 as 1 };
  expect(infosProjet(inconnu, 'ln')).toEqual({
    nom: 'taxi',
    metier: 'taxi',
    pret: false,
    niveau: 1,
    nomNiveau: 'de base',
    faits: undefined,
    photo: undefined,
    Icone: Icones.Boutique,
  });
});
