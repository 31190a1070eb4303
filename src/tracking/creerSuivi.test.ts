/*
 * Drives the whole tracking through a simulated phone and server, with a clock that moves only
 * when a test moves it. A test changes what the phone sees (project, account, network,
 * foreground), lets time pass, then compares what the server took with a list of short words. Most
 * start from suivie(), which leaves the account "awa" with both consents given and one project
 * declared at 41%. The look at the server consumes what it returns, so the order of the
 * expectations within a test matters.
 */
import { creerTelephoneSuivi, type Intrus, type TelephoneSuivi } from '../../testing/suiviEssai';
import { envoyerAccords } from './client';
import { corpsAccords } from './protocole';

jest.mock('../core/configuration', () => ({ configuration: { serveur: 'https://api.example' } }));

/**
 * The first digit tells the projects apart in the expectations: "1 41%" is about PAIN, "pdf 2"
 * would be a copy of SAVON.
 */
const PAIN = '1aaaaaaa-0000-4000-8000-000000000000';
const SAVON = '2aaaaaaa-0000-4000-8000-000000000000';
const SECONDE = 1000;
const MINUTE = 60 * SECONDE;
const HEURE = 60 * MINUTE;

let phone: TelephoneSuivi;
beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-11-17T09:00:00Z') });
  phone = creerTelephoneSuivi();
});
afterEach(() => jest.useRealTimers());

/**
 * The asynchronous form lets promises settle between timers. With the synchronous one, a timer
 * that is set after an awaited answer would come too late to be run.
 */
const passer = (ms: number) => jest.advanceTimersByTimeAsync(ms);

/** What the server took from the account since the last look. */
let vus = 0;
beforeEach(() => void (vus = 0));
/**
 * Gives what came since the last call and moves the mark: "projets/1aaaaaaa…" with an avancement
 * of 41 gives "1 41%", the same path with "/pdf" gives "pdf 1", and consents give "accords". There
 * is one mark for all accounts, which is why the tests read the other account through
 * phone.serveur.
 */
async function nouveaux(compte = 'awa'): Promise<readonly string[]> {
  const { recus } = await phone.serveur(compte);
  const dits = recus.slice(vus).map(({ quoi, corps }) => {
    const [nom, projet, pdf] = quoi.split('/');
    if (pdf) return `pdf ${projet![0]}`;
    return 'avancement' in corps ? `${projet![0]} ${corps.avancement}%` : nom!;
  });
  vus = recus.length;
  return dits;
}

/** She has agreed to all, and her first project has been declared. */
async function suivie(): Promise<void> {
  phone.ouvrir(PAIN, 0.41);
  phone.connecter('awa');
  await passer(2 * SECONDE);
  // Both answers fall in the same instant and reach the server as a single "accords". The
  // expectation below also empties the list, so a test that follows starts from nothing new.
  phone.lire().repondreAnnonce(true);
  phone.lire().repondreCopiePdf(true);
  await passer(2 * SECONDE);
  expect(await nouveaux()).toEqual(['accords', '1 41%']);
}

test('she is asked for the project, then for the plan; after her "no" nothing more leaves', async () => {
  phone.connecter('awa');
  await passer(2 * SECONDE);
  expect(phone.lire()).toMatchObject({ disponible: true, accords: null, ecran: null });

  phone.ouvrir(PAIN, 0.4);
  await passer(2 * SECONDE);
  expect(phone.lire().ecran).toBe('annonce');
  // The two reasons to hold the question back are tried one at a time: first the path alone, then
  // the open sheet alone on a path where the question may show.
  phone.changer({ chemin: '/moi/compte' });
  expect(phone.lire().ecran).toBeNull();
  phone.changer({ chemin: '/moi/', feuilleOuverte: true });
  expect(phone.lire().ecran).toBeNull();
  phone.changer({ feuilleOuverte: false });
  expect(await nouveaux()).toEqual([]);

  phone.lire().repondreAnnonce(true);
  await passer(2 * SECONDE);
  expect(await nouveaux()).toEqual(['accords', '1 40%']);
  expect(phone.lire().ecran).toBeNull();

  phone.ouvrir(PAIN, 1);
  await passer(2 * SECONDE);
  expect(phone.lire().ecran).toBe('copie_pdf');
  phone.lire().repondreCopiePdf(true);
  await passer(MINUTE);
  // The project at 100% had left before she answered about the copy. The consents go before the
  // plan, which itself waits for its rest of half a minute.
  expect(await nouveaux()).toEqual(['1 100%', 'accords', 'pdf 1']);

  phone.lire().changerSuivre(false);
  phone.ouvrir(SAVON, 1);
  await passer(HEURE);
  expect(await nouveaux()).toEqual(['accords']);
  expect((await phone.serveur('awa')).accords).toMatchObject({ suivre: false, copie_pdf: false });
  phone.lire().changerCopiePdf(true);
  expect(phone.lire().accords).toMatchObject({ suivre: false, copiePdf: 'non' });

  phone.lire().changerSuivre(true);
  await passer(MINUTE);
  // Both projects are told again although their progress is unchanged, since the "no" made the
  // phone forget what it had sent. No copy follows: the "no" had withdrawn that consent too.
  expect(await nouveaux()).toEqual(['accords', '2 100%', '1 100%']);
});

