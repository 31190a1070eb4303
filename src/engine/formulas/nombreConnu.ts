import type { Environnement } from './reponses';

/** The entry when it is a finite number, else null: unlike `num`, it tells 0 from nothing. */
export function nombreConnu(env: Environnement, nom: string): number | null {
  const valeur = env[nom];
  return typeof valeur === 'number' && Number.isFinite(valeur) ? valeur : null;
}
