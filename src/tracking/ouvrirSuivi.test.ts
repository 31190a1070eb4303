/*
 * Runs a simulated phone through starts at which its tracking record is in the older layout,
 * unreadable, damaged or impossible to store, and checks what then reaches the server. Each test
 * starts from an account that has agreed to both questions and has one project declared. It then
 * alters the stored texts, restarts the phone, lets the fake clock run and compares the requests
 * that each account's server received. The order matters: the record is read at a start, so the
 * damage has to be done before it.
 */
import { createHash } from 'node:crypto';
import { creerTelephoneSuivi, type TelephoneSuivi } from '../../testing/suiviEssai';

jest.mock('../core/configuration', () => ({ configuration: { serveur: 'https://api.example' } }));

const PAIN = '1aaaaaaa-0000-4000-8000-000000000000';
const SAVON = '2aaaaaaa-0000-4000-8000-000000000000';
const SECONDE = 1000;
const MINUTE = 60 * SECONDE;

const passer = (ms: number) => jest.advanceTimersByTimeAsync(ms);
/**
 * Accounts are stored under the first 16 hex digits of a SHA-256 hash. This has to match the
 * program's own keys, as the tests look up and write records with it.
 */
const cle = (compte: string) => createHash('sha256').update(compte).digest('hex').slice(0, 16);

let phone: TelephoneSuivi;
beforeEach(async () => {
  jest.useFakeTimers({ now: new Date('2026-11-17T09:00:00Z') });
  phone = creerTelephoneSuivi();
  // The server has her yes, and one project of hers.
  phone.ouvrir(PAIN, 0.4);
  phone.connecter('awa');
  await passer(2 * SECONDE);
  phone.lire().repondreAnnonce(true);
  // Said in the same instant as the answer above, so a single request carries both. The server
  // thus starts with one `accords` and one `projets`, the base for the counts below.
  phone.lire().repondreCopiePdf(true);
  await passer(MINUTE);
});
afterEach(() => jest.useRealTimers());

const recus = async (compte: string) =>
  (await phone.serveur(compte)).recus.map(({ quoi }) => quoi.split('/')[0]);

/** Lays out what the phone holds as the version before did. */
function revenirEnArriere(): void {
  const { comptes } = JSON.parse(phone.textes.get('suivi-qv') ?? '');
  const { accords, locaux, file } = comptes[cle('awa')];
  const { aConfirmer, ...anciens } = accords;
  // The old keys are only migrated when the new one is absent, so leaving it would make the rest
  // of this layout go unused.
  phone.textes.delete('suivi-qv');
  const garder = (nom: string, valeur: unknown) =>
    phone.textes.set(`suivi-qv:${nom}`, JSON.stringify(valeur));
  garder('accords', { version: 1, compte: cle('awa'), ...anciens });
  garder('projets', locaux);
  garder('file', file);
  // The other account gets a "no" that its server has not heard yet.
  garder('dus', { [cle('bea')]: { ...anciens, compte: cle('bea'), suivre: false } });
}

const clesDuSuivi = () => [...phone.textes.keys()].filter((nom) => nom.startsWith('suivi-qv'));

test('an update finds a "no" that was not sent yet: it is sent, and nothing else', async () => {
  phone.changer({ enLigne: false });
  // Progress goes from 40 to 100 percent while offline, so there is news that her "no" must hold
  // back.
  phone.ouvrir(PAIN, 1);
  await passer(2 * SECONDE);
  phone.lire().changerSuivre(false);
  await passer(SECONDE);
  revenirEnArriere();
  phone.changer({ enLigne: true });
  phone.demarrer();
  await passer(60 * MINUTE);
  // The first two come from the setup; only the last was sent after the update.
  expect(await recus('awa')).toEqual(['accords', 'projets', 'accords']);
  expect((await phone.serveur('awa')).accords).toMatchObject({ suivre: false, copie_pdf: false });
  expect(clesDuSuivi()).toEqual(['suivi-qv']);
});

test('after an update her projects stay hers, and the others keep what they had said', async () => {
  revenirEnArriere();
  // Nobody is signed in during the migration, so the owner of the projects can only come from the
  // account named in the old consents.
  phone.connecter(null);
  phone.demarrer();
  await passer(SECONDE);
  phone.ouvrir(SAVON, 0.5);
  phone.connecter('bea');
  await passer(MINUTE);
  expect(phone.lire().accords?.suivre).toBe(false);
  phone.lire().changerSuivre(true);
  await passer(MINUTE);
  const { recus: deBea } = await phone.serveur('bea');
  // First the "no" that was still owed, then the new "yes". The first project is not among them,
  // since the migration gave it to the other account.
  expect(deBea.map(({ quoi }) => quoi)).toEqual(['accords', 'accords', `projets/${SAVON}`]);
});

