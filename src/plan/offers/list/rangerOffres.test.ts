/*
 * Checks how `rangerOffres` groups ranked offers and which one it puts forward. `ranger` flattens
 * the result into short strings, so that a row of the table reads like the screen, titles and ids
 * in order. The last string holds the refused offers and is there even when empty.
 */
import type { OffreOrientee } from '../../../engine/offers/orientation';
import { offreEssai } from '../../../../testing/offreEssai';
import { rangerOffres } from './rangerOffres';

/**
 * The arranging looks only at the id and the `statut`; the other fields just satisfy the type.
 */
const orientee = (id: string, statut: OffreOrientee['statut']): OffreOrientee => ({
  offre: offreEssai(id),
  statut,
  raisons: [],
  aSavoir: [],
  questionsRestantes: 0,
  prioritaire: false,
});

const [P1, P2] = [orientee('p1', 'possible'), orientee('p2', 'possible')];
const [C1, C2] = [orientee('c1', 'a_completer'), orientee('c2', 'a_completer')];
const N1 = orientee('n1', 'pas_pour_toi');

/** Each group as its title, then its offers; a star marks the one put forward. */
function ranger(offres: readonly OffreOrientee[], besoinRaconte: boolean, visees: string[]) {
  const { groupes, pasPourToi } = rangerOffres(offres, besoinRaconte, visees);
  const ids = (liste: readonly OffreOrientee[]) => liste.map(({ offre }) => offre.id);
  return [
    ...groupes.map(({ titre, heros, cartes }) =>
      [titre, ...(heros ? [`*${heros.offre.id}`] : []), ...ids(cartes)].join(' '),
    ),
    ids(pasPourToi).join(' '),
  ];
}

const TOUTES = [P1, P2, C1, C2, N1];

// When c1 and p2 are both wanted, p2 is put forward although c1 stands first among the targets:
// possible offers are searched before those to complete. A wanted offer that is refused does not
// count, and p1 keeps the place.
test.each<[string, readonly OffreOrientee[], boolean, string[], string[]]>([
  [
    'the need is not told',
    TOUTES,
    false,
    ['p2'],
    ['Pour toi p1 p2', 'Peut-être pour toi c1 c2', 'n1'],
  ],
  ['nothing is wanted', TOUTES, true, [], ['Pour toi *p1 p2', 'Peut-être pour toi c1 c2', 'n1']],
  [
    'the second is wanted',
    TOUTES,
    true,
    ['p2'],
    ['Pour toi *p2 p1', 'Peut-être pour toi c1 c2', 'n1'],
  ],
  [
    'one to complete is',
    TOUTES,
    true,
    ['c2'],
    ['Pour toi p1 p2', 'Peut-être pour toi *c2 c1', 'n1'],
  ],
  ['both are', TOUTES, true, ['c1', 'p2'], ['Pour toi *p2 p1', 'Peut-être pour toi c1 c2', 'n1']],
  [
    'what is wanted is not for her',
    TOUTES,
    true,
    ['n1'],
    ['Pour toi *p1 p2', 'Peut-être pour toi c1 c2', 'n1'],
  ],
  ['none is possible', [C1, N1], true, [], ['Peut-être pour toi c1', 'n1']],
  ['one is possible, and put forward', [P1], true, [], ['Pour toi *p1', '']],
])('when %s', (_cas, offres, besoinRaconte, visees, attendu) => {
  expect(ranger(offres, besoinRaconte, visees)).toEqual(attendu);
});
