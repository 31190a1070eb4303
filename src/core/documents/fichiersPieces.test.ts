import { adresse, fichiers } from '../../platform/fichiers';
import {
  fichierExiste,
  listerFichiers,
  supprimerFichiers,
  supprimerVerifie,
  uriFichier,
} from './fichiersPieces';

afterEach(() => jest.restoreAllMocks());

test('files are listed by their path, but not those of a folder within a project', async () => {
  expect(await listerFichiers()).toEqual([]);
  for (const chemin of ['a/1.jpg', 'a/1.v.jpg', 'b/2.pdf', 'b/dedans/3.jpg', 'seul.jpg']) {
    await fichiers.ecrireTexte(adresse('documents', `pieces/${chemin}`), 'x');
  }
  expect((await listerFichiers())?.toSorted()).toEqual([
    'a/1.jpg',
    'a/1.v.jpg',
    'b/2.pdf',
    'seul.jpg',
  ]);
  // A file, a whole folder and a path that never existed all count as gone.
  expect(await supprimerFichiers(['a/1.jpg', 'b', 'absent'])).toBe(true);
  expect((await listerFichiers())?.toSorted()).toEqual(['a/1.v.jpg', 'seul.jpg']);
  jest.spyOn(fichiers, 'lister').mockRejectedValue(new Error());
  expect(await listerFichiers()).toBeNull();
});

test('every path is tried, and what may still be there is told', async () => {
  const restes = new Set(['tenace', 'perdu', 'muet', 'dernier']);
  const acces = {
    existe: async (chemin: string) => {
      if (chemin === 'muet') throw new Error();
      return restes.has(chemin);
    },
    supprimer: async (chemin: string) => {
      if (chemin === 'tenace') throw new Error();
      restes.delete(chemin);
    },
  };
  expect(await supprimerVerifie(acces, ['tenace', 'perdu'])).toBe(false);
  // "muet" does leave the set, but asking about it throws, which counts as still there. The result
  // is false although "dernier", tried after it, is gone as well.
  expect(await supprimerVerifie(acces, ['muet', 'dernier'])).toBe(false);
  expect([...restes]).toEqual(['tenace']);
});

test('a photo that is being prepared in a folder while it is erased does not stay', async () => {
  const dossier = new Set(['ancienne.jpg']);
  const aEcrire = ['photo.jpg', 'vignette.jpg'];
  const acces = {
    existe: async () => dossier.size > 0,
    async supprimer() {
      dossier.clear();
      // Each deletion lets one more late file in: the first leaves photo.jpg, the second
      // vignette.jpg, and the third leaves nothing. That is the last of the three tries.
      for (const nom of aEcrire.splice(0, 1)) dossier.add(nom);
    },
  };
  expect(await supprimerVerifie(acces, ['projet'])).toBe(true);
});

test('only a file of the app is known not to exist', async () => {
  await fichiers.ecrireTexte(uriFichier('a', '1.jpg'), 'x');
  // The four cases in order: there, known to be absent, a content address whose absence proves
  // nothing, and a path about which the question itself fails.
  const uris = [uriFichier('a', '1.jpg'), uriFichier('a', '2.jpg'), 'content://photo', 'file:///x'];
  expect(await Promise.all(uris.map(fichierExiste))).toEqual([true, false, null, null]);
});