test('a project is declared when it has news, each day, and once more when it is gone', async () => {
  await suivie();
  // From 41%, a step to 49% is not news, while 50% is.
  phone.ouvrir(PAIN, 0.49);
  await passer(MINUTE);
  expect(await nouveaux()).toEqual([]);
  // Ten changes half a second apart keep putting the declaration off. Nothing has left 0.5 s after
  // the last one, and a single declaration has left 1.5 s after it.
  for (let i = 0; i < 10; i += 1) {
    phone.ouvrir(PAIN, 0.5);
    await passer(SECONDE / 2);
  }
  expect(await nouveaux()).toEqual([]);
  await passer(SECONDE);
  expect(await nouveaux()).toEqual(['1 50%']);
  phone.lire().signalerPartagePdf(PAIN);
  await passer(SECONDE);
  expect(await nouveaux()).toEqual(['1 50%']);

  // Goes to the background and back, since the daily declaration is looked at on her return. At 23
  // hours it is too early; one hour more passes the day, and the same 50% is told again.
  const revenir = async (apres: number) => {
    await passer(apres);
    phone.changer({ actif: false });
    phone.changer({ actif: true });
    await passer(2 * SECONDE);
    return nouveaux();
  };
  expect(await revenir(23 * HEURE)).toEqual([]);
  expect(await revenir(HEURE)).toEqual(['1 50%']);

  phone.supprimer(PAIN);
  await passer(2 * SECONDE);
  expect((await phone.serveur('awa')).recus.at(-1)?.corps).toMatchObject({ abandonne: true });
  expect(await nouveaux()).toEqual(['1 50%']);
  // The end of a project is told once: the daily declaration does not apply to it any more.
  expect(await revenir(25 * HEURE)).toEqual([]);
});

test('a project that cannot be read just now waits, rather than be told without its plan', async () => {
  await suivie();
  phone.illisible = (cle) => cle === `projet:${SAVON}`;
  phone.ouvrir(SAVON, 1);
  phone.ouvrir(PAIN, 0.6);
  await passer(2 * SECONDE);
  expect(await nouveaux()).toEqual(['1 60%']);
  phone.illisible = () => false;
  // The change to PAIN gives an occasion to look again at what could not be read. The last body is
  // that of SAVON, told with its plan ready.
  phone.ouvrir(PAIN, 0.61);
  await passer(2 * SECONDE);
  expect((await phone.serveur('awa')).recus.at(-1)?.corps).toMatchObject({ plan_pret: true });
});

test('a project that cannot be found just now is not told as gone', async () => {
  await suivie();
  // The project is gone and its key cannot be read either. As long as its absence cannot be
  // confirmed, nothing may be told, because the server would take the project for abandoned.
  phone.illisible = (cle) => cle === `projet:${PAIN}`;
  phone.supprimer(PAIN);
  await passer(MINUTE);
  expect(await nouveaux()).toEqual([]);
});

test('what the server said before her last choice does not undo it', async () => {
  await suivie();
  // The reading that starts on her return takes 10 s to come back, and she says "no" one second
  // into it. The answer still carries the old "yes", which must not replace the newer choice.
  phone.reseau = (appel) => (appel === 'GET /suivi-qv' ? { retour: 10 * SECONDE } : {});
  await passer(20 * MINUTE);
  phone.changer({ actif: false });
  phone.changer({ actif: true });
  await passer(SECONDE);
  phone.lire().changerSuivre(false);
  await passer(20 * SECONDE);
  expect(phone.lire().accords?.suivre).toBe(false);
  expect((await phone.serveur('awa')).accords?.suivre).toBe(false);
});

