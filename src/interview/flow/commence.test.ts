/*
 * Checks how avecListe and avecReponse turn one record of answers into the next, each row
 * comparing the whole resulting record. A complete list that nobody waits for goes through
 * avecListe into avecReponse and becomes an answer; otherwise it is kept under its 'liste:' key.
 * The second table follows what avecReponse drops once a business is said to run.
 */
import type { Valeur } from '../../data/schema';
import type { Reponses } from '../../engine/formulas/reponses';
import { questionSocle } from '../../../testing/socleEssai';
import { avecListe, avecReponse } from './commence';

const biens = questionSocle('biens', 'liste', { obligatoire: true });
const moto = { nom: 'Moto' };

// Columns are the record before, the new elements, whether the interview waits for this list, and
// the record after. With x:biens told, a complete list leaves that fact in place; the emptied one
// loses both x:biens and q_biens.
test.each<[string, Reponses, Valeur, boolean, Reponses]>([
  ['one that the interview waits for', {}, [moto], true, { 'liste:q_biens': [moto] }],
  ['an answered one', { q_biens: [moto] }, [moto, moto], false, { q_biens: [moto, moto] }],
  ['one that she skipped', { q_biens: '(passée)' }, [moto], false, { q_biens: [moto] }],
  ['one told in a story', { 'x:biens': [{}] }, [moto], false, { 'x:biens': [{}], q_biens: [moto] }],
  // Her story's item would stay in the plan, and nobody would ask.
  [
    'one that she empties',
    { 'x:biens': [{}], q_biens: [moto] },
    [],
    false,
    { 'liste:q_biens': [] },
  ],
])('a change to a list: %s', (_cas, avant, elements, attendue, apres) => {
  expect(avecListe(avant, biens, elements as [], attendue)).toEqual(apres);
});

test('an answer takes the place of what she had begun there, and of nothing else', () => {
  const avant = { 'liste:q_biens': [moto], 'liste:q_autre': [moto], 'faits:recit': true };
  const { 'liste:q_biens': _, ...reste } = avant;
  expect(avecReponse(avant, 'q_biens', { q_biens: [moto] })).toEqual({ ...reste, q_biens: [moto] });
});

/**
 * Each of these values equals its entry in AVANT_LE_DEBUT, so all three go together; q_local has
 * no entry there and stays.
 */
const DEBUTANTE = { q_stade: 'a_creer', q_experience: 'jamais', 'x:experience_annees': 0 };
const LOCAL = { q_local: 'loue' };

// A value goes only if it still equals its entry: x:entreprise_existe already true is kept. A
// story that repeats that true starts nothing, and without q_stade at 'a_creer' beforehand
// 'jamais' stays.
test.each<[string, Reponses, Reponses, Reponses]>([
  [
    'by hand',
    { ...DEBUTANTE, ...LOCAL, 'x:entreprise_existe': false },
    { q_stade: 'existe' },
    { ...LOCAL, q_stade: 'existe' },
  ],
  [
    'in a story',
    { ...DEBUTANTE, ...LOCAL },
    { 'x:entreprise_existe': true },
    { ...LOCAL, 'x:entreprise_existe': true },
  ],
  [
    'by hand, long after her story',
    { ...DEBUTANTE, 'x:entreprise_existe': true },
    { q_entreprise_existe: true },
    { q_entreprise_existe: true, 'x:entreprise_existe': true },
  ],
  [
    'but knew the trade before',
    { q_stade: 'a_creer', q_experience: '1_3_ans', q_experience_annees: 2 },
    { q_stade: 'agrandir' },
    { q_stade: 'agrandir', q_experience: '1_3_ans', q_experience_annees: 2 },
  ],
  [
    'and creates a second business',
    { ...DEBUTANTE, 'x:entreprise_existe': true },
    { 'x:entreprise_existe': true, 'x:annee_creation': 2025 },
    { ...DEBUTANTE, 'x:entreprise_existe': true, 'x:annee_creation': 2025 },
  ],
  [
    'and is new to the trade',
    { q_experience: 'jamais' },
    { q_stade: 'existe' },
    { q_experience: 'jamais', q_stade: 'existe' },
  ],
])('who says that her business runs, %s', (_cas, avant, dites, apres) => {
  expect(avecReponse(avant, 'q', dites)).toEqual(apres);
});
