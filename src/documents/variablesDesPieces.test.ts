/*
 * Checks which label each variable gets and which variables count as told, against a trade and a
 * programme that overlap. `ventes` and `loyer` occur in both, so the results show which source
 * wins.
 */
import { fr } from '../data/schema';
import { PASSEE } from '../engine/formulas/reponses';
import { modeleEssai, question } from '../../testing/modeleEssai';
import { moduleEssai, programmeEssai, questionSocle, recit } from '../../testing/socleEssai';
import { libellesDesVariables, variablesDites } from './variablesDesPieces';

/**
 * `loyer` has an empty text here, which lets the programme's question name it. `sans` has no
 * variable and `etal` is a photo, so neither gets a label.
 */
const METIER = modeleEssai({
  entretien: [
    question('ventes', 'montant', { texte: fr('Tu vends {{ventes|usd}} par jour ?') }),
    question('loyer', 'montant', { texte: fr('') }),
    question('sans', 'texte', { variable: undefined }),
    question('etal', 'photo'),
  ],
});
const PROGRAMME = programmeEssai({
  modules: [
    moduleEssai('tout', [
      recit('garanties', ['bien', 'ventes']),
      questionSocle('loyer', 'montant'),
      questionSocle('bien', 'texte'),
      questionSocle('registre', 'photo'),
    ]),
  ],
});

test('a variable is called by its question, or by the fact that a story tells', () => {
  expect([...libellesDesVariables(METIER, PROGRAMME)]).toEqual([
    ['ventes', 'ventes'],
    ['loyer', 'loyer ?'],
    ['recit_garanties', 'recit_garanties ?'],
    ['bien', 'bien'],
  ]);
  // Without a programme no story renames `ventes`: the question's text stands, its placeholder
  // shown as an ellipsis.
  expect(libellesDesVariables(METIER, null).get('ventes')).toBe('Tu vends … par jour ?');
});

test('what was answered is told, even with no, zero or "later"', () => {
  const dites = (reponses: Parameters<typeof variablesDites>[0]) => [
    ...variablesDites(reponses, METIER, PROGRAMME),
  ];
  expect(dites({ q_ventes: 0, q_loyer: PASSEE, 'x:bien': false })).toEqual([
    'ventes',
    'loyer',
    'bien',
  ]);
  // An empty text, an empty list and null tell nothing, unlike the 0 and false above.
  expect(dites({ q_ventes: '', q_loyer: [], 'x:bien': null })).toEqual([]);
});
