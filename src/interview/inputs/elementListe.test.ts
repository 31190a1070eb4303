/*
 * Checks the helpers behind a list question: titles, row texts, the clean-up of stored values,
 * bounds, and the reading of typed text. Most cases share `biens`, a list whose items have a
 * choice, a text, an amount and a photo, and they override its bounds by spreading it, which
 * leaves the shared object unchanged.
 */
import { fr } from '../../data/schema';
import type { QuestionSocle } from '../../data/schema-socle';
import { question } from '../../../testing/modeleEssai';
import { questionSocle } from '../../../testing/socleEssai';
import type { ElementListe } from '../answers/valeurReponse';
import {
  bornesListe,
  elementsDe,
  montantElement,
  rangAOuvrir,
  titreAjout,
  titreElement,
  titreFeuille,
  valeurDeTape,
} from './elementListe';

/**
 * Everything but the photo is required, so an item without a photo can still count as complete.
 */
const champ = (variable: string, type: QuestionSocle['type'], reste = {}) => ({
  ...question(variable, type, reste),
  variable,
  obligatoire: variable !== 'photo',
});
/**
 * 'moto' is the one option with a label; another stored choice is shown by its raw value, as
 * 'tricycle' is below.
 */
const biens = questionSocle('biens', 'liste', {
  element: [
    champ('genre', 'choix_unique', { options: [{ valeur: 'moto', libelle: fr('Une moto') }] }),
    champ('marque', 'texte'),
    champ('valeur', 'montant'),
    champ('photo', 'photo'),
  ],
});

// Gender is looked up on the trimmed, lower-case name, while the title keeps the name as given:
// 'Garantie ' is found as feminine and keeps its capital and its space.
test.each([
  ['crédit', 'Ajouter un crédit', 'Ajouter un autre crédit', 'Modifier ce crédit'],
  ['associé', 'Ajouter un associé', 'Ajouter un autre associé', 'Modifier ce associé'],
  ['Garantie ', 'Ajouter une Garantie ', 'Ajouter une autre Garantie ', 'Modifier cette Garantie '],
  ['dépense', 'Ajouter une dépense', 'Ajouter une autre dépense', 'Modifier cette dépense'],
])('the titles around "%s"', (nom, ...titres) => {
  const lus = [titreAjout(nom, false), titreAjout(nom, true), titreFeuille(nom, true)];
  expect(lus).toEqual(titres);
  expect(titreFeuille(nom, false)).toBe(titres[0]);
});

// An amount of 12.5 reads as whole dollars, whereas 0.15 and 4.2857… keep two decimals. An empty
// string is no number, so it gives null and not a zero; a photo adds nothing to the title.
test.each([
  [{ genre: 'moto', marque: 'TVS', valeur: 1500 }, 'Une moto · TVS', '1 500 $'],
  [{ genre: 'tricycle', valeur: 12.5 }, 'tricycle', '13 $'],
  [{ marque: 'pain', valeur: 0.15 }, 'pain', '0,15 $'],
  [{ marque: 'sac', valeur: 12_000 / 2800 }, 'sac', '4,29 $'],
  [{ valeur: '', photo: 'piece:1' }, '…', null],
])('the row of %j', (element, titre, montant) => {
  expect(titreElement(biens, element, 'fr')).toBe(titre);
  expect(montantElement(biens, element)).toBe(montant);
});

// The text, the null and the nested array are dropped as items; inside the remaining record, the
// null and the empty array are dropped as fields.
test('of a stored list, the records stay, with what a field may hold', () => {
  const stockee = [{ marque: 'TVS', valeur: null, photo: [] }, 'TVS', null, [{}]];
  expect(elementsDe(stockee)).toEqual([{ marque: 'TVS' }]);
  expect(elementsDe('(passée)')).toEqual([]);
});

// An explicit minimum wins over `obligatoire`, which otherwise stands for 1 or 0. In the last case
// the minimum is already met, yet row 1 opens because its item is incomplete.
test.each<[Partial<QuestionSocle>, ElementListe[], number | null]>([
  // The question's bounds, its items, and the row whose sheet opens.
  [{ min_elements: 1 }, [], 0],
  [{ min_elements: 0 }, [], null],
  [{ obligatoire: true }, [], 0],
  [{ obligatoire: false }, [], null],
  // Told in a story, without its value.
  [{ min_elements: 1 }, [{ genre: 'moto', marque: 'TVS', valeur: 900 }, { genre: 'moto' }], 1],
])('with %j and %j, the question opens on %j', (reste, elements, rang) => {
  expect(rangAOuvrir({ ...biens, ...reste }, elements)).toBe(rang);
});

test('without a limit of its own a list takes twenty items', () => {
  expect(bornesListe(biens).max).toBe(20);
  expect(bornesListe({ ...biens, max_elements: 3 }).max).toBe(3);
});

// An unreadable figure falls back to the earlier value, or to '' when there was none, but a blank
// box clears it. Text keeps its outer spaces.
test.each([
  ['nombre', '12,5', 0, 12.5],
  ['nombre', '12,5x', 12.5, 12.5],
  ['nombre', 'x', undefined, ''],
  ['nombre', ' ', 12.5, ''],
  ['texte', ' TVS ', 'TVS', ' TVS '],
] as const)('a %s field in which she types "%s" over %j', (type, tape, avant, valeur) => {
  expect(valeurDeTape(type, tape, avant)).toBe(valeur);
});
