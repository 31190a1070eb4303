/*
 * Runs confierPlan against scripted server replies and checks its outcome, the bodies it sends and
 * the local state it leaves. The helper `confier` supplies a context in which nothing stands in
 * the way, and each test replaces just the parts it is about. Replies are used in order, one for
 * each send, so a script also says how many sends are expected.
 */
import type { ReponseSuivi } from './client';
import { confierPlan, type ClePdf, type ContextePdf, type IssuePdf } from './confierPlan';
import { etatLocalVide, type EtatsLocaux, type PdfLocal } from './etatLocal';
import type { CorpsPdf } from './protocole';

const MAINTENANT = Date.parse('2026-11-17T09:00:00.000Z');
const PDF = { etat: 'ok', base64: 'JVBERg==', sha256: 's', taille: 4 } as const;

/**
 * Every reply asks for a wait of 7200 seconds, even a 200, so that the tests can tell which
 * outcomes keep it.
 */
function reponse(statut: number | null, code: string | null = null): ReponseSuivi<never> {
  return { ok: statut === 200, statut, code, donnees: null, retryApresS: 7200 };
}

/**
 * The project starts as declared, so a run that clears the flag shows. `champs` is spread last and
 * wins, but the local state and the wait returned are read from the helper's own objects: a test
 * that replaced `locaux` or `retry` would not see its own here.
 */
async function confier(
  reponses: readonly ReponseSuivi<never>[],
  champs: Partial<ContextePdf> = {},
) {
  const envois: CorpsPdf[] = [];
  const retry = { secondes: null };
  let locaux: EtatsLocaux = { p: { ...etatLocalVide(), planDeclare: true } };
  let cles = 0;
  const issue = await confierPlan({
    projetId: 'p',
    niveau: 2,
    empreinte: 'e',
    maintenant: () => MAINTENANT,
    uuid: () => `cle ${(cles += 1)}`,
    locaux: { lire: () => locaux, poser: (nouveaux) => void (locaux = nouveaux) },
    vivant: () => true,
    accorde: () => true,
    configuration: async () => ({ base: '', jeton: '' }),
    evenement: () => {},
    fabriquer: async () => PDF,
    empreinteActuelle: async () => 'e',
    // push gives the new length, so the first send reads reply 0 and the second reply 1. A send
    // beyond the script would get undefined, which the `!` hides from the type checker.
    confier: async (_, id, corps) => reponses[envois.push(corps) - 1]!,
    renvoyerAccords: async () => true,
    cle: { courante: null },
    retry,
    ...champs,
  });
  return { issue, envois, local: locaux.p, secondes: retry.secondes };
}

const SANS_ACCORD = reponse(403, 'accord_manquant');
const DIFFERENTE = reponse(400, 'empreinte_differente');

// Each row holds the replies, the outcome and the PDF status stored, null for none. The doubled
// replies show the limit of one more try: 'empreinte_differente' twice is stored as 'refuse',
// while 'accord_manquant' twice stores nothing and leaves the copy for later.
test.each<[readonly ReponseSuivi<never>[], IssuePdf, PdfLocal['statut'] | null]>([
  [[reponse(200)], 'confie', 'confie'],
  [[DIFFERENTE, reponse(200)], 'confie', 'confie'],
  [[DIFFERENTE, DIFFERENTE], 'refuse', 'refuse'],
  [[SANS_ACCORD, reponse(200)], 'confie', 'confie'],
  [[SANS_ACCORD, SANS_ACCORD], 'reessayer', null],
  [[reponse(404, 'projet_inconnu')], 'redeclarer', null],
  [[reponse(409, 'plan_non_genere')], 'redeclarer', null],
  [[reponse(404, 'autre')], 'ferme', null],
  [[reponse(413)], 'trop_lourd', 'trop_lourd'],
  [[reponse(422)], 'refuse', 'refuse'],
  [[reponse(403, 'compte_non_pris_en_charge')], 'abandon', null],
  [[reponse(429)], 'reessayer', null],
  [[reponse(null)], 'reessayer', null],
])('%j: %s', async (reponses, issue, statut) => {
  const vu = await confier(reponses);
  expect([vu.issue, vu.envois.length]).toEqual([issue, reponses.length]);
  expect(vu.local?.pdf?.statut ?? null).toBe(statut);
  expect(vu.local?.planDeclare).toBe(issue !== 'redeclarer');
  // The wait is kept for 'reessayer' alone, though the other replies carried it too.
  expect(vu.secondes).toBe(issue === 'reessayer' ? 7200 : null);
});

test.each<[string, Partial<ContextePdf>, IssuePdf]>([
  ['she took her consent back while it was printed', { accorde: () => false }, 'abandon'],
  ['somebody else has signed in', { vivant: () => false }, 'abandon'],
  ['her answers have changed', { empreinteActuelle: async () => 'autre' }, 'abandon'],
  ['there is no token', { configuration: async () => null }, 'reessayer'],
  ['it is too heavy', { fabriquer: async () => ({ etat: 'trop_lourd' }) }, 'trop_lourd'],
])('nothing leaves when %s', async (_, champs, issue) => {
  // A 200 stands ready, so an empty list of sends shows that the run stopped before sending.
  const vu = await confier([reponse(200)], champs);
  expect([vu.issue, vu.envois]).toEqual([issue, []]);
});

test('as long as the server cannot have the consents, the copy is not sent again', async () => {
  const vu = await confier([SANS_ACCORD], { renvoyerAccords: async () => false });
  expect([vu.issue, vu.envois.length]).toEqual(['reessayer', 1]);
});

// The three runs share one key holder. The first leaves 'une' in it when no answer comes; the
// second has the same sha256 and uses 'une' again instead of 'deux'; the third has another sha256
// and takes 'trois'.
test('the same bytes go again under the same key', async () => {
  const cle: ClePdf = { courante: null };
  const autre = async () => ({ ...PDF, sha256: 'autre' });
  const envois = [
    ...(await confier([reponse(null)], { cle, uuid: () => 'une' })).envois,
    ...(await confier([reponse(null)], { cle, uuid: () => 'deux' })).envois,
    ...(await confier([reponse(null)], { cle, uuid: () => 'trois', fabriquer: autre })).envois,
  ];
  expect(envois.map(({ cle }) => cle)).toEqual(['une', 'une', 'trois']);
  expect(envois[0]).toEqual({
    cle: 'une',
    empreinte_contenu: 'e',
    niveau: 2,
    date_document: '2026-11-17',
    taille_octets: 4,
    sha256: 's',
    sources_valeurs: ['entrepreneur'],
    pdf_base64: 'JVBERg==',
  });
});
