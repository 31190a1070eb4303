/*
 * Starts the store on a simulated phone and checks what it shows and what is left in storage and
 * among the recordings. A test fills the phone, calls demarrer, then usually awaits calmer before
 * it looks, so that the load and the writes after it have run. Some give orders between the two,
 * which must apply to the loaded state. Damage is made with cut JSON or values of a wrong shape,
 * and failures with refuse, which picks the storage operations that fail and can be lifted later
 * in the test.
 */
import { offreEssai } from '../../../testing/offreEssai';
import { VOCAL_EN_ATTENTE } from '../../engine/formulas/reponses';
import { CLE_ANCIEN_DOSSIER, CLE_PROJET_ACTIF, CLE_PROJETS, cleProjet } from './projets';
import { REGLAGES_PAR_DEFAUT } from '../settings/reglages';
import { CLE_CATALOGUE, CLE_REGLAGES } from './coeur';
import { adresseEnCours } from './vocalInterrompu';
import { creerTelephone } from '../../../testing/telephoneEssai';

/**
 * A stored record holds no id: that comes from the key it lies under, so the same record can serve
 * for several projects or for the old single one.
 */
const fiche = (nom: string) => ({
  modeleId: 'boulangerie',
  niveau: 1,
  reponses: { q_nom_projet: nom },
  vocaux: {},
  modifieLe: '2026-01-01T00:00:00.000Z',
});

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
});
afterEach(() => jest.useRealTimers());

test('a first start stores the settings and nothing else, and nothing before the load is done', async () => {
  const telephone = creerTelephone();
  telephone.lent = true;
  const dossier = telephone.demarrer();
  expect(dossier.lire()).toMatchObject({ pret: false, reglages: REGLAGES_PAR_DEFAUT });
  // splice empties the list before the waiting calls run, so what they ask for in turn waits for
  // calmer.
  telephone.attentes.splice(0).forEach((suite) => suite());
  expect(telephone.textes.size).toBe(0);

  await telephone.calmer();
  expect(dossier.lire()).toMatchObject({ pret: true, projets: [], dossier: null });
  // poser writes the list only for an open project or an unfinished erasure, and writes null for
  // the active project, which leaves no key.
  expect([...telephone.textes.keys()]).toEqual([CLE_REGLAGES]);
  expect(telephone.lireJson(CLE_REGLAGES)).not.toHaveProperty('apiUrl');
});

test('settings that cannot be read stay as they are until the user changes one', async () => {
  const telephone = creerTelephone();
  telephone.textes.set(CLE_REGLAGES, '{"ville":"Go');
  const dossier = telephone.demarrer();
  // A session that opens and closes, then a new project, are changes, but none is a setting chosen
  // by the user: the cut text must outlive them.
  dossier.suivreSession({ connecte: true, admin: true });
  dossier.suivreSession({ connecte: false, admin: false });
  dossier.operations.commencer('boulangerie');
  await telephone.calmer();
  expect(telephone.textes.get(CLE_REGLAGES)).toBe('{"ville":"Go');

  dossier.operations.changerReglages({ ville: 'Goma' });
  await telephone.calmer();
  expect(telephone.lireJson(CLE_REGLAGES)).toMatchObject({ ville: 'Goma', devise: 'CDF' });
});

// These values are valid JSON of a wrong shape, so parsing succeeds and the trouble shows only
// when a field is read. In the last one a single field is bad, which must not cost the project its
// name and answers.
test.each([
  [CLE_REGLAGES, { apiUrlManuelle: 3 }],
  [CLE_CATALOGUE, { offres: [null] }],
  [CLE_PROJETS, [null]],
  [cleProjet('a'), { ...fiche('Le bon pain'), offresVisees: 3 }],
])('the open project is there whatever "%s" holds', async (cle, valeur) => {
  const telephone = creerTelephone();
  telephone.ecrireJson(cleProjet('a'), fiche('Le bon pain'));
  telephone.ecrireJson(CLE_PROJET_ACTIF, 'a');
  telephone.ecrireJson(CLE_CATALOGUE, { offres: [offreEssai('x')] });
  // Written last, it takes the place of the good catalogue or the good record when the key is the
  // same.
  telephone.ecrireJson(cle, valeur);
  const dossier = telephone.demarrer();
  await telephone.calmer();
  expect(dossier.lire().projets).toMatchObject([{ nomProjet: 'Le bon pain' }]);
  expect(dossier.lire().dossier).toMatchObject({ reponses: { q_nom_projet: 'Le bon pain' } });
});

