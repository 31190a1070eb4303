/*
 * Checks what a document proves: which required papers it ticks, how firmly it backs a figure and
 * which invitations it silences. Small builders make pieces that prove nothing by default, so each
 * case adds only the link under test. Two tests use the real base and trade data instead, so
 * renaming an identifier there can break them.
 */
import { SOCLE_EMBARQUE } from '../../data/socle';
import { MODELES } from '../interview/modeles';
import {
  idDeRef,
  justifications,
  phraseJustifiePar,
  piecesCochees,
  refPiece,
  type Piece,
} from './reglesPieces';
import { proposerPieces } from './propositionsPieces';

/**
 * The default kind "autre" matches no trade paper, and there are no targets or named document, so
 * a bare piece provides nothing.
 */
function piece(id: string, reste: Partial<Piece> = {}): Piece {
  return { id, nature: 'autre', format: 'image/jpeg', cibles: [], pieceExigeeId: null, ...reste };
}

const cible = (questionId: string | null, ...variables: string[]) => ({ questionId, variables });

test('a reference gives its piece back, and nothing else does', () => {
  expect(idDeRef(refPiece('a-1'))).toBe('a-1');
  // A prefix with no id gives null. The array is refused because it is not a string, although
  // converting it to one would give a valid reference.
  expect(['piece:', 'file:a', 3, null, ['piece:a']].map(idDeRef)).toEqual(Array(5).fill(null));
});

test('a document is provided by the piece that names it, or that answers its question', () => {
  const exigee = { document: '', type: 'photo', obligatoire: true } as const;
  // Only the first document has a question. The target of `p2` names none either, and this must
  // not tick `nif` or `statuts`: null and undefined are not a match. `p1` ticks two documents, by
  // its question and by its name.
  const exigees = [
    { ...exigee, id: 'rccm', question: 'q_rccm' },
    { ...exigee, id: 'nif' },
    { ...exigee, id: 'statuts' },
  ];
  const pieces = [
    piece('p1', { pieceExigeeId: 'nif', cibles: [cible('q_rccm')] }),
    piece('p2', { cibles: [cible(null)] }),
    piece('p3', { pieceExigeeId: 'rccm' }),
  ];
  const cochees = piecesCochees(exigees, pieces);
  expect(cochees.map(({ id, fournie, piecesIds }) => [id, fournie, piecesIds])).toEqual([
    ['rccm', true, ['p1', 'p3']],
    ['nif', true, ['p1']],
    ['statuts', false, []],
  ]);
});

test.each([
  ['bien_garantie', false],
  ['titre_garantie', true],
] as const)('shown for her guarantees, a "%s" is a title: %s', (nature, fournie) => {
  const titres = SOCLE_EMBARQUE.pieces_justificatives.filter(({ id }) => id === 'titres_garanties');
  // Both kinds target the same question, which would normally tick the document. The photo of the
  // pledged thing is refused only by the exception for titles.
  const montree = piece('p', { nature, cibles: [cible('q_garanties', 'garanties')] });
  expect(piecesCochees(titres, [montree])).toMatchObject([{ fournie }]);
});

