/*
 * Drives the operations of a loaded store and checks what lire shows and what the phone keeps.
 * demarrer puts projects a and b on the simulated phone, with a open, and returns once the load
 * has settled. An answer shows at once, while its summary comes 100 ms later, so tests that look
 * at the list or at a finished level await resumer first. With lent set, storage calls wait, which
 * lets a test give orders while an opening, a save or an erasure is still under way.
 */
import { VOCAL_EN_ATTENTE } from '../../engine/formulas/reponses';
import { boulangerie } from '../../data/boulangerie';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { entretienComplet } from '../../../testing/entretienEssai';
import {
  CLE_PROJET_ACTIF,
  CLE_PROJETS,
  cleProjet,
  niveauDuPlan,
  niveauFini,
  type Projet,
} from './projets';
import { REGLAGES_PAR_DEFAUT } from '../settings/reglages';
import { CLE_REGLAGES } from './coeur';
import type { Dossier } from './creerDossier';
import {
  creerTelephone,
  type ServicesEssai,
  type TelephoneEssai,
} from '../../../testing/telephoneEssai';

/**
 * Differs from the clock of the tests, so a modifieLe that still equals it shows that the project
 * was not dated.
 */
const AVANT = '2026-01-01T00:00:00.000Z';
const URI = 'file:///vocaux/vocal-1.m4a';
const CHIFFRES = { lignes: [], confirmeLe: AVANT, empreinte: '' };

const projet = (id: string, champs: Partial<Projet> = {}): Projet => ({
  id,
  modeleId: 'boulangerie',
  niveau: 2,
  reponses: { q_nom_projet: 'Le bon pain', q_recit: VOCAL_EN_ATTENTE },
  vocaux: { q_recit: URI },
  textesIA: { resume: 'Un texte.' },
  parcoursId: 'parcours',
  debutLe: AVANT,
  modifieLe: AVANT,
  ...champs,
});

let telephone: TelephoneEssai;

/** A phone with projects "a", which is open, and "b". */
async function demarrer(services?: ServicesEssai): Promise<Dossier> {
  // No list is stored: the start makes it from the two records.
  for (const id of ['a', 'b']) telephone.ecrireJson(cleProjet(id), projet(id));
  telephone.ecrireJson(CLE_PROJET_ACTIF, 'a');
  telephone.enregistrements.add(URI);
  const dossier = telephone.demarrer(services);
  await telephone.calmer();
  return dossier;
}

beforeEach(() => {
  jest.useFakeTimers();
  telephone = creerTelephone();
});
afterEach(() => jest.useRealTimers());

/** Summaries come a little after the answers. */
const resumer = () => jest.advanceTimersByTimeAsync(100);

const GARDES = { resume: 'Un texte.' };

// New answers, levels, figures or recordings empty textesIA. A text only begun, a search, a closed
// recording or an offer leave it as it is. Asking for a lower level keeps level 2 but still
// empties it. For the offers, o is added, p is added, then o is taken out, which leaves p.
test.each<[string, (dossier: Dossier['operations']) => void, Partial<Projet>]>([
  ['an answer', (d) => d.repondre('q_pains_jour', 3), { textesIA: {} }],
  ['an answer erased', (d) => d.effacerReponse('q_nom_projet'), { textesIA: {} }],
  ['a higher level', (d) => d.monterNiveau(3), { niveau: 3, textesIA: {} }],
  ['a lower level', (d) => d.monterNiveau(1), { niveau: 2, textesIA: {} }],
  ['figures', (d) => d.enregistrerChiffresReels(CHIFFRES), { textesIA: {} }],
  ['no figures', (d) => d.retirerChiffresReels(), { textesIA: {} }],
  ['a recording', (d) => d.enregistrerVocal('q_recit', URI), { textesIA: {} }],
  [
    'a text that she has only begun',
    (d) => d.garderSaisieCommencee('a', 'q_recit', 'Je'),
    { reponses: { ...projet('a').reponses, 'ecrit:q_recit': 'Je' }, textesIA: GARDES },
  ],
  ['a search', (d) => d.chercherFinancement(false), { textesIA: GARDES }],
  ['a closed recording', (d) => d.cloreVocal('q_recit'), { vocaux: {}, textesIA: GARDES }],
  [
    'an offer chosen, then left',
    (d) => ['o', 'p', 'o'].forEach(d.basculerOffre),
    { offresVisees: ['p'], rechercheFinancement: true, textesIA: GARDES },
  ],
  [
    'a written text',
    (d) => d.enregistrerTexteIA('marche', 'Neuf.', 'Brut.'),
    { textesIA: { ...GARDES, marche: 'Neuf.' }, originauxIA: { marche: 'Brut.' } },
  ],
])(
  '%s changes the project, its date and its written texts as it must',
  async (_, faire, attendu) => {
    const dossier = await demarrer();
    faire(dossier.operations);
    expect(dossier.lire().dossier).toMatchObject(attendu);
    // toMatchObject finds an empty object in any object, so only this equality shows that the
    // texts are gone.
    expect(dossier.lire().dossier?.textesIA).toEqual(attendu.textesIA);
    expect(dossier.lire().dossier?.modifieLe).not.toBe(AVANT);
    await telephone.calmer();
    expect(telephone.lireJson(cleProjet('a'))).toMatchObject(attendu);
  },
);