test('a damaged list is made again from the projects, with their names, beside the one of an older version', async () => {
  const telephone = creerTelephone();
  telephone.textes.set(CLE_PROJETS, '[{"id":"a"');
  telephone.ecrireJson(cleProjet('a'), fiche('Le bon pain'));
  telephone.ecrireJson(cleProjet('b'), fiche('Le pain doré'));
  telephone.ecrireJson(CLE_ANCIEN_DOSSIER, fiche('Un vieux projet'));
  const dossier = telephone.demarrer();
  dossier.operations.commencer('boulangerie');
  await telephone.calmer();
  // The null is the project just begun, which has no name yet. Both sides are sorted, since the
  // order is not what counts here.
  const noms = ['Le bon pain', 'Le pain doré', 'Un vieux projet', null];
  expect(
    dossier
      .lire()
      .projets.map(({ nomProjet }) => nomProjet)
      .sort(),
  ).toEqual(noms.sort());
  expect(telephone.lireJson(CLE_PROJETS)).toHaveLength(4);
  // The old place is emptied once its project has its own key; otherwise the next start would move
  // it a second time.
  expect(telephone.lireJson(CLE_ANCIEN_DOSSIER)).toBeNull();
});

// With null, all can be read: a, b and c are named and stay, orphelin goes, so 3 files are left of
// 4. In the other cases one entry is cut short and might have named any of the files, so all 4
// stay.
test.each([null, CLE_PROJETS, CLE_ANCIEN_DOSSIER, cleProjet('illisible')])(
  'recordings that no project names are deleted, but not while %s cannot be read',
  async (illisible) => {
    const telephone = creerTelephone();
    const avecVocal = (uri: string) => ({ vocaux: { q_nom_projet: `file:///vocaux/${uri}` } });
    telephone.ecrireJson(cleProjet('a'), { ...fiche(''), ...avecVocal('a.m4a') });
    // Its trade is unknown, so it is not listed, yet its recording counts as named: charger
    // gathers the names from the records, not from the summaries.
    telephone.ecrireJson(cleProjet('b'), { modeleId: 'inconnu', ...avecVocal('b.m4a') });
    telephone.ecrireJson(CLE_PROJETS, []);
    telephone.ecrireJson(CLE_ANCIEN_DOSSIER, { ...fiche(''), ...avecVocal('c.m4a') });
    if (illisible) telephone.textes.set(illisible, '{');
    for (const nom of ['a', 'b', 'c', 'orphelin']) {
      telephone.enregistrements.add(`file:///vocaux/${nom}.m4a`);
    }
    telephone.demarrer();
    await telephone.calmer();
    expect(telephone.enregistrements.size).toBe(illisible ? 4 : 3);
    expect(telephone.enregistrements.has('file:///vocaux/orphelin.m4a')).toBe(illisible !== null);
  },
);

test('the open project comes back in today’s form, its recordings in line with its answers', async () => {
  const telephone = creerTelephone();
  telephone.enregistrements.add('file:///attend.m4a').add('file:///servi.m4a');
  // An older form: JSON drops the undefined niveau, so the level must come from palier. Of the
  // measured levels 1 and 7, only 1 is kept. q_nom_projet has a written answer, so its recording
  // has served and goes; q_recit has a recording and no answer, so it gets the mark of one that
  // waits.
  telephone.ecrireJson(cleProjet('a'), {
    ...fiche('Le bon pain'),
    niveau: undefined,
    palier: 2,
    paliersMesures: [1, 7],
    vocaux: { q_nom_projet: 'file:///servi.m4a', q_recit: 'file:///attend.m4a' },
  });
  telephone.ecrireJson(CLE_PROJET_ACTIF, 'a');
  const dossier = telephone.demarrer();
  await telephone.calmer();
  const attendu = {
    id: 'a',
    niveau: 2,
    niveauxMesures: [1],
    reponses: { q_nom_projet: 'Le bon pain', q_recit: VOCAL_EN_ATTENTE },
    vocaux: { q_recit: 'file:///attend.m4a' },
    textesIA: {},
  };
  expect(dossier.lire().dossier).toMatchObject(attendu);
  expect(dossier.lire().dossier).not.toHaveProperty('palier');
  expect(telephone.lireJson(cleProjet('a'))).toMatchObject(attendu);
  expect([...telephone.enregistrements]).toEqual(['file:///attend.m4a']);
});

