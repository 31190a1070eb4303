/* eslint import/no-duplicates: off -- the linter takes the phone's file for the browser's */
import { File } from 'expo-file-system';
import * as telephone from './fichiers';
import * as navigateur from './fichiers.web';

// Keeps the browser's store in a Map. Jest moves this call above the imports, so the Map is made
// inside the factory. It outlives each test, so files written by one are still there for the next.
jest.mock('idb-keyval', () => {
  const contenus = new Map<string, unknown>();
  return {
    createStore: () => undefined,
    get: async (cle: string) => contenus.get(cle),
    set: async (cle: string, contenu: unknown) => void contenus.set(cle, contenu),
    delMany: async (cles: string[]) => cles.forEach((cle) => contenus.delete(cle)),
    keys: async () => [...contenus.keys()],
  };
});

// Both platforms must pass the same expectations, so callers can rely on one behaviour.
describe.each([
  ['phone', telephone],
  ['browser', navigateur],
])('files on the %s', (_, { adresse, estTemporaire, fichiers }) => {
  // The space and the accents are percent-encoded in the address. The listings below must give
  // back the readable name and rebuild exactly this address.
  const photo = adresse('documents', 'pieces/projet 1/été.jpg');

  test('are written, listed, moved and erased with their folder', async () => {
    await fichiers.ecrireOctets(photo, new Uint8Array([1, 2, 3]));
    await fichiers.ecrireTexte(adresse('documents', 'pieces/projet 1/notes.txt'), 'voilà');
    const projet = adresse('documents', 'pieces/projet 1');
    // Two files lie under "projet 1", yet the folder is listed once.
    expect(await fichiers.lister(adresse('documents', 'pieces'))).toEqual([
      { nom: 'projet 1', uri: projet, estDossier: true },
    ]);
    expect(await fichiers.lister(projet)).toContainEqual({
      nom: 'été.jpg',
      uri: photo,
      estDossier: false,
    });

    const copie = adresse('cache', 'partage/Plan.jpg');
    await fichiers.deplacer(photo, copie);
    expect(await fichiers.existe(photo)).toBe(false);
    expect([...(await fichiers.lireOctets(copie))]).toEqual([1, 2, 3]);
    expect([estTemporaire(copie), estTemporaire(photo)]).toEqual([true, false]);
    const partage = { nom: 'partage', uri: adresse('cache', 'partage'), estDossier: true };
    expect(await fichiers.listerCache()).toContainEqual(partage);

    await fichiers.supprimer(projet);
    // The second deletion finds nothing and must still resolve.
    await fichiers.supprimer(projet);
    expect(await fichiers.existe(projet)).toBe(false);
    expect(await fichiers.lister(projet)).toEqual([]);
  });

  test('are not lost by a copy onto themselves or from a missing file', async () => {
    await fichiers.ecrireTexte(photo, 'précieux');
    await fichiers.deplacer(photo, photo);
    await fichiers.copier(photo, photo);
    // The target exists and the source does not: the copy has to fail before it touches the
    // target, which the last line checks.
    await expect(fichiers.copier(adresse('cache', 'absent'), photo)).rejects.toThrow('absent');
    expect(await fichiers.lireTexte(photo)).toBe('précieux');
  });

  test('a missing file is an error, not an empty one', async () => {
    const absent = adresse('cache', 'absent.jpg');
    await expect(fichiers.lireTexte(absent)).rejects.toThrow();
    await expect(fichiers.taille(absent)).rejects.toThrow();
  });

  // Each path is split at "/" and every name checked. "/etc/passwd" starts with an empty name,
  // "pieces//x" has one in the middle, and the empty path is a single empty name.
  test.each(['..', 'pieces/../../databases/x', '/etc/passwd', 'pieces//x', '', 'a\\b', 'a\0'])(
    'no address leads out of the folders: %j',
    (chemin) => expect(() => adresse('documents', chemin)).toThrow('Chemin refusé'),
  );

  // All but the first begin with the real cache root, so the prefix alone would let them through.
  // "%2e%2e" decodes to "..", and "%2F" to a slash inside one name. The bare root leaves an empty
  // name, so the whole cache cannot be erased through it.
  test.each([
    'file:///etc/passwd',
    adresse('cache', 'x').replace(/x$/, '..'),
    adresse('cache', 'x').replace(/x$/, 'a/%2e%2e/%2E%2E/shared_prefs/x'),
    adresse('cache', 'x').replace(/x$/, 'a%2F..%2F..%2Fx'),
    adresse('cache', 'x').replace(/x$/, ''),
  ])('nothing is read, written or erased at %s', async (uri) => {
    // A source that exists makes sure that the copy is refused for its target.
    const ici = adresse('cache', 'ici');
    await fichiers.ecrireTexte(ici, 'texte');
    await expect(fichiers.lireTexte(uri)).rejects.toThrow('hors des dossiers');
    await expect(fichiers.ecrireTexte(uri, 'x')).rejects.toThrow('hors des dossiers');
    await expect(fichiers.copier(ici, uri)).rejects.toThrow('hors des dossiers');
    await expect(fichiers.supprimer(uri)).rejects.toThrow('hors des dossiers');
  });
});

test('a phone that is full does not pass off half a file as written', async () => {
  // Three bytes are written while the size reads 2, so the comparison after the write must reject.
  const taille = jest.spyOn(File.prototype, 'size', 'get').mockReturnValue(2);
  const ecriture = telephone.fichiers.ecrireOctets(
    telephone.adresse('documents', 'vocaux/1.m4a'),
    new Uint8Array(3),
  );
  await expect(ecriture).rejects.toThrow('en partie');
  taille.mockRestore();
});