test.each([
  ['boutique_alimentation', ['cahier_ventes', 'photo_boutique', 'proforma_materiel']],
  ['cyber_mobile_money', ['releves_mobile_money', 'photo_local', 'proforma_materiel']],
  ['moto_taxi', ['cahier_versements', 'photo_moto', 'proforma_moto']],
  [
    'atelier_couture',
    ['bon_commande_ecole', 'cahier_commandes', 'photo_atelier', 'proforma_materiel'],
  ],
])('%s: what she shows is what her trade asks for, and nothing else', (metier, fournies) => {
  const { pieces_justificatives = [] } = MODELES.find(({ id }) => id === metier) ?? {};
  // The same six pieces are shown to each trade, so only the trade's own list changes the outcome.
  // The first four tick papers through their kind, since the base ids they name differ from the
  // expected trade ids. `p5` ticks `photo_moto` because its target has a variable of that name,
  // and `p6` ticks nothing.
  const montrees = [
    piece('p1', { nature: 'cahier_caisse', pieceExigeeId: 'comptes_annee_passee' }),
    piece('p2', { nature: 'lieu' }),
    piece('p3', { nature: 'devis', pieceExigeeId: 'proforma' }),
    piece('p4', { nature: 'contrat_client', pieceExigeeId: 'contrats_clients' }),
    piece('p5', { cibles: [cible('q_photo_moto', 'photo_moto')] }),
    piece('p6', { nature: 'document_entreprise' }),
  ];
  const cochees = piecesCochees(pieces_justificatives, montrees).filter(({ fournie }) => fournie);
  expect(cochees.map(({ id }) => id).sort()).toEqual([...fournies].sort());
});

test('a figure is backed when the user gave it, estimated when the trade did', () => {
  // `p1` targets `dite` twice yet must be listed once for it. `dite` also has a value, which shows
  // that confirmation wins over the estimate; `typique` has only a value, and `muette` neither.
  const pieces = [
    piece('p1', { cibles: [cible('q', 'dite', 'typique'), cible('r', 'dite')] }),
    piece('p2', { cibles: [cible('q', 'dite', 'muette')] }),
  ];
  const resultat = justifications(
    pieces,
    (variable) => variable === 'dite',
    (variable) => variable !== 'muette',
  );
  expect([...resultat]).toEqual([
    ['dite', { niveau: 'justifie', pieces: ['p1', 'p2'] }],
    ['typique', { niveau: 'estime', pieces: ['p1'] }],
    ['muette', { niveau: 'a_raconter', pieces: ['p2'] }],
  ]);
});

test.each([
  [0, 0, ''],
  [1, 0, 'justifié par 1 photo'],
  [0, 2, 'justifié par 2 PDF'],
  [3, 1, 'justifié par 3 photos et 1 PDF'],
])('%i photos and %i PDF: "%s"', (photos, pdf, phrase) => {
  expect(
    phraseJustifiePar([
      ...Array<Piece>(photos).fill(piece('p')),
      ...Array<Piece>(pdf).fill(piece('p', { format: 'application/pdf' })),
    ]),
  ).toBe(phrase);
});

describe('proposals', () => {
  // Keeps only the theme names, in order; the optional arguments are the pieces shown, then the
  // themes dismissed.
  const themes = (
    variables: readonly string[],
    ...reste: [(readonly Piece[])?, ('ventes' | 'besoin')[]?]
  ) => proposerPieces(variables, reste[0] ?? [], reste[1]).map(({ theme }) => theme);

  test('what was just told calls for its documents, in the order of the themes', () => {
    // `statut_local` is told first but comes second, and `autre` triggers nothing.
    expect(themes(['statut_local', 'ventes_jour', 'autre'])).toEqual(['ventes', 'activite']);
    expect(proposerPieces(['recette_jour', 'x', 'ventes_jour'], [])[0]).toMatchObject({
      titre: 'Tu peux montrer ? 📷',
      variables: ['recette_jour', 'ventes_jour'],
    });
  });

  // The second piece has the kind "autre", so only its target can silence the theme, through a
  // figure other than the one told.
  test.each<[string, Piece]>([
    ['of the right kind', piece('p', { nature: 'cahier_caisse' })],
    [
      'that backs another figure of the theme',
      piece('p', { cibles: [cible(null, 'ca_mensuel_usd')] }),
    ],
  ])('a document %s silences the theme', (_cas, montree) => {
    expect(themes(['ventes_jour'], [montree])).toEqual([]);
  });

  test('a dismissed theme stays away', () => {
    // Both themes are triggered, which shows that a dismissal removes its own theme and leaves the
    // next one.
    expect(themes(['ventes_jour', 'montant_sollicite_usd'], [], ['ventes'])).toEqual(['besoin']);
  });
});
