/*
 * Checks the two pure steps behind the visible copies: working out which to make, rename or
 * delete, and reading a stored record back. Neither touches the phone.
 */
import { planSynchronisation, relireIndex } from './copiesVisibles';
import { pieceEssai } from '../../../testing/pieceEssai';

const copie = (nom: string, rang: number) => ({ nom, adresse: `content://${rang}` });

test('the copies follow the documents: numbers, removals, and no identity document', () => {
  // The quote is gone and the identity document takes no number, so the cash book moves from 02 to
  // 01 and the logo gets 02. The recorded copy of the identity document is deleted.
  const cahier = pieceEssai(3, 'cahier_caisse');
  const logo = pieceEssai(4, 'logo');
  const copies = {
    'piece-1': copie('01 - Devis.jpg', 1),
    'piece-2': copie('Pièce d’identité.jpg', 2),
    'piece-3': copie('02 - Cahier de caisse.jpg', 3),
  };
  const pieces = [pieceEssai(2, 'identite'), cahier, logo];
  expect(planSynchronisation({ dossier: 'Atelier', copies }, pieces)).toEqual({
    copier: [{ piece: logo, nom: '02 - Logo.jpg' }],
    renommer: [{ id: 'piece-3', adresse: 'content://3', nom: '01 - Cahier de caisse.jpg' }],
    supprimer: [
      { id: 'piece-1', adresse: 'content://1' },
      { id: 'piece-2', adresse: 'content://2' },
    ],
  });
  // Without a record, both documents that may be copied are new.
  const { copier, ...reste } = planSynchronisation(null, pieces);
  expect(copier).toHaveLength(2);
  expect(reste).toEqual({ renommer: [], supprimer: [] });
});

// A bad entry costs itself alone and extra fields are cut, but a missing folder name or copies map
// spoils the whole record.
test.each([
  [{ dossier: 'X', copies: { a: { nom: 'a', adresse: 'file:///a' }, b: null } }, {}],
  [{ dossier: 'X', copies: { a: { ...copie('a', 1), autre: 5 } } }, { a: copie('a', 1) }],
  [{ dossier: '', copies: {} }, null],
  [{ dossier: 'X' }, null],
  [{ dossier: 'X', copies: [] }, null],
  [null, null],
])('%j on record', (valeur, copies) => {
  expect(relireIndex(valeur)).toEqual(copies && { dossier: 'X', copies });
});
