/** Every formula reads, names what is known by then, and computes whatever the user answers. */
import type { Modele, OptionReponse, QuestionEntretien, Valeur } from '../../src/data/schema';
import { calculer } from '../../src/engine/formulas/calculer';
import { ErreurFormule } from '../../src/engine/formulas/analyseur';
import { evaluer, variablesDe } from '../../src/engine/formulas/formule';
import type { Reponses } from '../../src/engine/formulas/reponses';
import { CODE, doublons, lignesDe, NOMS_FIXES, questionDe, type Regle } from './regle';

interface Formule {
  /**
   * Where the formula stands, as printed at the head of a fault.
   */
  readonly lieu: string;
  readonly texte: string;
  /** What the formula may name. */
  readonly connues: ReadonlySet<string>;
}

/** A condition reads the questions put before; the amount asked is the one figure it may test. */
function conditionsDe({ entretien }: Modele): readonly Formule[] {
  return entretien.flatMap(({ id, condition }, i) => {
    // A question's own variable is left out, as are those of later questions. So
    // q_duree_remboursement may test montant_demande_usd, which is allowed everywhere, but not its
    // own answer. The empty list drops a question that has no variable.
    const avant = entretien.slice(0, i).flatMap(({ variable }) => variable ?? []);
    const connues = new Set([...avant, 'montant_demande_usd']);
    return condition ? [{ lieu: `${id} › condition`, texte: condition, connues }] : [];
  });
}

/** Known before the first formula runs. */
function nomsDeDepart(modele: Modele): readonly string[] {
  return [
    ...NOMS_FIXES,
    ...lignesDe(modele).map(({ id }) => id),
    ...modele.entretien.flatMap(({ variable }) => variable ?? []),
  ];
}

/**
 * All the names of the template, whatever the moment at which they become known; the sections of
 * the plan are checked against them too.
 */
export function variablesConnues(modele: Modele): ReadonlySet<string> {
  return new Set([...nomsDeDepart(modele), ...modele.variables_calculees.map(({ id }) => id)]);
}

/**
 * Gathers the three kinds of formula, each with the names it may use. A calculated variable sees
 * the starting names and the variables listed before it, so moving one up the list can break it; a
 * coherence rule sees everything.
 */
function formulesDe(modele: Modele): readonly Formule[] {
  const depart = nomsDeDepart(modele);
  const calculees = modele.variables_calculees;
  const toutes = variablesConnues(modele);
  return [
    ...conditionsDe(modele),
    ...calculees.map(({ id, formule }, i) => ({
      lieu: `${id} › formule`,
      texte: formule,
      connues: new Set([...depart, ...calculees.slice(0, i).map((avant) => avant.id)]),
    })),
    ...modele.regles_coherence.map(({ id, alerte_si }) => ({
      lieu: `${id} › alerte_si`,
      texte: alerte_si,
      connues: toutes,
    })),
  ];
}

const lecture: Regle = function* (modele) {
  const toutes = variablesConnues(modele);
  for (const { lieu, texte, connues } of formulesDe(modele)) {
    // A formula that cannot be read gives its error as a fault, and the remaining ones are still
    // checked.
    try {
      for (const nom of variablesDe(texte)) {
        if (connues.has(nom)) continue;
        // Tells a variable used too early, which reordering can solve, from a name that exists
        // nowhere.
        yield `${lieu} : "${nom}" ${toutes.has(nom) ? 'is not known there yet' : 'names nothing'}`;
      }
    } catch (erreur) {
      yield `${lieu} : ${(erreur as Error).message}`;
    }
  }
};

