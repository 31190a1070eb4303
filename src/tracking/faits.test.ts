/*
 * Checks what a project is reduced to before it is declared, and when it is worth declaring. Two
 * builders supply a plain project at 40 percent, and a case overrides just the fields it is about.
 * The facts are first tested as a whole, then the choice of offer, the signature, the end of a
 * project and the threshold for declaring are called directly.
 */
import { offreEssai } from '../../testing/offreEssai';
import { VOCAL_EN_ATTENTE } from '../engine/formulas/reponses';
import type { ResumeProjet } from '../core/projects/projets';
import { fr } from '../data/schema';
import { etatLocalVide } from './etatLocal';
import {
  declarable,
  faitsAbandon,
  faitsProjet,
  offreChoisie,
  signature,
  type FaitsProjet,
  type SujetFaits,
} from './faits';

const ID = '1aaaaaaa-0000-4000-8000-000000000000';

/**
 * `part` fills the first of four levels and `niveau` is 1, so it is the progress that
 * `faitsProjet` reads. Since `champs` is spread last, an explicit `suivi: undefined` really takes
 * the progress away.
 */
const resume = (part: number, champs: Partial<ResumeProjet> = {}): ResumeProjet => ({
  id: ID,
  modeleId: 'boulangerie',
  nomProjet: 'Le bon pain',
  niveau: 1,
  modifieLe: '2026-11-17T09:00:00.000Z',
  etat: 'en_cours',
  suivi: { avancement: [part, 0, 0, 0], restantes: 0, pourMonter: null },
  ...champs,
});

const faits = (sujet: Partial<SujetFaits> = {}): FaitsProjet =>
  faitsProjet({
    resume: resume(0.4),
    dossier: { reponses: {}, vocaux: {} },
    modeleNom: 'Boulangerie',
    offres: [],
    vocauxActif: null,
    pdfPartageLe: null,
    ...sujet,
  });

test('a project tells its name, how far it is and the offer chosen', () => {
  const dossier = { reponses: {}, vocaux: {}, offresVisees: ['coopec'] };
  expect(faits({ dossier, offres: [offreEssai('coopec')] })).toEqual({
    titre: 'Le bon pain',
    titre_secours: 'Boulangerie',
    avancement: 40,
    plan_pret: false,
    offre: { id: 'coopec', partenaire: 'COOPEC Umoja', libelle: 'coopec' },
    pdf_partage_le: null,
    abandonne: false,
  });
});

// 0.999 must stay at 99, as only a complete level reaches 100. The emoji takes two UTF-16 units,
// so a plain `slice(0, 200)` would keep 100 of them instead of 200. A model name of one character
// after trimming gives way to the model id.
test.each([
  [{ resume: resume(0.999) }, { avancement: 99 }],
  [{ resume: resume(1) }, { avancement: 100 }],
  [{ resume: resume(1, { suivi: undefined }) }, { avancement: 0 }],
  [{ resume: resume(1, { nomProjet: null }) }, { titre: null }],
  [{ resume: resume(1, { nomProjet: '🍞'.repeat(201) }) }, { titre: '🍞'.repeat(200) }],
  [{ modeleNom: ' B ' }, { titre_secours: 'boulangerie' }],
  [{ modeleNom: null }, { titre_secours: 'boulangerie' }],
])('%j', (sujet, attendus) => expect(faits(sujet)).toMatchObject(attendus));

test.each([
  ['ready', {}, true],
  ['not finished', { resume: resume(1) }, false],
  ['whose record is gone', { dossier: null }, false],
  [
    'with a recording to write',
    { dossier: { reponses: { q: VOCAL_EN_ATTENTE }, vocaux: { q: 'a.m4a' } } },
    false,
  ],
  ['with a text to check', { vocauxActif: { enAttente: [], aVerifier: ['q'] } }, false],
])('the plan of a project %s', (_, sujet, pret) => {
  // The row is spread after the ready project: "not finished" puts back `en_cours`, which shows
  // that full progress alone does not make a plan ready.
  expect(faits({ resume: resume(1, { etat: 'plan_pret' }), ...sujet }).plan_pret).toBe(pret);
});

test('the offer is the last one targeted that can be named', () => {
  const offres = [
    offreEssai('nommee', { nom: fr(' Prêt \n') }),
    offreEssai('brouillon', { statut_publication: 'brouillon' }),
    offreEssai('anonyme', { partenaire: { nom: '  ', type: 'coopec' } }),
    offreEssai('avec blanc'),
    offreEssai('l'.repeat(65)),
  ];
  const visees = offres.map(({ id }) => id);
  // The search runs from the end: `disparue` is not in the catalogue, the next id has 65
  // characters where 64 are allowed, another holds a space, one has a blank partner and one is a
  // draft. Only the first entry is left.
  expect(offreChoisie([...visees, 'disparue'], offres)).toEqual({
    id: 'nommee',
    partenaire: 'COOPEC Umoja',
    libelle: 'Prêt',
  });
  expect(offreChoisie(visees.slice(1), offres)).toBeNull();
});

test('what is worth telling again', () => {
  const offre = { id: 'o', partenaire: 'Umoja', libelle: 'Prêt' };
  const avant = { ...faits(), avancement: 51, offre };
  const change = (apres: Partial<FaitsProjet>) =>
    signature({ ...avant, ...apres }) !== signature(avant);
  // 51 and 59 both count as 5 tens, while 60 counts as 6.
  expect(change({ avancement: 59 })).toBe(false);
  expect(change({ avancement: 60 })).toBe(true);
  expect(change({ offre: { ...offre, partenaire: 'Autre' } })).toBe(false);
  expect(change({ offre: null })).toBe(true);
  expect(change({ pdf_partage_le: '2026-11-17T10:15:30+01:00' })).toBe(true);
});

test('a project that is gone is told of as it was last known', () => {
  expect(faitsAbandon(etatLocalVide())).toEqual({
    titre: null,
    titre_secours: 'Projet',
    avancement: 0,
    plan_pret: false,
    offre: null,
    pdf_partage_le: null,
    abandonne: true,
  });
  const pdfPartageLe = '2026-11-17T10:15:30+01:00';
  const derniersFaits = { ...faits(), plan_pret: true };
  // The time of sharing comes from the local state, not from the last facts, where it is still
  // null.
  expect(faitsAbandon({ ...etatLocalVide(), derniersFaits, pdfPartageLe })).toEqual({
    ...derniersFaits,
    pdf_partage_le: pdfPartageLe,
    abandonne: true,
  });
});

// One percent is enough. The archived project and the one with an id in capitals are refused in
// spite of full progress.
test.each([
  [resume(0.01), true],
  [resume(0), false],
  [resume(1, { etat: 'archive' }), false],
  [resume(1, { id: ID.toUpperCase() }), false],
])('%j is worth following: %s', (projet, attendu) => {
  expect(declarable(projet, faits({ resume: projet }))).toBe(attendu);
});
