/*
 * Drives the queue of usage events through a fake `fetch`, a fake clock and the app's storage.
 * Events are recorded, then sent, and the tests read what arrived from `envois`. `statut` and
 * `pendant` steer the answer and what happens during a request; both are reset before each test,
 * along with the storage.
 */
import { magasin } from '../../platform/magasin';
import { construireMesure, creerMesures, DUREE_MAX_S, type Evenement } from './mesures';
import { ecrire, lire } from '../storage/stockage';

const BASE = 'https://api.zembrio.example';
const PDF: Evenement = { type: 'pdf_partage', parcours: 'p', modele: 'boulangerie' };

interface Envoi {
  readonly lot: string;
  readonly evenements: readonly { readonly parcours: string }[];
}

/** What the server was sent, and the status with which it answers; 0 is no answer. */
const envois: Envoi[] = [];
let statut = 200;
/**
 * Runs while a request is under way, after its body is logged and before its answer, so a test can
 * change the queue in between.
 */
let pendant = async () => {};

beforeEach(async () => {
  // At 22:30 UTC it is already 2 March two hours further east, yet events are expected to carry
  // 2026-03-01.
  jest.useFakeTimers({ now: Date.parse('2026-03-01T22:30:00Z') });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (adresse, demande) => {
    expect(adresse).toBe(`${BASE}/mesures`);
    // Logged before the outcome is known, so failed requests count in `envois` too.
    envois.push(JSON.parse(String(demande?.body)));
    await pendant();
    // Checked after `pendant`, so a request aborted during the hook fails like a lost network.
    if (statut === 0 || demande?.signal?.aborted) throw new TypeError('Network request failed');
    return new Response(null, { status: statut });
  });
  envois.length = 0;
  statut = 200;
  pendant = async () => {};
  await magasin.clear();
});

const compter = () => envois.map(({ evenements }) => evenements.length);
/**
 * Gets past the spacing between sends; without it, a missing request could be due to the spacing
 * alone.
 */
const plusTard = () => jest.advanceTimersByTime(30_000);

async function enregistrer(
  { mesurer }: Pick<ReturnType<typeof creerMesures>, 'mesurer'>,
  nombre: number,
  debut = 0,
): Promise<void> {
  // Numbered names let the tests check order and gaps; `debut` continues an earlier series.
  for (let i = debut; i < debut + nombre; i += 1) {
    await mesurer('', { ...PDF, parcours: `p${i}` });
  }
}

// A value out of range costs the event that field, not the event itself. Both ends of the duration
// range, 0 and `DUREE_MAX_S`, are kept, and 61.6 is rounded to 62.
test.each([
  [{ palier: 0 }, {}],
  [
    { palier: 2, duree_s: 61.6 },
    { palier: 2, duree_s: 62 },
  ],
  [{ duree_s: 0 }, { duree_s: 0 }],
  [{ duree_s: DUREE_MAX_S }, { duree_s: DUREE_MAX_S }],
  [{ duree_s: DUREE_MAX_S + 1 }, {}],
  [{ duree_s: -1 }, {}],
  [{ duree_s: NaN }, {}],
])('of %p an event keeps %p', (dits, gardes) => {
  expect(construireMesure({ ...PDF, ...dits }, new Date())).toEqual({
    ...PDF,
    horodatage: '2026-03-01',
    ...gardes,
  });
});

test('a queue empties in batches, in the order of the events', async () => {
  const mesures = creerMesures();
  await enregistrer(mesures, 120);
  await mesures.envoyerMesures(BASE);
  expect(compter()).toEqual([50, 50, 20]);
  expect(new Set(envois.map(({ lot }) => lot)).size).toBe(3);
  expect(envois.flatMap(({ evenements }) => evenements.map(({ parcours }) => parcours))).toEqual(
    Array.from({ length: 120 }, (_, i) => `p${i}`),
  );
  plusTard();
  await mesures.envoyerMesures(BASE);
  expect(envois).toHaveLength(3);
  expect(await lire('mesures_lot')).toBeNull();
});

