/** Evaluates the variables that a trade or the base computes, in whatever order they stand. */
import type { Valeur, VariableCalculee } from '../../data/schema';
import { ErreurFormule } from './analyseur';
import { evaluer, VariableInconnue } from './formule';

/**
 * Fills the environment pass after pass, and gives one line a variable that could not be computed. A
 * pass that settles nothing ends it: what still waits fails, and nothing is computed from it.
 */
export function calculerVariables(
  variables: readonly VariableCalculee[],
  env: Record<string, Valeur>,
  /** What a failed variable holds. */
  echec: 0 | null,
  passesMax = Infinity,
): readonly string[] {
  const erreurs: string[] = [];
  let enAttente = variables;
  for (let passe = 0; passe < passesMax && enAttente.length > 0; passe += 1) {
    const restantes: VariableCalculee[] = [];
    for (const variable of enAttente) {
      try {
        env[variable.id] = evaluer(variable.formule, env);
      } catch (erreur) {
        if (!(erreur instanceof ErreurFormule)) throw erreur;
        if (erreur instanceof VariableInconnue) {
          restantes.push(variable);
        } else {
          env[variable.id] = echec;
          erreurs.push(`${variable.id} : ${erreur.message}`);
        }
      }
    }
    if (restantes.length === enAttente.length) break;
    enAttente = restantes;
  }
  for (const { id } of enAttente) {
    env[id] = echec;
    erreurs.push(`${id} : impossible à calculer`);
  }
  return erreurs;
}