/** A misspelt option value is no error of the language: the comparison would just never hold. */
const valeursComparees: Regle = function* (modele) {
  // Covers x == 'a', x != 'a' and contient(x, 'a'), with the variable first and the value in
  // single quotes. matchAll throws on a pattern without the g flag.
  const comparaisons = [/(\w+)\s*[=!]=\s*'([^']*)'/g, /contient\(\s*(\w+)\s*,\s*'([^']*)'\s*\)/g];
  for (const { lieu, texte } of formulesDe(modele)) {
    for (const [, variable = '', valeur] of comparaisons.flatMap((c) => [...texte.matchAll(c)])) {
      const options = questionDe(modele, variable)?.options;
      // A variable that comes from no question, or from one without options, has no list to
      // compare with and is passed over.
      if (options && !options.some((option) => option.valeur === valeur)) {
        yield `${lieu} : '${valeur}' is no option of ${variable}`;
      }
    }
  }
};

const noms: Regle = function* (modele) {
  const ids = modele.variables_calculees.map(({ id }) => id);
  yield* doublons('variables_calculees', ids);
  const depart = new Set(nomsDeDepart(modele));
  for (const id of ids) {
    if (!CODE.test(id)) yield `${id} : no lower snake case name`;
    // A calculated variable may not take over a name that already has a value before the formulas
    // run.
    if (depart.has(id)) yield `${id} : already the name of an answer, a line or a parameter`;
  }
};

/**
 * A fixed date and rate make the trials give the same result on whatever day they run.
 */
const PARAMS = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-10-15' };

/** No answer at all, then every answer that one question allows, one at a time. */
function* essais({ entretien }: Modele): Iterable<readonly [nom: string, reponses: Reponses]> {
  yield ['no answer', {}];
  for (const question of entretien) {
    for (const reponse of reponsesPossibles(question)) {
      // Answers are keyed by the question's id, not by its variable. Each trial gives one answer
      // and leaves the other questions unanswered, so combinations are not tried.
      yield [`${question.id} = ${JSON.stringify(reponse)}`, { [question.id]: reponse }];
    }
  }
}

/**
 * Options a and b of a multiple choice give [a], [b] and [a, b]. A figure is tried at its bounds
 * only, so q_apport, which has no max, is tried at 0 alone. A question with neither options nor
 * bounds gives no trial.
 */
function reponsesPossibles({ type, options, min, max }: QuestionEntretien): readonly Valeur[] {
  const valeurs = (options ?? []).map(({ valeur }: OptionReponse) => valeur);
  if (type === 'choix_multiple') return [...valeurs.map((valeur) => [valeur]), valeurs];
  if (type === 'oui_non') return [true, false];
  return [...valeurs, ...[min, max].filter((borne) => borne !== undefined)];
}

const calcul: Regle = function* (modele) {
  // A fault that comes back in trial after trial is reported once, with the first trial that shows
  // it: "(no answer)" means that it needs no particular answer.
  const dites = new Set<string>();
  for (const [essai, reponses] of essais(modele)) {
    for (const faute of fautesDeCalcul(modele, reponses)) {
      if (!dites.has(faute)) yield `${faute} (${essai})`;
      dites.add(faute);
    }
  }
};

function* fautesDeCalcul(modele: Modele, reponses: Reponses): Iterable<string> {
  const { env, erreurs } = calculer(modele, reponses, PARAMS);
  yield* erreurs;
  for (const { id } of modele.variables_calculees) {
    const valeur = env[id];
    // NaN and the infinities are numbers to typeof, hence the second test.
    if (typeof valeur === 'number' && !Number.isFinite(valeur)) yield `${id} : no finite number`;
  }
  if (!['micro', 'petite', 'pme'].includes(String(env.profil_taille))) {
    yield `profil_taille : "${String(env.profil_taille)}" is no size`;
  }
  // Evaluates all the formulas again on the finished environment, conditions and coherence rules
  // included.
  for (const { lieu, texte } of formulesDe(modele)) {
    try {
      evaluer(texte, env);
    } catch (erreur) {
      // Only an error of the formula language is a fault of the template; any other is thrown
      // again and stops the run.
      if (!(erreur instanceof ErreurFormule)) throw erreur;
      yield `${lieu} : ${erreur.message}`;
    }
  }
}

export const REGLES_FORMULES: readonly Regle[] = [noms, lecture, valeursComparees, calcul];
