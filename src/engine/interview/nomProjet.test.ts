/*
 * Checks that a project goes by the bare name drawn from the user's sentence, and by its trade's
 * name while the answer is null or one of the markers for an unfinished answer.
 */
import { modeleEssai } from '../../../testing/modeleEssai';
import { fr } from '../../data/schema';
import { A_COMPLETER, PASSEE, VOCAL_EN_ATTENTE } from '../formulas/reponses';
import { nomProjet } from './nomProjet';

const modele = { ...modeleEssai({}), nom: fr('Pisciculture') };

test.each([
  ["Mon élevage s'appelle Étangs de la Lindi.", 'Étangs de la Lindi'],
  [null, 'Pisciculture'],
  [PASSEE, 'Pisciculture'],
  // Told aloud without a network.
  [VOCAL_EN_ATTENTE, 'Pisciculture'],
  [A_COMPLETER, 'Pisciculture'],
])('%j: the project goes by "%s"', (nom_projet, attendu) => {
  expect(nomProjet(modele, { nom_projet })).toBe(attendu);
});
