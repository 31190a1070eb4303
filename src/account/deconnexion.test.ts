/*
 * Checks the order of a sign-out by recording the steps that succeed. A refused step throws before
 * it is recorded, so refusing "b" leaves only "a": neither "c", the notice nor the sign-out
 * follows.
 */
import { deconnecterAvecOption } from './deconnexion';

const projets = ['a', 'b', 'c'].map((id) => ({ id }));

test.each([
  ['keeps all', false, '', 'ok', ['sortie']],
  ['erases first', true, '', 'ok', ['a', 'b', 'c', 'suivi', 'sortie']],
  ['stops at what cannot be erased', true, 'b', 'echec', ['a']],
])('a sign-out %s', async (_cas, effacerProjets, refuse, issue, attendu) => {
  const faits: string[] = [];
  const faire = async (quoi: string) => {
    if (quoi === refuse) throw new Error('effacement_non_verifie');
    faits.push(quoi);
  };
  const options = {
    effacerProjets,
    projets,
    supprimerProjet: faire,
    direEffaces: () => faire('suivi'),
    deconnecter: () => faire('sortie'),
  };
  expect(await deconnecterAvecOption(options)).toBe(issue);
  expect(faits).toEqual(attendu);
});
