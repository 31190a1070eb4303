/** Whatever answers in the server's place when she says no: nothing of hers leaves until she says yes again. */
import { creerTelephoneSuivi, type Intrus } from '../../testing/suiviEssai';

jest.mock('../core/configuration', () => ({ configuration: { serveur: 'https://api.example' } }));

const PAIN = '1aaaaaaa-0000-4000-8000-000000000000';
const SECONDE = 1000;
const MINUTE = 60 * SECONDE;
const HEURE = 60 * MINUTE;

/**
 * The async form also lets promises settle between timers, which chained requests and writes need
 * in order to advance.
 */
const passer = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-11-17T09:00:00Z') }));
afterEach(() => jest.useRealTimers());

/**
 * Dated a day after the fake clock starts, so it looks newer than the "no" she gives about a
 * minute in, and still must not undo it.
 */
const TOUT_PERMIS = {
  actif: true,
  pdf: true,
  accords: { suivre: true, copie_pdf: true, maj_le: '2026-11-18T09:00:00Z' },
  projets: [],
};
const erreur = (statut: number, code: string): Intrus => [statut, JSON.stringify({ erreur: code })];

/**
 * Each row completes the test title and gives a status, a body and, for the 429, a delay of
 * 31,536,000 seconds. Silence is no answer at all, so it is played by losing the calls.
 */
const REPONSES: readonly (readonly [string, Intrus | 'silence'])[] = [
  ['a page', [200, '<html>Bienvenue au café</html>']],
  ['nothing', [200, '']],
  ['an empty record', [200, '{}']],
  ['a list', [200, '[]']],
  ['a word', [200, '"ok"']],
  ['half an answer', [200, '{"actif":true,"acc']],
  ['that she allows all', [200, JSON.stringify(TOUT_PERMIS)]],
  ['from elsewhere', [307, '']],
  ['that it is wrong', erreur(400, 'autre')],
  ['that she is not known', erreur(401, 'jeton')],
  ['that her consent is missing', erreur(403, 'accord_manquant')],
  ['that her account is not supported', erreur(403, 'compte_non_pris_en_charge')],
  ['that her account does not exist', erreur(404, 'introuvable')],
  ['that there is no such page', [404, '<html>Not found</html>']],
  ['to come back in a year', [429, '', 365 * 24 * 3600]],
  ['that it is out of order', [500, '<html>Bad gateway</html>']],
  ['never', 'silence'],
];

describe.each(REPONSES)('a server that answers %s', (_, reponse) => {
  // The second value is the part of a call that must no longer appear. `/projets/` also matches
  // the copies, which are sent below a project; `/pdf` leaves news of the project allowed.
  test.each([
    ['follow her', '/projets/'],
    ['copy her plan', '/pdf'],
  ])('does not %s after her "no"', async (quoi, interdit) => {
    const phone = creerTelephoneSuivi();
    phone.ouvrir(PAIN, 1);
    phone.connecter('awa');
    await passer(2 * SECONDE);
    phone.lire().repondreAnnonce(true);
    phone.lire().repondreCopiePdf(true);
    await passer(MINUTE);
    const copies = (await phone.serveur('awa')).recus.filter(({ quoi }) => quoi.endsWith('/pdf'));
    // Proves that copies did go out before the "no"; otherwise their absence later would show
    // nothing.
    expect(copies).toHaveLength(1);

    const partis: string[] = [];
    // Logs each call as it is attempted, so even one that is lost on the way counts as having
    // left.
    phone.reseau = (appel) => {
      partis.push(appel);
      return reponse === 'silence' ? { aller: 'perdu' } : {};
    };
    phone.intrus = reponse === 'silence' ? null : reponse;
    if (quoi === 'follow her') phone.lire().changerSuivre(false);
    else phone.lire().changerCopiePdf(false);

    // Two rounds of 25 hours, with a restart and a pause in each. The answer holds the number of
    // calls so far, so the plan changes as calls are made and there is something new to send.
    const vivre = async () => {
      for (let jour = 0; jour < 2; jour += 1) {
        phone.ouvrir(PAIN, 1, { reponses: { q_pains_jour: partis.length } });
        await passer(HEURE);
        phone.demarrer();
        await passer(12 * HEURE);
        phone.changer({ actif: false });
        phone.changer({ actif: true });
        await passer(12 * HEURE);
      }
    };
    await vivre();
    phone.intrus = null;
    phone.reseau = (appel) => (partis.push(appel), {});
    await vivre();

    // The log was not emptied between the two stretches, so this covers both the false answers and
    // the return of the real server.
    expect(partis.filter((appel) => appel.includes(interdit))).toEqual([]);
    const { accords } = await phone.serveur('awa');
    // Refusing to be followed takes the copies with it, so `copie_pdf` is false in both cases.
    expect(accords).toMatchObject({ suivre: quoi !== 'follow her', copie_pdf: false });

    // Emptied so that the copy found below can only come from the new "yes": the silence was due
    // to her refusal, not to a queue that was stuck.
    partis.length = 0;
    phone.lire().changerSuivre(true);
    phone.lire().changerCopiePdf(true);
    await passer(10 * MINUTE);
    expect(partis).toContain(`PUT /suivi-qv/projets/${PAIN}/pdf`);
  });
});

test.each<[statut: number, erreur: string, quoi: string]>([
  [403, 'accord_manquant', 'news'],
  [403, 'accord_manquant', 'an end'],
  [409, 'plafond_projets', 'news'],
  [409, 'plafond_projets', 'an end'],
])(
  'a server that never takes it (%d %s) is not told %s of a project without end',
  async (statut, erreur, quoi) => {
    const phone = creerTelephoneSuivi();
    phone.ouvrir(PAIN, 0.4);
    phone.connecter('awa');
    await passer(2 * SECONDE);
    phone.lire().repondreAnnonce(true);
    await passer(2 * SECONDE);

    let partis = 0;
    phone.reseau = () => ((partis += 1), {});
    await phone.ordonner('awa', { refus: { statut, erreur, sur: PAIN } });
    // From 40 to 60 percent the tens change, so there is news to declare. Deleting works as an end
    // because the project was accepted before the refusals began.
    if (quoi === 'news') phone.ouvrir(PAIN, 0.6);
    else phone.supprimer(PAIN);
    await passer(10 * MINUTE);
    // Some retries are fine; what is ruled out is a refusal that at once brings on the next call.
    expect(partis).toBeLessThan(10);
  },
);
