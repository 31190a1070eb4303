/*
 * Runs viderFile on a queue, answers and registers held in memory, and checks what leaves, in what
 * order, and what stays behind. The helper `envoyer` builds the context, hands out one prepared
 * answer per call, and gives back the keys sent, the events, the remaining queue and both
 * registers. The clock stands still, so a wait can be read as an exact number of seconds. The
 * consents begin unsynchronised and project `p` blocked, which lets an acceptance show by changing
 * them.
 */
import { accordsVierges, type Accords } from './accords';
import type { ReponseSuivi } from './client';
import { demandeAccords, demandeProjet, type Demande, type FileDemandes } from './demandes';
import { etatLocalVide, type EtatsLocaux } from './etatLocal';
import { faitsAbandon, type FaitsProjet } from './faits';
import { corpsProjet } from './protocole';
import { viderFile, type ContexteFile, type EvenementSuivi, type Registre } from './viderFile';

const MAINTENANT = Date.parse('2026-11-17T09:00:00.000Z');
const LE = new Date(MAINTENANT).toISOString();
const DANS_UNE_HEURE = new Date(MAINTENANT + 3_600_000).toISOString();
const SUIT: Accords = {
  ...accordsVierges(LE),
  suivre: true,
  ecran1VuLe: LE,
  aSynchroniser: true,
};

const accords = demandeAccords(SUIT, 'accords', LE);
/**
 * Starts from the facts of an abandoned project and turns that flag off, so a test names only the
 * facts it cares about.
 */
const projet = (champs: Partial<FaitsProjet> = {}) => {
  const faits = { ...faitsAbandon(null), abandonne: false, ...champs };
  return demandeProjet('p', corpsProjet('projet', faits, ''), LE);
};

/**
 * Only 200 counts as accepted; a null status stands for a call that got no answer.
 */
function reponse(statut: number | null, code: string | null = null, retryApresS = null) {
  return { ok: statut === 200, statut, code, donnees: null, retryApresS } as ReponseSuivi<never>;
}

/** Gives these answers, then accepts all. */
async function envoyer(
  file: FileDemandes,
  reponses: readonly ReponseSuivi<never>[],
  /** `pendant`: what stands in the queue when an answer comes. */
  { jeton = true, pendant }: { readonly jeton?: boolean; readonly pendant?: FileDemandes } = {},
) {
  const envoyees: string[] = [];
  const evenements: EvenementSuivi[] = [];
  const suivantes = [...reponses];
  const repondre = (cle: string) => {
    envoyees.push(cle);
    // Replaces the whole queue before the answer is handed over, as a choice made during the call
    // would.
    if (pendant) contexte.file.poser(pendant);
    return Promise.resolve(suivantes.shift() ?? reponse(200));
  };
  const registre = <T>(valeur: T): Registre<T> => ({
    lire: () => valeur,
    poser: (nouvelle) => void (valeur = nouvelle),
  });
  const contexte: ContexteFile = {
    maintenant: () => MAINTENANT,
    // A fixed key makes the consents that viderFile queues by itself easy to tell from those a
    // test put in.
    uuid: () => 'neuve',
    file: registre(file),
    accords: registre<Accords | null>(SUIT),
    locaux: registre<EtatsLocaux>({ p: { ...etatLocalVide(), bloque: true } }),
    vivant: () => true,
    pret: () => true,
    present: () => true,
    oublier: () => contexte.locaux.poser({}),
    // Says that the server was asked and leaves the consents as they are, so they still allow the
    // project to be told again.
    relire: async () => true,
    configuration: async () => ({ base: '', jeton: '' }),
    envoyerAccords: (_, { cle }) => repondre(cle),
    declarerProjet: (_, id, { cle }) => repondre(cle),
    jetonRenouvele: async () => jeton,
    evenement: (nom) => void evenements.push(nom),
    rejoues: new Set(),
  };
  await viderFile(contexte);
  const reste = contexte.file.lire().map(({ cle, prochainEssaiLe }: Demande) => {
    // Reads as key and seconds until the next try: "projet +30" waits half a minute, "projet +0"
    // is still due.
    return `${cle} +${(Date.parse(prochainEssaiLe) - MAINTENANT) / 1000}`;
  });
  return {
    envoyees,
    evenements,
    reste,
    locaux: contexte.locaux.lire(),
    accords: contexte.accords.lire(),
  };
}

