/*
 * Checks the account rows and the two follow-up answers as plain values. A row's fields are joined
 * with spaces, so the expected text fixes the order of the rows as well as that of title, value
 * and badge.
 */
import { utilisateurEssai } from '../../testing/utilisateurEssai';
import type { Utilisateur } from '../core/session/utilisateur';
import type { Accords } from '../tracking/accords';
import { infosCompte, lignesQv } from './infosCompte';

const awa = (details: Partial<Utilisateur['details']>) =>
  utilisateurEssai('awa', { nom: 'Awa Ilunga', email: 'awa@zembrio.test', details });

test.each([
  ['a display name alone', {}, ['Nom Awa Ilunga', 'E-mail awa@zembrio.test']],
  ['a family name alone', { nomFamille: 'Ilunga' }, ['Nom Ilunga', 'E-mail awa@zembrio.test']],
  [
    'all there is',
    {
      prenom: 'Awa',
      nomFamille: 'Ilunga',
      emailVerifie: true,
      telephone: '+243',
      identifiant: 'a',
    },
    [
      'Prénom Awa',
      'Nom Ilunga',
      'E-mail awa@zembrio.test Vérifié',
      'Téléphone +243',
      'Identifiant a',
    ],
  ],
])('an account with %s', (_cas, details, attendu) =>
  expect(infosCompte(awa(details)).map((ligne) => Object.values(ligne).join(' '))).toEqual(attendu),
);

// Expected pairs read follow-up first, then copy. The third case matters most: the copy is still
// agreed to, but she is not followed, so both answers are "non".
test.each([
  [false, true, true, 'oui', [null, null]],
  [true, false, true, 'oui', ['oui', null]],
  [true, true, false, 'oui', ['non', 'non']],
  [true, true, true, 'oui', ['oui', 'oui']],
] as const)(
  'available %s, copies %s, followed %s, copy "%s": %j',
  (disponible, pdfDisponible, suivre, copiePdf, attendu) => {
    const accords = { suivre, copiePdf } as Accords;
    expect(Object.values(lignesQv({ disponible, pdfDisponible, accords }))).toEqual(attendu);
  },
);
