/*
 * These tests check which sections a plan holds and in what order, as the level's list, the trade
 * and an offer combine. A small frozen base stands under all of them, and `cles` reduces each
 * result to readable labels.
 */
import type { Offre } from '../../data/schema-offre';
import type { EntreePlan, SectionSocle } from '../../data/schema-socle';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { geler } from '../formulas/geler';
import { modeleEssai } from '../../../testing/modeleEssai';
import { offreEssai } from '../../../testing/offreEssai';
import { sectionsDuPlan } from './sections';

const section = (cle: string, titre = cle): SectionSocle => ({
  cle,
  titre,
  gabarit: '',
  consignes_ia: '',
});
const entrees = (source: EntreePlan['source'], ...cles: string[]) =>
  cles.map((cle) => ({ cle, source }));

/**
 * "sans_texte" and "nulle_part" are listed but have no section behind them. "resume" exists both
 * in the trade and in the base, to show that the two are kept apart.
 */
const socle = geler({
  ...SOCLE_EMBARQUE,
  sections_zr: ['promoteur', 'garanties', 'impact', 'resume'].map((cle) => section(cle)),
  plans_niveau: {
    ...SOCLE_EMBARQUE.plans_niveau,
    '1': [
      ...entrees('socle', 'promoteur', 'sans_texte'),
      ...entrees('metier', 'resume', 'nulle_part'),
      ...entrees('socle', 'garanties', 'impact'),
    ],
  },
});

/**
 * A trade's section shows its key behind a prefix; the others show their title, which tells an
 * offer's version from the base's.
 */
const cles = (offre?: Partial<Offre>) =>
  sectionsDuPlan(socle, modeleEssai({}), 1, offre && geler(offreEssai('o1', offre))).map(
    ({ entree, titre }) => (entree.source === 'metier' ? `métier ${entree.cle}` : titre),
  );

test('the level’s list, without the sections that nobody wrote', () => {
  expect(cles()).toEqual(['promoteur', 'métier resume', 'garanties', 'impact']);
  expect(cles({ rubriques: [] })).toEqual(cles());
  // A level without a list gives an empty plan, not an error.
  const sansListe = { ...socle, plans_niveau: {} as typeof socle.plans_niveau };
  expect(sectionsDuPlan(sansListe, modeleEssai({}), 2)).toEqual([]);
});

// The base's entries hold places 1, 2, 5 and 6 of the list. Sorted by the offer they fill these as
// impact, garanties, promoteur, sans_texte, with the unlisted two in their former order.
test('an offer orders the places of the base’s sections, and the trade’s keep theirs', () => {
  // "sans_texte" comes after those listed, though it is left out in the end.
  expect(cles({ rubriques: ['impact', 'resume', 'garanties'] })).toEqual([
    'impact',
    'garanties',
    'métier resume',
    'promoteur',
  ]);
});

test('an offer’s own section wins over the base’s; a new one comes last', () => {
  // "garanties" takes the offer's text but keeps its place; the other two are appended in the
  // offer's order.
  const sections_supplementaires = [
    section('climat', 'Le climat'),
    section('garanties', 'Nos garanties'),
    // The plan holds the trade's section of this key, which is another one.
    section('resume', 'Notre résumé'),
  ];
  expect(cles({ sections_supplementaires })).toEqual([
    'promoteur',
    'métier resume',
    'Nos garanties',
    'impact',
    'Le climat',
    'Notre résumé',
  ]);
});
