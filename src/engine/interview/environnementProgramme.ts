/** The environment of a programme: the trade's figures, then what the base knows and computes. */
import type { Modele, Valeur } from '../../data/schema';
import type { ChampExtraction, QuestionSocle } from '../../data/schema-socle';
import { financement } from '../finances/financement';
import { calculer } from '../formulas/calculer';
import { dateDuJour } from '../formulas/dateDuJour';
import { faitsDeduits } from '../formulas/faitsCommuns';
import { estFiche, estListe } from '../formulas/fiche';
import { evaluer, verite } from '../formulas/formule';
import {
  cleExtraction,
  estLisible,
  estRaconte,
  estVide,
  questionsProgramme,
  type Programme,
} from './questionsProgramme';
import {
  estDite,
  estTexteDit,
  type Environnement,
  type Params,
  type Reponses,
} from '../formulas/reponses';
import { calculerVariables } from '../formulas/variablesCalculees';

type EnvironnementEnCours = Record<string, Valeur>;

const PASSES_MAX = 10;

/** What she repays each month, all loans together. */
export const MENSUALITES = 'credits_en_cours_mensuels_usd';

/**
 * Every variable of the base ends up in it, null at worst: only a name of nowhere is unknown.
 * A later step may replace what an earlier one gave, and what is computed comes last: no figure is
 * replaced once others were computed from it. `reels`: the figures of real accounts, by variable.
 */
export function environnementProgramme(
  modele: Modele,
  programme: Programme,
  reponses: Reponses,
  params: Params,
  reels?: Environnement,
): Environnement {
  const env: EnvironnementEnCours = {
    ...calculer(modele, reponses, params).env,
    ...faitsDeduits(reponses),
  };
  if (reels) prendreReels(modele, reels, env);
  for (const [nom, valeur] of Object.entries(programme.parametres)) {
    if (typeof valeur === 'number') env[nom] = valeur;
  }
  if (!Object.hasOwn(env, 'annee_courante')) {
    env.annee_courante = (dateDuJour(params) ?? new Date()).getUTCFullYear();
  }
  const questions = programme.modules.flatMap((module) => module.questions);
  for (const question of questions) prendreReponses(question, reponses, env);
  Object.assign(env, valeursEcartees(programme, env, reponses));
  if (creditsListes(reponses)) {
    env[MENSUALITES] = evaluer("somme(credits_en_cours, 'mensualite_usd')", env);
  }
  for (const { extraction = [] } of questions) {
    for (const { variable } of extraction) {
      if (!Object.hasOwn(env, variable)) env[variable] = null;
    }
  }
  const { garanties_simples } = env;
  if (Array.isArray(garanties_simples) && garanties_simples.length > 0) {
    env.garanties = fusionnerGaranties(env.garanties, garanties_simples);
  }
  Object.assign(env, financement(modele, env, params, programme.niveau));
  // Unlike a trade's variables, those that fail are null: no value yet, never 0.
  calculerVariables(programme.variables_calculees, env, null, PASSES_MAX);
  return env;
}

/** They stand, and what the trade computes from them follows: a month's reserve is one of real spending. */
function prendreReels(
  { variables_calculees }: Pick<Modele, 'variables_calculees'>,
  reels: Environnement,
  env: EnvironnementEnCours,
): void {
  const suites = variables_calculees.filter(({ id }) => !Object.hasOwn(reels, id));
  for (const { id } of suites) delete env[id];
  Object.assign(env, reels);
  calculerVariables(suites, env, 0);
}

/** The user's own answer, else a story's fact, else what the environment held, else the default. */
function prendreReponses(
  question: QuestionSocle,
  reponses: Reponses,
  env: EnvironnementEnCours,
): void {
  const { id, variable, extraction } = question;
  if (extraction) prendreRecit(id, extraction, reponses, env);
  if (!variable) return;
  const reponse = reponses[id];
  if (estDite(reponse)) env[variable] = reponse;
  else if (estVide(env[variable])) {
    env[variable] = question.valeur_defaut ?? (question.type === 'liste' ? [] : null);
  }
}

/** The facts that sum up a whole story. */
const RESUMES: ReadonlySet<string> = new Set([
  'description_projet',
  'parcours',
  'historique',
  'processus',
  'vision_5_ans',
  'autres_effets',
  'clients_principaux',
]);

/** Her own words sum up a story that nobody has read: she may have no network for weeks. */
function prendreRecit(
  id: string,
  extraction: readonly ChampExtraction[],
  reponses: Reponses,
  env: EnvironnementEnCours,
): void {
  const faits = extraction.filter(({ variable }) => !estVide(reponses[cleExtraction(variable)]));
  for (const champ of faits) {
    const fait = reponses[cleExtraction(champ.variable)];
    if (fait !== undefined && estLisible(fait, champ)) env[champ.variable] = fait;
  }
  const resume = extraction.find(({ variable }) => RESUMES.has(variable));
  const recit = reponses[id];
  if (faits.length === 0 && resume && estTexteDit(recit)) env[resume.variable] = recit;
}

/** Whether the loans that she has listed, or said that she has not, tell what she repays each month. */
export function creditsListes(reponses: Reponses): boolean {
  const { q_credits: credits, q_credits_mensuels: total } = reponses;
  if (estListe(credits) && credits.length > 0) return true;
  if (estDite(total)) return false;
  if (estDite(credits)) return Array.isArray(credits);
  // Those of a story may lack it, or come with a total of their own.
  const racontes = reponses[cleExtraction('credits_en_cours')];
  return (
    Array.isArray(racontes) &&
    racontes.length > 0 &&
    !estDite(reponses[cleExtraction(MENSUALITES)]) &&
    racontes.every((credit) => estFiche(credit) && typeof credit.mensualite_usd === 'number')
  );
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
    if (estRaconte(programme, reponses, variable)) continue;
    // A condition that cannot be computed rules nothing out.
    const ecartee = [module.condition, question.condition].some(
      (condition) => condition && verite(condition, env) === false,
    );
    if (ecartee) valeurs[variable] = valeur_si_ecartee;
  }
  return valeurs;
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