test('a project whose trade is unknown is neither shown nor opened, and stays on the phone', async () => {
  const telephone = creerTelephone();
  telephone.ecrireJson(cleProjet('a'), { ...fiche(''), modeleId: 'inconnu' });
  telephone.ecrireJson(CLE_PROJET_ACTIF, 'a');
  const dossier = telephone.demarrer();
  await telephone.calmer();
  expect(dossier.lire()).toMatchObject({ projets: [], dossier: null });
  // The key of the active project goes, since none could be opened. The record is left alone: only
  // the summaries are filtered by trade.
  expect([...telephone.textes.keys()].sort()).toEqual([cleProjet('a'), CLE_REGLAGES]);
});

test('on a full phone the project of an older version opens, and is stored once there is room', async () => {
  const telephone = creerTelephone();
  telephone.ecrireJson(CLE_ANCIEN_DOSSIER, fiche('Le bon pain'));
  telephone.refuse = (operation) => operation === 'setItem';
  const dossier = telephone.demarrer();
  dossier.operations.repondre('q_pains_jour', 300);
  await telephone.calmer();
  const { id = '', reponses } = dossier.lire().dossier ?? {};
  expect(reponses).toEqual({ q_nom_projet: 'Le bon pain', q_pains_jour: 300 });

  telephone.refuse = () => false;
  // The failed write is tried again on a timer, which five seconds of the faked clock are enough
  // to reach.
  jest.advanceTimersByTime(5000);
  await telephone.calmer();
  expect(telephone.lireJson(cleProjet(id))).toMatchObject({ reponses });
});

test('the project of an older version, once deleted, does not come back', async () => {
  const telephone = creerTelephone();
  telephone.ecrireJson(CLE_ANCIEN_DOSSIER, { ...fiche('Le bon pain'), debutLe: '2025-06-01' });
  telephone.refuse = (operation) => operation === 'setItem';
  const dossier = telephone.demarrer();
  await telephone.calmer();
  await dossier.operations.supprimerProjet(dossier.lire().dossier?.id ?? '');
  // The settings were refused too, so only the old record was there to begin with. If the deletion
  // left it, the next start would move it again.
  expect(telephone.textes.size).toBe(0);
});

test('what storage fails to give once is not missed', async () => {
  const telephone = creerTelephone();
  telephone.ecrireJson(CLE_REGLAGES, { ville: 'Goma' });
  telephone.ecrireJson(CLE_ANCIEN_DOSSIER, fiche('Le bon pain'));
  const refusees = new Set<string>();
  // Refuses the first operation on a key and lets the later ones pass: add returns the set, so the
  // first call gives true, and the second finds the key and gives false. The first is a read,
  // which insister makes again.
  telephone.refuse = (_, cle) => !refusees.has(cle) && !!refusees.add(cle);
  const dossier = telephone.demarrer();
  await telephone.calmer();
  expect(dossier.lire().reglages.ville).toBe('Goma');
  expect(dossier.lire().projets).toMatchObject([{ nomProjet: 'Le bon pain' }]);
});

test('what is asked before the load is done applies to what was loaded', async () => {
  const telephone = creerTelephone();
  telephone.ecrireJson(cleProjet('a'), fiche('Le bon pain'));
  telephone.ecrireJson(cleProjet('b'), fiche('Le pain doré'));
  telephone.ecrireJson(CLE_PROJET_ACTIF, 'a');
  telephone.ecrireJson(CLE_REGLAGES, { ville: 'Goma', voirBrouillons: true });
  const dossier = telephone.demarrer();
  dossier.suivreSession({ connecte: true, admin: true });
  dossier.suivreSession({ connecte: false, admin: false });
  dossier.operations.repondre('q_pains_jour', 300);
  telephone.enregistrements.add('file:///neuf.m4a');
  dossier.operations.enregistrerVocal('q_recit', 'file:///neuf.m4a');
  // Merged into the loaded settings: applied to the defaults instead, it would lose Goma.
  dossier.operations.changerReglages({ devise: 'USD' });
  // No calmer here: once the deletion is done, the load and the orders given before it are done
  // too.
  await dossier.operations.supprimerProjet('b');
  expect(dossier.lire().dossier?.reponses).toMatchObject({ q_pains_jour: 300 });
  expect(dossier.lire().projets).toHaveLength(1);
  expect(telephone.enregistrements.size).toBe(1);
  expect(dossier.lire().reglages).toMatchObject({ ville: 'Goma', devise: 'USD' });
  expect(dossier.lire().reglages).not.toHaveProperty('voirBrouillons');
});