test('once she follows again, all is told afresh, also what was on its way when she stopped', async () => {
  await suivie();
  // Only the way back is slow: the server has the 60% while the phone still waits for the answer.
  // If that late answer marked the project as sent after her "no", the next "yes" would tell
  // nothing.
  phone.reseau = (appel) => (appel.includes(PAIN) ? { retour: 5 * SECONDE } : {});
  phone.ouvrir(PAIN, 0.6);
  await passer(2 * SECONDE);
  phone.lire().changerSuivre(false);
  await passer(10 * SECONDE);
  expect(await nouveaux()).toEqual(['1 60%', 'accords']);
  phone.lire().changerSuivre(true);
  await passer(10 * SECONDE);
  expect(await nouveaux()).toEqual(['accords', '1 60%']);
});

test('a choice that the server refused is sent again at the next occasion', async () => {
  await suivie();
  await phone.ordonner('awa', { refus: { statut: 400, erreur: 'autre' } });
  phone.lire().changerSuivre(false);
  await passer(MINUTE);
  await phone.ordonner('awa', {});
  await passer(20 * MINUTE);
  phone.changer({ actif: false });
  phone.changer({ actif: true });
  await passer(2 * SECONDE);
  expect((await phone.serveur('awa')).accords?.suivre).toBe(false);
});

test('on a shared phone each one has her own choice and her own projects, and finds them again', async () => {
  await suivie();
  // The "no" stays in the queue of the first account while the second one uses the phone. It must
  // neither leave under the other name nor be lost.
  phone.changer({ enLigne: false });
  phone.lire().changerSuivre(false);
  phone.connecter('bea');
  phone.changer({ enLigne: true });
  await passer(MINUTE);
  // The project is the other one's: there is nothing to ask her yet.
  expect(phone.lire()).toMatchObject({ accords: null, ecran: null });
  // A project begun while nobody is signed in belongs to no one yet, so the next account can be
  // asked about it.
  phone.connecter(null);
  await passer(SECONDE);
  phone.ouvrir(SAVON, 1);
  phone.connecter('bea');
  await passer(2 * SECONDE);
  expect(phone.lire().ecran).toBe('annonce');
  phone.lire().repondreAnnonce(true);
  phone.lire().repondreCopiePdf(true);
  await passer(MINUTE);
  phone.ouvrir(PAIN, 1);
  phone.lire().signalerPartagePdf(PAIN);
  await passer(HEURE);
  // Opening and sharing the other one's project left no trace here: the whole list of this account
  // is about SAVON.
  const { recus } = await phone.serveur('bea');
  expect(recus.map(({ quoi }) => quoi)).toEqual([
    'accords',
    `projets/${SAVON}`,
    `projets/${SAVON}/pdf`,
  ]);

  // Her "no" never got through: it does as soon as she is back.
  phone.connecter('awa');
  await passer(MINUTE);
  expect(phone.lire().accords?.suivre).toBe(false);
  expect((await phone.serveur('awa')).accords?.suivre).toBe(false);
  expect(await nouveaux()).toEqual(['accords']);
});

test('what one begins while she is signed in never reaches the other, also before she has answered', async () => {
  await suivie();
  phone.connecter('bea');
  await passer(2 * SECONDE);
  // Opening the project while signed in is enough to make it hers; no answer to the question is
  // needed.
  phone.ouvrir(SAVON, 1);
  await passer(2 * SECONDE);
  expect(phone.lire().ecran).toBe('annonce');
  phone.connecter('awa');
  await passer(HEURE);
  expect(await nouveaux()).toEqual([]);
  expect((await phone.serveur('bea')).recus).toEqual([]);
});

test('her projects are all on the phone but those of another account', async () => {
  const siens = async (qui: string | null) => {
    phone.connecter(qui);
    await passer(SECONDE);
    return phone.lire().mesProjets.map(({ id }) => id);
  };
  await suivie();
  // Nor is it hers while the phone has not told yet whose it is.
  phone.delaiStockage = SECONDE;
  // The stored state takes as long to read as the test waits. Until it is known, the list stays
  // empty rather than showing a project that may be another's.
  expect(await siens('bea')).toEqual([]);
  phone.delaiStockage = 0;
  expect(await siens('bea')).toEqual([]);
  phone.ouvrir(SAVON, 1);
  expect(await siens('bea')).toEqual([SAVON]);
  expect(await siens('awa')).toEqual([PAIN]);
  // Her sign-in has expired, then she signs out.
  expect(await siens('!')).toEqual([PAIN]);
  expect(await siens('awa')).toEqual([PAIN]);
  expect(await siens(null)).toEqual([]);
  const CUIR = '3aaaaaaa-0000-4000-8000-000000000000';
  phone.ouvrir(CUIR, 1);
  // A project begun while signed out shows for whoever signs in next. The lists put the latest
  // change first, hence CUIR before SAVON.
  expect(await siens(null)).toEqual([CUIR]);
  expect(await siens('bea')).toEqual([CUIR, SAVON]);

  // With a stored text that cannot be parsed, whose project is whose is lost. All three then show,
  // so that nobody loses sight of her work.
  phone.textes.set('suivi-qv', '{');
  phone.demarrer();
  expect(await siens('bea')).toEqual([CUIR, SAVON, PAIN]);
});

