/*
 * Checks how the phone's own record and the server's view are merged, first for the consents, then
 * for one project and its PDF copy. Two helpers, `fondre` and `projet`, call `reconcilier` with
 * everything else held fixed and return just the part under test. The clock stands at noon, so the
 * hours written in the cases decide what is recent, old or in the future.
 */
import { accordsVierges, type Accords } from './accords';
import { etatLocalVide, type EtatLocalProjet, type PdfLocal } from './etatLocal';
import type { AccordsServeur, PdfServeur, ProjetServeur } from './protocole';
import { reconcilier } from './reconcilier';

const MAINTENANT = Date.parse('2026-11-17T12:00:00.000Z');
const a = (heure: string) => `2026-11-17T${heure}:00.000Z`;

const DU_TELEPHONE: Accords = {
  ...accordsVierges(a('08:00')),
  suivre: true,
  ecran1VuLe: a('08:00'),
};
const telephone = (champs: Partial<Accords>): Accords => ({ ...DU_TELEPHONE, ...champs });
const serveur = (champs: Partial<AccordsServeur> = {}): AccordsServeur => ({
  suivre: true,
  copie_pdf: false,
  textes: '',
  copie_pdf_le: null,
  maj_le: a('09:00'),
  ...champs,
});

function fondre(accords: Accords | null, distants: AccordsServeur | null, accordsEnFile = false) {
  return reconcilier({
    accordsEnFile,
    accords,
    projets: {},
    serveur: { accords: distants, projets: [] },
    maintenantMs: MAINTENANT,
  }).accords;
}

/**
 * Her yes carries the server's date of 10:00. A refusal there at 11:00 is newer and wins; one at
 * 09:00 is older, so her yes stays and is sent again.
 */
const OUI = telephone({ copiePdf: 'oui', copiePdfServeurLe: a('10:00') });

test.each<[string, Accords, AccordsServeur | null, Partial<Accords>]>([
  ['nothing known there: sent again', OUI, null, { ...OUI, aSynchroniser: true }],
  ['withdrawn there', OUI, serveur({ suivre: false }), { suivre: false, copiePdf: 'non' }],
  ['copy allowed there', telephone({}), serveur({ copie_pdf: true }), { copiePdf: 'oui' }],
  [
    'copy refused there since',
    OUI,
    serveur({ copie_pdf_le: a('11:00') }),
    { copiePdf: 'non', copiePdfServeurLe: a('11:00'), aSynchroniser: false },
  ],
  [
    'copy refused there before',
    OUI,
    serveur({ copie_pdf_le: a('09:00') }),
    { copiePdf: 'oui', copiePdfServeurLe: a('10:00'), aSynchroniser: true },
  ],
  ['never asked about the copy', telephone({}), serveur(), { copiePdf: null }],
  [
    'asked elsewhere',
    telephone({}),
    serveur({ copie_pdf_le: a('09:00') }),
    { copiePdf: 'non', aSynchroniser: false },
  ],
])('consents of both: %s', (_, accords, distants, attendus) => {
  // Only the fields named in a case are compared; the others may differ unnoticed.
  expect(fondre(accords, distants)).toMatchObject(attendus);
});

// Either sign is enough to protect her choice: the mark on the record, or a request in the queue.
// `toBe` asks for the very same object, not an equal copy.
test('what she has just chosen is left alone', () => {
  const nouveau = telephone({ aSynchroniser: true });
  expect(fondre(nouveau, serveur({ suivre: false }))).toBe(nouveau);
  expect(fondre(DU_TELEPHONE, serveur({ suivre: false }), true)).toBe(DU_TELEPHONE);
});

test('a phone that knows nothing takes what the server knows', () => {
  expect(fondre(null, null)).toBeNull();
  // Without a date from the server, the present time stands in. A copy that is not allowed and has
  // no date counts as never asked, hence null and not 'non'.
  expect(fondre(null, serveur({ maj_le: '' }))).toEqual({
    suivre: true,
    ecran1VuLe: a('12:00'),
    copiePdf: null,
    ecran2VuLe: null,
    copiePdfServeurLe: null,
    majLe: a('12:00'),
    aSynchroniser: false,
    aConfirmer: false,
  });
  expect(fondre(null, serveur({ copie_pdf: true }))).toMatchObject({ copiePdf: 'oui' });
});

/**
 * A null `distant` means that the server does not list the project; an empty object means that it
 * lists it without a copy.
 */
function projet(
  local: Partial<EtatLocalProjet>,
  distant: Partial<ProjetServeur> | null,
  suivre = true,
): EtatLocalProjet | undefined {
  const entree = { projet_id: 'p', etat: '', en_attente: 0, pdf: null, ...distant };
  return reconcilier({
    accordsEnFile: false,
    accords: DU_TELEPHONE,
    projets: { p: { ...etatLocalVide(), ...local } },
    serveur: { accords: serveur({ suivre }), projets: distant ? [entree] : [] },
    maintenantMs: MAINTENANT,
  }).projets.p;
}

test('a project that the server has lost is declared again', () => {
  const declare = { declareLe: a('09:00'), signatureEnvoyee: 's' };
  // With no signature left, the next declaration pass finds the facts new and queues them. When
  // the server says that she does not follow, the signature stays.
  expect(projet(declare, null)?.signatureEnvoyee).toBeNull();
  expect(projet(declare, {})?.signatureEnvoyee).toBe('s');
  expect(projet(declare, null, false)?.signatureEnvoyee).toBe('s');
});

/**
 * Dated five minutes before noon unless a case says otherwise, which is still within the wait
 * allowed for an answer.
 */
const pdf = (statut: PdfLocal['statut'], le = a('11:55')): PdfLocal => ({
  empreinte: 'e',
  sha256: 's',
  statut,
  le,
});
const pdfServeur = (statut: PdfServeur['statut'], sha256 = 's') => ({
  pdf: { sha256, empreinte_contenu: 'e', statut, resultat: null, maj_le: '' },
});

// The server's word counts only for the same `sha256`. Without it, a 'confie' copy is kept at nine
// minutes and dropped at eleven, or when dated after now. Listed as 'en_attente', it stays even
// after two hours. An 'accuse' copy goes only if the server lists the project without it.
test.each<[string, PdfLocal, Partial<ProjetServeur> | null, PdfLocal['statut'] | null]>([
  ['taken by the platform', pdf('confie'), pdfServeur('accuse'), 'accuse'],
  ['refused by it', pdf('confie'), pdfServeur('refuse'), 'refuse'],
  ['removed from it', pdf('confie'), pdfServeur('purge'), null],
  ['still on its way', pdf('confie', a('10:00')), pdfServeur('en_attente'), 'confie'],
  ['without a word for nine minutes', pdf('confie', a('11:51')), null, 'confie'],
  ['without a word for eleven', pdf('confie', a('11:49')), null, null],
  ['of other bytes', pdf('confie', a('11:49')), pdfServeur('accuse', 'autre'), null],
  ['dated in the future', pdf('confie', a('12:02')), null, null],
  ['dropped since', pdf('accuse'), {}, null],
  ['of a project that is not listed', pdf('accuse'), null, 'accuse'],
  ['too heavy', pdf('trop_lourd'), {}, 'trop_lourd'],
])('a copy %s', (_, local, distant, statut) => {
  // A dropped copy and a project without a record both read as null here.
  expect(projet({ pdf: local }, distant)?.pdf?.statut ?? null).toBe(statut);
});