test.each([0, 302, 408, 429, 500])(
  'after answer %i the batch comes again with its id and its events, also after a restart',
  async (echec) => {
    const mesures = creerMesures();
    await enregistrer(mesures, 60);
    statut = echec;
    await mesures.envoyerMesures(BASE);
    // Sixty events make two batches, but a failure on the first stops the pass.
    expect(envois).toHaveLength(1);

    await enregistrer(mesures, 1, 60);
    statut = 200;
    // A new instance shares only the storage with the first, so the batch's id and its 50 events
    // must have been stored. The event added since joins the 10 left over, which makes 11.
    await creerMesures().envoyerMesures(BASE);
    expect(envois[1]).toEqual(envois[0]);
    expect(compter()).toEqual([50, 50, 11]);
  },
);

test('a batch that the server will never take does not come back', async () => {
  const mesures = creerMesures();
  await enregistrer(mesures, 1);
  statut = 400;
  await mesures.envoyerMesures(BASE);
  plusTard();
  await mesures.envoyerMesures(BASE);
  expect(envois).toHaveLength(1);
});

test('sends start 30 seconds apart, also after a new event; a clock set back holds up nothing', async () => {
  const { mesurer } = creerMesures();
  const enregistrerApres = async (ms: number) => {
    // Moves the clock without firing timers, so a send can only come from the new event.
    jest.setSystemTime(Date.now() + ms);
    await mesurer(BASE, PDF);
    // Lets the send that `mesurer` started run on to its end.
    await jest.advanceTimersByTimeAsync(0);
    return compter();
  };
  expect(await enregistrerApres(0)).toEqual([1]);
  expect(await enregistrerApres(29_999)).toEqual([1]);
  // At exactly 30,000 ms the event held back a moment before leaves together with the new one.
  expect(await enregistrerApres(1)).toEqual([1, 2]);
  expect(await enregistrerApres(-86_400_000)).toEqual([1, 2, 1]);
});

test('a full queue drops its oldest events, and none that was not sent', async () => {
  const mesures = creerMesures();
  await enregistrer(mesures, 300);
  pendant = async () => {
    // Replaces itself first, so the ten events are added during the first request only.
    pendant = async () => {};
    await enregistrer(mesures, 10, 300);
  };
  await mesures.envoyerMesures(BASE);
  const recus = envois.flatMap(({ evenements }) => evenements.map(({ parcours }) => parcours));
  // Making room must not cost p50 to p299, still unsent, while the first 50 are on their way.
  expect(recus).toEqual(Array.from({ length: 310 }, (_, i) => `p${i}`));
});

test('what is erased is sent no more, and nothing is written after it', async () => {
  const mesures = creerMesures();
  await enregistrer(mesures, 60);
  let effacement: Promise<void> | undefined;
  pendant = async () => {
    // The erasure starts in mid-request; its promise is kept so that the test can await it after
    // the pass.
    effacement = mesures.oublierMesures();
  };
  await mesures.envoyerMesures(BASE);
  await effacement;
  // Emptied by hand, so a key found below can only have been written after the erasure.
  await magasin.clear();

  pendant = async () => {};
  plusTard();
  await mesures.envoyerMesures(BASE);
  // The ten events beyond the first batch of 50 must never leave.
  expect(envois).toHaveLength(1);
  expect(await magasin.getAllKeys()).toEqual([]);

  plusTard();
  await mesures.mesurer('', PDF);
  await mesures.envoyerMesures(BASE);
  // Erasing does not switch recording off: an event recorded later still goes.
  expect(compter()).toEqual([50, 1]);
});

test('what older versions stored is cleaned', async () => {
  await ecrire('installation', { id: 'x' });
  await ecrire('mesures_lot', { id: 'ancien', nb: 3 });
  // Four stored entries, of which a single event may go out, without `installation` and under a
  // new batch id.
  await ecrire('mesures_file', [{ ...PDF, installation: 'x' }, { type: 'pdf_partage' }, 'x', PDF]);
  await creerMesures().envoyerMesures(BASE);
  expect(envois).toEqual([{ lot: expect.not.stringMatching('ancien'), evenements: [PDF] }]);
  expect(await lire('installation')).toBeNull();
});