test('the consents go first; a server that does not know them gets them, and the same facts once more', async () => {
  const inconnu = reponse(403, 'accord_manquant');
  const bien = await envoyer([projet(), accords], []);
  expect(bien).toMatchObject({
    envoyees: ['accords', 'projet'],
    reste: [],
    accords: { aSynchroniser: false },
  });
  const rappel = await envoyer([projet()], [inconnu]);
  expect(rappel).toMatchObject({ envoyees: ['projet', 'neuve', 'projet'], reste: [] });
  // The second refusal finds the project already in `rejoues`, so it is dropped. Without that
  // mark, consents and facts would follow each other for as long as the server refused.
  const obstine = await envoyer([projet()], [inconnu, reponse(200), inconnu]);
  expect(obstine).toMatchObject({ envoyees: ['projet', 'neuve', 'projet'], reste: [] });
});

test('an answer leaves alone what she chose while it was on its way', async () => {
  // Due in an hour, so it stays in the queue to be seen. The accepted item has another key and
  // removes nothing, and the waiting consents keep `aSynchroniser` true.
  const nouvelle = { ...demandeAccords(SUIT, 'nouvelle', LE), prochainEssaiLe: DANS_UNE_HEURE };
  const vu = await envoyer([accords], [], { pendant: [nouvelle] });
  expect(vu).toMatchObject({ reste: ['nouvelle +3600'], accords: { aSynchroniser: true } });
});

// Each row gives the refusal, what is left and the events. An answer about the account stops the
// run before the item is touched, hence +0; a refusal of the project or its facts removes the
// item.
test.each<[string, ReponseSuivi<never>, readonly string[], readonly EvenementSuivi[]]>([
  ['no network', reponse(null), ['projet +30'], []],
  ['a server out of order', reponse(503), ['projet +30'], []],
  ['too much at once', { ...reponse(429), retryApresS: 7200 }, ['projet +7200'], []],
  ['a token refused', reponse(401), ['projet +30'], []],
  [
    'an account not supported',
    reponse(403, 'compte_non_pris_en_charge'),
    ['projet +0'],
    ['inerte'],
  ],
  ['an account not known', reponse(404, 'introuvable'), ['projet +0'], ['introuvable']],
  ['a project not known', reponse(404, 'projet_inconnu'), [], []],
  ['facts refused', reponse(422), [], []],
])('%s', async (_, refus, reste, evenements) => {
  expect(await envoyer([projet()], [refus])).toMatchObject({
    envoyees: ['projet'],
    reste,
    evenements,
  });
});

// Both items are due, but the consents go first and meet the 401, so the project is never tried.
test('without a new token nothing more is sent', async () => {
  const { envoyees, evenements } = await envoyer([projet(), accords], [reponse(401)], {
    jeton: false,
  });
  expect([envoyees, evenements]).toEqual([['accords'], ['arret_jeton']]);
});

test('what the phone remembers of a project after the answer', async () => {
  const pret = await envoyer([projet({ plan_pret: true })], []);
  expect(pret.evenements).toEqual(['plan_accepte']);
  expect(pret.locaux.p).toMatchObject({ declareLe: LE, planDeclare: true, bloque: false });
  const plein = await envoyer([projet()], [reponse(409, 'plafond_projets')]);
  expect(plein.locaux.p).toMatchObject({ declareLe: null, bloque: true });
  // An abandoned project goes to `oublier` and returns before the local state is written, so `p`
  // is not put back.
  expect((await envoyer([projet({ abandonne: true })], [])).locaux).toEqual({});
});