test('what she changes after she has signed in is hers, also if she has never answered', async () => {
  const siens = () => phone.lire().mesProjets.map(({ id }) => id);
  phone.ouvrir(SAVON, 0.4);
  phone.ouvrir(PAIN, 0.4);
  await passer(SECONDE);
  phone.connecter('awa');
  await passer(SECONDE);
  // This change after signing in ties PAIN to the first account. SAVON was last touched before, so
  // both accounts see it.
  phone.ouvrir(PAIN, 0.5);
  phone.connecter('bea');
  await passer(SECONDE);
  expect(siens()).toEqual([SAVON]);
  phone.connecter('awa');
  await passer(SECONDE);
  expect(siens()).toEqual([PAIN, SAVON]);
});

test('a paper that she shows after she has signed in makes the project hers, signing in alone does not', async () => {
  const siens = async (qui: string) => {
    phone.connecter(qui);
    await passer(SECONDE);
    return phone.lire().mesProjets.map(({ id }) => id);
  };
  phone.ouvrir(SAVON, 0.4);
  phone.photographier();
  phone.ouvrir(PAIN, 0.4);
  await passer(SECONDE);
  expect(await siens('awa')).toEqual([PAIN, SAVON]);
  expect(await siens('bea')).toEqual([PAIN, SAVON]);
  // The paper goes to the project that is open, PAIN, while the second account is signed in. The
  // earlier one was shown before anyone had signed in and tied SAVON to nobody.
  phone.photographier();
  expect(await siens('awa')).toEqual([SAVON]);
  expect(await siens('bea')).toEqual([PAIN, SAVON]);
});

test('a sign-in that another one overtakes changes nothing', async () => {
  await suivie();
  phone.delaiStockage = 100;
  phone.connecter('bea');
  // The second account signs in, but its state needs 100 ms to be read. At 50 ms the first is
  // back, and the late reading must not overwrite her state.
  await passer(50);
  phone.connecter('awa');
  await passer(2 * SECONDE);
  expect(phone.lire().accords).toMatchObject({ suivre: true, copiePdf: 'oui' });
  // The quote after the colon matters: the signature must still be a text, not null.
  expect(phone.textes.get('suivi-qv')).toContain(`"${PAIN}":{"signatureEnvoyee":"`);
});

test('after a start without network she can still say no, and nothing leaves when it returns', async () => {
  await suivie();
  phone.changer({ enLigne: false });
  // The phone cannot tell who is signed in, so it goes by the state that it last stored. Her "no"
  // is kept without a request, and once the account is known again it leaves alone, without the
  // 100%.
  phone.connecter('?');
  phone.demarrer();
  await passer(SECONDE);
  phone.ouvrir(PAIN, 1);
  expect(phone.lire()).toMatchObject({ disponible: true, pdfDisponible: true, ecran: null });
  phone.lire().changerSuivre(false);
  phone.changer({ enLigne: true });
  await passer(MINUTE);
  expect(await nouveaux()).toEqual([]);
  phone.connecter('awa');
  await passer(HEURE);
  expect(await nouveaux()).toEqual(['accords']);
  expect((await phone.serveur('awa')).accords?.suivre).toBe(false);
});

test('an account that the server refuses after all is asked nothing', async () => {
  phone.ouvrir(PAIN, 1);
  phone.connecter('awa');
  await passer(2 * SECONDE);
  // The refusal bears on requests about PAIN alone, so the consents get through first and the
  // account is turned down on its first project.
  const refus = { statut: 403, erreur: 'compte_non_pris_en_charge', sur: PAIN };
  await phone.ordonner('awa', { refus });
  phone.lire().repondreAnnonce(true);
  await passer(MINUTE);
  expect(phone.lire()).toMatchObject({ disponible: false, suiviAArreter: false, ecran: null });

  // What she tells from then on is hers all the same.
  phone.ouvrir(SAVON, 1);
  phone.connecter('bea');
  await passer(MINUTE);
  // SAVON is open, but it was opened under the refused account and stays hers: the other one is
  // not asked about it.
  expect(phone.lire()).toMatchObject({ disponible: true, ecran: null });
});

