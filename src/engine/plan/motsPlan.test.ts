/*
 * Checks the wording and the marks that go with it by comparing whole French strings, so a changed
 * comma, apostrophe or space fails a case. Loans and valuations are not written by hand: they come
 * from the finance functions, and a case therefore also fails when those resolve a rate, a
 * duration or a debt differently. Most tables pair one input with the exact sentence and the mark
 * expected beside it. Where a table calls the module in its own rows, the calls run while the
 * tests are being collected, before any test body.
 */
import * as mots from './motsPlan';
import { resoudreConditionsPret } from '../finances/pret';
import { assemblerValorisation } from '../finances/valorisation';
import { valoriserDcf } from '../finances/dcf';

/**
 * Gives only a ceiling for the duration; the cases below expect those 24 months to stand as the
 * loan's duration.
 */
const OFFRE = { taux_annuel: 0.185, duree_mois: { max: 24 } };

// A said rate of 0 still counts as said: the second case names only the duration as coming from
// the offer. The last case has an offer too, but both facts were said, so nothing is left to mark
// or to explain.
test.each([
  {
    cas: 'all from the offer',
    demande: { montant: 1000, offre: OFFRE },
    marque: 'hypothese',
    phrase:
      'Hypothèse : conditions de l’offre (taux de 18,5 % par an et durée de 24 mois), à confirmer.',
  },
  {
    cas: 'the duration alone from the offer',
    demande: { montant: 1000, tauxDit: 0, offre: OFFRE },
    marque: 'hypothese',
    phrase: 'Hypothèse : conditions de l’offre (durée de 24 mois), à confirmer.',
  },
  {
    cas: 'one fact missing',
    demande: { montant: 1000, dureeDite: 12 },
    marque: 'araconter',
    phrase: 'À raconter : le taux du prêt.',
  },
  {
    cas: 'all missing',
    demande: {},
    marque: 'araconter',
    phrase: 'À raconter : le montant du prêt, le taux du prêt et la durée du prêt.',
  },
  {
    cas: 'all said',
    demande: { montant: 1000, tauxDit: 0.1, dureeDite: 12, offre: OFFRE },
    marque: null,
    phrase: null,
  },
])('a loan with $cas', ({ demande, marque, phrase }) => {
  // One resolved loan feeds both functions, which keeps the mark and the sentence in agreement for
  // each case.
  const pret = resoudreConditionsPret(demande);
  expect(mots.marquePret(pret)).toBe(marque);
  expect(mots.phrasePret(pret)).toBe(phrase);
});

test('a plan without a loan says nothing of one', () => {
  // The status is forced over a resolved empty request, and the list of missing facts is emptied
  // with it. That empty list is what sends the last expectation to the fixed sentence instead of
  // an enumeration.
  const sansPret = { ...resoudreConditionsPret({}), manquants: [], statut: 'sans_pret' as const };
  expect(mots.marquePret(sansPret)).toBeNull();
  expect(mots.phrasePret(sansPret)).toBeNull();
  expect(mots.phrasePretARaconter(sansPret)).toBe('À raconter : taux et durée du prêt.');
});

// Zero and null must stay apart: a confirmed rate of 0 reads "taux de 0 %", while null reads as
// still to be told. The null returns also show that the status decides first, since the same null
// gives three different texts.
test.each([
  [mots.texteTri('unique', 0.1307), '13 %', null],
  [mots.texteTri('unique', -0.05), '-5 %', null],
  [mots.texteTri('unique', null), 'à raconter', 'araconter'],
  [mots.texteTri('multiples', null), 'TRI non significatif (plusieurs taux possibles)', null],
  [mots.texteTri('sans_sens', null), 'TRI sans objet', null],
  [mots.texteTauxVan(null, null), 'taux d’actualisation à raconter', 'araconter'],
  [
    mots.texteTauxVan(0.15, 'hypothese'),
    'taux de 15 % : taux d’actualisation proposé, à confirmer',
    'hypothese',
  ],
  [mots.texteTauxVan(0, 'confirme'), 'taux de 0 %, confirmé', 'confirme'],
])('%j', (ecrit, texte, marque) => {
  // Compares text and mark together, so a right sentence with the wrong mark still fails.
  expect(ecrit).toEqual({ texte, marque });
});

describe('phrasesHypotheses', () => {
  const dcf = valoriserDcf({
    flux: [100],
    taux: 0.15,
    croissanceTerminale: 0.03,
    detteNette: 1200,
  });
  // Leaves the net debt out; the second case below relies on this to get the debt marked as still
  // to be told.
  const sansDette = valoriserDcf({ flux: [100], taux: 0.15, croissanceTerminale: 0.03 });

  // The statuses given one by one win over the boolean: the first case passes false and still
  // expects two confirmed marks. Without them the boolean sets the rate and the growth, but not
  // the debt. With no DCF the labels stand alone, without a colon or a value.
  test.each([
    {
      cas: 'each with its own status',
      valorisation: assemblerValorisation(dcf, [], false, {
        taux: 'confirme',
        croissanceTerminale: 'hypothese',
        detteNette: 'confirme',
      }),
      attendu: [
        ['Taux d’actualisation : 15 %', 'confirme'],
        ['Croissance à long terme : 3 %', 'hypothese'],
        ['Dettes de l’entreprise (dette nette) : 1 200 $', 'confirme'],
      ],
    },
    {
      cas: 'no status given',
      valorisation: assemblerValorisation(sansDette, [], true),
      attendu: [
        ['Taux d’actualisation : 15 %', 'confirme'],
        ['Croissance à long terme : 3 %', 'confirme'],
        ['Dettes de l’entreprise (dette nette)', 'araconter'],
      ],
    },
    {
      cas: 'no DCF',
      valorisation: assemblerValorisation(null, [], false),
      attendu: [
        ['Taux d’actualisation', 'hypothese'],
        ['Croissance à long terme', 'hypothese'],
        ['Dettes de l’entreprise (dette nette)', 'confirme'],
      ],
    },
  ])('$cas', ({ valorisation, attendu }) => {
    const phrases = mots.phrasesHypotheses(valorisation);
    // Keeps the pairs in order, because callers receive the rate, the growth and the debt by
    // position.
    expect(phrases.map(({ texte, marque }) => [texte, marque])).toEqual(attendu);
  });
});

// An unknown code gives back the message it came with; a known one ignores that message.
test.each([
  [
    mots.phraseVerdictOffre('supportable'),
    'Si les conditions de l’offre s’appliquent : l’échéance tient dans ce que le budget peut porter.',
  ],
  [
    mots.phraseVerdictOffre('non_supportable'),
    'Si les conditions de l’offre s’appliquent : l’échéance dépasse ce que le budget peut porter.',
  ],
  [mots.phraseVerdictOffre(null), null],
  [mots.phraseAvertissement('autre', 'Message'), 'Message'],
  [
    mots.phraseAvertissement('dette_nette_a_raconter', 'Message'),
    'Les dettes de l’entreprise sont à raconter : on donne la valeur de l’entreprise, pas celle des parts.',
  ],
  [mots.mentionImportee('application/pdf'), 'document importé : date et lieu non garantis'],
  [mots.mentionImportee('image/jpeg'), 'image importée : date et lieu non garantis'],
])('%s', (ecrit, attendu) => {
  expect(ecrit).toBe(attendu);
});
