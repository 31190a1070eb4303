/*
 * Checks that the single project of an older version is moved once, and that its old key goes only
 * after the other writes have succeeded. Each test starts from a store that holds just the old
 * record, adds what an earlier start may have left, runs the migration and compares its result,
 * often with the store as well. The id maker is fixed, so that a project wrongly moved a second
 * time would show under another id.
 */
import { magasin, type Magasin } from '../../platform/magasin';
import { resumeProvisoire } from './listeProjets';
import { migrerAncienDossier } from './migration';
import { CLE_ANCIEN_DOSSIER, CLE_PROJET_ACTIF, CLE_PROJETS, cleProjet } from './projets';
import { ecrire, lire } from '../storage/stockage';

/**
 * It has neither `id` nor `debutLe`, so a stored copy can be recognised only by its model, date
 * and answers together.
 */
const ancien = {
  modeleId: 'boulangerie',
  palier: 2,
  reponses: { q_nom: 'Le bon pain' },
  modifieLe: '2025-01-01T00:00:00.000Z',
};
const migre = { ...ancien, id: 'neuf' };
const resume = resumeProvisoire('neuf', ancien);
const nouvelId = () => 'neuf';

const stocke = () =>
  Promise.all([CLE_ANCIEN_DOSSIER, cleProjet('neuf'), CLE_PROJETS, CLE_PROJET_ACTIF].map(lire));

beforeEach(async () => {
  await magasin.clear();
  await ecrire(CLE_ANCIEN_DOSSIER, ancien);
});

test('the project of an older version becomes the first of the list and the open one', async () => {
  expect(await migrerAncienDossier(magasin, ancien, null, null, nouvelId)).toEqual({
    index: [resume],
    actifId: 'neuf',
    projet: migre,
    ancienneSupprimee: true,
  });
  expect(await stocke()).toEqual([null, migre, [resume], 'neuf']);
});

// The writes run in this order, and the first refusal stops the chain before the old key is
// erased. The project is still returned, so that it can be opened from memory.
test.each([cleProjet('neuf'), CLE_PROJETS, CLE_PROJET_ACTIF])(
  'when %j cannot be written, the old project stays and is still at hand',
  async (refusee) => {
    const setItem: Magasin['setItem'] = (cle, texte) =>
      cle === refusee ? Promise.reject(new Error('full')) : magasin.setItem(cle, texte);
    const plein = { ...magasin, setItem };
    const migration = await migrerAncienDossier(plein, ancien, null, null, nouvelId);
    expect(migration).toMatchObject({ projet: migre, ancienneSupprimee: false });
    expect(await lire(CLE_ANCIEN_DOSSIER)).toEqual(ancien);
  },
);

test('a migration that was cut short is finished, not done twice', async () => {
  // This is the state after a stop between writing the list and writing the open id. The copy is
  // found under 'neuf', so only the open id is written and the old key erased.
  await ecrire(cleProjet('neuf'), migre);
  expect(await migrerAncienDossier(magasin, ancien, [resume], null, () => 'autre')).toEqual({
    index: [resume],
    actifId: 'neuf',
    projet: null,
    ancienneSupprimee: true,
  });
  // The list was passed as an argument and never stored here; its null shows that the migration
  // did not write it again.
  expect(await stocke()).toEqual([null, migre, null, 'neuf']);
});

test.each([
  ['its own id', { ...ancien, id: 'neuf' }],
  ['its beginning', { ...ancien, debutLe: '2024-12-01T00:00:00.000Z' }],
])('a stored project that has gone on since is known by %s', async (_cas, vieux) => {
  // The emptied answers make the comparison by content fail, which leaves the id or the beginning
  // as the only possible match.
  await ecrire(cleProjet('neuf'), { ...vieux, id: 'neuf', reponses: {} });
  const migration = await migrerAncienDossier(magasin, vieux, [resume], 'neuf', () => 'autre');
  expect(migration).toEqual({
    index: [resume],
    actifId: 'neuf',
    projet: null,
    ancienneSupprimee: true,
  });
});

test('an old project that no stored one is goes beside the others, and leaves the open one', async () => {
  const autre = { ...resume, id: 'autre' };
  // Model and date agree with the old project but the answers differ, so this is another project.
  // The old one gets its own id and goes first in the list, while 'autre' stays open.
  await ecrire(cleProjet('autre'), { ...migre, id: 'autre', reponses: {} });
  expect(await migrerAncienDossier(magasin, ancien, [autre], 'autre', nouvelId)).toEqual({
    index: [resume, autre],
    actifId: 'autre',
    projet: migre,
    ancienneSupprimee: true,
  });

  await ecrire(CLE_ANCIEN_DOSSIER, ancien);
  // A listed project that cannot be read might be the old one already moved. Nothing is written
  // then, and the old key waits for a later start.
  const illisible = { ...magasin, getItem: () => Promise.reject(new Error('busy')) };
  expect(await migrerAncienDossier(illisible, ancien, [autre], 'autre', nouvelId)).toEqual({
    index: [autre],
    actifId: 'autre',
    projet: null,
    ancienneSupprimee: false,
  });
});

test('an old value that is no project is removed', async () => {
  // An array has no `modeleId` of its own, so the value is erased and no project, list or open id
  // is written.
  await ecrire(CLE_ANCIEN_DOSSIER, [ancien]);
  await migrerAncienDossier(magasin, [ancien], null, null, nouvelId);
  expect(await magasin.getAllKeys()).toEqual([]);
});
