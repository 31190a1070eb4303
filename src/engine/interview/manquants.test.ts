/*
 * Checks which facts are still to be told, for a small trade interview and a small programme that
 * share the fact "age". etat works out the programme's questions and the test of confirmation from
 * the answers. manquants adds the trade's own environment, computed apart, and flattens each
 * result to "variable: label" so that one comparison covers order, name and wording.
 */
import { fr } from '../../data/schema';
import { calculer } from '../formulas/calculer';
import { confirmeePar } from './confirmation';
import { manquantsDuPlan } from './manquants';
import { modeleEssai, question } from '../../../testing/modeleEssai';
import type { Niveau } from './niveaux';
import { etatProgramme } from './programme';
import { PASSEE, type Reponses } from '../formulas/reponses';
import {
  moduleEssai,
  programmeEssai,
  questionSocle,
  rattrapage,
  recit,
} from '../../../testing/socleEssai';

const PARAMS = { taux_usd_cdf: 2800, ville: 'Goma', date_jour: '2026-03-05' };

const modele = modeleEssai({
  entretien: [
    question('loue', 'oui_non'),
    question('loyer', 'montant', {
      condition: 'loue',
      texte: fr('Le loyer est de {{defaut}} à {{ville}} ?'),
    }),
    question('four', 'montant', {
      condition: 'loue',
      texte: fr("Un four coûte environ {{defaut}} à {{ville}}. C'est ton prix ?"),
    }),
    question('salaire', 'montant', {
      condition: 'loue',
      texte: fr("On paie environ {{defaut}} par mois. C'est ça ?"),
    }),
    question('photo', 'photo'),
    question('age', 'nombre', { texte: fr('Quel âge as-tu ?') }),
    question('avance', 'texte', { niveau: 3 }),
  ],
});

/**
 * "ville_natale" can be told in the story but no question catches it up, so it is never listed as
 * missing.
 */
const programme = programmeEssai({
  modules: [
    moduleEssai('a', [
      recit('a', ['age', 'stock', 'ville_natale', 'nif']),
      rattrapage('age', 'nombre'),
      rattrapage('stock'),
      rattrapage('nif'),
      questionSocle('libre', 'texte', { texte: fr('Et {{age}} ?') }),
      questionSocle('image', 'photo'),
    ]),
    moduleEssai('jamais', [questionSocle('dette', 'montant', { valeur_si_ecartee: 0 })], {
      condition: 'faux',
    }),
  ],
});

function etat(reponses: Reponses) {
  const { env, questions } = etatProgramme(modele, programme, reponses, PARAMS);
  return { questions, confirmee: confirmeePar(reponses, programme, modele, env) };
}

function manquants(reponses: Reponses, niveau: Niveau = 1): readonly string[] {
  const { questions, confirmee } = etat(reponses);
  const env = calculer(modele, reponses, PARAMS).env;
  return manquantsDuPlan(modele, questions, reponses, niveau, confirmee, 'fr', env).map(
    ({ variable, libelle }) => `${variable}: ${libelle}`,
  );
}

// "age" is asked on both sides. The trade's questions are walked first and the first label is
// kept, hence "Quel âge as-tu ?".
test('each untold fact once, the trade’s first, under the name that a story gives it', () => {
  expect(manquants({})).toEqual([
    'loue: loue ?',
    'age: Quel âge as-tu ?',
    'stock: stock',
    'nif: nif',
    'libre: Et … ?',
  ]);
});

// For "four", the pattern keeps what precedes the first sentence's full stop, drops " à {{ville}}"
// and the closing question, then blanks {{defaut}}. "salaire" shows that the town is optional.
test('a price that is proposed reads as a blank to fill', () => {
  const lus = manquants({ q_loue: true });
  expect(lus).toContain('four: Un four coûte environ …');
  expect(lus).toContain('salaire: On paie environ … par mois');
});

test('a question that does not apply is no fact to tell', () => {
  // No second sentence follows here, so the text is kept whole and both placeholders become
  // blanks.
  expect(manquants({ q_loue: true })).toContain('loyer: Le loyer est de … à … ?');
  expect(manquants({ q_loue: false }).join()).not.toContain('loyer');
  expect(manquants({}, 3)).toContain('avance: avance ?');
});

test('told in a story, answered or skipped: no longer to tell', () => {
  // One answer for each of the five facts of the first test. The false for "loue" also rules out
  // the three prices that depend on it.
  const dit = { q_loue: false, q_age: PASSEE, 'x:stock': 'farine', q_nif: 'A1', q_libre: 'rien' };
  expect(manquants(dit)).toEqual([]);
});

test('confirmed is not "has a value"', () => {
  const { confirmee } = etat({ q_loue: false, 'x:stock': [], 'x:nif': '' });
  // A condition that is false settles what its question would have told.
  const table = { loue: true, stock: true, dette: true, nif: false, age: false, ville: false };
  // An empty list settles "stock" while an empty text does not settle "nif". "ville" has a value
  // in PARAMS, yet nobody confirmed it.
  expect(Object.keys(table).map(confirmee)).toEqual(Object.values(table));
});
