/** The environment of a programme: the trade's figures, then what the base knows and computes. */
import type { Modele, Valeur, VariableCalculee } from '../data/schema';
import type { QuestionSocle } from '../data/schema-socle';
import { calculer } from './calculer';
import { estFiche } from './fiche';
import { ErreurFormule, evaluer, VariableInconnue, vrai } from './formule';
import { cleExtraction, estVide, questionsProgramme, type Programme } from './questionsProgramme';
import { estDite, type Environnement, type Params, type Reponses } from './reponses';

type EnvironnementEnCours = Record<string, Valeur>;

const PASSES_MAX = 10;

/**
 * Every variable of the base ends up in it, null at worst: only a name of nowhere is unknown.
 * A later step may replace what an earlier one gave.
 */
export function environnementProgramme(
  modele: Modele,
  programme: Programme,
  reponses: Reponses,
  params: Params,
): Environnement {
  const env: EnvironnementEnCours = { ...calculer(modele, reponses, params).env };
  for (const [nom, valeur] of Object.entries(programme.parametres)) {
    if (typeof valeur === 'number') env[nom] = valeur;
  }
  if (!Object.hasOwn(env, 'annee_courante')) {
    env.annee_courante = (dateDuJour(params) ?? new Date()).getUTCFullYear();
  }
  const questions = programme.modules.flatMap((module) => module.questions);
  for (const question of questions) prendreReponses(question, reponses, env);
  Object.assign(env, valeursEcartees(programme, env, reponses));
  for (const { extraction = [] } of questions) {
    for (const { variable } of extraction) {
      if (!Object.hasOwn(env, variable)) env[variable] = null;
    }
  }
  const { garanties_simples } = env;
  if (Array.isArray(garanties_simples) && garanties_simples.length > 0) {
    env.garanties = fusionnerGaranties(env.garanties, garanties_simples);
  }
  calculerVariables(programme.variables_calculees, env);
  return env;
}

/** Null when the date is missing or unreadable. */
export function dateDuJour({ date_jour }: Params): Date | null {
  const date = new Date(date_jour ?? '');
  return Number.isNaN(date.getTime()) ? null : date;
}

/** The user's own answer, else a story's fact, else what the environment held, else the default. */
function prendreReponses(
  question: QuestionSocle,
  reponses: Reponses,
  env: EnvironnementEnCours,
): void {
  for (const { variable } of question.extraction ?? []) {
    const extraite = reponses[cleExtraction(variable)];
    if (extraite !== undefined && !estVide(extraite)) env[variable] = extraite;
  }
  const { variable } = question;
  if (!variable) return;
  const reponse = reponses[question.id];
  if (reponse !== undefined && !estVide(reponse)) env[variable] = reponse;
  else if (estVide(env[variable])) {
    env[variable] = question.valeur_defaut ?? (question.type === 'liste' ? [] : null);
  }
}

/** The values that questions take because their own or their module's condition rules them out. */
export function valeursEcartees(
  programme: Pick<Programme, 'modules'>,
  env: Environnement,
  reponses: Reponses,
): Readonly<Record<string, Valeur>> {
  const valeurs: EnvironnementEnCours = {};
  for (const { module, question } of questionsProgramme(programme)) {
    const { variable, valeur_si_ecartee } = question;
    if (valeur_si_ecartee === undefined || !variable) continue;
    if (estDite(reponses[question.id]) || estDite(reponses[cleExtraction(variable)])) continue;
    // A condition that cannot be computed rules nothing out.
    const ecartee = [module.condition, question.condition].some(
      (condition) => condition && verite(condition, env) === false,
    );
    if (ecartee) valeurs[variable] = valeur_si_ecartee;
  }
  return valeurs;
}

/** A formula's truth, or null when it cannot be computed. */
export function verite(formule: string, env: Environnement): boolean | null {
  try {
    return vrai(evaluer(formule, env));
  } catch (erreur) {
    if (erreur instanceof ErreurFormule) return null;
    throw erreur;
  }
}

/** The goods told for a small credit count among the guarantees, each once. */
function fusionnerGaranties(
  garanties: Valeur | undefined,
  simples: readonly Valeur[],
): readonly Valeur[] {
  const completes: readonly Valeur[] = Array.isArray(garanties) ? garanties : [];
  const connues = new Set(completes.map(cleGarantie));
  return [...completes, ...simples.filter((garantie) => !connues.has(cleGarantie(garantie)))];
}

function cleGarantie(garantie: Valeur): string {
  if (!estFiche(garantie)) return JSON.stringify(garantie);
  const { type_garantie, description, valeur_usd } = garantie;
  return JSON.stringify([type_garantie, description, valeur_usd]);
}

/** Unlike a trade's variables, those that cannot be computed are null: no value yet, never 0. */
function calculerVariables(
  variables: readonly VariableCalculee[],
  env: EnvironnementEnCours,
): void {
  let enAttente = variables;
  for (let passe = 0; passe < PASSES_MAX && enAttente.length > 0; passe += 1) {
    const restantes: VariableCalculee[] = [];
    for (const variable of enAttente) {
      try {
        env[variable.id] = evaluer(variable.formule, env);
      } catch (erreur) {
        if (!(erreur instanceof ErreurFormule)) throw erreur;
        if (erreur instanceof VariableInconnue) restantes.push(variable);
        else env[variable.id] = null;
      }
    }
    // Nothing new to read: another pass would end the same.
    if (restantes.length === enAttente.length) break;
    enAttente = restantes;
  }
  for (const { id } of enAttente) env[id] = null;
}
