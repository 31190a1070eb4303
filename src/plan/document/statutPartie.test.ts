/*
 * Blank text waits, the "à raconter" mention counts in any case, and rewriting overrides it.
 */
import { statutPartie } from './statutPartie';

test.each([
  ['Du pain chaud.', false, 'redige'],
  ['Clients : À RACONTER.', false, 'attente'],
  ['Clients : à raconter.', true, 'redige'],
  [' \n', false, 'attente'],
])('%j, rewritten %p: %s', (texte, redigee, statut) => {
  expect(statutPartie(texte, redigee)).toBe(statut);
});