test('what she was writing in a project stays there when she has opened another one', async () => {
  const dossier = await demarrer();
  await Promise.all([dossier.operations.ouvrirProjet('b'), telephone.calmer()]);
  // By now b is open: the text must reach the stored record of a and leave the open project alone.
  dossier.operations.garderSaisieCommencee('a', 'q_recit', 'Je');
  await telephone.calmer();
  const stockees = (id: string) => (telephone.lireJson(cleProjet(id)) as Projet).reponses;
  expect(['a', 'b'].map((id) => stockees(id)['ecrit:q_recit'])).toEqual(['Je', undefined]);
});

test('answers are rewritten only in the open project, and only when there is a change', async () => {
  const { lire, operations } = await demarrer();
  // False tells that nothing was changed: b is not open, and a function that gives null declines
  // the change. Neither dates the project.
  expect(operations.modifierReponses('b', () => ({}))).toBe(false);
  expect(operations.modifierReponses('a', () => null)).toBe(false);
  expect(lire().dossier?.modifieLe).toBe(AVANT);
  operations.repondre('q_pains_jour', 3);
  expect(operations.modifierReponses('a', (avant) => ({ ...avant, q_prix: 1 }))).toBe(true);
  expect(lire().dossier?.reponses).toMatchObject({ q_pains_jour: 3, q_prix: 1 });
});

test('the rate and the city are part of the summary', async () => {
  const dossier = await demarrer();
  const [resume] = dossier.lire().projets;
  // Removed so that finding it again proves a new save. The new rate causes that save, while the
  // project itself stays the same, with its old date.
  telephone.textes.delete(cleProjet('a'));
  dossier.operations.changerReglages({ tauxUsdCdf: 2900 });
  expect(dossier.lire().params.taux_usd_cdf).toBe(2900);
  await resumer();
  await telephone.calmer();
  expect(telephone.lireJson(cleProjet('a'))).toEqual(projet('a'));
  expect(dossier.lire().projets).toMatchObject([{ id: 'a' }, { id: 'b' }]);
  expect(dossier.lire().projets[0]).not.toBe(resume);
});

test('an answer stores its project alone; the list follows a new name, and the project that she leaves', async () => {
  const { lire, operations } = await demarrer();
  const liste = () => telephone.lireJson(CLE_PROJETS);
  const repondre = async (question: string, valeur: string | number) => {
    // With the list removed first, null afterwards means that this answer did not write it.
    telephone.textes.delete(CLE_PROJETS);
    operations.repondre(question, valeur);
    await resumer();
    await telephone.calmer();
  };
  await repondre('q_pains_jour', 3);
  expect(telephone.lireJson(cleProjet('a'))).toEqual(lire().dossier);
  // The summary was made again, but for the open project changeLaListe compares only id, name,
  // level and state, and finds no difference.
  expect(liste()).toBeNull();
  await repondre('q_nom_projet', 'Chez Béa');
  expect(liste()).toMatchObject([{ nomProjet: 'Chez Béa' }, { id: 'b' }]);
  await repondre('q_prix_pain', 0.2);
  // Leaving the project stores the list, with the progress that the last answer had not written
  // there.
  operations.nouveauProjet();
  await telephone.calmer();
  expect(liste()).toEqual(lire().projets);
});

test('a project is in her province, and in the city of the settings where nothing else is told', async () => {
  const dossier = await demarrer();
  const { repondre, changerReglages, ouvrirProjet } = dossier.operations;
  const ville = () => dossier.lire().params.ville;
  changerReglages({ ville: 'Lubumbashi' });
  expect(ville()).toBe('Lubumbashi');
  repondre('x:province', 'tshopo');
  expect(ville()).toBe('Tshopo');
  repondre('q_province', 'nord_kivu');
  expect(ville()).toBe('Nord-Kivu');
  // Goma lies in Nord-Kivu, so the city of the settings agrees with the answer and is the one
  // shown. Lubumbashi did not, and gave way to the province.
  changerReglages({ ville: 'Goma' });
  expect(ville()).toBe('Goma');
  changerReglages({ ville: 'Lubumbashi' });
  await ouvrirProjet('b');
  expect(ville()).toBe('Lubumbashi');
});

