/*
 * Checks the queue of requests to the server: which one replaces another, which goes next, when
 * one is retried or dropped, and what survives storage. The delays and the local time format are
 * checked with it. Times are offsets from one fixed instant that is passed in as the present, so
 * the expected values do not depend on the real clock.
 */
import { accordsVierges } from './accords';
import {
  ajouterALaFile,
  apresEchec,
  demandeAccords,
  demandeProjet,
  prochaineDemande,
  prochaineEcheance,
  purgerFile,
  relireFile,
  type Demande,
} from './demandes';
import { delaiPassage, horodatageLocal } from './delais';
import { faitsAbandon } from './faits';
import { corpsProjet } from './protocole';

const MAINTENANT = Date.parse('2026-11-17T09:00:00.000Z');
const MINUTE = 60_000;
const HEURE = 60 * MINUTE;
const JOUR = 24 * HEURE;
const dans = (ms: number) => new Date(MAINTENANT + ms).toISOString();

const accords = (due = 0, cle = 'accords'): Demande => ({
  ...demandeAccords(accordsVierges(dans(0)), cle, dans(0)),
  prochainEssaiLe: dans(due),
});
/**
 * `due` and `creee` are milliseconds from `MAINTENANT`, negative for the past; the key is the
 * project's id unless a test needs to tell two requests for one project apart.
 */
const projet = (id: string, due = 0, creee = 0, cle = id): Demande => ({
  ...demandeProjet(id, corpsProjet(cle, faitsAbandon(null), ''), dans(creee)),
  prochainEssaiLe: dans(due),
});
const cles = (file: readonly Demande[]) => file.map(({ cle }) => cle);

// Requests for a project are matched by project, not by key, and the newcomer goes to the end.
test('a newer request takes the place of the one that it outdates', () => {
  const file = [accords(), projet('a'), projet('b')];
  expect(cles(ajouterALaFile(file, accords(0, 'neuf')))).toEqual(['a', 'b', 'neuf']);
  expect(cles(ajouterALaFile(file, projet('a', 0, 0, 'neuf')))).toEqual(['accords', 'b', 'neuf']);
});

// Seven hours ahead is beyond the longest wait of six, so such a date does not hold the request
// back; five hours is a possible wait and does.
test.each<[string, readonly Demande[], string | null]>([
  ['the oldest that is due', [projet('a', HEURE, -3), projet('b', 0, -1), projet('c', 0, -2)], 'c'],
  ['the consents first', [projet('a', 0, -1), accords()], 'accords'],
  ['nothing while the consents wait', [accords(10 * MINUTE), projet('a')], null],
  ['what a clock set back would hold for ever', [projet('a', 7 * HEURE)], 'a'],
  ['what was asked for just before it was set back', [projet('a', HEURE, HEURE)], 'a'],
  ['not what waits for a real reason', [projet('a', 5 * HEURE)], null],
])('what goes now: %s', (_, file, cle) => {
  expect(prochaineDemande(file, MAINTENANT)?.cle ?? null).toBe(cle);
});

// The limit itself is too old: exactly thirty days is dropped, one millisecond less is kept.
test('a request is forgotten after thirty days', () => {
  const file = [projet('vieille', 0, -30 * JOUR), projet('gardee', 0, 1 - 30 * JOUR)];
  expect(cles(purgerFile(file, MAINTENANT))).toEqual(['gardee']);
});

test('each failure waits longer, or as long as the server asks', () => {
  const attentes = [];
  let demande = projet('a');
  for (let essai = 0; essai < 7; essai += 1) {
    demande = apresEchec(demande, MAINTENANT);
    attentes.push((Date.parse(demande.prochainEssaiLe) - MAINTENANT) / MINUTE);
  }
  expect(attentes).toEqual([0.5, 2, 10, 60, 60, 60, 60]);
  // Five seconds is raised to the first wait of 30 s, and a day is cut to six hours.
  const apres = (secondes: number) => apresEchec(projet('a'), MAINTENANT, secondes).prochainEssaiLe;
  expect([apres(5), apres(7200), apres(86_400)]).toEqual([
    dans(MINUTE / 2),
    dans(2 * HEURE),
    dans(6 * HEURE),
  ]);
});

// A waiting consent holds back even a project that is already due, hence one hour in the third
// case.
test.each<[string, readonly Demande[], boolean, number | null]>([
  ['nothing waits', [], true, null],
  ['the first project due', [projet('a', 3 * HEURE), projet('b', HEURE)], true, HEURE],
  ['the consents alone decide', [projet('a'), accords(HEURE)], true, HEURE],
  ['projects may not go', [projet('a')], false, null],
  ['never later than six hours', [projet('a', 12 * HEURE)], true, 6 * HEURE],
])('when to look again: %s', (_, file, permis, attente) => {
  const echeance = prochaineEcheance(file, MAINTENANT, permis);
  expect(echeance === null ? null : echeance - MAINTENANT).toBe(attente);
});

// An overdue pass still waits one second, or five minutes if nothing could be sent; NaN gets the
// longest wait.
test.each([
  [-HEURE, true, 1000],
  [-HEURE, false, 5 * MINUTE],
  [12 * HEURE, true, 6 * HEURE],
  [NaN, true, 6 * HEURE],
])('a pass due in %d ms, ready: %s, comes in %d', (echeance, pret, delai) => {
  expect(delaiPassage(MAINTENANT + echeance, MAINTENANT, pret)).toBe(delai);
});

test('what is stored is read back, without what is damaged', () => {
  const file = [accords(), projet('a')];
  // It passes the reading, but without a creation date the purge drops it.
  const sansDates = { cle: 'b', type: 'projet', projetId: 'b', corps: {} };
  const stocke = [
    ...file,
    null,
    { ...file[1], projetId: null },
    { ...file[0], corps: 1 },
    sansDates,
  ];
  const lue = relireFile(JSON.parse(JSON.stringify(stocke)));
  expect(lue.slice(0, 2)).toEqual(file);
  expect(cles(lue)).toEqual(['accords', 'a', 'b']);
  expect(cles(purgerFile(lue, MAINTENANT))).toEqual(['accords', 'a']);
  expect(relireFile({})).toEqual([]);
});

test.each([
  [60, '2026-11-17T10:00:00+01:00'],
  [0, '2026-11-17T09:00:00+00:00'],
  [-270, '2026-11-17T04:30:00-04:30'],
])('the time %d minutes from Greenwich', (decalage, texte) => {
  expect(horodatageLocal(MAINTENANT, decalage)).toBe(texte);
});