test('news are measured against what waits, not against what the server knows', async () => {
  await suivie();
  await phone.ordonner('awa', { refus: { statut: 503, erreur: 'panne' } });
  phone.ouvrir(PAIN, 0.6);
  await passer(2 * SECONDE);
  // 41% is what the server already has, yet 60% is waiting in the queue. Compared with the server
  // it would be no news, and the 60% would leave later as a false last word.
  phone.ouvrir(PAIN, 0.41);
  await passer(2 * SECONDE);
  await phone.ordonner('awa', {});
  await passer(HEURE);
  expect(await nouveaux()).toEqual(['1 41%']);
});

test('what waits survives a restart, and the wait that the server asks for is kept', async () => {
  await suivie();
  // 7200 seconds are two hours. The restart right after empties the memory, so the wait must come
  // from storage: nothing after one hour, the 70% after two.
  await phone.ordonner('awa', { refus: { statut: 429, erreur: 'trop', attendre: 7200 } });
  phone.ouvrir(PAIN, 0.7);
  await passer(2 * SECONDE);
  await phone.ordonner('awa', {});
  phone.demarrer();
  await passer(HEURE);
  expect(await nouveaux()).toEqual([]);
  await passer(HEURE);
  expect(await nouveaux()).toEqual(['1 70%']);
});

test('an account that the server does not know is left in peace for a day', async () => {
  const lectures: string[] = [];
  // Counts each request and answers with an empty object, which leaves the network as it is.
  phone.reseau = (appel) => (lectures.push(appel), {});
  await phone.ordonner('awa', { refus: { statut: 404, erreur: 'introuvable' } });
  phone.connecter('awa');
  await passer(2 * SECONDE);
  const revenir = async () => {
    phone.changer({ enLigne: false });
    phone.changer({ enLigne: true });
    await passer(2 * SECONDE);
    return lectures.length;
  };
  await passer(23 * HEURE);
  // After 23 hours, coming back online leads to no request: the count is still 1. One hour later
  // the day is over, the account is read a second time and found.
  expect([await revenir(), phone.lire().disponible]).toEqual([1, false]);
  await phone.ordonner('awa', {});
  await passer(HEURE);
  expect([await revenir(), phone.lire().disponible]).toEqual([2, true]);
});

test('the plan is copied once it has rested, and no more than every five minutes', async () => {
  await suivie();
  phone.ouvrir(PAIN, 1);
  await passer(29 * SECONDE);
  // This change at 29 s starts the rest again. The copy is absent 29 s after it and there 31 s
  // after it.
  phone.ouvrir(PAIN, 1, { reponses: { q_pains_jour: 300 } });
  await passer(29 * SECONDE);
  expect(await nouveaux()).toEqual(['1 100%']);
  await passer(2 * SECONDE);
  expect(await nouveaux()).toEqual(['pdf 1']);

  // The five minutes run from the first copy, which left just before this change. Four minutes on
  // it is too early, at five the new content leaves, and without a further change no other copy
  // follows.
  phone.ouvrir(PAIN, 1, { reponses: { q_pains_jour: 400 } });
  await passer(4 * MINUTE);
  expect(await nouveaux()).toEqual([]);
  await passer(MINUTE);
  expect(await nouveaux()).toEqual(['pdf 1']);
  await passer(24 * HEURE);
  expect(await nouveaux()).toEqual([]);
});

test.each([
  ['a "no"', () => phone.lire().changerCopiePdf(false)],
  ['erasing the project', () => phone.supprimer(PAIN)],
])(
  '%s stops the copy that is on its way, also before the server hears of it',
  async (_, reprendre) => {
    await suivie();
    // The copy starts about 30 s after the opening and needs 20 s to arrive, so at 40 s it is
    // under way. From then on other requests are lost: the server cannot learn of her decision,
    // and the phone itself has to stop the copy.
    phone.reseau = (appel) => ({ aller: appel.endsWith('/pdf') ? 20 * SECONDE : 50 });
    phone.ouvrir(PAIN, 1);
    await passer(40 * SECONDE);
    phone.reseau = () => ({ aller: 'perdu' });
    reprendre();
    await passer(MINUTE);
    expect(await nouveaux()).toEqual(['1 100%']);
  },
);

