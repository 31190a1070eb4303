/*
 * Checks how a fact drawn from a story is written out, opened for correction, read back from what
 * is typed, and kept or refused. The fields are built by hand at the top, and the tests pass them
 * with plain values to the functions and compare what comes back. One test reads the embedded
 * questionnaire instead, so a change to that content can break it.
 */
import { fr, type Valeur } from '../../data/schema';
import type { TypeChamp } from '../../data/schema-socle';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { questionSocle } from '../../../testing/socleEssai';
import {
  avisFait,
  champsDits,
  corriger,
  ecrireFait,
  peutEtreUnePerte,
  reponsesDe,
  tapeDe,
  type Champ,
} from './faitsCompris';

/**
 * The label repeats the variable in French; `reste` is spread last, so it can replace any default.
 */
function champ(variable: string, type: TypeChamp, reste: Partial<Champ> = {}): Champ {
  return { variable, type, libelle: fr(variable), description: '', ...reste };
}

const options = [0.12, 0.24].map((valeur) => ({ valeur, libelle: fr(`${valeur}`) }));
/**
 * 0.07 matches neither option and still reads "7 %": a share is turned into per cent before the
 * options are looked at.
 */
const taux = champ('taux', 'nombre', {
  rattrapage: questionSocle('taux', 'choix_unique', { options }),
});
/**
 * The unit "année" is what makes avisFait look at the bounds, and both bounds are themselves
 * accepted.
 */
const annee = champ('annee', 'nombre', {
  rattrapage: questionSocle('annee', 'nombre', { unite: 'année', min: 1920, max: 2015 }),
});
/**
 * 0 takes the label of its option; 10 has none, so it is written as a quantity with the question's
 * unit.
 */
const delai = champ('delai', 'nombre', {
  rattrapage: questionSocle('delai_jours', 'choix_unique', {
    options: [0, 15].map((valeur) => ({
      valeur,
      libelle: fr(valeur ? 'Plus tard' : 'Tout de suite'),
    })),
  }),
});
const montant = champ('montant', 'montant');
const nombre = champ('nombre', 'nombre');
const noms = champ('noms', 'liste_texte');
/**
 * The option values are the indexes 0 and 1. A stored "0" still finds its label, and "Pâques",
 * which has none, stays as it is.
 */
const mois = champ('mois', 'liste_texte', {
  rattrapage: questionSocle('mois', 'choix_multiple', {
    options: ['Janvier', 'Février'].map((nom, valeur) => ({ valeur, libelle: fr(nom) })),
  }),
});
/**
 * Each item becomes one bulleted line in the order of these elements; a field that the item lacks
 * leaves no separator behind.
 */
const biens = champ('biens', 'liste', {
  elements: [
    {
      variable: 'sorte',
      type: 'choix_unique',
      description: '',
      options: [{ valeur: 'vehicule', libelle: fr('Un véhicule') }],
    },
    { variable: 'nom', type: 'texte', description: '' },
    { variable: 'valeur_usd', type: 'montant', description: '' },
    { variable: 'date_fin', type: 'date', description: '' },
  ],
});

test.each<[Champ, Valeur, string]>([
  [taux, 0.07, '7 %'],
  [annee, 1988, '1988'],
  // 12 000 FC.
  [montant, 12_000 / 2800, '4,29 $'],
  [montant, 0.15, '0,15 $'],
  [nombre, 2.25, '2,25'],
  [delai, 0, 'Tout de suite'],
  [delai, 10, '10 jours'],
  [champ('oui', 'oui_non'), false, 'Non'],
  [noms, ['Awa', 'Béa'], 'Awa, Béa'],
  [mois, ['0', 1, 'Pâques'], 'Janvier, Février, Pâques'],
  [
    biens,
    [
      { sorte: 'vehicule', nom: 'Moto', valeur_usd: 1500 },
      { nom: 'Congélateur', date_fin: '2027-12-01' },
      'un four',
    ],
    '• Un véhicule · Moto · 1 500 $\n• Congélateur · 1er décembre 2027\n• un four',
  ],
])('%j told as %j', (dit, valeur, attendu) => {
  expect(ecrireFait(dit, valeur, 'fr')).toBe(attendu);
});

// Each row goes both ways: the text that a correction opens with, then another text read back. A
// share typed as "18,5" is divided by 100, an empty or unreadable figure gives null, and blank
// parts between commas are dropped.
test.each<[Champ, Valeur, string, string, Valeur]>([
  [taux, 0.24, '24', '18,5', 0.185],
  [nombre, 1500, '1500', '1 500,5', 1500.5],
  [nombre, 1500, '1500', '', null],
  [nombre, 3, '3', 'trois', null],
  [noms, ['Awa', 'Béa'], 'Awa, Béa', 'Awa, , Béa ,Chantal', ['Awa', 'Béa', 'Chantal']],
  [mois, [0], 'Janvier', 'Février, mars', ['Février', 'mars']],
  [champ('nom', 'texte'), 'Le pain', 'Le pain', ' Le bon pain ', 'Le bon pain'],
])('%j, %j opens on "%s"; "%s" corrects it to %j', (dit, valeur, ouvert, tape, corrige) => {
  expect([tapeDe(dit, valeur, 'fr'), corriger(dit, tape)]).toEqual([ouvert, corrige]);
});

// Every extracted field is joined to its catch-up question by id. An amount whose question sets no
// minimum would enter this list.
test('of all that a story tells, only what is left of a year may be a loss', () => {
  const questions = SOCLE_EMBARQUE.modules.flatMap((module) => module.questions);
  const champs = questions.flatMap(({ extraction = [], rattrapage = {} }) =>
    extraction.map((dit) => ({
      ...dit,
      rattrapage: questions.find(({ id }) => id === rattrapage[dit.variable]),
    })),
  );
  expect(champs.filter(peutEtreUnePerte).map(({ variable }) => variable)).toEqual([
    'benefice_annee_passee_usd',
  ]);
});

// Zero is a real answer and stays. The text given for an amount, the empty list, the year 91 and
// the absent list of goods drop out, and "autre" belongs to no field.
test('what the plan cannot use was not told, and is not kept', () => {
  const champs = [montant, nombre, noms, biens, annee];
  const valeurs = { montant: 'beaucoup', nombre: 0, noms: [], annee: 91, autre: 1 };
  expect(champsDits(champs, valeurs)).toEqual([nombre]);
  expect(reponsesDe(champs, valeurs)).toEqual({ 'x:nombre': 0 });
});

test('a year out of bounds is not kept, and is said', () => {
  const avis = 'Écris l’année en entier, de 1920 à 2015.';
  expect(['91', '1991', '2020'].map((tape) => avisFait(annee, corriger(annee, tape)))).toEqual([
    avis,
    undefined,
    avis,
  ]);
  // Without a catch-up question there are no bounds, so 91 passes here.
  expect(avisFait(nombre, 91)).toBeUndefined();
});
