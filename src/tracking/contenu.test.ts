/*
 * Checks the canonical text by which two states of a project are compared, without going through
 * the digest except for the account key. A base project at level 3 is built once, then each case
 * changes one part of it and expects either the very same text or a different one. Both tables
 * compare with contenu() called without arguments, so that call is the reference.
 */
import { pieceEssai } from '../../testing/pieceEssai';
import type { Projet } from '../core/projects/projets';
import { A_COMPLETER, VOCAL_EN_ATTENTE } from '../engine/formulas/reponses';
import { cleCompte, contenuCanonique, jsonCanonique } from './contenu';

// Keys are compared as text, so "10" comes before "9" and "Z" before "a". An undefined member
// disappears, while inside an array it becomes null to keep the positions.
test.each([
  [{ b: 1, a: [undefined, 2], c: undefined, d: null }, '{"a":[null,2],"b":1,"d":null}'],
  [{ é: 0, a: 0, 9: 0, 10: 0, Z: 0 }, '{"10":0,"9":0,"Z":0,"a":0,"é":0}'],
  [[0.1 + 0.2, 1e21, -0, 1.5e-7, NaN], '[0.30000000000000004,1e+21,0,1.5e-7,null]'],
  ['« à\n\t"moi" / »', '"« à\\n\\t\\"moi\\" / »"'],
])('the one text of %j', (valeur, texte) => expect(jsonCanonique(valeur)).toBe(texte));

const PROJET: Projet = {
  id: 'p',
  modeleId: 'boulangerie',
  niveau: 3,
  reponses: { q_recit: VOCAL_EN_ATTENTE },
  vocaux: { q_recit: 'file:///a.m4a' },
  textesIA: {},
  parcoursId: 'x',
  debutLe: '2026-11-01T08:00:00.000Z',
  modifieLe: '2026-11-01T08:00:00.000Z',
  offresVisees: ['b', 'a'],
  chiffresReels: { lignes: [], confirmeLe: '2026-11-01T08:00:00.000Z', empreinte: 'e' },
};
const REGLAGES = { tauxUsdCdf: 2800, devise: 'CDF', ville: 'Goma' } as const;
const [photo, identite] = [pieceEssai(1, 'stock'), pieceEssai(2, 'identite')];
/**
 * The level stays 3 unless a case sets it, so the real figures of PROJET come out as null.
 */
const contenu = (champs: Partial<Projet> = {}, pieces = [photo], reglages = {}) =>
  contenuCanonique({
    dossier: { ...PROJET, ...champs },
    pieces,
    reglages: { ...REGLAGES, ...reglages },
  });

test.each([
  ['offers targeted in another order', contenu({ offresVisees: ['a', 'b'] })],
  ['an identity document', contenu({}, [identite, photo])],
  ['the mark that stands for a recording', contenu({ reponses: { q_recit: A_COMPLETER } })],
  [
    'a text that she has only begun',
    contenu({ reponses: { ...PROJET.reponses, 'ecrit:q_histoire': 'Je vends' } }),
  ],
  ['real figures below level 4', contenu({ chiffresReels: undefined })],
  ['its dates and recordings', contenu({ vocaux: {}, modifieLe: '2027-01-01T08:00:00.000Z' })],
])('the same content: %s', (_, texte) => expect(texte).toBe(contenu()));

test.each([
  ['an answer', contenu({ reponses: { q_recit: 'Du pain.' } })],
  ['a rewritten text', contenu({ textesIA: { activite: 'Du bon pain.' } })],
  ['a document less', contenu({}, [])],
  ['the exchange rate', contenu({}, [photo], { tauxUsdCdf: 2900 })],
  ['the level', contenu({ niveau: 4 })],
])('another content: %s', (_, texte) => expect(texte).not.toBe(contenu()));

// Sixteen hexadecimal digits are the first 64 bits of the SHA-256. A change here would make the
// phone look for its accounts under other names.
test('an account is named by the start of the digest of its subject', async () => {
  expect(await cleCompte('élodie')).toBe('36bac2631d17463d');
});