test('a second copy leaves only once the server has the consents, also while others are sent', async () => {
  await suivie();
  const refus = { statut: 403, erreur: 'accord_manquant', sur: '/pdf' };
  await phone.ordonner('awa', { refus });
  const partis: string[] = [];
  phone.reseau = (appel) => {
    partis.push(appel.replace(/.*\//, ''));
    // A project is on its way when the server asks for the consents.
    if (partis.length === 2) phone.lire().signalerPartagePdf(PAIN);
    if (appel.endsWith('accords')) void phone.ordonner('awa', {});
    return { retour: appel.endsWith('/pdf') ? 50 : 3 * SECONDE };
  };
  phone.ouvrir(PAIN, 1);
  await passer(MINUTE);
  // The refused copy is followed by the project, a reading of the account, the consents and then
  // the one further try. A copy sent before the consents had arrived would be refused again, and
  // there is no third try.
  expect(partis).toEqual([PAIN, 'pdf', PAIN, 'suivi-qv', 'accords', 'pdf']);
  expect(await nouveaux()).toEqual(['1 100%', '1 100%', 'accords', 'pdf 1']);
});

/** She changes her mind on the platform's own site. */
const choisirAilleurs = async (suivre: boolean) => {
  // Goes straight through the client with the token of the same account, past the phone's own
  // state and queue. The check at the end also takes this request off the list, so later
  // expectations hold only what the phone sent.
  const envoi = envoyerAccords(
    { base: 'https://api.example', jeton: 'awa' },
    corpsAccords('ailleurs', suivre, false),
  );
  await passer(SECONDE);
  expect(await envoi).toMatchObject({ ok: true });
  expect(await nouveaux()).toEqual(['accords']);
};

test('what she took back on the platform is not said again by the phone', async () => {
  await suivie();
  await choisirAilleurs(false);
  // The same refusal can mean that the server lost the consents or that she withdrew them. The
  // phone has to read her choice first: sending its own "yes" again would undo the withdrawal.
  await phone.ordonner('awa', { refus: { statut: 403, erreur: 'accord_manquant', sur: PAIN } });
  phone.ouvrir(PAIN, 1);
  await passer(HEURE);
  await phone.ordonner('awa', {});
  await passer(HEURE);
  expect(phone.lire().accords?.suivre).toBe(false);
  expect(await nouveaux()).toEqual([]);
});

test('a "yes" that she says elsewhere after her "no" holds here too', async () => {
  await suivie();
  phone.lire().changerSuivre(false);
  await passer(SECONDE);
  expect(await nouveaux()).toEqual(['accords']);
  await choisirAilleurs(true);
  phone.demarrer();
  await passer(MINUTE);
  expect(phone.lire().accords?.suivre).toBe(true);
  // The progress is told without any "accords": the phone takes over the choice and does not send
  // it back.
  expect(await nouveaux()).toEqual(['1 41%']);
});

test('a copy that does not arrive is tried less and less, and no more once she has withdrawn it', async () => {
  await suivie();
  const copies: number[] = [];
  phone.reseau = (appel) => {
    if (appel.endsWith('/pdf')) copies.push(Math.round(Date.now() / MINUTE));
    return { retour: appel.endsWith('/pdf') ? 'perdu' : 50 };
  };
  // As if each one were new to it.
  await phone.ordonner('awa', { refus: { statut: 503, erreur: 'panne', sur: '/pdf' } });
  phone.ouvrir(PAIN, 1);
  await passer(24 * HEURE);
  const attentes = copies.slice(1).map((le, i) => le - copies[i]!);
  // The gaps double from 5 to 320 minutes, then stay at 360. Together they make 1355 minutes, so a
  // tenth gap would no longer fit into the 24 hours. Rounding to five absorbs the time that each
  // try takes to fail.
  expect(attentes.map((minutes) => Math.round(minutes / 5) * 5)).toEqual([
    5, 10, 20, 40, 80, 160, 320, 360, 360,
  ]);
  expect(await nouveaux()).toEqual(['1 100%']);
  await choisirAilleurs(true);
  copies.length = 0;
  await passer(48 * HEURE);
  // One more try is allowed for, as the phone may not yet have read the withdrawal when the next
  // one is due.
  expect(copies.length).toBeLessThanOrEqual(1);
});

test('a copy that the server refuses is not made again at each look at it', async () => {
  await suivie();
  let copies = 0;
  phone.reseau = (appel) => ((copies += appel.endsWith('/pdf') ? 1 : 0), {});
  await phone.ordonner('awa', { refus: { statut: 422, erreur: 'refuse', sur: '/pdf' } });
  phone.ouvrir(PAIN, 1);
  // She comes back 96 times in 24 hours. Without a kept note of the refusal, the unchanged plan
  // could be made and sent at each return.
  for (let fois = 0; fois < 4 * 24; fois += 1) {
    await passer(15 * MINUTE);
    phone.changer({ actif: false });
    phone.changer({ actif: true });
  }
  expect(copies).toBeLessThan(12);
});

test('a project that she erases before the platform knows it is never told', async () => {
  await suivie();
  phone.changer({ enLigne: false });
  phone.ouvrir(SAVON, 0.5);
  await passer(MINUTE);
  // The fact is still in the queue and the server knows nothing of the project. Erasing must take
  // away the waiting request as well as the title in storage.
  phone.supprimer(SAVON);
  phone.changer({ enLigne: true });
  await passer(HEURE);
  expect(await nouveaux()).toEqual([]);
  expect(phone.textes.get('suivi-qv')).not.toContain('Le pain 2');
});

test.each<[string, number | 'perdu']>([
  ['on its way', 5 * SECONDE],
  ['lost', 'perdu'],
])(
  'she erases a project while the first answer about it is %s: the platform hears of it',
  async (_, retour) => {
    await suivie();
    // In both cases the server has the project while the phone has no confirmation. A request that
    // was tried must therefore count as possibly received, or the project would stay there as a
    // live one.
    phone.reseau = (appel) => (appel.includes(SAVON) ? { retour } : {});
    phone.ouvrir(SAVON, 0.5);
    await passer(2 * SECONDE);
    phone.supprimer(SAVON);
    phone.reseau = () => ({});
    await passer(20 * MINUTE);
    phone.demarrer();
    await passer(24 * HEURE);
    phone.changer({ actif: false });
    phone.changer({ actif: true });
    await passer(MINUTE);
    const { recus } = await phone.serveur('awa');
    const dits = recus.filter(({ quoi }) => quoi.endsWith(SAVON));
    // One declaration, then one end: neither the restart nor the day that follows repeats it.
    expect(dits.map(({ corps }) => 'abandonne' in corps && corps.abandonne)).toEqual([false, true]);
  },
);

test('a project that she erases while nobody follows her is told as gone once she follows again', async () => {
  await suivie();
  phone.lire().changerSuivre(false);
  await passer(MINUTE);
  phone.supprimer(PAIN);
  await passer(HEURE);
  expect(await nouveaux()).toEqual(['accords']);
  phone.lire().changerSuivre(true);
  await passer(MINUTE);
  // The erased project can no longer be read, so the 41% comes from what the phone kept about it.
  expect(await nouveaux()).toEqual(['accords', '1 41%']);
  expect((await phone.serveur('awa')).recus.at(-1)?.corps).toMatchObject({ abandonne: true });
});

test.each<[string, () => void, readonly string[]]>([
  ['her "no"', () => phone.lire().changerSuivre(false), ['accords']],
  ['her leaving', () => phone.connecter(null), []],
])('%s stops the facts that are on their way', async (_, partir, recus) => {
  await suivie();
  // The facts need 5 s to arrive and are stopped after 2 s at most. If they went on, "1 80%" would
  // appear in the list.
  phone.reseau = (appel) => ({ aller: appel.includes(PAIN) ? 5 * SECONDE : 50 });
  phone.ouvrir(PAIN, 0.8);
  await passer(2 * SECONDE);
  partir();
  await passer(MINUTE);
  expect(await nouveaux()).toEqual(recus);
});

// A 404 that carries a web page is no answer from the server about the account. It is treated as a
// breakdown and tried again after five minutes, unlike the proper "introuvable", which gives a day
// of peace.
test.each<[string, Intrus]>([
  ['was out of order', [503, '']],
  ['had a page in its place', [404, '<html>Not found</html>']],
])('a server that %s at the start is asked again every five minutes', async (_, reponse) => {
  await suivie();
  phone.intrus = reponse;
  phone.demarrer();
  phone.ouvrir(PAIN, 0.8);
  await passer(MINUTE);
  expect(phone.lire().suiviAArreter).toBe(true);
  phone.intrus = null;
  expect(await nouveaux()).toEqual([]);
  await passer(5 * MINUTE);
  expect(await nouveaux()).toEqual(['1 80%']);
});

test.each([
  ['at once', true, ['1 41%']],
  ['when she is back', false, []],
])(
  'she signs out and erases: the platform hears of it %s, and no title stays',
  async (_, enLigne, dits) => {
    await suivie();
    phone.changer({ enLigne });
    phone.supprimer(PAIN);
    // The promise is taken first and awaited after the clock has moved. Awaiting it at once would
    // hang, since no timer runs by itself here.
    const fin = phone.lire().direEffaces();
    await passer(5 * SECONDE);
    await fin;
    phone.connecter(null);
    await passer(SECONDE);
    expect(await nouveaux()).toEqual(dits);
    expect(phone.textes.get('suivi-qv')).not.toContain('Le pain');

    phone.changer({ enLigne: true });
    phone.connecter('awa');
    await passer(MINUTE);
    const { recus } = await phone.serveur('awa');
    // The end is told once in either case: not again after it went through, and not lost when she
    // was offline.
    expect(recus.filter(({ corps }) => 'abandonne' in corps && corps.abandonne)).toHaveLength(1);
  },
);

test('a project that is erased after she has signed out leaves no title either', async () => {
  await suivie();
  phone.connecter(null);
  await passer(SECONDE);
  phone.supprimer(PAIN);
  await passer(SECONDE);
  expect(phone.textes.get('suivi-qv')).not.toContain('Le pain');
});

describe('before the phone is emptied', () => {
  const arreter = async () => {
    const reponse = phone.lire().arreterAuMieux();
    // Ten seconds must cover the limit that arreterAuMieux sets itself. With less, the answer
    // would still be pending when the test awaits it.
    await passer(10 * SECONDE);
    return reponse;
  };

  test('the server is told, and nothing more leaves', async () => {
    expect(phone.lire().suiviAArreter).toBe(false);
    await suivie();
    expect(phone.lire().suiviAArreter).toBe(true);
    expect(await arreter()).toBe(true);
    phone.ouvrir(PAIN, 1);
    await passer(HEURE);
    expect((await phone.serveur('awa')).accords?.suivre).toBe(false);
    expect(await nouveaux()).toEqual(['accords']);
  });

  test.each([
    ['without network', () => phone.changer({ enLigne: false })],
    ['when a Wi-Fi answers in its place', () => (phone.intrus = [200, '<html>Bienvenue</html>'])],
    ['when the server does not answer', () => (phone.reseau = () => ({ aller: 'perdu' }))],
    ['when it refuses', () => phone.ordonner('awa', { refus: { statut: 503, erreur: 'panne' } })],
  ])('she learns that she is still followed: %s', async (_, couper) => {
    await suivie();
    await couper();
    expect(await arreter()).toBe(false);
    // After the failed attempt she goes on anyway. From here nothing may leave, even with the
    // network back and the plan ready.
    phone.lire().cesser();
    phone.changer({ enLigne: true });
    phone.ouvrir(PAIN, 1);
    await passer(HEURE);
    expect(await nouveaux()).toEqual([]);
  });

  test('also once her sign-in has expired, but not when she has signed out herself', async () => {
    await suivie();
    phone.connecter('!');
    await passer(SECONDE);
    phone.demarrer();
    await passer(SECONDE);
    // An expired sign-in makes the tracking unavailable, but the server still follows her. She has
    // to be warned before the phone is emptied, whereas signing out herself ends the warning.
    expect(phone.lire()).toMatchObject({ disponible: false, suiviAArreter: true });
    expect(await arreter()).toBe(false);
    phone.lire().cesser();
    expect(phone.lire().suiviAArreter).toBe(false);

    phone.connecter('awa');
    await passer(SECONDE);
    phone.connecter(null);
    await passer(SECONDE);
    expect(phone.lire().suiviAArreter).toBe(false);
  });

  test('also when she has said no without network, and signed out before it left', async () => {
    await suivie();
    phone.changer({ enLigne: false });
    phone.lire().changerSuivre(false);
    phone.connecter(null);
    await passer(SECONDE);
    // The "no" is still on the phone, so for the server she is followed although she has signed
    // out. Once it has been received, signing out leaves nothing to stop.
    expect(phone.lire().suiviAArreter).toBe(true);
    phone.changer({ enLigne: true });
    phone.connecter('awa');
    await passer(2 * SECONDE);
    phone.connecter(null);
    await passer(SECONDE);
    expect(phone.lire().suiviAArreter).toBe(false);
    expect((await phone.serveur('awa')).accords?.suivre).toBe(false);
  });

  test('also after a start without network, when nobody can say yet who she is', async () => {
    await suivie();
    phone.connecter('?');
    phone.demarrer();
    await passer(SECONDE);
    expect(phone.lire().suiviAArreter).toBe(true);
    // Without a known account no request can be made in her name, so the honest answer is false.
    // The same call succeeds once the account is known.
    expect(await arreter()).toBe(false);
    phone.connecter('awa');
    await passer(SECONDE);
    expect(await arreter()).toBe(true);
  });
});
