/*
 * Cuts titles in which the word is missing, differs in case, or touches letters, digits or
 * combining accents, then writes the pieces back as one string to compare.
 */
import { decouperTitre } from './decouperTitre';

// The highlighted word stands between brackets, each piece between bars.
test.each([
  ['Dis-nous ton métier', 'métier', 'Dis-nous ton |[métier]'],
  ['Ventes de la semaine', 'ventes', '[Ventes]| de la semaine'],
  ['Les ventes, les Ventes', 'Ventes', 'Les ventes, les |[Ventes]'],
  ['Payer sans payé', 'pay', 'Payer sans payé'],
  ['Été comme hiver : té', 'té', 'Été comme hiver : |[té]'],
  ['Lɔ\u0301 na lɔ', 'lɔ', 'Lɔ\u0301 na |[lɔ]'],
  ['Les 150 et les 15', '15', 'Les 150 et les |[15]'],
  ['xa a a', 'a a', 'xa |[a a]'],
  ['İzmir, ici', 'ICI', 'İzmir, ici'],
  ['Ton projet', undefined, 'Ton projet'],
])('%s around %s', (titre, mot, attendu) => {
  const morceaux = decouperTitre(titre, mot).map(({ texte, vert }) =>
    vert ? `[${texte}]` : texte,
  );
  // An empty piece would leave a bar at one end, so this also proves that none is returned.
  expect(morceaux.join('|')).toBe(attendu);
});