test('on a full phone, the project of an older version stays at hand until it is stored', async () => {
  const telephone = creerTelephone();
  telephone.ecrireJson(CLE_ANCIEN_DOSSIER, fiche('Un vieux projet'));
  // From the second start on, the list names the project but no record of it is stored. charger
  // drops such an entry when all could be read, then moves the old record again, so the list holds
  // one project and not one more at each start.
  for (let demarrage = 0; demarrage < 3; demarrage += 1) {
    // The small list still finds room.
    telephone.refuse = (operation, cle) => operation === 'setItem' && cle.startsWith('projet:');
    const dossier = telephone.demarrer();
    await telephone.calmer();
    expect(dossier.lire().projets).toMatchObject([{ nomProjet: 'Un vieux projet' }]);
    expect(dossier.lire().dossier?.reponses).toEqual({ q_nom_projet: 'Un vieux projet' });
  }

  telephone.refuse = () => false;
  jest.advanceTimersByTime(5000);
  await telephone.calmer();
  const dossier = telephone.demarrer();
  await telephone.calmer();
  expect(dossier.lire().projets).toMatchObject([{ nomProjet: 'Un vieux projet' }]);
  expect(telephone.lireJson(CLE_ANCIEN_DOSSIER)).toBeNull();
});

test('a recording that the end of the app cut short is that of its question, unless its project is gone', async () => {
  const telephone = creerTelephone();
  // The address is made from the project and the question, so the file tells whose it is though no
  // record names it. No record is stored for c.
  const [ouvert, ferme, efface] = ['a', 'b', 'c'].map((projetId) =>
    adresseEnCours({ projetId, question: 'q_recit' }),
  );
  for (const uri of [ouvert!, ferme!, efface!]) telephone.enregistrements.add(uri);
  telephone.ecrireJson(CLE_PROJET_ACTIF, 'a');
  for (const id of ['a', 'b']) telephone.ecrireJson(cleProjet(id), fiche('Le bon pain'));
  telephone.demarrer();
  await telephone.calmer();
  const dit = { reponses: { q_recit: VOCAL_EN_ATTENTE } };
  expect(telephone.lireJson(cleProjet('a'))).toMatchObject({ ...dit, vocaux: { q_recit: ouvert } });
  expect(telephone.lireJson(cleProjet('b'))).toMatchObject({ ...dit, vocaux: { q_recit: ferme } });
  expect([...telephone.enregistrements]).toEqual([ouvert, ferme]);

  telephone.demarrer();
  await telephone.calmer();
  expect([...telephone.enregistrements]).toEqual([ouvert, ferme]);
});

test('a recording left in the cache is moved at the next start, and never without its record', async () => {
  const telephone = creerTelephone();
  const [provisoire, gardee] = ['cache', 'vocaux'].map((dossier) => `file:///${dossier}/a.m4a`);
  telephone.enregistrements.add(provisoire!);
  telephone.ecrireJson(CLE_PROJET_ACTIF, 'a');
  telephone.ecrireJson(cleProjet('a'), { ...fiche('Le bon pain'), vocaux: { q: provisoire } });
  telephone.refuse = (operation) => operation === 'setItem';
  telephone.demarrer();
  await telephone.calmer();
  // The copy is made, but supprimerVocaux waits for the record to be stored before it deletes the
  // original. As the stored record still names the cache, both files are kept.
  expect([...telephone.enregistrements]).toEqual([provisoire, gardee]);

  telephone.refuse = () => false;
  telephone.demarrer();
  await telephone.calmer();
  expect([...telephone.enregistrements]).toEqual([gardee]);
  expect(telephone.lireJson(cleProjet('a'))).toMatchObject({ vocaux: { q: gardee } });
});

test('a catalogue that was missed without network is asked for when it returns', async () => {
  const telephone = creerTelephone();
  let reseau = false;
  const chargerCatalogue = async () => {
    if (!reseau) throw new TypeError('Network request failed');
    return { lu_le: '', offres: [offreEssai('x')] };
  };
  const dossier = telephone.demarrer({ chargerCatalogue });
  await telephone.calmer();
  expect(dossier.lire().offres).toEqual([]);
  reseau = true;
  // With false, suivreReseau has the missing catalogue asked for again; no new start is needed.
  dossier.suivreReseau(false);
  await telephone.calmer();
  expect(dossier.lire().offres).toHaveLength(1);
});
