/**
 * She erases a project, or everything, and the phone refuses one thing on the way, whichever it is: then
 * all is still there, or nothing is left once the app has started again.
 */
import { creerTelephone, type TelephoneEssai } from '../../../testing/telephoneEssai';
import { adresse } from '../../platform/fichiers';
import { creerClasseur } from '../documents/classeur';
import { clePieces } from '../documents/magasinPieces';
import { CLE_REGLAGES } from './coeur';
import type { Dossier } from './creerDossier';
import { copierVocal, lireVocal, listerVocaux, supprimerVocal, vocalPerdu } from './fichiersVocaux';
import { CLE_PROJET_ACTIF, CLE_PROJETS, cleProjet } from './projets';

/**
 * Jest lifts the jest.mock calls above the imports and lets their factories use outer names that
 * begin with mock, hence the prefix.
 */
let mockTelephone: TelephoneEssai;
function mockDeleguer(partie: 'magasin' | 'fichiers') {
  // Looks the phone up at each access, so modules that imported the mock once reach whichever
  // phone was turned on last.
  return new Proxy({}, { get: (_, nom) => mockTelephone.plateforme?.[partie][nom as never] });
}
jest.mock('../../platform/magasin', () => ({ magasin: mockDeleguer('magasin') }));
jest.mock('../../platform/fichiers', () => ({
  ...jest.requireActual('../../platform/fichiers'),
  fichiers: mockDeleguer('fichiers'),
}));

const VOCAUX = {
  lister: listerVocaux,
  lire: lireVocal,
  perdu: vocalPerdu,
  supprimer: supprimerVocal,
  copier: copierVocal,
};

const fichiersDe = (id: string) => [
  adresse('documents', `vocaux/vocal-${id}1.m4a`),
  adresse('documents', `vocaux/vocal-${id}2.m4a`),
  adresse('documents', `pieces/${id}/carte.jpg`),
  adresse('documents', `pieces/${id}/carte.v.jpg`),
];

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
});
afterEach(() => jest.useRealTimers());

async function allumer(telephone: TelephoneEssai): Promise<Dossier> {
  // On a phone already used this is a restart: the store and the classeur are new, texts and files
  // are what the earlier run left.
  mockTelephone = telephone;
  const dossier = telephone.demarrer({ documents: creerClasseur(), vocaux: VOCAUX });
  await telephone.calmer();
  return dossier;
}

/** Two projects with recordings and documents, of which "a" is open. */
async function preparer() {
  const telephone = creerTelephone();
  for (const id of ['a', 'b']) {
    const [un, deux] = fichiersDe(id);
    telephone.ecrireJson(cleProjet(id), {
      modeleId: 'boulangerie',
      niveau: 1,
      reponses: { q_nom_projet: id },
      vocaux: { q_recit: un, q_marche: deux },
    });
    // This record lists no document although two files lie in the folder, so erasing them cannot
    // depend on the list.
    telephone.ecrireJson(clePieces(id), { pieces: [] });
    for (const uri of fichiersDe(id)) telephone.contenus.set(uri, new Uint8Array([1, 2]));
  }
  telephone.ecrireJson(CLE_PROJET_ACTIF, 'a');
  telephone.contenus.set(adresse('cache', 'partage/1/Plan.pdf'), new Uint8Array([1]));
  const dossier = await allumer(telephone);
  return { telephone, dossier };
}

/** What the phone holds of hers: each record with its text, and the names of the files. */
function deElle({ textes, contenus }: TelephoneEssai): readonly (readonly [string, string])[] {
  // Cache files are left out, and so is the project list, which goes on holding the ids still to
  // erase. Sorting makes the comparison ignore the order of storage.
  const fichiers = [...contenus.keys()].filter((uri) => !uri.includes('/cache/'));
  return [...textes, ...fichiers.map((uri) => [uri, ''] as const)]
    .filter(([cle]) => ![CLE_REGLAGES, CLE_PROJETS].includes(cle))
    .sort();
}

/**
 * The key of the active project counts as a's, since preparer opens that one: erasing b must leave
 * it.
 */
const estDe = (id: string) => (chose: string) =>
  [cleProjet(id), clePieces(id), ...fichiersDe(id)].includes(chose) ||
  (id === 'a' && chose === CLE_PROJET_ACTIF);

