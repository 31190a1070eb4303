/** The settings that only some may have. */
import type { ReglagesAppli } from './reglages';

export interface Acces {
  readonly connecte: boolean;
  readonly admin: boolean;
}

/** Takes back what only the lost access allowed; the very same settings when none was lost. */
export function reglagesApresChangementAcces(
  avant: Acces,
  apres: Acces,
  reglages: ReglagesAppli,
): ReglagesAppli {
  const deconnecte = avant.connecte && !apres.connecte;
  if (!deconnecte && !(avant.admin && !apres.admin)) return reglages;
  const { voirBrouillons, ...sansBrouillons } = reglages;
  if (!deconnecte) return sansBrouillons;
  const { apiUrlManuelle, ...reste } = sansBrouillons;
  return reste;
}