test('what is shared on another day bears its date, though she changes nothing', async () => {
  jest.setSystemTime(new Date('2026-12-31T18:00:00Z'));
  const dossier = await demarrer();
  const { params } = dossier.lire();
  dossier.relancer();
  // On the same day the very same object comes back, so whoever compares it sees no change.
  expect(dossier.lire().params).toBe(params);
  jest.setSystemTime(new Date('2027-01-03T08:00:00Z'));
  dossier.relancer();
  expect([params, dossier.lire().params].map(({ date_jour }) => date_jour)).toEqual([
    '2026-12-31',
    '2027-01-03',
  ]);
  // The day is not part of the project: passing to a new one must not look like a change of hers.
  expect(dossier.lire().dossier?.modifieLe).toBe(AVANT);
});

test('a name that waits to be written is not the project’s name', async () => {
  const dossier = await demarrer();
  dossier.operations.repondre('q_nom_projet', VOCAL_EN_ATTENTE);
  await resumer();
  expect(dossier.lire().projets[0]).toMatchObject({ id: 'a', nomProjet: null });
});

test('a summary is that of its own project, left or erased since', async () => {
  const dossier = await demarrer();
  dossier.operations.repondre('q_nom_projet', 'Chez Béa');
  // Opened before the 100 ms are over: a and b both wait in aResumer under their own id, and one
  // timer makes both summaries.
  await dossier.operations.ouvrirProjet('b');
  dossier.operations.repondre('q_nom_projet', 'Chez Jo');
  await resumer();
  const noms = () => dossier.lire().projets.map(({ id, nomProjet }) => `${id} ${nomProjet}`);
  expect(noms().sort()).toEqual(['a Chez Béa', 'b Chez Jo']);

  dossier.operations.repondre('q_nom_projet', 'Chez Jojo');
  // Erased while its summary waits. resumerLesAttendus drops a project that is no longer listed;
  // otherwise avecResumeDe would put b back.
  await dossier.operations.supprimerProjet('b');
  await resumer();
  expect(noms()).toEqual(['a Chez Béa']);
});

test('the last project asked for is the one that opens', async () => {
  const dossier = await demarrer();
  const { ouvrirProjet, commencer } = dossier.operations;
  // Storage is held back, so both openings are under way together and the order of the requests
  // must decide, not that of the answers.
  telephone.lent = true;
  void ouvrirProjet('b');
  void ouvrirProjet('a');
  await telephone.calmer();
  expect(dossier.lire().dossier?.id).toBe('a');

  void ouvrirProjet('b');
  commencer('menuiserie');
  await telephone.calmer();
  expect(dossier.lire().dossier).toMatchObject({ modeleId: 'menuiserie', niveau: 1 });
  await Promise.all([ouvrirProjet('absent'), telephone.calmer()]);
  expect(dossier.lire().dossier?.modeleId).toBe('menuiserie');
});

test('a level is told and measured once', async () => {
  const dossier = await demarrer();
  dossier.operations.niveauAtteint();
  dossier.operations.niveauAtteint();
  expect(telephone.mesures).toEqual([
    expect.objectContaining({ type: 'palier_atteint', parcours: 'parcours', palier: 2 }),
  ]);
  // Compared as a set, so the same key given twice passes. The key holds the project and the
  // level.
  expect(new Set(telephone.notifications)).toEqual(new Set(['plan_pret:a:2']));
  // The level is noted in the project without a new date and without emptying its texts.
  expect(dossier.lire().dossier).toEqual({ ...projet('a'), niveauxMesures: [2] });

  // With measures off nothing more is sent, so the count stays at 1, but level 3 is still noted
  // beside 2.
  dossier.operations.changerReglages({ mesuresUsage: false });
  dossier.operations.monterNiveau(3);
  dossier.operations.niveauAtteint();
  dossier.operations.mesure('pdf_partage');
  expect(telephone.mesures).toHaveLength(1);
  expect(dossier.lire().dossier?.niveauxMesures).toEqual([2, 3]);
});

test('a level that ends elsewhere than in the interview is finished too, for good', async () => {
  const params = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };
  const maniere = { choix: 'premier', raconteTout: false, passeCeQuiPeutLEtre: false } as const;
  const etapes = [...entretienComplet(boulangerie, SOCLE_EMBARQUE, params, 2, maniere)];
  const toutes = etapes.at(-1)!.reponses;
  const dossier = await demarrer();
  const fini = () => niveauFini(dossier.lire().dossier!);
  // Projects of older versions have no anonymous id.
  dossier.operations.changerReglages({ mesuresUsage: false });
  dossier.operations.repondrePlusieurs(toutes);
  // What is left at each level is counted with the summary, so the level is finished only once
  // that is made.
  expect(fini()).toBeNull();
  await resumer();
  expect(fini()).toBe(2);

  dossier.operations.monterNiveau(4);
  dossier.operations.effacerReponse('q_pains_jour');
  await resumer();
  // The project is now at level 4 with an answer missing, yet level 2 stays finished and the plan
  // stays at 2.
  expect([fini(), niveauDuPlan(dossier.lire().dossier!)]).toEqual([2, 2]);
});