/** Refuses the nth thing that is asked from now on. Storage that does not write may go on refusing. */
function refuser(telephone: TelephoneEssai, rang: number, obstine: boolean) {
  // Starts at -1 so that rang 0 is the first operation. With obstine, a rang of 2 that falls on a
  // setItem lets 0 and 1 pass, then refuses 2 and each later setItem, but no removeItem; a refused
  // read fails once.
  let numero = -1;
  let refusee = '';
  telephone.refuse = (operation) => {
    numero += 1;
    if (numero === rang) refusee = operation;
    return numero === rang || (obstine && operation === refusee && ECRIT.test(operation));
  };
  return { aRefuse: () => refusee !== '' };
}

const ECRIT = /^(setItem|removeItem|clear|supprimer)$/;

/** She goes on to the next one when one of them fails. */
const supprimer =
  (...ids: readonly string[]) =>
  async ({ operations }: Dossier) => {
    const fins = [];
    for (const id of ids) fins.push(await operations.supprimerProjet(id).catch(() => 'echec'));
    if (fins.includes('echec')) throw new Error();
  };

// The ids in the second column are the projects that must survive when the erasing succeeds.
test.each<[string, readonly string[], (dossier: Dossier) => Promise<void>]>([
  ['everything', [], ({ operations }) => operations.effacerTout()],
  ['the open project', ['b'], supprimer('a')],
  ['another project', ['a'], supprimer('b')],
  ['one project after the other', [], supprimer('a', 'b')],
])('%s is erased whole, or not at all', async (_, autres, effacer) => {
  for (const obstine of [false, true]) {
    // Moves the refusal one operation further each time, until a run ends before reaching it; that
    // last run is the erasing undisturbed.
    for (let rang = 0, refus = true; refus; rang += 1) {
      const { telephone, dossier } = await preparer();
      const avant = deElle(telephone);
      const siensDe = (ids: readonly string[]) =>
        avant.filter(([chose]) => ids.some((id) => estDe(id)(chose)));
      const { aRefuse } = refuser(telephone, rang, obstine);
      const efface = await effacer(dossier).then(
        () => true,
        () => false,
      );
      await telephone.calmer();
      // Read before the restart: after a rejection, a project still listed must be whole, and one
      // no longer listed must leave nothing. If a fails early and b goes, restent is ['a'] and all
      // of a's entries are expected.
      const restent = dossier.lire().projets.map(({ id }) => id);
      telephone.refuse = () => false;
      const suivant = await allumer(telephone);

      const attendu = siensDe(efface ? autres : restent);
      expect([rang, obstine, deElle(telephone)]).toEqual([rang, obstine, attendu]);
      // Asking again, even for what is already gone, must succeed and leave the survivors
      // untouched.
      await effacer(suivant);
      await telephone.calmer();
      expect(deElle(telephone)).toEqual(siensDe(autres));
      refus = aRefuse();
    }
  }
});

test('the papers of an erased project go at the next start, also beside a damaged one', async () => {
  const { telephone, dossier } = await preparer();
  telephone.textes.set(cleProjet('b'), '{');
  // Refused once the records are gone: the call rejects, yet a stays erased and its id waits for
  // finirEffacements at the next start.
  telephone.refuse = (operation, cle) => operation === 'supprimer' && cle.includes('/pieces/');
  await expect(dossier.operations.supprimerProjet('a')).rejects.toThrow('effacement_non_verifie');
  telephone.refuse = () => false;
  await allumer(telephone);
  expect([...telephone.contenus.keys()].filter(estDe('a'))).toEqual([]);
});

test('what is left to erase is written before the screens hear of it: drawing them takes long', async () => {
  const { telephone, dossier } = await preparer();
  const ecrits: unknown[] = [];
  // Notes what storage holds at each notice. The first must already find both ids, or an app that
  // ends while drawing would not know whose files to finish.
  dossier.abonner(() => ecrits.push(telephone.lireJson(CLE_PROJETS)));
  await dossier.operations.effacerTout();
  expect(ecrits[0]).toMatchObject([{ id: 'a' }, { id: 'b' }]);
});