test('the old keys stay for as long as the record is not stored', async () => {
  revenirEnArriere();
  phone.plein = true;
  phone.demarrer();
  await passer(SECONDE);
  // These are the four old keys: they are cleared only after the new record is stored, which a
  // full phone prevents.
  expect(clesDuSuivi()).toHaveLength(4);
  phone.plein = false;
  phone.demarrer();
  await passer(SECONDE);
  expect(clesDuSuivi()).toEqual(['suivi-qv']);
});

// Each row gives the keys that fail to be read and the damage done to the stored text. The two
// that make no sense are valid JSON of the wrong shape, so parsing alone does not catch them.
describe.each<[string, (nom: string) => boolean, () => void]>([
  ['cannot be read', (nom) => nom.startsWith('suivi-qv'), () => {}],
  ['is damaged', () => false, () => phone.textes.set('suivi-qv', '{"version":1,"comp')],
  ['makes no sense', () => false, () => phone.textes.set('suivi-qv', '{"version":1,"comptes":7}')],
  [
    'makes no sense for her',
    () => false,
    () =>
      phone.textes.set('suivi-qv', `{"version":1,"comptes":{"${cle('awa')}":{"accords":"oui"}}}`),
  ],
  [
    'was left by an older version, damaged',
    () => false,
    () => {
      // The consents are the old key that names the account, so without them the states and the
      // queue belong to nobody known.
      revenirEnArriere();
      phone.textes.set('suivi-qv:accords', '{"version":1,"comp');
    },
  ],
])('a record that %s may have held a "no"', (_cas, illisible, abimer) => {
  test('nothing leaves until she has answered again', async () => {
    const avant = (await recus('awa')).length;
    abimer();
    phone.illisible = illisible;
    phone.demarrer();
    phone.ouvrir(PAIN, 1);
    await passer(60 * MINUTE);
    expect(await recus('awa')).toHaveLength(avant);
    // The first question comes back although she had answered it, for her answer is lost.
    expect(phone.lire()).toMatchObject({ ecran: 'annonce', suiviAArreter: true });
    phone.lire().repondreAnnonce(false);
    await passer(60 * MINUTE);
    // Even a "no" has to be sent, because the server still holds her earlier "yes".
    expect((await recus('awa')).slice(avant)).toEqual(['accords']);
    expect((await phone.serveur('awa')).accords?.suivre).toBe(false);
  });
});

test('a record that cannot be read at one start is there at the next', async () => {
  phone.illisible = (nom) => nom === 'suivi-qv';
  phone.demarrer();
  await passer(60 * MINUTE);
  phone.illisible = () => false;
  phone.demarrer();
  await passer(MINUTE);
  // Her answers are intact, so the hour spent without them did not write an empty record over the
  // stored one.
  expect(phone.lire().accords).toMatchObject({ suivre: true, copiePdf: 'oui' });
});

test('a "no" said on a full phone is stored once there is room', async () => {
  phone.changer({ enLigne: false });
  phone.plein = true;
  phone.lire().changerSuivre(false);
  await passer(MINUTE);
  phone.plein = false;
  await passer(10 * SECONDE);
  // Restarted before the network is back, so the "no" that is sent can only have come from
  // storage.
  phone.demarrer();
  phone.changer({ enLigne: true });
  await passer(MINUTE);
  expect((await phone.serveur('awa')).accords?.suivre).toBe(false);
});

test('when it is lost whose the projects are, the next "yes" takes only what is known to be hers', async () => {
  phone.textes.set('suivi-qv', '{"version":1,"comp');
  phone.demarrer();
  phone.connecter('bea');
  await passer(MINUTE);
  phone.lire().repondreAnnonce(true);
  phone.lire().repondreCopiePdf(true);
  await passer(MINUTE);
  phone.ouvrir(SAVON, 0.5);
  await passer(MINUTE);
  const { recus: deBea } = await phone.serveur('bea');
  // The project that was already on the phone has no known owner any more, so her "yes" does not
  // claim it. The one opened after that "yes" is hers.
  expect(deBea.map(({ quoi }) => quoi)).toEqual(['accords', `projets/${SAVON}`]);

  // The platform has the first one from her.
  phone.connecter('awa');
  await passer(MINUTE);
  const avant = (await recus('awa')).length;
  phone.lire().repondreAnnonce(true);
  await passer(MINUTE);
  const { recus: dAwa } = await phone.serveur('awa');
  expect(dAwa.slice(avant).map(({ quoi }) => quoi)).toEqual(['accords', `projets/${PAIN}`]);
});