test('a project goes with its recordings, and no save under way brings it back', async () => {
  const dossier = await demarrer();
  dossier.operations.niveauAtteint();
  // Three things overlap from here: the save of the first answer, the deletion, and a second
  // answer given while it runs. A write that ended after the deletion would bring the record back.
  telephone.lent = true;
  dossier.operations.repondre('q_pains_jour', 1);
  const suppression = dossier.operations.supprimerProjet('a');
  dossier.operations.repondre('q_pains_jour', 2);
  await telephone.calmer();
  await suppression;
  expect(dossier.lire()).toMatchObject({ dossier: null, projets: [{ id: 'b' }] });
  expect([...telephone.textes.keys()].sort()).toEqual([cleProjet('b'), CLE_PROJETS, CLE_REGLAGES]);
  expect(telephone.enregistrements.size).toBe(0);
  expect(telephone.notifications).toEqual([]);
});

test('a deletion that fails leaves the project, with what was told meanwhile', async () => {
  const dossier = await demarrer();
  telephone.refuse = (operation) => operation === 'removeItem';
  dossier.operations.niveauAtteint();
  const suppression = dossier.operations.supprimerProjet('a');
  dossier.operations.repondre('q_pains_jour', 2);
  await expect(suppression).rejects.toThrow('effacement_non_verifie');
  await telephone.calmer();
  expect(dossier.lire().dossier?.id).toBe('a');
  expect(telephone.lireJson(cleProjet('a'))).toMatchObject({ reponses: { q_pains_jour: 2 } });
  // Recordings and alerts must outlive a failed deletion, since the project that they belong to is
  // still there.
  expect(telephone.enregistrements.has(URI)).toBe(true);
  expect(telephone.notifications).toHaveLength(1);
});

test('a deletion that cannot be checked leaves the open project stored', async () => {
  const dossier = await demarrer();
  // The removal itself succeeds; only the read that checks it fails, since the key is refused just
  // while it is absent. The record must then be written again from the open project.
  telephone.refuse = (operation, cle) =>
    operation === 'getItem' && cle === cleProjet('a') && !telephone.textes.has(cle);
  const suppression = dossier.operations.supprimerProjet('a');
  await expect(suppression).rejects.toThrow('effacement_non_verifie');
  await telephone.calmer();
  expect(dossier.lire().dossier?.id).toBe('a');
  expect(telephone.lireJson(cleProjet('a'))).toEqual(projet('a'));
});

test('"Tout effacer" leaves the default settings, whatever was being saved', async () => {
  const dossier = await demarrer();
  telephone.lent = true;
  dossier.operations.changerReglages({ ville: 'Goma' });
  dossier.operations.mesure('recit_confirme');
  const effacement = dossier.operations.effacerTout();
  // Comes during the erasure, like the settings still being saved: neither may leave a trace.
  dossier.operations.repondre('q_pains_jour', 2);
  await telephone.calmer();
  await effacement;
  expect(dossier.lire()).toMatchObject({
    pret: true,
    dossier: null,
    projets: [],
    reglages: REGLAGES_PAR_DEFAUT,
  });
  await telephone.calmer();
  expect([...telephone.textes.keys()]).toEqual([CLE_REGLAGES]);
  expect([telephone.enregistrements.size, telephone.mesures.length]).toEqual([0, 0]);
});

// The two failures end differently. A copy that remains leaves both projects in place. When
// supprimer does nothing, the recording remains but the projects are gone, so the list is empty
// and the error still tells.
test.each<[string, ServicesEssai, readonly string[]]>([
  ['a copy', { documents: { effacerToutesLesCopies: async () => 1 } }, ['a', 'b']],
  ['a recording', { vocaux: { supprimer: async () => {} } }, []],
])('"Tout effacer" says so when %s remains', async (_, refus, restent) => {
  const dossier = await demarrer(refus);
  await expect(dossier.operations.effacerTout()).rejects.toThrow('effacement_non_verifie');
  await telephone.calmer();
  expect(dossier.lire().projets.map(({ id }) => id)).toEqual(restent);
  expect(telephone.lireJson(cleProjet('a'))).toEqual(restent.length > 0 ? projet('a') : null);
});
