/** What a project's user has told, and the marks that stand in for an answer. */
import type { Valeur } from '../../data/schema';
import { estListe } from './fiche';

/** By question id; facts drawn from a story stand under "x:" and their variable. */
export type Reponses = Readonly<Record<string, Valeur>>;

/** Variable name → value. An absent name is not known yet; `null` is known and empty. */
export type Environnement = Readonly<Record<string, Valeur>>;

/** Whether something was told: the empty text is nothing, but `false`, 0 and an empty list are. */
export function estDite(valeur: Valeur | undefined): valeur is Valeur {
  return valeur !== undefined && valeur !== null && valeur !== '';
}

/** Given to every computation, right after the answers. */
export interface Params {
  readonly taux_usd_cdf: number;
  /** Or the province, where no more is known. */
  readonly ville: string;
  /** Today in UTC, year-month-day. */
  readonly date_jour?: string;
}

/** The answer of a question that the user skipped. It counts as an answer. */
export const PASSEE = '(passée)';

/** The answer of a question whose recording waits for its text. It counts as an answer. */
export const VOCAL_EN_ATTENTE = '(message vocal à écrire)';

/** What the plan prints in place of `VOCAL_EN_ATTENTE`. */
export const A_COMPLETER = '[à compléter : vocal pas encore écrit]';

const REPERES: readonly string[] = [PASSEE, VOCAL_EN_ATTENTE, A_COMPLETER];

/** Her own words, and no mark that stands in for them. */
export function estTexteDit(valeur: Valeur | undefined): valeur is string {
  return typeof valeur === 'string' && valeur !== '' && !REPERES.includes(valeur);
}

/** Empty without words of hers. A story may have told several things where one text is asked. */
export function texteDit(valeur: Valeur | undefined): string {
  if (estListe(valeur)) return valeur.filter(estTexteDit).join(', ');
  return estTexteDit(valeur) ? valeur : '';
}
